/*
 * Drives a scrolling list, and the running text, through the same pointer input and frames as a
 * player would cause. The helper list wires the Scroll into the empty screen, so that each
 * kit.tick handles its input first and its movement second. Tests then press, drag, release or
 * turn the wheel, and read scrollY, selected and speed. The input calls only set the state of the
 * pointer or wheel; the list sees it at the next tick.
 */
namespace Vorlan.Tests.Ui;

public class ScrollTests
{
    /// <summary>
    /// Rows are 20 high in a box from 50 to 150 both ways, so 10 rows overfill it and 2 leave it
    /// partly empty.
    /// </summary>
    private static Scroll list(KitHost kit, int rows)
    {
        Scroll scroll = new();
        scroll.setStyle(rows, 20, 50, 50, 100, 100, true, 1);
        kit.screen.updater = () => { scroll.updateKey(); scroll.updateScroll(); };
        return scroll;
    }

    /// <summary>
    /// The row is (y - 50) / 20 rounded down: 149 gives 4. With two rows, 120 gives 3, which
    /// doesn't exist, so the selection becomes -1.
    /// </summary>
    [Theory]
    [InlineData(10, 55, 0)]
    [InlineData(10, 149, 4)]
    [InlineData(2, 89, 1)]
    [InlineData(2, 120, -1)]
    public void A_tap_selects_the_row_under_it(int rows, int y, int selected)
    {
        using KitHost kit = new();
        Scroll scroll = list(kit, rows);
        kit.tap(60, y);
        Assert.Equal(selected, scroll.selected);
    }

    [Fact]
    public void A_list_pulled_past_its_end_follows_slowly_and_comes_back()
    {
        using KitHost kit = new();
        Scroll scroll = list(kit, 10);
        kit.host.press(60, 60);
        kit.tick();
        kit.host.drag(60, 70);
        kit.tick();
        kit.host.drag(60, 110);
        kit.tick();
        // The finger went 50 down from where it was pressed, but the list followed by 30, since it
        // was already at its start.
        Assert.Equal(-30, scroll.scrollY);
        kit.host.release();
        kit.tick(30);
        Assert.Equal((0, -1), (scroll.scrollY, scroll.selected));
    }

    [Fact]
    public void A_press_that_began_beside_the_list_neither_moves_it_nor_selects()
    {
        using KitHost kit = new();
        Scroll scroll = list(kit, 10);
        // The press at y = 40 is above the box, which begins at 50. The later drags lie inside it
        // and must still be ignored until the release.
        kit.host.press(60, 40);
        kit.tick();
        foreach (int y in new[] { 60, 140, 120 })
        {
            kit.host.drag(60, y);
            kit.tick();
        }
        kit.host.release();
        kit.tick();
        Assert.Equal((0, 0), (scroll.scrollY, scroll.selected));
    }

    [Fact]
    public void A_flick_runs_on_for_22_ticks()
    {
        using KitHost kit = new();
        // With 1000 rows the end of the list is too far off to stop the run.
        Scroll scroll = list(kit, 1000);
        kit.host.press(60, 140);
        kit.tick();
        foreach (int y in new[] { 120, 100, 80 })
        {
            kit.host.drag(60, y);
            kit.tick();
        }
        kit.host.drag(60, 60);
        // No tick lies between the last drag and the release, so the list meets both in the same
        // tick.
        kit.host.release();
        int ticks = 0;
        do kit.tick(); while (scroll.speed != 0 && ++ticks < 100);
        // The tick that brings the speed to 0 leaves the loop before it is counted, so 1 is added.
        // The limit of 100 keeps a list that never stops from hanging the test.
        Assert.Equal(22, ticks + 1);
    }

    [Fact]
    public void The_wheel_moves_the_list_under_the_mouse()
    {
        using KitHost kit = new();
        Scroll scroll = list(kit, 10);
        kit.host.drag(60, 60);
        kit.tick();
        kit.host.turnWheel(-1);
        kit.tick(30);
        // One notch moves two rows, 2 * 20. The 30 ticks let the movement come to rest before it
        // is read.
        Assert.Equal(40, scroll.scrollY);
        // x = 300 is right of the box, so this notch must change nothing.
        kit.host.drag(300, 60);
        kit.host.turnWheel(-1);
        kit.tick(30);
        Assert.Equal(40, scroll.scrollY);
    }

    [Fact]
    public void A_long_press_selects_until_the_finger_moves()
    {
        using KitHost kit = new();
        Scroll scroll = list(kit, 10);
        kit.host.press(60, 75);
        kit.tick(8);
        // The row is selected while the finger is still down, after 8 ticks; a move of 3 is enough
        // to take it back.
        Assert.Equal(1, scroll.selected);
        kit.host.drag(60, 78);
        kit.tick();
        Assert.Equal(-1, scroll.selected);
    }

    [Fact]
    public void Two_running_texts_do_not_disturb_each_other()
    {
        using KitHost kit = new();
        string text = new('w', 15);
        kit.screen.painter = g =>
        {
            ScrollingText.paint(g, text, 10, 10, 100, 12, GameFont.tahoma7);
            ScrollingText.paint(g, "another " + text, 10, 40, 100, 12, GameFont.tahoma7);
        };
        for (int i = 0; i < 60; i++) kit.paint();
        // offset and isReturning are static, so both calls in a frame meet the same state. The
        // numbers hold only if the second text neither moves nor resets what the first has
        // reached.
        Assert.Equal((10, false), (ScrollingText.offset, ScrollingText.isReturning));
        for (int i = 0; i < ScrollingText.textWidth - 10; i++) kit.paint();
        Assert.Equal((-70, true), (ScrollingText.offset, ScrollingText.isReturning));
    }
}
