namespace Vorlan;

/// <summary>
/// All that stands, moves and shines on the current map. The next map puts a new one in its place. Each field is described
/// where it is used, under the name of its forwarding property.
/// </summary>
public sealed class MapState
{
    public static MapState now = new();

    /// <summary>The server has taken the own character away: the next map is on its way.</summary>
    public bool isLeft;

    /// <summary>The exit where the own character stands was tried in vain; it opens again when the character has left it.</summary>
    public bool isExitShut;

    // The place.
    public int mapId;
    public int zone;
    public sbyte planetId;
    public string mapName = "";
    public int tileSet;
    public int backgroundType;
    public int bgVariant;
    public bool mirrored;
    public readonly ObjectList<Waypoint> waypoints = new();
    public readonly ObjectList<PopUp> popups = new();
    public readonly ObjectList<BackgroundItem> backgroundItems = new();
    public readonly ObjectList<WeatherEffects> weather = new();
    public readonly List<int> weatherToBegin = [];
    public bool fogBandOn;
    public bool fogBehind;
    public int fogCount;

    // People, monsters and things.
    public readonly ObjectList<Char> chars = new();
    public readonly ObjectList<Mob> mobs = new();
    public readonly ObjectList<Npc> npcs = new();
    public readonly ObjectList<ItemMap> mapItems = new();
    public readonly ObjectList<TeleportShip> ships = new();
    public Npc? askedNpc;
    public BeanTree? beanTree;
    public bool collapseActive;
    public int collapseTicks;

    // Effects.
    public readonly ObjectList<Effect> effects = new();
    public readonly ObjectList<MapEffectBase> panelEffects = new();
    public readonly ObjectList<MapEffectBase> mapEffects = new();
    public readonly ObjectList<MapEffectBase> pendingRemovals = new();
    public readonly ObjectList<MapEffectBase> topEffects = new();
    public readonly ObjectList<MapEffectBase> detailEffects = new();
    public readonly ObjectList<MapEffectBase> markerEffects = new();
    public readonly ObjectList<ParticleBurst> bursts = new();
    public bool burstFlying;

    // Texts that fly up, and markers.
    public int[] flyTravel = [-1, -1, -1, -1, -1];
    public int[] flyLimit = new int[GameScreen.flyingTextSlots];
    public int[] flyX = new int[GameScreen.flyingTextSlots];
    public int[] flyY = new int[GameScreen.flyingTextSlots];
    public int[] flyDx = new int[GameScreen.flyingTextSlots];
    public int[] flyDy = new int[GameScreen.flyingTextSlots];
    public int[] flyHold = new int[GameScreen.flyingTextSlots];
    public string[] flyText = ["", "", "", "", ""];
    public int[] flyStyle = new int[GameScreen.flyingTextSlots];
    public int[] markerAge = [-1, -1];
    public int[] markerX = new int[2];
    public int[] markerY = new int[2];
    public int[] markerDir = new int[2];
    public int[] markerFrame = new int[2];
}
