using System.Collections.Concurrent;
using Vorlan.Night;
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The whole client, run tick by tick without a display, with a practice server of its own.</summary>
public sealed class RunningClient : IDisposable
{
    private readonly DrivenTime time = new();
    private readonly DrivenGame game;
    private readonly string? saveFolder;

    public TestHost Host { get; }
    public PracticeServer Server => game.server;
    public Troubles Troubles { get; } = new();
    /// <summary>What the server received, one line a request.</summary>
    public ConcurrentQueue<string> Requests { get; } = new();

    /// <param name="saveFolder">Where the server keeps the characters. It is deleted with the client.</param>
    public RunningClient(string? saveFolder = null, bool hasSecondSession = false)
    {
        this.saveFolder = saveFolder;
        const int ticksPerPicture = 10;
        Host = new TestHost(time: time);
        GameSession.getInstance().clearSendQueue();
        game = new DrivenGame(new PracticeOptions { SaveFolder = saveFolder, HasSecondSession = hasSecondSession, Troubles = Troubles, Random = new Random(0), Log = Requests.Enqueue }, time) { ticksPerPicture = ticksPerPicture };
    }

    /// <summary>Makes a folder to save characters in, with a guest who knows the first quests, carries a travel capsule and stands in Kettlebrook, or on another map.</summary>
    public static string SaveTraveller(int map = 0)
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        new CharacterStore(folder).Save("guest1", new Character
        {
            Name = "Tester",
            Race = 0,
            Head = 64,
            Hp = 100,
            Quest = 20,
            Map = map,
            X = 600,
            Y = 384,
            Skills = [0],
            Bag = [new ItemStack { Template = 194 }, .. new ItemStack?[19]],
        });
        return folder;
    }

    /// <summary>Runs ticks as the program does, but without waiting.</summary>
    public void Tick(int count = 1)
    {
        for (; count > 0; count--) game.tick();
    }

    /// <summary>Paints the screen and keeps it as a picture to look at.</summary>
    public void Save(string name)
    {
        Host.paint(_ => game.paint());
        Host.save(name);
    }

    /// <summary>Runs until something is so, for ten minutes of the game at most.</summary>
    public void Until(string what, Func<bool> isSo)
    {
        const int mostSeconds = 600;
        long start = time.GetTimestamp();
        while (!isSo())
        {
            if (time.GetElapsedTime(start).TotalSeconds > mostSeconds)
            {
                Save("stuck");
                Assert.Fail($"never: {what}; screen {GameView.currentScreen?.GetType().Name}; log: {string.Join("\n", Host.log.TakeLast(15))}; complaints: {string.Join("; ", Server.Complaints)}");
            }
            Tick();
        }
    }

    /// <summary>From the logo through the download, and with an account through the login form; without one as a new player.</summary>
    public void LogIn(string account = "")
    {
        Until("the download is offered", () => ServerSelectScreen.downloadButton != null);
        Tap(ServerSelectScreen.downloadButton!);
        Until("the server list", () => ServerSelectScreen.dataReady && GameView.currentDialog == null);
        Tick(20);
        Save("servers-practice");
        Tap(GameView.serverSelectScreen.buttons[account == "" ? 0 : 1]);
        if (account != "") LogInAgain(account);
    }

    public void LogInAgain(string account = "")
    {
        Until("the login form", () => GameView.currentScreen is LoginScreen);
        Tick(10);
        Save("login-practice");
        GameView.loginScreen!.userField.setText(account);
        GameView.loginScreen.passwordField.setText(account);
        Tap(GameView.loginScreen.okButton);
        if (account == "") return;
        Until("the server list again", () => GameView.currentScreen is ServerSelectScreen);
        Tick(20);
        Tap(GameView.serverSelectScreen.buttons[0]);
    }

    public void WaitForMap() => Until("a map", () => GameView.currentScreen is GameScreen && !Char.isLoadingMap);

    /// <summary>Walks until something is so, jumps where the way is blocked, and closes what people say.</summary>
    public void Walk(int key, string what, Func<bool> isSo)
    {
        const int standsFor = 15;
        int lastX = 0, ticks = 0;
        Host.keyDown(key);
        Until(what, () =>
        {
            int x = Char.myChar().cx;
            ticks = x == lastX ? ticks + 1 : 0;
            lastX = x;
            if (ticks % (2 * standsFor) == standsFor)
            {
                // A map entry forgets held keys.
                Host.keyUp(key);
                Host.keyDown(key);
                Host.keyDown(HostKey.UP);
            }
            else if (ticks % (2 * standsFor) == standsFor + 3)
            {
                Host.keyUp(HostKey.UP);
            }
            if (Listen())
            {
                Host.keyUp(key);
                Host.keyDown(key);
            }
            return isSo();
        });
        Host.keyUp(key);
        Tick();
    }

    /// <summary>Closes everything that somebody says. False when nobody spoke.</summary>
    public bool Listen()
    {
        if (SpeechBubble.pagedBubble == null) return false;
        for (int page = 0; page < 20 && SpeechBubble.pagedBubble != null; page++)
        {
            Tick(3);
            Tap(GameView.halfWidth, GameView.height - 23);
        }
        return true;
    }

    /// <summary>Taps a point of the screen and lets the client see it.</summary>
    public void Tap(int x, int y)
    {
        Host.press(x, y);
        Tick();
        Host.release();
        Tick();
    }

    /// <summary>Walks up to somebody and speaks, as two quick taps do.</summary>
    public void TalkTo(int person)
    {
        Until("one can talk again", () => GameScreen.getInstance().attackCooldown == 0);
        for (int i = 0; i < GameScreen.npcs.size(); i++)
        {
            if (GameScreen.npcs.elementAt(i) is { } npc && npc.template?.id == person) DoubleTapOnMap(npc.cx, npc.cy - 15);
        }
    }

    /// <summary>Hits a monster again and again until something is so.</summary>
    public void Fight(int monster, Func<bool> isOver)
    {
        const int tapsEvery = 60;
        int waited = 0;
        Until("the end of the fight", () =>
        {
            var mob = GameScreen.mobs.elementAt(monster)!;
            if (waited++ % tapsEvery == 0) DoubleTapOnMap(mob.x, mob.y - 15);
            return isOver();
        });
    }

    private void DoubleTapOnMap(int x, int y)
    {
        Tap(x - GameScreen.cameraX, y - GameScreen.cameraY);
        Tap(x - GameScreen.cameraX, y - GameScreen.cameraY);
    }

    public void Tap(Command button) => Tap(button.x + button.width / 2, button.y + button.height / 2);

    public void Dispose()
    {
        game.Dispose();
        // The next test's client would take them for its own.
        GameSession.getInstance().receivedMessages.Clear();
        NetSession.getInstance().receivedMessages.Clear();
        Host.Dispose();
        if (saveFolder != null) Directory.Delete(saveFolder, recursive: true);
        Assert.DoesNotContain(Host.log, line => line.Contains("bytes unread"));
    }
}
