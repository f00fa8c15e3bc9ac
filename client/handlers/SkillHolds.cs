/*
 * Sets and clears skill states on characters and monsters. handleSkillHold reads the action and
 * the kind of target, then passes the same reader on, so each method continues where the last one
 * stopped. Action 1 starts a state and any other ends it.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>States that skills put on others until the server takes them off, named by the skills.</summary>
public static partial class Controller2
{
    /// <summary>The skill by which one character holds another one or a monster.</summary>
    private const int hold = 32;

    private static void handleSkillHold(Message msg)
    {
        const int releaseFirst = 2;
        DataReader reader = msg.reader;
        sbyte action = reader.readByte();
        bool starts = action == 1;
        switch (reader.readByte())
        {
            case 0:
                // Only action 2 has this extra id in front. It is read even if no such character
                // is found, because ?. skips just the call to clearTargets.
                if (action == releaseFirst) findChar(reader.readInt())?.clearTargets();
                setSkillState(reader, starts);
                break;
            case 1:
                setMobSkillState(reader, starts);
                break;
        }
    }

    private static void setSkillState(DataReader reader, bool starts)
    {
        int skill = reader.readUnsignedByte();
        Char? c = findChar(reader.readInt());
        // The holder's id is in the message only when a hold starts.
        Char? holder = skill == hold && starts ? findChar(reader.readInt()) : null;
        if (c == null) return;
        switch (skill)
        {
            // The target is bound even if the holder is unknown here; a monster, in contrast, is
            // bound only with a known holder.
            case hold when starts:
                c.boundSkillId = hold;
                holder?.setTargetChar(c);
                break;
            case hold:
                c.clearTargetChar();
                break;
            case 33:
                c.hasSkillEffect33 = starts;
                // The effect object goes with the flag, so none is left over for the next start.
                if (!starts) c.skillEffect33 = null;
                break;
            case 39:
                c.skillEffect39Pending = starts;
                break;
            case 40:
                c.hasSkillEffect40 = starts;
                break;
            case 41:
                c.hasSkillEffect41 = starts;
                break;
            // The lock concerns the own character alone; for others no case matches and nothing
            // changes.
            case 42 when c == Char.myChar():
                c.isSkillLocked = starts;
                break;
        }
    }

    private static void setMobSkillState(DataReader reader, bool starts)
    {
        int skill = reader.readUnsignedByte();
        Mob? mob = GameScreen.getMobAt(reader.readByte());
        Char? holder = skill == hold && starts ? findChar(reader.readInt()) : null;
        if (mob == null) return;
        switch (skill)
        {
            case hold when starts:
                // Leaves before the monster is marked, so a missing holder changes nothing.
                if (holder == null) return;
                mob.boundSkillId = hold;
                holder.setTargetMob(mob);
                break;
            case hold:
                mob.clearFlagOnce();
                break;
            case 40:
                mob.hasEffect40 = starts;
                break;
            case 41:
                mob.hasEffect41 = starts;
                break;
        }
    }
}
