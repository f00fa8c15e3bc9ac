/*
 * Draws one frame of the panel: box, top area, money bar, title, the rows of the current type,
 * then the bubble, close button and popup above them. The rows come from the paintRows entry that
 * panelTypes holds for the type, so a new kind of list needs no change here. getColorFont stands
 * apart from this path; a code it does not list gives bold white, as 7 does when bold is 0.
 */
namespace Vorlan;

public partial class GamePanel
{
    private const int colorMoneyBar = 0xB49F84;

    private readonly NumberLine goldLine = new();
    private readonly NumberLine gemLine = new();
    private readonly NumberLine lockedGemLine = new();

    public void paint(Graphics g)
    {
        // While a combine result is set, the usual panel is not drawn at all, and only the main
        // panel draws the effect.
        if (GameView.panel.combineResult != -1)
        {
            if (isMainPanel) paintCombineEffect(g);
            return;
        }
        startPaint(g);
        GameView.uiPainter.paintBox(panelX, panelY, panelW, panelH, g);
        paintTopArea(g);
        // Sets the origin again, so that the bars do not depend on where paintTopArea left it.
        startPaint(g);
        paintMoneyBar(g);
        paintTitleBar(g);
        panelTypes[type].paintRows?.Invoke(this, g);
        GameView.resetTrans(g);
        paintInfoBubble(g);
        GameView.resetTrans(g);
        // Drawn without the sliding origin, so it would not move along with the panel; it
        // therefore waits until the slide has reached its target.
        if (slideTargetX == slideX) closeButton.paint(g);
        if (popupList is { shown: true }) popupList.paint(g);
    }

    /// <summary>Everything of the panel is drawn at its place at rest; the origin slides with the panel.</summary>
    private void startPaint(Graphics g)
    {
        GameView.resetTrans(g);
        // With panelX 0 and slideX 40, all that follows lands 40 pixels further left.
        g.translate(panelX - slideX, panelY);
    }

    public void paintMoneyBar(Graphics g)
    {
        if (type == tradeType && (currentTab == 2 || isSecondPanel)) return;
        var me = Char.myChar();
        int top = panelH - 15;
        g.setColor(colorMoneyBar);
        g.fillRect(panelX + 1, top, panelW - 2, 14);
        g.setColor(UiPainter.colorOrange);
        g.fillRect(panelX + 1, top, panelW - 2, 1);
        const int centre = Graphics.HCENTER | Graphics.VCENTER;
        g.drawImage(imgMoney, panelX + 10, panelH - 7, centre);
        g.drawImage(imgGem, panelX + 80, panelH - 8, centre);
        g.drawImage(imgLockedGem, panelX + 130, panelH - 8, centre);
        // The last number is the room up to the next picture: gold starts at 20 and may reach 74,
        // while the gem picture is centred on 80.
        paintAmount(g, goldLine, me.gold, panelX + 20, 54);
        paintAmount(g, gemLine, me.gems, panelX + 90, 35);
        paintAmount(g, lockedGemLine, me.gemsBound, panelX + 140, 35);
    }

    /// <summary>An amount that would run into the next picture is shown in thousands or millions.</summary>
    private void paintAmount(Graphics g, NumberLine line, long amount, int x, int room)
    {
        // The text is formatted and measured only when the amount has changed. Each amount needs
        // its own NumberLine, or they would overwrite each other in each frame.
        if (line.isOld("", amount))
        {
            line.text = TextUtils.formatNumberGrouped(amount);
            if (GameFont.tahoma7Yellow.getWidth(line.text) > room) line.text = Util.formatNumberWithUnit(amount);
        }
        GameFont.tahoma7Yellow.drawStringBorder(g, line.text, x, panelH - 13, GameFont.LEFT, GameFont.tahoma7Grey);
    }

    /// <summary>The font of a colour code of the game screen, which is not that of the marked texts.</summary>
    public static GameFont getColorFont(int code, int bold) => bold != 0
        ? code switch
        {
            1 => GameFont.tahoma7bGreen,
            3 => GameFont.tahoma7Yellow,
            4 => GameFont.tahoma7bBlue,
            5 => GameFont.tahoma7bYellow,
            6 => GameFont.tahoma7bRed,
            7 => GameFont.tahoma7bBrown,
            _ => GameFont.tahoma7bWhite,
        }
        : code switch
        {
            1 => GameFont.numberGreen,
            3 => GameFont.numberOrange,
            4 => GameFont.tahoma7Blue1,
            5 => GameFont.numberYellow,
            6 => GameFont.numberRed,
            _ => GameFont.tahoma7bWhite,
        };
}
