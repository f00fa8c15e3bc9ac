/*
 * Keeps the own character in step with the server. handleCharCommand reads a subcommand byte and
 * passes the reader on to one method, including those for other characters. loadOwnChar replaces
 * the whole state on entry; later messages change skills, money, HP or KI one by one. Skills pass
 * through addSkill, which fills the list of all skills and that of usable ones and keeps the
 * current skill valid. Classes and the skill registry must be filled before these messages come,
 * since ids are resolved against them at once.
 */
namespace Vorlan;

/// <summary>The own character: who it is, its skills, money, HP and KI.</summary>
public partial class Controller
{
    private void handleCharCommand(Message msg)
    {
        DataReader reader = msg.reader;
        sbyte sub = reader.readByte();
        // An unknown subcommand matches no case and is passed over.
        switch (sub)
        {
            case CharCommand.OWN_CHAR: loadOwnChar(reader); break;
            case CharCommand.CLASS: changeClass(reader); break;
            case CharCommand.SKILLS: readSkillList(reader); break;
            case CharCommand.MONEY_AND_VITALS: setMoneyAndVitals(reader); break;
            case CharCommand.OWN_HP: setOwnHp(reader); break;
            case CharCommand.OWN_MP: setOwnMp(reader); break;
            // This one needs the message itself, not just the reader, because it may have to set
            // mayHaveRest.
            case CharCommand.LOOK: updateCharLook(msg); break;
            case CharCommand.SPEED: setCharSpeed(reader); break;
            // These five differ in which fields follow, so the subcommand goes along to tell them
            // apart.
            case CharCommand.HP or CharCommand.REGENERATION or CharCommand.EXTRA_PART or CharCommand.BODY or CharCommand.LEG:
                setCharVitals(reader, sub);
                break;
            case CharCommand.HIT: showCharHit(reader); break;
            case CharCommand.REVIVAL: reviveChar(reader); break;
            case CharCommand.SORT_CHEST: Char.myChar().boxSort(); break;
            case CharCommand.COLLECT_GOLD: addGold(reader.readInt()); break;
            case CharCommand.LEARN_SKILL: learnSkill(reader); break;
            case CharCommand.PK_MODE: setPkMode(reader); break;
            case CharCommand.STORED_SLOTS: readStoredSlots(reader); break;
            case CharCommand.UPGRADE_SKILL: upgradeSkill(reader); break;
            case CharCommand.PLAYER_MENU: readPlayerMenu(reader); break;
        }
    }

    private void loadOwnChar(DataReader reader)
    {
        int charId = reader.readInt();
        sbyte taskId = reader.readByte();
        sbyte race = reader.readByte();
        short head = reader.readShort();
        string name = reader.readUTF();
        // The count is read first, as the argument, and then that many badge bytes follow.
        sbyte[] badges = readBytes(reader, reader.readByte());
        reader.readByte(); // PK points
        sbyte pkMode = reader.readByte();
        long power = reader.readLong();
        short hpRegen = reader.readShort();
        short mpRegen = reader.readShort();
        // The index is used directly: a class that is not in the list throws here, before any
        // state has been replaced.
        SkillClassRecord charClass = GameScreen.classes[reader.readByte()];
        List<Skill> skills = readSkills(reader);
        long gold = reader.readLong();
        int gemsBound = reader.readInt();
        int gems = reader.readInt();
        Item?[] worn = readItems(reader);
        Item?[] bag = readItems(reader);
        // Everything up to here sits in local variables, so a broken first half leaves the old
        // character and map untouched. The second half is read from line to line while state is
        // already changing.
        Item?[] box = readItems(reader);

        RadarScreen.allCards = new ObjectList<CollectionCard>();
        TeleportShip.ships.removeAllElements();
        // ToArray makes a copy to walk over, because remove changes the list; the same holds for
        // the items below.
        foreach (Char other in GameScreen.chars.items.ToArray()) GameScreen.remove(other);
        foreach (ItemMap item in GameScreen.mapItems.items.ToArray()) GameScreen.remove(item);
        Char.itemTimers.removeAllElements();
        GameScreen.loadWaterImages();

        var me = Char.myChar();
        me.charId = charId;
        me.taskId = taskId;
        me.race = race;
        me.head = head;
        me.name = name;
        foreach (sbyte badge in badges) addBadge(me, badge);
        me.pkMode = pkMode;
        me.power = power;
        // Derived from the power, so it must follow the assignment above.
        me.updatePowerLevel();
        me.hpRegen = hpRegen;
        me.mpRegen = mpRegen;
        me.charClass = charClass;
        replaceSkills(me, skills);
        setMoney(me, gold, gems, gemsBound);
        wearItems(me, worn);
        fillBag(me, bag);
        fillBox(me, box);
        me.actionStatus = Char.STATUS_FALL;
        var screen = GameScreen.getInstance();
        // The bars start at the character's present HP and KI instead of running there from old
        // values.
        screen.shownHp = me.hp;
        screen.shownMp = me.mp;

        readPortraits(reader, race);
        reader.readByte(); // whether a card was entered
        // The server sends seconds and the clock here counts milliseconds. With 1,700,000,000 s
        // from the server and 1,699,999,995,000 ms here the offset is 5000. The L matters: as an
        // int the product would overflow.
        GameScreen.serverTimeOffset = reader.readInt() * 1000L - SystemUtils.currentTimeMillis();
        GameScreen.nameIconFlag = reader.readByte();
        requests.sendCharRace(race);
        requests.sendDeviceId();
        // The look is the last part of the record, so nothing may be read after it.
        readLook(reader, me);
    }

    /// <summary>The faces of players by their heads, then those of the guides of the own race.</summary>
    private static void readPortraits(DataReader reader, sbyte race)
    {
        // One pair of head and image takes 4 bytes.
        int avatars = reader.checkedCount(reader.readShort(), 4);
        short[] avatarHeads = new short[avatars];
        short[] avatarImages = new short[avatars];
        for (int i = 0; i < avatars; i++)
        {
            avatarHeads[i] = reader.readShort();
            avatarImages[i] = reader.readShort();
        }
        // Both arrays belong together by index; they are put in place only after all pairs are
        // read, so they always have the same length.
        Char.avatarHeadIds = avatarHeads;
        Char.avatarImageIds = avatarImages;

        int[] guideImages = [reader.readShort(), reader.readShort(), reader.readShort()];
        GameScreen.mainTicker.iconTable = [new int[3], new int[3], new int[3]];
        // Only the row of the own race is filled and the others stay at zero. The race must be 0,
        // 1 or 2, or the index throws.
        GameScreen.mainTicker.iconTable[race] = guideImages;
    }

    /// <summary>Skills that the client does not know are left out.</summary>
    private static List<Skill> readSkills(DataReader reader)
    {
        var skills = new List<Skill>();
        // All ids are taken from the reader before any lookup, so an unknown skill does not shift
        // what follows.
        foreach (short id in readShorts(reader, reader.readByte()))
        {
            if (SkillRegistry.find(id) is { } skill) skills.Add(skill);
            else DebugLog.warning("Skill " + id + " is unknown");
        }
        return skills;
    }

    private static void replaceSkills(Char me, List<Skill> skills)
    {
        // currentSkill is not cleared here: addSkill exchanges it for the new object with the same
        // template, so the player's choice survives the reload.
        me.skills.removeAllElements();
        me.keySkills.removeAllElements();
        foreach (Skill skill in skills) addSkill(me, skill);
        GameScreen.getInstance().sortSkills();
    }

    private static void addSkill(Char me, Skill skill)
    {
        SkillTemplate template = skill.template;
        // The first skill added becomes current if there is none; a new level of the current skill
        // takes its place.
        if (me.currentSkill == null || me.currentSkill.template == template) me.currentSkill = skill;
        me.skills.addElement(skill);
        // Only types 1 to 4 can be used, and a skill with levels needs at least level 1. With
        // maxLevel 7 and level 0 it is listed but gets no key; with maxLevel 0 its level does not
        // matter.
        bool isUsable = template.type is >= 1 and <= 4 && (template.maxLevel == 0 || template.maxLevel > 0 && skill.level > 0);
        if (!isUsable) return;
        // The server is told of the remembered selection only once that skill is really there and
        // usable.
        if (template.id == me.selectedSkillId) requests.selectSkill(me.selectedSkillId);
        me.keySkills.addElement(skill);
    }

    private static void changeClass(DataReader reader)
    {
        SkillClassRecord charClass = GameScreen.classes[reader.readByte()];
        long potential = reader.readLong();

        var me = Char.myChar();
        me.charClass = charClass;
        me.potential = potential;
        me.skills.removeAllElements();
        me.keySkills.removeAllElements();
        // Skills of the old class must not stay selected. With null here, the first skill that
        // addSkill receives afterwards becomes current.
        me.currentSkill = null;
    }

    private static void readSkillList(DataReader reader)
    {
        List<Skill> skills = readSkills(reader);
        var me = Char.myChar();
        // A new skill list also refills HP and KI, but must not bring a dead character back.
        if (!me.isDead())
        {
            me.hp = me.maxHp;
            me.mp = me.maxMp;
        }
        replaceSkills(me, skills);
    }

    private static void setMoneyAndVitals(DataReader reader)
    {
        long gold = reader.readLong();
        int gems = reader.readInt();
        long hp = reader.readLong();
        long mp = reader.readLong();
        int gemsBound = reader.readInt();

        var me = Char.myChar();
        setMoney(me, gold, gems, gemsBound);
        // Sets the values silently: no flying text, no sound, and the shown bars are not touched,
        // unlike in setOwnHp.
        me.hp = hp;
        me.mp = mp;
    }

    private static void setOwnHp(DataReader reader)
    {
        const int healingCompanion = 5003;
        long hp = reader.readLong();
        var me = Char.myChar();
        // Must be taken before HP is overwritten: from 300 to 250 gives -50.
        long gain = hp - me.hp;
        me.hp = hp;
        GameScreen.getInstance().shownHp = hp;
        // A loss is always shown, a gain only outside practice fights, and no change shows
        // nothing.
        if (gain < 0 || gain > 0 && me.pkMode != FightMode.PRACTICE)
        {
            showVitalChange(me, gain, TextTable.hpLabel, GameFont.KIND_RED, 20, healingCompanion);
        }
    }

    private static void setOwnMp(DataReader reader)
    {
        const int kiCompanion = 5001;
        long mp = reader.readLong();
        var me = Char.myChar();
        // A dead character keeps its KI; the value has been read already, so the message is still
        // used up.
        if (me.isDead()) return;
        long gain = mp - me.mp;
        me.mp = mp;
        GameScreen.getInstance().shownMp = mp;
        if (gain != 0) showVitalChange(me, gain, TextTable.kiLabel, GameFont.KIND_BLUE_BORDER, 23, kiCompanion);
    }

    private static void showVitalChange(Char me, long gain, string label, int style, int above, int companionImageId)
    {
        const int help = 29;
        me.showFlyingText(withSign(gain) + " " + label, style, above);
        // A loss ends with the text; sound and companion belong to gains.
        if (gain < 0) return;
        SoundManager.getInstance().playSound20();
        IconAnimation? companion = me.overheadIcon;
        // The companion takes part only if its image is the one for this kind of healing: HP and
        // KI have different ones.
        if (companion != null && companion.imageId == companionImageId)
        {
            // The effect starts 10 to the side the companion faces: at x 200 it begins at 210 for
            // direction 1 and at 190 otherwise.
            int x = companion.x + (companion.dir == 1 ? 10 : -10);
            FollowerEffect.create(x, companion.y + 10, -1, -1, me, help);
        }
    }

    private static Skill readSkill(DataReader reader)
    {
        short id = reader.readShort();
        // A single skill cannot be left out as in readSkills, so an unknown id throws before the
        // character is changed.
        return SkillRegistry.find(id) ?? throw new KeyNotFoundException("skill " + id);
    }

    private static void learnSkill(DataReader reader)
    {
        Skill skill = readSkill(reader);
        addSkill(Char.myChar(), skill);
        GameView.endWaitDialog();
        // Those that everybody starts with come silently.
        if (skill.skillId is not (0 or 14 or 28)) GameScreen.mainTicker.addInfo(TextTable.youLearnt + " " + skill.template.name);
    }

    private static void readStoredSlots(DataReader reader)
    {
        string name = reader.readUTF();
        sbyte[] ids = readBlock(reader);
        // An empty block is passed on as null, which the load methods receive in place of a list.
        sbyte[]? slots = ids.Length == 0 ? null : ids;
        var screen = GameScreen.getInstance();
        // The name tells which of the three slot sets was stored; other names are ignored.
        switch (name)
        {
            case "KSkill": screen.loadKeySkills(slots); break;
            case "OSkill": screen.loadOnScreenSkills(slots); break;
            case "CSkill": screen.loadCurrentSkill(slots); break;
        }
    }

    private static void upgradeSkill(DataReader reader)
    {
        Skill skill = readSkill(reader);
        var me = Char.myChar();
        // The same skill may sit in up to four lists and as the current skill; a place left out
        // would go on using the old level.
        replaceSkill(me.skills.items!, skill);
        replaceSkill(me.keySkills.items!, skill);
        replaceSkill(GameScreen.onScreenSkills, skill);
        replaceSkill(GameScreen.keySkills, skill);
        if (me.currentSkill?.template.id == skill.template.id) me.currentSkill = skill;
        GameView.endWaitDialog();
        GameScreen.mainTicker.addInfo(TextTable.youUpgraded + skill.template.name + TextTable.upgradedTo + skill.level);
    }

    /// <summary>Puts a new level of a skill in the place of the old one.</summary>
    private static void replaceSkill(IList<Skill?> skills, Skill skill)
    {
        for (int i = 0; i < skills.Count; i++)
        {
            // An empty slot gives null, which equals no id, so it is passed over. Only the first
            // match is replaced, and a list without the skill stays as it is.
            if (skills[i]?.template.id != skill.template.id) continue;
            skills[i] = skill;
            return;
        }
    }

    /// <summary>Commands that the server offers for the focused player; each carries him and the value that goes back.</summary>
    private static void readPlayerMenu(DataReader reader)
    {
        // Taken once, so that all rows refer to the same player even if the focus changes before
        // one is chosen.
        Char? focus = Char.myChar().charFocus;
        var rows = new List<Command>();
        int count = reader.readByte();
        for (int i = 0; i < count; i++)
        {
            string caption = reader.readUTF();
            string secondText = reader.readUTF();
            int choice = reader.readShort();
            rows.Add(new Command(caption, ScreenAction.playerMenuEntry, (focus, choice)) { tag = secondText });
        }
        // The answer may come when the player looks at something else.
        if (rows.Count == 0 || focus == null || !GameView.panel.isPlayerOpen) return;
        // The rows are added behind the commands already in the panel, and the layout is done
        // last, when all are in.
        rows.ForEach(GameView.panel.viewCommands.addElement);
        InfoDialog.hide();
        GameView.panel.layoutPlayerCommands();
    }
}
