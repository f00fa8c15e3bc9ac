/*
 * Applies server messages about monsters, and one about NPC visibility, to the objects of the
 * current map. A handler reads its fields in wire order, looks the monster up with findMob and
 * leaves quietly if there is none. Death and removal share readLeaver and dropItem, and both
 * attack handlers end in attackByMob, which decides when damage becomes visible. Hits and misses
 * end in the flying texts of showDamage and showMiss. Since a message has no field names, the
 * order of the reads is the format and must not change.
 */
namespace Vorlan;

/// <summary>What monsters do and suffer. A monster is named by its place in the map's list.</summary>
public partial class Controller
{
    /// <summary>
    /// Id of the effect played where something appears or disappears; the handler for leaving
    /// characters uses it as well.
    /// </summary>
    private const int puff = 60;

    private static Mob? findMob(int index) => GameScreen.mobs.elementAt(index);

    private void handleMobRevival(Message msg)
    {
        int index = msg.reader.readUnsignedByte();
        msg.reader.readByte(); // form
        sbyte superLevel = msg.reader.readByte();
        long hp = msg.reader.readLong();

        // The lookup waits until the fields have been read, so a missing monster leaves no unread
        // bytes behind.
        Mob? mob = findMob(index);
        if (mob == null) return;
        mob.superLevel = superLevel;
        if (superLevel != 0) mob.auraKind = Util.randomRange(0, 3);
        mob.status = Mob.STATUS_MOVE;
        mob.isKilled = false;
        if (mob is BossMob boss) boss.isRemoved = false;
        mob.x = mob.spawnX;
        mob.y = mob.spawnY;
        mob.hp = hp;
        // The message has one HP value, which becomes both current and maximum HP; the percentage
        // is worked out after both are set.
        mob.maxHp = hp;
        mob.updateHpPercent();
        EffectAnimation.createAt(puff, mob.x, mob.y, 1);
    }

    private void handleMobDeath(Message msg)
    {
        if (readLeaver(msg) is not { } mob) return;
        mob.startDie();

        DataReader reader = msg.reader;
        long damage = reader.readLong();
        bool isCritical = reader.readBoolean();
        showDamage(mob, damage, isCritical);

        int drops = reader.readByte();
        // The left side of "with" is evaluated first, so the four shorts of a drop are read before
        // its owner. A count of zero or less drops nothing.
        for (int i = 0; i < drops; i++) dropItem(mob, Drop.read(reader) with { ownerId = reader.readInt() });
    }

    private void handleMobRemoval(Message msg)
    {
        if (readLeaver(msg) is not { } mob) return;
        // A hit still on its way is landed first, while the monster does not yet count as gone.
        mob.landPendingHit();
        mob.status = Mob.STATUS_GONE;
        if (mob is BossMob boss) boss.isRemoved = true;
        EffectAnimation.createAt(puff, mob.x, mob.y, 1);

        // A removal has exactly one drop and no owner field, so ownerId stays at the 0 that
        // Drop.read fills in.
        dropItem(mob, Drop.read(msg.reader));
    }

    /// <summary>The monster that a message takes away. When it has gone already, the rest of the message doesn't matter.</summary>
    private static Mob? readLeaver(Message msg)
    {
        Mob? mob = findMob(msg.reader.readUnsignedByte());
        if (mob != null && mob.status != Mob.STATUS_GONE) return mob;
        // Tells the caller of the handler that unread bytes are expected here, because damage and
        // drops are skipped.
        msg.mayHaveRest = true;
        return null;
    }

    private readonly record struct Drop(short id, short templateId, short x, short y, int ownerId)
    {
        /// <summary>
        /// Arguments are evaluated from left to right, so the parameter order of Drop is also the
        /// order on the wire.
        /// </summary>
        public static Drop read(DataReader reader)
            => new(reader.readShort(), reader.readShort(), reader.readShort(), reader.readShort(), 0);
    }

    /// <summary>An item flies from the monster to its place; beside the own character it takes the focus from another player who is no opponent.</summary>
    private static void dropItem(Mob mob, Drop drop)
    {
        const int near = 24;
        var item = ItemMap.dropItem(drop.id, drop.templateId, mob.x, mob.y, drop.x, drop.y);
        item.ownerId = drop.ownerId;
        GameScreen.mapItems.addElement(item);
        var me = Char.myChar();
        // Both distances must be below the limit: 23 and 10 count as beside, 24 and 0 do not.
        if (Math.Abs(item.x - me.cx) < near && Math.Abs(item.y - me.cy) < near && !me.canAttack(me.charFocus)) me.charFocus = null;
    }

    private void handleMobAttacksOwn(Message msg)
    {
        int index = msg.reader.readUnsignedByte();
        long damage = msg.reader.readLong();
        // The KI damage is optional: it is read only if the eight bytes of a long remain, and is 0
        // otherwise.
        long mpDamage = msg.reader.available() >= 8 ? msg.reader.readLong() : 0;

        Mob? mob = findMob(index);
        if (mob == null) return;
        Char.myChar().dieAfterHit = false;
        attackByMob(mob, Char.myChar(), damage, mpDamage);
    }

    private void handleMobAttacksOther(Message msg)
    {
        int index = msg.reader.readUnsignedByte();
        int charId = msg.reader.readInt();
        long hpAfter = msg.reader.readLong();
        long? mp = msg.reader.available() >= 8 ? msg.reader.readLong() : null;

        Mob? mob = findMob(index);
        Char? c = GameScreen.findCharById(charId);
        if (mob == null || c == null) return;
        c.mp = mp ?? c.mp;
        // This message gives the HP that is left, so the damage is the difference: 500 HP now and
        // 380 afterwards make 120. KI was already set directly above, hence no KI damage.
        attackByMob(mob, c, c.hp - hpAfter, 0);
    }

    /// <summary>The damage shows when the attack lands; while an earlier one is still on its way it shows at once.</summary>
    private static void attackByMob(Mob mob, Char target, long damage, long mpDamage)
    {
        // The monster holds only one pending amount. Storing a second one would overwrite the
        // damage of the attack that has not landed yet.
        if (mob.hitPending)
        {
            target.doInjure(damage, mpDamage, false, true);
            return;
        }
        mob.attackDamage = damage;
        mob.attackMpDamage = mpDamage;
        mob.attackChar(target);
    }

    private void handleMobHit(Message msg)
    {
        const int onlyHp = 1;
        const int noEffect = -1;
        DataReader reader = msg.reader;
        int index = reader.readUnsignedByte();
        long hp = reader.readLong();
        long damage = reader.readLong();
        // A damage of exactly 1 marks a message that only corrects HP. Otherwise the critical mark
        // and effect id follow, if their two bytes are there; when isShown is false neither is
        // read.
        bool isShown = damage != onlyHp && reader.available() >= 2;
        bool isCritical = isShown && reader.readBoolean();
        int effectId = isShown ? reader.readByte() : noEffect;

        Mob? mob = findMob(index);
        if (mob == null) return;
        mob.hp = hp;
        mob.updateHpPercent();
        if (!isShown) return;
        if (effectId != noEffect) EffectRegistry.addEffect(new Effect(effectId, mob.x, mob.y, 3, 1, -1));
        showDamageOrMiss(mob, damage, isCritical);
    }

    /// <summary>A monster that is missed jumps home. A boss stays: the server has put it where it is.</summary>
    private static void showDamageOrMiss(Mob mob, long damage, bool isCritical)
    {
        // Zero damage stands for a miss, so the text says so instead of showing "-0".
        if (damage != 0)
        {
            showDamage(mob, damage, isCritical);
            return;
        }
        if (mob is not BossMob) (mob.x, mob.y) = (mob.spawnX, mob.spawnY);
        showMiss(mob);
    }

    private void handleMobMiss(Message msg)
    {
        int index = msg.reader.readUnsignedByte();
        long hp = msg.reader.readLong();

        Mob? mob = findMob(index);
        if (mob == null) return;
        mob.hp = hp;
        mob.updateHpPercent();
        // Unlike a hit with zero damage, this message leaves the monster where it stands.
        showMiss(mob);
    }

    private static void showDamage(Mob mob, long damage, bool isCritical)
        => GameScreen.addFlyingText("-" + damage, mob.x, mob.y - mob.h, 0, -2, isCritical ? GameFont.KIND_YELLOW_BORDER : GameFont.KIND_ORANGE);

    private static void showMiss(Mob mob)
        => GameScreen.addFlyingText(TextTable.miss, mob.x, mob.y - mob.h, 0, -2, GameFont.KIND_WHITE_GREY);

    private void handleNpcVisibility(Message msg)
    {
        int templateId = msg.reader.readByte();
        bool isHidden = msg.reader.readByte() == 0;
        Npc? npc = GameScreen.findNpcByTemplate(templateId);
        if (npc == null) return;
        npc.isHidden = isHidden;
        // A hidden NPC must not stay selected; the focus is cleared only if it is this very NPC.
        if (isHidden && Char.myChar().npcFocus == npc) Char.myChar().clearNpcFocus();
    }
}
