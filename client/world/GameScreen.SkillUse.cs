namespace Vorlan;

/// <summary>Skills that the player chooses and uses.</summary>
public partial class GameScreen
{
    /// <summary>The skill last chosen by key or button: a first press chooses a skill, a further one uses it.</summary>
    public Skill? lastSelectedSkill;
    /// <summary>A button has just attacked; the fire key doesn't attack once more in this tick.</summary>
    public bool skillJustUsed;

    /// <summary>Chooses the skill of a key or button, or uses it when it was chosen before.</summary>
    /// <param name="byPlayer">The add-on leaves open what the player has open: its own menu would close before it can be used.</param>
    public void useSkill(Skill? skill, bool byPlayer = true)
    {
        var me = Char.myChar();
        if (skill == null || me.isSkillLocked || isActionBlocked() || questNumber < 2) return;
        Skill? previous = lastSelectedSkill;
        me.currentSkill = skill;
        selectedSkillSlot = -1;
        if (previous != null && previous != skill)
        {
            announceSkill(skill, byPlayer);
            autoAttack = 0;
        }
        else if (skill.template.isType3())
        {
            castSelfSkill(skill, byPlayer);
        }
        else
        {
            if (previous == null) announceSkill(skill, byPlayer);
            // Help for nobody doesn't count as chosen.
            if (skill.template.isType2() && me.charFocus == null) return;
            if (me.canAttackFocus())
            {
                doAttack(forced: true);
                skillJustUsed = !AutoTrainPanel.instance.isAtWork;
            }
        }
        lastSelectedSkill = skill;
    }

    /// <summary>Chooses a skill in the panel and attacks with it at once.</summary>
    public void selectAndUseSkill(Skill? skill)
    {
        if (skill == null || isPeacefulArena()) return;
        if (skill.template.isType3())
        {
            castSelfSkill(skill);
            return;
        }
        selectedSkillSlot = -1;
        announceSkill(skill);
        Char.myChar().currentSkill = skill;
        doAttack(forced: true);
    }

    /// <summary>Uses a skill that needs no target.</summary>
    public void castSelfSkill(Skill? skill, bool byPlayer = true)
    {
        if (skill == null || isPeacefulArena() || !hasEnoughMpFor(skill)) return;
        selectedSkillSlot = -1;
        announceSkill(skill, byPlayer);
        var me = Char.myChar();
        me.currentSkill = skill;
        me.useCurrentSkill();
        autoAttack = 0;
    }

    private void announceSkill(Skill skill, bool byPlayer = true)
    {
        RequestService.getInstance().selectSkill(skill.template.id);
        if (byPlayer) resetActionState();
    }

    /// <summary>On these maps only fighters use skills.</summary>
    private static bool isPeacefulArena() => MapTiles.mapId is 112 or 113 && Char.myChar().pkMode == FightMode.PEACE;

    /// <summary>Tests the current skill and tells the player what is missing.</summary>
    public bool hasEnoughMpForSkill() => hasEnoughMpFor(Char.myChar().currentSkill);

    private bool hasEnoughMpFor(Skill? skill)
    {
        if (skill != null && !Char.myChar().hasManaFor(skill))
        {
            mainTicker.addInfo(TextTable.notEnoughKi);
            autoAttack = 0;
            return false;
        }
        if (skill != null && isLearnt(skill)) return true;
        GameView.startOkDialog(TextTable.attackSkillNoPoints);
        return false;
    }

    /// <summary>The same test without a word to the player.</summary>
    public bool canUseCurrentSkill() =>
        Char.myChar() is { currentSkill: { } skill } me && me.hasManaFor(skill) && isLearnt(skill);

    private static bool isLearnt(Skill skill) => skill.template.maxLevel < 1 || skill.level != 0;
}
