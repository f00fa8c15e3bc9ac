/*
 * Shows lasting skills as the server reports them. handleSkillState reads the common head, then
 * either gives the rest to readStun, which has lists of targets, or applies the state to one
 * character. Charges keep a length and a start time. For the own character several steps are left
 * out or differ, since isMine is tested along the way.
 */
namespace Vorlan;

/// <summary>Skills that last: stuns, charges, and what is switched on and off.</summary>
public partial class Controller
{
    private void handleSkillState(Message msg)
    {
        DataReader reader = msg.reader;
        int state = reader.readByte();
        int charId = reader.readInt();
        int skillPaintId = reader.readShort();
        if (state == SkillState.STUN)
        {
            readStun(reader, charId, skillPaintId);
            return;
        }
        // Only the two charges carry a duration; reading it for another state would run past its
        // fields.
        int duration = state is SkillState.CHARGE or SkillState.CHARGE_BLAST ? reader.readShort() : 0;

        Char? c = findChar(charId);
        if (c == null) return;
        bool isMine = c == Char.myChar();
        switch (state)
        {
            // The own character is not switched on from here, but switching off applies to it as
            // well.
            case SkillState.SWITCHED_ON when !isMine:
                c.isToggleSkillOn = true;
                break;
            case SkillState.SWITCHED_OFF:
                c.isToggleSkillOn = false;
                break;
            case SkillState.CHARGE:
                startSpecialState(c, isMine, skillPaintId, duration);
                break;
            case SkillState.STOP:
                c.stopAttack();
                break;
            case SkillState.CAST:
                c.setSkillPaint(GameScreen.skillHitTable[skillPaintId], 0);
                if (!isMine) SoundManager.getInstance().playSound23();
                break;
            case SkillState.CHARGE_BLAST:
                startCharge(c, isMine, duration);
                break;
            case SkillState.SHOW_OTHERS when !isMine:
                c.setSkillPaint(GameScreen.skillHitTable[skillPaintId], 0);
                break;
        }
    }

    /// <summary>The own character has begun by itself and only learns how long it takes.</summary>
    private static void startSpecialState(Char c, bool isMine, int skillPaintId, int duration)
    {
        const int ownLead = 1000;
        if (!isMine)
        {
            // Races 0 and 1 start the charge, with true for race 1 only. Another race gets just
            // the fields below.
            if (c.race is 0 or 1) c.startCharge(c.race == 1);
            c.selectedSkillId = skillPaintId;
            c.chargeReleased = true;
        }
        // The own character's wait is shortened by the lead: a duration of 3000 becomes 2000 for
        // it and stays 3000 for others.
        c.chargeTicks = isMine ? duration - ownLead : duration;
        c.chargeStartTime = SystemUtils.currentTimeMillis();
    }

    private static void startCharge(Char c, bool isMine, int duration)
    {
        if (!isMine)
        {
            c.startCharge(true);
            SoundManager.getInstance().playSound23();
        }
        // Unlike in startSpecialState, the full duration counts for the own character too.
        c.chargeTicks = duration;
        c.chargeStartTime = SystemUtils.currentTimeMillis();
    }

    private static void readStun(DataReader reader, int userId, int skillPaintId)
    {
        const int firstStun = 42;
        const int lastStun = 48;
        const int hoverLength = 20;
        // Monsters come as two bytes, index and seconds, characters as five, an int id and a byte.
        // Both lists are read before anything is shown.
        var mobs = new (int index, int seconds)[reader.checkedCount(reader.readByte(), 2)];
        for (int i = 0; i < mobs.Length; i++) mobs[i] = (reader.readByte(), reader.readByte());
        var chars = new (int id, int seconds)[reader.checkedCount(reader.readByte(), 5)];
        for (int i = 0; i < chars.Length; i++) chars[i] = (reader.readInt(), reader.readByte());

        if (userId != Char.myChar().charId)
        {
            Char? user = GameScreen.findCharById(userId);
            // With an unknown user the targets are not stunned either.
            if (user == null) return;
            startSkill(user, skillPaintId);
            if (!isOnGround(user)) user.hoverTicks = hoverLength;
        }
        // Both ends belong to the range: 42 and 48 stun, while 41 and 49 show only the skill.
        if (skillPaintId is < firstStun or > lastStun) return;
        foreach ((int index, int seconds) in mobs)
        {
            if (findMob(index) is { } mob) stun(mob, seconds);
        }
        foreach ((int id, int seconds) in chars)
        {
            // The pattern also rejects null, so unknown characters are skipped along with those
            // that are charging.
            if (findChar(id) is { isChargingA: false, isChargingB: false } c) stun(c, seconds);
        }
    }

    private static void stun(Mob mob, int seconds)
    {
        mob.isStunned = true;
        mob.stunSeconds = seconds;
        mob.stunLastTime = SystemUtils.currentTimeMillis();
    }

    private static void stun(Char c, int seconds)
    {
        // The own screen turns white; for others the seconds go into chargeTicks as well.
        if (c == Char.myChar()) GameScreen.getInstance().whiteOut = true;
        else c.chargeTicks = seconds;
        c.isParalysed = true;
        c.paralysisSeconds = seconds;
        c.paralysisTime = SystemUtils.currentTimeMillis();
    }
}
