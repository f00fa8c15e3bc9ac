/*
 * Checks the parts of a map: tile grid and flags, painting, decorations, rain, joystick, dropped
 * items and exits. They share static state in MapTiles, GameScreen and Char.myChar(), so the
 * constructor, which xUnit runs before each test case, lays out an empty map of 40 by 20 tiles.
 * The tests set fields, call the code directly and read the result from the fields, the painted
 * picture or client.sent(). Positions given to host.pixel are game pixels, while host.drawnArea
 * counts twice as many.
 */
namespace Vorlan.Tests.World;

public class MapTests : IDisposable
{
    private readonly GameClient client = GameClient.onServerList();

    public MapTests()
    {
        MapTiles.mapId = 199;
        setMap(40, 20);
    }

    public void Dispose() => client.Dispose();

    /// <summary>
    /// The new arrays hold only 0, so the map has neither tiles nor ground. The camera is set to 0
    /// after setupCamera, so the picture begins at the corner of the map whatever setupCamera works
    /// out.
    /// </summary>
    private static void setMap(int width, int height)
    {
        MapTiles.mapWidth = width;
        MapTiles.mapHeight = height;
        MapTiles.tileIds = new int[width * height];
        MapTiles.tileTypes = new int[width * height];
        MapTiles.pixelWidth = width * 24;
        MapTiles.pixelHeight = height * 24;
        Char.myChar().cx = Char.myChar().cy = 0;
        GameScreen.setupCamera(0, 0);
        GameScreen.cameraX = GameScreen.cameraY = 0;
        GameScreen.firstTileX = GameScreen.firstTileY = 0;
    }

    [Fact]
    public void Grid_is_read_whole_or_not_at_all()
    {
        ResourceLoader.folder = client.host.recordFolder;
        string folder = Directory.CreateDirectory(Path.Combine(client.host.recordFolder, "res", "mymap")).FullName;
        // Width 2, height 3, then one byte for each of the 6 tiles; the two nines at the end are
        // left over and do no harm. 255 has to be read without a sign. The next file promises 6
        // tiles but holds 2, and there is no file 7.
        File.WriteAllBytes(Path.Combine(folder, "5"), [2, 3, 0, 255, 1, 2, 3, 4, 9, 9]);
        File.WriteAllBytes(Path.Combine(folder, "6"), [2, 3, 0, 1]);
        Assert.True(MapTiles.loadMap(5));
        Assert.Equal([0, 255, 1, 2, 3, 4], MapTiles.tileIds[..6]);
        Assert.False(MapTiles.loadMap(6));
        Assert.False(MapTiles.loadMap(7));
        Assert.Equal((2, 3), (MapTiles.mapWidth, MapTiles.mapHeight));
    }

    [Fact]
    public void Tiles_get_the_flags_of_their_set()
    {
        setMap(3, 1);
        MapTiles.tileIds = [200, 7, 0];
        MapTiles.typeFlagTable = [[2, 4]];
        // Each id list belongs to the flag at the same place. 200 is only in the first and gets 2;
        // 7 is in both and gets 2 + 4 = 6; 0 is in none.
        MapTiles.typeIdTable = [[[200, 7], [7]]];
        MapTiles.loadTileTypes(1);
        Assert.Equal([2, 6, 0], MapTiles.tileTypes);
        Assert.True(MapTiles.isTileType(30, 5, 6));
        // Tile 200 has flag 2 but not 4. Asking for 6 needs both, so one common bit isn't enough.
        Assert.False(MapTiles.isTileType(5, 5, 6));
        // The map is 72 by 24 pixels, so these points lie just outside on the left, below and on
        // the right. They count as tiles without flags.
        Assert.Equal(0, MapTiles.tileTypeAt(-1, 5) + MapTiles.tileTypeAt(5, 24) + MapTiles.tileTypeAt(72, 5));

        // There is only one set, so asking for the second must end in a notice to the player.
        MapTiles.loadTileTypes(2);
        Assert.Equal(TextTable.errorRestart, client.notice);
    }

    [Fact]
    public void Outer_columns_repeat_their_neighbours()
    {
        Array.Fill(MapTiles.tileIds, 1);
        MapTiles.tileIds[0] = 2;
        MapTiles.tileImages = [TestHost.makeImage(24, 24, 0xFFFF0000), TestHost.makeImage(24, 24, 0xFF0000FF)];
        client.host.paint(MapTiles.paintTiles);
        // Id 1 is painted red and id 2 blue. Column 0 holds a 2, yet shows red like column 1. Once
        // column 1 becomes a 2 as well, both are blue.
        Assert.Equal(0xFF0000, client.host.pixel(5, 5));
        MapTiles.tileIds[1] = 2;
        client.host.paint(MapTiles.paintTiles);
        Assert.Equal(0x0000FF, client.host.pixel(5, 5));
        Assert.Equal(0x0000FF, client.host.pixel(30, 5));

        // A map narrower than the screen ends at its edge.
        setMap(4, 20);
        Array.Fill(MapTiles.tileIds, 1);
        client.host.paint(MapTiles.paintTiles);
        // Four columns end at 96, so nothing may be painted at 100.
        Assert.Equal(0, client.host.pixel(100, 5));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(4, -50, 0)]
    public void Decorations_move_with_their_layer(int layer, int parallaxX, int parallaxY)
    {
        BackgroundItem.imageCache.put("5", TestHost.makeImage(20, 20));
        var item = new BackgroundItem { imageId = 5, layer = (sbyte)layer, x = 400, y = 50 };
        GameScreen.cameraX = 300;
        item.prepareBlendImage();
        client.host.paint(item.paint);
        Assert.Equal((parallaxX, parallaxY), (item.parallaxX, item.parallaxY));
        // With the camera at 300, layer 1 stays in its place and layer 4 moves by -50. The left
        // edge in doubled pixels is then 800 or 700.
        Assert.Equal(2 * (400 + parallaxX), client.host.drawnArea().Left);
    }

    [Fact]
    public void Mirrored_map_shows_decorations_twice()
    {
        BackgroundItem.imageCache.put("200", TestHost.makeImage(20, 20));
        var item = new BackgroundItem { imageId = 200, layer = 2, x = 0, y = 50 };
        setMap(20, 20);
        MapTiles.mirrored = true;
        client.host.paint(item.paint);
        // The map is 20 * 24 = 480 pixels wide. One copy begins at its left edge and the other
        // ends at its right edge, 960 in doubled pixels.
        Assert.Equal((0, 2 * 20 * 24), (client.host.drawnArea().Left, client.host.drawnArea().Right));
    }

    [Fact]
    public void Rain_comes_back_without_ground()
    {
        WeatherEffects.addEffect(WeatherEffects.RAIN);
        var rain = WeatherEffects.effects.elementAt(0)!;
        for (int i = 0; i < 200; i++) WeatherEffects.updateAll();
        // No tile is ground here, so drops can't end by hitting it. After 200 updates they would
        // be far below the picture if they weren't brought back.
        Assert.All(rain.particleY, y => Assert.InRange(y, -100, 320));
        Assert.True(WeatherEffects.hasRain());
        GameView.lowGraphic = true;
        WeatherEffects.addEffect(WeatherEffects.SNOW);
        // With lowGraphic set the snow isn't added, so the rain remains the only effect.
        Assert.Equal(1, WeatherEffects.effects.size());
    }

    [Theory]
    [InlineData(100, 0, 24)]
    [InlineData(87, 50)]
    [InlineData(71, 71, 24)]
    [InlineData(0, 100, 22)]
    [InlineData(-71, -71, 21, 23)]
    [InlineData(71, -71, 21, 24)]
    [InlineData(3, 3)]
    public void Joystick_holds_arrow_keys(int dx, int dy, params int[] keys)
    {
        // In the cases 21 is held for up, 22 for down, 23 for left and 24 for right. The upward
        // diagonals hold two keys, but down to the right holds only 24. A direction of about 30
        // degrees below the right holds none, nor does a drag of 3 pixels, though the joystick is
        // active then too.
        GameScreen.joystickMode = 1;
        Array.Clear(GameView.pointerTrail);
        var joystick = new VirtualJoystick();
        GameView.onPointerPressed(60, 200);
        GameView.onPointerDragged(60 + dx, 200 + dy);
        joystick.update();
        Assert.True(joystick.isActive());
        // The range runs upwards, so the keys of a case have to be listed in ascending order.
        Assert.Equal(keys, Enumerable.Range(0, 30).Where(key => GameView.keyHold[key]));
        GameView.onPointerReleased(60, 200);
        joystick.update();
        Assert.DoesNotContain(true, GameView.keyHold);
    }

    [Fact]
    public void Dropped_item_pops_up_falls_and_flies_to_its_finder()
    {
        var item = ItemMap.dropItem(1, 0, 100, 200, 110, 230);
        GameScreen.mapItems.addElement(item);
        var heights = new List<int>();
        for (int i = 0; i < 4; i++)
        {
            // The status is noted before each update. It goes from 0 to -12 in steps of 4, and the
            // fourth update sets it to 1, with the item 12 pixels above its start: 200 - 12 = 188.
            heights.Add(item.status);
            item.update();
        }
        Assert.Equal([0, -4, -8, -12], heights);
        Assert.Equal((1, 188), (item.status, item.y));
        for (int i = 0; i < 20; i++) item.update();
        Assert.Equal((110, 230), (item.x, item.y));

        // The item takes 2 of the 10 pixels in its first step, and on arrival it removes itself
        // from the map's items.
        item.flyTo(120, 230);
        item.update();
        Assert.Equal(112, item.x);
        for (int i = 0; i < 5; i++) item.update();
        Assert.Equal(0, GameScreen.mapItems.size());
    }

    [Theory]
    [InlineData(22, 10, false, false)]
    [InlineData(22, 30, false, true)]
    [InlineData(7, 100, true, false)]
    [InlineData(0, 100, true, true)]
    [InlineData(45, 100, false, false)]
    public void Some_exits_are_hidden(int mapId, int minX, bool isOffline, bool isListed)
    {
        MapTiles.mapId = mapId;
        Char.myChar().race = 0;
        // The constructor enters the exit and its label in the two static lists, so the object
        // itself isn't kept. Both lists must agree, or a hidden exit would leave its label behind.
        new Waypoint(minX, 200, minX + 50, 250, false, isOffline, "Home");
        Assert.Equal(isListed ? 1 : 0, MapTiles.waypoints.size());
        Assert.Equal(isListed ? 1 : 0, PopUp.popups.size());
    }

    [Theory]
    [InlineData(300, 250)]
    [InlineData(220, 220)]
    public void Touching_an_exit_walks_there(int maxY, int targetY)
    {
        var exit = new Waypoint(300, 200, 400, maxY, false, false, "Home");
        exit.label!.command!.performAction();
        // The target is the middle between 300 and 400. In the tall exit it is 50 pixels above the
        // lower edge; in the one that is only 20 high it is the lower edge itself.
        Assert.Equal((350, targetY), (Char.myChar().moveTarget!.x, Char.myChar().moveTarget!.y));
    }

    [Theory]
    [InlineData(false, "-23")]
    [InlineData(true, "-33")]
    public void A_door_is_walked_to_and_then_gone_through(bool isOffline, string request)
    {
        var door = new Waypoint(300, 200, 400, 250, isEnter: true, isOffline, "Home");
        door.label!.isVisible = true;
        door.label.command!.performAction();
        var me = Char.myChar();
        Assert.Equal(350, me.moveTarget!.x);
        // Touching the door only starts the walk. The request belongs to taskCommand, which the
        // test performs itself after putting the character at the door.
        Assert.DoesNotContain(request, client.sent());

        (me.cx, me.cy) = (350, 250);
        me.taskCommand!.performAction();
        Assert.Contains(request, client.sent());
        Assert.True(Char.isChangingMap);
    }
}
