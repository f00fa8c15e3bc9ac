namespace Vorlan;

/// <summary>Settings of an installation, which an operator changes without building: the file vorlan.ini beside the program.</summary>
public static class Deployment
{
    private static readonly Dictionary<string, string> settings = read(Path.Combine(AppContext.BaseDirectory, "vorlan.ini"));

    /// <summary>The enciphered list of servers and the text its key is made from.</summary>
    public static string serverList => get("server-list");
    public static string serverListKey => get("server-list-key");

    /// <summary>What guests send in place of a password.</summary>
    public static string guestPassword => get("guest-password");

    /// <summary>The page that the support links open.</summary>
    public static string supportPage => get("support-page");

    /// <summary>Where players of the Indonesian version recharge; the client adds the path and the account.</summary>
    public static string topUpSite => get("top-up-site");

    private static string get(string name) => settings.GetValueOrDefault(name, "");

    private static Dictionary<string, string> read(string file)
    {
        var entries = new Dictionary<string, string>();
        try
        {
            foreach (string line in File.ReadLines(file))
            {
                int sign = line.IndexOf('=');
                if (sign > 0 && !line.StartsWith('#')) entries[line[..sign].Trim()] = line[(sign + 1)..].Trim();
            }
        }
        catch (IOException failure)
        {
            DebugLog.failure("Settings: ", failure);
        }
        return entries;
    }
}
