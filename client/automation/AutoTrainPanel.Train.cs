namespace Vorlan;

/// <summary>The training itself: chooses the next monster, goes there and attacks.</summary>
public partial class AutoTrainPanel
{
    private const int emptyNoticeMs = 5000;
    private const int jumpPauseMs = 100;
    private const int jumpDistance = 100;
    private const int wallStep = 20;
    private const int verdanRace = 1;
    private const int stepTicks = 20;
    private const int reachMs = 5000;
    private const int msPerPixel = 5;
    private const int leaveMs = 60_000;
    private const int pauseMs = 3000;

    /// <summary>Skills that heal, charge, transform or hold: they don't train.</summary>
    private static readonly sbyte[] unfitSkills =
    [
        1, 3, 5, SkillKind.HEAL_FRIEND, SkillKind.COSTS_HP, SkillKind.CHARGE_IN_AIR, SkillKind.CHARGE, SkillKind.SELF_BLAST,
        18, SkillKind.CLOSE_TO_BODY, 22, SkillKind.BIND,
    ];

    public long lastEmptyNotice;
    public long lastMoveTime;

    // The monster that is being fought. It is left for a while when it loses no HP in time.

    private const long never = -1;
    private int rivalId;
    private long rivalHp;
    private long rivalUntil;
    private long lastLook;

    public void trainStep()
    {
        var me = Char.myChar();
        if (!(training || GameScreen.autoFightEnabled) || me.isDead()) return;
        if (trainList.size() == 0)
        {
            tellEmptyList();
            training = false;
            return;
        }
        // A blow would end the character's own healing.
        if (me.isToggleSkillOn && me.mp < me.maxMp / 2) return;
        if (me.mobFocus is { isTemporary: false } focus)
        {
            if (!isAlive(focus)) forgetLeft();
            if (!isAlive(focus) || !isAllowedTarget(focus) || isOutOfReach(me, focus)) me.mobFocus = null;
        }
        else if (!findTarget(me))
        {
            return;
        }
        attackFocus(me);
    }

    /// <summary>Whoever hops on the spot moves, too: only the monster's HP tell whether it can be reached.</summary>
    private bool isOutOfReach(Char me, Mob mob)
    {
        long now = SystemUtils.currentTimeMillis();
        long nextBlow = findNextBlow(me);
        // The dead don't train, nor does who heals himself.
        bool isHeldUp = now - lastLook > pauseMs || GameScreen.isAttackHeldUp || GameScreen.getInstance().captchaMob != null
            || me.isHeldBySkill || me.isSkillLocked;
        lastLook = now;
        if (mob.mobId != rivalId || mob.hp != rivalHp || nextBlow == never || isHeldUp)
        {
            (rivalId, rivalHp) = (mob.mobId, mob.hp);
            rivalUntil = Math.Max(nextBlow, now) + reachMs + Math.Abs(me.cx - mob.x) * msPerPixel;
        }
        if (now < rivalUntil || now < nextBlow) return false;
        mob.leftUntil = now + leaveMs;
        return true;
    }

    /// <summary>When one of the skills is ready that the character can pay; <see cref="never"/> without any.</summary>
    private static long findNextBlow(Char me)
    {
        long next = never;
        foreach (Skill? skill in GameScreen.keySkills)
        {
            if (skill == null || !isFit(skill) || !me.hasManaForAutomatic(skill)) continue;
            long ready = skill.lastUseTime + skill.coolDown;
            if (next == never || ready < next) next = ready;
        }
        return next;
    }

    /// <summary>After a monster has been beaten the others stand elsewhere, and so does the character.</summary>
    private static void forgetLeft()
    {
        foreach (Mob mob in GameScreen.mobs.items) mob.leftUntil = 0;
    }

    private void tellEmptyList()
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - lastEmptyNotice > emptyNoticeMs)
        {
            lastEmptyNotice = now;
            AddOn.tell("Danh Sách Tàn Sát Trống!");
        }
    }

    /// <summary>Collects what lies about, else takes a monster into focus or waits where the next one will be. False without any.</summary>
    private bool findTarget(Char me)
    {
        pickUp(me);
        if (me.itemFocus != null) return true;
        if (chooseTarget(living) is { } target)
        {
            me.mobFocus = target;
            rivalId = -1;
            if (GameScreen.autoFightEnabled) AutoPlayPanel.instance.teleportTo(target.x, target.y);
            return true;
        }
        if (chooseTarget(nextToReturn) is not { } next) return false;
        if (GameScreen.autoFightEnabled)
        {
            AutoPlayPanel.instance.teleportTo(next.spawnX, next.spawnY);
        }
        else if (!stepOverWall(me, next.spawnX))
        {
            me.moveTarget = new MovePoint(next.spawnX, next.spawnY);
            me.taskCommand = new Command(null, ScreenAction.attackOnArrival);
        }
        return true;
    }

    private static void pickUp(Char me)
    {
        AutoPlay pickUp = AutoPlay.instance;
        if (GameScreen.autoFightEnabled || !pickUp.pickUpOn)
        {
            me.itemFocus = null;
            return;
        }
        pickUp.chooseItem();
        if (me.itemFocus != null)
        {
            pickUp.pickStep();
            pickUp.chooseItem();
        }
    }

    private const int living = 0;
    private const int nextToReturn = 1;

    /// <summary>Of the listed monsters, the nearest living one (mode 0) or the one that died first (mode 1).</summary>
    public Mob? chooseTarget(int mode)
    {
        var me = Char.myChar();
        Mob? best = null;
        long now = SystemUtils.currentTimeMillis();
        long bestValue = mode == living ? 9999 : now;
        foreach (int mobId in trainList.items)
        {
            if (GameScreen.getMobAt(mobId) is not { isTemporary: false } mob || (mode == living && !(isAlive(mob) && isAllowedTarget(mob) && mob.leftUntil <= now)))
            {
                continue;
            }
            long value = mode == living ? Math.Abs(me.cx - mob.x) : mob.deathTime;
            if (value < bestValue)
            {
                bestValue = value;
                best = mob;
            }
        }
        return best;
    }

    internal static bool isAlive(Mob? mob) => mob is { hp: > 0 } && mob.status is not (Mob.STATUS_GONE or Mob.STATUS_DEAD);

    public bool isAllowedTarget(Mob mob) => GameScreen.autoFightEnabled || attackSuperMobs || !mob.isSuperMob();

    /// <summary>Climbs a wall that stands on the way to a target. False when there is none.</summary>
    private static bool stepOverWall(Char me, int targetX)
    {
        int headY = me.cy - me.headHeight;
        int x;
        if (me.cx < targetX && me.dir == 1 && MapTiles.isTileType(me.cx + me.halfWidth, headY, TileFlag.WALL_RIGHT))
        {
            x = me.cx + wallStep;
        }
        else if (targetX < me.cx && me.dir == -1 && MapTiles.isTileType(me.cx - me.halfWidth - 1, headY, TileFlag.WALL_LEFT))
        {
            x = me.cx - wallStep;
        }
        else
        {
            return false;
        }
        me.moveTarget = new MovePoint(x, AutoMapTravel.findGroundY(x));
        return true;
    }

    private void attackFocus(Char me)
    {
        if (me.mobFocus is not { } mob || me is { projectile: not null, projectileEffect: not null }) return;
        long now = SystemUtils.currentTimeMillis();
        bool isFar = Math.Abs(me.cx - mob.x) > jumpDistance || Math.Abs(me.cy - mob.y) > jumpDistance;
        if (GameScreen.autoFightEnabled && isFar && now - lastMoveTime > jumpPauseMs)
        {
            lastMoveTime = now;
            AutoPlayPanel.instance.teleportTo(mob.x, mob.y);
        }
        if (!me.isUsingSkill() && me.findStrongestSkill(GameScreen.keySkills, isFit) is { } skill)
        {
            // A player in focus would take the blow.
            me.charFocus = null;
            AutoSkillPanel.use(skill);
            // A boss at rest has lost the focus by now.
            if (me.mobFocus == null) mob.leftUntil = now + leaveMs;
            else GameScreen.getInstance().focusTarget(mob);
        }
    }

    private static bool isFit(Skill skill)
    {
        const int replacedSkill = 2;
        const int replacement = 5;
        var me = Char.myChar();
        bool isReplaced = me.race == verdanRace && skill.template.id == replacedSkill
            && me.charClass?.skillTemplates is { Length: > replacement } templates && me.getSkill(templates[replacement]) != null;
        return !isReplaced && Array.IndexOf(unfitSkills, skill.template.id) < 0;
    }
}
