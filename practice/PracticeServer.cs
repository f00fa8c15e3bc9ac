using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Vorlan.Practice;

/// <summary>
/// A small game server on this machine. It listens on one port a language and is strict:
/// each request that does not fit is a complaint.
/// </summary>
public sealed class PracticeServer : IDisposable
{
    private readonly PracticeOptions options;
    private readonly TcpListener[] listeners;
    private readonly int[] ports;
    private readonly List<Socket> keepers = [];
    private readonly ConcurrentDictionary<Link, Task> links = new();
    private readonly ConcurrentQueue<string> complaints = new();
    private readonly World world;
    private readonly ITimer clock;
    private readonly ITimer comeback;

    public PracticeServer(PracticeOptions? options = null)
    {
        this.options = options ?? new PracticeOptions();
        world = new World(this.options, Complain);
        var languages = Enum.GetValues<Language>();
        (listeners, ports) = (new TcpListener[languages.Length], new int[languages.Length]);
        foreach (var language in languages) Listen(language, this.options.Port == 0 ? TakeFreePort() : this.options.Port + (int)language);
        comeback = this.options.Time.CreateTimer(_ => ComeBack(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        this.options.Troubles.Cut += DropLinks;
        this.options.Troubles.WentDown += GoDown;
        clock = this.options.Time.CreateTimer(_ => world.Post(Tick), null, World.TickTime, Timeout.InfiniteTimeSpan);
    }

    /// <summary>What clients did wrong, with the bytes of the request.</summary>
    public IReadOnlyCollection<string> Complaints => complaints;

    public int PortOf(Language language) => ports[(int)language];

    /// <summary>The server list of a client that shall find this server in each of its languages.</summary>
    public string ServerList(Language first) => string.Join(",",
        $"Luyện tập:127.0.0.1:{PortOf(Language.Vietnamese)}:0",
        $"Practice:127.0.0.1:{PortOf(Language.English)}:1",
        $"Latihan:127.0.0.1:{PortOf(Language.Indonesian)}:2",
        (int)first, (int)first);

    /// <summary>
    /// A free port, or 0 for any. On Linux a socket that never listens keeps it while the server is away: another server that got it
    /// would get the players, too. Other systems allow no listener beside such a socket.
    /// </summary>
    private int TakeFreePort()
    {
        if (!OperatingSystem.IsLinux()) return 0;
        var keeper = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        keepers.Add(keeper);
        keeper.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return ((IPEndPoint)keeper.LocalEndPoint!).Port;
    }

    private void Listen(Language language, int port)
    {
        var listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        listeners[(int)language] = listener;
        ports[(int)language] = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = Accept(listener, language);
    }

    /// <summary>Leaves all players, and comes back on the same ports. Of several times the last one counts.</summary>
    private void GoDown(TimeSpan time)
    {
        foreach (var listener in listeners) listener.Stop();
        DropLinks();
        comeback.Change(time, Timeout.InfiniteTimeSpan);
    }

    private void ComeBack()
    {
        try
        {
            foreach (var language in Enum.GetValues<Language>()) Listen(language, PortOf(language));
        }
        catch (SocketException)
        {
            // Somebody else has one of the ports.
            GoDown(TimeSpan.FromSeconds(1));
        }
    }

    /// <summary>Cuts all connections, as a broken line would.</summary>
    public void DropLinks()
    {
        foreach (var link in links.Keys) link.Drop();
    }

    /// <summary>All players fall asleep standing, as after a monster's last blow.</summary>
    public void Exhaust() => world.Post(world.Exhaust);

    /// <summary>
    /// True when nothing is left to do or to send at this moment: whoever drives the clock waits for it before time goes on.
    /// </summary>
    /// <param name="sent">Messages that the clients have sent over their open connections.</param>
    /// <param name="received">Messages that they have received.</param>
    public bool IsSettled(int sent, int received)
    {
        // In this order: an answer is counted before its request is.
        int requests = 0, answers = 0, written = 0;
        foreach (var link in links.Keys) requests += link.Received;
        foreach (var link in links.Keys) (answers, written) = (answers + link.Queued, written + link.Sent);
        return requests == sent && answers == received && written == received;
    }

    public void Dispose()
    {
        comeback.Dispose();
        foreach (var listener in listeners) listener.Stop();
        clock.Dispose();
        DropLinks();
        Task.WaitAll([.. links.Values], TimeSpan.FromSeconds(5));
        world.Stop();
        foreach (var keeper in keepers) keeper.Dispose();
    }

    private void Tick()
    {
        clock.Change(World.TickTime, Timeout.InfiniteTimeSpan);
        world.Tick();
        foreach (var link in links.Keys) link.SendDue();
    }

    private async Task Accept(TcpListener listener, Language language)
    {
        try
        {
            while (true)
            {
                var link = new Link(await listener.AcceptSocketAsync(), language, options, options.HasSecondSession ? PortOf(language) : 0);
                links[link] = Task.Run(() => Serve(link));
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException)
        {
            // The server stops.
        }
    }

    private async Task Serve(Link link)
    {
        var player = new Player(link);
        try
        {
            await link.Run(request => world.Post(() => world.Receive(player, request)));
        }
        catch (UnfitRequestException e)
        {
            Complain("connection", e.Message);
        }
        catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException)
        {
            // The player is gone.
        }
        world.Post(() => world.Leave(player));
        links.TryRemove(link, out _);
    }

    private void Complain(string what, string why)
    {
        complaints.Enqueue($"{what}: {why}");
        Console.Error.WriteLine($"practice server: {what}: {why}");
    }
}
