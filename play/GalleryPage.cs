/*
 * Lists the gallery's pages as data: a name, an action that sets the part up, and optional ones
 * that run and paint it. The open actions put samples into the client's shared state or into the
 * static members here, and the update and paint actions read them afterwards, so a page has to be
 * opened before its other two actions run. That state is static and outlasts the page, which is
 * why several open methods empty a list or put the camera back to 0 before they add their samples.
 */
namespace Vorlan.Play;

/// <summary>One part of the kit: how it is opened, and what has to run and be painted while it shows.</summary>
public record GalleryPage(string name, Action<GalleryScreen> open, Action<GalleryScreen>? update = null, Action<GalleryScreen, Graphics>? paint = null)
{
    /// <summary>
    /// Shared by two pages, "Buttons" and "Texts that nobody expects". Whichever opens clears it
    /// first, so it holds the buttons of the page opened last.
    /// </summary>
    private static readonly List<Command> buttons = new();
    private static readonly List<TextField> fields = new();
    /// <summary>
    /// The page sets lastUseTime to the current time when it opens, so the cool-down of 12,500
    /// starts afresh on each visit.
    /// </summary>
    private static readonly Skill skill = new() { template = new SkillTemplate { iconId = 540 }, coolDown = 12_500 };

    /// <summary>
    /// A page without an update or paint action has null there, so a caller must check before it
    /// calls. The lambdas read the static fields only when they run, but the pages of PanelSamples
    /// are copied in once, while this array is built.
    /// </summary>
    public static readonly GalleryPage[] all =
    [
        new("Buttons", openButtons, updateButtons, (_, g) => buttons.ForEach(b => b.paint(g))),
        new("Soft keys", _ => { }, null, (s, g) => GameView.uiPainter.paintSoftKeys(g, s.command(TextTable.menu), s.command(TextTable.select), s.command(TextTable.close))),
        new("Server list", openServers, null, (_, g) => GameView.serverButtonScreen!.buttons.ToList().ForEach(b => b.paint(g))),
        new("Command menu", s => openMenu(s, TextTable.use, TextTable.useForDisciple, TextTable.moveOut)),
        new("Long command menu", s => openMenu(s, TextTable.useForCombine, TextTable.useForTrade, TextTable.consignByGoldTwoLines, TextTable.consignByGemTwoLines,
            TextTable.cancelConsign, TextTable.collectMoney, TextTable.viewClanMembers, TextTable.makeCoLeader, TextTable.addShortcut, TextTable.deathOptions[3], TextTable.upTop)),
        new("Message", s => GameView.startOkDialog(TextTable.connectFailed)),
        new("Question", s => GameView.startYesNoDialog(TextTable.loseAccountWarning, s.command(TextTable.yes), s.command(TextTable.no))),
        new("Long message", s => GameView.startOkDialog(string.Join('\n', TextTable.loginTips))),
        new("Wait box", _ => GameView.messageDialog.showWait()),
        new("Input dialog", s => GameView.inputDialog.show(TextTable.enterClanName, s.command(TextTable.ok), TextField.ANY)),
        new("Input form", openForm),
        new("Frames", _ => { }, null, paintFrames),
        new("Map labels", openLabels, _ => PopUp.updateAll(), (_, g) => PopUp.paintAll(g)),
        new("Speech in pages", _ => SpeechBubble.startPagedBubble(TextTable.loginTips[0] + "\n" + TextTable.loginTips[1], 100_000, GallerySamples.speaker)),
        new("Speech to scroll", openScrollBubble),
        new("Notices", openNotices),
        new("Running text", _ => { }, null, paintRunningText),
        new("Text fields", openFields, _ => fields.ForEach(f => f.update()), (_, g) => fields.ForEach(f => f.paint(g))),
        new("Chat box", openChat, _ => { ChatInputBox.getInstance().update(); ChatInputBox.getInstance().updateKey(); }, (_, g) => ChatInputBox.getInstance().paint(g)),
        new("Select list", openSelectList, s => { selectList!.update(); selectList.updateKey(); }, (_, g) => { if (selectList!.shown) selectList.paint(g); }),
        new("Info box", _ => InfoDialog.show(GallerySamples.mapName, TextTable.zone + " 3", 500)),
        new("Info box while waiting", _ => InfoDialog.showWait()),
        new("Request of a player", s => s.showPrompt(GallerySamples.playerName + TextTable.tradeRequestSuffix, s.command(TextTable.yes), s.command(TextTable.no))),
        new("Picture check", openPictureCheck, null, (_, g) => MobCaptchaPanel.paint(g, GameScreen.cameraX + 260, GameScreen.cameraY + 200)),
        new("Skill that cools down", _ => skill.lastUseTime = SystemUtils.currentTimeMillis(), null, (_, g) => skill.paint(GameView.halfWidth, 100, g)),
        .. PanelSamples.pages,
        new("Texts that nobody expects", openStrangeTexts, null, (_, g) => buttons.ForEach(b => b.paint(g))),
    ];

    /// <summary>
    /// Null until its page is opened. The page's update and paint use it without a null check, and
    /// paint also asks whether it is still shown.
    /// </summary>
    private static SelectListPopup? selectList;

    private static void openButtons(GalleryScreen screen)
    {
        buttons.Clear();
        buttons.Add(screen.command(TextTable.ok, 20, 60));
        buttons.Add(screen.command(TextTable.registerToProtect, 110, 60));
        buttons.Add(screen.command(TextTable.playGame, 200, 60));
        // Goes by position: the third button added gets the wide layout, so a button put in before
        // it would shift that to another one.
        buttons[2].setWideLayout();
        Command picture = screen.command(TextTable.chat, 400, 50);
        picture.image = GameScreen.imgChat;
        picture.focusImage = GameScreen.imgChatPressed;
        // With the caption gone, the button is left with its two pictures, one of them for the
        // focused state.
        picture.caption = null;
        buttons.Add(picture);
    }

    private static void updateButtons(GalleryScreen screen)
    {
        foreach (Command button in buttons)
        {
            // An action called here must not add or remove buttons, as changing the list inside
            // this foreach makes the next step throw.
            if (button.isPointerPressInside()) button.performAction();
        }
    }

    private static void openServers(GalleryScreen screen)
    {
        ServerSelectScreen.serverNames = ["Kettlebrook", "Beanhill", "Old Harbour", "Windgate", "Nine Wells"];
        GameView.serverButtonScreen = new CommandBarScreen();
        // The server screen becomes current only for a moment. The gallery takes over again in the
        // next line, and the page's paint action draws the other screen's buttons from there.
        GameView.serverButtonScreen.switchToMe();
        screen.switchToMe();
    }

    private static void openMenu(GalleryScreen screen, params string[] captions)
    {
        ObjectList<Command> entries = new();
        foreach (string caption in captions) entries.addElement(screen.command(caption));
        GameView.menu.startAt(entries);
    }

    private static void openForm(GalleryScreen screen)
    {
        var form = InputFormScreen.getInstance();
        // The 3 has to agree with the arrays below, which share one index with form.fields: field
        // 1 gets the phone number hint and the numeric type. A further field needs an entry in
        // both.
        form.showForm(3, TextTable.fillAllFields);
        string[] hints = [TextTable.character, TextTable.phoneNumber, TextTable.password];
        int[] kinds = [TextField.ANY, TextField.NUMERIC, TextField.PASSWORD];
        for (int i = 0; i < hints.Length; i++)
        {
            form.fields[i].hint = hints[i];
            form.fields[i].setInputType(kinds[i]);
        }
    }

    private static void paintFrames(GalleryScreen screen, Graphics g)
    {
        // The upper row runs from y 40 to 100 and the lower one starts at 130. The same frame is
        // painted with different sizes, colour values and flags, to be compared side by side.
        PopUp.paintPopupFrame(g, 20, 40, 120, 60, 0xFFFFFF, false);
        PopUp.paintPopupFrame(g, 160, 40, 120, 60, 0, true);
        PopUp.paintPopupFrame(g, 300, 40, 33, 25, 1, true);
        PopUp.paintPopupFrame(g, 340, 40, 33, 25, 0, true);
        GameView.uiPainter.paintTextBox(g, 20, 130, 150, 69, [TextTable.pleaseWait, TextTable.enterQuantity]);
        GameView.uiPainter.paintDialogBox(190, 130, 160, 69, g);
        GameView.uiPainter.paintBox(360, 130, 60, 69, g);
    }

    private static void openLabels(GalleryScreen screen)
    {
        // With the camera at 0, map and screen coordinates are the same, so labels placed by the
        // view's half width land around its middle.
        GameScreen.cameraX = GameScreen.cameraY = 0;
        MapTiles.mapWidth = GameView.width / MapTiles.tileSize;
        Char.myChar().cx = GameView.halfWidth;
        // Labels left from a map or an earlier visit would otherwise be updated and painted with
        // these two.
        PopUp.popups.removeAllElements();
        PopUp.add(new PopUp(GallerySamples.mapName, GameView.halfWidth - 50, 200));
        PopUp.add(new PopUp(TextTable.canHarvest, GameView.halfWidth + 70, 200) { command = screen.command(TextTable.canHarvest), pressTicks = 100 });
    }

    private static void openScrollBubble(GalleryScreen screen)
    {
        string text = "|0|" + TextTable.serverNotice + "\n--\n|-1|" + string.Join('\n', TextTable.loginTips) + "\n|7|<30> " + TextTable.second;
        SpeechBubble.startScrollBubble(text, 100_000, GallerySamples.speaker);
        // The bubble exists only after the call above, so its commands are added afterwards. Both
        // name the bubble as their target and differ by number, 1000 for the link and 1001 for
        // closing; their left edges are 80 apart, at -76 and +4 from the middle.
        SpeechBubble bubble = SpeechBubble.scrollBubble!;
        bubble.leftCommand = new Command(TextTable.openLink, bubble, 1000, "", GameView.halfWidth - 76, GameView.height - 30);
        bubble.rightCommand = new Command(TextTable.close, bubble, 1001, null, GameView.halfWidth + 4, GameView.height - 30);
    }

    private static void openNotices(GalleryScreen screen)
    {
        GameScreen.cameraX = GameScreen.cameraY = 0;
        // The character is moved to the middle of the view because the third text is given out as
        // coming from it. The first two go to the main ticker without a speaker.
        var me = Char.myChar();
        (me.cx, me.cy) = (GameView.halfWidth, 230);
        GameScreen.mainTicker.addInfo(TextTable.outOfBeans, InfoBox.MODE_NOTICE);
        GameScreen.mainTicker.addInfo("|7|" + TextTable.notEnoughKi, InfoBox.MODE_NOTICE);
        GameView.panel.viewWorldChat = true;
        GameScreen.secondTicker.addInfoFrom(TextTable.loginTips[4], me, false);
    }

    private static void paintRunningText(GalleryScreen screen, Graphics g)
    {
        for (int i = 0; i < 3; i++)
        {
            // Frames are 30 high and 40 apart, so they start at y 60, 100 and 140. The text gets
            // 210 of the 220 in width, which leaves 5 on either side.
            PopUp.paintPopupFrame(g, 100, 60 + 40 * i, 220, 30, 0xFFFFFF, false);
            ScrollingText.paint(g, TextTable.loginTips[i], 105, 68 + 40 * i, 210, 16, GameFont.tahoma7);
        }
    }

    private static void openFields(GalleryScreen screen)
    {
        fields.Clear();
        string[] hints = [TextTable.charNameLabel, TextTable.enterQuantity, TextTable.password, TextTable.accountShort];
        for (int i = 0; i < hints.Length; i++)
        {
            TextField field = new() { x = GameView.halfWidth - 80, y = 50 + 35 * i, width = 160, height = Screen.lineHeight + 2, hint = hints[i] };
            // The index serves as the input type too, so the order of the hints decides which type
            // each field gets, from 0 to 3. The fields stand 35 apart, at y 50, 85, 120 and 155.
            field.setInputType(i);
            fields.Add(field);
        }
        fields[0].setFocus(true);
    }

    private static void openChat(GalleryScreen screen)
    {
        var box = ChatInputBox.getInstance();
        box.place();
        // The box reports to the ChatEcho: a sent text goes into screen.heard behind an arrow, and
        // cancelling empties it. The receiver's name is ignored.
        box.startChat(new ChatEcho(screen), "");
    }

    private static void openSelectList(GalleryScreen screen)
    {
        selectList = new SelectListPopup();
        selectList.show();
    }

    private static void openPictureCheck(GalleryScreen screen)
    {
        GameScreen.cameraX = GameScreen.cameraY = 0;
        (Char.myChar().cx, Char.myChar().cy) = (260, 200);
        GameScreen.captchaImage = GameScreen.imgLogo;
        screen.captchaInput = "ab---";
    }

    private static void openStrangeTexts(GalleryScreen screen)
    {
        // Samples that strain the text code: markup without text, a lone "<", a line break in a
        // caption, separate combining marks, joined emoji, and a word of 10,000 letters with no
        // place to break.
        string[] texts = ["|7|1|", "<3 hello", "a\nb", "Tiếng Việt e\u0301\u0323", "😀 👩‍👧", new string('w', 10_000)];
        buttons.Clear();
        // Five to a row: text 4 lands at (348, 20), and text 5, the very long one, begins the
        // second row at (20, 48).
        for (int i = 0; i < texts.Length; i++) buttons.Add(screen.command(texts[i], 20 + 82 * (i % 5), 20 + 28 * (i / 5)));
        // The same texts go into one bubble as well, a line for each, though "a\nb" takes two. It
        // has no speaker.
        SpeechBubble.createBubble(string.Join('\n', texts), 100_000, null);
    }

    private sealed class ChatEcho(GalleryScreen screen) : ChatInputListener
    {
        public void onChatFromMe(string text, string to) => screen.heard = "→ " + text;

        public void onCancelChat() => screen.heard = "";
    }
}
