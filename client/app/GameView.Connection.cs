namespace Vorlan;

public partial class GameView
{
    public static void connectToServer() => throw new NotImplementedException();
    public static void connectToServer2() => throw new NotImplementedException();
    public void onConnectionFail(bool isMainSession) => throw new NotImplementedException();
    public void onDisconnected(bool isMainSession) => throw new NotImplementedException();
    public static void resetToLoginScreen(Screen screen) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
