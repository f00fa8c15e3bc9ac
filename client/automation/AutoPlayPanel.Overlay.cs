using System.Globalization;

namespace Vorlan;

/// <summary>What the add-on paints over the game screen, and the zone command in chat lines.</summary>
public partial class AutoPlayPanel
{
    private const int starLinesMs = 15000;
    private const int abilityLinesMs = 10000;
    private const int lineStep = 10;
    private const long bossHp = 100_000_000;
    private const int rowColour = 0x298861;
    private const int focusLineColour = 0xD80000;
    private const int playerLineColour = 0xF9FF4A;

    public bool showBossNotices;
    /// <summary>The last boss notices, the oldest first.</summary>
    public ObjectList<BossSighting> bossSightings = new();
    public bool showPlayerList;
    public ObjectList<Char> playerList = new();
    public int listWidth = 142;
    public int rowHeight = 10;

    /// <summary>Where the left edge is free again below the status lines; 0 without any.</summary>
    public int statusLinesEnd { get; private set; }

    /// <summary>Where the right edge is free again below the player list; 0 without one.</summary>
    public int playerListEnd => showPlayerList ? playerRowY(playerList.size()) + 2 : 0;

    /// <summary>The lines of the note that is being painted.</summary>
    private readonly List<(string text, GameFont font)> note = [];

    public void paint(Graphics g)
    {
        if (!isLogoCovered()) g.drawImage(GameScreen.imgLogo, GameView.halfWidth, 2, StaticTables.TOP_HCENTER);
        if (showBossNotices) paintBossSightings(g);
        if (autoStar) paintStarUpgrade(g);
        if (abilityHistory.size() > 0) paintAbilities(g);
        if (showPlayerList)
        {
            try
            {
                paintPlayerList(g);
            }
            catch (Exception failure)
            {
                DebugLog.failure("Player list: ", failure);
            }
        }
        paintStatusLines(g);
    }

    /// <summary>In a duel the seconds stand there, on a battlefield the score, on arrival the map's name, on narrow screens the own gauges, chat and requests of players; the dragon, a long message, labels of the map and who flies high reach there, too.</summary>
    private static bool isLogoCovered()
    {
        var screen = GameScreen.getInstance();
        int halfLogo = Graphics.getImageWidth(GameScreen.imgLogo) / 2;
        int logoEnd = GameView.halfWidth + halfLogo;
        int logoBottom = Graphics.getImageHeight(GameScreen.imgLogo) + 2;
        return GameView.halfWidth - halfLogo < Graphics.getImageWidth(GameScreen.imgPanel)
            || screen.isPkActive() || screen.isOnBattlefieldTeamMode() || InfoDialog.shown || screen.summonActive
            || GameView.currentDialog is MessageDialog message && message.top < logoBottom
            || GameScreen.secondTicker.reachesLeftTo(logoEnd)
            || screen.promptBar is { } request && request.leftCommand.x < logoEnd
            || PopUp.isAnyWithin(GameView.halfWidth - halfLogo, 0, logoEnd, logoBottom)
            || isOwnFigureAbove(logoBottom);
    }

    /// <summary>At the top of a map the own figure flies where the logo stands.</summary>
    private static bool isOwnFigureAbove(int bottom)
    {
        const int nameHeight = 20;
        var me = Char.myChar();
        return me.cy - me.height - nameHeight - GameScreen.cameraY < bottom;
    }

    public void paintBossSightings(Graphics g)
    {
        for (int i = 0; i < bossSightings.size(); i++)
        {
            bossSightings.items[i].paint(g, GameView.width - 2, 42 + lineStep * i, GameFont.RIGHT);
        }
    }

    private void paintStarUpgrade(Graphics g)
    {
        var me = Char.myChar();
        if ((uint)starItemIndex >= (uint)me.bagItems.Length || me.bagItems[starItemIndex] is not { } item
            || SystemUtils.currentTimeMillis() - lastCombineTime >= starLinesMs)
        {
            return;
        }
        note.Add(("Item: " + item.template.name, GameFont.tahoma7bRed));
        note.Add(("Số sao: " + item.getOption107Param(), GameFont.tahoma7bRed));
        note.Add(("Vàng: " + TextUtils.formatNumberGrouped(me.gold), GameFont.tahoma7bRed));
        paintCentredNote(g, 80);
    }

    /// <summary>Paints the collected lines in the middle, on a pale ground.</summary>
    private void paintCentredNote(Graphics g, int y) => paintNote(g, GameView.halfWidth, y, GameFont.CENTER, isPale: true);

    private void paintNote(Graphics g, int x, int y, int align, bool isPale)
    {
        const int margin = 5;
        int width = 0;
        foreach (var (text, font) in note) width = Math.Max(width, font.getWidth(text));
        int left = align == GameFont.CENTER ? x - width / 2 : x;
        PopUp.paintBackground(g, left - margin, y - 1, width + 2 * margin, note.Count * lineStep + 5, isPale);
        foreach (var (text, font) in note)
        {
            font.drawString(g, text, x, y, align);
            y += lineStep;
        }
        note.Clear();
    }

    private void paintAbilities(Graphics g)
    {
        if (SystemUtils.currentTimeMillis() - lastAbilityTime >= abilityLinesMs)
        {
            abilityHistory.removeAllElements();
            return;
        }
        const int top = 40;
        int rows = (GameView.height - top) / lineStep;
        for (int i = abilityHistory.size() - 1; i >= 0 && note.Count < rows; i--)
        {
            string ability = abilityHistory.items[i];
            note.Add((i + ". " + ability, isChosenAbility(ability) ? GameFont.tahoma7bRed : GameFont.tahoma7));
        }
        paintCentredNote(g, top);
    }

    private void paintStatusLines(Graphics g)
    {
        addStatusLine(AutoSkillPanel.instance.autoAttack, "Tự đánh: on");
        addStatusLine(autoRevive, "Hồi sinh: on");
        addStatusLine(AutoPlay.instance.pickUpOn, "Auto nhặt: on");
        if (targetLock) addStatusLine(true, "Khóa: " + lockedCharId);
        statusLinesEnd = 0;
        if (note.Count == 0) return;
        // Farther down they would lie on people's names.
        var screen = GameScreen.getInstance();
        int y = screen.isFreeBelowGauges ? 47 : Math.Max(110, screen.leftTextsEnd + 3);
        statusLinesEnd = y + note.Count * lineStep + 6;
        paintNote(g, 25, y, GameFont.LEFT, isPale: false);
    }

    private void addStatusLine(bool isOn, string text)
    {
        if (isOn) note.Add((text, GameFont.tahoma7White));
    }

    /// <summary>Top of a row of the player list; the list lies lower where the own timers need the room.</summary>
    public int playerRowY(int row) => row * (rowHeight + 1) + (isInBallMap() ? 35 : 95);

    public void paintPlayerList(Graphics g)
    {
        var me = Char.myChar();
        int left = GameView.width - listWidth;
        for (int i = 0; i < playerList.size(); i++)
        {
            Char player = playerList.items[i];
            int y = playerRowY(i);
            g.setColorAlpha(rowColour, 0.5f);
            g.fillRect(left, y + 2, listWidth - 2, rowHeight);

            bool isReal = isRealPlayer(player);
            bool isFocus = player.name == me.charFocus?.name;
            if (player.bagTimerOn || (isFocus && !isInBallMap())) paintCharDetails(g, player);
            string kind = isReal ? "" : " - " + player.getRaceText();
            string label = $"{i + 1}. {player.name} [{TextUtils.formatNumberGrouped(player.hp)}{kind}]";
            if (isFocus)
            {
                paintLineTo(g, me, player, focusLineColour);
                GameFont.tahoma7bRed.drawStringBorder(g, label, left + 2, y, GameFont.LEFT, GameFont.tahoma7Grey);
            }
            else if (isReal)
            {
                paintLineTo(g, me, player, playerLineColour);
                GameFont.tahoma7bYellow.drawStringBorder(g, label, left + 2, y, GameFont.LEFT, GameFont.tahoma7Grey);
            }
            else if (player.maxHp > bossHp && player.hp > 0 && isInBallMap() && !player.bagTimerOn)
            {
                GameFont.tahoma7bYellow.drawStringBorder(g, label, left + 2, y, GameFont.LEFT, GameFont.tahoma7Grey);
            }
            else
            {
                GameFont.tahoma7White.drawStringBorder(g, label, left + 2, y, GameFont.LEFT, GameFont.tahoma7Grey);
            }
        }
    }

    private static void paintLineTo(Graphics g, Char me, Char player, int colour)
    {
        g.setColor(colour);
        g.drawLine(
            me.cx - GameScreen.cameraX, me.cy + 1 - GameScreen.cameraY,
            player.cx - GameScreen.cameraX, player.cy - GameScreen.cameraY);
    }

    public void paintCharDetails(Graphics g, Char character)
    {
        string hp = TextUtils.formatNumberGrouped(character.hp) + "/" + TextUtils.formatNumberGrouped(character.maxHp);
        note.Add((character.name + " [" + hp + "]", GameFont.tahoma7bRed));
        if (character.bagTimerOn) note.Add(("Còn: " + character.bagTimerSeconds + " giây", GameFont.tahoma7bRed));
        if (character.transformKind == 1) note.Add(("Đang biến hình", GameFont.tahoma7bRed));
        if (character.isParalysed) note.Add(("Bị choáng: " + character.paralysisSeconds + " giây", GameFont.tahoma7bRed));
        paintCentredNote(g, 62);
    }

    /// <summary>Takes "k5" as the wish to change to zone 5; false leaves the line to the chat.</summary>
    public bool handleChatCommand(string text)
    {
        if (!text.StartsWith('k') || text.Contains(' ')) return false;
        if (sbyte.TryParse(text.AsSpan(1), NumberStyles.None, null, out sbyte zone)) RequestService.getInstance().requestChangeZone(zone);
        return true;
    }
}
