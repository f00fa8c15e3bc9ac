namespace Vorlan;

public class ItemTemplate
{
    public short id;
    public sbyte type;
    public sbyte raceRestriction;
    public string name;
    public string[]? subNames;
    public string description;
    public sbyte level;
    public short iconId;
    public short part;
    public bool isStackable;
    public int w;
    public int h;
    public int requiredPower;
    public ItemTemplate(int id, int type, int raceRestriction, string name, string description, int level, int requiredPower, int iconId, int part, bool isStackable) => throw new NotImplementedException();
}

public static class ItemTemplates
{
    public static void add(ItemTemplate template) => throw new NotImplementedException();
    public static ItemTemplate? get(int id) => throw new NotImplementedException();
    public static void clear() => throw new NotImplementedException();
    public static int size() => throw new NotImplementedException();
}
