/*
 * Checks where a map label is placed, when a tapped one performs its command and when one with
 * questGated shows. Labels are updated by hand, without ticks of the kit, so one call of update is
 * one tick.
 */
namespace Vorlan.Tests.Ui;

public class PopUpTests
{
    /// <summary>
    /// The middle lies 4 right of the anchor: 209 + 70 / 2 = 244 for 240. Anchors 10 and 470 would
    /// give x = -21 and 439, so they are pushed in to 44 and 378.
    /// </summary>
    [Theory]
    [InlineData("Exit", 240, 209, 52, 70, 30)]
    [InlineData("Exit", 10, 44, 52, 70, 30)]
    [InlineData("Exit", 470, 378, 52, 70, 30)]
    [InlineData("Grandmother's old back yard", 240, 189, 40, 110, 40)]
    public void A_label_stands_over_its_point_and_inside_the_map(string text, int anchorX, int x, int y, int w, int h)
    {
        using KitHost kit = new();
        MapTiles.mapWidth = 20;
        PopUp label = new(text, anchorX, 82);
        Assert.Equal((x, y, w, h), (label.x, label.y, label.w, label.h));
    }

    [Fact]
    public void A_tapped_label_is_performed_ten_ticks_later()
    {
        using KitHost kit = new();
        PopUp label = new("Exit", 240, 82) { command = kit.screen.command("", 4), pressTicks = 10 };
        for (int i = 0; i < 9; i++) label.update();
        Assert.Empty(kit.screen.actions);
        label.update();
        // One update more than needed shows that the command isn't performed twice.
        label.update();
        Assert.Equal([4], kit.screen.actions);
    }

    [Fact]
    public void The_name_of_an_exit_waits_for_the_first_task()
    {
        using KitHost kit = new();
        PopUp label = new("Exit", 240, 82) { questGated = true, isVisible = false };
        // Counting from 1 makes 49 updates; the fiftieth shows the label.
        for (int i = 1; i < 50; i++) label.update();
        Assert.False(label.isVisible);
        label.update();
        Assert.True(label.isVisible);

        Char.myChar().currentTask = new QuestTask(0, 2, "", "", ["a", "b", "c"], [1, 1, 1], 0, ["", "", ""]);
        label.update();
        Assert.False(label.isVisible);
        Char.myChar().currentTask!.stepIndex = 1;
        label.update();
        Assert.True(label.isVisible);
    }
}
