namespace Vorlan;

/// <summary>
/// What was asked for over the present link and isn't answered yet. The next connect begins with a new one. Each field is
/// described where it is used, under the name of its forwarding property.
/// </summary>
public sealed class LinkState
{
    public static LinkState now = new();

    /// <summary>The own character travels: both sessions keep their messages back.</summary>
    public bool queuePaused;

    // The resource files before the first login.
    public bool downloadRunning;

    /// <summary>When the server last told the player something in a line or a dialog.</summary>
    public long noticeAt;

    /// <summary>When the server's last alert came. A link that ends soon after it ended for that reason.</summary>
    public long toldAt;

    public bool hasToldWhy => GameView.currentDialog != null && SystemUtils.currentTimeMillis() - toldAt < 3000;

    /// <summary>How many things were combined, well or in vain.</summary>
    public int combineResults;

    // The game data of a login, one entry a kind.
    public readonly bool[] pendingDownloads = new bool[4];
    public readonly bool[] askedAgain = new bool[4];

    // The map whose grid is on its way.
    public Message? pendingMapInfo;
    public int gridsToSkip;
    public bool isGridDoubtful;

    // Menus that the add-on has asked for and answered.
    public readonly List<(int npcTemplateId, long until)> answeredMenus = [];
}
