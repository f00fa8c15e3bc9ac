/*
 * Feeds server messages about talk, menus, dialogs, chat and quests into a headless client and
 * checks what the player would see and which requests go back. A test gets its client, mostly from
 * start(), hands receive() a command with a payload built field by field, then reads static state
 * such as GameView, GameScreen, SpeechBubble and Char.myChar(). Requests come out of sent() as
 * text: the command in decimal, then its bytes in hex. As the state is static, the client has to
 * exist before a test touches it.
 */
namespace Vorlan.Tests;

public class TalkMessageTests
{
    private static GameClient start()
    {
        var client = new GameClient();
        MainRoad.enterGame(client);
        // The third number, 9, is the face expected below for a speaker who is not on the map and
        // brings no avatar.
        GameScreen.mainTicker.iconTable[0] = [7, 8, 9];
        // The first text of a row is its caption, so the menu built from these two rows shows just
        // "Trade" and "Bye".
        Npc.templates[0].menu = [["Trade", "Buy", "Sell"], ["Bye"]];
        return client;
    }

    [Fact]
    public void Focused_NPC_opens_its_menu_and_the_choice_goes_back()
    {
        using GameClient client = start();
        Npc npc = GameScreen.npcs.items[0];
        Char.myChar().npcFocus = npc;
        // The fields are the NPC's id as a short, the text, the number of choices as a byte and
        // then one caption per choice. The count has to match the captions that follow.
        client.receive(ServerCommand.NPC_MENU, new Payload().s(0).t("Hello").b(2).t("A", "B"));
        Assert.Equal(["A", "B"], GameView.menu.commands.items.Select(row => row.caption));
        SpeechBubble bubble = Assert.Single(MapEffectBase.mapEffects.items.OfType<SpeechBubble>());
        Assert.Same(npc, bubble.npc);

        // The selection and the row called are both 1, and that number returns as the last byte of
        // "32 000001".
        GameView.menu.selected = 1;
        GameView.menu.commands.items[1].performAction();
        Assert.Equal(["32 000001"], client.sent());
    }

    /// <summary>
    /// Id 5 belongs to nobody on the map, so a speaker has to be made for the bubble. The avatar is
    /// an optional short at the end of the message: without it the face is 9 from the icon table,
    /// with it 55.
    /// </summary>
    [Theory]
    [InlineData(false, 9)]
    [InlineData(true, 55)]
    public void Somebody_who_is_not_there_speaks_with_the_guides_face_or_its_own(bool hasAvatar, int avatar)
    {
        using GameClient client = start();
        Payload speech = new Payload().s(5).t("One\nTwo");
        client.receive(ServerCommand.OPEN_UI_SAY, hasAvatar ? speech.s(55) : speech);
        Npc speaker = SpeechBubble.pagedBubble!.npc!;
        Assert.Equal((avatar, 5), (speaker.avatarImageId, speaker.charId));
        // The made-up speaker must not join the NPCs of the map; the one from start() stays alone.
        Assert.Single(GameScreen.npcs.items);
    }

    [Fact]
    public void Menu_of_the_server_goes_on_with_the_NPCs_own_rows()
    {
        using GameClient client = start();
        client.receive(ServerCommand.OPEN_UI_MENU, new Payload().t("Quest"));
        // With no NPC in focus there is nobody to whom the menu could belong, so it stays closed.
        Assert.False(GameView.menu.shown);
        Char.myChar().npcFocus = GameScreen.npcs.items[0];
        client.receive(ServerCommand.OPEN_UI_MENU, new Payload().t("Quest"));
        // The server's rows come first and the captions of the NPC's template follow.
        Assert.Equal(["Quest", "Trade", "Bye"], GameView.menu.commands.items.Select(row => row.caption));

        // Somebody else may be marked by now.
        Char.myChar().npcFocus = null;
        // Reading the requests empties the list, so the check below sees only what the choice
        // sends.
        client.sent();
        GameView.menu.commands.items[0].performAction();
        // The request goes out although the focus is gone, so the row must have kept its NPC since
        // the menu was opened.
        Assert.Equal(["22 000000"], client.sent());
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void A_menu_that_the_player_waits_for_isnt_the_add_ons(bool isWaiting, bool opens)
    {
        using GameClient client = start();
        Char.myChar().npcFocus = GameScreen.npcs.items[0];
        // An expected menu is one that the player did not ask for, so it normally stays hidden. A
        // wait dialog shows that the player asked as well, and then the menu has to open.
        AnsweredMenus.expect(0);
        if (isWaiting) InfoDialog.showWait();
        client.receive(ServerCommand.OPEN_UI_MENU, new Payload().t("Quest"));
        Assert.Equal(opens, GameView.menu.shown);
    }

    [Fact]
    public void Questions_can_be_answered()
    {
        using GameClient client = start();
        client.receive(ServerCommand.YES_NO_QUESTION, new Payload().b(0).t("Sure?", "x"));
        GameView.currentDialog!.left!.performAction();
        // Answering closes the dialog but sends nothing here: the list at the end of the test
        // holds only the two later answers.
        Assert.Null(GameView.currentDialog);

        client.receive(ServerCommand.CLAN_INVITATION, new Payload().t("Join?").i(4, 5));
        GameScreen.getInstance().promptBar!.leftCommand.performAction();
        client.receive(ServerCommand.TEXT_INPUT, new Payload().t("Name?").s(12));
        GameView.inputDialog.textField.setText("Lam");
        (GameView.inputDialog.center ?? GameView.inputDialog.left)!.performAction();
        // In the first request 01 accepts and the two ints of the invitation, 4 and 5, come back
        // unchanged. In the second 000C is the input's id 12, 0003 the length of the text and
        // 4C616D is "Lam".
        Assert.Equal(["-57 010000000400000005", "88 000C00034C616D"], client.sent());
    }

    [Fact]
    public void Large_message_has_a_link_only_when_the_server_gives_one()
    {
        using GameClient client = start();
        // The byte after the text tells whether a link follows. After 1 come the address and then
        // the caption, in that order; after 0 the message ends.
        client.receive(ServerCommand.LARGE_MESSAGE, new Payload().s(3).t("News").b(0));
        Assert.Null(SpeechBubble.scrollBubble!.rightCommand);
        client.receive(ServerCommand.LARGE_MESSAGE, new Payload().s(3).t("News").b(1).t("https://example.org", "Read"));
        Assert.Equal(("Read", "https://example.org"), (SpeechBubble.scrollBubble!.leftCommand!.caption, SpeechBubble.scrollBubble.leftCommand.param));
    }

    [Fact]
    public void Alert_during_a_login_leads_back_to_the_server_list()
    {
        // No map is entered here, because the alert has to arrive while the login screen is
        // current and its wait dialog is up.
        using var client = new GameClient();
        GameView.loginScreen = new LoginScreen();
        GameView.currentScreen = GameView.loginScreen;
        GameView.startWaitDialog();
        client.receive(ServerCommand.ALERT, new Payload().t("Server is full"));
        Assert.IsType<ServerSelectScreen>(GameView.currentScreen);
        Assert.False(GameView.isWaiting());
        Assert.Equal(["Server is full"], GameView.messageDialog.lines);
        GameSession.getInstance().close();
    }

    [Theory]
    [InlineData(ServerCommand.CHAT_LINE)]
    [InlineData(ServerCommand.PURSE)]
    [InlineData(ServerCommand.LARGE_MESSAGE)]
    [InlineData(ServerCommand.BAG_ITEMS)]
    [InlineData(ServerCommand.OWN_STATS)]
    [InlineData(ServerCommand.NPC_MENU)]
    [InlineData(ServerCommand.OPEN_UI_SAY)]
    public void News_ends_waiting_but_no_question(sbyte command)
    {
        using GameClient client = start();
        // Each command gets a short body that its handler can read to the end. The same payload is
        // received three times below: over a wait dialog, over a text input and over a yes/no
        // question.
        Payload news = command switch
        {
            ServerCommand.PURSE => new Payload().l(1).i(2).i(3),
            ServerCommand.LARGE_MESSAGE => new Payload().s(3).t("Rain tonight").b(0),
            ServerCommand.BAG_ITEMS => new Payload().b(0, 0),
            ServerCommand.OWN_STATS => new Payload().raw(new byte[88]),
            ServerCommand.NPC_MENU => new Payload().s(0).t("Learn it?").b(2).t("Yes", "No"),
            ServerCommand.OPEN_UI_SAY => new Payload().s(0).t("You are too weak."),
            _ => new Payload().t("", "Rain tonight"),
        };
        GameView.messageDialog.showWait();
        client.receive(command, news);
        Assert.Null(GameView.currentDialog);

        client.receive(ServerCommand.TEXT_INPUT, new Payload().t("Who?").s(4));
        client.receive(command, news);
        Assert.Same(GameView.inputDialog, GameView.currentDialog);
        // The question is shown in the same messageDialog object that showed the waiting above. A
        // handler therefore can't go by which dialog is open; it has to ask whether that dialog is
        // waiting.
        GameView.startYesNoDialog("Sell?", null, null);
        client.receive(command, news);
        Assert.Same(GameView.messageDialog, GameView.currentDialog);
    }

    [Theory]
    [InlineData(ServerCommand.TEXT_INPUT, "0000 0001")]
    [InlineData(ServerCommand.INPUT_FORM, "0000 01 0000 00")]
    [InlineData(ServerCommand.SALE_QUESTION, "00 0000 0000")]
    [InlineData(ServerCommand.YES_NO_QUESTION, "00 0000 0000")]
    [InlineData(ServerCommand.CLAN_INVITATION, "0000 00000001 00000001")]
    [InlineData(ServerCommand.NPC_SPEECH, "0001 0000")]
    [InlineData(ServerCommand.COLLECTION, "00 0000")]
    [InlineData(ServerCommand.RACE, "00 06 000000010002000300040005 01 00000001 0001")]
    [InlineData(ServerCommand.TRAVEL, "0010 00")]
    [InlineData(ServerCommand.SHOP, "00 00")]
    [InlineData(ServerCommand.ACHIEVEMENTS, "00 00")]
    [InlineData(ServerCommand.COMBINE, "03")]
    public void Answer_ends_waiting(sbyte command, string payload)
    {
        using GameClient client = start();
        // The payloads above are small but complete. For TEXT_INPUT, "0000 0001" is an empty text
        // and the id 1; for INPUT_FORM, "0000 01 0000 00" is an empty title and one field with an
        // empty hint and type 0.
        InfoDialog.showWait();
        client.receive(command, Payload.fromHex(payload));
        Assert.False(InfoDialog.waiting);
    }

    [Fact]
    public void Chat_lines_know_their_speaker()
    {
        using GameClient client = start();
        // An empty name means that the server itself speaks, so the line becomes a notice and not
        // a line of the world chat.
        client.receive(ServerCommand.CHAT_LINE, new Payload().t("", "Server restarts"));
        Assert.Equal(["Server restarts"], client.takeNotices());
        // After the id come five shorts, of which the last three are body, bag and leg, in this
        // order.
        client.receive(ServerCommand.CHAT_LINE, new Payload().t("Bob", "<3 hello").i(7).s(1, 2, 3, 4, 5).b(1, 0));
        TimedNotice line = GameView.panel.worldChatList.items[0];
        Assert.Equal(("Bob", 7, 3, 4, 5), (line.sender!.name, line.sender.charId, line.sender.body, line.sender.bag, line.sender.leg));
        Assert.True(line.sender.hasBadgeZero && line.senderFlag);
    }

    [Fact]
    public void Quest_takes_its_steps_and_ends_where_the_message_ends()
    {
        using GameClient client = start();
        // Two steps are announced, each with a name, an NPC, a map and a text. The message ends
        // before any counts, which is allowed: the done count and the step counts then become -1.
        // The empty name of the second step is kept as null.
        Payload quest = new Payload().s(7).b(0).t("Wood", "Bring wood").b(2).t("Find it").b(3).s(199).t("Go east").t("").b(4).s(5).t("never");
        client.receive(ServerCommand.TASK_GET, quest);
        QuestTask task = Char.myChar().currentTask!;
        Assert.Equal((7, -1, -1), (task.taskId, task.doneCount, task.stepCounts[1]));
        Assert.Equal("Find it", task.stepNames[0]);
        Assert.Null(task.stepNames[1]);
        Assert.Equal([3, 4], GameScreen.questTargetNpcs);

        client.receive(ServerCommand.TASK_UPDATE, new Payload().s(2).s(300, 360));
        // The place is optional in an update. This one brings only the count 3, so the waypoint
        // 300, 360 from the update before must survive.
        client.receive(ServerCommand.TASK_UPDATE, new Payload().s(3));
        Assert.Equal((3, 300, 360), (task.doneCount, Char.myChar().waypointX, Char.myChar().waypointY));
        client.receive(ServerCommand.TASK_NEXT_STEP);
        // The quest has two steps, so this second call must not move the index beyond 1.
        client.receive(ServerCommand.TASK_NEXT_STEP);
        Assert.Equal((1, 0), (task.stepIndex, task.doneCount));
    }

    [Fact]
    public void Form_asks_for_what_the_server_wants()
    {
        using GameClient client = start();
        // Each field is a hint followed by a type byte: 0 gives a numeric field and 2 a password.
        client.receive(ServerCommand.INPUT_FORM, new Payload().t("Gift").b(2).t("Amount").b(0).t("Code").b(2));
        TextField[] fields = InputFormScreen.getInstance().fields;
        Assert.Equal([("Amount", TextField.NUMERIC), ("Code", TextField.PASSWORD)], fields.Select(field => (field.hint, field.inputType)));
    }
}
