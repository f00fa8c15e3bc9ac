namespace Vorlan;

public partial class GamePanel
{
    public static readonly PanelType[] panelTypes = [];
    public string[][]?[] tabCaptionsByType = new string[28][][];
}

public record PanelType(Action<GamePanel>? setUpList, Action<GamePanel, Graphics>? paintHeader, Action<GamePanel, Graphics>? paintRows, Action<GamePanel>? updateKeys, Action<GamePanel>? select, PanelBack back)
{
}

public enum PanelBack
{
    Close,
    MainTabs,
    AccountMenu,
    BossNames,
}
