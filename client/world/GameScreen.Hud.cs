/*
 * Paints what lies over the map in screen pixels and answers questions about duels and
 * battlefields. paintDisplay is the pass for one frame: it calls the painters from back to front
 * and resets translation and clip between many of them, because they share one Graphics. Through
 * paintHud it shows either the picture check or the bean button, skill bar and touch buttons, in
 * that order. paintQuestArrow is an entry point of its own that paintDisplay doesn't call.
 * Painting also changes state: paintSkillBar moves skillButtonsX, and paintClock refreshes its
 * text.
 */
namespace Vorlan;

/// <summary>The heads-up display over the map: what it consists of and in which order.</summary>
public partial class GameScreen
{
    private const int beanIcon = 542;
    private const int cooldownColour = 0x298861;
    private const int beanBackColour = 0x939090;
    private const int starLabelColour = 0xAA2C11;
    private const int listRowHeight = 12;
    private const int noticeLineHeight = 18;

    /// <summary>
    /// These widths stay 0 until setHudConstants writes them, which prepareHud does for a map, so
    /// code that sizes bars or text by them has to run after it.
    /// </summary>
    public static int hudTextWidth;
    public static int hpBarWidth;
    public static int mpBarWidth;
    public static int spBarWidth;

    private readonly NumberLine beanText = new();
    /// <summary>
    /// Keeps the formatted time between frames; paintClock keys it by the second.
    /// </summary>
    private readonly NumberLine clock = new();

    /// <summary>
    /// A paged bubble hides the fight controls, the soft keys, the captcha keys and the quest
    /// arrow, so their painters ask here.
    /// </summary>
    private static bool isBubbleOpen => SpeechBubble.pagedBubble != null;

    /// <summary>Everything that lies over the map in screen pixels, except the status panels.</summary>
    private void paintDisplay(Graphics g)
    {
        // Later calls cover earlier ones, so moving a line changes what lies on top. The resets
        // give the next painter plain screen coordinates, whatever translation or clip the one
        // before it used.
        AutoPlayPanel.instance.paint(g);
        resetTranslateAndClip(g);
        paintBossBar(g);
        paintFusionLight(g);
        GameView.uiPainter.paint(g);
        resetTranslateAndClip(g);
        paintHud(g);
        resetTranslateAndClip(g);
        if (GameView.isTouch && GameView.isWide240) paintChatButton(g);
        resetTranslateAndClip(g);
        paintNoticeTicker(g);
        // The soft keys of the base screen appear only while nothing covers them and this screen
        // is the current one; the map can also be painted behind another screen, as the form test
        // in paintHud shows.
        if (!isPanelShown && GameView.currentDialog == null && !isBubbleOpen && GameView.currentScreen == this)
        {
            base.paint(g);
            if (hoverArea == areaMenu) g.drawImage(ItemMap.flareImage, menuCommand.x + 7, menuCommand.y + 15, StaticTables.CENTER);
        }
        resetTranslateAndClip(g);
        paintClanList(g);
        ChatInputBox.getInstance().paint(g);
        // Unread messages make the flare blink, on one tick in four.
        if ((clanMessageMark || GameView.panel.hasUnreadChat()) && !isPanelShown && GameView.gameTick % 4 == 0)
        {
            g.drawImage(ItemMap.flareImage, menuCommand.x + 15, menuCommand.y + 30, StaticTables.BOTTOM_HCENTER);
        }
        paintImpact(g);
        paintItemTimers(g);
        paintLuckyNumber(g);
        paintClock(g);
        paintNoticeLines(g);
    }

    /// <summary>Bean button and skill bar, or the keys of the picture check.</summary>
    public void paintHud(Graphics g)
    {
        // The picture check replaces the fight controls altogether, so it is tested before dialogs
        // and panels; paintCaptchaPad decides for itself whether its keys may show.
        if (captchaMob != null)
        {
            paintCaptchaPad(g);
            return;
        }
        if (GameView.currentDialog != null || isBubbleOpen || GameView.menu.shown || isPanelShown
            || ChatInputBox.getInstance().shown || !hasFightButtons || GameView.currentScreen is TwoFieldFormScreen)
        {
            return;
        }
        paintBeanButton(g);
        if (showSkillBar) paintSkillBar(g);
        paintTouchButtons(g);
    }

    /// <summary>
    /// Chooses among the layouts by touch, screen size and joystickMode. Without touch, or on a
    /// small touch screen with a joystick, the bean is a slot in line with the skill bar; otherwise
    /// it is a round-trip of filled window, picture on top and count last.
    /// </summary>
    private void paintBeanButton(Graphics g)
    {
        // The button fills up from the bottom until the next bean may be eaten.
        long pause = SystemUtils.currentTimeMillis() - lastBeanTime;
        // Turns the time since the last bean into 0 to 20 steps: half of beanPauseMs gives 10. The
        // clamp keeps 20 once the pause is over, and 0 if the system clock was set back.
        int fill = (int)Math.Clamp(pause * 20 / beanPauseMs, 0, 20);
        bool isPressed = pressedArea == areaBean;
        int x = beanButtonX;
        int y = beanButtonY;
        if (!GameView.isTouch)
        {
            paintBeanSlot(g, x + skillButtonsX, y, fill, y + 15);
            return;
        }
        // Only touch layouts drop the button for a dead player, since the slot without touch has
        // already been painted above.
        if (Char.myChar().actionStatus == Char.STATUS_DEAD) return;
        if (joystick.smallScreen && joystickMode != 0)
        {
            paintBeanSlot(g, x + skillButtonsX, y, fill, y + 13);
            return;
        }
        int countY = y + 9;
        if (joystick.smallScreen)
        {
            paintBeanFill(g, x + 9, y + 10, 22, 20, fill);
            g.drawImage(isPressed ? imgBeanPressed : imgBean, x, y, 0);
            countY = y + 15;
        }
        else if (joystickMode == 1)
        {
            paintBeanFill(g, x + 10, y + 4, 20, 18, fill);
            g.drawImage(isPressed ? imgTouchBeanPressed : imgTouchBean, x + 20, y + 14, StaticTables.CENTER);
        }
        else
        {
            paintBeanFill(g, x + 9, y + 4, 22, 20, fill);
            g.drawImage(isPressed ? imgBeanPressed : imgBean, x, y - 6, 0);
        }
        GameFont.tahoma7Red.drawString(g, beanText.plain(beanCount), x + 20, countY, GameFont.CENTER);
    }

    /// <summary>
    /// Paints the window behind the bean picture, so it has to run before the picture is drawn. The
    /// white part always ends at y + 20 while filling: fill 5 covers y + 15 to y + 20. In a window
    /// 18 high, the lowest 2 of those pixels stick out. At 20 the window is painted white at its
    /// exact height.
    /// </summary>
    private static void paintBeanFill(Graphics g, int x, int y, int width, int height, int fill)
    {
        g.setColor(beanBackColour);
        g.fillRect(x, y, width, height);
        g.setColor(white);
        // What sticks out of a lower window lies under the picture.
        if (fill < 20) g.fillRect(x, y + 20 - fill, width, fill);
        else g.fillRect(x, y, width, height);
    }

    /// <summary>The bean as one more slot of the skill bar, with a shade that shrinks from the top.</summary>
    private void paintBeanSlot(Graphics g, int x, int y, int fill, int countY)
    {
        g.drawImage(pressedArea == areaBean ? imgSkillSlotCurrent : imgSkillSlot, x - 1, y - 1, 0);
        SmallImageCache.drawSmallImage(g, beanIcon, x + 3, y + 3, Graphics.TRANSFORM_NONE, 0);
        GameFont.numberGray.drawString(g, beanText.plain(beanCount), x + 22, countY, GameFont.RIGHT);
        // The shade keeps its lower edge at y + 23 while its top sinks: fill 5 leaves 15 pixels
        // from y + 8 down. At 20 there is nothing left to shade.
        if (fill < 20)
        {
            g.setColor(cooldownColour);
            g.fillRect(x + 3, y + 3 + fill, 20, 20 - fill);
        }
    }

    private void paintSkillBar(Graphics g)
    {
        if (!GameView.isTouch)
        {
            int labelX = beanButtonX + skillButtonsX;
            g.setColor(starLabelColour);
            g.fillRect(labelX + 2, beanButtonY - 4, 20, 10);
            GameFont.tahoma7White.drawString(g, "*", labelX + 12, beanButtonY - 2, GameFont.CENTER);
        }
        Skill?[] slots = barSkills;
        // The smaller count keeps the loop inside skillSlotX; barSkills and skillSlotY must hold
        // at least as many entries.
        int count = Math.Min(countBarSlots(), skillSlotX.Length);
        // Centres the row by moving the shared left edge. paintBeanButton runs earlier in the
        // frame, so its slot uses the edge from the frame before when the count changes.
        if (joystickMode != 0) skillButtonsX = halfViewWidth - count * skillSlotStep / 2;
        for (int slot = 0; slot < count; slot++) paintSkillSlot(g, slots[slot], slot, skillButtonsX + skillSlotX[slot], skillSlotY[slot]);
    }

    /// <summary>
    /// An empty slot gets its frame and nothing more. The slot number is also the index into
    /// autoUse, so that array must cover every slot painted.
    /// </summary>
    private void paintSkillSlot(Graphics g, Skill? skill, int slot, int x, int y)
    {
        bool isCurrent = skill != null && skill == Char.myChar().currentSkill;
        g.drawImage(isCurrent ? imgSkillSlotCurrent : imgSkillSlot, x - 1, y - 1, 0);
        if (skill == null) return;
        if (isCurrent && GameView.isTouch && !Main.isPC)
        {
            g.drawRegion(Mob.imgHpSmall, 0, 12, 9, 6, Graphics.TRANSFORM_NONE, x + 8, y - 7, 0);
        }
        skill.paint(x + 13, y + 13, g);
        // The selected slot glows steadily, a slot under the pointer only on ticks 6 to 9 of each
        // ten.
        if (slot == selectedSkillSlot || (slot == hoverSkillSlot && GameView.gameTick % 10 > 5))
        {
            g.drawImage(ItemMap.flareImage, x + 13, y + 14, StaticTables.CENTER);
        }
        if (AutoSkillPanel.instance.autoUse[slot])
        {
            g.setColor(0);
            // Two rectangles, one a pixel inside the other, make a black border two pixels thick
            // for a skill that is used automatically.
            g.drawRect(x + 3, y + 3, 19, 19);
            g.drawRect(x + 4, y + 4, 17, 17);
        }
    }

    public void paintTouchButtons(Graphics g)
    {
        // Mode 0, which loadImages sets on a PC, means there is no joystick and no fire or focus
        // button.
        if (joystickMode == 0 || Char.myChar().actionStatus == Char.STATUS_DEAD) return;
        bool firePressed = pressedArea == areaFire || hoverArea == areaFire;
        g.drawImage(firePressed ? imgFireButtonPressed : imgFireButton, fireButtonX + 20, fireButtonY + 20, StaticTables.CENTER);
        joystick.paint(g);
        bool focusPressed = pressedArea == areaFocus;
        g.drawImage(focusPressed ? imgFocusButtonPressed : imgFocusButton, focusButtonX + 20, focusButtonY + 20, StaticTables.CENTER);
    }

    public void paintCaptchaPad(Graphics g)
    {
        var me = Char.myChar();
        MobCaptchaPanel.paint(g, me.cx, me.cy);
        // The picture is painted around the character's map position, whereas the keys below are
        // placed by the screen height.
        resetTranslateAndClip(g);
        if (GameView.menu.shown || isPanelShown || isBubbleOpen || !GameView.isTouch) return;
        for (int i = 0; i < captchaKeys.Length; i++)
        {
            int x = captchaKeyX(i, captchaKeys.Length);
            // The state array may be shorter than the row of characters, as it starts empty; a key
            // without an entry counts as not pressed.
            bool isPressed = i < captchaKeyState.Length && captchaKeyState[i] == 1;
            g.drawImage(isPressed ? imgNutFocus : imgNut, x, GameView.height - 25, StaticTables.CENTER);
            GameFont font = isPressed ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bBrown;
            font.drawString(g, captchaKeys[i].ToString(), x, GameView.height - 30, GameFont.CENTER);
        }
    }

    /// <summary>
    /// A running duel hides the button, even for a player who only watches it.
    /// </summary>
    private bool hasChatButton => !MapTiles.isMapInList() && !isPkActive();

    /// <summary>
    /// Hovering counts as pressed only on a PC, which also has its own pair of pictures.
    /// </summary>
    public void paintChatButton(Graphics g)
    {
        if (isTouchHudBlocked() || !hasChatButton) return;
        bool isPressed = pressedArea == areaChat || (Main.isPC && hoverArea == areaChat);
        Image? image = Main.isPC
            ? isPressed ? imgPcChatPressed : imgPcChat
            : isPressed ? imgChatPressed : imgChat;
        g.drawImage(image, chatButtonX + 17, chatButtonY + Graphics.verticalShift + 17, StaticTables.CENTER);
    }

    /// <summary>The strip with the notices of the server.</summary>
    public void paintNoticeTicker(Graphics g)
    {
        // Only the first notice in the queue is shown; the next one has to wait until that one is
        // removed.
        if (noticeQueue.size() == 0 || !showServerNotices) return;
        int top = GameView.height - 13;
        // The clip cuts the text to the strip, since noticeX may put part of it outside.
        g.setClip(0, top, GameView.width, 15);
        g.fillRectColor(0, top, GameView.width, 15, 0, 90);
        GameFont.tahoma7bYellow.drawStringBorder(g, noticeQueue.items[0].text, noticeX, top, GameFont.LEFT, GameFont.tahoma7bBrown);
    }

    /// <summary>
    /// Paints two groups: the character's own timers as a row of icons 24 pixels apart, then the
    /// others as lines with text 12 pixels apart. With own timers the lines start at 90, so the
    /// third lies at 114; without them they move up to 45, and the third lies at 69.
    /// </summary>
    private void paintItemTimers(Graphics g)
    {
        bool hasOwn = Char.itemTimers.size() > 0;
        int x = menuCommand.x + 32;
        foreach (ItemTimer timer in Char.itemTimers.items)
        {
            timer.paint(g, x, 55);
            x += 24;
        }
        x = menuCommand.x + (hasOwn ? 5 : 25);
        int y = hasOwn ? 90 : 45;
        foreach (ItemTimer timer in timers.items)
        {
            timer.paintWithText(g, x, y);
            y += listRowHeight;
        }
    }

    private void paintClock(Graphics g)
    {
        if (TextTable.currentLanguage != TextTable.languageEnglish) return;
        long serverTime = SystemUtils.currentTimeMillis() + serverTimeOffset;
        // The time is formatted again only when isOld reports a new second, not on each frame.
        if (clock.isOld("", serverTime / 1000)) clock.text = TextUtils.formatClockTime(serverTime);
        GameFont.tahoma7bWhite.drawStringBorder(g, clock.text, 10, GameView.height - 65, GameFont.LEFT, GameFont.tahoma7bBrown);
    }

    private void paintNoticeLines(Graphics g)
    {
        // The text decides whether anything shows, but the lines come from noticeLines, so the two
        // must be changed together.
        if (noticeText.Length == 0) return;
        for (int i = 0; i < noticeLines.Length; i++)
        {
            GameFont.tahoma7bWhite.drawStringBorder(g, noticeLines[i], 5, 85 + noticeLineHeight * i, GameFont.LEFT, GameFont.tahoma7bBrown);
        }
    }

    /// <summary>Points to the NPC of the current quest while it is out of view.</summary>
    public void paintQuestArrow(Graphics g)
    {
        int template = getQuestTargetNpc();
        // The arrow blinks: it is left out on the first five of every ten ticks. The id -1 means
        // that no NPC is wanted.
        if (isBubbleOpen || template == -1 || GameView.gameTick % 10 < 5) return;
        var me = Char.myChar();
        Npc? target = null;
        foreach (Npc npc in npcs.items)
        {
            if (npc.template?.id == template && !npc.isHidden
                && (target == null || Math.Abs(npc.cx - me.cx) < Math.Abs(target.cx - me.cx)))
            {
                target = npc;
            }
        }
        // Tested after the choice, so if the nearest NPC is in view, no arrow points to another
        // one farther off.
        if (target == null || target.actionStatus == Char.STATUS_HIDDEN || isInsideView(target.cx, target.cy)) return;
        paintArrowAtEdge(g, target.cx - me.cx, target.cy - me.cy, 10);
    }

    /// <summary>The arrow at that edge of the view behind which something lies.</summary>
    public void paintArrowAtEdge(Graphics g, int dx, int dy, int topY)
    {
        // The larger distance picks the edge, and a tie goes to the sides. With dx 50 and dy -120
        // the arrow sits at the top centre, turned by 270 degrees; the picture itself points
        // right. topY shifts only the arrow at the top.
        int sideY = viewHeight / 2 + (GameView.isTouch ? 10 : 30);
        (int x, int y, int transform) = Math.Abs(dx) < Math.Abs(dy)
            ? dy < 0
                ? (viewWidth / 2, topY, Graphics.TRANSFORM_ROT270)
                : (viewWidth / 2, viewHeight - 10, Graphics.TRANSFORM_ROT90)
            : dx > 0
                ? (viewWidth - 10, sideY, Graphics.TRANSFORM_NONE)
                : (10, sideY, Graphics.TRANSFORM_ROT180);
        resetTranslateAndClip(g);
        g.drawRegion(questArrowImage, 0, 0, 13, 16, transform, x, y, StaticTables.CENTER);
    }

    /// <summary>
    /// Takes map coordinates, as the camera's are; a point exactly on the border counts as outside.
    /// </summary>
    private static bool isInsideView(int x, int y) =>
        x > cameraX && x < cameraX + viewWidth && y > cameraY && y < cameraY + viewHeight;

    /// <summary>The first player who fights on a battle map.</summary>
    public Char? findFirstFighter() => findFighterBeside(null);

    /// <summary>
    /// Gives null when fewer than two players in the list fight.
    /// </summary>
    public Char? findSecondFighter() => findFighterBeside(findFirstFighter());

    /// <summary>
    /// Walks the list in order and skips the given player; with null nobody is skipped, which
    /// yields the first fighter.
    /// </summary>
    private static Char? findFighterBeside(Char? first)
    {
        foreach (Char other in chars.items)
        {
            if (other.pkMode != FightMode.PEACE && other != first) return other;
        }
        return null;
    }

    /// <summary>A duel runs that the player fights or watches.</summary>
    public bool isPkActive() =>
        MapTiles.isBattleMap()
        && (Char.myChar().pkMode != FightMode.PEACE || (MapTiles.mapId == duelMapId && findSecondFighter() != null));

    /// <summary>
    /// Without battlefieldInfo the pattern fails, so the answer is false.
    /// </summary>
    public bool isOnBattlefieldTeamMode() => MapTiles.isBattlefieldMap() && battlefieldInfo is { eventType: 0 };

    /// <summary>The bar of a battlefield would cover the own HP.</summary>
    public bool isSmallScreen() => GameView.width < 512;
}
