namespace Vorlan;

/// <summary>The jobs of the automatic fight.</summary>
public partial class AutoSkillPanel
{
    private const long noDelay = -1;
    private const int useGateMs = 150;
    private const int bombSlot = 4;
    private const int bombGateMs = 100;
    private const int bombPauseMs = 180;
    private const int refreshTicks = 20;

    // By the key slot of the skill.

    public readonly long[] lastAttackTime = new long[GameScreen.keySkills.Length];
    public readonly long[] lastAutoUseTime = new long[GameScreen.keySkills.Length];

    public long lastAutoUseAny;
    public int switchIndex;
    public long switchInterval;
    public long lastSwitchTime;
    public long lastBombTime;
    public bool slotRefreshPending = true;

    /// <summary>The last current skill that was a blow.</summary>
    private Skill? fightingSkill;
    /// <summary>A skill that was chosen by itself, and is no blow.</summary>
    private Skill? interruption;
    private bool isInterruptionUsed;

    public void update()
    {
        if (autoAttack) attackStep();
        if (interruption != null) takeUpFight(Char.myChar());
        if (bombHp > 0) bombStep();
        if (attackForDisciple && discipleNeedsHelp) helpDisciple();
        if (!Char.myChar().reviveOffered && findDueSlot() is var due and >= 0) autoUseSlot(due);
        // The server's own may come a moment after the map.
        if (slotRefreshPending && AddOn.isTick(refreshTicks))
        {
            slotRefreshPending = false;
            refreshSlots();
        }
        if (targetSwitch) switchStep();
    }

    /// <summary>Attacks the focus as often as the current skill allows.</summary>
    private void attackStep()
    {
        var me = Char.myChar();
        if (fightingSkillOf(me) is not { } skill || me.hp <= 0 || !GameScreen.getInstance().canUseCurrentSkill()) return;
        int slot = currentSkillSlot();
        long now = SystemUtils.currentTimeMillis();
        if (now - lastAttackTime[slot] <= attackWait(skill)) return;
        bool isMob = canAttackMob(me.mobFocus);
        if ((!isMob && !canAttackChar(me.charFocus)) || !me.payForSkill(skill)) return;
        lastAttackTime[slot] = now;
        if (isMob) attackFocusedMob();
        else attackFocusedChar();
    }

    private static bool canAttackMob(Mob? mob) => AutoTrainPanel.isAlive(mob) && GameScreen.getInstance().canAttackMob(mob);

    /// <summary>The current skill; null for the dead, and when it isn't one for fights.</summary>
    private static Skill? fightingSkillOf(Char me)
    {
        bool isReady = !me.reviveOffered && !me.isDead();
        return isReady && isForFights(me.currentSkill) ? me.currentSkill : null;
    }

    /// <summary>Goes on by itself once another skill has done its work.</summary>
    private static bool isBlow(Skill? skill) => isForFights(skill) && !skill!.template.isType2();

    private static bool isForFights(Skill? skill) => skill is { template.id: not (SkillKind.CHARGE_IN_AIR or SkillKind.CHARGE) } && !skill.template.isType3();

    /// <summary>Key slot of the current skill, the first when it is on none.</summary>
    public int currentSkillSlot() => Math.Max(Array.IndexOf(GameScreen.keySkills, Char.myChar().currentSkill), 0);

    /// <summary>Milliseconds between two attacks.</summary>
    public long attackWait(Skill skill) =>
        skill.template.id is SkillKind.HEAL_FRIEND or 18 or SkillKind.CLOSE_TO_BODY or 22 or SkillKind.BIND
            ? skill.coolDown + 500
            : Math.Max(skill.coolDown * 12L / 10, 415);

    public void attackFocusedMob()
    {
        var mobs = new ObjectList<Mob>();
        mobs.addElement(Char.myChar().mobFocus!);
        RequestService.getInstance().sendSkillAttack(mobs, new ObjectList<Char>(), RequestService.aimAtMob);
    }

    public void attackFocusedChar()
    {
        var chars = new ObjectList<Char>();
        chars.addElement(Char.myChar().charFocus!);
        RequestService.getInstance().sendSkillAttack(new ObjectList<Mob>(), chars, RequestService.aimAtChar);
    }

    /// <summary>
    /// Differs from what the player may attack: nobody for a duel or a hunt alone, in the arena whoever fights there, and with
    /// a skill for friends everybody who isn't at war with all.
    /// </summary>
    public bool canAttackChar(Char? character)
    {
        const int arena = 113;
        var me = Char.myChar();
        if (character == null || me.currentSkill == null) return false;
        if (MapTiles.mapId == arena && character.pkMode is FightMode.DUEL or FightMode.AGAINST_ALL) return true;
        if (me.currentSkill.template.isType2()) return character.pkMode != FightMode.AGAINST_ALL;
        return MapTiles.mapId != arena && me.isEnemyOf(character, alsoByHunt: false);
    }

    /// <summary>Fires the skill of the fifth slot once the focus is weak enough.</summary>
    private void bombStep()
    {
        var me = Char.myChar();
        Skill? skill = GameScreen.keySkills[bombSlot];
        long now = SystemUtils.currentTimeMillis();
        if (me.charFocus is not { } focus || skill == null || skill.isCoolingDown || now - lastBombTime <= bombGateMs) return;
        bool isTarget = focus.hp > 0 || AutoPlayPanel.instance.isRealPlayer(focus);
        if (isTarget && bombHp >= focus.hp)
        {
            lastBombTime = now;
            GameClock.start("bomb", fireBomb(), forCharacter: true);
        }
    }

    private static IEnumerator<int> fireBomb()
    {
        if (Char.myChar().currentSkill == GameScreen.keySkills[bombSlot])
        {
            GameScreen.getInstance().useSkill(GameScreen.keySkills[bombSlot], byPlayer: false);
            yield return bombPauseMs;
        }
        GameScreen.getInstance().useSkill(GameScreen.keySkills[bombSlot], byPlayer: false);
    }

    /// <summary>Attacks the monster farthest away, where the disciple may stand.</summary>
    private void helpDisciple()
    {
        var me = Char.myChar();
        if (me.currentSkill is not { } skill || skill.template.isType3() || GameScreen.mobs.size() == 0) return;
        me.mobFocus = GameScreen.mobs.items.MaxBy(mob => (long)(mob.x - me.cx) * (mob.x - me.cx) + (long)(mob.y - me.cy) * (mob.y - me.cy));
        int slot = currentSkillSlot();
        long now = SystemUtils.currentTimeMillis();
        bool isDue = now - lastAttackTime[slot] > skill.coolDown + 100 && GameScreen.getInstance().canUseCurrentSkill();
        if (isDue && canAttackMob(me.mobFocus) && me.payForSkill(skill))
        {
            attackFocusedMob();
            lastAttackTime[slot] = now;
            discipleNeedsHelp = false;
        }
    }

    /// <summary>Of the slots whose time has come, the one that has waited longest; -1 without any.</summary>
    private int findDueSlot()
    {
        int due = -1;
        if (MapTiles.isHome(MapTiles.mapId)) return due;
        long now = SystemUtils.currentTimeMillis();
        for (int slot = 0; slot < autoUse.Length; slot++)
        {
            if (!autoUse[slot] || GameScreen.keySkills[slot] is not { isCoolingDown: false } skill) continue;
            if (skill.coolDown == 0)
            {
                autoUseDelay[slot] = 500;
            }
            else if (!isForNobody(skill, slot) && now - lastAutoUseTime[slot] > autoUseDelay[slot] && hasManaFor(skill) && (due < 0 || lastAutoUseTime[slot] < lastAutoUseTime[due]))
            {
                due = slot;
            }
        }
        return due;
    }

    /// <summary>For friends, while none is marked, enemies are marked in turn, or "Tự Đánh" wouldn't strike with it at once.</summary>
    private bool isForNobody(Skill skill, int slot) =>
        skill.template.isType2()
        && (targetSwitch || Char.myChar().charFocus is null or { pkMode: FightMode.AGAINST_ALL }
            || autoAttack && SystemUtils.currentTimeMillis() - lastAttackTime[slot] <= attackWait(skill));

    public void autoUseSlot(int slot)
    {
        long now = SystemUtils.currentTimeMillis();
        if (GameScreen.keySkills[slot] is not { } skill || now - lastAutoUseAny <= useGateMs || GameScreen.getInstance().isActionBlocked())
        {
            return;
        }
        lastAutoUseAny = now;
        if (isBlow(Char.myChar().currentSkill)) fightingSkill = Char.myChar().currentSkill;
        interruption = isBlow(skill) ? null : skill;
        isInterruptionUsed = use(skill) || skill.template.isType2();
        if (isInterruptionUsed) lastAutoUseTime[slot] = now;
    }

    /// <summary>Chooses the last fighting skill again once the other one has done its work.</summary>
    private void takeUpFight(Char me)
    {
        if (me.isUsingSkill() || me.isMoveLocked || GameScreen.getInstance().isActionBlocked()) return;
        // While nothing strikes by itself, a skill for friends stays chosen.
        if (!autoAttack && !targetSwitch && interruption!.template.isType2()) return;
        // What was only chosen is used next, unless it has become too dear or was switched off.
        if (!isInterruptionUsed && findDueSlot() >= 0) return;
        bool isChosen = me.currentSkill == interruption;
        interruption = null;
        if (isChosen && fightingSkill != null && me.getSkill(fightingSkill.template) is { } skill) GameScreen.getInstance().useSkill(skill, byPlayer: false);
    }

    /// <summary>Uses a skill. When another one was in use it is only chosen, and the answer is false.</summary>
    public static bool use(Skill skill)
    {
        var screen = GameScreen.getInstance();
        bool isChosen = screen.lastSelectedSkill == null || screen.lastSelectedSkill == skill;
        screen.useSkill(skill, byPlayer: false);
        return isChosen;
    }

    public bool hasManaFor(Skill skill) => skill.template.takesAllMana || Char.myChar().hasManaFor(skill);

    /// <summary>Fills the key slots of a character who has none with the skills of the class.</summary>
    public void refreshSlots()
    {
        var me = Char.myChar();
        if (me.charClass == null || me.skills.size() == 0 || Array.Exists(GameScreen.keySkills, static skill => skill != null)) return;
        SkillTemplate[] templates = me.charClass.skillTemplates;
        for (int slot = 0; slot < Math.Min(templates.Length, GameScreen.keySkills.Length); slot++)
        {
            GameScreen.keySkills[slot] = me.getSkill(templates[slot]);
        }
        GameScreen.getInstance().saveKeySkills();
    }

    /// <summary>Attacks the players of the list in turn.</summary>
    private void switchStep()
    {
        if (switchTargets.size() == 0)
        {
            AddOn.tell("Danh sách chuyển mục tiêu trống!");
            targetSwitch = false;
            return;
        }
        var me = Char.myChar();
        if (fightingSkillOf(me) is not { isCoolingDown: false } skill || !GameScreen.getInstance().canUseCurrentSkill()) return;
        switchInterval = switchIntervalFor(skill);
        long now = SystemUtils.currentTimeMillis();
        if (now - lastSwitchTime < switchInterval) return;
        lastSwitchTime = now;
        switchIndex = switchIndex < switchTargets.size() ? switchIndex : 0;
        me.charFocus = GameScreen.findCharById(switchTargets.items[switchIndex].charId);
        switchIndex = (switchIndex + 1) % switchTargets.size();
        if (canAttackChar(me.charFocus) && skill.rangeX * 3 > Math.Abs(me.cx - me.charFocus!.cx) * 2)
        {
            if (me.payForSkill(skill)) attackFocusedChar();
        }
    }

    public long switchIntervalFor(Skill skill) => skill.coolDown <= 500 ? 1000 : 200 + skill.coolDown * 12L / 10;
}
