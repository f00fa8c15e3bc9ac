/*
 * Draws the game scene first, then the runners and the beam in map coordinates, and last the
 * purse, costs, buttons and prize box in screen coordinates. It changes no game state: what
 * appears follows from stage, blastShown, blastStep and resultY, which the update methods move on.
 * The stage comparisons rely on the order of the enum's values.
 */
namespace Vorlan;

// The look of the picking game.
public partial class RaceScreen
{
    private const int buttonCount = 3;
    private const int playIcon = 540;
    private const int beamStep = 29;

    /// <summary>
    /// Loops run over the button numbers 0 to 2, so the last arm is the place of AUTO_BUTTON.
    /// </summary>
    private static int buttonX(int button) => button switch
    {
        PLAY_BUTTON => 16,
        LEAVE_BUTTON => GameView.width - 40,
        _ => 52,
    };

    private static int buttonY => GameView.height - 41;

    private readonly FrameImage beamSheet = new(GameView.loadImage("/e/e_1.png"), 30, 30);
    private readonly FrameImage blastSheet = new(GameView.loadImage("/e/e_0.png"), 68, 65);
    private readonly Image? imgAgain = GameView.loadImage("/e/nut2.png");
    private readonly Image? imgLeave = GameView.loadImage("/e/nut3.png");

    private readonly NumberLine ticketText = new();
    private readonly NumberLine costText = new();
    private readonly NumberLine freePicksText = new();

    public override void paint(Graphics g)
    {
        try
        {
            var game = GameScreen.getInstance();
            game.paint(g);
            // Shifts drawing from screen to map points for the runners and the beam;
            // resetTranslateAndClip ends this before the purse is drawn, which would otherwise
            // scroll with the camera.
            g.translate(-GameScreen.cameraX, -GameScreen.cameraY + GameView.groundOffset);
            paintRunners(g);
            if (blastShown) paintBlast(g);
            game.resetTranslateAndClip(g);
            paintPurse(g);
            // The price strip goes at the same moment as the prize box comes: PrizesArrived is the
            // last stage with the one, PrizesShown the first with the other.
            if (stage <= Stage.PrizesArrived) paintCost(g);
            for (int button = 0; button < buttonCount; button++) paintButton(g, button);
            if (stage >= Stage.PrizesShown) paintPrizes(g);
        }
        catch (Exception failure)
        {
            DebugLog.failure("Race screen paint: ", failure);
        }
    }

    private void paintRunners(Graphics g)
    {
        foreach (RaceRunner runner in runners)
        {
            // Shadows get a loop of their own, before the runners, so that none covers a thing
            // beside it. A shadow appears only in the last 20 points above the landing place: with
            // targetY 380, from y 361 on.
            if (runner.visible && runner.targetY != RaceRunner.NOWHERE && runner.y > runner.targetY - 20)
            {
                g.drawImage(MapTiles.shadowImage, runner.x, runner.targetY + 7, StaticTables.CENTER);
            }
        }
        foreach (RaceRunner runner in runners)
        {
            if (runner.visible)
            {
                SmallImageCache.drawSmallImage(g, runner.imageId, runner.x, runner.y, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
            }
        }
    }

    /// <summary>A beam from the player to the left edge of the screen.</summary>
    private void paintBlast(Graphics g)
    {
        var me = Char.myChar();
        // blastStep must stay within 0 to 11; updateCast keeps it in the first half and endBlast
        // sets it back to 0 when it has passed the last picture.
        int frame = blastFrames[blastStep];
        // Enough pieces to cross the whole screen: at a width of 320 that is 320 / 30 = 10, so 11
        // pieces. They lie 29 apart but are cut 30 wide, so each overlaps the next by one pixel
        // and no gap shows.
        for (int i = 0; i <= GameView.width / 30; i++)
        {
            beamSheet.drawFrame(frame, me.cx - 58 - beamStep * i, me.cy - 25, Graphics.TRANSFORM_NONE, 0, g);
        }
        blastSheet.drawFrame(frame, me.cx - 83, me.cy - 44, Graphics.TRANSFORM_NONE, 0, g);
    }

    private void paintPurse(Graphics g)
    {
        int right = GameView.width;
        g.setColor(UiPainter.colorOrange);
        g.fillRect(right - 240, 0, 240, 15);
        g.drawImage(GamePanel.imgMoney, right - 229, 8, StaticTables.CENTER);
        g.drawImage(GamePanel.imgGem, right - 150, 7, StaticTables.CENTER);
        g.drawImage(GamePanel.imgLockedGem, right - 90, 8, StaticTables.CENTER);
        g.drawImage(GamePanel.imgTicket, right - 40, 8, StaticTables.CENTER);
        var me = Char.myChar();
        paintAmount(g, GameFont.tahoma7Yellow, me.goldText, right - 216, 2);
        paintAmount(g, GameFont.tahoma7Yellow, me.gemText, right - 140, 2);
        paintAmount(g, GameFont.tahoma7Yellow, me.gemsBoundText, right - 80, 2);
        paintAmount(g, GameFont.tahoma7Yellow, ticketText.plain(tickets), right - 30, 2);
    }

    /// <summary>What the picks cost, in money and in tickets.</summary>
    private void paintCost(Graphics g)
    {
        int right = GameView.width;
        g.setColor(0xB49F84);
        g.fillRect(right - 140, 15, 140, 15);
        if (currency == Payment.GOLD)
        {
            g.drawImage(GamePanel.imgMoney, right - 119, 23, StaticTables.CENTER);
        }
        else
        {
            g.drawImage(GamePanel.imgLockedGem, right - 119, 22, StaticTables.CENTER);
            g.drawImage(GamePanel.imgGem, right - 122, 22, StaticTables.CENTER);
        }
        paintLoss(g, costText.plain(cost), right - 110);
        g.drawImage(GamePanel.imgTicket, right - 60, 22, StaticTables.CENTER);
        paintLoss(g, freePicksText.plain(freePicks), right - 50);
    }

    private static void paintLoss(Graphics g, string amount, int x)
    {
        const string minus = " -";
        paintAmount(g, GameFont.tahoma7Red, minus, x, 17);
        // The amount begins where the minus ends, so the measured font must be the one that both
        // are drawn with.
        paintAmount(g, GameFont.tahoma7Red, amount, x + GameFont.tahoma7Red.getWidth(minus), 17);
    }

    private static void paintAmount(Graphics g, GameFont font, string text, int x, int y) =>
        font.drawStringBorder(g, text, x, y, GameFont.LEFT, GameFont.tahoma7Grey);

    private void paintButton(Graphics g, int button)
    {
        int x = buttonX(button);
        g.drawImage(GameScreen.imgSkillSlot, x, buttonY, 0);
        if (selectedButton == button) g.drawImage(GameScreen.imgSkillSlotCurrent, x, buttonY, 0);
        switch (button)
        {
            // The guard splits one button into two looks: the play icon until the answer is there,
            // then the picture for another game, which the case below draws.
            case PLAY_BUTTON when stage < Stage.PrizesArrived:
                SmallImageCache.drawSmallImage(g, playIcon, x + 14, buttonY + 14, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
                break;
            case PLAY_BUTTON:
                g.drawImage(imgAgain, x + 4, buttonY + 4, 0);
                break;
            case LEAVE_BUTTON:
                g.drawImage(imgLeave, x + 4, buttonY + 4, 0);
                break;
            case AUTO_BUTTON:
                GameFont.tahoma7bRed.drawStringBorder(g, autoMode ? "Stop" : "Auto", x + 16, buttonY + 8, GameFont.CENTER, GameFont.tahoma7bBrown);
                break;
        }
    }

    private void paintPrizes(Graphics g)
    {
        GameView.uiPainter.paintBox(GameView.width / 2 - 115, resultY, 230, 40, g);
        // Centres a row of 30-pixel slots, with 5 pixels of margin in the first: three prizes at a
        // width of 320 start at 160 - 45 + 5 = 120, then 150 and 180.
        int x = GameView.width / 2 - 15 * prizes.Length + 5;
        foreach (short prize in prizes)
        {
            SmallImageCache.drawSmallImage(g, prize, x, resultY + 10, Graphics.TRANSFORM_NONE, 0);
            x += 30;
        }
    }
}
