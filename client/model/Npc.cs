namespace Vorlan;

public class Npc : Char
{
    public static NpcTemplate[] templates = [];
    public static readonly int[] CLASS_MASTERS = [-1, 9, 9, 10, 10, 11, 11];
    public static bool collapseActive;
    public static int collapseTicks;
    public NpcTemplate? template;
    public int npcId;
    public int mapItemId;
    public int stateIndex;
    public int[]? stateImages;
    public int countdownSeconds;
    public long countdownStart;
    public long countdownNow;
    public int taskMarkLift;
    public Npc(int npcId, int status, int x, int y, int templateIndex, int avatarImageId) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void paintOverlay(Graphics g) => throw new NotImplementedException();
    public void setTimedStatus(int state, int seconds) => throw new NotImplementedException();
    public static void clearAllTaskMarks() => throw new NotImplementedException();
}
