namespace Vorlan;

/// <summary>
/// One effect of a map's weather: rain, leaves, stars, fog and the like. All effects of the map stand in one list;
/// the game screen moves them each tick and paints them in passes between scenery, tiles and characters.
/// </summary>
public partial class WeatherEffects
{
    public const int RAIN = 0;
    public const int LEAVES_1 = 1;
    public const int LEAVES_2 = 2;
    public const int NOTHING = 3;
    public const int STARS = 4;
    public const int LEAVES_3 = 5;
    public const int LEAVES_4 = 6;
    public const int LEAVES_5 = 7;
    public const int AIRSHIP = 8;
    public const int DOTS = 9;
    public const int WATER_LINE = 10;
    public const int SNOW = 11;
    /// <summary>Rain that never touches the ground.</summary>
    public const int LIGHT_RAIN = 12;
    public const int FOG_CLOUDS = 13;
    public const int FOG_BAND = 14;
    public const int ICON_PARTICLES = 15;

    /// <summary>Small image that the particles of the last type show.</summary>
    private const int particleIcon = 11120;
    private const int variantWithoutFog = 1;

    public static ObjectList<WeatherEffects> effects => MapState.now.weather;

    public readonly int type;

    // Particles lie in map pixels, stars and dots in screen pixels.

    public int particleCount;
    public int[] particleX = [];
    public int[] particleY = [];
    public int[] particleVx = [];
    public int[] particleVy = [];
    public int[] particleFrame = [];
    public int[] particleCounter = [];
    public bool[] landed = [];

    /// <summary>1 falls behind the characters, 2 before them.</summary>
    public int[] dropKind = [];
    public int[] twinkleIndex = [];
    public int dotCount;

    public int shipX;
    public int shipY;
    /// <summary>1 flies to the right, 2 to the left.</summary>
    public int shipDirection;
    public int shipSpeed;
    public int shipTransform;
    public bool shipActive;
    public int shipPeriod;
    public int shipTicks;
    public int flameFrame;

    public int lineY;

    public static readonly int[] twinkleTable = [0, 1, 2, 1, 0, 0];

    /// <summary>Speeds of the dots created last.</summary>
    public static int[] dotSpeeds = [];

    public static ref bool fogBandOn => ref MapState.now.fogBandOn;
    public static ref bool fogBehind => ref MapState.now.fogBehind;
    public static ref int fogCount => ref MapState.now.fogCount;
    public static int fogWidth;
    public static int fogBandOffset;
    public static int fogBandY;
    public const int fogBandPeriod = 287;

    /// <summary>
    /// What falls: its sheet of frames from top to bottom, or else an icon of the server, and its way down. Without a
    /// height of its own the last one holds. Light particles drift to the right and keep their frame, others turn.
    /// </summary>
    private sealed record FallingKind(string? sheet, int? frameHeight, int ticksPerFrame = 3, bool isLight = false, bool isSnowfall = false);

    /// <summary>A new kind is a line here, and its number above.</summary>
    private static readonly Dictionary<int, FallingKind> fallingKinds = new()
    {
        [LEAVES_1] = new("/bg/lacay.png", 10),
        [LEAVES_2] = new("/bg/lacay2.png", 18, ticksPerFrame: 5),
        [LEAVES_3] = new("/bg/lacay3.png", 14),
        [LEAVES_4] = new("/bg/lacay4.png", 14),
        [LEAVES_5] = new("/bg/lacay5.png", 12),
        [SNOW] = new("/bg/tuyet.png", null, isLight: true, isSnowfall: true),
        [ICON_PARTICLES] = new(null, 16, isLight: true),
    };

    /// <summary>Null for what doesn't fall in particles, such as rain.</summary>
    private readonly FallingKind? falling;

    /// <summary>The kind that came last lends its pictures to all that falls on the map.</summary>
    private static Image? particleImage;
    private static int particleFrameHeight = 16;

    private static Image? rainSplashImage;
    private static Image? rainNearImage;
    private static Image? rainMidImage;
    private static Image? starImage;
    private static Image? shipImage;
    private static Image? flameImage;
    private static Image? slowDotImage;
    private static Image? fastDotImage;
    private static Image? nearWaterLight;
    private static Image? farWaterLight;
    private static Image? fogImage;
    private static Image? fogBandImage;

    public WeatherEffects(int type)
    {
        this.type = type;
        fogBandOn = true;
        prepareFog();
        falling = fallingKinds.GetValueOrDefault(type);
        if (falling != null) createFallingParticles(falling);
        switch (type)
        {
            case RAIN or LIGHT_RAIN:
                createRain();
                break;
            case STARS:
                createStars();
                break;
            case AIRSHIP:
                shipImage ??= GameView.loadImage("/bg/ship.png");
                flameImage ??= GameView.loadImage("/bg/fire1.png");
                shipPeriod = Util.randomRange(100, 300);
                placeShip();
                break;
            case DOTS:
                createDots();
                break;
            case WATER_LINE:
                createWaterLights();
                break;
            case FOG_CLOUDS when Util.randomRange(0, 2) == 0:
                fogBehind = Util.randomRange(0, 2) == 0;
                fogCount = Util.randomRange(2, 5);
                prepareFog();
                break;
            case FOG_BAND when Util.randomRange(0, 2) == 0:
                prepareFog();
                break;
        }
    }

    /// <summary>Adds an effect of this type to the map, unless the player has chosen low graphics.</summary>
    public static void addEffect(int type)
    {
        if (!GameView.lowGraphic) effects.addElement(new WeatherEffects(type));
    }

    /// <summary>Adds the light that moves along a water surface.</summary>
    public static void addWaterLine(int y) =>
        effects.addElement(new WeatherEffects(WATER_LINE) { lineY = y });

    public static bool hasRain()
    {
        for (int i = 0; i < effects.size(); i++)
        {
            if (effects.elementAt(i)!.type is RAIN or LIGHT_RAIN) return true;
        }
        return false;
    }

    public static void resetMapCounter() => MapTiles.waterLineY = 0;

    private void createParticles(int count)
    {
        particleCount = count;
        particleX = new int[count];
        particleY = new int[count];
        particleVx = new int[count];
        particleVy = new int[count];
        particleFrame = new int[count];
        particleCounter = new int[count];
        landed = new bool[count];
    }

    private void createRain()
    {
        rainSplashImage ??= GameView.loadImage("/bg/mua.png");
        rainNearImage ??= GameView.loadImage("/bg/mua1.png");
        rainMidImage ??= GameView.loadImage("/bg/mua2.png");
        createParticles(Util.randomRange(GameView.width / 3, GameView.width / 2));
        dropKind = new int[particleCount];
        for (int i = 0; i < particleCount; i++)
        {
            particleX[i] = GameScreen.cameraX + Util.randomRange(-10, GameView.width + 300);
            particleY[i] = GameScreen.cameraY + Util.randomRange(-10, GameView.height + 100);
            particleVx[i] = -12;
            particleVy[i] = 12;
            particleFrame[i] = 1;
            dropKind[i] = Util.randomRange(1, 3);
        }
    }

    private void createFallingParticles(FallingKind kind)
    {
        if (kind.sheet != null) particleImage = GameView.loadImageStored(kind.sheet);
        else if (iconOfParticles() == null) SmallImageCache.requestImage(particleIcon);
        particleFrameHeight = kind.frameHeight ?? particleFrameHeight;
        createParticles(kind.isSnowfall ? 100 : Util.randomRange(15, 25));
        for (int i = 0; i < particleCount; i++)
        {
            particleX[i] = Util.randomRange(-10, MapTiles.pixelWidth + 10);
            particleY[i] = Util.randomRange(0, MapTiles.pixelHeight);
            particleFrame[i] = kind.isLight ? Util.randomRange(0, 2) : 0;
            particleVx[i] = kind.isLight ? Util.randomRange(1, 3) : Util.randomRange(-3, 3);
            particleVy[i] = kind.isLight ? Util.randomRange(1, 3) : Util.randomRange(1, 4);
        }
    }

    private static Image? iconOfParticles() =>
        particleIcon < SmallImageCache.entries.Length ? SmallImageCache.entries[particleIcon]?.image : null;

    private void createStars()
    {
        starImage ??= GameView.loadImage("/bg/sao.png");
        createParticles(Util.randomRange(5, 10));
        twinkleIndex = new int[particleCount];
        for (int i = 0; i < particleCount; i++)
        {
            particleX[i] = Util.randomRange(0, GameView.width);
            particleY[i] = Util.randomRange(0, 50);
            particleCounter[i] = Util.randomRange(0, 10);
            twinkleIndex[i] = i % 2 == 0 ? 0 : i % 3 == 0 ? 1 : 3;
        }
    }

    private void createDots()
    {
        slowDotImage ??= GameView.loadImage("/bg/cham-tron1.png");
        fastDotImage ??= GameView.loadImage("/bg/cham-tron2.png");
        dotCount = 20;
        createParticles(dotCount);
        dotSpeeds = new int[dotCount];
        for (int i = 0; i < dotCount; i++)
        {
            particleX[i] = Util.randomRange(0, GameView.width);
            particleY[i] = Util.randomRange(10, 80);
            particleVx[i] = dotSpeeds[i] = Util.randomRange(1, 3);
        }
    }

    private void createWaterLights()
    {
        nearWaterLight ??= GameView.loadImage("/mainImage/myTexture2dwater1.png");
        farWaterLight ??= GameView.loadImage("/mainImage/myTexture2dwater2.png");
        dotCount = 30;
        createParticles(dotCount);
        dotSpeeds = new int[dotCount];
        for (int i = 0; i < dotCount; i++)
        {
            bool isFar = i < dotCount / 2;
            particleX[i] = GameScreen.cameraX + Util.randomRange(0, GameView.width);
            particleY[i] = isFar ? Util.randomRange(0, 20) : Util.randomRange(20, 60);
            dotSpeeds[i] = isFar ? 7 : 10;
            particleVx[i] = dotSpeeds[i] / 2 - 2;
        }
    }

    /// <summary>Puts the ship outside the map, where it waits for its next crossing.</summary>
    public void placeShip()
    {
        shipDirection = Util.randomRange(1, 3);
        shipActive = false;
        shipSpeed = Util.randomRange(3, 5);
        shipX = shipDirection == 1 ? -50 : MapTiles.pixelWidth + 50;
        shipTransform = Graphics.transformFor(shipDirection);
        shipY = Util.randomRange(GameScreen.cameraY, GameScreen.cameraY + GameView.height - 100);
    }

    private static bool hasNoFog => SystemUtils.buildVariant == variantWithoutFog || GameView.lowGraphic;

    /// <summary>Loads the pictures of the fog that is on, and lets go of the others.</summary>
    public static void prepareFog()
    {
        bool hasClouds = !hasNoFog && fogCount > 0;
        bool hasBand = !hasNoFog && fogBandOn;
        fogImage = hasClouds ? fogImage ?? GameView.loadImage("/bg/fog1.png") : null;
        fogBandImage = hasBand ? fogBandImage ?? GameView.loadImage("/bg/fog0.png") : null;
        if (fogImage != null) fogWidth = fogImage.getWidth();
    }
}
