namespace Vorlan.Practice;

/// <summary>Some of one item.</summary>
public sealed class ItemStack
{
    public required int Template { get; init; }
    public int Quantity { get; set; } = 1;
    public List<ItemOption> Options { get; init; } = [];

    public ItemStack Copy() => new() { Template = Template, Quantity = Quantity, Options = [.. Options] };

    public int Option(int id) => Options.Find(option => option.Id == id).Value;
}

/// <summary>What is kept of a player between runs.</summary>
public sealed class Character
{
    public const int BagSlots = 20;
    public const int BoxSlots = 20;
    public const int MostVitality = 100;

    /// <summary>By this number others know the character again; 0 before the first login.</summary>
    public int Id { get; set; }
    public required string Name { get; set; }
    public required int Race { get; init; }
    public required int Head { get; init; }

    public long BaseHp { get; set; } = 120;
    public long BaseKi { get; set; } = 100;
    public long BaseAttack { get; set; } = 12;
    public int BaseArmour { get; set; }
    public int BaseCritical { get; set; }
    public long Hp { get; set; } = 120;
    public long Ki { get; set; } = 100;
    public int Vitality { get; set; } = MostVitality;
    public long Power { get; set; }
    public long Potential { get; set; }
    public long Gold { get; set; } = 100;
    public int Gems { get; set; }
    public int LockedGems { get; set; }

    /// <summary>The known level of each skill, by skill id.</summary>
    public List<int> Skills { get; set; } = [];
    public int[] SkillKeys { get; set; } = [];
    /// <summary>The skill that strikes; -1 for the first one.</summary>
    public int ChosenSkill { get; set; } = -1;
    public ItemStack?[] Worn { get; set; } = new ItemStack?[ItemTemplate.SlotCount];
    public ItemStack?[] Bag { get; set; } = new ItemStack?[BagSlots];
    public ItemStack?[] Box { get; set; } = new ItemStack?[BoxSlots];
    public BagLock? Lock { get; set; }

    public Disciple? Disciple { get; set; }
    public int Ability { get; set; }
    /// <summary>The practice whistle was blown.</summary>
    public bool FightsAlone { get; set; }

    /// <summary>Ids; Bob and Cid are everybody's friends, and dan is their enemy.</summary>
    public List<int> Friends { get; set; } = [World.FirstStrollerId + 1, World.FirstStrollerId + 2];
    /// <summary>Friends who are players, as they looked when they were last seen.</summary>
    public List<Somebody> Acquaintances { get; set; } = [];
    public List<int> Enemies { get; set; } = [World.FirstStrollerId + 3];
    public HashSet<int> CardsInUse { get; set; } = [];
    public HashSet<int> RewardsTaken { get; set; } = [];
    /// <summary>Items that wait to be taken: a bean, tea, a kite.</summary>
    public List<int> Presents { get; set; } = [20, 211, 193];

    public int Quest { get; set; }
    public int QuestStep { get; set; }
    public int QuestCount { get; set; }

    public int Map { get; set; }
    public int X { get; set; }
    public int Y { get; set; }

    public int Beans { get; set; } = BeanTree.MostBeans;
    public DateTime BeansCounted { get; set; }
    public DateTime LastBun { get; set; }
}
