namespace Vorlan;

/// <summary>Blows at the focus, and the way to where they reach it.</summary>
public partial class GameScreen
{
    private const int trailOfStep = 10;
    private const int walkTolerance = 16;

    /// <summary>Attacks or approaches the focus. Unless forced, an exit under the character goes first.</summary>
    public void doAttack(bool forced)
    {
        var me = Char.myChar();
        if (!forced && (me.mobFocus == null || me.mobFocus.templateId == 0)
            && (me.findOfflineWaypointHere() ?? me.findWaypointHere()) is { } waypoint)
        {
            waypoint.label?.command?.performAction();
            return;
        }
        if ((MapTiles.mapId == fixedNpcMapId && me.npcFocus != null) || me.actionStatus == Char.STATUS_DEAD) return;
        me.vx = 0;
        me.vy = 0;
        if (me.isCurrentSkillType3() && me.canAttackFocus())
        {
            if (hasEnoughMpForSkill()) me.useCurrentSkill();
        }
        else if (checkAttack())
        {
            strike(me);
        }
        if (me.isCurrentSkillType2()) autoAttack = 0;
    }

    private void strike(Char me)
    {
        if (me.isChargingSkill() && me.canAttackFocus())
        {
            if (hasEnoughMpForSkill()) me.tryCharge();
            else me.stopAttack();
            return;
        }
        bool onGround = MapTiles.isTileType(me.cx, me.cy, TileFlag.GROUND);
        int skillId = me.currentSkill?.skillId ?? -1;
        SkillAnimation? animation = (uint)skillId < (uint)skillHitTable.Length ? skillHitTable[skillId] : null;
        me.useSkill(animation, inAir: onGround ? 0 : 1);
        if (onGround) me.hoverTicks = 20;
    }

    /// <summary>No blow begins now, wherever its target stands. Who trains by himself doesn't stop for a letter.</summary>
    public static bool isAttackHeldUp =>
        ChatInputBox.getInstance().shown || InfoDialog.waiting || Char.myChar().isMoveLocked
        || (AutoTrainPanel.instance.isAtWork ? Char.isCarriedAlong : Char.isInputLocked);

    /// <summary>
    /// True when the own character may hit its focus now. Otherwise it walks there, talks,
    /// picks up or offers commands, whatever the focus asks for.
    /// </summary>
    public bool checkAttack()
    {
        var me = Char.myChar();
        if (isBlockedAbove(me.charFocus) || isBlockedAbove(me.mobFocus) || isBlockedAbove(me.npcFocus) || isAttackHeldUp) return false;
        if (me.currentSkill?.template.id == SkillKind.STUN)
        {
            if (me.itemFocus != null)
            {
                pickUpFocusedItem();
                return false;
            }
        }
        else if (me.isCurrentSkillType2() && me.npcFocus == null)
        {
            return hasEnoughMpForSkill();
        }
        if (me.skillPaint != null) return false;
        if (me.mobFocus != null) return checkMob(me, me.mobFocus);
        if (me.npcFocus != null) talkTo(me, me.npcFocus);
        else if (me.charFocus != null) return checkPlayer(me, me.charFocus);
        else pickUpFocusedItem();
        return false;
    }

    private bool checkMob(Char me, Mob mob)
    {
        if (mob.isSpecialBigMob() && mob.status == Mob.STATUS_REST)
        {
            me.mobFocus = null;
            me.moveTarget = null;
            return false;
        }
        autoFight = true;
        if (!canAttackMob(mob)) return false;
        Skill? skill = me.currentSkill;
        if (captchaMob != null || skill == null || skill.template.type is SkillType.SELF or SkillType.DEAD
            || mob.status is Mob.STATUS_GONE or Mob.STATUS_DEAD || !hasEnoughMpForSkill())
        {
            return false;
        }
        me.dir = me.cx < mob.x ? 1 : -1;
        me.vx = 0;
        int dx = Math.Abs(me.cx - mob.x);
        int dy = Math.Abs(me.cy - mob.y);
        if (skill.rangeX < dx || skill.rangeY < dy)
        {
            int stop = skill.rangeX - (mob.isSpecialBigMob() ? 50 : 20);
            return approach(me, skill.rangeX < dx ? mob.x - me.dir * stop : mob.x, mob.y);
        }
        if (skill.template.id == SkillKind.CLOSE_TO_BODY) return true;
        if (dx < dy && dy > 30 && mob.getTemplate()?.type == Mob.TYPE_FLY) return approach(me, me.cx + me.dir, mob.y);
        return keepDistance(me, mob, dx, skill.rangeX > 100);
    }

    /// <summary>Steps back from a monster that is too near for the blow.</summary>
    private bool keepDistance(Char me, Mob mob, int dx, bool isRanged)
    {
        int distance = isRanged ? 60 : 20;
        bool isTooNear = dx < 30;
        int standX = mob.x - me.dir * (isTooNear && mob.isSpecialBigMob() ? distance + 30 : distance);
        if (isRanged && dx < 20) me.setTrail(me.cx, me.cy, trailOfStep);
        bool onGround = MapTiles.isTileType(me.cx, me.cy, TileFlag.GROUND);
        bool atLedge = onGround && !MapTiles.isTileType(standX, me.cy, TileFlag.GROUND);
        // A walk ends a little before its target; who has walked there strikes.
        bool isThere = !isTooNear && Math.Abs(me.cx - standX) <= walkTolerance;
        if (atLedge || dx > distance || isThere || MapTiles.isMapInList())
        {
            forgetKeys();
            return true;
        }
        if (!isTooNear) return approach(me, standX, me.cy);
        stepTo(me, standX);
        return true;
    }

    private bool checkPlayer(Char me, Char player)
    {
        if (captchaMob != null) return false;
        me.dir = me.cx < player.cx ? 1 : -1;
        int dx = Math.Abs(me.cx - player.cx);
        int dy = Math.Abs(me.cy - player.cy);
        if (!me.canAttack(player) && !me.isCurrentSkillType2())
        {
            meet(me, player, dx, dy);
            return false;
        }
        Skill? skill = me.currentSkill;
        if (skill == null || !hasEnoughMpForSkill()) return false;
        me.vx = 0;
        if (skill.rangeX < dx || skill.rangeY < dy)
        {
            int x = skill.rangeX < dx ? player.cx - me.dir * (skill.rangeX - 20) : player.cx;
            return approach(me, x, player.cy);
        }
        if (skill.template.id == SkillKind.CLOSE_TO_BODY) return true;
        bool isRanged = skill.rangeX > 60;
        int distance = isRanged ? 60 : 20;
        int standX = player.cx - me.dir * distance;
        if (isRanged && dx < 20) me.setTrail(me.cx, me.cy, trailOfStep);
        if (dx <= distance && MapTiles.isTileType(standX, me.cy, TileFlag.GROUND)) stepTo(me, standX);
        else forgetKeys();
        return true;
    }

    /// <summary>Walks to a point and acts on the focus again there. Always false: nothing is hit yet.</summary>
    private static bool approach(Char me, int x, int y)
    {
        // On a bridge above it the way would end where it begins, and take the keys each time.
        if (me.isStoppedAbove(x, y)) return false;
        me.moveTarget = new MovePoint(x, y);
        me.taskCommand = new Command("", ScreenAction.attackOnArrival);
        forgetKeys();
        return false;
    }

    private static void stepTo(Char me, int x)
    {
        me.cx = x;
        RequestService.getInstance().sendCharMove();
        forgetKeys();
    }

    /// <summary>Nothing leads the character elsewhere now. Training goes on without the player, and leaves his keys alone.</summary>
    internal static void forgetKeys()
    {
        if (!AutoTrainPanel.instance.isAtWork) GameView.forgetKeys();
    }
}
