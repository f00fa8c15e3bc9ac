namespace Vorlan;

/// <summary>What a tap on the map means: a target, or a place to walk to.</summary>
public partial class GameScreen
{
    private const int tapMargin = 30;
    private const int focusMarkerTicks = 10;
    private const int enemyMarkerEffect = 135;
    private const int friendMarkerEffect = 136;
    private const int edgeBand = 48;
    private const int groundSearchDepth = 1000;
    private const int repeatAttack = 10;
    /// <summary>On this map the NPC in focus is part of the scene and taps go past it.</summary>
    private const int fixedNpcMapId = 51;

    public int tapX;
    public int tapY;
    /// <summary>The tap still has to show its marker.</summary>
    public bool tapPending;
    public int tapMarkerTicks;
    /// <summary>The camera at the first tap, so that a moving view doesn't shift the place that was meant.</summary>
    public int tapCameraX;
    public int tapCameraY;

    /// <summary>The object under a point of the map: an NPC unless a monster lies there too, else the nearest one.</summary>
    public MapObject? findObjectAt(int px, int py)
    {
        MapObject? nearest = null;
        int nearestDistance = int.MaxValue;
        foreach (Mob mob in mobs.items)
        {
            if (!mob.isTemporary || mob != Char.myChar().summonedMob) takeIfNearer(mob, px, py, ref nearest, ref nearestDistance);
        }
        foreach (Npc npc in npcs.items)
        {
            bool isFirstHit = nearest == null;
            if (!npc.isHidden) takeIfNearer(npc, px, py, ref nearest, ref nearestDistance);
            if (isFirstHit && nearest != null) return nearest;
        }
        foreach (ItemMap item in mapItems.items) takeIfNearer(item, px, py, ref nearest, ref nearestDistance);
        foreach (Char other in chars.items) takeIfNearer(other, px, py, ref nearest, ref nearestDistance);
        return nearest;
    }

    private static void takeIfNearer(MapObject candidate, int px, int py, ref MapObject? nearest, ref int nearestDistance)
    {
        int x = candidate.getX();
        int y = candidate.getY();
        int reachX = candidate.getWidth() / 2 + tapMargin;
        // A boss is aimed at high above its feet, but all of it can be tapped.
        int feetY = candidate is BossMob boss ? boss.y : y;
        bool isHit = py <= feetY + tapMargin && py >= y - candidate.getHeight() - tapMargin
            && px >= x - reachX && px <= x + reachX;
        int distance = Math.Abs(px - x) + Math.Abs(py - y);
        if (isHit && distance < nearestDistance && !candidate.isInvisible())
        {
            nearest = candidate;
            nearestDistance = distance;
        }
    }

    public bool canAttackMob(Mob? mob)
    {
        var me = Char.myChar();
        if (mob == null) return false;
        if (me.pkMode == FightMode.AGAINST_ALL) return true;
        if ((me.isPkModeFight() && !mob.isTemporary) || mob == me.summonedMob) return false;
        // Only these carry their owner's id; the others are numbered by their place.
        Char? owner = mob.isTemporary ? findCharById(mob.mobId) : null;
        return owner == null || owner.pkMode == FightMode.AGAINST_ALL || me.canAttack(owner);
    }

    /// <summary>Stops the own character when a ceiling lies between it and a target above.</summary>
    public bool isBlockedAbove(MapObject? target)
    {
        if (target == null) return false;
        var me = Char.myChar();
        int targetY = target.getY();
        for (int y = me.cy; y > targetY; y -= 5)
        {
            if (MapTiles.isTileType(me.cx, y, TileFlag.CEILING))
            {
                autoAttack = 0;
                me.moveTarget = null;
                return true;
            }
        }
        return false;
    }

    /// <summary>Turns to a target and starts to act on it.</summary>
    public void focusTarget(MapObject target)
    {
        var me = Char.myChar();
        if ((captchaMob != null && target != me.npcFocus) || isBlockedAbove(target)) return;
        playFocusMarker(target);
        me.moveTarget = null;
        me.vx = 0;
        me.vy = 0;
        target.stopMoving();
        autoAttack = repeatAttack;
        doAttack(forced: true);
        tapX = target.getX();
        tapY = target.getY();
        tapPending = true;
    }

    public void playFocusMarker(MapObject? target)
    {
        if (target == null || tapMarkerTicks >= 1) return;
        tapMarkerTicks = focusMarkerTicks;
        var me = Char.myChar();
        int loops = Math.Abs(me.cx - target.getX()) switch
        {
            < 81 => 1,
            <= 200 => 2,
            <= 400 => 3,
            _ => 4,
        };
        if (target == me.mobFocus || (target == me.charFocus && me.canAttack(me.charFocus)))
        {
            EffectAnimation.createAt(enemyMarkerEffect, target.getX(), target.getY(), loops);
        }
        else if (target == me.npcFocus || target == me.itemFocus || target == me.charFocus)
        {
            EffectAnimation.createAt(friendMarkerEffect, target.getX(), target.getY(), loops);
        }
    }

    /// <summary>Sends the own character to a point: to the ground below or above it, or out at the map's edge.</summary>
    public void walkTo(int px, int py)
    {
        if (joystick.isTouchInArea()) return;
        var me = Char.myChar();
        int mapEdge = MapTiles.pixelWidth;
        if (px > mapEdge - edgeBand && px < mapEdge && MapTiles.hasExitAt(MapTiles.rightSide))
        {
            me.moveTarget = new MovePoint(mapEdge, py);
            return;
        }
        if (px is >= 1 and < edgeBand && MapTiles.hasExitAt(MapTiles.leftSide))
        {
            me.moveTarget = new MovePoint(0, py);
            return;
        }
        tapX = px;
        tapY = py;
        me.hoverTicks = 0;
        if (me.cy < tapY && Math.Abs(me.cx - tapX) < 12) return;
        int depth = me.canFly && me.mp > 0 ? 0 : groundSearchDepth;
        bool foundGround = snapTapToGround(depth);
        tapPending = true;
        if (!foundGround && me.cy - tapY > 50) me.hoverTicks = 20;
        autoAttack = 0;
        if (me.hasTarget) me.clearTargetChar();
        me.moveTarget = new MovePoint(tapX, tapY);
        me.dir = me.cx - tapX < 1 ? 1 : -1;
        me.taskCommand = null;
        autoFight = false;
    }

    private bool snapTapToGround(int depth)
    {
        const int step = MapTiles.tileSize;
        for (int offset = 0; offset < depth + 60 && tapY + offset < MapTiles.pixelHeight - step; offset += step)
        {
            if (MapTiles.isTileType(tapX, tapY + offset, TileFlag.GROUND))
            {
                tapY = MapTiles.snapToTileY(tapY + offset);
                return true;
            }
        }
        for (int offset = 0; offset < depth + 40; offset += step)
        {
            if (MapTiles.isTileType(tapX, tapY - offset, TileFlag.GROUND))
            {
                tapY = MapTiles.snapToTileY(tapY - offset);
                return true;
            }
        }
        return false;
    }

    /// <summary>Takes what lies under the pointer into focus; true when a second tap on it already acts.</summary>
    private bool handleFirstTap()
    {
        int px = cameraX + GameView.pointerX;
        int py = cameraY + GameView.pointerY;
        MapObject? target = findObjectAt(px, py);
        if (target == null) return false;
        var me = Char.myChar();
        if (isBystander(target))
        {
            walkTo(px, py);
            return false;
        }
        if ((target == me.mobFocus || target == me.itemFocus) && !Main.isPC)
        {
            focusTarget(target);
            return true;
        }
        if (isFixedNpc(target))
        {
            walkTo(px, py);
        }
        else if (!me.isUsingSkill())
        {
            me.setFocusObject(target);
            target.stopMoving();
        }
        return false;
    }

    /// <summary>Acts on what was tapped twice. On the ground a double tap means a walk, but not on a computer.</summary>
    public void handleDoubleTap()
    {
        int px = tapCameraX + GameView.pointerX;
        int py = tapCameraY + GameView.pointerY;
        MapObject? target = findObjectAt(px, py);
        if (target != null && (target is not Mob mob || canAttackMob(mob)))
        {
            if (isBlockedAbove(target) || (captchaMob != null && target != Char.myChar().npcFocus)) return;
            if (!isBystander(target) && !isFixedNpc(target))
            {
                focusTarget(target);
                return;
            }
        }
        else if (target == null && (hitPopUpAt(px, py) || hitTickerAt(px, py) || Main.isPC))
        {
            return;
        }
        walkTo(px, py);
    }

    /// <summary>Walks to a single tap, once it can't become a double tap any more.</summary>
    public void handleTapTimeout()
    {
        int px = tapCameraX + firstTapX;
        int py = tapCameraY + firstTapY;
        if (!hitPopUpAt(px, py) && !hitTickerAt(px, py)) walkTo(px, py);
    }

    /// <summary>Lets the pop-up under a point of the map light up.</summary>
    public bool hitPopUpAt(int px, int py)
    {
        foreach (PopUp popup in PopUp.popups.items)
        {
            if (!popup.isVisible || px < popup.x || px > popup.x + popup.w || py < popup.y || py > popup.y + popup.h) continue;
            if (popup.y <= MapTiles.tileSize && MapTiles.isMapGroup45() && Char.myChar().pkMode != FightMode.PEACE) return false;
            if (popup.command != null)
            {
                popup.pressTicks = 10;
                return true;
            }
        }
        return false;
    }

    /// <summary>Lets the chat line under a point of the map light up.</summary>
    public bool hitTickerAt(int px, int py)
    {
        InfoBox line = secondTicker.box;
        if (line.queue.size() == 0) return false;
        int x = px - cameraX;
        int y = py - cameraY;
        int left = Math.Abs(secondTicker.x) + line.boxX;
        int top = Math.Abs(secondTicker.y) + line.boxY;
        if (x < left - 40 || x > left + 160 || y < top || y > top + line.boxH) return false;
        secondTicker.pressTicks = 10;
        return true;
    }

    /// <summary>In a fight, other players who take no part can't become the focus.</summary>
    private static bool isBystander(MapObject target)
    {
        var me = Char.myChar();
        return me.isPkModeFight() && me.charFocus != null
            && target is Char other && other != me.charFocus && other.pkMode != FightMode.AGAINST_ALL && !other.isPkModeFight();
    }

    private static bool isFixedNpc(MapObject target) =>
        MapTiles.mapId == fixedNpcMapId && target == Char.myChar().npcFocus;
}
