/*
 * Brings summoned monsters onto the map, lets them attack and removes them. The first byte of a
 * message selects the action, and each method reads its own fields after it. A summoned monster
 * sits in GameScreen.mobs under its owner's id and, if the owner is known, in the owner's
 * summonedMob, so both places must be kept in step. Hits end in showHit, which takes over the hp
 * from the message.
 */
namespace Vorlan;

/// <summary>Monsters that belong to a character and fight for it. Such a monster has its owner's id.</summary>
public partial class Controller
{
    private void handleSummonedMob(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0: summonMob(reader); break;
            case 1: sendMobAt(reader.readInt(), GameScreen.findMobById(reader.readByte())); break;
            case 2: attackCharByMob(reader); break;
            case 3: hitBySummonedMob(reader); break;
            case 5: hitBySkill(reader); break;
            case 6: findChar(reader.readInt())?.summonedMob?.startDie(); break;
            case 7: dismissMob(reader.readInt()); break;
        }
    }

    private void handleSummonedMobAttack(Message msg)
        => sendMobAt(msg.reader.readInt(), findMob(msg.reader.readUnsignedByte()));

    /// <summary>
    /// Does nothing if the target, the owner or the owner's monster is missing.
    /// </summary>
    private static void sendMobAt(int ownerId, Mob? target)
    {
        if (target != null) findChar(ownerId)?.summonedMob?.attackMob(target);
    }

    private static void summonMob(DataReader reader)
    {
        const int distance = 40;
        const int outside = -100;
        const int summoning = 18;
        const int ticksBeforeItFollows = 30;
        int ownerId = reader.readInt();
        int templateId = reader.readShort();
        long hp = reader.readLong();

        SoundManager.getInstance().playProjectileSound();
        Char? owner = findChar(ownerId);
        // Its owner may come onto the map later and finds it then.
        if (owner == null && GameScreen.findMobById(ownerId) != null) return;
        bool isMine = owner == Char.myChar();
        // The own monster appears in front of the player: cx 200 and dir 1 give 240. Another
        // player's starts at its owner's place, and one without an owner at -100.
        int x = owner == null ? outside : isMine ? owner.cx + distance * owner.dir : owner.cx;
        int y = owner?.cy ?? outside;
        var mob = new Mob(ownerId, false, false, false, templateId, hp, hp, x, y, Mob.STATUS_REST, 0) { isTemporary = true };
        GameScreen.mobs.addElement(mob);
        // By now the monster is in the list, so it can be found by id even without an owner.
        if (owner == null) return;
        owner.summonedMob = mob;
        if (!isMine) return;
        EffectRegistry.addEffect(new Effect(summoning, x, y, 2, 10, -1));
        owner.summonedMobTicks = ticksBeforeItFollows;
    }

    private static void attackCharByMob(DataReader reader)
    {
        int mobId = reader.readInt();
        int targetId = reader.readInt();
        long damage = reader.readLong();
        // Read only to move past it.
        reader.readLong();

        var me = Char.myChar();
        bool isMine = mobId == me.charId;
        // The owner's id is also the monster's id, so the own character's id leads to its
        // summonedMob directly.
        Mob? mob = isMine ? me.summonedMob : GameScreen.findMobById(mobId);
        Char? target = isMine ? GameScreen.findCharById(targetId) : findChar(targetId);
        if (mob != null && target != null) attackByMob(mob, target, damage, 0);
    }

    private static void hitBySummonedMob(DataReader reader)
    {
        int ownerId = reader.readInt();
        int mobId = reader.readInt();
        long hp = reader.readLong();
        long damage = reader.readLong();

        Char? owner = findChar(ownerId);
        Mob? mob = GameScreen.findMobById(mobId);
        if (owner == null || mob == null) return;
        // The hit below is shown even if the owner has no monster here to play the attack.
        owner.summonedMob?.attackMob(mob);
        showHit(mob, hp, damage);
    }

    private static void hitBySkill(DataReader reader)
    {
        int userId = reader.readInt();
        int skillPaintId = reader.readUnsignedByte();
        int mobId = reader.readInt();
        // Damage comes before hp here, the other way round than in hitBySummonedMob.
        long damage = reader.readLong();
        long hp = reader.readLong();

        Char? user = findChar(userId);
        // An unknown user ends it here, and the monster keeps its old hp.
        if (user == null) return;
        Mob? mob = GameScreen.findMobById(mobId);
        if (mob != null)
        {
            user.mobFocus = mob;
            turnTo(user, mob.x);
        }
        startSkill(user, skillPaintId);
        // The server knows of it.
        user.attackSent = true;
        if (mob != null) showHit(mob, hp, damage);
    }

    private static void showHit(Mob mob, long hp, long damage)
    {
        // Must be set first, because the percentage is updated from it.
        mob.hp = hp;
        mob.updateHpPercent();
        showDamageOrMiss(mob, damage, false);
    }

    private static void dismissMob(int ownerId)
    {
        // FindAll returns a list of its own, so removing from mobs doesn't disturb the loop. The
        // test of isTemporary spares an ordinary monster whose id happens to equal the owner's.
        foreach (Mob mob in GameScreen.mobs.items.FindAll(mob => mob.isTemporary && mob.mobId == ownerId)) GameScreen.remove(mob);
        if (findChar(ownerId) is { } owner) owner.summonedMob = null;
    }
}
