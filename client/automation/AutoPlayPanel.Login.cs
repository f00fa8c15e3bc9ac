namespace Vorlan;

/// <summary>Logs in again by itself when the character is out of the game.</summary>
public partial class AutoPlayPanel
{
    private const int pollMs = 500;
    private const int waitMs = 20_000;
    /// <summary>A full server refuses for a while; one that refuses for ever would lock the player out.</summary>
    private const int mostRefusals = 8;

    public bool autoLogin;

    // The last login by hand. It is kept in memory only.

    public string? savedUser;
    public string? savedPassword;
    public int savedServerIndex;

    // What the canvas shall do on its next tick.

    public bool loginWaitNotice;
    public bool loginNow;

    private GameClock.Job? loginJob;
    private int refusals;

    /// <summary>The remembered login is a guest's: its name is the only way to that character.</summary>
    public bool isGuestSaved => !string.IsNullOrEmpty(savedUser) && savedUser == PlayerAccount.guestOf(savedServerIndex);

    /// <summary>The account for a login request: the given one, which is remembered, or the remembered one while the automatic login is on.</summary>
    public (string user, string password) chooseAccount(string user, string password)
    {
        if (!autoLogin)
        {
            remember(user, password);
            return (user, password);
        }
        if (GameView.loginScreen is { } login) login.quickAccount = isGuestSaved;
        return (savedUser ?? "", savedPassword ?? "");
    }

    public void remember(string user, string password)
    {
        savedUser = user;
        savedPassword = password;
        savedServerIndex = ServerSelectScreen.selectedServer;
    }

    private void toggleAutoLogin()
    {
        bool isOn = !autoLogin;
        endAutoLogin();
        if (isOn) loginJob = GameClock.start("login", runAutoLogin());
        autoLogin = isOn;
        AddOn.tellSwitch("Auto Login", autoLogin);
    }

    /// <summary>The server doesn't want the remembered login. It may next time, but not for ever.</summary>
    public void refuseLogin()
    {
        if (++refusals >= mostRefusals) endAutoLogin();
    }

    public void endAutoLogin()
    {
        autoLogin = loginNow = loginWaitNotice = false;
        refusals = 0;
        loginJob?.stop();
        loginJob = null;
    }

    private IEnumerator<int> runAutoLogin()
    {
        while (true)
        {
            if (isOut)
            {
                yield return 100;
                while (!ServerSelectScreen.dataReady) yield return pollMs;
                yield return 500;
                loginWaitNotice = true;
                yield return waitMs;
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
                refusals = 0;
            }
            yield return 1000;
        }
    }

    /// <summary>Whoever stands in a login queue comes in by himself.</summary>
    private bool isOut => Char.myChar().name.Length == 0 && LoginScreen.reloginSeconds == 0 && !string.IsNullOrEmpty(savedUser);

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
