/*
 * Draws the world back to front and then the display over it. paint first lays the background in
 * screen pixels, then translateToMap moves the origin so that ground, characters and foreground
 * can be drawn at map coordinates, until resetTranslateAndClip returns to the screen. The
 * translation lives in the Graphics object and adds up, so a step that shifts it has to shift it
 * back. Within the map part the order of the calls decides what covers what. The glow frames the
 * whole: a veil at the end, or plain white instead of everything.
 */
namespace Vorlan;

/// <summary>Paints one frame, from the sky to the buttons. Later layers lie over earlier ones.</summary>
public partial class GameScreen
{
    private const int hiddenBodyMapId = 128;
    private const int seaMapId = 48;

    /// <summary>This scenery stays as light as it is.</summary>
    private const int cliffType = 3;

    /// <summary>Animations painted in this frame.</summary>
    public static int effectPaintCount;
    /// <summary>Ticks for which the view still shakes.</summary>
    public static int shakeTicks;
    /// <summary>
    /// Read in pairs with shakeOffsetsY at shakeTicks % 4, so both need four entries: 6 ticks left
    /// give index 2, one pixel right and one up.
    /// </summary>
    public static readonly int[] shakeOffsetsX = [1, -1, 1, -1];
    public static readonly int[] shakeOffsetsY = [1, -1, -1, 1];

    public override void paint(Graphics g)
    {
        effectPaintCount = 0;
        if (!paintEnabled) return;
        // Past glowTicks the white would hide the picture anyway, so nothing else is drawn. Up to
        // there the veil below grows denser.
        if (isGlowing && flashCounter > glowTicks)
        {
            paintWhiteFrame(g);
            return;
        }
        GameView.paintBackground(g);
        if ((dimmed || importantNotice) && MapTiles.backgroundType != cliffType) paintScreenOverlay(g);
        translateToMap(g);
        paintGround(g);
        paintCharacters(g);
        paintForeground(g);
        paintQuestArrow(g);
        // Still before the reset, so these panels are painted with the map translation in force.
        if (!hudHidden && tutorialHudState == 1 && !isPanelShown) paintStatusPanels(g);
        resetTranslateAndClip(g);
        if (!hudHidden) paintDisplay(g);
        paintBattlefieldBar(g, GameView.width / 2, 0, Math.Min(GameView.halfWidth, 200));
        EffectList.paint(EffectList.layer2, g);
        // The cast keeps the fraction: 3 of 10 ticks give 0.3, where whole numbers would give 0.
        if (isGlowing) paintVeil(g, (float)flashCounter / glowTicks);
    }

    /// <summary>From here on things are drawn at their places on the map.</summary>
    private void translateToMap(Graphics g)
    {
        int x = -cameraX;
        int y = -cameraY;
        if (shakeTicks >= 1)
        {
            x += shakeOffsetsX[shakeTicks % 4];
            y += shakeOffsetsY[shakeTicks % 4];
        }
        // Jerks three pixels to the right on every third tick and three to the left on the two
        // between.
        if (impactActive) x += GameView.gameTick % 3 == 0 ? 3 : -3;
        g.translate(x, y);
    }

    private void paintGround(Graphics g)
    {
        WeatherEffects.paintFarLayer(g);
        EffectRegistry.paintLayer1(g);
        MapTiles.paintTiles(g);
        MapTiles.paintWater(g);
        var me = Char.myChar();
        if (MapTiles.mapId == hiddenBodyMapId)
        {
            // The own character is not among chars and needs a call of its own, here as in the
            // other passes.
            foreach (Char other in chars.items) paintHeadOfCaptured(g, other);
            paintHeadOfCaptured(g, me);
        }
        paintBackgroundItems(g, 2);
        paintPlayerButton(g);
        WeatherEffects.paintMidLayer(g);
        EffectList.paint(EffectList.layer0, g);
        paintEffects(g, MapEffectBase.markerEffects);
        foreach (TeleportShip ship in TeleportShip.ships.items) ship.paintHole(g);
    }

    /// <summary>The button that opens the menu of a player near by.</summary>
    private void paintPlayerButton(Graphics g)
    {
        if (!GameView.isTouch || Char.myChar().guideCommand is not { } guide) return;
        // The button has a fixed place on the screen; adding the camera cancels the translation.
        // With x 10 and the camera at 300 it is drawn at 310 on the map, which is 10 on the
        // screen.
        g.drawImage(pressedArea == areaGuide ? imgChatPressed : imgChat, guide.x + cameraX, guide.y + cameraY, StaticTables.CENTER);
    }

    private static void paintHeadOfCaptured(Graphics g, Char character)
    {
        if (character.isCaptured) character.paintHeadAt(g, character.cx, character.cy, Graphics.TRANSFORM_NONE);
    }

    /// <summary>NPCs stand at their place; characters, monsters and items a little lower, in the grass.</summary>
    private void paintCharacters(Graphics g)
    {
        var me = Char.myChar();
        foreach (Npc npc in npcs.items)
        {
            if (npc.hp > 0) npc.paintShadow(g);
        }
        foreach (Npc npc in npcs.items) npc.paint(g);
        // Holds until the opposite translate at the end of the method; leaving in between would
        // shift all later layers.
        g.translate(0, GameView.groundOffset);
        // An open shop hides the other players, but not the own character, monsters or items.
        bool paintOthers = !isShopShown;
        if (paintOthers)
        {
            foreach (Char other in chars.items)
            {
                if (other.trackGround) other.paintShadow(g);
            }
        }
        // The shadows of the players come before the bodies, so that none falls across somebody
        // standing near.
        me.paintShadow(g);
        EffectRegistry.paintLayer2(g);
        foreach (Mob mob in mobs.items) mob.paint(g);
        foreach (TeleportShip ship in TeleportShip.ships.items) ship.paint(g);
        if (paintOthers)
        {
            foreach (Char other in chars.items) paintCharacter(g, other);
        }
        me.paint(g);
        paintSkillPose(g, me);
        if (paintOthers)
        {
            foreach (Char other in chars.items) paintSkillPose(g, other);
        }
        foreach (ItemMap item in mapItems.items) item.paint(g);
        g.translate(0, -GameView.groundOffset);
    }

    /// <summary>One broken character must not take the others from the picture.</summary>
    private static void paintCharacter(Graphics g, Char character)
    {
        try
        {
            character.paint(g);
        }
        catch (Exception failure)
        {
            DebugLog.failure("A character was not drawn: ", failure);
        }
    }

    private static void paintSkillPose(Graphics g, Char character)
    {
        try
        {
            // Poses come after the bodies, in a pass of their own. A skillFrame at or past the end
            // of the hit frames has no pose left to draw.
            if (character is { skillPaint: not null, isCaptured: false, appearPending: false } && character.getSkillHitFrames() is { } frames
                && character.skillFrame < frames.Length)
            {
                character.paintSkillPose(g);
                character.paintMountFront(g);
            }
        }
        catch (Exception failure)
        {
            DebugLog.failure("The pose of a skill was not drawn: ", failure);
        }
    }

    private void paintForeground(Graphics g)
    {
        paintMapEffects(g);
        EffectList.paint(EffectList.layer1, g);
        paintBackgroundItems(g, 3);
        foreach (Npc npc in npcs.items) npc.paintOverlay(g);
        EffectRegistry.paintLayer3(g);
        paintChatBoxes(g);
        WeatherEffects.paintNearLayer(g);
        // The layers above 3 lie even over the near weather; layer 2 was painted with the ground
        // and layer 3 earlier in this method.
        foreach (BackgroundItem item in MapTiles.backgroundItems.items)
        {
            if (item.id != -1 && item.layer > 3) item.paint(g);
        }
        PopUp.paintAll(g);
        paintMapEvent(g);
        WeatherEffects.paintFogBand(g);
        paintLights(g);
        SystemUtils.paintScreenTexts(g);
    }

    private static void paintChatBoxes(Graphics g)
    {
        // NPCs are painted without the ground offset, characters with it. Subtracting it here
        // keeps both boxes equally far above their owners: with cy 300, height 40 and offset 4, an
        // NPC painted at 300 has its box at 256, a character painted at 304 has it at 260.
        foreach (Npc npc in npcs.items) npc.chatBox?.paint(g, npc.cx, npc.cy - npc.height - GameView.groundOffset, npc.dir);
        foreach (Char other in chars.items) other.chatBox?.paint(g, other.cx, other.cy - other.height, other.dir);
        var me = Char.myChar();
        me.chatBox?.paint(g, me.cx, me.cy - me.height, me.dir);
    }

    /// <summary>Shafts of light that move at half the speed of the camera, in clear weather only.</summary>
    private void paintLights(Graphics g)
    {
        if (MapTiles.lightImage is not { } light || Graphics.zoom <= 1
            || dimmed || MapTiles.tileSet == 28)
        {
            return;
        }
        foreach (WeatherEffects effect in WeatherEffects.effects.items)
        {
            // One effect without shipActive is enough to put out the lights; an empty list lets
            // them shine.
            if (!effect.shipActive) return;
        }
        const int top = -20;
        if (light.getHeight() + top < cameraY || cameraY + GameView.height < top) return;
        int step = light.getWidth() + 50;
        // A map narrower than one step still gets a single shaft.
        int count = Math.Max(MapTiles.pixelWidth / step, 1);
        for (int i = 0; i < count; i++)
        {
            // Shafts shift on the map by half the camera's way, against it: the first is at 100
            // with the camera at 0 and at 0 with the camera at 200. On the screen that is 100 and
            // -200.
            int x = i * step - cameraX / 2 + 100;
            if (x + light.getWidth() >= cameraX && x <= cameraX + GameView.width) g.drawImage(light, x, top, 0);
        }
    }

    /// <summary>Back to screen pixels, with the whole screen to draw on.</summary>
    public void resetTranslateAndClip(Graphics g)
    {
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        // The clip starts 200 above the screen and ends at its bottom edge, since -200 + height +
        // 200 is the height.
        g.setClip(0, -200, GameView.width, GameView.height + 200);
    }

    public void paintBackgroundItems(Graphics g, int layer)
    {
        foreach (BackgroundItem item in MapTiles.backgroundItems.items)
        {
            if (item.id != -1 && item.layer == layer) item.paint(g);
        }
        if (layer == 3 && MapTiles.mapId == seaMapId) paintSeaFront(g);
    }

    /// <summary>On this map the nearest layer of the scenery also lies before the characters.</summary>
    private static void paintSeaFront(Graphics g)
    {
        int width = GameView.bgLayerWidth.Length > 0 ? GameView.bgLayerWidth[0] : 0;
        // Without this a width of 0 would be a division by zero below. bgLayerHeight has no check
        // of its own and needs an entry whenever the other two have one.
        if (width == 0 || GameView.bgLayers.Length == 0) return;
        int y = MapTiles.pixelHeight - GameView.bgLayerHeight[0] - 70;
        // Starts at the last multiple of the width that is not right of the camera, so the left
        // edge has no gap: camera 250 and width 100 give 200.
        for (int x = cameraX / width * width; x <= Math.Min(cameraX + viewWidth, MapTiles.pixelWidth); x += width)
        {
            g.drawImage(GameView.bgLayers[0], x, y, 0);
        }
    }

    public void paintMapEffects(Graphics g)
    {
        foreach (MapEffectBase effect in MapEffectBase.mapEffects.items)
        {
            // Speech bubbles share the list but are passed over here.
            if (effect is not SpeechBubble) effect.paint(g);
        }
        if (!GameView.lowGraphic) paintEffects(g, MapEffectBase.detailEffects);
        paintEffects(g, MapEffectBase.topEffects);
    }

    private static void paintEffects(Graphics g, ObjectList<MapEffectBase> effects)
    {
        foreach (MapEffectBase effect in effects.items) effect.paint(g);
    }
}
