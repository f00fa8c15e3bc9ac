namespace Vorlan;

public partial class GameScreen
{
    public static int hudBarHeight = 39;
    public static int hudButtonSize;
    public static int viewTileCols;
    public static int viewTileRows;
    public int selectedZone;
    public int selectedZoneSlot = -1;
    public static bool isPopupListOpen;
    public static int popupSelection = -1;
    public static int popupX;
    public static int popupY;
    public static int popupWidth = 140;
    public static int popupHeight = 160;
    public static int popupScroll;
    public static readonly Scroll mainScroll = new();
    public static readonly Scroll popupListScroll = new();
    public static GameScreen getInstance() => throw new NotImplementedException();
    public static void clearInstance() => throw new NotImplementedException();
    public GameScreen() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public void resetActionState() => throw new NotImplementedException();
    public static void clearMapObjects() => throw new NotImplementedException();
    public void emptyHandler() => throw new NotImplementedException();
    public static Char? findCharById(int charId) => throw new NotImplementedException();
    public static Mob? findMobById(int mobId) => throw new NotImplementedException();
    public static Mob? getMobAt(int index) => throw new NotImplementedException();
    public static Npc? findNpcByTemplate(int templateId) => throw new NotImplementedException();
    public static int getQuestTargetNpc() => throw new NotImplementedException();
    public static int getQuestTargetMap() => throw new NotImplementedException();
    public static Npc? findQuestTargetNpc() => throw new NotImplementedException();
    public static bool isBagFull() => throw new NotImplementedException();
    public bool isMapIdAbove62() => throw new NotImplementedException();
    public bool isMapId53To62() => throw new NotImplementedException();
    public void applyCharFlag(int charId, sbyte flag) => throw new NotImplementedException();
    public void startSpecialMode(bool withEffect) => throw new NotImplementedException();
    public void endSpecialMode() => throw new NotImplementedException();
    public bool isSpecialMode() => throw new NotImplementedException();
    public static void layoutPopupBox(int width, int height) => throw new NotImplementedException();
    public static void setupCamera(bool ignored, int x, int y) => throw new NotImplementedException();
}
