/*
 * Shows the attacks and hits that the server reports. The attack handlers read the targets, aim
 * the attacker at them and start the skill, whose animation later makes hits of the pending
 * targets. handleAttackChars can also carry damage for its last target, which applyDamage deals at
 * once or, for the own character, leaves waiting for the hit. handleCharHit sets the health the
 * server names and shows the loss as flying text, and handleCharRevival puts a character back on
 * its feet. Messages are read before anybody is looked up, and unknown characters are passed over.
 */
namespace Vorlan;

/// <summary>Attacks that other players make, and the hits that characters take.</summary>
public partial class Controller
{
    private const int mostTargets = 10;

    /// <summary>
    /// Starts the skill's animation on somebody who aims already: some skills leap to the target at once. When it comes
    /// that far it turns the targets into hits.
    /// </summary>
    private static void startSkill(Char user, int skillPaintId)
    {
        const int onGround = 0;
        const int inAir = 1;
        user.useSkill(GameScreen.skillHitTable[skillPaintId], isOnGround(user) ? onGround : inAir);
    }

    private static bool isOnGround(Char c) => (MapTiles.tileTypeAt(c.cx, c.cy) & TileFlag.GROUND) != 0;

    /// <summary>
    /// Somebody at the same x makes the character face right.
    /// </summary>
    private static void turnTo(Char c, int x) => c.dir = c.cx > x ? -1 : 1;

    private void handlePlayerAttackNpc(Message msg)
    {
        int attackerId = msg.reader.readInt();
        int skillPaintId = msg.reader.readUnsignedByte();
        // The message gives no count: what is left of it is one byte for each monster, and at most
        // ten are read.
        Mob[] mobs = readMobTargets(msg.reader, Math.Min(mostTargets, msg.reader.available()));

        Char? attacker = GameScreen.findCharById(attackerId);
        if (attacker == null) return;
        aimAtMobs(attacker, mobs);
        startSkill(attacker, skillPaintId);
    }

    private void handlePlayerAttackNP(Message msg)
    {
        DataReader reader = msg.reader;
        int attackerId = reader.readInt();
        int skillPaintId = reader.readUnsignedByte();
        Mob[] mobs = readMobTargets(reader, reader.readByte());
        // The monsters have a count of their own, and the ids of characters fill the rest at 4
        // bytes each: 25 bytes left make 6 ids.
        Char[] chars = resolve(readIds(reader, Math.Min(mostTargets, reader.available() / 4)));

        Char? attacker = GameScreen.findCharById(attackerId);
        if (attacker == null) return;
        aimAtMobs(attacker, mobs);
        // Comes after the monsters, so when both kinds are hit the attacker faces and focuses the
        // first character, while both pending lists stay set.
        aimAtChars(attacker, chars);
        startSkill(attacker, skillPaintId);
    }

    /// <summary>Monsters that are not on the map are left out.</summary>
    private static Mob[] readMobTargets(DataReader reader, int count)
    {
        var mobs = new List<Mob>();
        foreach (sbyte index in readBytes(reader, count))
        {
            if (findMob(index) is { } mob) mobs.Add(mob);
        }
        return mobs.ToArray();
    }

    private static int[] readIds(DataReader reader, int count)
    {
        int[] ids = new int[reader.checkedCount(count, 4)];
        for (int i = 0; i < ids.Length; i++) ids[i] = reader.readInt();
        return ids;
    }

    /// <summary>Characters that are not on the map are left out.</summary>
    private static Char[] resolve(int[] charIds)
    {
        var chars = new List<Char>();
        foreach (int id in charIds)
        {
            if (findChar(id) is { } c) chars.Add(c);
        }
        return chars.ToArray();
    }

    private static void aimAtMobs(Char attacker, Mob[] mobs)
    {
        // Without targets the attacker keeps its earlier aim, and mobs[0] below is sure to exist.
        if (mobs.Length == 0) return;
        attacker.pendingHitMobs = mobs;
        attacker.charFocus = null;
        attacker.mobFocus = mobs[0];
        turnTo(attacker, mobs[0].x);
    }

    private static void aimAtChars(Char attacker, Char[] chars)
    {
        if (chars.Length == 0) return;
        attacker.pendingHitChars = chars;
        attacker.mobFocus = null;
        attacker.charFocus = chars[0];
        turnTo(attacker, chars[0].cx);
    }

    private void handleAttackChars(Message msg)
    {
        DataReader reader = msg.reader;
        int attackerId = reader.readInt();
        int skillPaintId = reader.readUnsignedByte();
        int count = reader.readByte();
        // The answer to an own attack names exactly one target.
        bool isMine = attackerId == Char.myChar().charId;
        int[] targetIds = readIds(reader, isMine ? 1 : count);
        CharDamage? damage = CharDamage.read(reader);

        Char? attacker = findChar(attackerId);
        if (attacker == null) return;
        // The player's own attack isn't replayed here; the message only brings its damage.
        if (!isMine) replayAttack(attacker, skillPaintId, resolve(targetIds));
        // Takes the last id as it was sent, not the last character found. If that one isn't on the
        // map the damage is dropped and doesn't fall on another target.
        if (damage != null && targetIds.Length > 0 && findChar(targetIds[^1]) is { } target) applyDamage(attacker, target, damage.Value);
    }

    /// <summary>The hit on the last target of an attack.</summary>
    private readonly record struct CharDamage(bool isImmediate, long amount, bool isDeadly, bool isCritical)
    {
        /// <summary>
        /// Bytes after the leading 1: one for the kind of hit, eight for the amount and one for
        /// each of the two flags.
        /// </summary>
        private const int length = 11;

        public static CharDamage? read(DataReader reader)
        {
            if (reader.available() == 0 || reader.readByte() != 1 || reader.available() < length) return null;
            return new CharDamage(reader.readByte() == 0, reader.readLong(), reader.readBoolean(), reader.readBoolean());
        }
    }

    private static void replayAttack(Char attacker, int skillPaintId, Char[] targets)
    {
        if (attacker.moveTarget != null)
        {
            // The attacker skips the rest of its walk. The trail needs the old position, and
            // aiming needs the new one to turn the right way.
            attacker.setTrail(attacker.cx, attacker.cy, 10);
            attacker.cx = attacker.moveTarget.x;
            attacker.cy = attacker.moveTarget.y;
        }
        aimAtChars(attacker, targets);
        startSkill(attacker, skillPaintId);
        if (targets.Contains(Char.myChar())) fleeFromFight();
    }

    /// <summary>Automatic training moves on to another zone when somebody attacks, once a map.</summary>
    private static void fleeFromFight()
    {
        const int anyZone = -1;
        if (!GameScreen.autoFight || !GameScreen.autoFightEnabled || GameScreen.zoneChangeAsked) return;
        requests.requestChangeZone(anyZone);
        // Keeps further attacks from asking again while the flag is set.
        GameScreen.zoneChangeAsked = true;
    }

    private static void applyDamage(Char attacker, Char target, CharDamage damage)
    {
        if (damage.isImmediate)
        {
            target.dieAfterHit = damage.isDeadly;
            target.doInjure(damage.amount, 0, damage.isCritical, false);
        }
        else if (target == Char.myChar())
        {
            target.awaitHit(attacker, damage.amount, damage.isCritical, damage.isDeadly);
        }
        // Of others the server tells how they are once the missile has landed.
    }

    private void handleCharHit(Message msg)
    {
        const int noEffect = -1;
        DataReader reader = msg.reader;
        int charId = reader.readInt();
        long hp = reader.readLong();
        long damage = reader.readLong();
        // The last two fields are optional: a message that ends here means no critical hit and no
        // effect.
        bool isCritical = reader.available() > 0 && reader.readBoolean();
        int effectId = reader.available() > 0 ? reader.readByte() : noEffect;

        Char? c = findChar(charId);
        if (c == null) return;
        c.hp = hp;
        if (damage != 0) c.markHit();
        if (effectId != noEffect) EffectRegistry.addEffect(new Effect(effectId, c.cx, c.cy, 3, 1, -1));
        // In practice fights the health still changes, but no number is shown.
        if (c.pkMode != FightMode.PRACTICE) showDamage(c, damage, isCritical);
    }

    private static void showDamage(Char c, long damage, bool isCritical)
    {
        bool isMine = c == Char.myChar();
        string text = damage == 0 ? TextTable.miss : "-" + damage;
        // A miss is white for everybody and a critical hit yellow; an ordinary hit of 250 shows as
        // -250, red on the own character and orange on others.
        int style = (damage, isCritical) switch
        {
            (0, _) => isMine ? GameFont.KIND_WHITE_BORDER : GameFont.KIND_WHITE_GREY,
            (_, true) => GameFont.KIND_YELLOW_BORDER,
            _ => isMine ? GameFont.KIND_RED : GameFont.KIND_ORANGE,
        };
        c.showFlyingText(text, style);
    }

    private void handleCharRevival(Message msg)
    {
        int charId = msg.reader.readInt();
        short x = msg.reader.readShort();
        short y = msg.reader.readShort();

        Char? c = findChar(charId);
        if (c == null) return;
        c.cx = x;
        c.cy = y;
        c.revive();
    }
}
