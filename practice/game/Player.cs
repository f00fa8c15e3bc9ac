namespace Vorlan.Practice;

/// <summary>How far a player has come since the connect. Each request has a stage from which on it may come.</summary>
public enum Stage
{
    Connected,
    Accepted,
    Creating,
    Playing,
}

/// <summary>How somebody comes to a map; the numbers are the client's.</summary>
public enum Arrival
{
    OnFoot = 0,
    ByShip = 1,
    OutOfNowhere = 2,
}

/// <summary>A connected player.</summary>
public sealed class Player(Link link)
{
    public Link Link { get; } = link;
    public Language Language => Link.Language;
    public Stage Stage { get; set; }
    public int Zoom { get; set; } = 2;
    public string Account { get; private set; } = "";
    public int Id { get; set; }

    private Character? character;

    /// <summary>The character; only for players who have one.</summary>
    public Character Character
    {
        get => character ?? throw new UnfitRequestException("there is no character yet");
        set => character = value;
    }

    public bool HasCharacter => character != null;

    /// <summary>The player has logged in more than once over this link.</summary>
    public bool HasReturned { get; private set; }

    /// <summary>Goes back to the time before the game; only another account loses the character.</summary>
    public void LogIn(string account)
    {
        HasReturned = Stage != Stage.Connected;
        if (Account != account) character = null;
        Account = account;
        Stage = Stage.Accepted;
        (Trade, Hunt, HasStoodOnMap) = (null, null, false);
        Menus.Clear();
    }

    public Place? Place { get; set; }
    /// <summary>What puts the player back as before when the map is left. Each stay on a map has a list of its own.</summary>
    public List<Action> Endings { get; set; } = [];
    public Point At { get; set; }
    public Arrival Arrival { get; set; }

    /// <summary>The map was announced and its screen is open.</summary>
    public bool SeesMap { get; set; }
    /// <summary>Some map has opened since the login.</summary>
    public bool HasStoodOnMap { get; set; }
    public bool IsDead => Character.Hp <= 0;

    /// <summary>Whom the player spoke to last: answers to menus may leave the person out.</summary>
    public int? Person { get; set; }
    /// <summary>What the entries of each person's menu do: on a slow line one is answered when the next is asked for already.</summary>
    public Dictionary<int, IReadOnlyList<Action>> Menus { get; } = [];
    public Dictionary<int, long> SkillUses { get; } = [];
    public bool DrinksTea { get; set; }
    /// <summary>HP of the own monster; 0 without one.</summary>
    public long PetHp { get; set; }
    public long LastFight { get; set; }
    public long LastHurt { get; set; }
    public long NextRecovery { get; set; }
    /// <summary>When the client last heard of HP and KI while the player rested.</summary>
    public long ToldAt { get; set; }
    public int ShopKind { get; set; }
    /// <summary>The page that each tab of the market shows.</summary>
    public int[] MarketPages { get; } = new int[World.OwnGoodsTab + 1];
    public Trade? Trade { get; set; }
    /// <summary>A duel, a practice fight or peace.</summary>
    public int FightMode { get; set; }
    /// <summary>The other player in a duel or a practice fight.</summary>
    public Player? Opponent { get; set; }

    /// <summary>The monster to hunt and how many are beaten.</summary>
    public (int Monster, int Count)? Hunt { get; set; }
    public int RaceCurrency { get; set; }
    public bool IsOnVoyage { get; set; }
    /// <summary>Keys that the picture check still waits for.</summary>
    public string WantedKeys { get; set; } = "";

    /// <summary>Messages so far. Notices don't count: most of them say why nothing happens.</summary>
    public int Answers { get; private set; }

    public void Send(Packet packet)
    {
        Answers++;
        Link.Send(packet);
    }

    /// <summary>A line beside the player.</summary>
    public void Notice(Text text) => Link.Send(new Packet(NOTICE).Text(text.In(Language)));
}
