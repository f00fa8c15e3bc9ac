namespace Vorlan.Practice;

public sealed record PracticeOptions
{
    /// <summary>The port of the first language; the others follow. 0 takes any free ones.</summary>
    public int Port { get; init; }

    /// <summary>Where characters are kept; without it they are gone with the server.</summary>
    public string? SaveFolder { get; init; }

    public string PictureFile { get; init; } = Path.Combine(AppContext.BaseDirectory, "server.pack");

    /// <summary>The time of the world; whoever drives both sides gives it the client's.</summary>
    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Chance in this world.</summary>
    public Random Random { get; init; } = new();

    /// <summary>Answers some requests late and one in twenty never, as a bad line would.</summary>
    public bool IsMoody { get; init; }

    /// <summary>By how many milliseconds the next message to a player comes late, as on a slow line.</summary>
    public Func<int> Delay { get; init; } = () => 0;

    /// <summary>What goes wrong, and can be changed while the server runs.</summary>
    public Troubles Troubles { get; init; } = new();

    /// <summary>Asks clients to load their data over a second connection.</summary>
    public bool HasSecondSession { get; init; }

    /// <summary>Gets a line for each request and each missing picture.</summary>
    public Action<string> Log { get; init; } = _ => { };

    /// <summary>Gets the name and the bytes of each request, and whether more came of it than a refusal.</summary>
    public Action<string, string, bool> Answered { get; init; } = (_, _, _) => { };
}
