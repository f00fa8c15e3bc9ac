namespace Vorlan;

public partial class GamePanel
{
    public static string[][] tabCaptionsChest = [];
    public static string[][] tabCaptionsCombine = [];
    public static string[][] tabCaptionsZone = [];
    public static string[][] tabCaptionsMap = [];
    public static string[][] tabCaptionsTrade = [];
    public static string[][] tabCaptionsDisciple = [];
    public string[][] mainTabCaptions = [];
    public string[][] tabCaptions = [];
    public int currentTab;
    public int tabW;
    public int tabStartX;
    public int tabHover = -1;
    public int[] lastTabOfType = new int[28];
    public int[] tabSelected = [];
    public int[] tabScrollY = [];
    public void openMainTabs() => throw new NotImplementedException();
    public void updateTabKeys() => throw new NotImplementedException();
    public void refreshInventoryList() => throw new NotImplementedException();
    public void refreshSkillList() => throw new NotImplementedException();
    public void refreshClanList() => throw new NotImplementedException();
    public void refreshFeatureList() => throw new NotImplementedException();
    public void refreshChestList() => throw new NotImplementedException();
    public void refreshZoneList() => throw new NotImplementedException();
    public void refreshShopList() => throw new NotImplementedException();
    public void refreshAutoTextList() => throw new NotImplementedException();
    public void refreshCombineList() => throw new NotImplementedException();
    public void refreshPetCommandList() => throw new NotImplementedException();
    public void refreshPetItemList() => throw new NotImplementedException();
    public void refreshTradeList(bool own) => throw new NotImplementedException();
}
