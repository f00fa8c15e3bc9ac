namespace Vorlan;

/// <summary>A row of the list of friends or enemies.</summary>
public class KnownPlayer(Char player, string text, bool online)
{
    /// <summary>Name and looks; the player need not be on the map.</summary>
    public readonly Char player = player;

    /// <summary>What stands below the name.</summary>
    public readonly string text = text;

    public bool online = online;
}
