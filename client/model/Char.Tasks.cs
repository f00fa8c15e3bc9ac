namespace Vorlan;

// Quests and abilities, and the exits that a quest keeps shut.
public partial class Char
{
    private const int guideNpc = 5;

    public readonly ObjectList<HuntMission> huntMissions = new();
    public RewardTask[] rewardTasks = [];

    /// <summary>Texts and icons of special abilities, by tab.</summary>
    public string[][] abilityLists = [];

    public short[][] abilityIcons = [];

    /// <summary>The point to which the quest leads on this map; 0 none.</summary>
    public short waypointX;

    public short waypointY;

    /// <summary>Applies the own quest's step: its text, and what the player may see and do by now.</summary>
    public static void updateTaskText(bool showInTicker)
    {
        if (myChar().currentTask is not { } task) return;
        if (task.contents.Length > 0)
        {
            task.stepIndex = Math.Min(task.stepIndex, task.contents.Length - 1);
            showTaskText(task.contents[task.stepIndex], showInTicker);
        }

        var screen = GameScreen.getInstance();
        bool isTutorial = task.taskId == 0;
        myChar().canFly = task.taskId > 2;
        GameScreen.showSkillBar = !isTutorial;
        screen.left = isTutorial ? null : screen.menuCommand;
        screen.right = isTutorial && task.stepIndex < 5 ? null : screen.focusCommand;
        if (isTutorial) updateTutorial(task.stepIndex);

        GamePanel.mapImagesOn = task.taskId >= 0;
        GamePanel panel = GameView.panel;
        panel.mainTabCaptions = task.taskId < 12 ? TextTable.mainTabs : TextTable.mainTabsWithClan;
        if (task.taskId > 10) LocalStore.saveString("fake", "aa");
    }

    /// <summary>A text that starts with "#" is said by the guide, any other goes to the ticker.</summary>
    private static void showTaskText(string? text, bool showInTicker)
    {
        if (string.IsNullOrEmpty(text)) return;
        if (!text.StartsWith('#'))
        {
            if (showInTicker) GameScreen.mainTicker.addInfo(text);
            return;
        }
        if (GameView.currentScreen != GameScreen.getInstance()) return;
        int portrait = GameScreen.mainTicker.iconTable[myChar().race][2];
        Npc guide = new(guideNpc, 0, -100, -100, guideNpc, portrait) { charId = guideNpc };
        SpeechBubble.queueNpcBubble(TextUtils.replace(text, "#", ""), guide);
    }

    private static void updateTutorial(int step)
    {
        HintPointer.visitedTask2 = false;
        HintPointer.visitedTask3 = false;
        HintPointer.doneTask2 = false;
        if (step > 4) return;
        bool isHudShown = step == 4;
        GameScreen.tutorialHudState = isHudShown ? 1 : -1;
        BeanTree.labelShown = isHudShown;
    }

    /// <summary>Forgets the own quest with its items and marks.</summary>
    public void clearTaskAndNpcMarks()
    {
        const int taskItemType = 8;
        Char me = myChar();
        me.currentTask = null;
        for (int i = 0; i < me.bodyItems.Length; i++)
        {
            if (me.bodyItems[i]?.template.type == taskItemType) me.bodyItems[i] = null;
        }
        Npc.clearAllTaskMarks();
    }

    /// <summary>The exit under the character that asks before it is taken; null when there is none.</summary>
    public Waypoint? findWaypointHere() => findEnterWaypoint(false);

    /// <summary>The same for exits to maps that are played offline.</summary>
    public Waypoint? findOfflineWaypointHere() => findEnterWaypoint(true);

    private Waypoint? findEnterWaypoint(bool isOffline)
    {
        if (myChar().currentTask is { taskId: 0, stepIndex: < 6 }) return null;
        ObjectList<Waypoint> waypoints = MapTiles.waypoints;
        bool hasLabels = PopUp.popups.size() >= waypoints.size();
        for (int i = 0; i < waypoints.size(); i++)
        {
            if (hasLabels && !PopUp.popups.elementAt(i)!.isVisible) return null;
            Waypoint waypoint = waypoints.elementAt(i)!;
            if (waypoint.isEnter && waypoint.isOffline == isOffline && isInside(waypoint)) return waypoint;
        }
        return null;
    }
}
