namespace Vorlan;

/// <summary>Logs in again by itself when the character is out of the game.</summary>
public partial class AutoPlayPanel
{
    private const int pollMs = 500;
    private const int reconnectSeconds = 20;
    private const int longestReconnectSeconds = 300;
    private const int triesPerPause = 3;
    /// <summary>These last a night.</summary>
    private const int mostLogins = 120;

    public bool autoLogin;

    // The last login by hand. It is kept in memory only.

    public string? savedUser;
    public string? savedPassword;
    public int savedServerIndex;

    // What the canvas shall do on its next tick.

    public bool loginWaitNotice;
    public int loginWaitSeconds = reconnectSeconds;
    public bool loginNow;

    private GameClock.Job? loginJob;

    /// <summary>The remembered login is a guest's: its name is the only way to that character.</summary>
    public bool isGuestSaved => !string.IsNullOrEmpty(savedUser) && savedUser == LocalStore.loadString("userAo" + savedServerIndex);

    /// <summary>The account for a login request: the given one, which is remembered, or the remembered one while the automatic login is on.</summary>
    public (string user, string password) chooseAccount(string user, string password)
    {
        if (!autoLogin)
        {
            savedUser = user;
            savedPassword = password;
            savedServerIndex = ServerSelectScreen.selectedServer;
            return (user, password);
        }
        if (GameView.loginScreen is { } login) login.quickAccount = isGuestSaved;
        return (savedUser ?? "", savedPassword ?? "");
    }

    private void toggleAutoLogin()
    {
        bool isOn = !autoLogin;
        endAutoLogin();
        if (isOn) loginJob = GameClock.start("login", runAutoLogin());
        autoLogin = isOn;
        AddOn.tellSwitch("Auto Login", autoLogin);
    }

    /// <summary>The server doesn't want the remembered login, or the player has left.</summary>
    public void endAutoLogin()
    {
        autoLogin = loginNow = loginWaitNotice = false;
        loginJob?.stop();
        loginJob = null;
    }

    private IEnumerator<int> runAutoLogin()
    {
        for (int tries = 0; tries < mostLogins;)
        {
            if (isOut)
            {
                yield return 100;
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                yield return 500;
                // A server that is down or full is tried less and less often.
                loginWaitSeconds = Math.Min(reconnectSeconds * (1 + tries++ / triesPerPause), longestReconnectSeconds);
                loginWaitNotice = true;
                yield return loginWaitSeconds * 1000;
                // The player may have been quicker.
                if (!isOut) continue;
                connectToSavedServer();
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                while (GameSession.getInstance().connecting) yield return pollMs;
                if (!GameSession.getInstance().connected) continue;
                yield return 500;
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                yield return 1000;
                loginNow = isOut;
                yield return 5000;
            }
            else if (Char.myChar().name.Length > 0)
            {
                tries = 0;
            }
            yield return 1000;
        }
        endAutoLogin();
        GameView.startOkDialog("Auto Login\n" + AddOn.switchText(false));
    }

    private bool isOut => Char.myChar().name.Length == 0 && !string.IsNullOrEmpty(savedUser);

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
