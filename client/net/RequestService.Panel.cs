namespace Vorlan;

public partial class RequestService
{
    public void sendFlagAction(int action, int flag) => throw new NotImplementedException();
    public void sendStatPointAdd(int stat, int amount) => throw new NotImplementedException();
    public void requestGems(int index) => throw new NotImplementedException();
    public void sendCommand112(int value) => throw new NotImplementedException();
    public void sendPanelTextAndByte(string key, int row) => throw new NotImplementedException();
    public void requestPanel69() => throw new NotImplementedException();
    public void sendCaptchaChar(char c) => throw new NotImplementedException();
    public void sendOutOfBeans() => throw new NotImplementedException();
    public void sendScreenShown() => throw new NotImplementedException();
}
