namespace Vorlan;

/// <summary>
/// Somebody or something on the map that the player talks to. Most are figures like characters; a few are pictures.
/// </summary>
public partial class Npc : Char
{
    private const int post = 3;

    /// <summary>Has no picture of its own, like the bean tree.</summary>
    private const int invisible = 4;

    private const int zonePost = 6;
    private const int tall1 = 23;
    private const int tall2 = 42;
    private const int lowMark = 47;

    /// <summary>Shows one of several states with a countdown, and can collapse.</summary>
    private const int collapsingStates = 50;

    /// <summary>Shows one of several states with a countdown.</summary>
    private const int stateCount = 51;

    /// <summary>The map where everybody turns to the player.</summary>
    private const int showMap = 51;

    private const int collapseShakeTick = 100;
    private const int collapseEndTick = 110;

    // Places of the quest marks in the effect table.
    private const int markClassOffer = 57;
    private const int markClassDone = 62;
    private const int markQuest = 98;

    /// <summary>All kinds of NPCs by id.</summary>
    public static NpcTemplate[] templates = [];

    /// <summary>The template of the master of each class.</summary>
    public static readonly int[] CLASS_MASTERS = [-1, 9, 9, 10, 10, 11, 11];

    /// <summary>The picture that can collapse is doing so.</summary>
    public static ref bool collapseActive => ref MapState.now.collapseActive;

    public static ref int collapseTicks => ref MapState.now.collapseTicks;

    /// <summary>Null for speakers that stand nowhere.</summary>
    public NpcTemplate? template;

    /// <summary>The thing on the map that it stands for, 0 without one.</summary>
    public int mapItemId;

    /// <summary>The state shown, and the small images of all states; null until the server sends them.</summary>
    public int stateIndex;

    public int[]? stateImages;
    public int countdownSeconds;

    /// <summary>Milliseconds; the last step of the countdown.</summary>
    public long countdownStart;

    public Npc(int npcId, int status, int x, int y, int templateIndex, int avatarImageId)
    {
        this.avatarImageId = avatarImageId;
        cx = groundX = x;
        cy = groundY = y;
        actionStatus = status;
        trackGround = templateIndex != stateCount;
        if (npcId != -1 && templateIndex >= 0 && templateIndex < templates.Length) template = templates[templateIndex];
        if (templateIndex is tall1 or tall2) height = 45;
        if (templateIndex == stateCount) stateIndex = status;
    }

    /// <summary>Shows a state and how long it lasts.</summary>
    public void setTimedStatus(int state, int seconds)
    {
        stateIndex = state;
        countdownSeconds = seconds;
        countdownStart = SystemUtils.currentTimeMillis();
    }

    /// <summary>Lets every NPC look again whether it has a mark to show.</summary>
    public static void clearAllTaskMarks()
    {
        for (int i = 0; i < GameScreen.npcs.size(); i++)
        {
            Npc npc = GameScreen.npcs.elementAt(i)!;
            npc.effectFront = null;
            npc.effectFrontIndex = -1;
        }
    }

    public override void update()
    {
        if (template?.id == stateCount) updateCountdown();
        base.update();
        // The mark ends like any effect on a character; then it starts again.
        if (effectFront == null && template != null && myCharInstance != null) chooseTaskMark(template.id, myCharInstance);
        if (MapTiles.mapId == showMap && myCharInstance != null) faceAndDance(myCharInstance);
        if (collapseActive && template?.id == collapsingStates) updateCollapse();
    }

    private void updateCountdown()
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - countdownStart < 1000) return;
        countdownStart = now;
        if (countdownSeconds > 0) countdownSeconds--;
    }

    private void chooseTaskMark(int templateId, Char player)
    {
        QuestTask? task = player.currentTask;
        int classId = player.charClass?.id ?? 0;
        bool isMaster = player.taskId is 9 or 10 && classId >= 1 && classId < CLASS_MASTERS.Length && CLASS_MASTERS[classId] == templateId;
        if (isMaster)
        {
            if (task == null) showTaskMark(markClassOffer);
            else if (task.stepIndex + 1 == task.stepNames.Length) showTaskMark(markClassDone);
        }
        else if (task != null && GameScreen.getQuestTargetNpc() == templateId)
        {
            showTaskMark(markQuest);
        }
    }

    private void showTaskMark(int index)
    {
        if (index >= GameScreen.effectFrameTable.Length || GameScreen.effectFrameTable[index] is not { pieces.Length: > 0 } mark) return;
        effectFront = mark;
        effectFrontIndex = 0;
    }

    private void faceAndDance(Char player)
    {
        dir = player.cx < cx ? -1 : 1;
        if (template?.id % 2 == 0) frame = GameView.gameTick % 2;
    }

    private void updateCollapse()
    {
        collapseTicks++;
        if (GameView.gameTick % 3 == 0) addPuff(19, cx + Util.randomRange(-50, 50), cy);
        if (GameView.gameTick % 15 == 0) addPuff(18, cx + Util.randomRange(-5, 5), cy + Util.randomRange(-90, 0));
        if (collapseTicks == collapseShakeTick) GameScreen.getInstance().startScreenShake(cx);
        if (collapseTicks < collapseEndTick) return;
        collapseActive = false;
        collapseTicks = 0;
        template = template!.copy();
        template.id = invisible;
    }

    private static void addPuff(int id, int x, int y) => EffectRegistry.addEffect(new Effect(id, x, y, 2, 1, -1));
}
