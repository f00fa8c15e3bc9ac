namespace Vorlan;

public partial class Controller
{
    private void readDecorations(DataReader reader) => throw new NotImplementedException();
    private void skipDecorations(DataReader reader) => throw new NotImplementedException();
    private void loadBackgroundImage(BackgroundItem item) => throw new NotImplementedException();
    public void addMapEffect(string key, string value) => throw new NotImplementedException();
}
