using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>
/// Everything that the client waits for from a server, one line each: while what is so, how long it may take, and what
/// happens then. Each tick looks at the state of the client, so nobody has to begin or end a wait, and none can be forgotten.
/// What only holds back further requests stands with them: <see cref="Item.beginChange"/>, <see cref="Char.isTeleportSkill"/>, and
/// <see cref="Answer"/> for the add-on.
/// </summary>
public static class ServerWaits
{
    private const int connectMs = 15_000;
    private const int answerMs = 20_000;
    private const int gridMs = 3000;
    private const int longestMs = 300_000;
    private const int boxMs = InfoDialog.waitTicks * 1000 / Program.ticksPerSecond;

    /// <param name="countsSteps">Each step on the way into the game begins the wait anew.</param>
    /// <param name="mostMs">Steps that lead nowhere must not hold the player for ever.</param>
    private sealed record Wait(Func<bool> isOpen, int ms, Action giveUp, bool countsSteps = false, int mostMs = longestMs);

    private static readonly Wait[] waits =
    [
        // A link: the connect itself, then the server's first word.
        new(() => GameSession.getInstance().connecting, connectMs, GameSession.getInstance().abandon, countsSteps: true),
        new(() => isWithoutKey(GameSession.getInstance()), answerMs, GameSession.getInstance().abandon, countsSteps: true),
        new(() => isWithoutKey(NetSession.getInstance()), answerMs, NetSession.getInstance().abandon),

        // The front screens.
        new(() => LogoScreen.isConnecting && GameView.currentDialog == null, answerMs, GameSession.getInstance().abandon, countsSteps: true),
        new(() => ServerSelectScreen.isDownloading && GameSession.getInstance().isReady, answerMs, GameView.breakDownload, countsSteps: true, mostMs: int.MaxValue),
        new(() => LoginScreen.isRegistrationOpen, answerMs, () => GameView.startOkDialog(TextTable.noAnswer), countsSteps: true),

        // From the login to the map, behind the wait picture.
        new(() => isHeld, answerMs, leave, countsSteps: true),
        new(() => LinkState.now is { pendingMapInfo: not null, isGridDoubtful: true }, gridMs, Controller.getInstance().askForGridAgain),

        // In the game.
        new(() => isPlaying && Char.isChangingMap && !MapState.now.isLeft, boxMs, stayOnMap),
        new(() => isPlaying && Char.isChangingMap && MapState.now.isLeft, answerMs, leave),
        new(() => GameView.currentScreen is TravelScreen { hasArrived: true }, answerMs, leave, countsSteps: true),
    ];

    private static readonly long[] began = new long[waits.Length];
    /// <summary>When each wait began, or began anew with a step.</summary>
    private static readonly long[] since = new long[waits.Length];
    private static int steps;
    private static int seenSteps;

    /// <summary>The wait picture covers everything.</summary>
    public static bool isPictureShown => Char.isLoadingMap;

    /// <summary>Nothing lies over the picture: whoever reads a message has time. Who stands in a login queue waits as the server says.</summary>
    private static bool isHeld => isPictureShown && GameView.openElement == GameView.waitPicture && LoginScreen.reloginSeconds == 0;

    private static bool isPlaying => GameView.currentScreen is GameScreen && !isPictureShown;

    /// <summary>
    /// A message has come. Those that lead into the game and onto a map are steps, and so are pictures, behind which they
    /// may wait on a slow line. All others also come to somebody who gets no further.
    /// </summary>
    public static void noteMessage(sbyte command)
    {
        if (command is LOGIN_REFUSED or GUEST_LOGIN or RELOGIN or NOT_MAP_COMMAND or GAME_DATA or MAP_INFO or RESOURCE_DOWNLOAD
            or SMALL_IMAGE or NAMED_IMAGE or BACKGROUND_IMAGE or EFFECT_TEMPLATE or MOB_TEMPLATE) noteStep();
    }

    /// <summary>Also for each new link, its key, and each part of a long message. Safe from any thread.</summary>
    public static void noteStep() => Interlocked.Increment(ref steps);

    /// <summary>Once a tick.</summary>
    public static void update()
    {
        long now = SystemUtils.currentTimeMillis();
        bool hasStep = steps != seenSteps;
        seenSteps = steps;
        for (int i = 0; i < waits.Length; i++)
        {
            var wait = waits[i];
            if (began[i] == 0 || !wait.isOpen()) began[i] = since[i] = now;
            else if (wait.countsSteps && hasStep) since[i] = now;
            if (now - since[i] < wait.ms && now - began[i] < wait.mostMs) continue;
            began[i] = since[i] = now;
            wait.giveUp();
        }
    }

    private static bool isWithoutKey(SocketSession session) => session.connected && !session.isReady;

    private static void leave() => GameView.leaveGame(TextTable.noAnswer);

    /// <summary>The server has left an exit unanswered: the player stays, and the exit works again after a step away from it.</summary>
    private static void stayOnMap()
    {
        Char.isChangingMap = false;
        MapState.now.isExitShut = true;
        InfoDialog.hide();
    }
}
