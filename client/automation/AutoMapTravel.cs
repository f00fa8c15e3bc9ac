namespace Vorlan;

public partial class AutoMapTravel : ActionListener
{
    public static readonly AutoMapTravel instance = new();
    public readonly int[] earthMaps = [];
    public readonly int[] verdanMaps = [];
    public readonly int[] korvathMaps = [];
    public readonly int[] futureMaps = [];
    public readonly int[] veskMaps = [];
    public readonly int[] ulmarMaps = [];
    public ObjectTable<int, ObjectList<MapLink>> links = new();
    public OrderedDictionary<string, int[]> planets = new();
    public AutoMapTravel()
    {
    }
    public void addWalkChain(int[] mapIds) => throw new NotImplementedException();
    public void addNpcLink(int from, int to, int npcTemplateId, int optionIndex) => throw new NotImplementedException();
    public void addTextLink(int from, int to, int npcTemplateId, int maxAttempts, string[] optionTexts) => throw new NotImplementedException();
    public int[]? findPath(int target) => throw new NotImplementedException();
    public int[]? findPath(int target, int[] path) => throw new NotImplementedException();
    public bool routeHasBarredHop(int[] route) => throw new NotImplementedException();
    public bool routeEntersMaps105To110(int[] route) => throw new NotImplementedException();
    public bool isFutureMap(int mapId) => throw new NotImplementedException();
    public string getMapCaption(int mapId) => throw new NotImplementedException();
}
