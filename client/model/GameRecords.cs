namespace Vorlan;

/// <summary>A point to walk to and the way to get there.</summary>
public class MovePoint
{
    public int x;
    public int y;

    /// <summary>Horizontal sign: -1, 0 or 1.</summary>
    public int dir;

    /// <summary>1 stand, 2 run, 3 rise, 4 fall.</summary>
    public int kind;

    public MovePoint(int x, int y)
    {
        this.x = x;
        this.y = y;
    }

    public MovePoint(int x, int y, int kind, int dir) : this(x, y)
    {
        this.kind = kind;
        this.dir = dir;
    }
}

/// <summary>A point that a dart has left behind.</summary>
public struct TrailPoint(int x, int y)
{
    public readonly int x = x;
    public readonly int y = y;

    /// <summary>Ticks since the dart was there; picks the images.</summary>
    public int age;
}

/// <summary>A target of the skill that a character is using.</summary>
public class TargetRecord
{
    /// <summary>Piece of the hit effect that is shown.</summary>
    public int frameIndex;

    public Mob? mob;
    public Char? character;

    /// <summary>The hit effect; set by whoever makes the record.</summary>
    public EffectFrames effect = null!;

    /// <summary>The hit has been applied.</summary>
    public bool applied;

    public int currentImageId() => effect.pieces[frameIndex].imageId;
}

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

    public static bool contains(int id) => findById(id) != null;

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

/// <summary>The score of a battle between two sides.</summary>
public class BattlefieldInfo
{
    /// <summary>The kind of event; kind 0 shows lives, the others scores.</summary>
    public int eventType;

    /// <summary>Score that fills a bar; at least 1.</summary>
    public int maxScore;

    public int leftScore;
    public int rightScore;

    /// <summary>4 draws the second bar picture, everything else the first.</summary>
    public int leftStyle = 4;

    public int rightStyle = 6;

    /// <summary>Life marks of each side.</summary>
    public int lifeCount = 1;

    /// <summary>Life marks that are lit.</summary>
    public int leftCount;

    public int rightCount;
    public string leftName;
    public string rightName;

    /// <summary>The bar is shown on this map only.</summary>
    public short mapId;

    public short countdownSeconds;

    /// <summary>Milliseconds; the countdown runs from here.</summary>
    public long countdownStart;

    public BattlefieldInfo(int eventType, int mapId, string leftName, string rightName, int maxScore, int countdownSeconds)
    {
        this.mapId = (short)mapId;
        this.leftName = leftName;
        this.rightName = rightName;
        this.maxScore = Math.Max(maxScore, 1);
        setCountdown(eventType, countdownSeconds);
    }

    public void setScores(int eventType, int leftScore, int rightScore)
    {
        this.eventType = eventType;
        this.leftScore = leftScore;
        this.rightScore = rightScore;
    }

    public void setSideCounts(int eventType, int leftCount, int rightCount)
    {
        this.eventType = eventType;
        this.leftCount = leftCount;
        this.rightCount = rightCount;
    }

    public void setCountdown(int eventType, int seconds)
    {
        this.eventType = eventType;
        countdownSeconds = (short)seconds;
        countdownStart = GameView.timeNow;
    }
}

/// <summary>The quest that the own character is on.</summary>
public class QuestTask
{
    private const int panelMargin = 20;

    public short taskId;

    /// <summary>The current step.</summary>
    public int stepIndex;

    /// <summary>The count to reach in each step, -1 for a step without one.</summary>
    public short[] stepCounts;

    /// <summary>Name and detail, wrapped for the panel.</summary>
    public string[] nameLines;

    public string[] detailLines;
    public string?[] stepNames;

    /// <summary>One text a step, shown while the step is the current one.</summary>
    public string?[] contents;

    /// <summary>Count reached in the current step.</summary>
    public short doneCount;

    public QuestTask(int taskId, int stepIndex, string name, string detail, string?[] stepNames, short[] stepCounts, int doneCount, string?[] contents)
    {
        this.taskId = (short)taskId;
        this.stepIndex = stepIndex;
        nameLines = wrap(GameFont.tahoma7Grey, name);
        detailLines = wrap(GameFont.tahoma7Green2, detail);
        this.stepNames = stepNames;
        this.stepCounts = stepCounts;
        this.doneCount = (short)doneCount;
        this.contents = contents;
    }

    private static string[] wrap(GameFont font, string text) =>
        text.Length == 0 ? [] : font.splitToLines(text, GamePanel.panelWidth - panelMargin);
}

/// <summary>A mission to kill a number of monsters of one kind.</summary>
public class HuntMission
{
    /// <summary>0 an ordinary monster, else a boss.</summary>
    public int kind;

    public int doneCount;
    public short needCount;
    public string name;
    public string description;
    public int mobTemplateId;

    /// <summary>A further byte of the server's message, kept.</summary>
    public int value;

    public HuntMission(int kind, int doneCount, int needCount, string name, string description, int mobTemplateId, int value)
    {
        this.kind = kind;
        this.doneCount = doneCount;
        this.needCount = (short)needCount;
        this.name = name;
        this.description = description;
        this.mobTemplateId = mobTemplateId;
        this.value = value;
    }
}

/// <summary>A task that is rewarded with rubies.</summary>
public class RewardTask
{
    public string title = "";
    public string detail = "";
    public int reward;
    public bool isDone;
    public bool isRewarded;
}

/// <summary>An entry of the panel's list of notifications.</summary>
public class NotificationRecord
{
    public string title = "";
    public string text = "";
    public short id;
    public bool isRead;
}

/// <summary>A clan: the own one, or one that a search found.</summary>
public class ClanRecord
{
    public int id;
    public int emblemId;

    /// <summary>The icon with that id, once it has been looked up.</summary>
    public BagRecord? emblem;
    public string name = "";
    public string slogan = "";

    /// <summary>Seconds since 1970.</summary>
    public int foundedAt;

    /// <summary>The clan's points as the server writes them.</summary>
    public string points = "";

    public int memberCount;
    public int maxMembers = 50;
    public string leaderName = "";
    public int level;
    public int capsules;
}

/// <summary>A row of the list of friends or enemies.</summary>
public class KnownPlayer(Char player, string text, bool online)
{
    /// <summary>Name and looks; the player need not be on the map.</summary>
    public readonly Char player = player;

    /// <summary>What stands below the name.</summary>
    public readonly string text = text;

    public bool online = online;
}

/// <summary>A row of a ranking list.</summary>
public class PlayerListEntry
{
    public int headPartId;

    /// <summary>Small image of the player; -1: the head part is drawn instead.</summary>
    public int avatarId = -1;

    public short body;
    public short leg;
    public string name = "";
    public string text = "";
    public int playerId;
    public int rank;
    public string note = "";

    /// <summary>Badge 0 is shown behind the name.</summary>
    public bool hasBadge;
}

/// <summary>The image that marks the characters of a flag.</summary>
public class FlagImage
{
    public sbyte flag;
    public int imageId;

    public FlagImage(int flag, int imageId)
    {
        this.flag = (sbyte)flag;
        this.imageId = imageId;
    }
}

/// <summary>An invitation into a clan, kept by the question that asks about it.</summary>
public class ClanInvitation
{
    public int clanId;

    /// <summary>Sent back with the answer.</summary>
    public int inviteCode;
}

/// <summary>The item that a question of the server is about.</summary>
public class PanelChoice
{
    /// <summary>Index of the item in its place.</summary>
    public int id;

    /// <summary>The item's place, when the question is about using it.</summary>
    public int value;

    /// <summary>The question's flag; when it is about selling, the item's place.</summary>
    public int kind;
}

/// <summary>A rectangle of an image sheet, in logical pixels.</summary>
public class ImageRegion
{
    public int id;
    public int srcX;
    public int srcY;
    public int w;
    public int h;
}

/// <summary>One frame of effect data: three lists with an entry for each piece.</summary>
public class FramePieces
{
    public short[] dx = [];
    public short[] dy = [];

    /// <summary>Ids of the regions that are drawn.</summary>
    public sbyte[] regionIndex = [];
}

/// <summary>Common anchors, and the colours behind the scenery.</summary>
public static class StaticTables
{
    public const int TOP_HCENTER = Graphics.TOP | Graphics.HCENTER;
    public const int TOP_LEFT = Graphics.TOP | Graphics.LEFT;
    public const int TOP_RIGHT = Graphics.TOP | Graphics.RIGHT;
    public const int BOTTOM_HCENTER = Graphics.BOTTOM | Graphics.HCENTER;
    public const int BOTTOM_LEFT = Graphics.BOTTOM | Graphics.LEFT;
    public const int BOTTOM_RIGHT = Graphics.BOTTOM | Graphics.RIGHT;
    public const int CENTER = Graphics.VCENTER | Graphics.HCENTER;
    public const int VCENTER_LEFT = Graphics.VCENTER | Graphics.LEFT;

    /// <summary>Fill colours by background type.</summary>
    public static readonly int[] backgroundColors =
    [
        0x18B0F8, 0x1D92B6, 0x00A9E0, 0xF8F870, 0x18D89C, 0x31E8F7, 0x369493, 0x6ACEAD, 0xDEB06B,
        0x82A7B8, 0xF48B8C, 0x101010, 0xD4E6EB, 0xE8F8F8, 0x18D89C, 0x282848, 0x3E3E3E,
    ];
}
