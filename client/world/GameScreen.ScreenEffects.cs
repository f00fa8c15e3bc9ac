/*
 * Advances and paints the effects that cover the view. updateScreenEffects moves the counters on:
 * the light, the wave and the blast. A summon begins or ends by setting flashPending; the light
 * then grows until endFlash, which shows the dragon or clears it, depending on summonActive. A
 * blast on the event map starts the wave shortly before its own end. The paint methods read this
 * state without changing it, so the picture follows the last update.
 */
namespace Vorlan;

/// <summary>Effects over the whole screen: flashes, the summoned dragon, the impact and the events of some maps.</summary>
public partial class GameScreen
{
    private const int white = 0xFFFFFF;
    public const int eventMapId = 120;
    private const int eventBarY = 220;
    private const int eventBarHeight = 10;
    private const int blastTicks = 55;
    private const int glowTicks = 25;
    private const int impactFadeTicks = 10;
    private const int summonEffect = 17;
    private const int bigSummonEffect = 25;

    /// <summary>Only the own character is seen, on white.</summary>
    public bool whiteOut;
    /// <summary>Ticks for which the light has grown; a negative start delays it.</summary>
    public int flashCounter;

    /// <summary>
    /// The place and bigSummon are read when the flash ends, not when it starts, so they must be
    /// set by then.
    /// </summary>
    public int summonX;
    public int summonY;
    public bool bigSummon;
    public bool dimmed;
    public int fadeColour;

    public bool impactActive;
    /// <summary>Radius of the wave; negative while the effect fades.</summary>
    public int impactRadius;
    /// <summary>
    /// Growth of the radius in the last tick; it gains 20 a tick, so the wave speeds up.
    /// </summary>
    public int impactStep;
    /// <summary>
    /// Distance from the left edge of the view to the start of the wave, taken once, so later moves
    /// of the camera don't change it.
    /// </summary>
    public int impactDistanceX;

    /// <summary>Progress of the event in percent.</summary>
    public sbyte eventProgress;
    /// <summary>
    /// The blast advances while this is set, but stands still on maps other than eventMapId.
    /// </summary>
    public bool eventBlast;
    /// <summary>Ticks of the blast; its end stays here, so that the building stays away.</summary>
    public int progressFrame;
    public bool isBuildingGone => progressFrame >= blastTicks;
    public static sbyte bossBarValue;

    /// <summary>
    /// Mixes 0 with the last entry of bgTopColor, or with 0 when there are no entries. endSummon
    /// takes the dimming away again.
    /// </summary>
    public void startFade()
    {
        dimmed = true;
        fadeColour = Graphics.blendColor(0.4f, 0, GameView.bgTopColor.Length > 0 ? GameView.bgTopColor[^1] : 0);
    }

    /// <summary>
    /// The dragon isn't added here: the light grows first, and endFlash then finds summonActive set
    /// and shows it. The caller also gets an effect 77 pixels above the own character.
    /// </summary>
    public void startSpecialMode(bool isCaller)
    {
        summonActive = true;
        specialMode = isCaller;
        flashPending = true;
        if (isCaller)
        {
            var me = Char.myChar();
            EffectRegistry.addEffect(new Effect(20, me.cx, me.cy - 77, layer: 2, loops: 8, pause: 1));
        }
    }

    /// <summary>
    /// The dragon stays until the closing flash has grown; endFlash then finds summonActive cleared
    /// and calls endSummon.
    /// </summary>
    public void endSpecialMode()
    {
        summonActive = false;
        specialMode = false;
        flashPending = true;
    }

    /// <summary>
    /// endSummon removes the effect by its number, so a template chosen here must also be removed
    /// there.
    /// </summary>
    public void showDragonAt(int x, int y)
    {
        startFade();
        int template = bigSummon ? bigSummonEffect : summonEffect;
        EffectRegistry.addEffect(new Effect(template, x, y - 77, layer: 2, loops: -1, pause: 1));
    }

    public void endSummon()
    {
        dimmed = false;
        EffectRegistry.removeEffects(summonEffect);
        // The big effect is looked for only while bigSummon is set; clearing the flag before the
        // dragon has gone would leave that effect behind.
        if (bigSummon)
        {
            bigSummon = false;
            EffectRegistry.removeEffects(bigSummonEffect);
        }
    }

    /// <summary>Lets a white wave run out from a point of the map.</summary>
    public void startScreenShake(int x)
    {
        // A start during a running wave or its fade is ignored and doesn't set the radius back.
        if (impactActive) return;
        SoundManager.getInstance().playSound25();
        impactActive = true;
        impactRadius = 0;
        impactStep = 0;
        impactDistanceX = x - cameraX;
    }

    /// <summary>
    /// An open paged bubble holds a pending flash back, while whiteOut lets the light grow
    /// regardless.
    /// </summary>
    private bool isGlowing => whiteOut || flashPending && SpeechBubble.pagedBubble == null;

    private void updateScreenEffects()
    {
        if (shakeTicks > 0) shakeTicks--;
        if (isGlowing) updateGlow();
        if (impactActive) updateImpact();
        if (eventBlast && MapTiles.mapId == eventMapId) updateBlast(MapTiles.pixelWidth / 2);
    }

    /// <summary>
    /// From 0 the counter reaches 26 in 26 ticks, and the next tick ends the flash; a start of -10
    /// adds 10 ticks. With whiteOut alone the counter just goes on growing.
    /// </summary>
    private void updateGlow()
    {
        if (flashPending && flashCounter > glowTicks) endFlash();
        else flashCounter++;
    }

    private void endFlash()
    {
        flashCounter = 0;
        flashPending = false;
        if (summonActive) showDragonAt(summonX, summonY);
        else endSummon();
    }

    /// <summary>
    /// The radius runs 20, 60, 120, 200, 300 and so on. It must pass both the map's width and the
    /// starting distance; then -1 switches to the fade. With a width of 1000 and a shorter distance
    /// that is the tenth tick, at 1100.
    /// </summary>
    private void updateImpact()
    {
        if (impactRadius < 0)
        {
            // Counting from -1 to -10 takes nine ticks; until then a new wave can't start.
            if (--impactRadius <= -impactFadeTicks) impactActive = false;
            return;
        }
        impactStep += 20;
        impactRadius += impactStep;
        if (impactRadius >= impactDistanceX && impactRadius >= MapTiles.pixelWidth) impactRadius = -1;
    }

    private void updateBlast(int centre)
    {
        progressFrame++;
        if (GameView.gameTick % 3 == 0)
        {
            EffectRegistry.addEffect(new Effect(19, Util.randomRange(centre - 50, centre + 50), 340, layer: 2, loops: 1, pause: -1));
        }
        if (GameView.gameTick % 15 == 0)
        {
            EffectRegistry.addEffect(
                new Effect(18, Util.randomRange(centre - 5, centre + 5), Util.randomRange(300, 320), layer: 2, loops: 1, pause: -1));
        }
        // Tick 50 of 55: the white comes up before isBuildingGone turns true.
        if (progressFrame == blastTicks - 5) startScreenShake(centre);
        if (isBuildingGone) eventBlast = false;
    }

    public void paintScreenOverlay(Graphics g)
    {
        if (!GameView.lowGraphic) g.dimRect(overlayImage, 0, 0, GameView.width, GameView.height);
    }

    /// <summary>The light that has grown ends on white, where only the own character is seen.</summary>
    private void paintWhiteFrame(Graphics g)
    {
        resetTranslateAndClip(g);
        fillScreen(g, white);
        paintStatusPanels(g);
        // The character is painted in map coordinates, so the camera offset goes on here and must
        // come off again before the HUD, which uses screen coordinates.
        g.translate(-cameraX, GameView.groundOffset - cameraY);
        Char.myChar().paint(g);
        SystemUtils.paintScreenTexts(g);
        resetTranslateAndClip(g);
        paintHud(g);
    }

    /// <summary>Lays white light over the picture. It grows and fades slowly: quick flashes can set off fits.</summary>
    public static void paintVeil(Graphics g, float opacity)
    {
        if (opacity <= 0) return;
        GameView.resetTrans(g);
        g.setColorAlpha(white, Math.Min(opacity, 1));
        g.fillRect(0, 0, GameView.width, GameView.height);
    }

    private static void fillScreen(Graphics g, int colour)
    {
        g.setColor(colour);
        g.fillRect(0, 0, GameView.width, GameView.height);
    }

    /// <summary>Light around characters in view that fuse.</summary>
    private static void paintFusionLight(Graphics g)
    {
        var me = Char.myChar();
        if (me.isFusing) paintFusionLight(g, me);
        foreach (Char other in chars.items)
        {
            if (other.isFusing && Char.isVisibleOnScreen(other)) paintFusionLight(g, other);
        }
    }

    /// <summary>
    /// Half a sine wave: no light at the start, full light at half of fusionLength, none at the
    /// end. After a quarter the opacity is about 0.71. Veils of several characters lie over one
    /// another.
    /// </summary>
    private static void paintFusionLight(Graphics g, Char character) =>
        paintVeil(g, MathF.Sin(MathF.PI * character.fusionTicks / Char.fusionLength));

    /// <summary>
    /// The wave isn't drawn as a circle: the whole screen is white while the radius is 0 or more,
    /// and nothing is painted here during the fade.
    /// </summary>
    private void paintImpact(Graphics g)
    {
        if (impactActive && impactRadius >= 0) fillScreen(g, white);
    }

    /// <summary>The progress of the event on its map.</summary>
    private void paintMapEvent(Graphics g)
    {
        if (MapTiles.mapId != eventMapId || eventProgress == 100) return;
        int width = Graphics.getImageWidth(imgHpLost);
        int left = MapTiles.pixelWidth / 2 - width / 2;
        g.drawImage(imgHpLost, left, eventBarY, 0);
        // At 40 percent an image 80 pixels wide shows 32; the clamp keeps values outside 0 to 100
        // within the image.
        paintFill(g, imgHp, left, eventBarY, Math.Clamp(eventProgress * width / 100, 0, width), eventBarHeight);
    }

    /// <summary>A red bar up to 50 pixels long on black.</summary>
    public static void paintBossGauge(Graphics g, int x, int y, int filled)
    {
        const int length = 50;
        g.setColor(0x000000);
        // The black reaches 2 pixels beyond the red on each side: 54 by 8 around 50 by 4.
        g.fillRect(x - 2, y - 2, length + 4, 8);
        g.setColor(0xFF0000);
        g.fillRect(x, y, Math.Clamp(filled, 0, length), 4);
    }

    /// <summary>
    /// The value is used as pixels, so 25 fills half of the bar. 0 hides bar and name; a negative
    /// value leaves the bar black.
    /// </summary>
    private static void paintBossBar(Graphics g)
    {
        if (MapTiles.mapId is not (127 or 128) || bossBarValue == 0) return;
        paintBossGauge(g, 5, 90, bossBarValue);
        GameFont.tahoma7bWhite.drawStringBorder(g, "Kelbor", 30, 98, GameFont.CENTER, GameFont.tahoma7bBrown);
    }

    public static void addEffect(int type, int layer) =>
        addSheetEffect(new SheetEffect(type, layer));

    public static void addSheetEffect(SheetEffect effect)
    {
        switch (effect.layer)
        {
            case 0:
                EffectList.addLayer0(effect);
                break;
            case 1:
                EffectList.addLayer1(effect);
                break;
            // A layer other than 0 and 1, even a negative one, counts as layer 2.
            default:
                EffectList.addLayer2(effect);
                break;
        }
    }
}
