namespace Vorlan;

/// <summary>The second connection, which carries large data when the server asks for it.</summary>
public class NetSession : SocketSession
{
    private static readonly NetSession instance = new();

    public static NetSession getInstance() => instance;
}
