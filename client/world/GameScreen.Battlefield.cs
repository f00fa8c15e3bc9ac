/*
 * Works from the centre x outwards and paints in layers: both halves empty, then each half again
 * in its team's style behind a clip as wide as its score, then the centre piece with the time, the
 * names and the lives. The match is part of the login state, and painting only reads it. What is
 * kept here is the formatted time, which getBattlefieldTime renews when the clock second changes.
 * paintSide needs a half at least two pieces wide, and paintBattlefieldBar sees to that.
 */
namespace Vorlan;

/// <summary>The score bar of two teams at the top centre of the battlefield.</summary>
public partial class GameScreen
{
    private const int pieceWidth = 6;
    private const int pieceHeight = 15;
    private const int centreWidth = 38;
    private const int centreHeight = 21;
    private const int secondFillStyle = 4;

    // Frames of the piece strip: end caps, each followed by the piece that goes with it.

    private const int emptyCap = 0;
    private const int firstStyleCap = 2;
    private const int secondStyleCap = 4;

    /// <summary>
    /// A reference into the current login state: an assignment here changes that state. While it is
    /// null, no bar is painted.
    /// </summary>
    public static ref BattlefieldInfo? battlefieldInfo => ref LoginState.now.battlefieldInfo;

    private string battlefieldTime = "";
    private long battlefieldTimeSecond;

    public void paintBattlefieldBar(Graphics g, int x, int y, int maxWidth)
    {
        if (battlefieldInfo is not { } battle || hudHidden || tutorialHudState != 1 || isPanelShown || !isOnBattlefieldTeamMode()) return;
        // The floor of 38 + 4 * 6 = 62 leaves each side 31 - 19 = 12 pixels, just a cap and one
        // piece, however small maxWidth is.
        int half = Math.Max(maxWidth, centreWidth + 4 * pieceWidth) / 2;
        int roomForPanel = half + Graphics.getImageWidth(imgSmallPanel) + 10;
        // The left limit is applied last. On a screen too narrow for both limits the bar stays
        // clear of the small panel and runs over the right edge.
        x = Math.Max(Math.Min(x, GameView.width - half), roomForPanel);

        int side = half - centreWidth / 2;
        int leftEnd = x - half;
        int rightStart = x + centreWidth / 2;
        // Three pixels down centres the bar, 15 high, on the centre piece, 21 high.
        int barY = y + 3;
        paintSide(g, leftEnd, barY, side, emptyCap, isLeft: true);
        paintSide(g, rightStart, barY, side, emptyCap, isLeft: false);
        int leftFill = barFill(side, battle.leftScore, battle.maxScore);
        if (leftFill > 0)
        {
            // The left score grows outwards, so the clip ends flush with the centre: side 40 and
            // fill 10 start it at leftEnd + 30. The whole side is painted and the clip cuts it,
            // which keeps the coloured pieces exactly over the empty ones.
            g.setClip(leftEnd + side - leftFill, barY, leftFill, pieceHeight);
            paintSide(g, leftEnd, barY, side, fillStyle(battle.leftStyle), isLeft: true);
            GameView.resetTrans(g);
        }
        int rightFill = barFill(side, battle.rightScore, battle.maxScore);
        if (rightFill > 0)
        {
            g.setClip(rightStart, barY, rightFill, pieceHeight);
            paintSide(g, rightStart, barY, side, fillStyle(battle.rightStyle), isLeft: false);
            GameView.resetTrans(g);
        }
        battlefieldCentre?.drawFrame(0, leftEnd + side, y, Graphics.TRANSFORM_NONE, 0, g);
        int timeY = y + centreHeight / 2 - GameFont.tahoma7bGreen2.getHeight() / 2;
        GameFont.tahoma7bYellow.drawString(g, getBattlefieldTime(battle), x + 1, timeY, GameFont.CENTER);

        int pipY = y + pieceHeight + Graphics.getImageHeight(imgLifePip) / 2;
        GamePanel.getColorFont(battle.leftStyle, 1).drawStringBorder(g, battle.leftName, x - 5, pipY + 7, GameFont.RIGHT, GameFont.tahoma7Grey);
        GamePanel.getColorFont(battle.rightStyle, 1).drawStringBorder(g, battle.rightName, x + 5, pipY + 7, GameFont.LEFT, GameFont.tahoma7Grey);
        g.drawImage(imgVersus, x, y + centreHeight + 2, StaticTables.CENTER);
        paintLifePips(g, battle.lifeCount, battle.leftCount, x - 13, battle.rightCount, x + 13, pipY + 2);
    }

    private static int fillStyle(int colour) => colour == secondFillStyle ? secondStyleCap : firstStyleCap;

    /// <summary>One half of the bar: pieces side by side, the last one flush, and a cap at the outer end.</summary>
    private static void paintSide(Graphics g, int x, int y, int side, int cap, bool isLeft)
    {
        if (battlefieldPieces == null) return;
        int piece = cap + 1;
        int room = side - pieceWidth;
        int start = isLeft ? x + pieceWidth : x;
        // The last piece is drawn apart and may overlap its neighbour: side 40 gives room 34,
        // pieces at 0 to 24 in steps of 6, and the last at 28. At the least side of 12 the loop
        // draws nothing.
        for (int offset = 0; offset < room - pieceWidth; offset += pieceWidth)
        {
            battlefieldPieces.drawFrame(piece, start + offset, y, Graphics.TRANSFORM_NONE, 0, g);
        }
        battlefieldPieces.drawFrame(piece, start + room - pieceWidth, y, Graphics.TRANSFORM_NONE, 0, g);
        if (isLeft) battlefieldPieces.drawFrame(cap, x, y, Graphics.TRANSFORM_MIRROR, 0, g);
        else battlefieldPieces.drawFrame(cap, x + room, y, Graphics.TRANSFORM_NONE, 0, g);
    }

    private string getBattlefieldTime(BattlefieldInfo battle)
    {
        long second = SystemUtils.currentTimeMillis() / 1000;
        // Frames within one clock second share the text, so a countdown that changes within that
        // second shows only in the next.
        if (second != battlefieldTimeSecond)
        {
            battlefieldTimeSecond = second;
            battlefieldTime = SystemUtils.formatDuration(battle.countdownStart, battle.countdownSeconds, secondsOnly: true, oneUnit: false);
        }
        return battlefieldTime;
    }

    /// <summary>Two rows of lives that grow outwards; the lit ones lie next to the centre.</summary>
    public void paintLifePips(Graphics g, int count, int leftLit, int leftX, int rightLit, int rightX, int y)
    {
        if (imgLifePip == null) return;
        int width = imgLifePip.getWidth();
        int height = imgLifePip.getHeight() / 2;
        for (int i = 0; i < count; i++)
        {
            int offset = i * (height + 1);
            // The image holds two pips, the unlit one above the lit one. With count 3 and leftLit
            // 2, pips 0 and 1 are lit, and those are the nearest to the centre.
            g.drawRegion(imgLifePip, 0, i < leftLit ? height : 0, width, height, Graphics.TRANSFORM_NONE, leftX - offset, y, StaticTables.CENTER);
            g.drawRegion(imgLifePip, 0, i < rightLit ? height : 0, width, height, Graphics.TRANSFORM_NONE, rightX + offset, y, StaticTables.CENTER);
        }
    }
}
