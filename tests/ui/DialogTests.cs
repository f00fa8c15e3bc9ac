/*
 * Covers the boxes that lie over a screen: message, yes/no, input, wait and info boxes, and the
 * input form. An open dialog takes taps, keys and typed text before the screen below does, and
 * each of its commands answers to one key: F1 left, Return centre, F2 right. Wait boxes end by the
 * clock, info boxes by ticks, so the tests move either the one or the other.
 */
namespace Vorlan.Tests.Ui;

public class DialogTests
{
    [Fact]
    public void An_answer_reaches_only_the_dialog()
    {
        using KitHost kit = new();
        kit.screen.center = kit.screen.command("Screen", 9, 230, 245);
        GameView.startYesNoDialog("Sure?", kit.screen.command(TextTable.yes, 1), kit.screen.command(TextTable.no, 2));
        kit.paint();
        kit.tap(GameView.currentDialog!.right!);
        Assert.Equal([2], kit.screen.actions);
        // The two commands only record their id and don't close the dialog, so it is still there
        // to take a second answer.
        kit.pressKey(HostKey.F1);
        Assert.Equal([2, 1], kit.screen.actions);
    }

    [Fact]
    public void Each_key_answers_for_its_own_command()
    {
        using KitHost kit = new();
        GameView.startOkDialog("Done");
        // An OK dialog has a centre command alone, so the keys for left and right must leave it
        // open.
        kit.pressKey(HostKey.F1);
        kit.pressKey(HostKey.F2);
        Assert.NotNull(GameView.currentDialog);
        kit.pressKey(HostKey.RETURN);
        Assert.Null(GameView.currentDialog);

        GameView.startYesNoDialog("Sure?", kit.screen.command(TextTable.yes, 1), kit.screen.command(TextTable.no, 2));
        // Here it is the other way round: with no centre command, Return does nothing.
        kit.pressKey(HostKey.RETURN);
        Assert.Empty(kit.screen.actions);
        kit.pressKey(HostKey.F2);
        Assert.Equal([2], kit.screen.actions);
    }

    [Fact]
    public void No_means_no_over_its_whole_width()
    {
        using KitHost kit = new();
        List<string> opened = new();
        // Catches links in a list, so that a tap that reaches yes by mistake is seen and no
        // browser opens.
        Host.openLink = opened.Add;
        // Offsets 1, 7 and so on up to 67 make twelve taps across the button. Each closes the
        // dialog, so every round opens a new one.
        for (int offset = 1; offset < 68; offset += 6)
        {
            GameView.startYesNoDialogWithActions("Sure?", CanvasAction.openLink, "https://vorlan.example", CanvasAction.closeDialog, null);
            Command no = GameView.currentDialog!.right!;
            kit.tap(no.x + offset, no.y + 10);
            Assert.Null(GameView.currentDialog);
        }
        Assert.Empty(opened);
    }

    /// <summary>
    /// A line takes 12 pixels and the margins 20. One line and four would need 32 and 68 but get
    /// 80, which is also what five lines come to.
    /// </summary>
    [Theory]
    [InlineData("short", 80)]
    [InlineData("1\n2\n3\n4", 80)]
    [InlineData("1\n2\n3\n4\n5", 5 * 12 + 20)]
    public void The_box_grows_from_the_fifth_line_on(string text, int height)
    {
        using KitHost kit = new();
        GameView.messageDialog.show(text, null, null, null);
        Assert.Equal(height, GameView.messageDialog.height);
    }

    [Fact]
    public void A_wait_box_gives_up_after_five_seconds()
    {
        using KitHost kit = new();
        GameView.messageDialog.showWait();
        // 4900 ms lie just inside the limit of 5000, and 200 more just beyond it. The box looks at
        // the clock in its update, hence the tick after each step.
        kit.host.skipTime(4900);
        kit.tick();
        Assert.NotNull(GameView.currentDialog);
        kit.host.skipTime(200);
        kit.tick();
        Assert.Null(GameView.currentDialog);
    }

    [Fact]
    public void The_input_dialog_takes_the_text_that_a_field_below_would_get()
    {
        using KitHost kit = new();
        // The field below has the focus and is tapped as well, yet it must stay empty while the
        // dialog is open.
        TextField below = new() { x = 10, y = 10, width = 100, height = 22, isFocus = true };
        kit.screen.updater = below.update;
        GameView.inputDialog.show("Name?", kit.screen.command(TextTable.ok, 3), TextField.ANY);
        kit.tap(10, 10);
        kit.type("Việt");
        Assert.Equal(("Việt", ""), (GameView.inputDialog.textField.text, below.text));
        kit.pressKey(HostKey.RETURN);
        Assert.Equal([3], kit.screen.actions);
    }

    [Fact]
    public void An_info_box_counts_its_ticks_and_keeps_the_waiting_look()
    {
        using KitHost kit = new();
        InfoDialog.showWait();
        // The second call replaces text and time but leaves waiting set; the third tick then
        // clears both flags together.
        InfoDialog.show("A", null, 3);
        Assert.True(InfoDialog.waiting);
        kit.tick(2);
        Assert.True(InfoDialog.shown);
        kit.tick();
        Assert.False(InfoDialog.shown || InfoDialog.waiting);
    }

    [Fact]
    public void A_very_long_wait_shows_after_a_moment()
    {
        using KitHost kit = new();
        InfoDialog.showWait();
        // 4991 is the last value at which nothing is drawn: a single update later the box appears.
        InfoDialog.timeLeft = 4991;
        kit.host.paint(InfoDialog.paint);
        Assert.True(kit.host.drawnArea().IsEmpty);
        InfoDialog.update();
        kit.host.paint(InfoDialog.paint);
        Assert.False(kit.host.drawnArea().IsEmpty);
    }

    [Fact]
    public void A_form_is_sent_when_every_field_is_filled()
    {
        using KitHost kit = new();
        var form = InputFormScreen.getInstance();
        form.showForm(2, "Who are you?");
        // 96 centres a form 320 wide on a screen of 512.
        Assert.Equal((320, 96, 110), (form.width, form.x, form.height));
        kit.tick();
        kit.type("a");
        kit.tap(form.center!);
        // The message may be wrapped, so its lines are joined again before comparing.
        Assert.Equal(TextTable.fillAllFields, string.Join(' ', GameView.messageDialog.lines));
        Assert.Empty(kit.sent());
        // The message lies over the form and would take the Tab key and the text meant for the
        // second field.
        GameView.endDialog();

        kit.pressKey(HostKey.TAB);
        kit.tick();
        kit.type("b");
        Assert.Equal(["a", "b"], form.fields.Select(f => f.text));
        kit.tap(form.center!);
        Assert.Equal("-125 02000161000162", kit.sent()[0]);
        // Sending also closes the form and goes back to the game.
        Assert.Same(GameScreen.instance, GameView.currentScreen);
    }
}
