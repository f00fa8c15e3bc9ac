namespace Vorlan;

/// <summary>A part of the add-on with jobs of its own.</summary>
internal interface AddOnPart
{
    /// <summary>Runs on each tick of the game.</summary>
    void update();

    /// <summary>Stops what costs something, as another character would pay for it.</summary>
    void changeCharacter()
    {
    }
}

/// <summary>
/// The jobs of all parts. They wait while nobody is in the game, as after a lost link, and go on until the player switches them
/// off. Only those that cost something end when another character enters the game.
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

    /// <summary>A character plays, on whatever screen. Before the login form the last one may still be known.</summary>
    public static bool isWorkerHere =>
        GameView.currentScreen is not (LoginScreen or ServerSelectScreen or CommandBarScreen) && !Char.isLoadingMap && Char.myChar().name.Length > 0;

    /// <summary>Looks who is in the game.</summary>
    public static void checkWorker()
    {
        string name = Char.myChar().name;
        if (name.Length == 0)
        {
            AutoPlayPanel.instance.playerList.removeAllElements();
            return;
        }
        int server = ServerSelectScreen.selectedServer;
        if (name == worker && server == workerServer) return;
        if (worker != null) changeCharacter();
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

    private static void changeCharacter()
    {
        GameClock.endJobs();
        AutoPlayPanel.instance.changeCharacter();
        foreach (AddOnPart part in parts) part.changeCharacter();
    }
}
