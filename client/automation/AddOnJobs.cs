namespace Vorlan;

/// <summary>A part of the add-on with jobs of its own.</summary>
internal interface AddOnPart
{
    /// <summary>Runs on each tick of the game.</summary>
    void update();

    /// <summary>Stops everything that goes on by itself.</summary>
    void endJobs();
}

/// <summary>
/// Jobs belong to the character for whom they were started. They wait while nobody is in the game, as after a lost link, and go on
/// when the same character is back. They end when the player leaves the game or another character enters it.
/// </summary>
internal static class AddOnJobs
{
    private static readonly AddOnPart[] parts =
    [
        AutoStatPanel.instance, AutoMapTravel.instance, AutoChat.instance, AutoTradePanel.instance,
        AutoBeanPanel.instance, AutoSkillPanel.instance, AutoPlay.instance, AutoTrainPanel.instance,
    ];

    private static string? worker;
    private static int workerServer;
    private static int seenLogin;

    public static long loginTime { get; private set; }

    public static bool isWorkerHere => GameView.currentScreen is GameScreen && !Char.isLoadingMap && Char.myChar().name.Length > 0;

    /// <summary>Looks who is in the game.</summary>
    public static void checkWorker()
    {
        string name = Char.myChar().name;
        if (name.Length == 0)
        {
            AutoPlayPanel.instance.playerList.removeAllElements();
            return;
        }
        if (seenLogin != LoginState.now.number)
        {
            seenLogin = LoginState.now.number;
            loginTime = SystemUtils.currentTimeMillis();
        }
        int server = ServerSelectScreen.selectedServer;
        if (name == worker && server == workerServer) return;
        if (worker != null) endAll();
        (worker, workerServer) = (name, server);
    }

    /// <summary>Runs all parts. One that fails doesn't keep the others or the game from going on.</summary>
    public static void update()
    {
        foreach (AddOnPart part in parts)
        {
            try
            {
                part.update();
            }
            catch (Exception failure)
            {
                DebugLog.failure("Add-on, " + part.GetType().Name + ": ", failure);
            }
        }
    }

    public static void endAll()
    {
        GameClock.endJobs();
        AutoPlayPanel.instance.endJobs();
        foreach (AddOnPart part in parts) part.endJobs();
    }
}
