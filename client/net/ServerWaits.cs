namespace Vorlan;

/// <summary>
/// Everything that the client waits for from a server, one line each: while what is so, how long it may take, what happens
/// then, and what the player reads meanwhile. Each tick looks at the state of the client, so nobody has to begin or end a
/// wait, and none can be forgotten.
/// </summary>
public static class ServerWaits
{
    private const int connectSeconds = 15;
    private const int answerSeconds = 20;
    /// <summary>Whoever has waited so long may leave, also when the server is still at work.</summary>
    private const int patienceSeconds = 15;
    private const int gridSeconds = 3;

    private sealed record Wait(Func<bool> isOpen, int seconds, Action giveUp, Func<string>? text = null, bool countsProgress = false);

    private static readonly Wait[] waits =
    [
        new(() => isPlayerHeld, patienceSeconds, () => mayLeave = true),

        // A link: the connect itself, then the server's first word.
        new(() => GameSession.getInstance().connecting, connectSeconds, GameSession.getInstance().abandon),
        new(() => isWithoutKey(GameSession.getInstance()), answerSeconds, GameSession.getInstance().abandon, () => TextTable.connecting),
        new(() => isWithoutKey(NetSession.getInstance()), answerSeconds, NetSession.getInstance().abandon),

        // The front screens.
        new(() => LogoScreen.isConnecting, answerSeconds, GameView.leaveLogo, () => TextTable.connecting),
        new(() => ServerSelectScreen.isDownloading, answerSeconds, () => GameView.breakDownload(TextTable.noAnswer), countsProgress: true),
        new(() => LoginScreen.isRegistrationOpen, answerSeconds, tellNoAnswer),

        // From the login to the map, behind the wait picture.
        new(() => isHeld && LoginScreen.reloginSeconds == 0 && !LinkState.now.isLoggedIn, answerSeconds, leave, () => TextTable.loggingIn),
        new(() => isHeld && LinkState.now.missingData > 0, answerSeconds, leave, describeData, countsProgress: true),
        new(() => isHeld && LinkState.now is { isLoggedIn: true, missingData: 0 }, answerSeconds, leave, () => TextTable.loading, countsProgress: true),

        new(() => LinkState.now is { pendingMapInfo: not null, isGridDoubtful: true }, gridSeconds, Controller.getInstance().askForGridAgain),

        // In the game.
        new(() => isPlaying && Char.isChangingMap && !InfoDialog.shown, 1, InfoDialog.showWait),
        new(() => isPlaying && Char.isChangingMap && !MapState.now.isLeft, answerSeconds, stayOnMap),
        new(() => isPlaying && MapState.now.isLeft, answerSeconds, leave),
        new(() => GameView.currentScreen is TravelScreen { hasArrived: true }, answerSeconds, leave),
        new(() => InfoDialog.waiting, answerSeconds, tellNoAnswer, countsProgress: true),
    ];

    /// <summary>When each wait began, or made its last step.</summary>
    private static readonly long[] since = new long[waits.Length];
    private static readonly NumberLine dataText = new();
    private static int progress;
    private static int seenProgress;

    /// <summary>The player has waited for long and is offered a way out.</summary>
    public static bool mayLeave { get; private set; }

    /// <summary>The wait picture covers everything.</summary>
    public static bool isPictureShown => Char.isLoadingMap;

    /// <summary>Nothing lies over the picture: whoever reads a message has time.</summary>
    private static bool isHeld => isPictureShown && GameView.openElement == GameView.waitPicture;

    private static bool isPlayerHeld => isPictureShown || GameView.currentScreen is TravelScreen;

    private static bool isPlaying => GameView.currentScreen is GameScreen && !isPictureShown;

    /// <summary>What the player waits for, for the wait picture.</summary>
    public static string text
    {
        get
        {
            foreach (var wait in waits)
            {
                if (wait.text != null && wait.isOpen()) return wait.text();
            }
            return "";
        }
    }

    /// <summary>Something has come, or is asked for anew: what takes long begins to count again. Safe from any thread.</summary>
    public static void noteProgress() => Interlocked.Increment(ref progress);

    /// <summary>Once a tick.</summary>
    public static void update()
    {
        long now = SystemUtils.currentTimeMillis();
        bool hasProgress = progress != seenProgress;
        seenProgress = progress;
        if (!isPlayerHeld) mayLeave = false;
        for (int i = 0; i < waits.Length; i++)
        {
            var wait = waits[i];
            if (since[i] == 0 || !wait.isOpen() || wait.countsProgress && hasProgress) since[i] = now;
            if (now - since[i] < wait.seconds * 1000) continue;
            since[i] = now;
            wait.giveUp();
        }
    }

    private static bool isWithoutKey(SocketSession session) => session.connected && !session.isReady;

    private static string describeData()
    {
        int percent = 100 - 100 * LinkState.now.missingData / LinkState.now.pendingDownloads.Length;
        if (dataText.isOld(TextTable.downloading, percent)) dataText.text = $"{TextTable.downloading}{percent}%";
        return dataText.text;
    }

    private static void leave() => GameView.leaveGame(TextTable.noAnswer);

    /// <summary>The server has left an exit unanswered: the player stays, and the exit works again after a step away from it.</summary>
    private static void stayOnMap()
    {
        Char.isChangingMap = false;
        MapState.now.isExitShut = true;
        tellNoAnswer();
    }

    private static void tellNoAnswer()
    {
        const int ticks = 3 * Program.ticksPerSecond;
        InfoDialog.hide();
        if (GameView.currentScreen is GameScreen) InfoDialog.show(TextTable.noAnswer, null, ticks);
        else GameView.startOkDialog(TextTable.noAnswer);
    }
}
