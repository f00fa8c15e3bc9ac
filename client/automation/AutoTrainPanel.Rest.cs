namespace Vorlan;

/// <summary>Lets the KI come back while the character trains.</summary>
public partial class AutoTrainPanel
{
    /// <summary>So far a monster hits.</summary>
    private const int safeDistance = 300;

    private bool isResting;
    private long restedKi;

    /// <summary>True while the KI comes back: by the character's own healing, or away from the monster once no blow can be paid any more.</summary>
    private bool rests(Char me)
    {
        bool isHalfEmpty = me.mp < me.maxMp / 2;
        if (me.isToggleSkillOn && isHalfEmpty) return true;
        if (GameScreen.autoFightEnabled) return false;
        if (isResting)
        {
            if (me.mp > restedKi) lastHitTime = SystemUtils.currentTimeMillis();
            restedKi = me.mp;
            isResting = isHalfEmpty || isExhausted(me);
        }
        else if (isExhausted(me))
        {
            isResting = true;
            restedKi = me.mp;
            AddOn.tell("Auto Train\nHết KI, chờ hồi phục");
            if (me.mobFocus is { } mob) stepAside(me, mob);
        }
        return isResting;
    }

    private static bool isExhausted(Char me)
    {
        bool canFight = false;
        foreach (Skill? skill in GameScreen.keySkills)
        {
            if (skill == null || !isFit(me, skill)) continue;
            if (canPay(me, skill)) return false;
            canFight = true;
        }
        return canFight;
    }

    /// <summary>Towards the middle of the map there is room.</summary>
    private static void stepAside(Char me, Mob mob)
    {
        int x = mob.x + (mob.x < MapTiles.pixelWidth / 2 ? safeDistance : -safeDistance);
        me.mobFocus = null;
        me.taskCommand = null;
        me.moveTarget = new MovePoint(x, AutoMapTravel.findGroundY(x));
    }
}
