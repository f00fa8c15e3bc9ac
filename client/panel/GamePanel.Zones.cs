namespace Vorlan;

public partial class GamePanel
{
    public static readonly int[] zoneColors = [0x00AA00, 0xE0F812, 0xD80000];
    public string[]? transportMapNames;
    public string[] transportMapInfos = [];
    public void openZoneList() => throw new NotImplementedException();
    public void openTransportList() => throw new NotImplementedException();
    public void initTransportRows() => throw new NotImplementedException();
    public void paintZoneList(Graphics g) => throw new NotImplementedException();
    public void paintTransportList(Graphics g) => throw new NotImplementedException();
    public void selectZoneOrDestination() => throw new NotImplementedException();
}
