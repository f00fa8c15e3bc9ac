namespace Vorlan;

public partial class RequestService
{
    public void useItem(int type, int place, int index, int templateId) => throw new NotImplementedException();
    public void sendItemMove(int code, int index) => throw new NotImplementedException();
    public void sellItem(int step, int place, int index) => throw new NotImplementedException();
    public void sendCombineItems(int action, ObjectList<Item> items) => throw new NotImplementedException();
    public void pickItemOnMap(int mapItemId) => throw new NotImplementedException();
    public void setLockInventory(int code) => throw new NotImplementedException();
}
