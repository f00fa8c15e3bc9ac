/*
 * Moves the weather by one tick. UpdateAll goes through the shared list of effects, and update
 * moves the falling particles, if there are any, and then whatever the type calls for. A particle
 * is an index into parallel arrays for place, speed, counter and frame; it is put back at its
 * start when it is through, not removed. Clouds and fog band are static and shared by all effects.
 * Speeds are pixels per tick, and painting relies on them to show places between ticks.
 */
namespace Vorlan;

public partial class WeatherEffects
{
    private const int shipWindRange = 80;
    private const int ticksOnGround = 100;

    /// <summary>By then the view has come down from the top of the map to who has arrived in a ship or out of nowhere.</summary>
    private const int arrivalTicks = 100;

    public static void updateAll()
    {
        for (int i = 0; i < effects.size(); i++) effects.elementAt(i)!.update();
    }

    public void update()
    {
        // Depends on falling and not on type, so it comes before the switch.
        if (falling != null) moveFallingParticles(falling);
        switch (type)
        {
            case RAIN or LIGHT_RAIN:
                moveRain();
                break;
            case STARS:
                twinkle();
                break;
            case AIRSHIP:
                moveShip();
                break;
            case DOTS:
                moveDots();
                break;
            case WATER_LINE:
                moveWaterLights();
                break;
            case FOG_CLOUDS:
                moveFogClouds();
                break;
            case FOG_BAND:
                scrollFogBand();
                break;
        }
    }

    private void moveRain()
    {
        for (int i = 0; i < particleCount; i++)
        {
            if (landed[i])
            {
                splash(i);
                continue;
            }
            // Of heavy rain, drops 1, 2, 4, 5 and so on can land; 0, 3, 6 fall through the ground
            // until they are below the view. Light rain doesn't land.
            bool canLand = type == RAIN && i % 3 != 0;
            if (canLand && MapTiles.isTileType(particleX[i], particleY[i] - GameView.groundOffset, TileFlag.GROUND))
            {
                landed[i] = true;
                continue;
            }
            if (particleY[i] > GameScreen.cameraY + GameView.height) returnDrop(i);
            particleX[i] += particleVx[i];
            particleY[i] += particleVy[i];
        }
    }

    /// <summary>
    /// Two frames of three ticks each: the third call shows frame 1, the sixth resets the drop and
    /// sends it back up.
    /// </summary>
    private void splash(int i)
    {
        if (++particleCounter[i] < 3) return;
        particleCounter[i] = 0;
        if (++particleFrame[i] <= 1) return;
        particleFrame[i] = 0;
        landed[i] = false;
        returnDrop(i);
    }

    private void returnDrop(int i)
    {
        // Rain is spread around the camera, while returnParticle spreads over the whole map.
        particleX[i] = GameScreen.cameraX + Util.randomRange(-10, GameView.width + 300);
        particleY[i] = GameScreen.cameraY + Util.randomRange(-100, 0);
    }

    private void moveFallingParticles(FallingKind kind)
    {
        const int setWithDeepGround = 15;
        // Looks for ground 10 pixels farther down in this tile set, so particles sink less deep
        // before they land.
        int groundShift = MapTiles.tileSet == setWithDeepGround ? 10 : 0;
        for (int i = 0; i < particleCount; i++)
        {
            if (landed[i])
            {
                if (++particleCounter[i] >= ticksOnGround) returnParticle(i);
                continue;
            }
            if (i % 3 != 0 && MapTiles.isTileType(particleX[i], particleY[i] + groundShift, TileFlag.GROUND))
            {
                landed[i] = true;
                // The same counter times the turning in the air and the rest on the ground;
                // without the reset the rest would be cut short.
                particleCounter[i] = 0;
                continue;
            }
            if (particleY[i] > MapTiles.pixelHeight) returnParticle(i);
            // The wind is added to the particle's own step of this tick.
            flyFromShips(i);
            particleX[i] += particleVx[i];
            particleY[i] += particleVy[i];
            if (!kind.isLight) turnParticle(i, kind.ticksPerFrame);
        }
    }

    private void returnParticle(int i)
    {
        landed[i] = false;
        particleCounter[i] = 0;
        particleX[i] = Util.randomRange(-10, MapTiles.pixelWidth + 50);
        particleY[i] = Util.randomRange(-50, 0);
    }

    /// <summary>A ship that moves nearby blows the particle away.</summary>
    private void flyFromShips(int i)
    {
        for (int k = 0; k < TeleportShip.ships.size(); k++)
        {
            var ship = TeleportShip.ships.elementAt(k)!;
            int dx = particleX[i] - ship.x;
            if (ship.moving && Math.Abs(dx) < shipWindRange && Math.Abs(particleY[i] - ship.y) < shipWindRange)
            {
                // A ship at 200 pushes a particle at 150 to 140. Several ships add up, and one
                // straight above pushes to the right.
                particleX[i] += dx < 0 ? -10 : 10;
            }
        }
    }

    private void turnParticle(int i, int ticksPerFrame)
    {
        if (++particleCounter[i] < ticksPerFrame) return;
        particleCounter[i] = 0;
        particleFrame[i] = (particleFrame[i] + 1) % 4;
    }

    private void twinkle()
    {
        for (int i = 0; i < particleCount; i++)
        {
            // The counter has to reach 11, so a star keeps its picture for eleven ticks.
            if (++particleCounter[i] <= 10) continue;
            particleCounter[i] = 0;
            twinkleIndex[i] = (twinkleIndex[i] + 1) % twinkleTable.Length;
            particleFrame[i] = twinkleTable[twinkleIndex[i]];
        }
    }

    private void moveShip()
    {
        // Runs during the wait as well, since shipTicks also measures the arrival.
        if (++shipTicks % 3 == 0) flameFrame = 1 - flameFrame;
        if (shipTicks < arrivalTicks) return;
        // Equal and not greater: the ship is placed once when the wait ends, and afterwards only
        // when it has crossed.
        if (shipTicks == arrivalTicks) placeShip();
        // The start hangs on the common game tick, so shipPeriod must not be 0.
        if (GameView.gameTick % shipPeriod == 0) shipActive = true;
        if (!shipActive) return;
        shipX += shipDirection == 1 ? shipSpeed : -shipSpeed;
        bool hasCrossed = shipDirection == 1 ? shipX > MapTiles.pixelWidth + 50 : shipX <= -51;
        if (hasCrossed) placeShip();
    }

    private void moveDots()
    {
        for (int i = 0; i < dotCount; i++)
        {
            particleX[i] -= particleVx[i];
            if (particleX[i] >= -particleVx[i]) continue;
            // Both arrays get the same speed, because painting picks the dot's picture by
            // dotSpeeds.
            particleVx[i] = dotSpeeds[i] = Util.randomRange(1, 3);
            particleX[i] = GameView.width + particleVx[i];
        }
    }

    private void moveWaterLights()
    {
        for (int i = 0; i < dotCount; i++)
        {
            particleX[i] -= particleVx[i];
            // These lights are in map coordinates, so they come back at the right edge of the
            // camera's view; they keep their speed, unlike the dots.
            if (particleX[i] < GameScreen.cameraX - particleVx[i]) particleX[i] = GameScreen.cameraX + GameView.width + particleVx[i];
        }
    }

    public static void moveFogClouds()
    {
        if (hasNoFog) return;
        int limit = GameView.currentScreen is GameScreen ? MapTiles.pixelWidth : GameScreen.cameraX + GameView.width;
        for (int k = 0; k < fogCount; k++)
        {
            // Cloud 0 moves one pixel a tick, cloud 2 three. PaintFogClouds counts on the same k +
            // 1.
            GameView.cloudX[k] -= k + 1;
            if (GameView.cloudX[k] < -fogWidth) GameView.cloudX[k] = limit + 100;
        }
    }

    public static void scrollFogBand()
    {
        if (hasNoFog || !fogBandOn) return;
        fogBandOffset--;
        // The band repeats after one period, so going back to 0 shows no jump.
        if (fogBandOffset < -fogBandPeriod) fogBandOffset = 0;
    }
}
