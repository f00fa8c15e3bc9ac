/*
 * Drives the game's panel as a player would, with taps, drags, wheel turns and keys sent through a
 * KitHost, and checks what gets selected, how the list scrolls and which messages go out. The bag
 * tests start from openBag, which leaves the second tab at rest; tapRow then opens the menu of a
 * row, and choose picks an entry from it. The tick counts are the time that slides, glides and
 * menus are given. Each kit.sent() hands over only what was sent since the call before.
 */
using Vorlan.Play;
using Vorlan.Tests.Ui;

namespace Vorlan.Tests.Panel;

public class PanelTests
{
    /// <summary>
    /// Screen y of the first row while the list isn't scrolled. Row 5 is tapped at 80 + 5 * 24 + 10
    /// = 210, ten pixels below its upper edge.
    /// </summary>
    private const int listTop = 80;
    private const int row = 24;

    /// <summary>
    /// The 25 ticks must come before the tap, as a panel that has just opened doesn't react to its
    /// close button yet. The assertion ends a test here if the second tab isn't open or the panel
    /// is still sliding.
    /// </summary>
    private static GamePanel openBag(KitHost kit)
    {
        GallerySamples.fill();
        GameScreen.getInstance();
        GamePanel panel = GameView.panel;
        panel.openMainTabs();
        panel.show();
        kit.tick(25);
        kit.tap(panel.tabStartX + panel.tabW + 5, 60);
        Assert.Equal((1, 0), (panel.currentTab, panel.slideX));
        return panel;
    }

    private static void tapRow(KitHost kit, GamePanel panel, int index)
    {
        kit.tap(panel.listX + 60, listTop + index * row - panel.scrollY + 10);
        kit.tick(12);
    }

    /// <summary>Taps an entry of the open menu and lets it be performed.</summary>
    private static void choose(KitHost kit, string caption)
    {
        CommandMenu menu = GameView.menu;
        // The menu's position is read only after these ticks, so the tap aims at the place it has
        // reached by then.
        kit.tick(40);
        int index = menu.commands.items.FindIndex(command => command.caption == caption);
        // A missing caption would give index -1 and a tap 30 pixels left of the menu, so the test
        // fails here and names the entries there are.
        Assert.True(index >= 0, $"{caption} isn't among {string.Join(", ", menu.commands.items.Select(c => c.caption))}");
        kit.tap(menu.x + 60 * index + 30, menu.y + 30);
        kit.tick(60);
    }

    [Fact]
    public void A_row_tells_about_its_item_and_what_can_be_done_with_it()
    {
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        tapRow(kit, panel, 5);
        Assert.Equal("Draught coat", panel.currItem!.template.name);
        Assert.Equal([TextTable.use, TextTable.useForDisciple, TextTable.moveOut], GameView.menu.commands.items.Select(c => c.caption));
        MarkupLine[] lines = MarkupLine.parseAll(panel.infoBubble!.lines);
        Assert.Equal(("Draught coat [+3]", 2, GameFont.RIGHT), (lines[0].text, lines[0].colorCode, lines[0].align));
        Assert.Equal((9, 10), (panel.infoBubble.starsFilled, panel.infoBubble.starsTotal));
        Assert.Equal(4, panel.currItem.compare);
        kit.paint();

        choose(kit, TextTable.use);
        Assert.Equal(["-40 0401"], kit.sent());
    }

    [Fact]
    public void An_action_follows_its_item_when_the_bag_changes_meanwhile()
    {
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        var me = Char.myChar();
        tapRow(kit, panel, 4);
        (me.bagItems[0], me.bagItems[2]) = (null, me.bagItems[0]);
        choose(kit, TextTable.use);
        Assert.Equal(["-43 000102"], kit.sent());

        tapRow(kit, panel, 6);
        // With the bag gone the item can't be found any more, so the chosen entry must send
        // nothing, and painting must still work.
        me.bagItems = [];
        choose(kit, TextTable.moveOut);
        Assert.Empty(kit.sent());
        kit.paint();
    }

    [Fact]
    public void An_empty_slot_opens_nothing()
    {
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        tapRow(kit, panel, 2);
        Assert.False(GameView.menu.shown);
        Assert.Null(panel.infoBubble);
    }

    [Fact]
    public void The_list_glides_snaps_back_and_each_tab_keeps_its_place()
    {
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        kit.host.press(100, 200);
        kit.tick();
        // The finger moves up by 80 pixels, with a tick after each step so that the panel sees a
        // movement and not a jump.
        foreach (int y in new[] { 180, 150, 120 })
        {
            kit.host.drag(100, y);
            kit.tick();
        }
        kit.host.release();
        kit.tick(60);
        int place = panel.scrollY;
        // More than the 80 pixels of the drag, so the list went on gliding after the release.
        Assert.InRange(place, 100, panel.scrollLimit);
        Assert.Equal(-1, panel.selected);

        kit.tap(panel.tabStartX + 5, 60);
        kit.tap(panel.tabStartX + panel.tabW + 5, 60);
        Assert.Equal(place, panel.scrollY);

        // Turns the wheel far beyond the end; after 60 ticks the list must rest exactly at its
        // limit.
        kit.host.turnWheel(-100);
        kit.tick(60);
        Assert.Equal(panel.scrollLimit, panel.scrollY);
        // A tap on the tab that is already open brings its list back to the top.
        kit.tap(panel.tabStartX + panel.tabW + 5, 60);
        kit.tick(60);
        Assert.Equal(0, panel.scrollY);
    }

    [Fact]
    public void A_press_that_stops_a_gliding_list_selects_nothing()
    {
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        panel.flingSpeed = 1000;
        kit.tap(100, 150);
        kit.tick(20);
        Assert.Equal(-1, panel.selected);

        (panel.selected, panel.flingSpeed) = (5, 1000);
        // Now a row is selected beforehand and the press is held for 10 ticks: neither the hold
        // nor the release may open that row's menu.
        kit.host.press(100, 150);
        kit.tick(10);
        kit.host.release();
        kit.tick(20);
        Assert.False(GameView.menu.shown);
    }

    [Fact]
    public void The_panel_closes_with_its_button_but_not_right_after_it_opened()
    {
        using KitHost kit = new();
        GamePanel panel = GameView.panel;
        GameScreen.getInstance();
        panel.openMainTabs();
        panel.show();
        kit.tap(panel.closeButton);
        Assert.True(panel.isShow);
        kit.tick(25);
        kit.tap(panel.closeButton);
        kit.tick(30);
        Assert.False(panel.isShow);

        panel.openMainTabs();
        panel.show();
        kit.tick(25);
        kit.tap(400, 150);
        kit.tick(30);
        Assert.False(panel.isShow);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(4, false)]
    public void The_chest_shows_the_bag_beside_it_or_in_a_tab(int zoom, bool fits)
    {
        using KitHost kit = new(zoom);
        GallerySamples.fill();
        // Has to be narrowed before openChest, whose result depends on whether a second panel
        // finds room.
        if (!fits) GameView.width = 300;
        var me = Char.myChar();
        // The empty first slot keeps row and slot numbers honest: the item taken out below is in
        // slot 1, not the first one found.
        me.boxItems = [null, me.bagItems[1], me.bagItems[0]];
        GameView.panel.openChest();
        GameView.panel.show();
        kit.tick(60);
        Assert.Equal(fits, GameView.panel2 != null);
        Assert.Equal(fits ? 1 : 2, GameView.panel.tabCaptions.Length);
        kit.paint();
        tapRow(kit, GameView.panel, 1);
        choose(kit, TextTable.takeOut);
        Assert.Equal(["-40 0001"], kit.sent());
        if (!fits) return;

        GamePanel beside = GameView.panel2!;
        kit.tap(beside.listX + 60, listTop + 10);
        kit.tick(12);
        kit.paint();
        choose(kit, TextTable.moveToChestOneLine);
        Assert.Equal(["-40 0300"], kit.sent());
    }

    [Fact]
    public void The_keys_lead_from_one_panel_to_the_other_and_out_of_both()
    {
        using KitHost kit = new();
        GallerySamples.fill();
        Char.myChar().boxItems = [Char.myChar().bagItems[1]];
        GameView.panel.openChest();
        GameView.panel.show();
        kit.tick(60);
        GamePanel beside = GameView.panel2!;
        kit.pressKey(HostKey.RIGHT);
        kit.pressKey(HostKey.DOWN);
        // RIGHT moved the keys to the second panel, so DOWN selects its first row and leaves the
        // chest without a selection.
        Assert.Equal((-1, 0), (GameView.panel.selected, beside.selected));
        kit.pressKey(HostKey.LEFT);
        kit.pressKey(HostKey.DOWN);
        Assert.Equal((0, 0), (GameView.panel.selected, beside.selected));
        kit.pressKey(HostKey.RIGHT);
        kit.pressKey(HostKey.F2);
        kit.tick(30);
        Assert.Equal((false, null), (GameView.panel.isShow, GameView.panel2));
    }

    [Fact]
    public void A_list_that_is_let_go_over_the_other_panel_takes_the_next_tap()
    {
        using KitHost kit = new();
        GallerySamples.fill();
        // 15 rows of 24 pixels make 360, enough for the list to scroll.
        Char.myChar().boxItems = [.. Enumerable.Repeat(Char.myChar().bagItems[1], 15)];
        GamePanel panel = GameView.panel;
        panel.openChest();
        panel.show();
        kit.tick(60);
        kit.host.press(100, 200);
        kit.tick();
        kit.host.drag(200, 180);
        kit.tick();
        kit.host.drag(400, 160);
        kit.tick();
        kit.host.release();
        kit.tick(60);
        int place = panel.scrollY;
        // Strictly between both ends, so no snapping back can change scrollY before the next
        // check.
        Assert.InRange(place, 1, panel.scrollLimit - 1);

        kit.tap(100, listTop + row);
        // The tap lies 24 pixels below the list's top: with place at 40, (40 + 24) / 24 selects
        // row 2.
        Assert.Equal(((place + row) / row, place), (panel.selected, panel.scrollY));
    }

    [Fact]
    public void A_list_lets_go_when_a_menu_opens_under_the_press()
    {
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        kit.host.press(100, 200);
        kit.tick();
        Assert.True(panel.isDragging);
        // The menu takes over while the finger is still down, so the panel has to drop its drag
        // without seeing the release itself.
        GameView.menu.startAt(KitHost.list(new Command("Yes", 0), new Command("No", 0)));
        kit.tick();
        kit.host.release();
        kit.tick();
        GameView.menu.shown = false;
        Assert.False(panel.isDragging);
        kit.tap(100, listTop + 10);
        Assert.Equal(0, panel.selected);
    }

    [Fact]
    public void A_menu_that_opens_under_a_pressed_key_opens_once()
    {
        const int mostTicks = 14;
        using KitHost kit = new();
        GamePanel panel = openBag(kit);
        for (int ticks = 0; ticks < mostTicks; ticks++)
        {
            // Taps directly, because tapRow would add 12 ticks of its own. RETURN comes 0 to 13
            // ticks after the tap, and so before, while and after the menu opens.
            kit.tap(panel.listX + 60, listTop + 5 * row + 10);
            kit.tick(ticks);
            kit.pressKey(HostKey.RETURN);
            kit.tick(60);
            // One F2 must be enough; a menu opened twice would be showing again after the next 60
            // ticks.
            if (GameView.menu.shown) kit.pressKey(HostKey.F2);
            kit.tick(60);
            Assert.False(GameView.menu.shown, $"after {ticks} ticks");
            kit.sent();
        }
    }
}
