/*
 * Guides a new player through quest steps with a drawn hand and an edge arrow. Each update first
 * calls locate, which resets the flags, picks a case by quest and step and lets the pointAt
 * methods set x, y and inMap. Then it advances a cycle of waiting and pressing that nudges this
 * point. paint reads the state that the last update left. A branch that finds no target sets no
 * point, so x and y then keep their former values. Part of the progress lives in LoginState.now,
 * the rest in static fields.
 */
namespace Vorlan;

/// <summary>
/// The hand that shows a new player what to touch next, and the arrow at the edge of the screen when that lies out of
/// sight. It is worked out again in every tick from the step of the quest.
/// </summary>
public static class HintPointer
{
    /// <summary>
    /// A tap cycle lasts 50 idle ticks and 4 of pressing, 54 in all; with a double tap it is 60.
    /// </summary>
    private const int idleTicks = 50;
    private const int tapTicks = 4;
    private const int doubleTapTicks = 10;
    private const int questItem = 73;

    /// <summary>The point that the hand touches.</summary>
    public static int x;

    public static int y;

    /// <summary>The point lies on the map, not on the screen.</summary>
    public static bool inMap;

    /// <summary>1: the hand comes from the right.</summary>
    public static int mirrored;

    /// <summary>
    /// The ref properties hand out the field itself, so an assignment here changes the object in
    /// LoginState.now.
    /// </summary>
    public static ref bool shown => ref LoginState.now.hintShown;
    public static bool edgeArrow;

    /// <summary>0 a tap, 1 a double tap.</summary>
    public static int tapMode;

    public static ref int bounceTicks => ref LoginState.now.hintBounceTicks;
    public static ref bool pressing => ref LoginState.now.hintPressing;
    public static bool pressed;

    // How far the player has come in the second and third quest.
    public static ref bool visitedTask2 => ref LoginState.now.visitedTask2;
    public static ref bool visitedTask3 => ref LoginState.now.visitedTask3;
    public static ref bool doneTask2 => ref LoginState.now.doneTask2;

    private static GamePanel panel => GameView.panel;

    /// <summary>The own character is at this step of this quest.</summary>
    public static bool isTaskStep(int taskId, int stepIndex) =>
        Char.myCharInstance?.currentTask is { } task && task.taskId == taskId && task.stepIndex == stepIndex;

    public static void update()
    {
        // Comes first because the presses below shift the point that it has just set.
        locate();
        bounceTicks++;
        if (!pressing)
        {
            pressed = false;
            if (bounceTicks < idleTicks) return;
            // Counts from 0 again, so tap and doubleTap see 1 on the next tick and first act at 2.
            bounceTicks = 0;
            pressing = true;
            return;
        }
        if (tapMode == 0) tap();
        else doubleTap();
        // The target may have changed from a double tap to a tap during the press.
        if (bounceTicks >= (tapMode == 0 ? tapTicks : doubleTapTicks)) endPress();
    }

    /// <summary>
    /// Shifts the point by 4 at tick 2 and back at tick 4, where update also ends the press.
    /// </summary>
    private static void tap()
    {
        switch (bounceTicks)
        {
            case 2:
                press(4);
                break;
            case tapTicks:
                release(4);
                break;
        }
    }

    /// <summary>
    /// The shifts are +4, -2, +2, -2 and -2 at ticks 2, 4, 6, 8 and 10. They add up to 0, so a
    /// point that locate leaves alone ends where it began; one that it sets anew carries each shift
    /// for a single tick.
    /// </summary>
    private static void doubleTap()
    {
        switch (bounceTicks)
        {
            case 2:
                if (GameView.isTouch) GameScreen.addFlyingText(TextTable.doubleTap, x, y + 10, 0, 20, GameFont.KIND_WHITE_GREY);
                press(4);
                break;
            case 4 or 8 or doubleTapTicks:
                release(2);
                break;
            case 6:
                press(2);
                break;
        }
    }

    /// <summary>
    /// Moves the point up and away from the hand's side: with distance 4, (100, 50) becomes (104,
    /// 46), or (96, 46) when mirrored.
    /// </summary>
    private static void press(int distance)
    {
        pressed = true;
        x += mirrored == 1 ? -distance : distance;
        y -= distance;
    }

    private static void release(int distance)
    {
        pressed = false;
        x -= mirrored == 1 ? -distance : distance;
        y += distance;
    }

    private static void endPress()
    {
        pressing = false;
        pressed = false;
        bounceTicks = 0;
    }

    /// <summary>Finds the target of the current step.</summary>
    public static void locate()
    {
        Char? player = Char.myCharInstance;
        if (player?.currentTask is not { } task || GameView.currentScreen is not GameScreen)
        {
            hideAll();
            return;
        }
        // Clears what the last tick chose, so a case sets only what differs. edgeArrow has no
        // effect while inMap is false.
        inMap = false;
        mirrored = 0;
        tapMode = 0;
        edgeArrow = true;
        // An open menu hides the hand, but not in quest 0, whose step 4 points into that menu.
        shown = task.taskId <= 0 || !GameView.menu.shown;
        // Up to quest 3, a paged bubble or the character's death outranks the step.
        if (task.taskId <= 3 && (SpeechBubble.pagedBubble != null || player.actionStatus == Char.STATUS_DEAD))
        {
            pointAtBottom(-15);
            return;
        }
        // A guarded case has to stand before the same pair without a guard, which takes the rest.
        switch (task.taskId, task.stepIndex)
        {
            case (0, _):
                locateInTutorial(task.stepIndex);
                break;
            case (1, 0) when MapTiles.isMapInList():
                pointAtPopup(0);
                break;
            case (1, 0):
                pointAtMob();
                break;
            case (1, 1) when MapTiles.isMapInList():
                pointAtQuestNpc();
                break;
            case (1, 1):
                pointAtPopup(1);
                break;
            case (1, _):
                break;
            case (2, 0):
                locateInTask2();
                break;
            case (3, 0):
                locateInTask3();
                break;
            case (9, 2):
                pointAtHighPopup();
                break;
            default:
                hideAll();
                break;
        }
    }

    private static void hideAll()
    {
        shown = false;
        edgeArrow = false;
    }

    private static void locateInTutorial(int step)
    {
        switch (step)
        {
            case 0:
                // A corner at (600, 200) gives the point (500, 240).
                if (MapTiles.waypoints.elementAt(0) is { } exit) pointAt(exit.minX - 100, exit.minY + 40, true);
                break;
            case 1:
                pointAtPopup(0);
                break;
            case 2 or 5:
                pointAtQuestNpc();
                break;
            case 3 when panel.isShow:
                pointIntoPanel();
                break;
            case 3:
                pointAtQuestNpc();
                break;
            // Tested before the menu, so an open panel has to be closed first.
            case 4 when panel.isShow:
                pointAtClose();
                break;
            case 4 when GameView.menu.shown:
                pointAt(GameView.menu.x + 30, GameView.height - 20, false);
                break;
            case 4:
                pointAtQuestNpc();
                break;
        }
    }

    /// <summary>
    /// With an info bubble open, the point is set while the menu's animTick isn't 0, when paint
    /// draws no hand. Once it is 0 again no branch here moves the point, so the hand appears there.
    /// </summary>
    private static void pointIntoPanel()
    {
        if (panel.currentTab == 1) pointAtFirstTab();
        else if (panel.currentTab != 0) return;
        else if (panel.infoBubble == null) pointAt(panel.listX + panel.listW / 2, panel.listY + 20, false);
        else if (GameView.menu.animTick != 0) pointAt(panel.listX + 25, panel.listY + 60, false);
    }

    /// <summary>
    /// Checks from the outside in: open the panel, get to its main type, then to the first tab,
    /// then to the foot of the list. Each tick points at the first thing that is still missing.
    /// </summary>
    private static void locateInTask2()
    {
        // Stays set once the player has been on such a map, so coming back doesn't bring the panel
        // steps again.
        if (!MapTiles.isMapInList()) visitedTask2 = true;
        if (visitedTask2) pointAtField();
        else if (!panel.isShow) pointAtMenu();
        else if (panel.type != GamePanel.mainType) pointAtClose();
        else if (panel.currentTab != 0) pointAtFirstTab();
        else pointAt(panel.listX + panel.listW / 2, panel.listY + panel.listH - (GameView.height < 301 ? 10 : 15), false);
        pointAtBeanIfExhausted();
    }

    private static void locateInTask3()
    {
        const int skillTab = 2;
        // The hand has done its work once the tab is open to which it points.
        if (panel is { isShow: true, currentTab: skillTab }) visitedTask3 = true;
        if (visitedTask3) pointAtField();
        else if (!panel.isShow) pointAtMenu();
        else if (panel.type != GamePanel.mainType) pointAtClose();
        else pointAt(panel.listX + 100, 65, false);
        pointAtBeanIfExhausted();
    }

    /// <summary>The way to the monsters and to what they drop; an open panel has to be closed first.</summary>
    private static void pointAtField()
    {
        // doneTask2 is set below, after a tick with the panel closed. Until then an open panel
        // gets the hand on its close button; later the hand just hides.
        if (panel.isShow)
        {
            if (doneTask2) shown = false;
            else pointAtClose();
            return;
        }
        // On the target map, an item to pick up goes before the next monster.
        if (GameScreen.getQuestTargetMap() != MapTiles.mapId) pointAtPopup(0);
        else if (!pointAtOwnItem()) pointAtMob();
        if (visitedTask2) doneTask2 = true;
    }

    private static void pointAt(int pointX, int pointY, bool isOnMap)
    {
        x = pointX;
        y = pointY;
        inMap = isOnMap;
    }

    private static void pointAtBottom(int above) => pointAt(GameView.width / 2, GameView.height + above, false);

    private static void pointAtFirstTab() => pointAt(panel.tabStartX + 10, 65, false);

    private static void pointAtClose() => pointAt(panel.closeButton.x + 5, panel.closeButton.y + 5, false);

    private static void pointAtMenu()
    {
        Command menu = GameScreen.getInstance().menuCommand;
        pointAt(menu.x, menu.y + 13, false);
        mirrored = 1;
    }

    /// <summary>Without KI the healing beans come first, whatever the step says.</summary>
    private static void pointAtBeanIfExhausted()
    {
        // Runs after the step's own choice and replaces its point; mirrored, tapMode and shown
        // stay as the step left them.
        if (Char.myCharInstance is { mp: <= 0 }) pointAt(GameScreen.beanButtonX + 5, GameScreen.beanButtonY + 13, false);
    }

    public static void pointAtQuestNpc()
    {
        if (panel.isShow) shown = false;
        // Without a visible NPC the point and the tap mode stay as they are.
        if (GameScreen.findQuestTargetNpc() is not { isHidden: false } npc) return;
        pointAt(npc.cx, npc.cy, true);
        mirrored = 0;
        tapMode = GameView.isTouch ? 1 : 0;
    }

    /// <summary>Points at a label on the map, such as that of an exit.</summary>
    public static void pointAtPopup(int index)
    {
        if (panel.isShow || PopUp.popups.elementAt(index) is not { } popup) return;
        pointAt(popup.x + popup.w / 2, popup.y + 30, true);
        // Overrides the default of locate. Without touch the hand is hidden, but the edge arrow
        // can still show the way.
        shown = GameView.isTouch && popup.isVisible && !popup.isOffScreen;
        tapMode = 0;
        mirrored = 0;
    }

    /// <summary>
    /// Leaves the hand hidden and allows just the arrow, towards the first popup with y up to 24.
    /// </summary>
    private static void pointAtHighPopup()
    {
        shown = false;
        edgeArrow = false;
        for (int i = 0; i < PopUp.popups.size(); i++)
        {
            PopUp popup = PopUp.popups.elementAt(i)!;
            if (popup.y > 24) continue;
            pointAt(popup.x + popup.w / 2, popup.y + 30, true);
            edgeArrow = true;
            return;
        }
    }

    /// <summary>Points at the marked monster until it is gone; without one it marks the first that is there.</summary>
    public static void pointAtMob()
    {
        tapMode = 1;
        if (panel.isShow) shown = false;
        Mob? marked = GameScreen.mobs.items.Find(static mob => mob.hintMark);
        // Marking and pointing take separate calls: this one marks, the next one points.
        if (marked == null)
        {
            if (GameScreen.mobs.items.Find(static mob => mob.status != Mob.STATUS_GONE) is { } first) first.hintMark = true;
            return;
        }
        pointAt(marked.x, marked.y + 5, true);
        // The last point is still set for a monster that is gone; with the mark cleared, the next
        // call can choose another.
        if (marked.status == Mob.STATUS_GONE) marked.hintMark = false;
    }

    /// <summary>Points at the quest's thing on the ground, when the own character may take one.</summary>
    public static bool pointAtOwnItem()
    {
        if (panel.isShow) shown = false;
        for (int i = 0; i < GameScreen.mapItems.size(); i++)
        {
            ItemMap item = GameScreen.mapItems.elementAt(i)!;
            if (item.ownerId != Char.myCharInstance?.charId || item.template?.id != questItem) continue;
            tapMode = 1;
            pointAt(item.x, item.y + 5, true);
            return true;
        }
        // Tells pointAtField to turn to the monsters instead.
        return false;
    }

    public static void paint(Graphics g)
    {
        if (SpeechBubble.scrollBubble != null || Char.myCharInstance is not { leavingInShip: false, isTeleporting: false } player) return;
        // Drawn before the checks for the hand, so it can appear while shown is false, and before
        // g is shifted, as it works in screen coordinates.
        paintEdgeArrow(g, player);
        if (!shown || GameView.menu.animTick != 0 || SpeechBubble.scroller != null || Char.isChangingMap) return;
        // An open panel gets the hand only when slideX is 0.
        if (GameView.currentScreen is not GameScreen || panel.isShow && panel.slideX != 0) return;
        // Turns map points into screen points: x 500 with cameraX 420 lands at 80. The shift is
        // still on g when the method returns.
        if (inMap) g.translate(-GameScreen.cameraX, -GameScreen.cameraY);
        if (mirrored == 0) g.drawImage(GamePanel.imgHand, x - 15, y, 0);
        else g.drawRegion(GamePanel.imgHand, 0, 0, 14, 16, Graphics.TRANSFORM_MIRROR, x + 15, y, StaticTables.TOP_RIGHT);
        if (pressed) g.drawImage(ItemMap.flareImage, x, y, StaticTables.CENTER);
    }

    /// <summary>The blinking arrow towards a target outside the view.</summary>
    private static void paintEdgeArrow(Graphics g, Char player)
    {
        // Drawn in 5 of every 10 ticks, which makes it blink.
        if (!edgeArrow || !inMap || isInView() || GameView.gameTick % 10 < 5) return;
        if (SpeechBubble.pagedBubble != null || panel.isShow) return;
        // Without any offset from the character there is no direction to show.
        if (x == player.cx && y == player.cy) return;
        int belowLogo = Graphics.getImageHeight(GameScreen.imgLogo) + 12;
        GameScreen.getInstance().paintArrowAtEdge(g, x - player.cx, y - player.cy, belowLogo);
    }

    /// <summary>
    /// A point exactly on the border counts as outside, so the arrow may show for it.
    /// </summary>
    private static bool isInView() =>
        GameScreen.cameraX < x && x < GameScreen.cameraX + GameScreen.viewWidth
        && GameScreen.cameraY < y && y < GameScreen.cameraY + GameScreen.viewHeight;
}
