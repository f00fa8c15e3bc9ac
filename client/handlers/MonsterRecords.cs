namespace Vorlan;

public partial class Controller
{
    // Bosses with a class of their own, by template id.
    private const int boss70 = 70;
    private const int boss71 = 71;
    private const int boss72 = 72;

    /// <summary>Reads one monster of a map; its place in the list is its id.</summary>
    private static Mob readMob(DataReader reader, int index)
    {
        reader.readBoolean(); // a mark that does nothing
        bool rooted = reader.readBoolean();
        reader.readBoolean(); // another one
        bool frozen = reader.readBoolean();
        bool rooted2 = reader.readBoolean();
        sbyte templateId = reader.readByte();
        sbyte extra = reader.readByte();
        long hp = reader.readLong();
        reader.readByte(); // level
        long maxHp = reader.readLong();
        short x = reader.readShort();
        short y = reader.readShort();
        sbyte status = reader.readByte();
        sbyte superLevel = reader.readByte();
        bool isBig = reader.readBoolean();

        if (templateId < 0 || templateId >= Mob.templates.Length)
        {
            DebugLog.warning("Monster template " + templateId + " is unknown");
            return new Mob { mobId = index, status = Mob.STATUS_GONE };
        }
        var mob = new Mob(index, rooted, frozen, rooted2, templateId, hp, maxHp, x, y, status, superLevel)
        {
            shadowX = x,
            shadowY = y,
            isBig = isBig,
        };
        if (Mob.templates[templateId].type != Mob.TYPE_STILL) spread(mob, index);
        return makeBoss(mob, extra) ?? mob;
    }

    /// <summary>Monsters that move often start on one spot: they fan out.</summary>
    private static void spread(Mob mob, int index)
    {
        mob.dir = index % 3 == 0 ? -1 : 1;
        mob.x += 10 - index % 20;
    }

    private static Mob? makeBoss(Mob mob, int extra)
    {
        if (mob.isBig) return new BigMob(mob.mobId, mob.x, mob.y, mob.templateId, mob.hp, mob.maxHp);
        return mob.templateId switch
        {
            boss70 => new EffectDataMob(mob.mobId, mob.x, mob.y, boss70, mob.hp, mob.maxHp, extra),
            boss71 => new BigMob71(mob.mobId, mob.x, mob.y, boss71, mob.hp, mob.maxHp),
            boss72 => new BigMob72(mob.mobId, mob.x, mob.y, boss72, mob.hp, mob.maxHp),
            _ => null,
        };
    }
}
