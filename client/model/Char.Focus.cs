namespace Vorlan;

public partial class Char
{
    public void findFocus() => throw new NotImplementedException();
    public void setFocusObject(object? target) => throw new NotImplementedException();
    public void focusNearbyItem() => throw new NotImplementedException();
    public static bool isVisibleOnScreen(Char c) => throw new NotImplementedException();
}
