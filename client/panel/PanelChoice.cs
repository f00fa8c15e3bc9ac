namespace Vorlan;

/// <summary>The item that a question of the server is about.</summary>
public class PanelChoice
{
    /// <summary>Index of the item in its place.</summary>
    public int id;

    /// <summary>The item's place, when the question is about using it.</summary>
    public int value;

    /// <summary>The question's flag; when it is about selling, the item's place.</summary>
    public int kind;

    /// <summary>What lay there when the question came; null when the client doesn't know.</summary>
    public Item? item;
}
