/*
 * Runs the scene from fields shared by its steps and its painting. startCombineEffect sets up the
 * circle, the icons and the counters; from then on each call of updateCombineEffect makes one step
 * through a wait, the spin, and the outcome that combineResult picks. combineResult, combineNpcId
 * and, except for singleScene, the centre must be set before the start. At the end
 * stopCombineScene gives the input back and clears the result, after which the panel shows the
 * inventory, closes or stays as it is.
 */
namespace Vorlan;

// What plays in place of the panel while items are combined: their icons circle round a point, faster and faster, and
// then there is one new item, or they fly apart.
public partial class GamePanel
{
    // Results of a combination.
    private const int noResult = -1;
    private const int success = 0;

    // Kinds of scenes.
    private const int upgradeScene = 0;
    private const int mergeScene = 1;
    private const int wishScene = 2;
    private const int singleScene = 3;
    private const int listScene = 4;

    private const int upgradeStone = 14;
    private const int widestRadius = 90;
    private const int fastestSpin = 41;
    /// <summary>
    /// The spin is in degrees per step and changes by 2 on every second tick. It starts at 1 and
    /// climbs over 3 and 5 to 41 at most; on the way out it can fall to 9, the first odd value not
    /// above 10.
    /// </summary>
    private const int slowestSpin = 10;
    private const int flyOutRadius = 300;
    private const int holdTicksAfterSuccess = 50;

    /// <summary>-1 while no scene runs, 0 success, 1 failure.</summary>
    public sbyte combineResult = noResult;
    /// <summary>
    /// One of the scene constants, whose order counts: kinds up to wishScene have a speaker on the
    /// map and lead back to the inventory after success, the later ones don't.
    /// </summary>
    public int combineKind;
    /// <summary>Who combines, and speaks.</summary>
    public int combineNpcId;
    public int combineCenterX;
    public int combineCenterY;
    public int combineRadius;
    public int combineBaseAngle;
    public int combineAngle;
    public int combineSpin;
    public int[] combineIconX = [];
    public int[] combineIconY = [];
    /// <summary>How often the circle still shrinks.</summary>
    public int combineCycles;
    public int combineStartTicks;
    public int combinePauseTicks;
    public int combineEndTicks;
    public bool combineShrinking;
    public bool combineSpinDone = true;
    public bool combineShowIcons;
    public short combineIconA;
    public short combineIconB;
    public short combineResultIcon;
    public short[] combineIcons = [];
    /// <summary>What was sent to be combined. When the scene begins it may have left the bag already.</summary>
    private ItemTemplate[] sentTemplates = [];

    public void startCombineEffect(int kind)
    {
        // Set before anything else, because npcSay goes by the kind to decide whether anybody
        // speaks.
        combineKind = kind;
        // Who has closed the panel only hears the outcome.
        if (!isShow)
        {
            npcSay(combineNpcId, combineResult == success ? TextTable.combineSucceeded : TextTable.combineFailed);
            combineResult = noResult;
            return;
        }
        // The scene takes all keys, and an open list would hold it up.
        popupList?.shown = false;
        ItemTemplate[] combined = sentTemplates.Length > 0 ? sentTemplates : templatesOf(combineItems);
        // The stored templates serve one scene. Left in place, they would show up in a later one
        // that has nothing to do with them.
        sentTemplates = [];
        combineRadius = widestRadius;
        (int places, combineBaseAngle, combineCycles) = kind switch
        {
            upgradeScene => (5, 90, 2),
            mergeScene => (2, 0, 1),
            wishScene => (7, 25, 1),
            singleScene => (1, 1, 4),
            _ => (Math.Max(1, combined.Length), 25, 1),
        };
        combineAngle = combineBaseAngle;
        // A list of nothing still gets one place, because placeCombineIcons divides 360 by this
        // length.
        combineIconX = new int[places];
        combineIconY = new int[places];
        takeCombineIcons(combined);
        if (kind == singleScene) (combineCenterX, combineCenterY) = (GameView.width / 2, GameView.height / 2);
        combineShrinking = true;
        combineSpinDone = false;
        combineSpin = 1;
        inputEnabled = false;
        placeCombineIcons();
        combineShowIcons = true;
        // Start and pause count down side by side. The first 9 calls only wait, the tenth starts
        // the turning, and in the thirtieth the pause reaches 0 and the circle begins to shrink.
        // So it turns at full width for 20 calls.
        combineStartTicks = 10;
        combinePauseTicks = 30;
        combineEndTicks = 10;
        npcSay(combineNpcId, TextTable.combineSpell);
    }

    private static ItemTemplate[] templatesOf(ObjectList<Item> items) => items.items.ConvertAll(item => item.template).ToArray();

    private void takeCombineIcons(ItemTemplate[] combined)
    {
        combineIcons = new short[combined.Length];
        combineIconA = combineIconB = -1;
        for (int i = 0; i < combined.Length; i++)
        {
            ItemTemplate template = combined[i];
            short icon = combineIcons[i] = template.iconId;
            // An upgrade sorts by item type, a merge by position, and the other kinds fill only
            // combineIconA. The last match wins: of 3 merged items the first gives combineIconA
            // and the third combineIconB.
            bool isSecond = combineKind == upgradeScene ? template.type == upgradeStone : combineKind == mergeScene && i > 0;
            if (isSecond) combineIconB = icon;
            else combineIconA = icon;
        }
    }

    /// <summary>Puts the icons on the circle, at the same distance from each other.</summary>
    public void placeCombineIcons()
    {
        // Whole degrees only: 5 places lie 72 apart, but 7 places lie 51 apart, with 54 left for
        // the last gap.
        int step = 360 / combineIconX.Length;
        for (int i = 0; i < combineIconX.Length; i++)
        {
            combineAngle = Util.fixAngle(combineAngle);
            // Cosine and sine come scaled by 1024, so the division follows the product: radius 90
            // at angle 0 gives 90 * 1024 / 1024 = 90. The sine is subtracted because y grows
            // downwards on the screen.
            combineIconX[i] = combineCenterX + combineRadius * Util.cos(combineAngle) / 1024;
            combineIconY[i] = combineCenterY - combineRadius * Util.sin(combineAngle) / 1024;
            combineAngle -= step;
        }
    }

    /// <summary>Lets the one who combines say something. In the other scenes nobody is there.</summary>
    public void npcSay(int templateId, string text)
    {
        if (combineKind > wishScene) return;
        foreach (Npc npc in GameScreen.npcs.items)
        {
            if (npc.template?.id == templateId) npc.addChatText(text);
        }
    }

    /// <summary>
    /// Call this only while a scene runs. After stopCombineScene the spin counts as done and the
    /// result isn't success, so a further call would go on to updateFailure.
    /// </summary>
    public void updateCombineEffect()
    {
        bool hasBegun = combineStartTicks < 2;
        if (combineStartTicks > 0) combineStartTicks--;
        if (combinePauseTicks > 0) combinePauseTicks--;
        if (!hasBegun) return;
        if (!combineSpinDone) updateSpin();
        else if (combineResult == success) updateSuccess();
        else updateFailure();
    }

    /// <summary>
    /// Goes by the game's tick and not by the age of the scene, so a wait for isEvery(20) can last
    /// from 1 to 20 ticks.
    /// </summary>
    private static bool isEvery(int ticks) => GameView.gameTick % ticks == 0;

    private void updateSpin()
    {
        if (combineCycles <= 0)
        {
            // The last cycle of a circle ends at radius 0, so its icons rest in the middle until
            // this tick comes.
            if (isEvery(20)) combineSpinDone = true;
        }
        else if (combineKind != singleScene)
        {
            turnCircle();
        }
        else if (isEvery(10))
        {
            addCombineEffect(21, -10, 25, loops: 1);
            // Nothing circles in this scene, so its 4 cycles are counted by the effects played,
            // one on every tenth tick.
            combineCycles--;
        }
        if (!isEvery(20)) return;
        if (combineKind != singleScene) EffectAnimationLayer0.createOnPanel(132, combineCenterX, combineCenterY, 2);
        EffectAnimationLayer0.createOnPanel(114, combineCenterX, combineCenterY + 20, 2);
    }

    private void turnCircle()
    {
        if (isEvery(2))
        {
            if (combineShrinking && combineSpin < fastestSpin - 1) combineSpin += 2;
            else if (!combineShrinking && combineSpin > slowestSpin) combineSpin -= 2;
        }
        if (combinePauseTicks == 0) changeRadius();
        // Both angles are set, because placeCombineIcons moves combineAngle on for each icon.
        // Going on from there would add an error for 7 places, whose steps make 357 and not 360.
        combineBaseAngle = combineAngle = Util.fixAngle(combineBaseAngle - combineSpin);
        placeCombineIcons();
    }

    /// <summary>In to the middle and out again; each time that counts as a cycle.</summary>
    private void changeRadius()
    {
        if (combineShrinking)
        {
            if (combineRadius > 0)
            {
                // From 90 to 0 this takes 18 steps, and then the circle waits in the middle for
                // the next tenth tick.
                combineRadius -= 5;
            }
            else if (isEvery(10))
            {
                combineShrinking = false;
                combinePauseTicks = 5;
                combineEndTicks = 10;
                combineCycles--;
            }
        }
        else if (combineRadius < widestRadius)
        {
            combineRadius += 5;
        }
        else if (isEvery(10))
        {
            combinePauseTicks = 10;
            combineShrinking = true;
        }
    }

    /// <summary>A flash, and the new item shows for a while.</summary>
    private void updateSuccess()
    {
        // Holds only once, since the count goes down in the same call. It then runs on below zero
        // to keep the new item in view: from 10 to -51 takes 61 calls.
        if (combineEndTicks == 10)
        {
            if (combineKind == wishScene) addCombineEffect(20, -3, 15, loops: 2);
            else addCombineEffect(21, -10, 25, loops: 1);
            npcSay(combineNpcId, TextTable.combineSucceeded);
            combineShowIcons = false;
        }
        combineEndTicks--;
        if (combineEndTicks < -holdTicksAfterSuccess) endCombineScene(withInventory: combineKind <= wishScene);
    }

    /// <summary>The icons fly apart.</summary>
    private void updateFailure()
    {
        if (combineEndTicks == 10) addCombineEffect(22, -3, 25, loops: 1);
        if (combineEndTicks > 0) combineEndTicks--;
        if (combineRadius < flyOutRadius)
        {
            combineRadius += 10;
            // In the scenes with a speaker the spin has left the radius at 0, so it hits 20 once,
            // in the second call. Another step size must still land on 20, or nothing is said.
            if (combineRadius == 20) npcSay(combineNpcId, TextTable.combineFailed);
        }
        else if (isEvery(20))
        {
            endCombineScene(withInventory: true);
            return;
        }
        placeCombineIcons();
    }

    private void addCombineEffect(int id, int dx, int dy, int loops) =>
        EffectRegistry.addEffect(new Effect(id, combineCenterX + dx, combineCenterY + dy, 4, loops, 1));

    private void endCombineScene(bool withInventory)
    {
        stopCombineScene();
        // A list closes the panel whichever way it ended, though a failure asks for the inventory.
        // After a successful singleScene neither branch runs, and the panel just takes input
        // again.
        if (combineKind == listScene) hide();
        else if (withInventory) showInventoryBeside();
    }

    /// <summary>Gives the panel and its keys back.</summary>
    private void stopCombineScene()
    {
        inputEnabled = true;
        combineResult = noResult;
        combineSpinDone = true;
    }

    public void paintCombineEffect(Graphics g)
    {
        GameScreen.getInstance().paintScreenOverlay(g);
        paintCombineScene(g);
        if (!combineShowIcons)
        {
            // After an upgrade the item keeps its own icon, while the other kinds show
            // combineResultIcon. With -1 there is nothing to paint.
            int icon = combineKind == upgradeScene ? combineIconA : combineResultIcon;
            if (icon != -1) paintCombineIcon(g, icon, combineCenterX, combineCenterY);
            return;
        }
        switch (combineKind)
        {
            case upgradeScene:
                paintCombineIcon(g, combineIconA, combineCenterX, combineCenterY);
                for (int i = 0; i < combineIconX.Length; i++) paintCombineIcon(g, combineIconB, combineIconX[i], combineIconY[i]);
                break;
            case mergeScene:
                paintCombineIcon(g, combineIconA, combineIconX[0], combineIconY[0]);
                paintCombineIcon(g, combineIconB, combineIconX[1], combineIconY[1]);
                break;
            case wishScene:
                for (int i = 0; i < combineIconX.Length; i++) paintCombineIcon(g, combineIconA, combineIconX[i], combineIconY[i]);
                break;
            case singleScene:
                paintCombineIcon(g, combineIconA, combineCenterX, combineCenterY);
                break;
            default:
                // startCombineEffect makes at least as many places as there are icons, so one
                // index fits all three arrays.
                for (int i = 0; i < combineIcons.Length; i++) paintCombineIcon(g, combineIcons[i], combineIconX[i], combineIconY[i]);
                break;
        }
    }

    private static void paintCombineIcon(Graphics g, int icon, int x, int y) =>
        SmallImageCache.drawSmallImage(g, icon, x, y, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);

    /// <summary>The one who combines with what they say, over the darkened map, and the lights of the spell.</summary>
    public void paintCombineScene(Graphics g)
    {
        GameView.resetTrans(g);
        // The speaker stands in map coordinates, so the camera is taken off here. The reset
        // further down goes back to screen coordinates for the lights.
        g.translate(-GameScreen.cameraX, -GameScreen.cameraY);
        if (combineKind <= wishScene)
        {
            foreach (Npc npc in GameScreen.npcs.items)
            {
                if (npc.template?.id == combineNpcId)
                {
                    npc.paint(g);
                    npc.chatBox?.paint(g, npc.cx, npc.cy - npc.height - GameView.groundOffset, npc.dir);
                }
            }
        }
        GameView.resetTrans(g);
        // Painted on one tick in four, which makes the three flares flicker.
        if (isEvery(4))
        {
            for (int dx = -5; dx <= 5; dx += 5)
            {
                g.drawImage(ItemMap.flareImage, combineCenterX + dx, combineCenterY + 15, Graphics.HCENTER | Graphics.BOTTOM);
            }
        }
        foreach (MapEffectBase effect in MapEffectBase.panelEffects.items) effect.paint(g);
    }
}
