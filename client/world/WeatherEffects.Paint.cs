/*
 * Draws the weather in layers, so that other things can be painted between them. Each static
 * method goes through the shared effects and picks those that belong to its layer; fogBehind
 * decides which of two layers gets the clouds. Places come from the arrays that the update moves,
 * and GameScreen.lag sets what moves back by the part of the tick that hasn't passed yet. Painting
 * moves nothing itself; it only may fetch the particles' picture.
 */
namespace Vorlan;

public partial class WeatherEffects
{
    private const int centred = Graphics.HCENTER | Graphics.VCENTER;

    /// <summary>What twinkles and drifts in the sky, in front of the far scenery.</summary>
    public static void paintAll(Graphics g)
    {
        // Stars and dots are in screen coordinates. The shift isn't put back, so whoever paints
        // the map afterwards has to set it again.
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        for (int i = 0; i < effects.size(); i++)
        {
            var effect = effects.elementAt(i)!;
            if (effect.type == STARS) effect.paintStars(g);
            else if (effect.type == DOTS) effect.paintDots(g);
        }
    }

    /// <summary>Behind the tiles: airships and far fog.</summary>
    public static void paintFarLayer(Graphics g)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            if (effects.elementAt(i) is { type: AIRSHIP } effect) effect.paintShip(g);
        }
        if (fogBehind) paintFogClouds(g);
    }

    /// <summary>Between tiles and characters.</summary>
    public static void paintMidLayer(Graphics g)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            var effect = effects.elementAt(i)!;
            if (effect.type == RAIN) effect.paintFarDrops(g);
            else effect.paintFallingParticles(g, isNear: false);
        }
    }

    /// <summary>Before the characters.</summary>
    public static void paintNearLayer(Graphics g)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            var effect = effects.elementAt(i)!;
            if (effect.type is RAIN or LIGHT_RAIN) effect.paintNearDrops(g);
            else effect.paintFallingParticles(g, isNear: true);
        }
        if (!fogBehind) paintFogClouds(g);
    }

    public static void paintWaterLines(Graphics g)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            if (effects.elementAt(i) is { type: WATER_LINE } effect) effect.paintWaterLights(g);
        }
    }

    public static void paintFogClouds(Graphics g)
    {
        if (hasNoFog || fogImage == null) return;
        // Clouds move left, so what is left of their way is added, not taken off.
        for (int k = 0; k < fogCount; k++) g.drawImage(fogImage, GameView.cloudX[k] + GameScreen.lag(k + 1), GameView.cloudY[k], centred);
    }

    /// <summary>The fog along the bottom of the map, before everything else.</summary>
    public static void paintFogBand(Graphics g)
    {
        if (hasNoFog || !fogBandOn || fogBandImage == null) return;
        int end = Math.Min(MapTiles.pixelWidth, GameScreen.cameraX + GameView.width);
        // Starts at the band's offset and not at the view, so that the pieces keep their seams
        // while the camera moves. The period must be above 0 or the loop wouldn't end.
        for (int x = fogBandOffset; x < end; x += fogBandPeriod)
        {
            if (x >= GameScreen.cameraX - fogBandPeriod) g.drawImage(fogBandImage, x, fogBandY, 0);
        }
    }

    /// <summary>
    /// Looks at the particle's point alone, edges included, not at the size of its picture.
    /// </summary>
    private bool isInView(int i) =>
        particleX[i] >= GameScreen.cameraX && particleX[i] <= GameScreen.cameraX + GameView.width
        && particleY[i] >= GameScreen.cameraY && particleY[i] <= GameScreen.cameraY + GameView.height;

    /// <summary>
    /// What moves is shown behind its place: at 100, with a lag of 1, it is drawn at 99. What has
    /// landed stands still and gets none.
    /// </summary>
    private int shownX(int i) => particleX[i] - (landed[i] ? 0 : GameScreen.lag(particleVx[i]));

    private int shownY(int i) => particleY[i] - (landed[i] ? 0 : GameScreen.lag(particleVy[i]));

    private void paintFarDrops(Graphics g)
    {
        for (int i = 0; i < particleCount; i++)
        {
            // Kind 1 is drawn behind the characters, kind 2 in front of them by paintNearDrops.
            if (dropKind[i] == 1 && isInView(i)) g.drawImage(rainMidImage, shownX(i), shownY(i), 0);
        }
    }

    private void paintNearDrops(Graphics g)
    {
        for (int i = 0; i < particleCount; i++)
        {
            if (dropKind[i] != 2 || !isInView(i)) continue;
            // Frames lie below each other, 10 pixels high. Drawn 10 higher, the splash ends at the
            // place where the drop landed.
            if (landed[i]) g.drawRegion(rainSplashImage, 0, particleFrame[i] * 10, 13, 10, 0, particleX[i], particleY[i] - 10, 0);
            else g.drawImage(rainNearImage, shownX(i), shownY(i), 0);
        }
    }

    /// <summary>Every third particle falls before the characters, the others behind them.</summary>
    private void paintFallingParticles(Graphics g, bool isNear)
    {
        if (falling == null) return;
        // Without a sheet of its own the kind uses an icon, asked for on each painting; while
        // there is none, the former picture stays.
        if (falling.sheet == null && iconOfParticles() is { } icon) particleImage = icon;
        if (particleImage is not { } sheet) return;
        int width = sheet.getWidth();
        int frames = sheet.getHeight() / particleFrameHeight;
        for (int i = 0; i < particleCount; i++)
        {
            // Reads as (i % 3 == 0) == isNear, so 0, 3, 6 are near, the same ones that don't land.
            // Turning runs through four frames; on a sheet with two, a particle is left out during
            // frames 2 and 3.
            if (i % 3 == 0 == isNear && particleFrame[i] < frames && isInView(i))
            {
                g.drawRegion(sheet, 0, particleFrameHeight * particleFrame[i], width, particleFrameHeight, 0, shownX(i), shownY(i), 0);
            }
        }
    }

    private void paintStars(Graphics g)
    {
        for (int i = 0; i < particleCount; i++) g.drawRegion(starImage, 0, particleFrame[i] * 16, 16, 16, 0, particleX[i], particleY[i], 0);
    }

    private void paintDots(Graphics g)
    {
        for (int i = 0; i < dotCount; i++)
        {
            g.drawImage(dotSpeeds[i] == 1 ? slowDotImage : fastDotImage, particleX[i], particleY[i], centred);
        }
    }

    private void paintShip(Graphics g)
    {
        // The local shipX hides the field of the same name. A waiting ship doesn't move and so
        // gets no lag.
        int shipX = this.shipX - (shipActive ? GameScreen.lag(shipDirection == 1 ? shipSpeed : -shipSpeed) : 0);
        // The flame changes sides with the ship's picture: 25 to the left when it is drawn as it
        // is, else 25 to the right.
        int flameX = shipX + (shipTransform == Graphics.TRANSFORM_NONE ? -25 : 25);
        if (shipImage is { } ship) g.drawRegion(ship, 0, 0, ship.getWidth(), ship.getHeight(), shipTransform, shipX, shipY, centred);
        g.drawRegion(flameImage, 0, flameFrame * 8, 20, 8, shipTransform, flameX, shipY + 5, centred);
    }

    private void paintWaterLights(Graphics g)
    {
        for (int i = 0; i < dotCount; i++)
        {
            if (isInWater(particleX[i], particleY[i] + lineY))
            {
                // The first half of the lights uses the far picture: of five, 0 and 1.
                g.drawImage(i < dotCount / 2 ? farWaterLight : nearWaterLight, particleX[i], particleY[i] + lineY, 0);
            }
        }
    }

    /// <summary>The lights cross the whole view: on banks and beds there must be none.</summary>
    private bool isInWater(int x, int y)
    {
        int column = x / MapTiles.tileSize;
        int surface = lineY / MapTiles.tileSize;
        // Goes up from the light to the surface. With the surface in row 10 and a light in row 12,
        // rows 12 and 11 must be free of ground and row 10 must be water; a light in row 10 needs
        // only the water.
        for (int row = y / MapTiles.tileSize; row > surface; row--)
        {
            if ((MapTiles.tileTypeAtTile(column, row) & TileFlag.GROUND) != 0) return false;
        }
        return (MapTiles.tileTypeAtTile(column, surface) & TileFlag.WATER) != 0;
    }
}
