namespace Vorlan;

/// <summary>Effects over the whole screen: flashes, the summoned dragon, the impact and the events of some maps.</summary>
public partial class GameScreen
{
    private const int white = 0xFFFFFF;
    private const int eventMapId = 120;
    private const int eventBarY = 220;
    private const int eventBarHeight = 10;
    private const int blastTicks = 110;
    private const int fusionFrames = 100;
    private const int glowFrames = 50;
    private const int impactFadeFrames = 20;
    private const int summonEffect = 17;
    private const int bigSummonEffect = 25;

    /// <summary>Only the own character is seen, on white.</summary>
    public bool whiteOut;
    /// <summary>Frames for which the light has grown; a negative start delays it.</summary>
    public int flashCounter;

    public int summonX;
    public int summonY;
    public bool bigSummon;
    public bool dimmed;
    public int fadeColour;

    public bool impactActive;
    /// <summary>Radius of the wave; negative while the effect fades.</summary>
    public int impactRadius;
    public int impactStep;
    public int impactDistanceX;

    private static Image? imgEventBar;
    /// <summary>Progress of the event in percent.</summary>
    public sbyte eventProgress;
    public bool eventBlast;
    /// <summary>Frames of the blast; its end stays here, so that the building stays away.</summary>
    public int progressFrame;
    public static sbyte bossBarValue;

    public void startFade()
    {
        dimmed = true;
        int sky = GameView.bgTopColor.Length > 0 ? GameView.bgTopColor[^1] : 0;
        fadeColour = Graphics.blendColor(0.4f, 0, sky);
    }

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
        if (bigSummon)
        {
            bigSummon = false;
            EffectRegistry.removeEffects(bigSummonEffect);
        }
    }

    /// <summary>Lets a white wave run out from a point of the map.</summary>
    public void startScreenShake(int x)
    {
        if (impactActive) return;
        SoundManager.getInstance().playSound25();
        impactActive = true;
        impactRadius = 0;
        impactStep = 0;
        impactDistanceX = x - cameraX;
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
        endFlash();
        paintStatusPanels(g);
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

    private void endFlash()
    {
        if (!flashPending) return;
        flashCounter = 0;
        flashPending = false;
        if (summonActive) showDragonAt(summonX, summonY);
        else endSummon();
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

    private static void paintFusionLight(Graphics g, Char character)
    {
        paintVeil(g, MathF.Sin(MathF.PI * character.fusionTicks / fusionFrames));
        if (++character.fusionTicks >= fusionFrames) character.endFusion();
    }

    private void paintImpact(Graphics g)
    {
        if (!impactActive) return;
        if (impactRadius < 0)
        {
            if (--impactRadius <= -impactFadeFrames)
            {
                impactActive = false;
                impactRadius = 0;
                impactStep = 0;
            }
            return;
        }
        impactStep += 5;
        impactRadius += impactStep;
        if (impactRadius < impactDistanceX || impactRadius < MapTiles.pixelWidth) fillScreen(g, white);
        else impactRadius = -1;
    }

    /// <summary>The progress of the event on its map, and the blast at its end.</summary>
    private void paintMapEvent(Graphics g)
    {
        if (MapTiles.mapId != eventMapId) return;
        int centre = MapTiles.pixelWidth / 2;
        if (eventProgress != 100)
        {
            int width = Graphics.getImageWidth(imgHpLost);
            int left = centre - width / 2;
            imgEventBar ??= GameView.loadImage("/mainImage/eventBar.png");
            g.drawImage(imgEventBar, centre, eventBarY + eventBarHeight / 2, StaticTables.CENTER);
            g.drawImage(imgHpLost, left, eventBarY, 0);
            paintFill(g, imgHp, left, eventBarY, Math.Clamp(eventProgress * width / 100, 0, width), eventBarHeight);
        }
        if (!eventBlast) return;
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
        if (progressFrame == blastTicks - 10) startScreenShake(centre);
        if (progressFrame >= blastTicks) eventBlast = false;
    }

    private static void paintBossBar(Graphics g)
    {
        if (MapTiles.mapId is not (127 or 128) || bossBarValue == 0) return;
        g.setColor(0x000000);
        g.fillRect(3, 88, 54, 8);
        g.setColor(0xFF0000);
        g.fillRect(5, 90, Math.Clamp((int)bossBarValue, 0, 50), 4);
        GameFont.tahoma7bWhite.drawStringBorder(g, "Kelbor", 30, 98, GameFont.CENTER, GameFont.tahoma7bBrown);
    }
}
