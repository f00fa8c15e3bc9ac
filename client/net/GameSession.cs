namespace Vorlan;

/// <summary>The main connection to the game server.</summary>
public class GameSession : SocketSession
{
    private static readonly GameSession instance = new();

    public GameSession() => DebugLog.info("init Session_ME");

    public static GameSession getInstance() => instance;

    internal override bool isLargeData(sbyte command) => command == ServerCommand.NAMED_IMAGE || base.isLargeData(command);

    /// <summary>The second link belongs to this one. It would go on bringing the data of a server that is left, and its end would end the next login.</summary>
    internal override bool release(ServerLink closing)
    {
        bool wasOpen = base.release(closing);
        if (wasOpen) NetSession.getInstance().close();
        return wasOpen;
    }

    protected override void showState(bool connecting) => ServerSelectScreen.serverState = connecting ? -1 : 0;
}
