namespace Vorlan;

/// <summary>The fight that the server lets the character lead alone, and healing beans.</summary>
public partial class GameScreen
{
    private const int beanPauseMs = 10000;
    /// <summary>Skills that the automatic fight leaves to the player.</summary>
    private static readonly sbyte[] notAutomaticSkills = [SkillKind.CHARGE_IN_AIR, SkillKind.CHARGE, SkillKind.SELF_BLAST, SkillKind.BIND, SkillKind.HEAL_FRIEND];

    public long lastBeanTime;

    /// <summary>One step of the fight that the server lets the character lead alone.</summary>
    public void autoFightStep()
    {
        var me = Char.myChar();
        if (!autoFightEnabled || me.isDead()
            || me.isSkillHeld || me.isChargingA || me.isChargingSkill() || findMobToFight(anyAlive: true) == null)
        {
            return;
        }
        if (GameView.gameTick % 150 == 0 && !hasBeans(me)) RequestService.getInstance().sendOutOfBeans();
        if (me.hp <= me.maxHp * 20 / 100 || me.mp <= me.maxMp * 20 / 100) useHealBean();
        chooseAutoTarget(me);
        bool isBusy = me.skillTargets != null && me.projectile != null && me.projectileEffect != null;
        if (me.mobFocus != null && !isBusy && me.findStrongestSkill(barSkills, isAutomatic) is { } skill)
        {
            // A player in focus would take the blow.
            me.charFocus = null;
            useSkill(skill);
            // A boss at rest has lost the focus by now.
            if (me.mobFocus != null) focusTarget(me.mobFocus);
        }
    }

    private static void chooseAutoTarget(Char me)
    {
        if (me.mobFocus == null || me.mobFocus.isTemporary)
        {
            Mob? mob = findMobToFight(anyAlive: false);
            if (mob != null)
            {
                me.cx = mob.x;
                me.cy = mob.y;
                me.mobFocus = mob;
                RequestService.getInstance().sendCharMove();
            }
        }
        else if (me.mobFocus.hp <= 0 || me.mobFocus.status is Mob.STATUS_GONE or Mob.STATUS_DEAD)
        {
            me.mobFocus = null;
        }
    }

    private static Mob? findMobToFight(bool anyAlive)
    {
        foreach (Mob mob in mobs.items)
        {
            bool isAlive = mob.status is not (Mob.STATUS_GONE or Mob.STATUS_DEAD);
            if (isAlive && (anyAlive || (mob.hp > 0 && !mob.isTemporary))) return mob;
        }
        return null;
    }

    private static bool hasBeans(Char me)
    {
        foreach (Item? item in me.bagItems)
        {
            if (item is { template.isBean: true }) return true;
        }
        return false;
    }

    private static bool isAutomatic(Skill skill) => Array.IndexOf(notAutomaticSkills, skill.template.id) < 0;

    /// <summary>Eats a healing bean, at most one in ten seconds.</summary>
    public void useHealBean()
    {
        var me = Char.myChar();
        long now = SystemUtils.currentTimeMillis();
        if (me.isSkillLocked || me.isParalysed || me.boundSkillId > 0 || now - lastBeanTime < beanPauseMs) return;
        if (!me.hasBodyItemType6())
        {
            mainTicker.addInfo(TextTable.outOfBeans);
            return;
        }
        EffectAnimation.createOnChar(11, me, 5);
        EffectAnimation.createOnChar(104, me, 4);
        lastBeanTime = now;
        SoundManager.getInstance().playSound12();
    }
}
