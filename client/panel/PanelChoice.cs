namespace Vorlan;

/// <summary>The item that a question of the server is about.</summary>
public class PanelChoice
{
    /// <summary>Index of the item in its place.</summary>
    public int id;

    /// <summary>One of <see cref="ItemPlace"/>.</summary>
    public int place;

    /// <summary>The flag of a question about using it.</summary>
    public int kind;

    /// <summary>What lay there when the question came; null when the client doesn't know.</summary>
    public Item? item;
}
