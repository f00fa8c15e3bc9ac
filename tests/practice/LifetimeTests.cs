using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>What belongs to a login goes with it, whatever was open or under way.</summary>
public class LifetimeTests
{
    /// <summary>What is set anew before it shows again, news of the world, and the owners that are thrown away.</summary>
    private static readonly string[] leftOut =
    [
        "SoundManager", "Scroll", "MobCaptchaPanel", "GameView.menu", "GameView.inputDialog", "GameView.messageDialog", "GameView.panel.selectCommand",
        "ServerSelectScreen.downloadButton", "GameView.currentScreen", "GameView.pulse", "ServerWaits", "LoginState.now", "MapState.now", "LinkState.now", "GameSession",
    ];

    /// <summary>What a text field gets anew with each tick in which it can be seen.</summary>
    private static readonly string[] ofOneTick = [".hint", ".caretReady"];

    /// <summary>What changes by itself, such as a hand that taps.</summary>
    private readonly HashSet<string> moving = [];

    [Fact]
    public void Nothing_of_a_game_that_was_left_can_be_reached()
    {
        using var client = new RunningClient();
        var before = new HashSet<object>(ObjectWalk.objects().Keys, ReferenceEqualityComparer.Instance);
        client.LogIn("practice");
        client.WaitForMap();
        seeEverything(client);
        object[] ofTheGame = ObjectWalk.objects().Keys.Where(thing => isOfAGame(thing) && !before.Contains(thing)).ToArray();
        Assert.NotEmpty(ofTheGame);

        leave(client, "!drop");
        Dictionary<object, string> left = ObjectWalk.objects();
        IEnumerable<string> ways = ofTheGame.Where(left.ContainsKey).Select(thing => left[thing]);
        Assert.True(!ways.Any(), string.Join('\n', ways.Take(40)));
    }

    [Fact]
    public void A_second_account_finds_what_it_would_find_after_a_fresh_start()
    {
        // What differs between two fresh starts is a port or chance.
        Dictionary<string, string> fresh = valuesOfNewcomer(), other = valuesOfNewcomer();
        Dictionary<string, string> second = valuesOfNewcomer(client =>
        {
            client.LogIn("practice");
            client.WaitForMap();
            seeEverything(client);
            // The link stays, and the server goes on telling of the old game.
            leave(client, "!list");
        });
        IEnumerable<string> differences = fresh.Keys.Union(second.Keys)
            .Where(way => !leftOut.Any(way.StartsWith) && !ofOneTick.Any(way.EndsWith) && !moving.Contains(way) && !isInCollection(way))
            .Where(way => fresh.GetValueOrDefault(way) == other.GetValueOrDefault(way) && fresh.GetValueOrDefault(way) != second.GetValueOrDefault(way))
            .Select(way => $"{way}: {second.GetValueOrDefault(way, "nothing")}, fresh {fresh.GetValueOrDefault(way, "nothing")}");
        Assert.True(!differences.Any(), string.Join('\n', differences.Take(40)));
    }

    private Dictionary<string, string> valuesOfNewcomer(Action<RunningClient>? before = null)
    {
        using var client = new RunningClient();
        before?.Invoke(client);
        if (before == null)
        {
            client.LogIn("second");
        }
        else
        {
            client.Tap(GameView.serverSelectScreen.buttons[1]);
            client.LogInAgain("second");
        }
        client.Until("a character is wanted", () => GameView.currentScreen is CreateCharacterScreen);
        client.Tick(30);
        client.Tap(178, 100);
        client.Tap(178, 145);
        client.Tap(GameView.halfWidth, 48);
        client.Host.typeText("Newcomer");
        client.Tick(5);
        client.Tap(GameView.halfWidth, GameView.height - 13);
        client.WaitForMap();
        client.Tick(100);
        Dictionary<string, string> values = ObjectWalk.flagsAndTexts();
        for (int look = 0; look < 5; look++)
        {
            client.Tick(7);
            moving.UnionWith(ObjectWalk.flagsAndTexts().Except(values).Select(entry => entry.Key));
        }
        return values;
    }

    /// <summary>Lists and tables outside of the three owners are caches, which fill as the run goes on.</summary>
    private static bool isInCollection(string way) => way.Contains('[') || way.EndsWith(".keys");

    private static bool isOfAGame(object thing) =>
        thing is Char or Mob or Item or ItemMap or ItemTimer or TimedNotice or KnownPlayer or ClanMessage or ClanRecord or NotificationRecord or FlagImage
            or GamePanel or GameScreen or SpeechBubble or Effect or BattlefieldInfo or CollectionCard or QuestTask;

    private static void seeEverything(RunningClient client)
    {
        foreach (var row in Table.Read("shows.tsv").Where(row => row["topic"] != "Line"))
        {
            RequestService.getInstance().sendMapChat("!" + row["word"]);
            client.Tick(3 * Program.ticksPerSecond);
        }
    }

    private static void leave(RunningClient client, string way)
    {
        RequestService.getInstance().sendMapChat(way);
        client.Until("the server list", () => GameView.currentScreen is ServerSelectScreen);
        client.Tick(50);
        GameView.endDialog();
    }
}
