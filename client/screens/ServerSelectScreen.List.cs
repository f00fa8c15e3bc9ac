using System.Security.Cryptography;
using System.Text;

namespace Vorlan;

/// <summary>The server list: built in, stored as a record, or given for one run on the command line.</summary>
public partial class ServerSelectScreen
{
    private const string listRecord = "VLlink2";
    private const string selectionRecord = "svselect";
    /// <summary>The name of the server last played on from a list of one run, whose places may differ in the next.</summary>
    private const string givenSelectionRecord = "svselectName";

    /// <summary>The built-in list as it is deployed: enciphered, in hexadecimal.</summary>
    public static string serverListText = Deployment.serverList;

    public static string[] serverNames = [];
    public static string[] serverHosts = [];
    public static int[] serverPorts = [];

    /// <summary>Language index of each server. Servers of one language stand together, in ascending order.</summary>
    public static sbyte[] serverLanguages = [];
    public static int[] serversPerLanguage = new int[3];

    /// <summary>Server that a new player gets, -1 for a random one of the current language.</summary>
    public static sbyte defaultServer;
    public static int selectedServer;

    /// <summary>Fallbacks of the first connect that were tried already.</summary>
    public static readonly bool[] retryFlags = new bool[2];

    /// <summary>This run has a list of its own, and its choice a record of its own; the stored list is neither read nor written.</summary>
    internal static bool isListGiven;

    public static string selectedName => isServer(selectedServer) ? serverNames[selectedServer] : "";

    private static bool isServer(int index) => index >= 0 && index < serverNames.Length;

    /// <summary>Uses this plain list, "name:host:port:language,...,default language,default server", for one run.</summary>
    /// <exception cref="FormatException">The text isn't such a list.</exception>
    public static void useListForThisRun(string text)
    {
        parseList(text);
        isListGiven = true;
    }

    /// <summary>Goes back to the built-in list, stores it and connects.</summary>
    public static void loadServerList()
    {
        if (!isListGiven)
        {
            restoreBuiltInList();
            saveServerList();
        }
        GameView.endDialog();
    }

    /// <summary>Fills the list from the built-in text and changes nothing else.</summary>
    public static void restoreBuiltInList()
    {
        if (isListGiven) return;
        try
        {
            parseList(decryptList(hexToText(serverListText)));
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException)
        {
            DebugLog.failure("Server list: ", failure);
        }
    }

    /// <summary>Reads the stored list, or the built-in one when there is none that can be read, and connects to the chosen server.</summary>
    public static void loadStoredServerList()
    {
        if (isListGiven)
        {
            LogoScreen.applyStoredServer();
            return;
        }
        try
        {
            if (LocalStore.loadRecord(listRecord) is { } data)
            {
                readList(new DataReader(data));
                LogoScreen.applyStoredServer();
                return;
            }
        }
        catch (Exception failure)
        {
            DebugLog.failure("Stored server list: ", failure);
        }
        loadServerList();
    }

    public static void saveServerList()
    {
        try
        {
            LocalStore.saveRecord(listRecord, writeList());
        }
        catch (Exception failure)
        {
            DebugLog.failure("Storing the server list: ", failure);
        }
        LogoScreen.applyStoredServer();
    }

    private static sbyte[]? writeList()
    {
        var writer = new DataWriter();
        writer.writeByte(TextTable.currentLanguage);
        writer.writeByteFromInt(serverNames.Length);
        for (int i = 0; i < serverNames.Length; i++)
        {
            writer.writeUTF(serverNames[i]);
            writer.writeUTF(serverHosts[i]);
            writer.writeShortFromInt(serverPorts[i]);
            writer.writeByte(serverLanguages[i]);
        }
        writer.writeByte(defaultServer);
        return writer.toByteArray();
    }

    private static void readList(DataReader reader)
    {
        sbyte language = reader.readByteChecked();
        int count = reader.readByteChecked();
        var servers = new Server[Math.Max(count, 0)];
        for (int i = 0; i < servers.Length; i++)
        {
            servers[i] = new Server(reader.readUTF(), reader.readUTF(), reader.readUnsignedShort(), reader.readByteChecked());
        }
        setList(servers, language, reader.readByteChecked());
    }

    private readonly record struct Server(string name, string host, int port, sbyte language);

    private static void parseList(string text)
    {
        string[] fields = text.Split(',');
        if (fields.Length < 3) throw new FormatException("A server list needs a server, a default language and a default server.");
        var servers = new Server[fields.Length - 2];
        for (int i = 0; i < servers.Length; i++)
        {
            string[] parts = fields[i].Trim().Split(':');
            if (parts.Length < 4 || !ushort.TryParse(parts[2], out ushort port) || !sbyte.TryParse(parts[3].Trim(), out sbyte serverLanguage))
            {
                throw new FormatException("Not a server \"name:host:port:language\": " + fields[i]);
            }
            servers[i] = new Server(parts[0], parts[1], port, serverLanguage);
        }
        if (!sbyte.TryParse(fields[^2], out sbyte language) || !sbyte.TryParse(fields[^1], out sbyte defaultIndex))
        {
            throw new FormatException("A server list ends in the numbers of its default language and server.");
        }
        setList(servers, language, defaultIndex);
    }

    /// <summary>Takes over a whole list, or none of it.</summary>
    private static void setList(Server[] servers, sbyte language, sbyte defaultIndex)
    {
        if (servers.Length == 0) throw new FormatException("The server list is empty.");
        int[] perLanguage = new int[3];
        foreach (var server in servers)
        {
            if (server.language < 0 || server.language >= perLanguage.Length)
            {
                throw new FormatException("Unknown language of server " + server.name + ": " + server.language);
            }
            perLanguage[server.language]++;
        }
        serversPerLanguage = perLanguage;
        serverNames = Array.ConvertAll(servers, s => s.name);
        serverHosts = Array.ConvertAll(servers, s => s.host);
        serverPorts = Array.ConvertAll(servers, s => s.port);
        serverLanguages = Array.ConvertAll(servers, s => s.language);
        defaultServer = defaultIndex;
        TextTable.currentLanguage = language;
    }

    /// <summary>Chooses the server of the last run; a new player gets the list's default.</summary>
    public static void restoreSelection()
    {
        int stored = isListGiven
            ? Array.IndexOf(serverNames, LocalStore.loadString(givenSelectionRecord))
            : LocalStore.loadByteRecord(selectionRecord);
        if (isServer(stored))
        {
            selectedServer = stored;
            return;
        }
        selectedServer = isServer(defaultServer) ? defaultServer : randomServer();
        storeSelection();
    }

    /// <summary>Any server of the current language.</summary>
    private static int randomServer()
    {
        int first = 0;
        int language = Math.Clamp(TextTable.currentLanguage, 0, serversPerLanguage.Length - 1);
        for (int i = 0; i < language; i++) first += serversPerLanguage[i];
        int server = first + Util.randomRange(0, serversPerLanguage[language]);
        return isServer(server) ? server : 0;
    }

    public static void storeSelection()
    {
        if (isListGiven) LocalStore.saveString(givenSelectionRecord, selectedName);
        else LocalStore.saveByteRecord(selectionRecord, selectedServer);
    }

    /// <summary>The next connect goes to the chosen server.</summary>
    public static void useSelectedAddress()
    {
        if (!isServer(selectedServer)) return;
        AppShell.host = serverHosts[selectedServer];
        AppShell.port = serverPorts[selectedServer];
    }

    /// <summary>Texts and name of the chosen server.</summary>
    public static void useSelectedLanguage()
    {
        TextTable.setLanguage(isServer(selectedServer) ? serverLanguages[selectedServer] : TextTable.currentLanguage);
        LoginScreen.serverName = selectedName;
    }

    public static string hexToText(string hex) => Encoding.UTF8.GetString(Convert.FromHexString(hex));

    /// <summary>Deciphers the list with the deployed key: Triple-DES in ECB mode over base64.</summary>
    public static string decryptList(string text)
    {
        byte[] digest = MD5.HashData(Encoding.UTF8.GetBytes(Deployment.serverListKey));
        using var cipher = TripleDES.Create();
        cipher.Key = [.. digest, .. digest[..8]];
        return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
    }
}
