namespace Vorlan;

public static class ScreenScale
{
    public static bool scalingOn;
    public static float screenWidth;
    public static float screenHeight;
    public static readonly ObjectList<System.Numerics.Matrix4x4> matrixStack = new();
    public static void initScreenSize() => throw new NotImplementedException();
    public static float scaleX(float v) => throw new NotImplementedException();
}

public class DisplayProfile
{
    public static DisplayProfile instance = null!;
    public GameView canvas = null!;
    public DisplayProfile() => throw new NotImplementedException();
    public static void chooseZoom(int width, int height) => throw new NotImplementedException();
    public int getScreenWidth() => throw new NotImplementedException();
    public int getScreenHeight() => throw new NotImplementedException();
    public int getLogicalWidth() => throw new NotImplementedException();
    public int getLogicalHeight() => throw new NotImplementedException();
    public void keyReleasedToCanvas(int key) => throw new NotImplementedException();
    public void setCanvas(GameView canvas) => throw new NotImplementedException();
}
