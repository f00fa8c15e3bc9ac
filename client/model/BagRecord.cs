namespace Vorlan;

/// <summary>The frames of something worn on the back, or a clan emblem with its price.</summary>
public class BagRecord
{
    /// <summary>The clan emblems.</summary>
    public static readonly ObjectList<BagRecord> requested = new();

    /// <summary>The things worn on the back, by their id as decimal text.</summary>
    public static readonly ObjectTable<string, BagRecord> byKey = new();

    public int id;
    public string name = "";

    /// <summary>Small-image ids; null until the server has sent them.</summary>
    public short[]? frames;

    /// <summary>0 when it has no price in gold.</summary>
    public int goldPrice;

    /// <summary>0 when it has no price in gems.</summary>
    public int gemPrice;

    /// <summary>The first emblem with this id, or null.</summary>
    public static BagRecord? findById(int id)
    {
        for (int i = 0; i < requested.size(); i++)
        {
            BagRecord emblem = requested.elementAt(i)!;
            if (emblem.id == id) return emblem;
        }
        return null;
    }

    /// <summary>Adds an emblem and asks the server for its frames.</summary>
    public static void add(BagRecord emblem)
    {
        RequestService.getInstance().requestPart((sbyte)emblem.id);
        requested.addElement(emblem);
    }

    /// <summary>Forgets what is worn on backs and never got its frames, so that it is asked for again.</summary>
    public static void dropEmpty()
    {
        foreach ((string key, BagRecord worn) in byKey.entries)
        {
            if (worn.frames == null) byKey.remove(key);
        }
    }
}
