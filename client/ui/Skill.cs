/*
 * Carries the values of one skill in public fields, such as level, cooldown, range and mana use,
 * and holds a shared table of skills keyed by a short id.
 */
namespace Vorlan;

public class Skill
{
    /// <summary>
    /// Null until the creator of the skill sets it, despite the type, so set it before anything
    /// reads it.
    /// </summary>
    public SkillTemplate template = null!;
    public short skillId;
    public int level;
    public long powerRequired;
    public int coolDown;
    public long lastUseTime;
    public int rangeX;
    public int rangeY;
    public int maxTargets;
    public int manaUse;
    public bool isCoolingDown;
    public short effectValue;
    public string moreInfo = "";
    public short extraValue;
    public void paint(int x, int y, Graphics g) => throw new NotImplementedException();
}

public static class SkillRegistry
{
    public static readonly ObjectTable<short, Skill> skills = new();
    public static void add(Skill skill) => throw new NotImplementedException();
    public static Skill? find(short id) => throw new NotImplementedException();
}
