namespace Vorlan;

/// <summary>The land that drifts by behind the forms before the game.</summary>
public static class FrontScenery
{
    private const int startX = 100;

    public static void begin()
    {
        int type = (int)(SystemUtils.currentTimeMillis() % 9);
        MapTiles.backgroundType = type is 5 or 6 ? 4 : type;
        GameScreen.setupCamera();
        GameScreen.cameraX = startX;
        GameScreen.cameraY = 200;
    }

    public static void drift()
    {
        GameScreen.cameraX++;
        if (GameScreen.cameraX > GameView.width * 3 + startX) GameScreen.cameraX = startX;
    }
}
