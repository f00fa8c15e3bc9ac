namespace Vorlan;

/// <summary>Finds who is on the map and what the quest asks for, and answers small questions.</summary>
public partial class GameScreen
{
    public static Char? findCharById(int charId)
    {
        foreach (Char other in chars.items)
        {
            if (other.charId == charId) return other;
        }
        return null;
    }

    public static Mob? findMobById(int mobId)
    {
        foreach (Mob mob in mobs.items)
        {
            if (mob.mobId == mobId) return mob;
        }
        return null;
    }

    public static Mob? getMobAt(int index) => mobs.elementAt(index);

    public static Npc? findNpcByTemplate(int templateId)
    {
        foreach (Npc npc in npcs.items)
        {
            if (npc.template != null && npc.template.id == templateId) return npc;
        }
        return null;
    }

    /// <summary>Template id of the NPC that the current quest step asks for, -1 without a quest.</summary>
    public static int getQuestTargetNpc()
    {
        QuestTask? task = Char.myChar().currentTask;
        if (task == null) return -1;
        return (uint)task.stepIndex < (uint)questTargetNpcs.Length ? (sbyte)questTargetNpcs[task.stepIndex] : 0;
    }

    /// <summary>Map that the current quest step leads to, -1 for none.</summary>
    public static int getQuestTargetMap()
    {
        QuestTask? task = Char.myChar().currentTask;
        return task != null && (uint)task.stepIndex < (uint)questTargetMaps.Length ? questTargetMaps[task.stepIndex] : -1;
    }

    public static Npc? findQuestTargetNpc() => findNpcByTemplate(getQuestTargetNpc());

    public static bool isBagFull()
    {
        Item?[] bag = Char.myChar().bagItems;
        for (int slot = bag.Length - 1; slot >= 0; slot--)
        {
            if (bag[slot] == null) return false;
        }
        return true;
    }

    public bool isMapIdAbove62() => MapTiles.mapId > 62;

    public bool isMapId53To62() => MapTiles.mapId is >= 53 and <= 62;
}
