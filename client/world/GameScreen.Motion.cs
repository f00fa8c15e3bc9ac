namespace Vorlan;

/// <summary>Between two ticks the picture shows camera, characters and monsters between their last two places.</summary>
public partial class GameScreen
{
    /// <summary>The camera may hurry after a character that has jumped.</summary>
    private const int longestCameraStep = 100;

    private static Motion cameraMotion;

    /// <summary>Notes where everybody is before a tick moves them.</summary>
    private static void beginTick()
    {
        cameraMotion.begin(cameraX, cameraY);
        foreach (Mob mob in mobs.items) mob.motion.begin(mob.x, mob.y);
        foreach (Char other in chars.items) other.motion.begin(other.cx, other.cy);
        if (Char.myCharInstance is { } me) me.motion.begin(me.cx, me.cy);
    }

    /// <summary>How far things that move evenly by so much a tick are behind their place in this frame.</summary>
    public static int lag(int speed) => cameraMotion.lag(speed);

    /// <summary>Called before a frame is painted; <see cref="endFrame"/> puts everything back.</summary>
    public static void beginFrame()
    {
        cameraMotion.look(cameraX, cameraY, longestCameraStep);
        shiftCamera(cameraMotion.shiftX, cameraMotion.shiftY);
        foreach (Mob mob in mobs.items)
        {
            mob.motion.look(mob.x, mob.y);
            mob.shift(mob.motion.shiftX, mob.motion.shiftY);
        }
        foreach (Char other in chars.items) beginFrame(other);
        if (Char.myCharInstance is { } me) beginFrame(me);
    }

    private static void beginFrame(Char character)
    {
        character.motion.look(character.cx, character.cy);
        character.shift(character.motion.shiftX, character.motion.shiftY);
    }

    public static void endFrame()
    {
        shiftCamera(-cameraMotion.shiftX, -cameraMotion.shiftY);
        foreach (Mob mob in mobs.items) mob.shift(-mob.motion.shiftX, -mob.motion.shiftY);
        foreach (Char other in chars.items) other.shift(-other.motion.shiftX, -other.motion.shiftY);
        if (Char.myCharInstance is { } me) me.shift(-me.motion.shiftX, -me.motion.shiftY);
    }

    private static void shiftCamera(int dx, int dy)
    {
        if (dx == 0 && dy == 0) return;
        cameraX += dx;
        cameraY += dy;
        updateTileRectangle();
    }
}
