namespace Vorlan;

/// <summary>The travel itself: one step at a time, and what is done on the way at home.</summary>
public partial class AutoMapTravel
{
    private const int stepPauseMs = 1000;
    private const int stepTicks = 50;
    private const int mapPatienceMs = 5000;
    private const int begunMapPatienceMs = 20_000;
    private const int chickenLeg = 74;
    private const int chickenPauseMs = 600;
    private const int harvestPauseMs = 500;
    private const int harvestPatienceMs = 5000;
    private const int harvestLeaveMs = 30_000;
    private const int fullBeanCount = 10;
    private const int timeTraveller = 38;

    private const int capsule = 194;
    private const int singleCapsule = 193;
    private const int spareCapsules = 11;
    private const int shortestCapsuleRoute = 4;
    private const int capsuleAnswerMs = 500;
    private const int capsulePatienceMs = 5000;

    public bool isTravelling;
    public int targetMap;

    // Options. They are kept while saveOptions is on.

    public bool pickChicken = true;
    public bool harvestBeans;
    public bool useCapsule = true;
    public bool saveOptions;

    // A capsule is used once on the way to a target.

    public bool capsuleUsed;
    /// <summary>Its list of places has been answered or given up.</summary>
    public bool capsuleDone;
    public long capsuleTime;

    public long lastActionTime;

    private long leavingSince;

    // A ship that was called is waited for on this map.

    private int harbourMap;
    private long shipUntil;

    private long beansUntil;

    public void startTravel(int mapId)
    {
        targetMap = mapId;
        isTravelling = true;
    }

    public void update()
    {
        var me = Char.myChar();
        long now = SystemUtils.currentTimeMillis();
        if (me.reviveOffered) lastActionTime = now + stepPauseMs;
        if (!Char.isChangingMap) leavingSince = now;
        if (targetMap == MapTiles.mapId) isTravelling = capsuleUsed = capsuleDone = false;
        bool isBusy = false;
        if (MapTiles.isHome(MapTiles.mapId) && !me.reviveOffered)
        {
            if (pickChicken && takeChickenLeg(me, now, out isBusy)) return;
            takeBeans(now);
        }
        if (isBusy || !isTravelling || now - lastActionTime <= stepPauseMs || isLeavingMap(now) || !AddOn.isTick(stepTicks)) return;
        goTo(findTimeTravellerMap(me) ?? targetMap);
    }

    /// <summary>The next map is on its way. One that was only asked for isn't waited for as long as one that the server has begun.</summary>
    private bool isLeavingMap(long now)
    {
        if (now - leavingSince > (MapState.now.isLeft ? begunMapPatienceMs : mapPatienceMs)) Char.isChangingMap = false;
        bool isShipCalled = MapTiles.mapId == harbourMap && now < shipUntil;
        // Exits aren't reached from inside a ship.
        return isShipCalled || Char.isChangingMap || Char.isLoadingMap || Controller.queuePaused || Char.myChar().isTeleporting;
    }

    private void awaitShip()
    {
        harbourMap = MapTiles.mapId;
        shipUntil = SystemUtils.currentTimeMillis() + mapPatienceMs;
    }

    /// <summary>Picks up the chicken leg that lies at home. True when it was asked for in this tick.</summary>
    private bool takeChickenLeg(Char me, long now, out bool isThere)
    {
        isThere = false;
        foreach (ItemMap item in GameScreen.mapItems.items)
        {
            bool isOwn = item.ownerId == me.charId || item.ownerId == -1;
            if (item.template?.id != chickenLeg || !isOwn || item.isTaken || AutoPlay.isLeft(item) || AutoPlay.givesUp(item)) continue;
            isThere = true;
            me.itemFocus = item;
            if (now - lastActionTime > chickenPauseMs)
            {
                lastActionTime = now;
                RequestService.getInstance().pickItemOnMap(item.id);
                return true;
            }
        }
        return false;
    }

    private void takeBeans(long now)
    {
        bool isRipe = GameScreen.beanTree is { beanCount: > 0 };
        if (!isTravelling || !harvestBeans || !isRipe || GameScreen.beanCount >= fullBeanCount || now - lastActionTime <= harvestPauseMs) return;
        // Beans that can't be had hold the traveller only for a moment.
        if (now > beansUntil + harvestLeaveMs) beansUntil = now + harvestPatienceMs;
        if (now > beansUntil) return;
        lastActionTime = now;
        AutoBeanPanel.harvestTree();
    }

    /// <summary>Whoever leads into the future stands on one of three maps. The next one to look at, or null when nobody is looked for.</summary>
    private int? findTimeTravellerMap(Char me)
    {
        if (!isFutureMap(targetMap) || MapTiles.mapId is < 27 or > 29 || GameScreen.findNpcByTemplate(timeTraveller) != null) return null;
        return MapTiles.mapId != 28 ? 28 : me.cx < MapTiles.pixelWidth / 2 ? 29 : 27;
    }

    /// <summary>Takes the next step to a map.</summary>
    public void goTo(int mapId)
    {
        var wayHome = new ObjectList<MapLink>();
        wayHome.addElement(new MapLink(24 + Char.myChar().race, 10, 0));
        links.put(hubMap, wayHome);

        if (findPath(mapId) is not { } route) AddOn.tell("Không thể tìm thấy đường đi");
        else if (!useCapsule || !travelByCapsule(route)) takeLinkTo(route[1]);
    }

    /// <summary>True while a capsule is at work, so that nobody walks.</summary>
    private bool travelByCapsule(int[] route)
    {
        if (capsuleDone) return false;
        long now = SystemUtils.currentTimeMillis();
        if (!capsuleUsed)
        {
            if (route.Length < shortestCapsuleRoute || findCapsule() is not { } templateId) return false;
            capsuleUsed = true;
            capsuleTime = now;
            GameView.panel.transportMapNames = [];
            RequestService.getInstance().useItem(ItemUse.USE, ItemPlace.BAG, templateId: templateId);
            return true;
        }
        string[] places = GameView.panel.transportMapNames;
        if (places.Length == 0 || now - capsuleTime < capsuleAnswerMs)
        {
            capsuleDone = now - capsuleTime > capsulePatienceMs;
            return !capsuleDone;
        }
        capsuleDone = true;
        int place = findPlace(places, route);
        if (place >= 0)
        {
            RequestService.getInstance().requestMagicTree(place);
            awaitShip();
        }
        if (GameView.panel is { isShow: true, type: GamePanel.destinationType }) GameView.panel.hide();
        return place >= 0;
    }

    private static int? findCapsule()
    {
        foreach (Item? item in Char.myChar().bagItems)
        {
            if (item != null && (item.template.id == capsule || (item.template.id == singleCapsule && item.quantity >= spareCapsules)))
            {
                return item.template.id;
            }
        }
        return null;
    }

    /// <summary>The row of the place farthest along the route; the next map is reached as quickly on foot.</summary>
    private static int findPlace(string[] places, int[] route)
    {
        for (int i = route.Length - 1; i >= 2; i--)
        {
            string name = MapTiles.nameOf(route[i]);
            int place = name.Length == 0 ? -1 : Array.FindIndex(places, text => text.Contains(name, StringComparison.Ordinal));
            if (place >= 0) return place;
        }
        return -1;
    }

    public void takeLinkTo(int mapId)
    {
        if (links.get(MapTiles.mapId)?.items.Find(link => link.targetMap == mapId) is not { } way)
        {
            AddOn.tell("Không thể thực hiện");
            return;
        }
        way.travel();
        if (way.optionIndex != MapLink.none) awaitShip();
    }

    /// <summary>Sets the own character down at a point. Where the server leads the fight, one report is enough.</summary>
    public void teleportTo(int x, int y)
    {
        if (GameScreen.autoFightEnabled) AutoPlayPanel.instance.teleportTo(x, y);
        else AutoPlay.instance.teleportTo(x, y);
    }

    public void show()
    {
        var menu = new AddOnMenu(this);
        // While the character goes back by itself, its own switch ends the way.
        if (isTravelling && !AutoTrainPanel.instance.gobackOn) menu.add("Tắt Auto Map", TravelAction.stop);
        menu.add("Đi Đến\nBản Đồ", TravelAction.planetMenu);
        options.addRow(menu, TravelAction.chicken);
        options.addRow(menu, TravelAction.beans);
        options.addRow(menu, TravelAction.capsule);
        options.addRow(menu, TravelAction.save);
        menu.open();
    }

    public void showPlanetMenu()
    {
        var menu = new AddOnMenu(this);
        foreach ((string planet, int[] mapIds) in planets) menu.add(planet, TravelAction.mapMenu, mapIds);
        menu.open();
    }

    /// <summary>Offers maps as targets, without the homes of the other races.</summary>
    public void showMapMenu(int[] mapIds)
    {
        var menu = new AddOnMenu(this);
        foreach (int mapId in mapIds)
        {
            if (!MapTiles.isHome(mapId) || mapId == 21 + Char.myChar().race) menu.add(getMapCaption(mapId), TravelAction.go, mapId);
        }
        menu.open();
    }

    public void perform(int action, object? param)
    {
        if (options.toggle(action)) return;
        switch (action)
        {
            case TravelAction.stop:
                isTravelling = capsuleUsed = capsuleDone = false;
                AddOn.tell("Đã Tắt Auto Map!");
                break;
            case TravelAction.planetMenu:
                showPlanetMenu();
                break;
            case TravelAction.mapMenu when param is int[] mapIds:
                showMapMenu(mapIds);
                break;
            case TravelAction.go when param is int mapId:
                startTravel(mapId);
                AddOn.tell("Go to " + MapTiles.nameOf(mapId));
                break;
        }
    }

    public void storeOptions() => options.store();

    private static class Record
    {
        public const string save = "AutoMapIsSaveRms";
        public const string chicken = "AutoMapIsEatChicken";
        public const string beans = "AutoMapIsHarvestPean";
        public const string capsule = "AutoMapIsUseCsb";
    }

    private static class TravelAction
    {
        public const int planetMenu = 1;
        public const int chicken = 2;
        public const int beans = 3;
        public const int capsule = 4;
        public const int save = 5;
        public const int mapMenu = 6;
        public const int go = 7;
        public const int stop = 8;
    }
}
