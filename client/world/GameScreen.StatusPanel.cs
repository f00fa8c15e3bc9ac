/*
 * Paints the bars at the top of the screen and the text about the focus. paintStatusPanels picks
 * one of three layouts: two facing panels for a fight, a small panel for team battles on small
 * screens, or the normal panel with the target line. The panels share barFill, which turns a value
 * into pixels, and paintFill, which cuts that much from a bar image. A bar is drawn as two layers,
 * the lost part below and the present value above. The duel countdown also advances while it is
 * painted.
 */
namespace Vorlan;

/// <summary>The panels with the bars of the own character or of two fighters, and the line about the focus.</summary>
public partial class GameScreen
{
    private const int duelMapId = 130;
    private const int duelSeconds = 180;
    private const int barsX = 83;
    private const int hpBarY = 5;
    private const int hpBarHeight = 10;
    private const int mpBarY = 20;
    private const int mpBarHeight = 6;
    /// <summary>Width of the panel's right part, which holds the bars.</summary>
    private const int panelBarPart = 95;
    private const int beanTreeTemplateId = 4;

    // The time that is left of a duel.

    public int countdownSeconds;
    /// <summary>
    /// Time when the last second was taken off, or the start of the countdown.
    /// </summary>
    public long countdownTick;
    public long countdownStart;

    /// <summary>
    /// A NumberLine keeps its text between paints, so each text has its own; sharing one would mix
    /// up what is remembered.
    /// </summary>
    private readonly NumberLine focusNumber = new();
    private readonly NumberLine countdownText = new();
    private readonly NumberLine gaugeText = new();
    private readonly NumberLine treeText = new();

    public void paintStatusPanels(Graphics g)
    {
        resetTranslateAndClip(g);
        var me = Char.myChar();
        Char? first = null;
        Char? second = null;
        // On the duel map the two fighters are shown to everyone, even to a player who is neither
        // of them.
        if (MapTiles.mapId == duelMapId)
        {
            first = findFirstFighter();
            second = findSecondFighter();
        }
        // Elsewhere, or when the second fighter isn't found, a fight with the focused player fills
        // both places and also replaces a first fighter found above.
        if (second == null && me.charFocus != null && isPkActive())
        {
            first = me.charFocus;
            second = me;
        }
        if (first != null && second != null)
        {
            paintDuelPanels(g, first, second);
        }
        else if (isOnBattlefieldTeamMode() && isSmallScreen())
        {
            paintSmallCharPanel(g, 1, 1, me);
        }
        else
        {
            paintCharPanel(g, leftAligned: true, me);
            paintTargetLine(g, me);
        }
        // The duel layout leaves its translation on, and the countdown needs plain screen
        // coordinates.
        resetTranslateAndClip(g);
        paintDuelCountdown(g);
        if (autoPanelFlashTicks > 0) g.drawImage(ItemMap.flareImage, 40, 35, StaticTables.BOTTOM_HCENTER);
    }

    /// <summary>The bars of both fighters meet in the middle; each head stands outside its own bars.</summary>
    private void paintDuelPanels(Graphics g, Char first, Char second)
    {
        // The first fighter goes to the right half. On a screen 480 wide the origin moves to 178,
        // so the bars start at 261.
        g.translate(GameView.width / 2 - 62, 0);
        paintCharPanel(g, leftAligned: true, first);
        // Added to the first shift, this leaves an origin of 3, from which the second fighter's
        // panel and both heads are placed.
        g.translate(65 - GameView.width / 2, 0);
        paintRightCharPanel(g, second);
        first.paintHeadAt(g, GameView.width - 15, 20, Graphics.TRANSFORM_MIRROR);
        second.paintHeadAt(g, 15, 20, Graphics.TRANSFORM_NONE);
    }

    public void startCountdown()
    {
        countdownSeconds = duelSeconds;
        countdownTick = countdownStart = SystemUtils.currentTimeMillis();
    }

    private void paintDuelCountdown(Graphics g)
    {
        if (countdownSeconds <= 0 || !isPkActive()) return;
        long now = SystemUtils.currentTimeMillis();
        // At most one second comes off per paint, and none while no fight is active. Setting the
        // time to now starts the next second from this paint.
        if (now - countdownTick >= 1000)
        {
            countdownTick = now;
            countdownSeconds--;
        }
        GameFont.tahoma7bWhite.drawStringBorder(
            g, countdownText.plain(countdownSeconds), GameView.width / 2, 13, GameFont.CENTER, GameFont.tahoma7bBrown);
    }

    /// <summary>Name and number of the focus, or of the own character; an exit under the feet goes first.</summary>
    private void paintTargetLine(Graphics g, Char me)
    {
        int x = hudTextWidth / 2;
        int y = Graphics.verticalShift;
        // The order sets what wins: exit, mob, NPC, player, own character. A mob without a
        // template still ends the search and leaves the line empty, whereas an NPC without one
        // lets the next choice have its turn.
        if (me.findOfflineWaypointHere() != null || me.findWaypointHere() != null)
        {
            GameFont.tahoma7Green.drawString(g, TextTable.enterPlace, x, y + 8, GameFont.CENTER);
        }
        else if (me.mobFocus is { } mob)
        {
            if (mob.getTemplate() is { } template)
            {
                // The HP of one that has gone are already those it comes back with.
                long? hp = mob.status == Mob.STATUS_GONE ? null : mob.hp;
                paintTargetText(g, template.name, hp, GameFont.tahoma7Red, x, y);
            }
        }
        else if (me.npcFocus is { template: not null } npc)
        {
            paintTargetName(g, npc.template.name, x, y);
            if (npc.template.id == beanTreeTemplateId && beanTree != null)
            {
                GameFont.tahoma7White.drawString(g, getTreeText(beanTree), x, y + 22, GameFont.CENTER);
            }
        }
        else if (me.charFocus is { } player)
        {
            paintTargetText(g, player.name, player.hp, GameFont.tahoma7Red, x, y);
            paintBadge(g, player, x, y);
        }
        else
        {
            // With no focus the number is the own power, in yellow, instead of HP in red.
            paintTargetText(g, me.name, me.power, GameFont.tahoma7Yellow, x, y);
            paintBadge(g, me, x, y);
        }
    }

    private void paintTargetText(Graphics g, string name, long? number, GameFont numberFont, int x, int y)
    {
        paintTargetName(g, name, x, y);
        // Null hides the number and leaves just the name.
        if (number is { } shown) numberFont.drawString(g, focusNumber.grouped(shown), x, y + 22, GameFont.CENTER);
    }

    /// <summary>Names that are too wide for their plate are written in lighter, then in narrower letters.</summary>
    private static void paintTargetName(Graphics g, string name, int x, int y)
    {
        // Leaves 6 pixels free on each side. The bold font is used when the name fits; otherwise
        // the light one, which drawStringFit keeps within the same room.
        int room = hudTextWidth - 12;
        GameFont font = GameFont.tahoma7bWhite.getWidth(name) <= room ? GameFont.tahoma7bWhite : GameFont.tahoma7White;
        font.drawStringFit(g, name, x, y + 9, GameFont.CENTER, room);
    }

    private static void paintBadge(Graphics g, Char character, int x, int y)
    {
        if (character.hasBadgeZero)
        {
            int nameWidth = GameFont.tahoma7bGreen2.getWidth(character.name);
            // The name is centred on x, so half its width leads to its right end, and the badge
            // starts one pixel further.
            TimedEffectRegistry.paintFirstAt(g, x + nameWidth / 2 + 1, y + 9);
        }
    }

    private string getTreeText(BeanTree tree)
    {
        // The string is built anew only when isOld reports a change, not on each paint.
        if (treeText.isOld("", tree.beanCount, tree.maxBeans)) treeText.text = tree.beanCount + "/" + tree.maxBeans;
        return treeText.text;
    }

    /// <summary>Frame and bars; of another character only the part with the bars.</summary>
    public void paintCharPanel(Graphics g, bool leftAligned, Char character)
    {
        bool isMe = character.isMe;
        // Comes before the frame, so the panel lies over the gauge where they meet.
        if (isMe && character.progressTicks > 0) paintProgressGauge(g, character);
        // Others get just the right 95 pixels of the image, drawn at their usual offset, so the
        // bars fit the frame in both cases.
        int frameLeft = isMe ? 0 : Graphics.getImageWidth(imgPanel) - panelBarPart;
        int frameWidth = Graphics.getImageWidth(imgPanel) - frameLeft;
        g.drawRegion(imgPanel, frameLeft, 0, frameWidth, Graphics.getImageHeight(imgPanel), Graphics.TRANSFORM_NONE, frameLeft, 0, 0);
        // The order matters: the present value covers the lost layer, and what still sticks out
        // shows the recent loss.
        paintFill(g, imgHpLost, barsX, hpBarY, lostHpWidth(character), hpBarHeight, leftAligned);
        paintFill(g, imgHp, barsX, hpBarY, barFill(hpBarWidth, character.hp, character.maxHp), hpBarHeight, leftAligned);
        paintFill(g, imgBarEmpty, barsX, mpBarY, lostMpWidth(character), mpBarHeight, leftAligned);
        paintFill(g, imgBarFull, barsX, mpBarY, mpWidth(character), mpBarHeight, leftAligned);
        // With no KI left, a mark 2 pixels wide blinks at the start of the bar: off for six ticks,
        // on for four.
        if (isMe && character.mp == 0 && GameView.gameTick % 10 >= 6) paintFill(g, imgBarEmpty, barsX, mpBarY, 2, mpBarHeight);
    }

    /// <summary>The mirrored panel, whose bars grow to the left.</summary>
    public void paintRightCharPanel(Graphics g, Char character)
    {
        int centre = GameView.width / 2;
        int panelWidth = Graphics.getImageWidth(imgPanel);
        int barPart = panelBarPart - 1;
        g.drawRegion(
            imgPanel, panelWidth - barPart, 0, barPart, Graphics.getImageHeight(imgPanel),
            Graphics.TRANSFORM_MIRROR, centre - panelWidth + 60, 0, 0);
        // Both bars are measured back from the same edge, centre - 23, or 217 on a screen 480
        // wide, so they shrink towards the middle.
        int hpLeft = centre - 23 - hpBarWidth;
        int mpLeft = centre - 23 - mpBarWidth;
        paintFill(g, imgHpLost, hpLeft, hpBarY, lostHpWidth(character), hpBarHeight, leftAligned: false);
        paintFill(g, imgHp, hpLeft, hpBarY, barFill(hpBarWidth, character.hp, character.maxHp), hpBarHeight, leftAligned: false);
        paintFill(g, imgBarEmpty, mpLeft, mpBarY, lostMpWidth(character), mpBarHeight, leftAligned: false);
        paintFill(g, imgBarFull, mpLeft, mpBarY, mpWidth(character), mpBarHeight, leftAligned: false);
    }

    public void paintSmallCharPanel(Graphics g, int x, int y, Char character)
    {
        g.drawImage(imgSmallPanel, x, y, 0);
        int width = Graphics.getImageWidth(imgSmallBars);
        // The image holds two strips of equal height: the lower one is for HP, the upper one for
        // KI.
        int height = Graphics.getImageHeight(imgSmallBars) / 2;
        // At least one pixel is drawn, even at 0 or without a maximum.
        int hpWidth = Math.Max(barFill(width, character.hp, character.maxHp), 1);
        int kiWidth = Math.Max(barFill(width, character.mp, character.maxMp), 1);
        g.drawRegion(imgSmallBars, 0, height, hpWidth, height, Graphics.TRANSFORM_NONE, x + 3, y + 19, 0);
        g.drawRegion(imgSmallBars, 0, 0, kiWidth, height, Graphics.TRANSFORM_NONE, x + 3, y + 25, 0);
        int panelWidth = Graphics.getImageWidth(imgSmallPanel);
        int centre = x + panelWidth / 2 + 1;
        GameFont.tahoma7Green2.drawStringFit(g, character.name, centre, y + 4, GameFont.CENTER, panelWidth - 8);
        // A mob goes before an NPC and an NPC before a player. A mob without a template gives no
        // name and doesn't pass on to the others.
        string? focusName = character.mobFocus != null
            ? character.mobFocus.getTemplate()?.name
            : character.npcFocus?.template?.name ?? character.charFocus?.name;
        if (focusName != null) GameFont.tahoma7Green2.drawStringFit(g, focusName, centre, y + 32, GameFont.CENTER, panelWidth);
    }

    /// <summary>A value that the server shows below the bars for some time.</summary>
    private void paintProgressGauge(Graphics g, Char me)
    {
        g.drawImage(imgSpPanel, 58, 29, 0);
        paintFill(g, imgSp, barsX, 31, barFill(spBarWidth, me.progressValue, me.progressMax), 10);
        // The label and both numbers are compared, as a change in any of them alters the text.
        if (gaugeText.isOld(me.progressText, me.progressValue, me.progressMax))
        {
            gaugeText.text = $"{me.progressText}:{me.progressValue}/{me.progressMax}";
        }
        GameFont.tahoma7White.drawStringFit(g, gaugeText.text, 115, 29, GameFont.CENTER, spBarWidth + 2);
    }

    // The own bars run down slowly after a loss; of others only a share of the KI is known.

    private int lostHpWidth(Char character) =>
        barFill(hpBarWidth, character.isMe ? shownHp : character.hpDisplay, character.maxHp);

    /// <summary>
    /// For others the lost layer is as long as the bar itself, so it is fully covered and shows no
    /// loss.
    /// </summary>
    private int lostMpWidth(Char character) =>
        character.isMe ? barFill(mpBarWidth, shownMp, character.maxMp) : mpWidth(character);

    /// <summary>
    /// The own KI is given as a value and a maximum, that of others as a percentage: 40 fills two
    /// fifths of the bar.
    /// </summary>
    private static int mpWidth(Char character) =>
        character.isMe
            ? barFill(mpBarWidth, character.mp, character.maxMp)
            : barFill(mpBarWidth, character.mpPercent, 100);

    /// <summary>Pixels of a bar that are filled; without a maximum it is empty.</summary>
    private static int barFill(int width, long value, long max) =>
        max < 1 ? 0 : (int)Math.Clamp(width * value / max, 0, width);

    /// <summary>Draws the filled part of a bar: its left end, or its right end when it grows to the left.</summary>
    private static void paintFill(Graphics g, Image? image, int x, int y, int width, int height, bool leftAligned = true)
    {
        if (width <= 0) return;
        // Growing to the left, the right end stays fixed: 30 pixels of an image 100 wide are cut
        // from 70 on and drawn at x + 70.
        int start = leftAligned ? 0 : Graphics.getImageWidth(image) - width;
        g.drawRegion(image, start, 0, width, height, Graphics.TRANSFORM_NONE, x + start, y, 0);
    }
}
