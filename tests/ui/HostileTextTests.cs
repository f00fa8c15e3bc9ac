/*
 * Feeds awkward texts to fields, buttons, boxes, menus and speech bubbles and has them painted.
 * There are no assertions, since an exception is the failure looked for. Dialogs, menu and bubbles
 * are shown one after another, each cleared before the next so that it can't cover it or take its
 * place.
 */
namespace Vorlan.Tests.Ui;

/// <summary>Texts of servers and players may hold anything: every part of the kit shows them and goes on.</summary>
public class HostileTextTests
{
    /// <summary>
    /// Besides empty text and bare marks there are a number too large for an int, control
    /// characters, lone surrogates, loose accents, a word of 10,000 letters with nowhere to break,
    /// and 12,000 characters of repeated marks.
    /// </summary>
    public static TheoryData<string> texts => new("", " ", "|", "||||", "|7|", "|x|1|y", "<", "<3 hello", "<99999999999>x", "--", "a\r\nb\n\n\nc\t\0\u0001",
        "Ti\u0301ê\u0309ng Viê\u0323t \u0301\u0301\u0301", "😀👨‍👩‍👧 \uD800 \uDC00", "\u202Eright to left\uFFFF", new string('w', 10_000), string.Concat(Enumerable.Repeat("| <5> ", 2000)));

    [Theory]
    [MemberData(nameof(texts))]
    public void Every_part_shows_it_as_text(string text)
    {
        using KitHost kit = new();
        TextField field = new() { x = 10, y = 10, width = 100, height = 22, isFocus = true, hint = text };
        field.setText(text);
        Command button = kit.screen.command(text, 1, 200, 10);
        InfoBox box = new();
        box.addInfo(text, InfoBox.MODE_NOTICE, null, false);
        // Only stores the drawing; it runs at each kit.paint below, under whatever dialog or menu
        // is open.
        kit.screen.painter = g =>
        {
            field.paint(g);
            button.paint(g);
            new PopUp(text, 200, 200).paint(g);
            ScrollingText.paint(g, text, 10, 100, 100, 12, GameFont.tahoma7);
            box.paint(g, 250, 200, 1);
        };

        GameView.startOkDialog(text);
        InfoDialog.show(text, text, 10);
        kit.paint();
        GameView.inputDialog.show(text, button, TextField.ANY);
        kit.paint();
        GameView.endDialog();

        GameView.menu.startAt(KitHost.list(kit.screen.command(text, 1), kit.screen.command(text, 2)));
        kit.tick(5);
        kit.paint();
        // Takes the menu away at once, without the ticks that sliding out would need.
        GameView.menu.shown = false;

        SpeechBubble.startPagedBubble(text, 100, null);
        SpeechBubble.startScrollBubble(text, 100, new Npc(0, 1, 0, 0, 0, -1));
        kit.tick(2);
        kit.paint();
    }
}
