using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The whole client before everything that the practice server can open and begin.</summary>
public class ShowTests
{
    private static RequestService Requests => RequestService.getInstance();

    private static RunningClient Start()
    {
        var client = new RunningClient();
        client.LogIn("practice");
        client.WaitForMap();
        client.Tick(30);
        // A last message of an earlier test's connection may have failed.
        client.Host.log.Clear();
        return client;
    }

    private static void Close(RunningClient client)
    {
        GameView.endDialog();
        if (SpeechBubble.scrollBubble is { } letter) (letter.rightCommand ?? letter.leftCommand)!.performAction();
        if (GameView.menu.shown) GameView.menu.close();
        GameView.panel.closeLockTicks = 0;
        GameView.panel.hide();
        if (GameView.currentScreen is not GameScreen) GameScreen.getInstance().switchToMe();
        client.Tick(5);
    }

    [Fact]
    public void Every_panel_opens_with_what_the_server_sends()
    {
        const int Ann = 501, Clink = 21, Seller = 39, SilkKite = 194;
        using var client = Start();
        var panels = new (int Type, Action Ask)[]
        {
            (1, () => Requests.confirmMenuById(Seller, 0, 0)),
            (1, () => Requests.confirmMenuById(Seller, 2, 0)),
            (3, Requests.requestZoneList),
            (11, () => Requests.sendFriendAction(0, -1)),
            (12, () => Requests.confirmMenuById(Clink, 0, 0)),
            (13, () => Requests.sendTradeAction(0, Ann)),
            (14, () => Requests.useItem(0, 1, Array.FindIndex(Char.myChar().bagItems, item => item?.template.id == SilkKite), -1)),
            (15, () => Requests.sendMapChat("!ranking")),
            (16, () => Requests.sendEnemyAction(0, -1)),
            (18, () => Requests.sendFlagAction(0, -1)),
            (21, Requests.requestPetInfo),
            (9, () => Requests.sendMapChat("!rewards")),
            (25, () => Requests.confirmNpcMenu(5, 0)),
        };
        foreach (var (type, ask) in panels)
        {
            // A menu must be open before one of its entries can be chosen.
            int person = type == 1 ? Seller : type == 12 ? Clink : 0;
            if (person != 0) Requests.requestMenuFromNpc(person);
            if (type == 25) Requests.sendCommand112(0);
            ask();
            client.Until($"panel {type}", () => GameView.panel.isShow && GameView.panel.type == type);
            client.Tick(20);
            client.Save("panel-" + type);
            Close(client);
        }
        Assert.Empty(client.Server.Complaints);
        Assert.Equal("", string.Join('\n', client.Host.log.Where(line => line.StartsWith("Error"))));
    }

    [Fact]
    public void Everything_that_the_server_begins_can_be_seen()
    {
        using var client = Start();
        // What cuts the line comes last and is tried by hand.
        foreach (var row in Table.Read("shows.tsv").Where(row => row["topic"] != "Line"))
        {
            Requests.sendMapChat("!" + row["word"]);
            client.Tick(12 * Program.ticksPerSecond);
            client.Save("show-" + row["word"]);
            Close(client);
        }
        Assert.Empty(client.Server.Complaints);
        Assert.Equal("", string.Join('\n', client.Host.log.Where(line => line.StartsWith("Error"))));
    }

    [Fact]
    public void Data_come_over_a_second_connection_when_the_server_offers_one()
    {
        using var client = new RunningClient(hasSecondSession: true);
        client.LogIn("practice");
        client.WaitForMap();
        Assert.True(NetSession.getInstance().isConnected());
        Assert.Contains(client.Requests, line => line.StartsWith(" > looks"));
        client.Until("the server hears of the map", () => client.Requests.Any(line => line.StartsWith("practice > the map is open")));
        Assert.Empty(client.Server.Complaints);
    }

    [Fact]
    public void Second_connection_goes_to_the_chosen_server_too()
    {
        using var client = new RunningClient(hasSecondSession: true);
        client.Until("both connections", () => NetSession.getInstance().isReady);
        GameView.serverSelectScreen.connectSelected();
        Assert.False(NetSession.getInstance().isConnected());
        client.Until("both connections again", () => NetSession.getInstance().isReady);
    }
}
