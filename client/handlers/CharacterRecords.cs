/*
 * Brings a character described by the server onto the map. handleAddChar reads the ids, a
 * CharRecord and the arrival mode, and only then builds a Char, fills it through applyTo, lets it
 * arrive and lists it in GameScreen.chars. The rest of the message, from transformKind to the
 * look, is read straight into that object afterwards. CharRecord keeps reading apart from
 * changing, so a record that fails to read leaves no half-filled character. Timed effects, mounts,
 * back effects and a summoned monster have helpers of their own.
 */
namespace Vorlan;

/// <summary>Characters as the server describes them whole.</summary>
public partial class Controller
{
    // Things worn on the back that are drawn as an effect.
    private const int firstBagEffect = 201;
    private const int lastBagEffect = 254;

    // Clan ids that name no clan.
    private const int specialCharacter = -100;

    /// <summary>A character as it comes in a message, read whole before anybody changes.</summary>
    private sealed class CharRecord
    {
        private int powerLevel;
        private bool isInvisible;
        private sbyte pkMode;
        private SkillClassRecord charClass = null!;
        private sbyte race;
        private short head;
        private string name = "";
        private long hp;
        private long maxHp;
        private short body;
        private short leg;
        private short bag;
        private short x;
        private short y;
        private short hpRegen;
        private short mpRegen;
        private CharEffect[] effects = [];
        private sbyte[] badges = [];

        public static CharRecord read(DataReader reader)
        {
            // An object initializer runs its assignments in the written order, so the order of
            // these members is the order of the fields in the message and must not be rearranged.
            var record = new CharRecord
            {
                powerLevel = reader.readByte(),
                isInvisible = reader.readBoolean(),
                pkMode = reader.readByte(),
                charClass = GameScreen.classes[reader.readByte()],
                race = reader.readByte(),
                head = reader.readShort(),
                name = reader.readUTF(),
                hp = reader.readLong(),
                maxHp = reader.readLong(),
                body = reader.readShort(),
                leg = reader.readShort(),
                bag = reader.readShort(),
            };
            reader.readByte();
            record.x = reader.readShort();
            record.y = reader.readShort();
            record.hpRegen = reader.readShort();
            record.mpRegen = reader.readShort();
            // An effect takes 11 bytes: one for the template, two ints and a short.
            record.effects = new CharEffect[readCount(reader, 11)];
            for (int i = 0; i < record.effects.Length; i++) record.effects[i] = readEffect(reader);
            record.badges = readBytes(reader, readCount(reader, 1));
            return record;
        }

        private static CharEffect readEffect(DataReader reader)
        {
            sbyte templateId = reader.readByte();
            reader.readInt(); // when it began
            reader.readInt(); // how long it lasts
            return new CharEffect(templateId, reader.readShort());
        }

        public void applyTo(Char c)
        {
            c.powerLevel = powerLevel;
            c.isInvisible = isInvisible;
            c.pkMode = pkMode;
            c.charClass = charClass;
            c.race = race;
            c.head = head;
            c.name = name;
            c.hp = hp;
            c.hpDisplay = hp;
            if (hp == 0) c.actionStatus = Char.STATUS_DEAD;
            c.maxHp = maxHp;
            c.bag = bag;
            c.body = body;
            c.leg = leg;
            if (c.extraPart == -1) c.setDefaultExtraPart();
            // These tests come after the parts are assigned, since the defaults have to overwrite
            // the -1.
            if (body == -1) c.setDefaultBody();
            if (leg == -1) c.setDefaultLeg();
            c.trackGround = true;
            c.cx = c.groundX = x;
            c.cy = c.groundY = y;
            c.hpRegen = hpRegen;
            c.mpRegen = mpRegen;
            // Must come after isInvisible is set from the record: an effect of type 11 or 12 turns
            // it on, and a later assignment could undo that.
            foreach (CharEffect effect in effects) addTimedEffect(c, effect);
            foreach (sbyte badge in badges) addBadge(c, badge);
        }
    }

    private static void addTimedEffect(Char c, CharEffect effect)
    {
        const int hidden = 11;
        const int hidden2 = 12;
        // Removing first keeps one effect per template: a second effect 7 replaces the first.
        c.charEffects.items.RemoveAll(old => old.template.id == effect.template.id);
        c.charEffects.addElement(effect);
        if (effect.template.type is hidden or hidden2) c.isInvisible = true;
    }

    private void handleAddChar(Message msg)
    {
        DataReader reader = msg.reader;
        int charId = reader.readInt();
        int clanId = reader.readInt();
        var record = CharRecord.read(reader);
        int arrivalMode = reader.readByte();

        // Attack and throw messages only work on a SpecialCharacter, so the type has to be settled
        // here by the clan id; an object can't change it later.
        Char c = clanId == specialCharacter ? new SpecialCharacter() : new Char();
        c.charId = charId;
        c.clanId = clanId;
        record.applyTo(c);
        // While its map waits for its grid, nobody knows where the bottom is.
        if (LinkState.now.pendingMapInfo == null) c.isRisingFromBottom = isAtBottom(c);
        arrive(c, arrivalMode);
        callSummonedMob(c);
        Char? old = GameScreen.findCharById(charId);
        // A character on its way out by ship makes room for the newcomer. Any other with the same
        // id stays in the list, and the new object is not added.
        if (old is { leavingInShip: true })
        {
            GameScreen.remove(old);
            old = null;
        }
        if (old == null) GameScreen.chars.addElement(c);

        c.transformKind = reader.readByte();
        setMount(c, reader.readShort());
        c.teamFlag = reader.readByte();
        reader.readByte(); // whether a card was entered
        GameScreen.getInstance().applyCharFlag(charId, c.teamFlag);
        readLook(reader, c);
    }

    /// <summary>Aura, set effect and hat; a message may end before them.</summary>
    private static void readLook(DataReader reader, Char c)
    {
        if (reader.available() == 0) return;
        c.auraId = reader.readShort();
        c.setEffectId = reader.readByte();
        c.hatId = reader.readShort();
        applyBagEffect(c);
    }

    /// <summary>Takes off what was an effect on the character's back, and shows what is one now.</summary>
    private static void applyBagEffect(Char c)
    {
        // Which back effect was worn before is not known here, so all 54 ids from 201 to 254 are
        // taken off.
        for (int id = firstBagEffect; id <= lastBagEffect; id++) c.removeEffect(0, id);
        if (c.bag is < firstBagEffect or > lastBagEffect) return;
        // The bag number doubles as the effect id: bag 210 shows effect 210.
        c.addEffect(new Effect(c.bag, c, 2, -1, 10, true) { mode = Effect.MODE_WORN });
    }

    private static void setMount(Char c, short mountId)
    {
        // An id of -1 means no mount. It matches no case below, so the style fields stay as they
        // are.
        c.wearsMount = mountId != -1;
        switch (mountId)
        {
            case 346 or 347 or 348: c.mountStyleA = false; break;
            case 349 or 350 or 351: c.mountStyleA = true; break;
            case 396: c.mountStyleB = true; break;
            case 532: c.mountStyleC = true; break;
            case >= Char.PART_ID_LIMIT: c.mountPartId = mountId; break;
        }
    }

    /// <summary>A monster of its own that is on the map already comes to the character.</summary>
    private static void callSummonedMob(Char c)
    {
        // A summoned monster is recognised by being temporary and bearing its owner's character id
        // as mobId.
        Mob? mob = GameScreen.mobs.items.Find(mob => mob.isTemporary && mob.mobId == c.charId);
        if (mob == null) return;
        c.summonedMob = mob;
        mob.x = c.cx;
        // With its owner at y 400 the monster is put at 360.
        mob.y = c.cy - 40;
    }
}
