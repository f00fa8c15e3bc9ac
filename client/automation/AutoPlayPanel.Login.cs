namespace Vorlan;

/// <summary>Logs in again by itself when the character is out of the game.</summary>
public partial class AutoPlayPanel
{
    private const int pollMs = 500;
    private const int reconnectDelayMs = 20000;

    public bool autoLogin;

    // The last login by hand. It is kept in memory only.

    public string? savedUser;
    public string? savedPassword;
    public int savedServerIndex;

    // What the canvas shall do on its next tick.

    public bool loginWaitNotice;
    public bool loginNow;

    private GameClock.Job? loginJob;

    private void toggleAutoLogin()
    {
        autoLogin = !autoLogin;
        AddOn.tellSwitch("Auto Login", autoLogin);
        loginJob?.stop();
        loginJob = autoLogin ? GameClock.start("login", runAutoLogin()) : null;
    }

    private IEnumerator<int> runAutoLogin()
    {
        while (true)
        {
            if (string.IsNullOrEmpty(Char.myChar().name) && !string.IsNullOrEmpty(savedUser))
            {
                yield return 100;
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                yield return 500;
                loginWaitNotice = true;
                yield return reconnectDelayMs;
                connectToSavedServer();
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                while (GameSession.getInstance().connecting) yield return pollMs;
                if (!GameSession.getInstance().connected) continue;
                yield return 500;
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                yield return 1000;
                loginNow = true;
                yield return 5000;
            }
            yield return 1000;
        }
    }

    private void connectToSavedServer()
    {
        try
        {
            ServerSelectScreen.selectedServer = savedServerIndex;
            GameView.serverSelectScreen.connectSelected();
        }
        catch (Exception failure)
        {
            // The next pass tries again.
            DebugLog.failure("Add-on, login: ", failure);
        }
    }
}
