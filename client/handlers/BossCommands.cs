/*
 * Turns server messages about bosses and the special character into calls on the objects that play
 * them. The handlers first read the fields that an action carries, then act on the boss or
 * character if it is found. Attacks share readHits, which yields targets and damages as two arrays
 * with matching indexes. Boss 70 and the special character have handlers of their own, while
 * handleBossAction splits its number range between boss 72, boss 71 and the big mobs.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>Bosses and the special character, which the server leads move by move.</summary>
public static partial class Controller2
{
    /// <summary>Whom an attack hits and how hard; who is not on the map is left out.</summary>
    private static (Char[] targets, T[] damages) readHits<T>(DataReader reader, Func<DataReader, T> readDamage)
    {
        // Eight bytes are the least a hit can take: a four-byte id and a four-byte damage. Hits
        // with long damages take twelve, so for them 8 is only a lower bound.
        int count = reader.checkedCount(reader.readByte(), 8);
        var targets = new List<Char>();
        var damages = new List<T>();
        for (int i = 0; i < count; i++)
        {
            Char? target = findChar(reader.readInt());
            // The damage has to be read even when the target is unknown, or the next id would be
            // read from the wrong place. With ids 5, 6, 7 and no character 6, both arrays come out
            // with two entries, for 5 and 7.
            T damage = readDamage(reader);
            if (target == null) continue;
            targets.Add(target);
            damages.Add(damage);
        }
        return (targets.ToArray(), damages.ToArray());
    }

    private static (Char[] targets, int[] damages) readHits(DataReader reader) => readHits(reader, static reader => reader.readInt());

    private static void handleBoss70Action(Message msg)
    {
        DataReader reader = msg.reader;
        // Which fields follow depends on the action: 0, 1, 2 and 4 bring hits with long damages,
        // 3, 6 and 8 bring a position. Action 7 attacks too, but with empty arrays.
        sbyte action = reader.readByte();
        (Char[] targets, long[] damages) = action is 0 or 1 or 2 or 4 ? readHits(reader, static reader => reader.readLong()) : ([], []);
        (short x, short y) = action is 3 or 6 or 8 ? (reader.readShort(), reader.readShort()) : default;

        EffectDataMob? boss = Mob.findEffectDataMob();
        if (boss == null) return;
        switch (action)
        {
            case 0 or 1 or 2 or 4 or 7:
                boss.attack(targets, damages, action);
                break;
            case 3:
                sendTo(boss, x, y);
                boss.startFly();
                break;
            case 5:
                boss.takeSecondForm();
                break;
            // The boss is put at the point at once, where 3 and 8 set a destination instead.
            case 6:
                (boss.x, boss.y) = (x, y);
                boss.loadData(EffectDataMob.SECOND_FORM_DATA);
                break;
            case 8:
                sendTo(boss, x, y);
                boss.status = Mob.STATUS_STAND;
                break;
            case 9:
                boss.hide();
                break;
        }
    }

    private static void sendTo(BossMob boss, short x, short y)
    {
        boss.destX = boss.spawnX = x;
        boss.destY = boss.spawnY = y;
    }

    private static void handleBossAction(Message msg)
    {
        sbyte action = msg.reader.readByte();
        switch (action)
        {
            case 0 or 1 or 2 or 6: moveBoss72(msg.reader, action); break;
            case 3 or 4 or 5 or 7: moveBoss71(msg.reader, action); break;
            // Numbers 10 to 29 reach bigMobAction, but 22 and 24 to 29 have no case there, so they
            // change nothing.
            case >= 10 and <= 29: bigMobAction(msg.reader, action); break;
        }
    }

    private static void moveBoss72(DataReader reader, int action)
    {
        const int hideAction = 6;
        BigMob72? boss = Mob.findBigMob72();
        // Hiding carries no hit list, so the method must be left before readHits takes a count
        // from the message.
        if (action == hideAction)
        {
            boss?.hide();
            return;
        }
        (Char[] targets, int[] damages) = readHits(reader);
        boss?.attackChars(targets, damages, action);
    }

    private static void moveBoss71(DataReader reader, int action)
    {
        BigMob71? boss = Mob.findBigMob71();
        switch (action)
        {
            case 3 or 4:
                (Char[] targets, int[] damages) = readHits(reader);
                boss?.attackChars(targets, damages, action);
                break;
            case 5:
                short x = reader.readShort();
                boss?.moveToX(x);
                break;
            case 7:
                boss?.hide();
                break;
        }
    }

    private static void bigMobAction(DataReader reader, int action)
    {
        const int firstAttack = 11;
        const int lastAttack = 20;
        BigMob? mob = Mob.getBigMobAt(reader.readByte());
        // Attacks carry a hit list followed by a direction byte; 10 and 21 carry a position.
        bool isAttack = action is >= firstAttack and <= lastAttack;
        (Char[] targets, int[] damages) = isAttack ? readHits(reader) : ([], []);
        sbyte dir = isAttack ? reader.readByte() : (sbyte)0;
        (short x, short y) = action is 10 or 21 ? (reader.readShort(), reader.readShort()) : default;

        if (mob == null) return;
        switch (action)
        {
            case 10:
                mob.moveTo(x, y);
                break;
            case >= firstAttack and <= lastAttack:
                // The attack number starts at 1: action 11 becomes attack 1 and action 20 becomes
                // attack 10.
                mob.attackChars(targets, damages, action - firstAttack + 1, dir);
                break;
            case 21:
                (mob.destX, mob.destY) = (x, y);
                mob.rest();
                break;
            case 23:
                mob.setStand();
                break;
        }
    }

    private static void handleSpecialCharAttack(Message msg)
    {
        DataReader reader = msg.reader;
        int id = reader.readInt();
        sbyte kind = reader.readByte();
        short x = reader.readShort();
        short y = reader.readShort();
        (Char[] targets, int[] damages) = readHits(reader);
        // The type test also fails on null, so an unknown id and an ordinary character are both
        // ignored, after the hits are read.
        if (GameScreen.findCharById(id) is SpecialCharacter attacker) attacker.attackChars(kind, x, y, targets, damages);
    }

    private static void handleSpecialCharState(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0:
                findChar(reader.readInt())?.escape();
                break;
            case 1:
                // Arguments are evaluated from left to right, so id, x and y are read in that
                // order even if nobody has that id; capture does the null check.
                capture(findChar(reader.readInt()), reader.readShort(), reader.readShort());
                break;
            case 2:
                (int throwerId, int targetId) = (reader.readInt(), reader.readInt());
                if (GameScreen.findCharById(throwerId) is SpecialCharacter thrower) thrower.startEffect(targetId);
                break;
            case 3:
                GameScreen.bossBarValue = reader.readByte();
                break;
        }
    }

    private static void capture(Char? c, short x, short y)
    {
        if (c == null) return;
        c.isCaptured = true;
        c.cx = x;
        c.cy = y;
    }
}
