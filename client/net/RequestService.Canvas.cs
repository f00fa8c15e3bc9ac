namespace Vorlan;

public partial class RequestService
{
    public void sendInputWithId(int id, string text) => throw new NotImplementedException();
    public void sendCharRename(string name, int id) => throw new NotImplementedException();
    public void sendText53(string text) => throw new NotImplementedException();
    public void sendCommand76(int value) => throw new NotImplementedException();
    public void sendCommand77(int value) => throw new NotImplementedException();
    public void sendText17(string text) => throw new NotImplementedException();
    public void sendCommand37(int value) => throw new NotImplementedException();
    public void sendCommand50() => throw new NotImplementedException();
    public void sendSelectedList(Item?[] items) => throw new NotImplementedException();
    public void sendProtectionCode(int code) => throw new NotImplementedException();
    public void setAccountProtection(int code) => throw new NotImplementedException();
    public void cancelAccountProtection(int code) => throw new NotImplementedException();
}
