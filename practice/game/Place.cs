namespace Vorlan.Practice;

/// <summary>A monster at its place on a map.</summary>
public sealed class Monster(int index, PlacedMonster placed, MonsterTemplate template)
{
    public int Index { get; } = index;
    public PlacedMonster Placed { get; } = placed;
    public MonsterTemplate Template { get; } = template;
    public long Hp { get; set; } = template.Hp;
    public bool IsAlive => Hp > 0;

    /// <summary>Whom it hits back, and when next.</summary>
    public Player? Target { get; set; }
    public long NextAttack { get; set; }
    public long AwakeAgain { get; set; }

    /// <summary>It doesn't wake up by itself any more.</summary>
    public void Sleep() => (Hp, Target, AwakeAgain) = (0, null, long.MaxValue);
}

/// <summary>Something lying on a map.</summary>
public sealed record Thing(int Id, int Template, int Quantity, int X, int Y, int Owner)
{
    /// <summary>Anybody may take it.</summary>
    public const int Nobody = -1;

    /// <summary>What somebody threw away, with all that had made it better.</summary>
    public ItemStack? Stack { get; init; }
}

/// <summary>One of the other players, who strolls about.</summary>
public sealed class Stroller(int id, Companion person)
{
    public const int MostHp = 1000;

    public int Id { get; } = id;
    public Companion Person { get; } = person;
    public int X { get; set; } = person.X;
    public int Y { get; set; } = person.Y;
    public long NextStep { get; set; }
    /// <summary>It stays a while with somebody who has come up.</summary>
    public bool Lingers { get; set; }
    public long NextWord { get; set; }

    /// <summary>Whom it fights, and when it hits next.</summary>
    public Player? Opponent { get; set; }
    public long Hp { get; set; } = MostHp;
    public long NextBlow { get; set; }
    /// <summary>After a fight a late blow begins no new one.</summary>
    public long RestsUntil { get; set; }
}

/// <summary>One zone of a map with everybody in it.</summary>
public sealed class Place(MapTemplate map, int zone)
{
    public const int Zones = 5;

    public MapTemplate Map { get; } = map;
    public int Zone { get; } = zone;
    public List<Player> Players { get; } = [];
    public List<Monster> Monsters { get; } = [];
    public List<Thing> Things { get; } = [];
    public List<Stroller> Strollers { get; } = [];

    private int lastThing;

    public int NextThingId() => lastThing = lastThing % 30000 + 1;

    /// <summary>Sends to everybody who sees the map, but not to one of them.</summary>
    public void Tell(Packet packet, Player? except = null)
    {
        foreach (var player in Players)
        {
            if (player != except && player.SeesMap) player.Send(packet);
        }
    }
}
