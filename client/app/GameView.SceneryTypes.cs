/*
 * Turns a scenery type number into a painted background. applySceneryType sets the layer count,
 * drift, scrolling and weather, layoutLayers works out the top edge of each layer, placeSky hangs
 * suns, moons and clouds on those edges, and paintSceneryType draws the result. They hand their
 * results on through static fields, so bgLayerHeight must be filled before layoutLayers runs, and
 * layoutLayers must have run before placeSky. Painting takes the type from bgType, not from an
 * argument, so that field has to name the type the others were called with. A new type needs a
 * look at all four switches, since each has its own default.
 */
namespace Vorlan;

/// <summary>What each type of scenery consists of. Types without a recipe of their own follow the last one.</summary>
public partial class GameView
{
    /// <summary>Number of layers, speeds, drift and weather.</summary>
    private static void applySceneryType(int type)
    {
        // The count has to agree with the other switches: types 2 and 6 are the ones that lay out
        // y[4] and paint a layer 5, hence their five layers. Types 14 and 16 take the usual four.
        bgLayerCount = type switch
        {
            2 or 6 => 5,
            3 or 11 or 12 => 3,
            10 or 13 or 15 => 2,
            _ => 4,
        };
        // The cases write only what differs. A field that a case doesn't mention keeps the value
        // it had on entry, so offsets and speeds of an earlier type stay unless they were reset
        // before the call.
        switch (type)
        {
            case 0:
                pillarImage = loadImageStored("/bg/caycot.png");
                bgShiftX = [1, 3, 5, 7, 0];
                if (MapTiles.bgVariant == 2) groundOffset = 8;
                break;
            case 1:
                groundOffset = 7;
                break;
            case 2:
                bgScrollSpeed[2] = 2;
                break;
            case 4:
                WeatherEffects.addEffect(WeatherEffects.NOTHING);
                bgScrollSpeed[1] = 1;
                break;
            case 6:
                bgScrollSpeed[0] = 2;
                break;
            case 8:
                groundOffset = 8;
                break;
            case 9:
                WeatherEffects.addEffect(WeatherEffects.DOTS);
                break;
            case 11:
                groundOffset = 7;
                // Changes one entry of the array already in bgShiftX, which therefore needs at
                // least three entries here; types 0 and the default put in a new array instead.
                bgShiftX[2] = 0;
                break;
            case 12:
                bgScrollSpeed[0] = 2;
                bgScrollSpeed[1] = 1;
                break;
            // Listed although they do nothing: without this case they would fall to the default
            // and get its bgShiftX.
            case 3 or 5 or 7 or 10 or 13 or 15:
                break;
            default:
                bgShiftX = [1, 3, 5, 7, 0];
                break;
        }
    }

    /// <summary>Top edges of the layers: the nearest rests on the ground line, each farther one on the one before.</summary>
    public static void layoutLayers(int type)
    {
        // In the usual recipe "ground - height + n" puts the bottom of a picture n pixels below
        // the ground line. With ground 400, h0 200 and n 70 the top is 270 and the bottom 470. For
        // the farther layers +n overlaps the layer in front by n, and -n leaves a gap of n above
        // it.
        int ground = GameScreen.viewHeightTwoThirds;
        // The same array as the field, not a copy: each assignment below takes effect at once. The
        // order matters too, as each edge is computed from one set before it.
        int[] y = bgLayerY;
        int h0 = heightOfLayer(0);
        int h1 = heightOfLayer(1);
        int h2 = heightOfLayer(2);
        int h3 = heightOfLayer(3);
        int h4 = heightOfLayer(4);
        switch (type)
        {
            case 0:
                y[0] = ground - h0 + 70;
                y[1] = y[0] - h1 + 20;
                y[2] = y[1] - h2 + 30;
                y[3] = y[2] - h3 + 50;
                break;
            case 1:
                y[0] = ground - h0 + 120;
                y[1] = y[0] - h1 + 40;
                // Fixed steps instead of heights: the two far layers start 90 and 115 pixels above
                // y[1], however tall their pictures are.
                y[2] = y[1] - 90;
                y[3] = y[2] - 25;
                break;
            case 2:
                y[0] = ground - h0 + 150;
                y[1] = y[0] - h1 - 60;
                y[2] = y[1] - h2 - 40;
                y[3] = y[2] - h3 - 10;
                y[4] = y[3] - h4;
                break;
            case 3:
                y[0] = ground - h0 + 10;
                // The second layer starts 80 pixels below the top of the nearest one, so most of
                // the stacking happens behind it. The third is measured from there and ends 70
                // below the nearest layer's top.
                y[1] = y[0] + 80;
                y[2] = y[1] - h2 - 10;
                break;
            case 4:
                y[0] = ground - h0 + 130;
                y[1] = y[0] - h1;
                y[2] = y[1] - h2 - 20;
                // Measured from y[1] like the layer before, not from y[2]: the farthest layer
                // starts 60 pixels above y[2], whatever its own height. Type 7 does the same with
                // 30 pixels.
                y[3] = y[1] - h2 - 80;
                break;
            case 5:
                y[0] = ground - h0 + 40;
                y[1] = y[0] - h1 + 10;
                y[2] = y[1] - h2 + 15;
                y[3] = y[2] - h3 + 50;
                break;
            case 6:
                y[0] = ground - h0 + 100;
                y[1] = y[0] - h1 - 30;
                y[2] = y[1] - h2 + 10;
                y[3] = y[2] - h3 + 15;
                y[4] = y[3] - h4 + 15;
                break;
            case 7:
                y[0] = ground - h0 + 20;
                y[1] = y[0] - h1 + 15;
                y[2] = y[1] - h2 + 20;
                y[3] = y[1] - h2 - 10;
                break;
            case 8:
                // The height of the nearest picture plays no part here. Its top lies 47 below the
                // ground line, or 53 above it on map 103, and the farther layers move along
                // because they are chained to it.
                y[0] = ground + 47 - (MapTiles.mapId == 103 ? 100 : 0);
                y[1] = y[0] - h1 - 10;
                y[2] = y[1] - h2 + 40;
                y[3] = y[2] - h3 + 10;
                break;
            case 9:
                y[0] = ground - h0 + 100;
                y[1] = y[0] - h1 + 22;
                y[2] = y[1] - h2 + 50;
                y[3] = y[2] - h3;
                break;
            case 10:
                y[0] = ground - h0 - 45;
                y[1] = y[0] - h1 - 10;
                break;
            case 11:
                y[0] = ground - h0 + 60;
                y[1] = y[0] - h1 + 5;
                y[2] = y[1] - h2 - 15;
                break;
            case 12:
                y[0] = ground + 40;
                y[1] = y[0] - 40;
                y[2] = y[1] - 40;
                break;
            case 13:
                y[0] = ground - 80;
                y[1] = y[0];
                break;
            case 15:
                y[0] = ground - 20;
                y[1] = y[0] - 80;
                break;
            default:
                y[0] = ground - h0 + 75;
                y[1] = y[0] - h1 + 50;
                y[2] = y[1] - h2 + 50;
                y[3] = y[2] - h3 + 90;
                break;
        }
    }

    /// <summary>
    /// An index past the end of the array counts as height 0, so layoutLayers can ask for five
    /// heights even when a type has fewer layers.
    /// </summary>
    private static int heightOfLayer(int i) => i < bgLayerHeight.Length ? bgLayerHeight[i] : 0;

    /// <summary>Suns, moons, clouds and what else hangs over the layers.</summary>
    private static void placeSky(int type)
    {
        int w = GameScreen.viewWidth;
        int[] y = bgLayerY;
        // Both arrays are made anew on each call, which also removes the seven positions that type
        // 16 puts in their place.
        cloudX = [w / 2 - 40, w / 2 + 40, w / 2 - 100, w / 2 - 80, w / 2 - 120];
        cloudY = [130, 100, 150, 140, 80];
        switch (type)
        {
            case 0:
                break;
            case 2:
                setSun("0", w / 2 + 50, y[4] - 40);
                break;
            case 4:
                setSun("2", w / 2 + 30, y[3]);
                break;
            case 5:
                setSun("8" + variantSuffix, w / 2 - 50, y[3] + 20);
                setMoon("7" + variantSuffix, w / 2 + 20, y[3] - 30);
                break;
            case 6:
                setSun("5" + variantSuffix, w - w / 3, y[4]);
                // The moon is placed relative to sunX, so setSun must come first. With a width of
                // 480 the sun stands at 480 - 160 = 320 and the moon at 220.
                setMoon("6" + variantSuffix, sunX - 100, y[4] + 20);
                break;
            case 7:
                setSun("3" + variantSuffix, w - w / 3, y[3] - 80);
                setMoon("4" + variantSuffix, sunX - 100, y[3] - 30);
                break;
            // On maps from 90 up the condition fails and type 8 goes to the default, which sets a
            // sun named after the type number and no moon.
            case 8 when MapTiles.mapId < 90:
                setSun("9" + variantSuffix, w / 2 - 30, y[3] + 60);
                setMoon("10" + variantSuffix, w / 2 + 20, y[3] + 10);
                break;
            case 9:
                setSun("11" + variantSuffix, w - w / 3, y[4] + 20);
                setMoon("12" + variantSuffix, sunX - 80, y[4] + 40);
                break;
            case 10:
                setSun("13" + variantSuffix, w - w / 3, y[1] - 30);
                setMoon("14" + variantSuffix, sunX - 80, y[1]);
                break;
            case 11:
                setSun("15" + variantSuffix, w / 2 - 30, y[2] - 30);
                moonImage = loadImageStored("/bg/b113" + variantSuffix + ".png");
                break;
            case 12:
                cloudY = [200, 170, 220, 150, 250];
                break;
            case 16:
                placeDecorations();
                break;
            default:
                setSun(type + variantSuffix, w - w / 3, y[2] - 30);
                break;
        }
    }

    private static void setSun(string name, int x, int y)
    {
        sunImage = loadImageStored("/bg/sun" + name + ".png");
        sunX = x;
        sunY = y;
    }

    private static void setMoon(string name, int x, int y)
    {
        // Moons come from the same numbered "sun" pictures as the suns; only the number passed in
        // tells them apart.
        moonImage = loadImageStored("/bg/sun" + name + ".png");
        moonX = x;
        moonY = y;
    }

    private static void placeDecorations()
    {
        int y = bgLayerY[2];
        // The two position arrays and decorImages must stay equally long, as the paint loop runs
        // over decorImages and uses the same index for all three. The heights hang on the top edge
        // of the third layer, from 5 below it to 50 above.
        cloudX = [90, 170, 250, 320, 400, 450, 500];
        cloudY = [y + 5, y - 20, y - 50, y - 30, y - 50, y, y - 40];
        var tall = loadImageStored("/bg/sun160.png");
        var small = loadImageStored("/bg/sun161.png");
        decorImages = [tall, small, tall, tall, small, small, tall];
    }

    private static void paintSceneryType(Graphics g)
    {
        // Layers are numbered from 1 when painted but from 0 in the colour and position arrays:
        // layer 4 goes with top[3] and bgLayerY[3]. Each case paints from the farthest to the
        // nearest, so that near layers cover far ones; a sun, moon or weather call must stay
        // between the layers it belongs to.
        int[] top = bgTopColor;
        int[] bottom = bgBottomColor;
        // Shows where the layers of a type leave a gap between them.
        fillScreen(g, bottom[0]);
        switch (bgType)
        {
            case 0:
                paintBgLayer(g, 4, 6, top[3], bottom[3]);
                paintBgLayer(g, 3, 4, noBand, bottom[2]);
                paintBgLayer(g, 2, 3, noBand, bottom[1]);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
            case 1:
                paintBgLayer(g, 4, 6, noBand, noBand);
                paintBgLayer(g, 3, 3, noBand, noBand);
                // Two bands are filled by hand here, each following the camera at its own rate.
                // With cameraY 160 the upper one moves up by 5 pixels and the lower one, which
                // begins at the bottom edge of the third layer, by 20.
                fillBand(g, top[2], 0, -(GameScreen.cameraY >> 5), GameScreen.viewWidth, bgLayerY[2], 5);
                fillBand(g, bottom[2], 0, bgLayerY[2] + bgLayerHeight[2] - (GameScreen.cameraY >> 3), GameScreen.viewWidth, 70, 3);
                paintBgLayer(g, 2, 2, noBand, noBand);
                paintBgLayer(g, 1, 1, noBand, bottom[0]);
                break;
            case 2:
                paintBgLayer(g, 5, 10, top[4], bottom[4]);
                // Takes the top colour of the next nearer layer rather than bottom[3], so the 10
                // pixel gap that layoutLayers leaves between these two blends with what follows.
                paintBgLayer(g, 4, 8, noBand, top[2]);
                paintBgLayer(g, 3, 5, noBand, bottom[2]);
                paintBgLayer(g, 2, 2, noBand, bottom[1]);
                paintBgLayer(g, 1, 1, noBand, bottom[0]);
                break;
            case 3:
                paintCliffs(g);
                break;
            case 4:
                paintBgLayer(g, 4, 7, top[3], noBand);
                // Without high zoom this layer gets the same colour as is passed next for the top
                // of layer 2, so both meet in one colour.
                paintBgLayer(g, 3, 3, noBand, isHighZoom() ? bottom[2] : top[1]);
                paintBgLayer(g, 2, 2, top[1], bottom[1]);
                paintBgLayer(g, 1, 1, noBand, bottom[0]);
                break;
            case 5:
                paintThreeSuns(g);
                break;
            case 6:
                paintBgLayer(g, 5, 10, top[4], bottom[4]);
                paintSun(g);
                paintMoon(g);
                paintMoonAgain(g, 60, 40);
                WeatherEffects.paintAll(g);
                paintBgLayer(g, 4, 7, noBand, bottom[3]);
                paintBgLayer(g, 3, 4, noBand, noBand);
                paintBgLayer(g, 2, 3, noBand, bottom[1]);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
            case 7:
                paintBgLayer(g, 4, 6, top[3], bottom[3]);
                paintBgLayer(g, 3, 5, noBand, noBand);
                paintBgLayer(g, 2, 4, noBand, noBand);
                paintBgLayer(g, 1, 3, noBand, bottom[0]);
                break;
            case 8:
                paintBgLayer(g, 4, 8, top[3], bottom[3]);
                paintSun(g);
                paintMoon(g);
                paintBgLayer(g, 3, 4, noBand, bottom[2]);
                paintBgLayer(g, 2, 2, noBand, bottom[1]);
                // "and" binds tighter than "or": the maps are 92 to 96, 51 and 52. There the
                // nearest layer is left out, except behind the login screen, which shows it
                // whatever the map.
                bool hasOpenGround = MapTiles.mapId is >= 92 and <= 96 or 51 or 52;
                if (!hasOpenGround || currentScreen is LoginScreen) paintBgLayer(g, 1, 1, noBand, bottom[0]);
                break;
            case 9:
                paintBgLayer(g, 4, 8, top[3], bottom[3]);
                paintSun(g);
                paintMoon(g);
                paintMoonAgain(g, -80, 20);
                WeatherEffects.paintAll(g);
                paintBgLayer(g, 3, 5, noBand, noBand);
                paintBgLayer(g, 2, 3, noBand, noBand);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
            case 10:
                paintRedPlain(g);
                break;
            case 11:
                paintBgLayer(g, 3, 6, top[2], bottom[2]);
                paintSun(g);
                paintBgLayer(g, 2, 3, noBand, bottom[1]);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
            case 12:
                fillScreen(g, 0x8BCAFF);
                paintBgLayer(g, 3, 4, noBand, 0xDBFFFF);
                paintBgLayer(g, 2, 3, noBand, 0xDBFFFF);
                paintBgLayer(g, 1, 2, noBand, 0xDBFFFF);
                break;
            case 13:
                fillScreen(g, 0xE8F8F8);
                paintBgLayer(g, 1, 5, noBand, 0xE8F8F8);
                break;
            case 15:
                fillScreen(g, 0x282848);
                paintBgLayer(g, 2, 3, noBand, bottom[1]);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
            case 16:
                paintBgLayer(g, 4, 6, top[3], bottom[3]);
                // decorImages is filled by placeSky for type 16, so that must have run before the
                // first frame of this type. The pictures are anchored at their bottom centre, and
                // layer 3 is painted afterwards to cover what reaches below its edge.
                for (int k = 0; k < decorImages!.Length; k++)
                {
                    g.drawImage(decorImages[k], cloudX[k], cloudY[k], Graphics.HCENTER | Graphics.BOTTOM);
                }
                paintBgLayer(g, 3, 4, noBand, bottom[2]);
                paintBgLayer(g, 2, 3, noBand, bottom[1]);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
            default:
                fillBand(g, bottom[3], 0, bgLayerY[3] + bgLayerHeight[3], GameScreen.viewWidth, bgLayerY[2] + bgLayerHeight[2], 6);
                paintBgLayer(g, 4, 6, top[3], bottom[3]);
                paintSun(g);
                paintBgLayer(g, 3, 4, noBand, bottom[2]);
                paintBgLayer(g, 2, 3, noBand, bottom[1]);
                paintBgLayer(g, 1, 2, noBand, bottom[0]);
                break;
        }
    }

    /// <summary>Type 3: the layers are tied to the ground and move with the camera's full height.</summary>
    private static void paintCliffs(Graphics g)
    {
        int depth = GameScreen.viewHeightTwoThirds + GameScreen.cameraY;
        int lift = GameScreen.cameraY >> 3;
        // Cancels the ground line that layoutLayers added: y[0] becomes ground - h0 + 10 + 325 -
        // ground - cameraY = 335 - h0 - cameraY, independent of the view height.
        g.translate(0, 325 - depth);
        // In the moved coordinates the band starts at -lift on the screen and ends 100 pixels
        // below the top of the third layer, since depth and lift cancel out. With depth 480 and
        // lift 10 it starts at 145, which the shift of -155 turns into -10.
        fillBand(g, colorOfSky(2, true), 0, depth - lift - 325, GameScreen.viewWidth, bgLayerY[2] + lift - depth + 425, 2);
        paintBgLayer(g, 3, 2, noBand, bgBottomColor[2]);
        paintBgLayer(g, 2, 0, noBand, noBand);
        paintBgLayer(g, 1, 0, noBand, bgBottomColor[0]);
        // Must be the exact opposite of the first translation, or whatever is painted next is
        // displaced.
        g.translate(0, depth - 325);
    }

    /// <summary>Type 10: like the cliffs, with two layers and a sun between them.</summary>
    private static void paintRedPlain(Graphics g)
    {
        int depth = GameScreen.viewHeightTwoThirds + GameScreen.cameraY;
        int lift = GameScreen.cameraY >> 2;
        g.translate(0, 380 - depth);
        // The same sum as for the cliffs with 380 in place of 325: from -lift on the screen to 100
        // pixels below the top of the second layer. The sun and moon below are painted inside the
        // translation and so move with the ground.
        fillBand(g, colorOfSky(1, false), 0, depth - lift - 380, GameScreen.viewWidth, bgLayerY[1] + lift - depth + 480, 2);
        paintBgLayer(g, 2, 2, noBand, bgBottomColor[1]);
        paintSun(g);
        paintMoon(g);
        paintBgLayer(g, 1, 0, noBand, noBand);
        g.translate(0, depth - 380);
    }

    private static int colorOfSky(int layer, bool darkensForNotice)
    {
        // A dimmed screen replaces the sky colour in both callers, an important notice only where
        // darkensForNotice is true, which is for the cliffs. Without a game screen the layer's own
        // top colour is used.
        if (GameScreen.instance is { } screen && (screen.dimmed || darkensForNotice && screen.importantNotice)) return screen.fadeColour;
        return bgTopColor[layer];
    }

    /// <summary>Type 5: two suns and a moon, and the nearest layer three times, one below the other.</summary>
    private static void paintThreeSuns(Graphics g)
    {
        paintBgLayer(g, 4, 15, bgTopColor[3], noBand);
        paintSun(g);
        // The second sun is the first one painted again with the origin moved; sunX and sunY stay
        // as they are.
        g.translate(100, 10);
        paintSun(g);
        g.translate(-100, -10);
        paintMoon(g);
        paintBgLayer(g, 3, 10, noBand, noBand);
        paintBgLayer(g, 2, 6, noBand, noBand);
        paintBgLayer(g, 1, 4, noBand, noBand);
        // The shifts add up: the nearest layer is painted at 0, 27 and 47 pixels down. Only the
        // last copy gets a colour below it, as an earlier one would be painted over anyway.
        g.translate(0, 27);
        paintBgLayer(g, 1, 2, noBand, noBand);
        g.translate(0, 20);
        paintBgLayer(g, 1, 2, noBand, bgBottomColor[0]);
        // Clears the whole translation, not just the 47 pixels added here, so a shift the caller
        // had set before would be lost as well.
        g.translate(-g.getTranslateX(), -g.getTranslateY());
    }

    private static void paintMoonAgain(Graphics g, int dx, int dy)
    {
        // The offset counts from the moon's own place. For type 6 at width 480 the moon is set at
        // x 220, so the second one appears at 280.
        g.translate(dx, dy);
        paintMoon(g);
        g.translate(-dx, -dy);
    }
}
