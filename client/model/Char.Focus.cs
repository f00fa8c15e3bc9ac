namespace Vorlan;

// What the own character has in focus: a monster, a character, an NPC or an item on the ground.
public partial class Char
{
    /// <summary>The player has chosen the focus: it stays while it is in view.</summary>
    public static ref bool focusLocked => ref LoginState.now.focusLocked;

    /// <summary>Who stands as near as this is the one to talk to.</summary>
    private const int talkReach = 60;

    /// <summary>From so far away the person that the quest asks for comes first.</summary>
    private const int questReach = 150;

    /// <summary>A fight with a boss goes on over more than the picture.</summary>
    private const int bossReach = 500;

    public ref Mob? mobFocus => ref onMap.mobFocus;
    public ref Char? charFocus => ref onMap.charFocus;
    public ref Npc? npcFocus => ref onMap.npcFocus;
    public ref ItemMap? itemFocus => ref onMap.itemFocus;

    /// <summary>What the next change of focus can choose from.</summary>
    public ObjectList<MapObject> focusCandidates => onMap.focusCandidates;

    /// <summary>Ticks after a skill during which the focus stays.</summary>
    public ref int focusPruneTicks => ref onMap.focusPruneTicks;

    /// <summary>What has had its turn since the nearest one was marked; the last is in focus.</summary>
    private ObjectList<MapObject> focusRound => onMap.focusRound;

    /// <summary>Moves the focus on to the next object in view: the nearest first, then outwards and round again.</summary>
    public void findFocus()
    {
        if (isUsingSkill() && focusCandidates.size() == 0) return;
        focusCandidates.removeAllElements();
        addVisibleChars();
        if (isMe && isPkModeFight())
        {
            addAttackableMobs();
            npcFocus = null;
            itemFocus = null;
        }
        else
        {
            addVisibleObjects();
        }
        if (focusCandidates.size() > 0)
        {
            setFocusObject(nextInRound());
            return;
        }
        mobFocus = null;
        clearNpcFocus();
        charFocus = null;
        itemFocus = null;
        focusLocked = false;
    }

    private MapObject nextInRound()
    {
        const int walkedOn = 72;
        MapObject? focus = (MapObject?)mobFocus ?? npcFocus ?? charFocus ?? (MapObject?)itemFocus;
        bool isElsewhere = distanceTo(onMap.focusRoundX, onMap.focusRoundY) > walkedOn;
        if (isElsewhere || focusRound.size() == 0 || focusRound.lastElement() != focus) startFocusRound(focus);
        MapObject? next = findNearestCandidate(focusRound);
        if (next == null)
        {
            startFocusRound(null);
            next = findNearestCandidate(focusRound, focus) ?? focus!;
        }
        focusRound.addElement(next);
        return next;
    }

    private void startFocusRound(MapObject? focus)
    {
        focusRound.removeAllElements();
        if (focus != null) focusRound.addElement(focus);
        (onMap.focusRoundX, onMap.focusRoundY) = (cx, cy);
    }

    private MapObject? findNearestCandidate(ObjectList<MapObject> others, MapObject? other = null)
    {
        MapObject? nearest = null;
        int reach = int.MaxValue;
        foreach (MapObject candidate in focusCandidates.items)
        {
            if (candidate == other || others.contains(candidate)) continue;
            int distance = distanceTo(candidate.getX(), candidate.getY());
            // Near the person that the quest asks for nobody means another.
            if (distance < questReach && candidate is Npc npc && isQuestTarget(npc)) distance = -1;
            if (distance < reach) (nearest, reach) = (candidate, distance);
        }
        return nearest;
    }

    private int distanceTo(int x, int y) => Math.Abs(x - cx) + Math.Abs(y - cy);

    private static bool isQuestTarget(Npc npc) => npc.template?.id == GameScreen.getQuestTargetNpc();

    public bool isUsingSkill() => skillPaint != null || projectile != null || projectileEffect != null;

    private void addVisibleChars()
    {
        const int untouchableId = -114;
        if (MapTiles.mapId == 129 && myChar().cy <= 264) return;
        for (int i = 0; i < GameScreen.chars.size(); i++)
        {
            Char c = GameScreen.chars.elementAt(i)!;
            if (c.actionStatus != STATUS_HIDDEN && !c.isInvisible && c.charId != untouchableId && isInFocusWindow(c.cx, c.cy))
            {
                focusCandidates.addElement(c);
            }
        }
    }

    private void addAttackableMobs()
    {
        for (int i = 0; i < GameScreen.mobs.size(); i++)
        {
            Mob mob = GameScreen.mobs.elementAt(i)!;
            if (GameScreen.getInstance().canAttackMob(mob)) focusCandidates.addElement(mob);
            else if (mob == mobFocus) mobFocus = null;
        }
    }

    private void addVisibleObjects()
    {
        for (int i = 0; i < GameScreen.mapItems.size(); i++)
        {
            ItemMap item = GameScreen.mapItems.elementAt(i)!;
            if (isInFocusWindow(item.x, item.y)) focusCandidates.addElement(item);
        }
        for (int i = 0; i < GameScreen.mobs.size(); i++)
        {
            Mob mob = GameScreen.mobs.elementAt(i)!;
            if (mob.status > Mob.STATUS_DEAD && isInFocusWindow(mob.x, mob.y)) focusCandidates.addElement(mob);
        }
        for (int i = 0; i < GameScreen.npcs.size(); i++)
        {
            Npc npc = GameScreen.npcs.elementAt(i)!;
            if (npc.actionStatus != STATUS_HIDDEN && !npc.isHidden && isInFocusWindow(npc.cx, npc.cy))
            {
                focusCandidates.addElement(npc);
            }
        }
    }

    private static bool isInFocusWindow(int x, int y) =>
        x >= GameScreen.cameraX + 10 && x <= GameScreen.cameraX + GameView.width - 10
        && y >= GameScreen.cameraY + 10 && y <= GameScreen.cameraY + GameScreen.viewHeight;

    /// <summary>Makes this the only focus; anything that can't be in focus changes nothing.</summary>
    public void setFocusObject(object? target)
    {
        focusLocked = true;
        if (target is not (Mob or Char or ItemMap)) return;
        clearNpcFocus();
        npcFocus = target as Npc;
        mobFocus = target as Mob;
        charFocus = npcFocus == null ? target as Char : null;
        itemFocus = target as ItemMap;
    }

    /// <summary>Focuses the nearest item within reach, unless an item is in focus.</summary>
    public void focusNearbyItem()
    {
        const int handReach = 49;
        const int alwaysPickedType = 9;
        if (itemFocus != null) return;
        bool leavesItems = GameScreen.getInstance().autoAttack != 0 && GameScreen.isBagFull();
        int nearest = handReach;
        for (int i = 0; i < GameScreen.mapItems.size(); i++)
        {
            ItemMap item = GameScreen.mapItems.elementAt(i)!;
            int distance = Math.Max(Math.Abs(item.x - cx), Math.Abs(item.y - cy));
            if (distance >= nearest || leavesItems && item.template?.type != alwaysPickedType) continue;
            nearest = distance;
            itemFocus = item;
        }
    }

    /// <summary>After a victory: focuses what lies near, else the nearest monster in view. False when nothing is left.</summary>
    private bool focusWhatIsLeft()
    {
        // What a boss leaves may lie outside the picture.
        const int lootReach = 300, sameLevel = 40;
        MapObject? next = findNearest(GameScreen.mapItems.items.Where(item => Math.Abs(item.y - cy) < sameLevel), lootReach, isInView: false)
            ?? findNearest(livingEnemies, int.MaxValue);
        if (next == null) return false;
        setFocusObject(next);
        return true;
    }

    /// <summary>
    /// For the fire key: a beaten monster gives way to what is left, and with nothing in focus the nearest is taken,
    /// unless the key is meant for the exit here. True when the focus has changed.
    /// </summary>
    public bool focusForFireKey(bool isAtExit)
    {
        const int fightReach = 120;
        bool hasWon = mobFocus is { status: Mob.STATUS_GONE or Mob.STATUS_DEAD };
        if (hasWon && focusWhatIsLeft()) return true;
        // A boss that has leapt out of the picture comes back.
        bool hasLeft = mobFocus is { } mob
            && (mob.isSpecialBigMob() ? Math.Abs(mob.x - cx) > bossReach : !isInWideView(mob.x, mob.y) || isAtExit && Math.Abs(mob.x - cx) > fightReach);
        if (hasWon || hasLeft) mobFocus = null;
        return !isAtExit && focusNearest();
    }

    /// <summary>A skill needs no mark to be used on the nearest monster.</summary>
    public void focusForSkill()
    {
        if (mobFocus is { status: > Mob.STATUS_DEAD } || canAttack(charFocus) || isPkModeFight()) return;
        if (findNearest(livingEnemies, int.MaxValue) is { } next) setFocusObject(next);
    }

    private bool focusNearest()
    {
        if (mobFocus != null || npcFocus != null || charFocus != null || itemFocus != null || isPkModeFight()) return false;
        // After a blow the key is for loot or the next monster, also beside somebody.
        int reach = GameScreen.autoFight ? 0 : talkReach;
        var npcs = GameScreen.npcs.items.Where(canTalk);
        // Between two monsters nobody wants to go over to somebody for a talk, and nobody turns away from a boss.
        MapObject? next = findNearest(livingEnemies.Where(mob => mob.isSpecialBigMob()), bossReach, isInView: false)
            ?? findNearest(npcs.Where(isQuestTarget), questReach)
            ?? findNearest(npcs, reach);
        if (next == null && !GameScreen.autoFight && findPointedDoor()?.label?.command is { } enter)
        {
            enter.performAction();
            GameView.forgetKeys();
            return true;
        }
        next ??= findNearest([.. GameScreen.mapItems.items, .. livingEnemies], int.MaxValue) ?? findNearest(npcs, int.MaxValue);
        if (next == null) return false;
        setFocusObject(next);
        if (npcFocus != null) endTalk();
        return true;
    }

    /// <summary>The person stays marked only until the next steps: then the fire key is for whoever is near.</summary>
    public void endTalk()
    {
        focusLocked = false;
        onMap.talkX = cx;
    }

    /// <summary>Whose talk has led the quest on to somebody else isn't marked any more: the fire key goes there.</summary>
    public void turnToQuest()
    {
        if (npcFocus is { } npc && !focusLocked && !isQuestTarget(npc)) npcFocus = null;
    }

    private void leaveTalk()
    {
        if (npcFocus != null && !focusLocked && moveTarget == null && Math.Abs(cx - onMap.talkX) > MapTiles.tileSize) clearNpcFocus();
    }

    /// <summary>The door to which the hand of the quest points, from a few steps away.</summary>
    private Waypoint? findPointedDoor() => MapTiles.waypoints.items.Find(exit => exit.isEnter
        && waypointX >= exit.minX && waypointX <= exit.maxX && Math.Abs(cx - waypointX) < 100 && Math.Abs(cy - exit.maxY) < 50);

    private static IEnumerable<Mob> livingEnemies =>
        GameScreen.mobs.items.Where(mob => mob.status > Mob.STATUS_DEAD && GameScreen.getInstance().canAttackMob(mob));

    private static bool canTalk(Npc npc) =>
        npc is { isHidden: false, template: { } person } && npc.actionStatus != STATUS_HIDDEN && !GameScreen.isSilentInTutorial(person.id);

    private MapObject? findNearest(IEnumerable<MapObject> objects, int reach, bool isInView = true)
    {
        MapObject? nearest = null;
        foreach (MapObject candidate in objects)
        {
            int distance = distanceTo(candidate.getX(), candidate.getY());
            if (distance >= reach || isInView && !isInFocusWindow(candidate.getX(), candidate.getY())) continue;
            (nearest, reach) = (candidate, distance);
        }
        return nearest;
    }

    /// <summary>Keeps the focus of one kind (0 monster, 1 NPC, 2 character, 3 item) and drops the others.</summary>
    public void clearFocus(int kind)
    {
        if (kind is < 0 or > 3) return;
        if (kind != 0) mobFocus = null;
        if (kind != 1) clearNpcFocus();
        if (kind != 2) charFocus = null;
        if (kind != 3) itemFocus = null;
    }

    public void clearNpcFocus()
    {
        if (!isMe || npcFocus == null) return;
        if (!GameView.menu.shown) npcChatBubble = null;
        npcFocus = null;
    }

    /// <summary>Drops a focus that has gone out of view or can't be used in a fight.</summary>
    public void pruneFocus()
    {
        leaveTalk();
        if (isUsingSkill())
        {
            focusPruneTicks = 200;
            return;
        }
        if (focusPruneTicks > 0) focusPruneTicks--;
        if (focusPruneTicks > 0) return;
        if (focusLocked && charFocus != null && (charFocus.actionStatus == STATUS_HIDDEN || charFocus.isInvisible)) charFocus = null;
        if (everyTicks(2) || canAttack(charFocus)) return;
        if (focusLocked || isGone(npcFocus) || isGone(charFocus))
        {
            if (isFocusInView()) return;
            focusLocked = false;
            // Whoever has walked on wants no talk any more: the fire key would run all the way back.
            if (moveTarget == null)
            {
                clearNpcFocus();
                charFocus = null;
            }
        }
        if (isMe && isPkModeFight())
        {
            if (mobFocus is { isTemporary: false }) mobFocus = null;
            clearNpcFocus();
            itemFocus = null;
        }
    }

    private bool isFocusInView() =>
        mobFocus is { status: > Mob.STATUS_DEAD } && isInWideView(mobFocus.x, mobFocus.y)
        || npcFocus != null && isInWideView(npcFocus.cx, npcFocus.cy)
        || charFocus != null && isInWideView(charFocus.cx, charFocus.cy)
        || itemFocus != null && isInWideView(itemFocus.x, itemFocus.y);

    private static bool isGone(Char? somebody) => somebody != null && !isInWideView(somebody.cx, somebody.cy);

    private static bool isInWideView(int x, int y) =>
        x >= GameScreen.cameraX - 10 && x <= GameScreen.cameraX + GameScreen.viewWidth + 10
        && y >= GameScreen.cameraY && y <= GameScreen.cameraY + GameScreen.viewHeight - GameScreen.hudBarHeight + 10;
}
