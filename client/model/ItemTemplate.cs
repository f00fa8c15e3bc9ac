namespace Vorlan;

/// <summary>What all items of one kind have in common.</summary>
public class ItemTemplate
{
    public short id;

    /// <summary>0 to 5, 11, 23, 32 and 35 are worn; the others are used, traded or collected.</summary>
    public sbyte type;

    /// <summary>0 to 2: only this race can wear it; 3: everybody.</summary>
    public sbyte raceRestriction;

    public string name;
    public string description;
    public sbyte level;
    public short iconId;

    /// <summary>Part of the look that the item puts on.</summary>
    public short part;

    public bool isStackable;

    /// <summary>A healing bean.</summary>
    public bool isBean => type == 6;

    public int requiredPower;

    public ItemTemplate(int id, int type, int raceRestriction, string name, string description, int level, int requiredPower, int iconId, int part, bool isStackable)
    {
        this.id = (short)id;
        this.type = (sbyte)type;
        this.raceRestriction = (sbyte)raceRestriction;
        this.name = Util.filterText(name);
        this.description = Util.filterText(description);
        this.level = (sbyte)level;
        this.requiredPower = requiredPower;
        this.iconId = (short)iconId;
        this.part = (short)part;
        this.isStackable = isStackable;
    }
}

/// <summary>All item templates by id.</summary>
public static class ItemTemplates
{
    private static readonly ObjectTable<int, ItemTemplate> table = new();

    /// <summary>Stores a template, in place of one with the same id.</summary>
    public static void add(ItemTemplate template) => table.put(template.id, template);

    public static ItemTemplate? get(int id) => table.get(id);

    public static void clear() => table.clear();

    public static int size() => table.size();
}
