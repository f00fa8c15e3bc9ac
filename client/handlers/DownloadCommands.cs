namespace Vorlan;

public partial class Controller
{
    private void handleResourceDownload(Message msg) => throw new NotImplementedException();
    private void checkResourceVersion(DataReader reader) => throw new NotImplementedException();
    private void startResourceDownload(DataReader reader) => throw new NotImplementedException();
    private void storeResourceFile(DataReader reader) => throw new NotImplementedException();
    private void finishResourceDownload(DataReader reader) => throw new NotImplementedException();
    private void handleSmallImage(Message msg) => throw new NotImplementedException();
    private void handleEffectTemplate(Message msg) => throw new NotImplementedException();
    private void handleMobTemplate(Message msg) => throw new NotImplementedException();
    private void handleBackgroundImage(Message msg) => throw new NotImplementedException();
    private void handleNamedImage(Message msg) => throw new NotImplementedException();
    private void handleBackgroundTemplates(Message msg) => throw new NotImplementedException();
    private void handleBagFrames(Message msg) => throw new NotImplementedException();
    private void handleClanIconFrames(Message msg) => throw new NotImplementedException();
    public Image? createImage(sbyte[]? data) => throw new NotImplementedException();
    public void readMobFrameTable(Message msg, int templateId) => throw new NotImplementedException();
}
