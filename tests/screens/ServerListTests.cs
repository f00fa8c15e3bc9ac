/*
 * Checks how the server list is parsed, stored, restored and chosen from. A list given for one run
 * sets isListGiven, which keeps it away from the stored records; the helper use clears that flag
 * again, so its list behaves like an ordinary one. The tests work on static state of
 * ServerSelectScreen and on the local store, so the constructor resets the flag for each case
 * after the client has been set up.
 */
namespace Vorlan.Tests.Screens;

public class ServerListTests : IDisposable
{
    private readonly GameClient client = GameClient.onServerList();

    public ServerListTests() => ServerSelectScreen.isListGiven = false;

    public void Dispose() => client.Dispose();

    private static void use(string list)
    {
        // A list reads name:host:port:language for each server, then the language of the player
        // and the index of the default server, where -1 means none.
        ServerSelectScreen.useListForThisRun(list);
        ServerSelectScreen.isListGiven = false;
    }

    [Fact]
    public void Deployed_list_can_be_deciphered()
    {
        ServerSelectScreen.restoreBuiltInList();
        Assert.Equal(["Luyện tập", "Practice", "Latihan"], ServerSelectScreen.serverNames);
        Assert.Equal([1, 1, 1], ServerSelectScreen.serversPerLanguage);
    }

    [Fact]
    public void List_is_stored_and_read_again()
    {
        // Port 54321 is above 32767, so it comes back right only if its two bytes are read as
        // unsigned.
        use("Local:127.0.0.1:54321:1,1,0");
        ServerSelectScreen.saveServerList();
        Assert.Equal("010100054C6F63616C00093132372E302E302E31D4310100", Convert.ToHexString(ArrayConvert.toUnsigned(LocalStore.loadRecord("VLlink2")!)));
        // Replaces the list in memory, so that the names checked below can only come from the
        // store.
        use("Other:10.0.0.1:1:0,0,0");
        ServerSelectScreen.loadStoredServerList();
        Assert.Equal(["Local"], ServerSelectScreen.serverNames);
        Assert.Equal(54321, AppShell.port);
        Assert.Equal(TextTable.languageEnglish, TextTable.currentLanguage);
    }

    /// <summary>
    /// The first three records end too early. The last has the full length of the good record in
    /// the test above but differs in one byte, 09 for 01, so the content is checked as well as the
    /// length.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("0105")]
    [InlineData("01010005")]
    [InlineData("010100054C6F63616C00093132372E302E302E31D4310900")]
    public void Damaged_record_gives_way_to_the_built_in_list(string record)
    {
        LocalStore.saveRecord("VLlink2", ArrayConvert.toSigned(Convert.FromHexString(record)));
        ServerSelectScreen.loadStoredServerList();
        Assert.Contains("Practice", ServerSelectScreen.serverNames);
    }

    /// <summary>
    /// In turn: a server with a part missing, a port above 65535, a language out of range, a
    /// language that is no number, and no server at all. The good list must survive, so nothing may
    /// be assigned before the whole text is parsed.
    /// </summary>
    [Theory]
    [InlineData("Local:127.0.0.1:1,1,0")]
    [InlineData("Local:127.0.0.1:70000:1,1,0")]
    [InlineData("Local:127.0.0.1:1:3,1,0")]
    [InlineData("Local:127.0.0.1:1:1,x,0")]
    [InlineData("1,0")]
    public void Wrong_list_is_refused_as_a_whole(string list)
    {
        use("Good:127.0.0.1:1:1,1,0");
        Assert.Throws<FormatException>(() => ServerSelectScreen.useListForThisRun(list));
        Assert.Equal(["Good"], ServerSelectScreen.serverNames);
    }

    /// <summary>
    /// The languages are 0, 1, 1 and the player's is 1. Stored 0 wins over default 2; stored 7 lies
    /// outside the list and counts as none; without a default either, server 1 or 2 will do, hence
    /// a range.
    /// </summary>
    [Theory]
    [InlineData(-1, 2, 2, 2)]
    [InlineData(-1, -1, 1, 2)]
    [InlineData(0, 2, 0, 0)]
    [InlineData(7, 2, 2, 2)]
    [InlineData(7, -1, 1, 2)]
    public void Server_is_the_stored_one_or_the_default_or_any_of_the_language(int stored, int defaultServer, int least, int most)
    {
        use($"A:a:1:0,B:b:2:1,C:c:3:1,1,{defaultServer}");
        LocalStore.deleteRecord("svselect");
        if (stored >= 0) LocalStore.saveByteRecord("svselect", stored);
        ServerSelectScreen.restoreSelection();
        Assert.InRange(ServerSelectScreen.selectedServer, least, most);
        // The choice is written back, so the next start finds the same server.
        Assert.Equal(ServerSelectScreen.selectedServer, LocalStore.loadByteRecord("svselect"));
    }

    [Fact]
    public void List_of_one_run_leaves_the_stored_one_alone()
    {
        // 5 fits no server of the short list below, so any use or overwriting of this record would
        // show.
        LocalStore.saveByteRecord("svselect", 5);
        ServerSelectScreen.useListForThisRun("A:a:1:0,B:b:2:1,1,1");
        ServerSelectScreen.loadStoredServerList();
        ServerSelectScreen.loadServerList();
        Assert.Equal("b", AppShell.host);
        Assert.Equal(5, LocalStore.loadByteRecord("svselect"));
        Assert.Null(LocalStore.loadRecord("VLlink2"));

        ServerSelectScreen.selectedServer = 0;
        ServerSelectScreen.storeSelection();
        // The same servers in reverse order: index 0 and the default now mean B, so getting A
        // proves that the choice is remembered by name.
        ServerSelectScreen.useListForThisRun("B:b:2:1,A:a:1:0,1,0");
        ServerSelectScreen.restoreSelection();
        Assert.Equal("A", ServerSelectScreen.selectedName);
        Assert.Equal(5, LocalStore.loadByteRecord("svselect"));
    }
}
