namespace Vorlan;

/// <summary>A way from one map to another: through an exit, or by what somebody offers in a menu.</summary>
public class MapLink
{
    public const int none = -1;
    private const int edge = 60;
    private const int retryMs = 1000;

    public readonly int targetMap;
    /// <summary>Who offers the way; <see cref="none"/> for an exit.</summary>
    public readonly int npcTemplateId;
    /// <summary>Place of the offer in the menu; <see cref="none"/> when it is known by its caption.</summary>
    public readonly int optionIndex;
    /// <summary>Captions of the offer, in lower case.</summary>
    public readonly ObjectList<string> optionTexts = new();

    // How often the offer was looked for in the menu.

    public int maxAttempts;
    public int attempts;
    public long lastTryTime;

    public MapLink(int targetMap, int npcTemplateId, int optionIndex)
    {
        this.targetMap = targetMap;
        this.npcTemplateId = npcTemplateId;
        this.optionIndex = optionIndex;
    }

    /// <summary>Takes the way, or the next step towards it.</summary>
    public void travel()
    {
        if (GameView.currentScreen is TravelScreen) return;
        if (npcTemplateId == none)
        {
            if (optionIndex == none && findWaypoint() is { } waypoint) walkThrough(waypoint);
        }
        else if (optionIndex != none)
        {
            AnsweredMenus.expect(npcTemplateId);
            RequestService.getInstance().requestMenuFromNpc(npcTemplateId);
            RequestService.getInstance().confirmNpcMenu(0, optionIndex);
        }
        else if (optionTexts.size() > 0)
        {
            lookForOffer();
        }
    }

    private void lookForOffer()
    {
        long now = SystemUtils.currentTimeMillis();
        if (attempts == 0 && !GameView.menu.shown)
        {
            lastTryTime = now;
            attempts++;
            RequestService.getInstance().requestMenuFromNpc(npcTemplateId);
            return;
        }
        if (now - lastTryTime <= retryMs) return;
        lastTryTime = now;
        if (attempts > maxAttempts)
        {
            attempts = 0;
            return;
        }
        attempts++;
        int offer = GameView.menu.shown ? GameView.menu.commands.items.FindIndex(isOffer) : none;
        if (offer != none) RequestService.getInstance().confirmNpcMenu(npcTemplateId, offer);
    }

    private bool isOffer(Command command) =>
        optionTexts.contains((command.caption ?? "").Trim().ToLowerInvariant().Replace('\n', ' ').Replace('\b', ' '));

    /// <summary>The exit whose label names the map.</summary>
    public Waypoint? findWaypoint()
    {
        string name = getTargetName();
        foreach (Waypoint waypoint in MapTiles.waypoints.items)
        {
            if (name.Length > 0 && getPopupText(waypoint) == name) return waypoint;
        }
        return null;
    }

    public void walkThrough(Waypoint waypoint)
    {
        const int distance = 40;
        if (waypoint.maxY == -1)
        {
            AddOn.tell("Có lỗi xảy ra");
            return;
        }
        int x = waypoint.maxX < edge ? distance
            : waypoint.minX > MapTiles.pixelWidth - edge ? MapTiles.pixelWidth - distance
            : (waypoint.minX + waypoint.maxX) / 2;
        AutoMapTravel.instance.teleportTo(x, waypoint.maxY);
        if (waypoint.isOffline) RequestService.getInstance().requestMapOffline();
        else RequestService.getInstance().requestChangeMap();
        Char.isChangingMap = true;
    }

    /// <summary>The name on an exit's label, which may stand in several lines.</summary>
    public string getPopupText(Waypoint waypoint) => string.Join(' ', waypoint.label?.lines ?? []).Trim();

    public string getTargetName() => MapTiles.nameOf(targetMap);
}
