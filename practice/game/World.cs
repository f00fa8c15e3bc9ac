namespace Vorlan.Practice;

/// <summary>
/// The running world. Whatever happens comes through <see cref="Post(Action)"/>: requests, timers and departures are done one
/// after another, so nothing else in here needs a lock. Each topic has a file of its own.
/// </summary>
public sealed partial class World
{
    public static readonly TimeSpan TickTime = TimeSpan.FromMilliseconds(50);

    private readonly WorldData data = WorldData.Shared;
    private readonly PracticeOptions options;
    private readonly PictureStore pictures;
    private readonly CharacterStore characters;
    private readonly Action<string, string> complain;
    private readonly List<GameData> gameData;
    private readonly Dictionary<int, Rule> rules = [];
    private readonly Dictionary<(int Map, int Zone), Place> places = [];
    private readonly List<Player> players = [];
    private readonly PriorityQueue<Action, long> timers = new();
    private readonly Random random;
    private readonly Lock turn = new();
    private readonly Queue<Action> waiting = [];
    private int lastPlayerId = 1000;

    public World(PracticeOptions options, Action<string, string> complain)
    {
        this.options = options;
        this.complain = complain;
        random = options.Random;
        pictures = new PictureStore(data, options.PictureFile, options.Log);
        characters = new CharacterStore(options.SaveFolder);
        gameData = GameData.ForAllLanguages(data, pictures);
        AddRules();
        ReadShows();
        FoundFirstClans();
        StockMarket();
        RememberCommons();
        Later(KeepEvery, KeepAll);
    }

    /// <summary>Milliseconds of the world's clock.</summary>
    private long Now => (long)options.Time.GetElapsedTime(0).TotalMilliseconds;

    private DateTime Date => options.Time.GetUtcNow().UtcDateTime;

    /// <summary>Does something when its turn has come. A connection that breaks in the middle of a turn leaves after it.</summary>
    public void Post(Action action)
    {
        lock (turn)
        {
            waiting.Enqueue(action);
            if (waiting.Count > 1) return;
            for (; waiting.Count > 0; waiting.Dequeue()) Do(waiting.Peek());
        }
    }

    public void Stop()
    {
        Post(() => players.ForEach(Keep));
        pictures.Dispose();
    }

    private void Do(Action action)
    {
        try
        {
            action();
        }
        catch (Exception e)
        {
            complain("the server failed", e.ToString());
        }
    }

    private void Later(int milliseconds, Action action) => timers.Enqueue(action, Now + milliseconds);

    public void Tick()
    {
        while (timers.TryPeek(out var action, out long due) && due <= Now)
        {
            timers.Dequeue();
            Do(action);
        }
        foreach (var place in places.Values)
        {
            if (place.Players.Count > 0) TickPlace(place);
        }
    }

    private void TickPlace(Place place)
    {
        foreach (var monster in place.Monsters) TickMonster(place, monster);
        foreach (var stroller in place.Strollers) TickStroller(place, stroller);
        foreach (var player in place.Players) Recover(player);
    }

    /// <summary>A player's request, checked and answered.</summary>
    public void Receive(Player player, Request request)
    {
        var rule = FindRule(request);
        string description = Describe(rule, request);
        options.Log($"{player.Account} > {rule?.Name ?? "?"}: {description}");
        int answers = player.Answers;
        try
        {
            if (rule == null) throw new UnfitRequestException("there is no such request");
            if (player.Stage < rule.From || player.Stage > rule.Until)
            {
                // It was still on its way from the game before the new login.
                if (player.HasReturned) return;
                throw new UnfitRequestException($"\"{rule.Name}\" must not come while the player is {player.Stage.ToString().ToLowerInvariant()}");
            }
            if (options.IsMoody && player.Stage == Stage.Playing && IsInAMood(player, request, rule)) return;
            rule.Answer(player, request);
        }
        catch (UnfitRequestException e)
        {
            complain($"{rule?.Name ?? "unknown request"} {description}", e.Message);
        }
        options.Answered(rule?.Name ?? "?", description, player.Answers > answers);
    }

    /// <summary>True when the request is answered later, or not at all, as when the player has left the map by then.</summary>
    private bool IsInAMood(Player player, Request request, Rule rule)
    {
        const int oneIn = 20, late = 2000;
        int mood = random.Next(oneIn);
        var place = player.Place;
        if (mood == 1) Later(late, () => { if (player.Place == place) rule.Answer(player, request); });
        return mood <= 1;
    }

    public void Leave(Player player)
    {
        if (!players.Remove(player)) return;
        LeavePlace(player);
        Keep(player);
        flags.Remove(player.Id);
        TellFriends(player, isHere: false);
    }

    private static Text All(string text) => new(text, text, text);
}
