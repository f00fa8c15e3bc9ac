/*
 * Draws the add-on's layer in screen coordinates: paint runs one painter after the other, each
 * behind a switch or a check for content, and ends with the status lines. What they show comes
 * from the update jobs, which refill playerList, stamp lastCombineTime and lastAbilityTime and set
 * the switches. Painting here leaves that state alone, except that paintAbilities empties an
 * outdated history. Stacked lines share a y passed by ref, which moves down only when a line is
 * drawn.
 */
namespace Vorlan;

/// <summary>What the add-on paints over the game screen.</summary>
public partial class AutoPlayPanel
{
    /// <summary>
    /// Counted from lastCombineTime, which raiseStars sets with each upgrade request, so the lines
    /// also vanish during a longer pause for selling gold bars.
    /// </summary>
    private const int starLinesMs = 15000;
    /// <summary>
    /// updateAutoAbility renews lastAbilityTime on each run, so this time starts to pass only once
    /// the rolling has stopped.
    /// </summary>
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
    /// <summary>
    /// Emptied and refilled by listPlayers on each update while showPlayerList is on, then grouped
    /// by clan tag. Bosses are in it too, since isListed asks only for a proper name.
    /// </summary>
    public ObjectList<Char> playerList = new();
    public int listWidth = 142;
    public int rowHeight = 10;

    public void paint(Graphics g)
    {
        if (!isLogoCovered()) g.drawImage(GameScreen.imgLogo, GameView.halfWidth, 2, StaticTables.TOP_HCENTER);
        if (showBossNotices) paintBossSightings(g);
        if (autoStar) paintStarUpgrade(g);
        if (abilityHistory.size() > 0) paintAbilities(g);
        if (showPlayerList)
        {
            // A failure drops the remaining rows of this frame only; the status lines below are
            // still painted.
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

    /// <summary>In a duel the seconds stand there, on a battlefield the score.</summary>
    private static bool isLogoCovered() => GameScreen.getInstance().isPkActive() || GameScreen.getInstance().isOnBattlefieldTeamMode();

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
        // The cast turns a negative index into a huge number (-1 becomes 4294967295), so one
        // comparison rejects both ends before the array is read. An empty slot also ends the
        // painting.
        if ((uint)starItemIndex >= (uint)me.bagItems.Length || me.bagItems[starItemIndex] is not { } item
            || SystemUtils.currentTimeMillis() - lastCombineTime >= starLinesMs)
        {
            return;
        }
        int y = 80;
        paintCentred(g, GameFont.tahoma7bRed, "Item: " + item.template.name, ref y);
        paintCentred(g, GameFont.tahoma7bRed, "Số sao: " + item.getOption107Param(), ref y);
        paintCentred(g, GameFont.tahoma7bRed, "Vàng: " + TextUtils.formatNumberGrouped(me.gold), ref y);
    }

    private static void paintCentred(Graphics g, GameFont font, string text, ref int y)
    {
        font.drawString(g, text, GameView.halfWidth, y, GameFont.CENTER);
        y += lineStep;
    }

    private void paintAbilities(Graphics g)
    {
        if (SystemUtils.currentTimeMillis() - lastAbilityTime >= abilityLinesMs)
        {
            abilityHistory.removeAllElements();
            return;
        }
        int y = 40;
        // Runs from the newest entry down and stops at the lower screen edge. Three entries appear
        // as 2, 1, 0 at y 40, 50, 60.
        for (int i = abilityHistory.size() - 1; i >= 0 && y < GameView.height; i--)
        {
            string ability = abilityHistory.items[i];
            // Red means that the name fits the wanted ability; the percentage, which
            // updateAutoAbility also demands before it stops, isn't compared here.
            paintCentred(g, isChosenAbility(ability) ? GameFont.tahoma7bRed : GameFont.tahoma7, i + ". " + ability, ref y);
        }
    }

    private void paintStatusLines(Graphics g)
    {
        int y = 110;
        paintStatus(g, AutoSkillPanel.instance.autoAttack, "Tự đánh: on", ref y);
        paintStatus(g, autoRevive, "Hồi sinh: on", ref y);
        paintStatus(g, AutoPlay.instance.pickUpOn, "Auto nhặt: on", ref y);
        if (targetLock) paintStatus(g, true, "Khóa: " + lockedCharId, ref y);
    }

    private static void paintStatus(Graphics g, bool isOn, string text, ref int y)
    {
        // Returns before y moves, so a switch that is off leaves no gap: with only autoRevive on,
        // its line stands at 110.
        if (!isOn) return;
        GameFont.tahoma7.drawString(g, text, 25, y, GameFont.LEFT);
        y += lineStep;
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
            // With a rowHeight of 10, row 2 starts at 2 * 11 + 95 = 117, or at 57 on an orb map.
            int y = playerRowY(i);
            g.setColorAlpha(rowColour, 0.5f);
            g.fillRect(left, y + 2, listWidth - 2, rowHeight);

            bool isReal = isRealPlayer(player);
            // Compares names, not objects. Without a focus the right side is null, which matches
            // no row because isListed lets only non-empty names in.
            bool isFocus = player.name == me.charFocus?.name;
            // The details have one fixed place on the screen, so on an orb map the focus doesn't
            // get them unless its bag timer runs.
            if (player.bagTimerOn || (isFocus && !isInBallMap())) paintCharDetails(g, player);
            string kind = isReal ? "" : " - " + player.getRaceText();
            string label = $"{i + 1}. {player.name} [{TextUtils.formatNumberGrouped(player.hp)}{kind}]";
            if (isFocus)
            {
                paintLineTo(g, me, player, focusLineColour);
                GameFont.tahoma7bRed.drawStringBorder(g, label, left + 2, y + 2, GameFont.LEFT, GameFont.tahoma7Grey);
            }
            else if (isReal)
            {
                paintLineTo(g, me, player, playerLineColour);
                GameFont.tahoma7bYellow.drawStringBorder(g, label, left + 2, y, GameFont.LEFT, GameFont.tahoma7Grey);
            }
            else if (player.maxHp > bossHp && player.hp > 0 && isInBallMap() && !player.bagTimerOn)
            {
                // Only rows that are neither the focus nor a real player get this far; a living
                // one with more than bossHp is highlighted, but gets no line drawn to it.
                GameFont.tahoma7bYellow.drawStringBorder(g, label, left + 2, y, GameFont.LEFT, GameFont.tahoma7Grey);
            }
            else
            {
                GameFont.tahoma7.drawString(g, label, left + 2, y + 1, GameFont.LEFT);
            }
        }
    }

    private static void paintLineTo(Graphics g, Char me, Char player, int colour)
    {
        g.setColor(colour);
        // Map positions become screen positions by subtracting the camera: cx 500 with cameraX 300
        // is drawn at 200.
        g.drawLine(
            me.cx - GameScreen.cameraX, me.cy + 1 - GameScreen.cameraY,
            player.cx - GameScreen.cameraX, player.cy - GameScreen.cameraY);
    }

    public void paintCharDetails(Graphics g, Char character)
    {
        string hp = TextUtils.formatNumberGrouped(character.hp) + "/" + TextUtils.formatNumberGrouped(character.maxHp);
        int y = 62;
        paintCentred(g, GameFont.tahoma7bRed, character.name + " [" + hp + "]", ref y);
        if (character.bagTimerOn) paintCentred(g, GameFont.tahoma7bRed, "Còn: " + character.bagTimerSeconds + " giây", ref y);
        if (character.transformKind == 1) paintCentred(g, GameFont.tahoma7bRed, "Đang biến hình", ref y);
        if (character.isParalysed) paintCentred(g, GameFont.tahoma7bRed, "Bị choáng: " + character.paralysisSeconds + " giây", ref y);
    }
}
