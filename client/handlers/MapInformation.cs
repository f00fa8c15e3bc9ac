namespace Vorlan;

public partial class Controller
{
    public Message? pendingMapInfo;
    public int gridRepliesToSkip;
    private void handleMapInfo(Message msg) => throw new NotImplementedException();
    private void applyMapInfo(Message msg) => throw new NotImplementedException();
    public void readMapInfo(Message msg) => throw new NotImplementedException();
    private void readWaypoints(DataReader reader) => throw new NotImplementedException();
    private void readMobs(DataReader reader) => throw new NotImplementedException();
    private void readNpcs(DataReader reader) => throw new NotImplementedException();
    private void readMapItems(DataReader reader) => throw new NotImplementedException();
    public void finishMapEntry(int arrivalMode) => throw new NotImplementedException();
}
