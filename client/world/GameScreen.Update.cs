/*
 * Advances the game screen by one tick. update reads the focus keys if this screen is current,
 * runs the screen effects and the automatic fight, then hands over to updateWorld, which moves the
 * camera, characters, mobs, NPCs, items and effects before it settles the bars and counters. A
 * failure in updateWorld is logged and ends that pass for the tick, while the steps after it in
 * update still run. Tap handling leaves its result in tapX, tapY and tapPending, which
 * updateTapMarker picks up here.
 */
namespace Vorlan;

/// <summary>What happens on every tick.</summary>
public partial class GameScreen
{
    private const int barHoldTicks = 20;
    private const int moveSampleSize = 100;
    private const int hiddenSkillButtonsX = -200;
    private const int quakeMapId = 137;
    private const int tapMarkerEffect = 134;
    private const int imageLifeMinutes = 10;

    // What the bars show: after a loss they hold for a moment, then run down.

    public long shownHp;
    public long shownMp;
    public bool hpHold;
    public int hpHoldTicks;
    public bool mpHold;
    public int mpHoldTicks;

    /// <summary>Slots of the skill bar up to the last one in use.</summary>
    public int usedSkillSlots;
    /// <summary>Ticks until an NPC may be talked to again.</summary>
    public int attackCooldown;
    public static long moveSampleStart;

    public override void update()
    {
        AutoPlayPanel.instance.update();
        if (GameView.currentScreen == this) updateFocusKeys();
        updateScreenEffects();
        if (GameView.gameTick % 100 == 0 && MapTiles.mapId == quakeMapId) shakeTicks = 15;
        // One step every 20 ticks. walkTo clears autoFight, so sending the character somewhere by
        // tap ends these steps.
        if (autoFight && GameView.gameTick % 20 == 0) autoFightStep();
        updateDigitRoll();
        try
        {
            updateWorld();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Game screen update: ", failure);
        }
        if (GameView.gameTick % 4000 == 1000) purgeImageCache();
        EffectList.updateAll();
    }

    private void updateFocusKeys()
    {
        var me = Char.myChar();
        // Stands before the chat check, so TAB changes the focus even while a chat line is open.
        if (GameKey.take(GameKey.TAB)) me.findFocus();
        // F2 and the letter q belong to the open chat line.
        if (ChatInputBox.getInstance().shown) return;
        if (!isPanelShown && GameKey.take(GameKey.RIGHT_SOFT)) me.findFocus();
        if (GameKey.take(GameKey.PICK_UP))
        {
            me.focusNearbyItem();
            pickUpFocusedItem();
        }
    }

    private void updateWorld()
    {
        reportMoveRate();
        beginTick();
        updateCamera();
        ChatInputBox.getInstance().update();

        var me = Char.myChar();
        ListPass.each(chars, static other => other.update());
        TeleportShip.updateAll();
        // Caught separately, so a failure in the own character doesn't cost the rest of the world
        // its tick.
        updateAlone(me);
        promptBar?.update();
        EffectRegistry.updateAll();
        ListPass.each(mobs, static mob => mob.update());
        ListPass.each(npcs, static npc => npc.update());
        updateSkillBar();
        updateFlyingTexts();
        PopUp.updateAll();
        updateMarkers();
        updateTapMarker();
        ListPass.each(mapItems, static item => item.update());
        MapEffectBase.updateAll();
        WeatherEffects.updateAll();
        mainTicker.update();
        secondTicker.update();

        drainBar(ref shownHp, me.hp, ref hpHold, ref hpHoldTicks);
        drainBar(ref shownMp, me.mp, ref mpHold, ref mpHoldTicks);
        if (attackCooldown > 0) attackCooldown--;
        if (autoPanelFlashTicks > 0) autoPanelFlashTicks--;
        // Must come after updateCamera, because it corrects the cameraY of this tick.
        if (summonActive) showDragonsHead(me);
        ListPass.each(Char.itemTimers, static timer => timer.update());
        ListPass.each(timers, static timer => timer.update());
        updateNotice();
    }

    /// <summary>As far as the own character stays in view.</summary>
    private void showDragonsHead(Char me)
    {
        int lowestFeet = viewHeight - hudBarHeight;
        // The view only moves up, to 100 above summonY at most, and stops where the feet would
        // sink behind the HUD bar. With lowestFeet 200, me.cy 500 and summonY 350, the limit is
        // max(250, 300) = 300.
        cameraY = Math.Min(cameraY, Math.Max(summonY - 100, me.cy - lowestFeet));
    }

    private static void updateAlone(Char character)
    {
        try
        {
            character.update();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Update of Char: ", failure);
        }
    }

    /// <summary>Tells the server how long a hundred position reports took.</summary>
    private static void reportMoveRate()
    {
        // The start is stamped again on each tick while the count stays at 1.
        if (moveRequestCount == 1)
        {
            moveSampleStart = SystemUtils.currentTimeMillis();
        }
        else if (moveRequestCount >= moveSampleSize)
        {
            moveRequestCount = 0;
            RequestService.getInstance().sendMoveTiming((int)((SystemUtils.currentTimeMillis() - moveSampleStart) / 1000));
        }
    }

    private void updateSkillBar()
    {
        usedSkillSlots = 0;
        Skill?[] slots = barSkills;
        // Searches from the end, so gaps count: skills in slots 0 and 3 alone give 4.
        for (int slot = slots.Length - 1; slot >= 0 && usedSkillSlots == 0; slot--)
        {
            if (slots[slot] != null) usedSkillSlots = slot + 1;
        }
        // A single skill needs no bar on a touch screen. The negative x also marks the bar as
        // hidden, so the layout is redone once the count changes.
        if (usedSkillSlots == 1 && GameView.isTouch) skillButtonsX = hiddenSkillButtonsX;
        else if (skillButtonsX < 0) layoutSkillButtons();
    }

    /// <summary>Lets a bar hold for a moment after a loss and then run down; a gain shows at once.</summary>
    private static void drainBar(ref long shown, long value, ref bool hold, ref int holdTicks)
    {
        // While the hold lasts, even a gain waits. The 20th tick only ends the hold; running down
        // starts on the next.
        if (hold)
        {
            if (++holdTicks >= barHoldTicks)
            {
                hold = false;
                holdTicks = 0;
            }
            return;
        }
        long gap = shown - value;
        // Halves the gap each tick: from 200 towards 100 it shows 150, 125, 113, 107, 104, 102,
        // 101, 100. The minimum of 1 closes the last point, where 1 / 2 gives 0.
        shown = gap <= 0 ? value : shown - Math.Max(gap / 2, 1);
    }

    /// <summary>Marks the ground that the player sent the character to.</summary>
    public void updateTapMarker()
    {
        // playFocusMarker starts no new marker until this reaches 0.
        if (tapMarkerTicks > 0) tapMarkerTicks--;
        if (!tapPending) return;
        tapPending = false;
        MapObject? target = findObjectAt(tapX, tapY);
        // An object at the spot suppresses the ground marker, as after focusTarget, which stores
        // the target's own position.
        if (target == null || isFixedNpc(target)) EffectAnimation.createAt(tapMarkerEffect, tapX, tapY + GameView.groundOffset / 2, 3);
    }

    public static void purgeImageCache() => NamedImageStore.purgeOld(NamedImageStore.table, imageLifeMinutes, all: false);
}
