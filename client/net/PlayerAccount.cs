namespace Vorlan;

/// <summary>
/// The names under which this machine's player logs in: one account, and one guest for each server. The add-on remembers
/// the last login by itself, for this run only.
/// </summary>
public static class PlayerAccount
{
    public static string user => LocalStore.loadString("acc") ?? "";

    public static string password => LocalStore.loadString("pass") ?? "";

    /// <summary>The guest name of the selected server, empty without one.</summary>
    public static string guest => guestOf(ServerSelectScreen.selectedServer);

    /// <summary>With whom the next login goes on: the account, or else the guest of the selected server.</summary>
    public static string next => user != "" ? user : guest;

    public static string guestOf(int server) => LocalStore.loadString(guestRecord(server)) ?? "";

    /// <summary>False when the disk takes nothing; the account then holds for this run.</summary>
    public static bool store(string user, string password) => LocalStore.saveString("acc", user) & LocalStore.saveString("pass", password);

    public static void forget() => store("", "");

    public static bool storeGuest(string name) => LocalStore.saveString(guestRecord(ServerSelectScreen.selectedServer), name);

    public static void forgetGuest() => storeGuest("");

    private static string guestRecord(int server) => "userAo" + server;
}
