namespace Vorlan;

public class MovePoint
{
    public int x;
    public int y;
    public int dir;
    public int vx;
    public int vy;
    public int kind;
    public MovePoint(int x, int y, int kind, int dir) => throw new NotImplementedException();
    public MovePoint(int x, int y) => throw new NotImplementedException();
}

public class TrailPoint
{
    public int age;
    public int x;
    public int y;
    public TrailPoint(int x, int y) => throw new NotImplementedException();
}

public class TargetRecord
{
    public int frameIndex;
    public Mob? mob;
    public Char? character;
    public EffectFrames effect = null!;
    public bool applied;
    public int currentImageId() => throw new NotImplementedException();
}

public class BagRecord
{
    public static readonly ObjectList<BagRecord> requested = new();
    public static readonly ObjectTable<string, BagRecord> byKey = new();
    public int id;
    public string name = "";
    public short[]? frames;
    public int goldPrice;
    public int gemPrice;
    public static bool contains(int id) => throw new NotImplementedException();
    public static BagRecord? findById(int id) => throw new NotImplementedException();
    public static void add(BagRecord r) => throw new NotImplementedException();
}

public class BattlefieldInfo
{
    public int eventType;
    public int maxScore;
    public int leftScore;
    public int rightScore;
    public int leftStyle = 4;
    public int rightStyle = 6;
    public int lifeCount = 1;
    public int leftCount;
    public int rightCount;
    public string leftName;
    public string rightName;
    public short mapId;
    public short countdownSeconds;
    public short extraShort;
    public short extraFlag = 1;
    public byte extraByte;
    public long countdownStart;
    public readonly ObjectList<object> infoLines = new();
    public BattlefieldInfo(int eventType, int mapId, string leftName, string rightName, int maxScore, int countdownSeconds) => throw new NotImplementedException();
    public void setScores(int eventType, int leftScore, int rightScore) => throw new NotImplementedException();
    public void setSideCounts(int eventType, int leftCount, int rightCount) => throw new NotImplementedException();
    public void setCountdown(int eventType, int seconds) => throw new NotImplementedException();
}

public class QuestTask
{
    public int stepIndex;
    public int spare;
    public short[] stepCounts;
    public short taskId;
    public string[] nameLines;
    public string[] detailLines;
    public string?[] stepNames;
    public string?[] contents;
    public short doneCount;
    public QuestTask(int taskId, int stepIndex, string name, string detail, string?[] stepNames, short[] stepCounts, int doneCount, string?[] contents) => throw new NotImplementedException();
}

public class HuntMission
{
    public int kind;
    public int doneCount;
    public short needCount;
    public string name;
    public string description;
    public int mobTemplateId;
    public int value;
    public HuntMission(int kind, int doneCount, int needCount, string name, string description, int mobTemplateId, int value) => throw new NotImplementedException();
}

public class RewardTask
{
    public string title = "";
    public string detail = "";
    public int reward;
    public bool isDone;
    public bool isRewarded;
}

public class NotificationRecord
{
    public string title = "";
    public string text = "";
    public short id;
    public bool isRead;
}

public class ClanRecord
{
    public int id;
    public int emblemId;
    public string name = "";
    public string slogan = "";
    public int foundedAt;
    public string points = "";
    public int memberCount;
    public int maxMembers = 50;
    public int spare;
    public string leaderName = "";
    public int level;
    public int capsules;
}

public class PlayerListEntry
{
    public int headPartId;
    public int avatarId = -1;
    public short body;
    public short leg;
    public string name = "";
    public string text = "";
    public int playerId;
    public int rank;
    public string note = "";
    public bool hasBadge;
}

public class FlagImage
{
    public sbyte flag;
    public int imageId;
    public FlagImage(int flag, int imageId) => throw new NotImplementedException();
}

public class ClanInvitation
{
    public int clanId;
    public int inviteCode;
}

public class PanelChoice
{
    public int id;
    public int value;
    public int kind;
    public int valueC;
    public int valueD;
    public Image? image;
}

public class ImageRegion
{
    public int id;
    public int x;
    public int y;
    public int srcX;
    public int srcY;
    public int w;
    public int h;
}

public class FramePieces
{
    public short[] dx = [];
    public short[] dy = [];
    public sbyte[] regionIndex = [];
}

public static class StaticTables
{
    public const int TOP_HCENTER = 17;
    public const int TOP_LEFT = 20;
    public const int TOP_RIGHT = 24;
    public const int BOTTOM_HCENTER = 33;
    public const int BOTTOM_LEFT = 36;
    public const int BOTTOM_RIGHT = 40;
    public const int CENTER = 3;
    public const int VCENTER_LEFT = 6;
    public static readonly int[] backgroundColors = [];
}
