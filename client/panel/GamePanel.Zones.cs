namespace Vorlan;

public partial class GamePanel
{
    public static readonly int[] zoneColors = [0x00AA00, 0xE0F812, 0xD80000];
    public string[]? transportMapNames;
    public string[] transportMapInfos = [];
    public void openZoneList() => notYetOpened();
    public void openTransportList() => notYetOpened();
    public void initTransportRows() => notYet();
    public void paintZoneList(Graphics g) => notYet();
    public void paintTransportList(Graphics g) => notYet();
    public void selectZoneOrDestination() => notYet();
}
