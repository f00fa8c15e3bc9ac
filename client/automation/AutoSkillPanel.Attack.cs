namespace Vorlan;

/// <summary>The jobs of the automatic fight.</summary>
public partial class AutoSkillPanel
{
    private const long noDelay = -1;
    private const int useGateMs = 150;
    private const int bombSlot = 4;
    private const int bombGateMs = 100;
    private const int bombPauseMs = 180;
    public const int costsAllKi = 2;

    // By the key slot of the skill.

    public readonly long[] lastAttackTime = new long[GameScreen.keySkills.Length];
    public readonly long[] lastAutoUseTime = new long[GameScreen.keySkills.Length];

    public long lastAutoUseAny;
    public int switchIndex;
    public long switchInterval;
    public long lastSwitchTime;
    public long lastBombTime;
    public bool slotRefreshPending = true;

    public void update()
    {
        if (autoAttack) attackStep();
        if (bombHp > 0) bombStep();
        if (attackForDisciple && discipleNeedsHelp) helpDisciple();
        if (!Char.myChar().reviveOffered)
        {
            for (int slot = 0; slot < autoUse.Length; slot++)
            {
                if (autoUse[slot]) autoUseSlot(slot);
            }
        }
        if (slotRefreshPending && GameView.gameTick % 20 == 0)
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
        // The time left is counted where skills are painted: not under the open panel.
        if (fightingSkillOf(me) is not { } skill || me.hp <= 0 || (skill.isCoolingDown && !GameView.panel.isShow)) return;
        int slot = currentSkillSlot();
        long now = SystemUtils.currentTimeMillis();
        if (now - lastAttackTime[slot] <= attackWait(skill)) return;
        if (GameScreen.getInstance().canAttackMob(me.mobFocus))
        {
            skill.lastUseTime = now;
            attackFocusedMob();
        }
        else if (canAttackChar(me.charFocus))
        {
            skill.lastUseTime = now;
            attackFocusedChar();
        }
        else
        {
            return;
        }
        lastAttackTime[slot] = now;
    }

    /// <summary>The current skill; null for the dead, and when it isn't one for fights.</summary>
    private static Skill? fightingSkillOf(Char me)
    {
        bool isReady = !me.reviveOffered && !isDown(me);
        return isReady && me.currentSkill is { template.id: not (10 or 11) } skill && !skill.template.isType3() ? skill : null;
    }

    private static bool isDown(Char character) => character.actionStatus is Char.STATUS_DEAD or Char.STATUS_DEADFALL;

    /// <summary>Key slot of the current skill, the first when it is on none.</summary>
    public int currentSkillSlot() => Math.Max(Array.IndexOf(GameScreen.keySkills, Char.myChar().currentSkill), 0);

    /// <summary>Milliseconds between two attacks.</summary>
    public long attackWait(Skill skill) =>
        skill.template.id is 7 or 18 or 20 or 22 or 23 ? skill.coolDown + 500 : Math.Max(skill.coolDown * 12L / 10, 415);

    public void attackFocusedMob()
    {
        var mobs = new ObjectList<Mob>();
        mobs.addElement(Char.myChar().mobFocus!);
        RequestService.getInstance().sendSkillAttack(mobs, new ObjectList<Char>(), 1);
    }

    public void attackFocusedChar()
    {
        var chars = new ObjectList<Char>();
        chars.addElement(Char.myChar().charFocus!);
        RequestService.getInstance().sendSkillAttack(new ObjectList<Mob>(), chars, 2);
    }

    /// <summary>By modes and flags; a skill for friends is for everybody who isn't at war with all.</summary>
    public bool canAttackChar(Char? character)
    {
        const int arena = 113;
        var me = Char.myChar();
        if (character == null || me.currentSkill == null) return false;
        bool isForFriends = me.currentSkill.template.isType2();
        if (MapTiles.mapId == arena ? character.pkMode is 3 or 5 : !isDown(character) && !isForFriends && isEnemy(me, character))
        {
            return true;
        }
        return isForFriends && character.pkMode != 5;
    }

    private static bool isEnemy(Char me, Char other)
    {
        const int flagAgainstAll = 8;
        bool isFlagEnemy = me.teamFlag != 0 && other.teamFlag != 0 && (me.teamFlag != other.teamFlag || me.teamFlag == flagAgainstAll);
        return isFlagEnemy || me.pkMode == 5 || other.pkMode == 5 || (me.pkMode == other.pkMode && me.pkMode is 1 or 3 or 4);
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
            GameClock.start("bomb", fireBomb(skill), me);
        }
    }

    private static IEnumerator<int> fireBomb(Skill skill)
    {
        if (Char.myChar().currentSkill == skill)
        {
            GameScreen.getInstance().useSkill(skill);
            yield return bombPauseMs;
        }
        GameScreen.getInstance().useSkill(skill);
    }

    /// <summary>Attacks the monster farthest away, where the disciple may stand.</summary>
    private void helpDisciple()
    {
        var me = Char.myChar();
        if (me.currentSkill is not { } skill || skill.template.isType3() || GameScreen.mobs.size() == 0) return;
        me.mobFocus = GameScreen.mobs.items.MaxBy(mob => (long)(mob.x - me.cx) * (mob.x - me.cx) + (long)(mob.y - me.cy) * (mob.y - me.cy));
        int slot = currentSkillSlot();
        long now = SystemUtils.currentTimeMillis();
        if (now - lastAttackTime[slot] > skill.coolDown + 100 && GameScreen.getInstance().canAttackMob(me.mobFocus))
        {
            attackFocusedMob();
            lastAttackTime[slot] = now;
            discipleNeedsHelp = false;
        }
    }

    public void autoUseSlot(int slot)
    {
        if (MapTiles.mapId is 21 or 22 or 23 || GameScreen.keySkills[slot] is not { isCoolingDown: false } skill) return;
        if (skill.coolDown == 0)
        {
            autoUseDelay[slot] = 500;
            return;
        }
        long now = SystemUtils.currentTimeMillis();
        bool isDue = now - lastAutoUseTime[slot] > autoUseDelay[slot] && now - lastAutoUseAny > useGateMs;
        if (!isDue || !hasManaFor(skill) || GameScreen.getInstance().isActionBlocked()) return;
        lastAutoUseAny = now;
        if (use(skill)) lastAutoUseTime[slot] = now;
    }

    /// <summary>
    /// Uses a skill. When another one was in use it is only chosen, and the answer is false. Choosing closes menus and
    /// chat lines, so it waits while the player has one open.
    /// </summary>
    public static bool use(Skill skill)
    {
        var screen = GameScreen.getInstance();
        bool isChosen = screen.lastSelectedSkill == null || screen.lastSelectedSkill == skill;
        if (isChosen || !(GameView.menu.shown || ChatInputBox.getInstance().shown)) screen.useSkill(skill);
        return isChosen;
    }

    public bool hasManaFor(Skill skill) =>
        skill.template.manaCostKind == costsAllKi || Char.myChar().mp >= GameScreen.manaCost(skill);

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
        if (fightingSkillOf(me) is not { isCoolingDown: false } skill) return;
        switchInterval = switchIntervalFor(skill);
        long now = SystemUtils.currentTimeMillis();
        if (now - lastSwitchTime < switchInterval) return;
        lastSwitchTime = now;
        switchIndex = switchIndex < switchTargets.size() ? switchIndex : 0;
        me.charFocus = GameScreen.findCharById(switchTargets.items[switchIndex].charId);
        switchIndex = (switchIndex + 1) % switchTargets.size();
        if (canAttackChar(me.charFocus) && skill.rangeX * 3 > Math.Abs(me.cx - me.charFocus!.cx) * 2)
        {
            skill.lastUseTime = now;
            attackFocusedChar();
        }
    }

    public long switchIntervalFor(Skill skill) => skill.coolDown <= 500 ? 1000 : 200 + skill.coolDown * 12L / 10;
}
