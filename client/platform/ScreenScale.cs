namespace Vorlan;

/// <summary>
/// The size of the window in pixels, captured once at the start. It scales nothing: <see cref="DisplayProfile"/> chooses
/// the zoom. The layouts for phones of 128 pixels that some screens have are never used on a desktop.
/// </summary>
public static class ScreenScale
{
    public static bool scalingOn;
    public static float screenWidth;
    public static float screenHeight;

    public static void initScreenSize()
    {
        screenWidth = Host.windowWidth;
        screenHeight = Host.windowHeight;
        scalingOn = false;
    }

    public static float scaleX(float v) => scalingOn ? screenWidth * v / Host.windowWidth : v;
}

/// <summary>Chooses the zoom for the window and tells its size in logical pixels.</summary>
public class DisplayProfile
{
    private const int mediumArea = 691_200;
    private const int largeArea = 2_073_600;
    private const int smallestZoom = 2;
    private const string screenSizeRecord = "levelScreenKN";

    /// <summary>The player's choice: pictures one step smaller than the window allows, from the next start on.</summary>
    public static bool isSmallScreen
    {
        get => LocalStore.loadByteRecord(screenSizeRecord) == 1;
        set => LocalStore.saveSwitch(screenSizeRecord, value);
    }

    public static DisplayProfile instance = null!;

    public DisplayProfile()
    {
        chooseZoom(getScreenWidth(), getScreenHeight());
        if (isSmallScreen) Graphics.zoom = Math.Max(Graphics.zoom - 1, smallestZoom);
        Main.doClearRMS();
    }

    public static void chooseZoom(int width, int height)
    {
        int area = width * height;
        Graphics.zoom = area < mediumArea ? smallestZoom : area < largeArea ? 3 : 4;
    }

    public int getScreenWidth() => (int)ScreenScale.screenWidth;

    public int getScreenHeight() => (int)ScreenScale.screenHeight;

    public int getLogicalWidth() => toLogical(getScreenWidth());

    public int getLogicalHeight() => toLogical(getScreenHeight());

    // Pixels left over by the division count as logical ones, so that the last column is never bare.
    private static int toLogical(int pixels) => pixels / Graphics.zoom + pixels % Graphics.zoom;
}
