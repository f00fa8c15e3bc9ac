namespace Vorlan;

/// <summary>What an operator sets for an installation: the entries "Vorlan.*" in Vorlan.runtimeconfig.json beside the program.</summary>
public static class Deployment
{
    /// <summary>The enciphered list of servers and the text its key is made from.</summary>
    public static string serverList => get("ServerList");
    public static string serverListKey => get("ServerListKey");

    /// <summary>What guests send in place of a password.</summary>
    public static string guestPassword => get("GuestPassword");

    private static string get(string name) => AppContext.GetData("Vorlan." + name) as string ?? "";
}
