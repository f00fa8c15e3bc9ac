namespace Vorlan;

public partial class RequestService
{
    public void requestUpdateData() => throw new NotImplementedException();
    public void requestMapUpdate() => throw new NotImplementedException();
    public void requestSkillUpdate() => throw new NotImplementedException();
    public void requestItemUpdate() => throw new NotImplementedException();
    public void requestMapTemplate() => throw new NotImplementedException();
    public void requestResource(int action, ObjectList<string>? ids = null) => throw new NotImplementedException();
    public void requestIcon(int iconId) => throw new NotImplementedException();
    public void requestImageByName(string name) => throw new NotImplementedException();
    public void requestBackgroundItemImage(int imageId) => throw new NotImplementedException();
    public void sendImageSourceList(ObjectList<ImageSourceList> sources) => throw new NotImplementedException();
    public void sendServerData(int action, int key, sbyte[]? data) => throw new NotImplementedException();
    public void sendCurrentMapId(int mapId) => throw new NotImplementedException();
}
