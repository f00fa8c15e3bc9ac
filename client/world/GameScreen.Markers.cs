namespace Vorlan;

/// <summary>Marks of the last blows, in two slots; an age of -1 is a free one. Nothing draws them.</summary>
public partial class GameScreen
{
    private const int markerTicks = 6;

    public static ref int[] markerAge => ref MapState.now.markerAge;
    public static ref int[] markerX => ref MapState.now.markerX;
    public static ref int[] markerY => ref MapState.now.markerY;
    public static ref int[] markerDir => ref MapState.now.markerDir;
    public static ref int[] markerFrame => ref MapState.now.markerFrame;

    /// <summary>Starts a marker; false when both slots are busy.</summary>
    public static bool addMarker(int x, int y, int dir)
    {
        int slot = markerAge[0] == -1 ? 0 : 1;
        if (markerAge[slot] != -1) return false;
        markerAge[slot] = 0;
        markerDir[slot] = dir;
        markerX[slot] = x;
        markerY[slot] = y;
        return true;
    }

    public static void updateMarkers()
    {
        for (int i = 0; i < markerAge.Length; i++)
        {
            if (markerAge[i] == -1) continue;
            markerAge[i]++;
            markerX[i] += 4 * markerDir[i];
            markerY[i]--;
            if (markerAge[i] >= markerTicks) markerAge[i] = -1;
            else markerFrame[i] = markerAge[i] / 2 % 3;
        }
    }
}
