namespace Vorlan;

/// <summary>
/// Travels by itself: over the graph of the maps, which stands here, one link after the other.
/// The numbers of maps, people and offers are those of the game's world.
/// </summary>
public partial class AutoMapTravel : ActionListener, AddOnPart
{
    private const int hubMap = 84;
    private const int lastTaskWithoutVesk = 30;

    public static readonly AutoMapTravel instance = new();

    // The maps of each planet, in the order of the menu. Some stand there twice.

    public readonly int[] earthMaps =
        [42, 21, 0, 1, 2, 3, 4, 5, 6, 27, 28, 29, 30, 47, 42, 24, 46, 45, 48, 53, 58, 59, 60, 61, 62, 55, 56, 54, 57];
    public readonly int[] verdanMaps = [43, 22, 7, 8, 9, 11, 12, 13, 10, 31, 32, 33, 34, 43, 25];
    public readonly int[] korvathMaps = [44, 23, 14, 15, 16, 17, 18, 20, 19, 35, 36, 37, 38, 52, 44, 26, 84, 113, 127, 129];
    public readonly int[] ulmarMaps =
        [68, 69, 70, 71, 72, 64, 65, 63, 66, 67, 73, 74, 75, 76, 77, 81, 82, 83, 79, 80, 131, 132, 133];
    public readonly int[] futureMaps = [102, 92, 93, 94, 96, 97, 98, 99, 100, 103];
    public readonly int[] veskMaps = [109, 108, 107, 110, 106, 105];

    /// <summary>Maps whose exits lead from one to the next and back.</summary>
    private readonly int[][] walkChains =
    [
        [0, 21],
        [1, 47],
        [47, 111],
        [2, 24],
        [5, 29],
        [7, 22],
        [9, 25],
        [13, 33],
        [14, 23],
        [16, 26],
        [20, 37],
        [39, 21],
        [40, 22],
        [41, 23],
        [109, 105],
        [109, 106],
        [106, 107],
        [108, 105],
        [80, 105],
        [3, 27, 28, 29, 30],
        [11, 31, 32, 33, 34],
        [17, 35, 36, 37, 38],
        [109, 108, 107, 110, 106],
        [47, 46, 45, 48],
        [131, 132, 133],
        [42, 0, 1, 2, 3, 4, 5, 6],
        [43, 7, 8, 9, 11, 12, 13, 10],
        [52, 44, 14, 15, 16, 17, 18, 20, 19],
        [53, 58, 59, 60, 61, 62, 55, 56, 54, 57],
        [68, 69, 70, 71, 72, 64, 65, 63, 66, 67, 73, 74, 75, 76, 77, 81, 82, 83, 79, 80],
        [102, 92, 93, 94, 96, 97, 98, 99, 100, 103],
    ];

    private readonly (int from, int to, int npc, int option)[] npcLinks =
    [
        (19, 68, 12, 1),
        (19, 109, 12, 0),
        (24, 25, 10, 0),
        (24, 26, 10, 1),
        (24, 84, 10, 2),
        (25, 24, 11, 0),
        (25, 26, 11, 1),
        (25, 84, 11, 2),
        (26, 24, 12, 0),
        (26, 25, 12, 1),
        (26, 84, 12, 2),
        (27, 102, 38, 1),
        (27, 53, 25, 0),
        (28, 102, 38, 1),
        (29, 102, 38, 1),
        (45, 46, 19, 3),
        (52, 127, 44, 0),
        (52, 129, 23, 3),
        (52, 113, 23, 2),
        (68, 19, 12, 0),
        (80, 131, 60, 0),
        (102, 27, 38, 1),
        (113, 52, 22, 4),
        (127, 52, 44, 2),
        (129, 52, 23, 3),
        (131, 80, 60, 1),
    ];

    /// <summary>The ways out of each map. Of two routes of the same length the one by the earlier link wins.</summary>
    public readonly ObjectTable<int, ObjectList<MapLink>> links = new();
    public readonly OrderedDictionary<string, int[]> planets;
    private readonly AddOnOptions options = new();

    public AutoMapTravel()
    {
        foreach (int[] chain in walkChains) addWalkChain(chain);
        foreach ((int from, int to, int npc, int option) in npcLinks) addNpcLink(from, to, npc, option);
        planets = new()
        {
            ["Trái đất"] = earthMaps,
            ["Verdan"] = verdanMaps,
            ["Korvath"] = korvathMaps,
            ["Ulmar"] = ulmarMaps,
            ["Tương lai"] = futureMaps,
            ["Vesk"] = veskMaps,
        };
        options.add(TravelAction.chicken, "Ăn Đùi Gà", () => ref pickChicken, Record.chicken, isOnAtFirst: true);
        options.add(TravelAction.beans, "Thu Đậu", () => ref harvestBeans, Record.beans);
        options.add(TravelAction.capsule, "Sử Dụng Capsule", () => ref useCapsule, Record.capsule, isOnAtFirst: true);
        options.addSaving(TravelAction.save, "Lưu Cài Đặt Auto Map", () => ref saveOptions, Record.save);
        options.load();
    }

    public void addWalkChain(int[] mapIds)
    {
        for (int i = 0; i < mapIds.Length; i++)
        {
            ObjectList<MapLink> exits = linksOf(mapIds[i]);
            if (i > 0) exits.addElement(new MapLink(mapIds[i - 1], MapLink.none, MapLink.none));
            if (i < mapIds.Length - 1) exits.addElement(new MapLink(mapIds[i + 1], MapLink.none, MapLink.none));
        }
    }

    public void addNpcLink(int from, int to, int npcTemplateId, int optionIndex) =>
        linksOf(from).addElement(new MapLink(to, npcTemplateId, optionIndex));

    private ObjectList<MapLink> linksOf(int mapId)
    {
        if (links.get(mapId) is not { } exits)
        {
            exits = new ObjectList<MapLink>();
            links.put(mapId, exits);
        }
        return exits;
    }

    /// <summary>The maps from the current one to the target, both included; null when there is no way.</summary>
    public int[]? findPath(int target) => findPath(target, [MapTiles.mapId]);

    /// <summary>
    /// Tries every way on from the end of the path. A map that leads to the target itself is never left by another way,
    /// so the result need not be the shortest route of all.
    /// </summary>
    public int[]? findPath(int target, int[] path)
    {
        if (links.get(path[^1]) is not { } exits) return null;
        foreach (MapLink link in exits.items)
        {
            if (link.targetMap == target) return [.. path, target];
        }
        int[]? shortest = null;
        foreach (MapLink link in exits.items)
        {
            if (Array.IndexOf(path, link.targetMap) < 0
                && findPath(target, [.. path, link.targetMap]) is { } route
                && (shortest == null || route.Length < shortest.Length)
                && isAllowed(route))
            {
                shortest = route;
            }
        }
        return shortest;
    }

    private bool isAllowed(int[] route)
    {
        bool isVeskClosed = Char.myChar().currentTask is { taskId: <= lastTaskWithoutVesk };
        return !routeHasBarredHop(route) && !(isVeskClosed && routeEntersMaps105To110(route));
    }

    /// <summary>From the future nobody comes to the harbour at once.</summary>
    public bool routeHasBarredHop(int[] route)
    {
        for (int i = 2; i < route.Length; i++)
        {
            if (route[i - 2] is 27 or 28 or 29 && route[i - 1] == 102 && route[i] == 24) return true;
        }
        return false;
    }

    public bool routeEntersMaps105To110(int[] route) => Array.Exists(route, static mapId => mapId is >= 105 and <= 110);

    public bool isFutureMap(int mapId) => Array.IndexOf(futureMaps, mapId) >= 0;

    public string getMapCaption(int mapId) => mapId switch
    {
        113 => "Siêu hạng\n[113]",
        129 => MapTiles.nameOf(mapId) + " 23\n[129]",
        _ => MapTiles.nameOf(mapId) + "\n[" + mapId + "]",
    };
}
