namespace Vorlan.Night;

/// <summary>Notes how a mode gets on: its progress, what the add-on says, its requests, and what it spends.</summary>
public sealed class Watch(DrivenTime time, Mode mode, TextWriter? log)
{
    /// <summary>A lost link, the way back and a death fit into it.</summary>
    private static readonly TimeSpan longestPause = TimeSpan.FromMinutes(5);

    /// <summary>Requests that nobody answers.</summary>
    private static readonly HashSet<string> silent = ["move", "move timing", "choose a skill", "skill keys", "special skill", "private chat", "out of beans", "client is ready", "answer a menu of values"];
    /// <summary>What the client asks for by itself; it is no business of the add-on.</summary>
    private static readonly string[] loading =
        ["small image", "named image", "decoration image", "monster pictures", "effect pictures", "thing on the back", "clan icon", "image sources", "tiles of a map", "bean tree"];

    /// <summary>What the switches themselves say.</summary>
    private static readonly TimeSpan firstWords = TimeSpan.FromSeconds(5);

    /// <summary>The reason for an end is told this close to it.</summary>
    private static readonly TimeSpan reasonTime = TimeSpan.FromSeconds(10);

    /// <summary>What was under way when the mode was switched off. A voyage to another planet takes longest, with the landing.</summary>
    private static readonly TimeSpan lastSteps = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan lastWay = TimeSpan.FromSeconds(7);

    private readonly long start = time.GetTimestamp();
    private readonly Dictionary<string, int> answers = [];
    private readonly Dictionary<string, int> refusals = [];
    private readonly List<long> hours = [0];
    private Pause pause = new(default, default, "");
    private Pause longest;
    private TimeSpan begunAt;
    private TimeSpan? endedAt;
    private TimeSpan? stoppedAt;
    private string lateRequest = "";
    private string word = "";
    private TimeSpan? wordAt;
    private TimedNotice? lastNotice;
    private long progress;
    private int requests;
    private (long progress, TimeSpan length) quiet;
    private (long gold, long gems, long potential)? purse;
    private (long gold, long gems, long potential) spent;

    private record struct Pause(TimeSpan from, TimeSpan length, string word);

    public long total => progress;

    /// <summary>What the server found wrong with requests.</summary>
    public string[] complaints { get; set; } = [];

    public TimeSpan now => time.GetElapsedTime(start);

    public int answered(string request) => answers.GetValueOrDefault(request);

    public int asked(string request) => answered(request) + refusals.GetValueOrDefault(request);

    /// <summary>Writes a line into the log of the night, if there is one.</summary>
    public void note(string text) => log?.WriteLine($"{now:h\\:mm\\:ss\\.ff} map {MapTiles.mapId} at {Char.myChar().cx}, {Char.myChar().cy}: {text}");

    /// <summary>The mode has been switched on.</summary>
    public void begin() => begunAt = now;

    /// <summary>From now on things go wrong.</summary>
    public void endQuiet() => quiet = (progress, now);

    /// <summary>The mode has been switched off: nothing more may be asked for.</summary>
    public void stop()
    {
        note("the mode is switched off");
        stoppedAt = now;
    }

    /// <summary>Called by the server for each request.</summary>
    public void onRequest(string name, string bytes, bool isAnswered)
    {
        if (loading.Contains(name)) return;
        requests++;
        bool isRefused = !isAnswered && !silent.Contains(name);
        note($"{name} {bytes}{(isRefused ? " REFUSED" : "")}");
        // Whoever heals goes on with it.
        var grace = name is "move" or "the map is open" ? lastWay : lastSteps;
        if (now > stoppedAt + grace && name != "special skill") lateRequest = $"{now - stoppedAt:s\\.f} s after the mode was switched off: {name} {bytes}";
        var counts = isRefused ? refusals : answers;
        counts[name] = counts.GetValueOrDefault(name) + 1;
    }

    /// <summary>Looks at the client after a tick.</summary>
    public void look()
    {
        listen();
        if (!DrivenGame.isPlaying) return;
        count(mode.progress(this));
        if (mode.isOn()) endedAt = null;
        else endedAt ??= now;
        var me = Char.myChar();
        var full = (me.gold, (long)me.gems + me.gemsBound, me.potential);
        if (purse is var (gold, gems, potential))
        {
            spent.gold += Math.Max(gold - full.gold, 0);
            spent.gems += Math.Max(gems - full.Item2, 0);
            spent.potential += Math.Max(potential - full.potential, 0);
        }
        purse = full;
    }

    private void count(long reached)
    {
        int hour = (int)now.TotalHours;
        while (hours.Count <= hour) hours.Add(0);
        if (reached > progress)
        {
            note($"progress: {reached}");
            hours[hour] += reached - progress;
            progress = reached;
            pause = new Pause(now, default, "");
            endedAt = null;
        }
        else if (endedAt == null)
        {
            pause.length = now - pause.from;
            if (pause.length > longest.length) longest = pause;
        }
    }

    /// <summary>The add-on speaks Vietnamese only; the game and the server are asked for English.</summary>
    private void listen()
    {
        if (GameScreen.mainTicker.box.queue?.items is not { Count: > 0 } notices || notices[^1] == lastNotice) return;
        for (int i = notices.IndexOf(lastNotice!) + 1; i < notices.Count; i++) hear(notices[i].text.Replace('\n', ' '));
        lastNotice = notices[^1];
    }

    private void hear(string text)
    {
        note("\"" + text + "\"");
        bool isAddOn = text.Any(letter => letter > 127) || text == "Xong!";
        // What other parts say hours after the end isn't about it.
        bool isTooLate = now - endedAt > reasonTime;
        if (!isAddOn || isTooLate || now - begunAt < firstWords) return;
        word = text;
        wordAt = now;
        pause.word = word;
    }

    /// <summary>What breaks the rule "makes progress all the time, or says why not".</summary>
    public IEnumerable<string> faults()
    {
        double quietHour = quiet.progress / quiet.length.TotalHours;
        double hour = (progress - quiet.progress) / (now - quiet.length).TotalHours;
        if (hour < quietHour / 2) yield return $"{hour:0} an hour among troubles, {quietHour:0} without them";
        if (longest.length > longestPause && longest.word == "")
        {
            yield return $"no progress for {longest.length.TotalMinutes:0} minutes from {longest.from:h\\:mm}";
        }
        if (endedAt is { } end && !(wordAt is { } said && (end - said).Duration() < reasonTime))
        {
            yield return $"ended at {end:h\\:mm} without a word";
        }
        if (lateRequest != "") yield return lateRequest;
        foreach (var same in complaints.GroupBy(complaint => complaint.Split(" [")[0]))
        {
            yield return $"{same.Count()} wrong requests such as {same.Last()}";
        }
    }

    public const string heading = "mode                counts             by hour                                            longest pause  requests/min  refused  gold, gems, potential spent";

    public override string ToString()
    {
        string end = endedAt is { } ended ? $"  ended {ended:h\\:mm}: {word}" : "";
        return $"{mode.name,-20}{mode.counted,-19}{string.Join(' ', hours.Select(count => $"{count,5}")),-51}{longest.length,9:h\\:mm\\:ss} {longest.from,-4:h\\:mm}{requests / Math.Max(now.TotalMinutes, 1),14:0}{refusals.Values.Sum(),9}  {spent.gold} {spent.gems} {spent.potential}{end}";
    }
}
