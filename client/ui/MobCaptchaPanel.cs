/*
 * Paints a small figure near the player's character with the question picture and the typed answer
 * above it, and moves it as part of painting. Each paint call first picks a target in aim, then
 * draws, and last eases x and y toward the target and steps the animation. Positions here are on
 * the screen, so the camera is taken off map places. When solved is set, the figure gives way to
 * an effect and heads off.
 */
namespace Vorlan;

/// <summary>The small figure that hovers beside the player and carries the picture question and its answer.</summary>
public static class MobCaptchaPanel
{
    private const int frameSize = 40;
    private const int inputWidth = 50;
    private const int inputHeight = 20;
    private const int frameCount = 3;
    private const int ticksPerFrame = 5;
    private const int alertPaints = 5;
    private const int solvedEffect = 18;

    public static Image? image;
    public static int targetY;
    public static int y;
    public static int accY;
    public static int targetX;
    public static int x;
    public static int accX;
    public static bool solved;
    public static int alertTicks;
    public static int frameTicks;
    public static int frame;
    public static int facing = 1;
    public static bool alert;

    public static void loadImages() => image = GameView.loadImage("/mainImage/myTexture2dmobCapcha.png");

    /// <summary>Draws the figure and moves it on; the place is that of the player's character on the map.</summary>
    public static void paint(Graphics g, int playerX, int playerY)
    {
        aim(playerX, playerY);
        var game = GameScreen.getInstance();
        paintQuestion(g, game);
        if (solved) leave(game);
        // One pixel lower on ticks 6 to 9 of every ten, which makes the figure hover.
        int bob = GameView.gameTick % 10 > 5 ? 1 : 0;
        g.drawRegion(image, 0, frame * frameSize, frameSize, frameSize, Graphics.transformFor(facing),
            x, y + 3 + bob, Graphics.HCENTER | Graphics.VCENTER);
        move();
    }

    private static void paintQuestion(Graphics g, GameScreen game)
    {
        g.drawImage(GameScreen.captchaImage, x, y - 40, Graphics.HCENTER | Graphics.VCENTER);
        PopUp.paintPopupFrame(g, x - inputWidth / 2, y - 70, inputWidth, inputHeight, 0xFFFFFF, false);
        GameFont.tahoma7bBrown.drawString(g, game.captchaInput, x, y - 65, GameFont.CENTER);
    }

    private static void aim(int playerX, int playerY)
    {
        int screenX = playerX - GameScreen.cameraX;
        if (alert)
        {
            // Counts paints, not game ticks: the alert ends on the fifth, which still aims
            // straight at the given place.
            alertTicks++;
            if (alertTicks == alertPaints)
            {
                alert = false;
                alertTicks = 0;
            }
            targetX = screenX;
        }
        else
        {
            var me = Char.myChar();
            if (GameView.gameTick % 3 == 0) targetX = me.dir == 1 ? screenX - 20 : screenX + 20;
            // Without an alert the height passed in is replaced by 40 above the character.
            playerY = me.cy - 40;
        }
        targetY = playerY - GameScreen.cameraY;
        facing = screenX < x ? -1 : 1;
    }

    private static void leave(GameScreen game)
    {
        // Cleared at once, so the effect is added a single time.
        solved = false;
        // The effect stands on the map, so the camera is added back to the screen place.
        EffectRegistry.addEffect(new Effect(solvedEffect, x + GameScreen.cameraX, y + GameScreen.cameraY, 2, 10, -1));
        game.captchaMob = null;
        // The origin of the map, seen from the camera.
        targetX = -GameScreen.cameraX;
        targetY = -GameScreen.cameraY;
    }

    private static void move()
    {
        if (targetY != y) Scroll.ease(ref y, targetY, ref accY);
        if (targetX != x) Scroll.ease(ref x, targetX, ref accX);
        frameTicks++;
        // Each of the 3 pictures stays for 5 paints, so a round takes 15.
        if (frameTicks < ticksPerFrame) return;
        frameTicks = 0;
        frame = (frame + 1) % frameCount;
    }
}
