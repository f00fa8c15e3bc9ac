using System.Collections.Concurrent;

namespace Vorlan.Practice;

/// <summary>
/// The running world. One thread owns it: requests, timers and departures are done there one after another,
/// so nothing in here needs a lock. Each topic has a file of its own.
/// </summary>
public sealed partial class World
{
    private const int TickMs = 50;

    private readonly WorldData data = WorldData.Shared;
    private readonly PracticeOptions options;
    private readonly PictureStore pictures;
    private readonly CharacterStore characters;
    private readonly Action<string, string> complain;
    private readonly GameData[] gameData;
    private readonly Dictionary<int, Rule> rules = [];
    private readonly Dictionary<(int Map, int Zone), Place> places = [];
    private readonly List<Player> players = [];
    private readonly PriorityQueue<Action, long> timers = new();
    private readonly BlockingCollection<Action> work = [];
    private readonly Random random = new();
    private readonly Thread thread;
    private int lastPlayerId = 1000;

    public World(PracticeOptions options, Action<string, string> complain)
    {
        this.options = options;
        this.complain = complain;
        pictures = new PictureStore(data, options.PictureFile, options.Log);
        characters = new CharacterStore(options.SaveFolder);
        gameData = Enum.GetValues<Language>().Select(language => new GameData(data, pictures, language)).ToArray();
        AddRules();
        ReadShows();
        FoundFirstClans();
        StockMarket();
        thread = new Thread(Run) { Name = "practice world", IsBackground = true };
        thread.Start();
    }

    /// <summary>Milliseconds of the world's clock, which a test may let run faster.</summary>
    private long Now => (long)(Environment.TickCount64 * options.Pace);

    /// <summary>Does something in the world's thread.</summary>
    public void Post(Action action)
    {
        if (!work.IsAddingCompleted) work.Add(action);
    }

    /// <summary>Ends the world after what was posted before.</summary>
    public void Stop()
    {
        work.CompleteAdding();
        thread.Join();
        pictures.Dispose();
    }

    private void Run()
    {
        long nextTick = Environment.TickCount64;
        while (!work.IsCompleted)
        {
            int pause = (int)Math.Clamp(nextTick - Environment.TickCount64, 0, TickMs);
            if (work.TryTake(out var action, pause)) Do(action);
            if (Environment.TickCount64 < nextTick) continue;
            nextTick = Environment.TickCount64 + TickMs;
            Do(Tick);
        }
        players.ForEach(Keep);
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

    private void Tick()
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
        try
        {
            if (rule == null) throw new UnfitRequestException("there is no such request");
            if (player.Stage < rule.From || player.Stage > rule.Until)
            {
                throw new UnfitRequestException($"\"{rule.Name}\" must not come while the player is {player.Stage.ToString().ToLowerInvariant()}");
            }
            if (options.IsMoody && player.Stage == Stage.Playing && IsInAMood(player, request, rule)) return;
            rule.Answer(player, request);
        }
        catch (UnfitRequestException e)
        {
            complain($"{rule?.Name ?? "unknown request"} {description}", e.Message);
        }
    }

    /// <summary>True when the request is answered later, or not at all.</summary>
    private bool IsInAMood(Player player, Request request, Rule rule)
    {
        const int oneIn = 20, late = 2000;
        int mood = random.Next(oneIn);
        if (mood == 1) Later(late, () => rule.Answer(player, request));
        return mood <= 1;
    }

    public void Leave(Player player)
    {
        if (!players.Remove(player)) return;
        LeavePlace(player);
        Keep(player);
    }

    private void Keep(Player player)
    {
        if (player.HasCharacter) characters.Save(player.Account, player.Character);
    }

    private static Text All(string text) => new(text, text);
}
