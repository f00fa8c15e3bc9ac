namespace Vorlan;

/// <summary>The main connection to the game server.</summary>
public class GameSession : SocketSession
{
    private static readonly GameSession instance = new();

    public GameSession() => DebugLog.info("init Session_ME");

    public static GameSession getInstance() => instance;

    internal override bool isLargeData(sbyte command) => command == ServerCommand.NAMED_IMAGE || base.isLargeData(command);

    protected override void showState(bool connecting) => ServerSelectScreen.serverState = connecting ? -1 : 0;
}
