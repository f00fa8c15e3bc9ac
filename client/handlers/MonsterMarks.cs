/*
 * Changes single marks and values on monsters that are already on the map. The three on/off
 * messages share markMob, which reads index and switch and runs the given action only if findMob
 * finds a monster. The other handlers read their own fields, and they too do nothing for a missing
 * monster.
 */
namespace Vorlan;

/// <summary>Marks that hold, freeze or strengthen a monster.</summary>
public partial class Controller
{
    private void handleMobRooted(Message msg) => markMob(msg.reader, static (mob, isOn) => mob.flagRooted = isOn);

    private void handleMobRooted2(Message msg) => markMob(msg.reader, static (mob, isOn) => mob.flagRooted2 = isOn);

    private void handleMobFrozen(Message msg) => markMob(msg.reader, static (mob, isOn) =>
    {
        const int breakingIce = 77;
        mob.flagFrozen = isOn;
        // The effect belongs to the thaw, so it plays only when the mark is taken away.
        if (!isOn) EffectAnimation.createAt(breakingIce, mob.x, mob.y - 9, 1);
    });

    private static void markMob(DataReader reader, Action<Mob, bool> setMark)
    {
        int index = reader.readUnsignedByte();
        bool isOn = reader.readBoolean();
        if (findMob(index) is { } mob) setMark(mob, isOn);
    }

    /// <summary>A held monster is painted as a small image.</summary>
    private void handleMobHold(Message msg)
    {
        DataReader reader = msg.reader;
        // Only the form with 1 carries an image id after the index; any other first byte changes
        // nothing.
        switch (reader.readByte())
        {
            case 0:
                findMob(reader.readByte())?.clearHold();
                break;
            case 1:
                (sbyte index, short imageId) = (reader.readByte(), reader.readShort());
                findMob(index)?.setHold(imageId);
                break;
        }
    }

    private void handleMobMaxHp(Message msg)
    {
        Mob? mob = findMob(msg.reader.readUnsignedByte());
        long maxHp = msg.reader.readLong();
        if (mob == null) return;
        mob.maxHp = maxHp;
        // The percentage depends on the maximum, so it is worked out again although current HP
        // stays the same.
        mob.updateHpPercent();
    }

    private void handleMobSuperLevel(Message msg)
    {
        int index = msg.reader.readUnsignedByte();
        sbyte superLevel = msg.reader.readByte();

        Mob? mob = findMob(index);
        if (mob == null) return;
        mob.superLevel = superLevel;
        // The aura is drawn by lot on this client; levels of zero or below keep the earlier aura
        // kind.
        if (superLevel >= 1) mob.auraKind = Util.randomRange(0, 3);
    }
}
