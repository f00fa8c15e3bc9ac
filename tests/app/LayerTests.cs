/*
 * Checks that input reaches only the topmost layer. A test lays one of several layers over
 * kit.screen with open, sends keys and pointer events through kit.host and lets ticks deliver
 * them. What got through shows in two places: the screen's updater can look at GameView's key and
 * pointer state, and kit.screen.actions lists the ids of the commands performed. The ticks between
 * the events matter, since some cases depend on a press, a release and a new layer falling into
 * the same tick.
 */
using Vorlan.Play;
using Vorlan.Tests.Ui;

namespace Vorlan.Tests.App;

/// <summary>Keys and pointer belong to what lies on top.</summary>
public class LayerTests
{
    /// <summary>
    /// An unknown name opens nothing and raises no error; the test would then run on the bare
    /// screen. The names in InlineData must therefore match these cases exactly.
    /// </summary>
    private static void open(string layer, KitHost kit)
    {
        switch (layer)
        {
            case "letter":
                SpeechBubble.startScrollBubble("A letter", 1000, new Npc(0, 1, 100, 100, 0, -1) { charId = 1 });
                SpeechBubble.scrollBubble!.leftCommand = kit.screen.command("Close", 1);
                break;
            case "speech":
                SpeechBubble.startPagedBubble("One\nTwo", 1000, null);
                break;
            case "dialog":
                GameView.startYesNoDialog("Sure?", kit.screen.command("Yes", 1), kit.screen.command("No", 2));
                break;
            case "menu":
                GameView.menu.startAt(KitHost.list(kit.screen.command("One", 3), kit.screen.command("Two", 4)));
                break;
            case "add-on's question":
                AutoPlayPanel.instance.openAddOnInput(kit.screen, "Title", "hint", TextField.ANY);
                break;
            case "panel":
                GallerySamples.fill();
                // Called for its effect: the game screen has to exist before the panel opens its
                // main tabs.
                GameScreen.getInstance();
                GameView.panel.openMainTabs();
                GameView.panel.show();
                break;
            case "wait picture":
                GameView.startWaitDialog();
                break;
        }
    }

    [Theory]
    [InlineData("letter")]
    [InlineData("speech")]
    [InlineData("dialog")]
    [InlineData("menu")]
    [InlineData("add-on's question")]
    [InlineData("panel")]
    [InlineData("wait picture")]
    public void The_screen_below_sees_neither_keys_nor_pointer(string layer)
    {
        using KitHost kit = new();
        // The field has the focus, so it would take the typed text if the layer let a key through.
        TextField field = new() { x = 300, y = 20, width = 100, height = 22, isFocus = true };
        int seen = 0;
        kit.screen.updater = () =>
        {
            field.update();
            bool isAnyKey = Array.Exists(GameView.keyPressed, key => key) || Array.Exists(GameView.keyHold, key => key) || GameView.lastKeyChar != 0;
            // Counts the ticks in which the screen could see a key or a held pointer anywhere on
            // it. The count also covers the 30 ticks in which the layer opens.
            if (isAnyKey || GameView.isPointerHoldIn(0, 0, GameView.width, GameView.height)) seen++;
        };
        open(layer, kit);
        kit.tick(30);
        kit.host.press(400, 20);
        kit.tick(2);
        kit.host.drag(420, 60);
        kit.tick(2);
        foreach (int key in new[] { 'x', '7', HostKey.TAB, HostKey.LEFT })
        {
            kit.host.keyDown(key);
            kit.tick(2);
        }
        kit.type("lost");
        Assert.Equal((0, ""), (seen, field.text));
    }

    [Fact]
    public void What_was_pressed_before_a_question_came_does_not_answer_it()
    {
        using KitHost kit = new();
        open("dialog", kit);
        // The dialog is opened once only to learn where its Yes button lies, then closed again.
        Command yes = GameView.currentDialog!.left!;
        GameView.endDialog();
        kit.host.press(yes.x + 10, yes.y + 10);
        kit.host.keyDown(HostKey.F1);
        // The press and F1 came with no tick in between, before this dialog was there. The release
        // over Yes must not complete them into an answer.
        open("dialog", kit);
        kit.tick();
        kit.host.release();
        kit.tick(2);
        Assert.Empty(kit.screen.actions);

        kit.host.press(yes.x + 10, yes.y + 10);
        kit.tick();
        // Now the press has been through a tick with the first dialog, and a second one takes its
        // place before the release. A press belongs to the dialog it began on.
        open("dialog", kit);
        kit.host.release();
        kit.tick(2);
        Assert.Empty(kit.screen.actions);
        // A whole tap still answers, which shows that the dialog was not simply deaf in the rounds
        // before.
        kit.tap(yes.x + 10, yes.y + 10);
        Assert.Equal([1], kit.screen.actions);
    }

    [Fact]
    public void A_players_request_waits_below_an_open_panel()
    {
        using KitHost kit = new();
        open("panel", kit);
        kit.tick(30);
        var game = GameScreen.getInstance();
        game.showPrompt("Trade?", kit.screen.command("Yes", 1), kit.screen.command("No", 2));
        PromptBar request = game.promptBar!;
        request.update();
        kit.pressKey('y');
        Assert.True(GameView.panel.isShow);
        // The tap lands on the request's Yes button, but the open panel takes it: the panel closes
        // and the request stays unanswered.
        kit.tap(request.leftCommand);
        kit.tick(40);
        Assert.Empty(kit.screen.actions);
        Assert.False(GameView.panel.isShow);
    }

    [Fact]
    public void A_tap_shorter_than_a_tick_chooses_as_well()
    {
        using KitHost kit = new();
        open("menu", kit);
        kit.tick(30);
        // Press and release arrive with no tick in between, so the menu finds no held pointer when
        // it is updated. The spot lies on the second entry, whose id is 4.
        kit.host.tap(GameView.menu.x + 90, GameView.menu.y + 30);
        kit.tick(60);
        Assert.Equal([4], kit.screen.actions);

        open("panel", kit);
        GameView.panel.openChest();
        GamePanel bag = GameView.panel2!;
        kit.tick(30);
        kit.host.tap(bag.listX + 60, bag.listY + 10);
        kit.tick();
        Assert.Equal(0, bag.selected);
    }

    [Fact]
    public void A_tap_on_the_panels_question_selects_nothing_beside_it()
    {
        using KitHost kit = new();
        open("panel", kit);
        GamePanel panel = GameView.panel;
        panel.openChest();
        GamePanel beside = GameView.panel2!;
        kit.tick(30);
        beside.openBuyManyInput();
        kit.tick();
        kit.type("12");
        // Sweeps the whole width just above the question's text field, across both panels. Neither
        // may select a row, no menu may open, and the typed 12 has to stay.
        for (int x = 10; x < GameView.width; x += 20) kit.tap(x, beside.chatBox!.textField.y - 10);
        kit.tick(20);
        Assert.Equal((-1, -1, false), (panel.selected, beside.selected, GameView.menu.shown));
        Assert.Equal("12", beside.chatBox!.textField.text);
    }
}
