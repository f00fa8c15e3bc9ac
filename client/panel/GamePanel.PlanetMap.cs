namespace Vorlan;

public partial class GamePanel
{
    public static readonly int[][] planetMapIds = [];
    public static readonly int[][] planetMapX = [];
    public static readonly int[][] planetMapY = [];
    public static bool mapImagesOn = true;
    public static Image? imgMap;
    public int mapViewX;
    public int mapViewY;
    public int mapViewMaxX;
    public int mapViewMaxY;
    public int mapViewStartX;
    public int mapViewStartY;
    public int mapCursorX;
    public int mapCursorY;
    public int mapOwnX;
    public int mapOwnY;
    public int mapQuestX;
    public int mapQuestY;
    public void openQuestMap() => notYetOpened();
    public void layoutQuestMap() => notYet();
    public int mapPointX() => -1;
    public int mapPointY() => -1;
    public int questPointX() => -1;
    public int questPointY() => -1;
    public bool mapDragActive;
    public int mapPickX;
    public int mapPickY;
    public void paintPlanetMap(Graphics g) => notYet();
    public void updateKeyPlanetMap() => notYet();
    public void closePlanetMap() => notYet();
}
