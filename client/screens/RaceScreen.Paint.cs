namespace Vorlan;

// The look of the picking game.
public partial class RaceScreen
{
    private const int buttonCount = 3;
    private const int playIcon = 540;
    private const int beamStep = 30;
    /// <summary>From the player to the middle of the blast, where the beam ends.</summary>
    private const int blastDistance = 32;
    private const int plateOverhang = 8;

    private static int buttonX(int button) => button switch
    {
        PLAY_BUTTON => 16,
        LEAVE_BUTTON => GameView.width - 40,
        _ => 52,
    };

    private static int buttonY => GameView.height - 41;

    /// <summary>The last frames of the blast are rings, at which the beam ends.</summary>
    private static readonly int[] blastRadius = [0, 0, 14, 19];

    private readonly FrameImage beamSheet = new(GameView.loadImage("/e/e_1.png"), 30, 30);
    private readonly FrameImage blastSheet = new(GameView.loadImage("/e/e_0.png"), 68, 65);
    private readonly Image? imgAgain = GameView.loadImage("/e/nut2.png");
    private readonly Image? imgLeave = GameView.loadImage("/e/nut3.png");

    private NumberText ticketText;
    private NumberText costText;
    private NumberText freePicksText;

    public override void paint(Graphics g)
    {
        try
        {
            var game = GameScreen.getInstance();
            game.paint(g);
            g.translate(-GameScreen.cameraX, -GameScreen.cameraY + GameView.groundOffset);
            paintRunners(g);
            if (blastShown) paintBlast(g);
            game.resetTranslateAndClip(g);
            if (stage <= Stage.PrizesArrived) paintCost(g);
            paintPurse(g);
            for (int button = 0; button < buttonCount; button++) paintButton(g, button);
            if (stage <= Stage.Picking) paintHint(g, hint);
            else if (stage >= Stage.PrizesShown) paintHint(g, TextTable.yourPresents);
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
        int frame = blastFrames[blastStep];
        int end = me.cx - blastDistance - blastRadius[frame];
        for (int i = 1; i <= GameView.width / beamStep + 1; i++)
        {
            beamSheet.drawFrame(frame, end - beamStep * i, me.cy - 25, Graphics.TRANSFORM_NONE, 0, g);
        }
        blastSheet.drawFrame(frame, me.cx - blastDistance - 34, me.cy - 44, Graphics.TRANSFORM_NONE, 0, g);
    }

    private void paintPurse(Graphics g)
    {
        int right = GameView.width;
        PopUp.paintPlate(g, right - 242, -plateOverhang, 242 + plateOverhang, 17 + plateOverhang);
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
        PopUp.paintPlate(g, right - 140, 0, 140 + plateOverhang, 35);
        if (currency == goldStake)
        {
            g.drawImage(GamePanel.imgMoney, right - 119, 25, StaticTables.CENTER);
        }
        else
        {
            g.drawImage(GamePanel.imgLockedGem, right - 119, 24, StaticTables.CENTER);
            g.drawImage(GamePanel.imgGem, right - 122, 24, StaticTables.CENTER);
        }
        paintLoss(g, costText.plain(cost), right - 110);
        g.drawImage(GamePanel.imgTicket, right - 60, 24, StaticTables.CENTER);
        paintLoss(g, freePicksText.plain(freePicks), right - 50);
    }

    private static void paintLoss(Graphics g, string amount, int x)
    {
        const int minusWidth = 6;
        paintAmount(g, GameFont.tahoma7Red, "-", x + 2, 19);
        paintAmount(g, GameFont.tahoma7Red, amount, x + 2 + minusWidth, 19);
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
                GameFont.tahoma7bWhite.drawStringBorder(g, autoMode ? "Stop" : "Auto", x + 14, buttonY + 8, GameFont.CENTER, GameFont.tahoma7bBrown);
                break;
        }
    }

    /// <summary>Stands between the buttons, in as many lines as it needs.</summary>
    private static void paintHint(Graphics g, string text)
    {
        const int left = 90, right = 50, lineHeight = 12;
        string[] lines = GameFont.tahoma7White.splitToLines(text, GameView.width - left - right);
        int y = GameView.height - 6 - lineHeight * lines.Length;
        foreach (string line in lines)
        {
            GameFont.tahoma7White.drawStringBorder(g, line, (GameView.width + left - right) / 2, y, GameFont.CENTER, GameFont.tahoma7Grey);
            y += lineHeight;
        }
    }

    private void paintPrizes(Graphics g)
    {
        PopUp.paintPopupFrame(g, GameView.width / 2 - 115, resultY, 230, 40, 0, imageFrame: true);
        int x = GameView.width / 2 - 15 * prizes.Length + 5;
        foreach (short prize in prizes)
        {
            SmallImageCache.drawSmallImage(g, prize, x, resultY + 10, Graphics.TRANSFORM_NONE, 0);
            x += 30;
        }
    }
}
