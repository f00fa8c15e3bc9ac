/*
 * Drives the row of commands at the foot of the game through taps, drags and keys, and reads from
 * kit.screen.actions which commands were performed. Most tests go through open, which starts the
 * menu and waits until it has slid in, because input during the slide is ignored. A choice is
 * performed only after the row has slid out again, so tests wait another slide before they look at
 * the actions. Entry ids start at 1 while selected starts at 0, so index 1 performs action 2.
 */
namespace Vorlan.Tests.Ui;

public class CommandMenuTests
{
    /// <summary>
    /// Ticks that are enough for the row to slide fully in or out; open checks this with isMoving.
    /// </summary>
    private const int slide = 40;

    private static CommandMenu open(KitHost kit, int count)
    {
        GameView.menu.startAt(KitHost.list(Enumerable.Range(1, count).Select(i => kit.screen.command("Entry " + i, i))));
        kit.tick(slide);
        Assert.False(GameView.menu.isMoving());
        return GameView.menu;
    }

    [Fact]
    public void A_tapped_entry_is_shown_then_the_row_slides_away_and_it_is_performed()
    {
        using KitHost kit = new();
        CommandMenu menu = open(kit, 3);
        // Entries are 60 pixels wide, so 90 is the middle of the second one.
        kit.tap(menu.x + 90, menu.y + 30);
        Assert.Equal(1, menu.selected);
        // The chosen entry stays lit for nine ticks, and the tenth starts the closing.
        kit.tick(9);
        Assert.False(menu.closing);
        kit.tick();
        Assert.True(menu.closing);
        kit.tick(slide);
        Assert.Equal([2], kit.screen.actions);
        Assert.False(menu.shown);

        // Closing a menu that has already gone must not perform the choice a second time.
        menu.close();
        Assert.Single(kit.screen.actions);
    }

    [Fact]
    public void Arrows_go_round_and_Return_chooses()
    {
        using KitHost kit = new();
        CommandMenu menu = open(kit, 3);
        // From the start, left wraps round to the last entry, 2; two steps right then pass 0 and
        // reach 1.
        kit.pressKey(HostKey.LEFT);
        Assert.Equal(2, menu.selected);
        kit.pressKey(HostKey.RIGHT);
        kit.pressKey(HostKey.RIGHT);
        Assert.Equal(1, menu.selected);
        kit.pressKey(HostKey.RETURN);
        kit.tick(slide);
        Assert.Equal([2], kit.screen.actions);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Return_for_a_line_that_is_being_typed_chooses_nothing(bool taps)
    {
        using KitHost kit = new();
        var line = ChatInputBox.getInstance();
        kit.screen.updater = line.update;
        line.startChat(kit.screen, "");
        kit.tick();
        kit.type("half a li");
        if (taps) kit.tap(10, 10);
        // Five seconds pass, so the refusal can't depend on the typing being recent.
        kit.host.skipTime(5000);
        CommandMenu menu = open(kit, 3);
        kit.pressKey(HostKey.RETURN);
        kit.tick(slide);
        Assert.True(menu.shown);
        // Right lands on the first entry, id 1, so the first entry was not the marked one before;
        // only now does Return have something to choose.
        kit.pressKey(HostKey.RIGHT);
        kit.pressKey(HostKey.RETURN);
        kit.tick(slide);
        Assert.Equal([1], kit.screen.actions);
    }

    [Fact]
    public void What_is_pressed_while_the_row_slides_chooses_nothing()
    {
        using KitHost kit = new();
        // Skips open on purpose, since that would wait for the slide to end. The pointer goes down
        // during the slide and comes up after it, and even this late release must not choose.
        GameView.menu.startAt(KitHost.list(kit.screen.command("Sell", 1), kit.screen.command("Throw away", 2)));
        kit.pressKey(HostKey.RETURN);
        kit.host.press(GameView.menu.x + 90, GameView.menu.y + 30);
        kit.tick(slide);
        kit.host.release();
        kit.tick(slide);
        Assert.True(GameView.menu.shown);
        Assert.Equal(0, GameView.menu.selected);
    }

    [Fact]
    public void A_tap_beside_the_row_closes_it_unless_it_must_be_answered()
    {
        using KitHost kit = new();
        CommandMenu menu = open(kit, 2);
        // A marked menu has to be answered, so a tap outside leaves it open; unmarked, the same
        // tap closes it without performing anything.
        menu.marked = true;
        kit.tap(10, 10);
        kit.tick(slide);
        Assert.True(menu.shown);
        menu.marked = false;
        kit.tap(10, 10);
        kit.tick(slide);
        Assert.False(menu.shown);
        Assert.Empty(kit.screen.actions);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_who_has_called_a_dragon_must_answer_it(bool isCaller)
    {
        using KitHost kit = new();
        var game = GameScreen.getInstance();
        game.startSpecialMode(isCaller);
        game.flashPending = false;
        // The menu is not marked here, so it is the special mode alone that holds it open for the
        // caller.
        CommandMenu menu = open(kit, 2);
        kit.tap(10, 10);
        kit.tick(slide);
        Assert.Equal(isCaller, menu.shown);
    }

    [Fact]
    public void A_long_row_follows_the_pointer_springs_back_and_ignores_taps_beyond_its_end()
    {
        using KitHost kit = new();
        CommandMenu menu = open(kit, 12);
        // Twelve entries of 60 pixels make 720, of which 512 fit on the screen: the row can scroll
        // by 208.
        Assert.Equal(12 * 60 - 512, menu.row.limitX);
        int y = menu.y + 30;
        kit.host.press(200, y);
        kit.tick();
        kit.host.drag(300, y);
        kit.tick();
        kit.host.drag(400, y);
        kit.tick();
        // The pointer went 200 pixels to the right, but past its end the row gives way by only
        // 150.
        Assert.Equal(-150, menu.row.scrollX);
        kit.host.release();
        kit.tick();
        Assert.Equal(-1, menu.selected);
        // The row is still springing back, so 20 lies in the gap before the first entry: the tap
        // neither chooses nor closes.
        kit.tap(20, y);
        Assert.Equal(-1, menu.selected);
        kit.tick(slide);
        Assert.Equal(0, menu.row.scrollX);
        Assert.True(menu.shown);
    }

    /// <summary>
    /// Captions break at line ends and at the width of an entry; whatever goes beyond the fourth
    /// line is dropped.
    /// </summary>
    [Theory]
    [InlineData("Go to", 1)]
    [InlineData("Buy with\n25k\ngold", 3)]
    [InlineData("1\n2\n3\n4", 4)]
    [InlineData("1\n2\n3\n4\n5\n6", 4)]
    [InlineData("Take all of them home with you before it rains again", 4)]
    public void A_caption_has_four_lines_at_most(string caption, int lines)
    {
        using KitHost kit = new();
        GameView.menu.startAt(KitHost.list(new Command(caption, 0)));
        Assert.Equal(lines, GameView.menu.commands.items[0].captionLines!.Length);
    }

    [Fact]
    public void Talking_to_somebody_needs_no_menu()
    {
        using KitHost kit = new();
        // A lone talk command is performed inside startAt, so no tick is needed, and the waiting
        // box takes the place of the menu.
        GameView.menu.startAt(KitHost.list(kit.screen.command(TextTable.talk, 5)));
        Assert.Equal([5], kit.screen.actions);
        Assert.False(GameView.menu.shown);
        Assert.True(InfoDialog.waiting);
    }
}
