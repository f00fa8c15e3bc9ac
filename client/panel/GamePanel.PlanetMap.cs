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
    public void openQuestMap() => throw new NotImplementedException();
    public void layoutQuestMap() => throw new NotImplementedException();
    public int mapPointX() => throw new NotImplementedException();
    public int mapPointY() => throw new NotImplementedException();
    public int questPointX() => throw new NotImplementedException();
    public int questPointY() => throw new NotImplementedException();
    public bool mapDragActive;
    public int mapPickX;
    public int mapPickY;
    public void paintPlanetMap(Graphics g) => throw new NotImplementedException();
    public void updateKeyPlanetMap() => throw new NotImplementedException();
    public void closePlanetMap() => throw new NotImplementedException();
}
