/*
 * Keeps the own character's quest, hunt missions and achievement rows in step with the server.
 * handleTaskGet builds the whole quest, after which handleTaskNextStep and handleTaskUpdate change
 * that same QuestTask and do nothing if there is none. Hunts are found again by their kind,
 * achievements by their row index. Quest targets are kept apart from the task, in static arrays of
 * GameScreen with one element per step.
 */
namespace Vorlan;

/// <summary>The quest, the hunts and the achievements of the own character.</summary>
public partial class Controller
{
    private void handleTaskGet(Message msg)
    {
        const short notGiven = -1;
        DataReader reader = msg.reader;
        short taskId = reader.readShort();
        int stepIndex = reader.readByte();
        string name = Util.filterText(reader.readUTF());
        string detail = Util.filterText(reader.readUTF());
        // A step takes at least 7 bytes: two empty texts of 2 bytes each, a byte for the NPC and a
        // short for the map.
        int steps = reader.checkedCount(reader.readByte(), 7);
        string?[] stepNames = new string?[steps];
        string?[] stepTexts = new string?[steps];
        int[] targetNpcs = new int[steps];
        int[] targetMaps = new int[steps];
        for (int i = 0; i < steps; i++)
        {
            string stepName = Util.filterText(reader.readUTF());
            targetNpcs[i] = reader.readByte();
            targetMaps[i] = reader.readShort();
            string stepText = Util.filterText(reader.readUTF());
            // A step without a name keeps null for name and text, but its targets are already
            // stored, so one index fits all four arrays.
            if (stepName == "") continue;
            stepNames[i] = stepName;
            stepTexts[i] = stepText;
        }
        // The counts at the end may be cut short. With 3 steps and 4 bytes left, doneCount and the
        // first step count are read, and the other two become -1.
        short doneCount = readOptionalShort(reader, notGiven);
        short[] stepCounts = new short[steps];
        for (int i = 0; i < steps; i++) stepCounts[i] = readOptionalShort(reader, notGiven);

        var me = Char.myChar();
        GameScreen.questTargetNpcs = targetNpcs;
        GameScreen.questTargetMaps = targetMaps;
        me.currentTask = new QuestTask(taskId, stepIndex, name, detail, stepNames, stepCounts, doneCount, stepTexts);
        if (me.npcFocus != null) Npc.clearAllTaskMarks();
        // Comes last because the new task and its targets have to be in place before the text is
        // updated.
        Char.updateTaskText(false);
    }

    private static short readOptionalShort(DataReader reader, short missing)
        => reader.available() >= 2 ? reader.readShort() : missing;

    private void handleTaskNextStep(Message msg)
    {
        QuestTask? task = Char.myChar().currentTask;
        if (task == null) return;
        task.stepIndex++;
        task.doneCount = 0;
        Npc.clearAllTaskMarks();
        Char.updateTaskText(true);
    }

    private void handleTaskUpdate(Message msg)
    {
        DataReader reader = msg.reader;
        short doneCount = reader.readShort();
        var me = Char.myChar();
        // Two shorts need 4 bytes. With fewer left no place was sent, and the old waypoint stays.
        bool hasPlace = reader.available() >= 4;
        (short x, short y) = hasPlace ? (reader.readShort(), reader.readShort()) : default;

        // The check stands after the reads, so the message is read to the same point whether or
        // not there is a quest.
        if (me.currentTask == null) return;
        me.currentTask.doneCount = doneCount;
        if (me.npcFocus != null) Npc.clearAllTaskMarks();
        if (hasPlace) (me.waypointX, me.waypointY) = (x, y);
    }

    private void handleAddHuntMission(Message msg)
    {
        DataReader reader = msg.reader;
        sbyte kind = reader.readByte();
        short doneCount = reader.readShort();
        short needCount = reader.readShort();
        reader.readUTF(); // name
        string description = reader.readUTF();
        sbyte mobTemplateId = reader.readByte();
        // This byte and the name above are read only to get past them; neither goes into the
        // mission.
        reader.readByte();
        Char.myChar().huntMissions.addElement(new HuntMission(kind, doneCount, needCount, description, mobTemplateId));
    }

    private void handleHuntProgress(Message msg)
    {
        sbyte kind = msg.reader.readByte();
        short doneCount = msg.reader.readShort();
        // Takes the first mission of this kind; progress for an unknown kind is ignored.
        HuntMission? mission = Char.myChar().huntMissions.items.Find(mission => mission.kind == kind);
        if (mission != null) mission.doneCount = doneCount;
    }

    private void handleAchievements(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: readAchievements(msg.reader); break;
            case 1: receiveReward(msg.reader.readUnsignedByte()); break;
        }
    }

    private static void readAchievements(DataReader reader)
    {
        int count = reader.readByte();
        // Closed before the count is checked, so an empty answer also ends the waiting. It then
        // leaves the old rows and the panel untouched.
        GameView.endWaitDialog();
        if (count < 1) return;
        var rows = new RewardTask[reader.checkedCount(count, 8)];
        // Titles are numbered from 1: i + 1 is added as a number before the text is joined, so the
        // first row starts with "1. ".
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i] = new RewardTask
            {
                title = i + 1 + ". " + reader.readUTF(),
                detail = reader.readUTF(),
                reward = reader.readShort(),
                isDone = reader.readBoolean(),
                isRewarded = reader.readBoolean(),
            };
        }
        Char.myChar().rewardTasks = rows;
        GameView.panel.openAchievementList();
        GameView.panel.show();
    }

    private static void receiveReward(int index)
    {
        RewardTask[] rows = Char.myChar().rewardTasks;
        // The index comes from an unsigned byte and can't be negative, so only the upper end needs
        // a check.
        if (index < rows.Length) rows[index].isRewarded = true;
    }
}
