/*
 * Steps the focus through the objects in view, sets or clears it, and lets go of what has become
 * stale. findFocus gathers candidates in the order characters, items, monsters, NPCs, or only
 * characters and attackable monsters when the own character is in a fight mode, and hands the
 * chosen one to setFocusObject. The focus references and the candidate list lie in onMap, while
 * the lock lies in LoginState.now and is shared by all characters. pruneFocus counts its delay in
 * calls, so it has to run regularly.
 */
namespace Vorlan;

// What the own character has in focus: a monster, a character, an NPC or an item on the ground.
public partial class Char
{
    /// <summary>The player has chosen the focus: it stays while it is in view.</summary>
    public static ref bool focusLocked => ref LoginState.now.focusLocked;

    /// <summary>
    /// These properties return references, so an assignment such as mobFocus = null writes straight
    /// into onMap.
    /// </summary>
    public ref Mob? mobFocus => ref onMap.mobFocus;
    public ref Char? charFocus => ref onMap.charFocus;
    public ref Npc? npcFocus => ref onMap.npcFocus;
    public ref ItemMap? itemFocus => ref onMap.itemFocus;

    /// <summary>What the next change of focus can choose from.</summary>
    public ObjectList<MapObject> focusCandidates => onMap.focusCandidates;

    /// <summary>Ticks after a skill during which the focus stays.</summary>
    public ref int focusPruneTicks => ref onMap.focusPruneTicks;

    /// <summary>Moves the focus on to the next object in view, and round again after the last.</summary>
    public void findFocus()
    {
        if (isUsingSkill() && focusCandidates.size() == 0) return;
        focusCandidates.removeAllElements();
        // Index of the candidate to choose. It stays 0 when no gathered object is in focus, and
        // the round then begins with the first.
        int next = 0;
        addVisibleChars(ref next);
        if (isMe && isPkModeFight())
        {
            addAttackableMobs(ref next);
            npcFocus = null;
            itemFocus = null;
        }
        else
        {
            addVisibleObjects(ref next);
        }
        if (focusCandidates.size() > 0)
        {
            // With the focus on the last of 3 candidates next is 3, past the end, and the choice
            // falls back to 0.
            setFocusObject(focusCandidates.elementAt(next < focusCandidates.size() ? next : 0));
            return;
        }
        mobFocus = null;
        clearNpcFocus();
        charFocus = null;
        itemFocus = null;
        focusLocked = false;
    }

    public bool isUsingSkill() => skillPaint != null || projectile != null || projectileEffect != null;

    /// <summary>Adds a candidate; the one after the present focus comes next.</summary>
    private void addCandidate(MapObject candidate, MapObject? focus, ref int next)
    {
        focusCandidates.addElement(candidate);
        // The size after adding is the index of the following candidate: a focus added second
        // gives 2, the third place. If several references are set, the last match decides.
        if (candidate == focus) next = focusCandidates.size();
    }

    private void addVisibleChars(ref int next)
    {
        const int untouchableId = -114;
        if (MapTiles.mapId == 129 && myChar().cy <= 264) return;
        for (int i = 0; i < GameScreen.chars.size(); i++)
        {
            Char c = GameScreen.chars.elementAt(i)!;
            if (c.actionStatus != STATUS_HIDDEN && !c.isInvisible && c.charId != untouchableId && isInFocusWindow(c.cx, c.cy))
            {
                addCandidate(c, charFocus, ref next);
            }
        }
    }

    private void addAttackableMobs(ref int next)
    {
        for (int i = 0; i < GameScreen.mobs.size(); i++)
        {
            Mob mob = GameScreen.mobs.elementAt(i)!;
            // Here the attack test replaces the test for the view, and a focused monster that
            // fails it loses the focus at once.
            if (GameScreen.getInstance().canAttackMob(mob)) addCandidate(mob, mobFocus, ref next);
            else if (mob == mobFocus) mobFocus = null;
        }
    }

    private void addVisibleObjects(ref int next)
    {
        for (int i = 0; i < GameScreen.mapItems.size(); i++)
        {
            ItemMap item = GameScreen.mapItems.elementAt(i)!;
            if (isInFocusWindow(item.x, item.y)) addCandidate(item, itemFocus, ref next);
        }
        for (int i = 0; i < GameScreen.mobs.size(); i++)
        {
            Mob mob = GameScreen.mobs.elementAt(i)!;
            if (mob.status > Mob.STATUS_DEAD && isInFocusWindow(mob.x, mob.y)) addCandidate(mob, mobFocus, ref next);
        }
        for (int i = 0; i < GameScreen.npcs.size(); i++)
        {
            Npc npc = GameScreen.npcs.elementAt(i)!;
            if (npc.actionStatus != STATUS_HIDDEN && !npc.isHidden && isInFocusWindow(npc.cx, npc.cy))
            {
                addCandidate(npc, npcFocus, ref next);
            }
        }
    }

    /// <summary>
    /// Keeps 10 clear at the left, right and top, but nothing at the bottom: with cameraX 100 and a
    /// width of 300, x from 110 to 390 passes.
    /// </summary>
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
        // An Npc also counts as a Char, so without this test it would be in focus twice. npcFocus
        // has to be set before.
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
        // Reach and best distance in one. The comparison is strict, so 48 is the farthest that
        // counts, and of two equally near items the first stays.
        int nearest = handReach;
        for (int i = 0; i < GameScreen.mapItems.size(); i++)
        {
            ItemMap item = GameScreen.mapItems.elementAt(i)!;
            // The larger of both offsets, which makes the reach a square: 30 across and 40 up
            // count as 40.
            int distance = Math.Max(Math.Abs(item.x - cx), Math.Abs(item.y - cy));
            if (distance >= nearest || leavesItems && item.template?.type != alwaysPickedType) continue;
            nearest = distance;
            itemFocus = item;
        }
    }

    public void clearNpcFocus()
    {
        if (!isMe || npcFocus == null) return;
        // An open menu keeps the bubble, though the NPC loses the focus.
        if (!GameView.menu.shown) npcChatBubble = null;
        npcFocus = null;
    }

    /// <summary>Unlocks a focus that has gone out of view and drops what can't be used in a fight.</summary>
    public void pruneFocus()
    {
        if (isUsingSkill())
        {
            // Set anew on each call during a skill. Afterwards 199 calls return below, and the
            // 200th goes on to test the focus.
            focusPruneTicks = 200;
            return;
        }
        if (focusPruneTicks > 0) focusPruneTicks--;
        if (focusPruneTicks > 0) return;
        if (focusLocked && charFocus != null && (charFocus.actionStatus == STATUS_HIDDEN || charFocus.isInvisible)) charFocus = null;
        // A character that can be attacked ends the call before the lock is tested, so it stays in
        // focus even out of view.
        if (everyTicks(2) || canAttack(charFocus)) return;
        if (focusLocked)
        {
            if (isFocusInView()) return;
            // Only the lock goes here. Outside a fight mode the references stay set.
            focusLocked = false;
        }
        if (isMe && isPkModeFight())
        {
            if (mobFocus is { isTemporary: false }) mobFocus = null;
            clearNpcFocus();
            itemFocus = null;
        }
    }

    /// <summary>
    /// One focused object in view is enough to hold the lock, but a dead monster doesn't count.
    /// </summary>
    private bool isFocusInView() =>
        mobFocus is { status: > Mob.STATUS_DEAD } && isInWideView(mobFocus.x, mobFocus.y)
        || npcFocus != null && isInWideView(npcFocus.cx, npcFocus.cy)
        || charFocus != null && isInWideView(charFocus.cx, charFocus.cy)
        || itemFocus != null && isInWideView(itemFocus.x, itemFocus.y);

    /// <summary>
    /// Reaches 10 beyond the left edge, where isInFocusWindow begins 10 inside, so a focus chosen
    /// there has 20 to spare before its lock goes.
    /// </summary>
    private static bool isInWideView(int x, int y) =>
        x >= GameScreen.cameraX - 10 && x <= GameScreen.cameraX + GameScreen.viewWidth + 10
        && y >= GameScreen.cameraY && y <= GameScreen.cameraY + GameScreen.viewHeight - GameScreen.hudBarHeight + 10;
}
