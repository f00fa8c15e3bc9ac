/*
 * Checks text entry from raw keys to the finished line, for a single TextField and for the chat
 * box around one. The helper focused puts a field on the empty screen and taps it, because typed
 * text goes to the field that has the focus. Typing through KitHost ends with a tick, while
 * field.keyPressed and the calls on Host act without one, which lets a test send several keys
 * within one tick. The clipboard and the Control key are static members of Host, and tests set
 * them before they paste. The chat box reports to the empty screen, which notes sent lines and
 * cancels.
 */
namespace Vorlan.Tests.Ui;

public class TextFieldTests
{
    /// <summary>
    /// The tap at (60, 60) lies inside the field, which spans 50 to 150 across and 50 to 72 down.
    /// Without the updater the field would not see it.
    /// </summary>
    private static TextField focused(KitHost kit, int inputType = TextField.ANY)
    {
        TextField field = new() { x = 50, y = 50, width = 100, height = 22 };
        field.setInputType(inputType);
        kit.screen.updater = field.update;
        kit.screen.painter = field.paint;
        kit.tap(60, 60);
        Assert.True(field.isFocus);
        return field;
    }

    /// <summary>
    /// Control characters are dropped, and a letter followed by a combining accent becomes a single
    /// character. The narrower kinds leave out what they don't allow and keep the rest: "12a-3"
    /// gives "123".
    /// </summary>
    [Theory]
    [InlineData(TextField.ANY, "Bà Tám, 3 @ĐẬU 😀", "Bà Tám, 3 @ĐẬU 😀")]
    [InlineData(TextField.ANY, "a\nb\tc\0", "abc")]
    [InlineData(TextField.ANY, "tiê\u0301ng Viê\u0323t", "tiếng Việt")]
    [InlineData(TextField.NUMERIC, "12a-3", "123")]
    [InlineData(TextField.ALPHANUMERIC, "aZ 9é", "aZ9")]
    [InlineData(TextField.PASSWORD, "aZ 9é", "aZ9")]
    public void A_field_takes_what_its_kind_allows(int inputType, string typed, string text)
    {
        using KitHost kit = new();
        TextField field = focused(kit, inputType);
        kit.type(typed);
        Assert.Equal(text, field.text);
        // A password is stored as typed but shown as one star for each character.
        Assert.Equal(inputType == TextField.PASSWORD ? "***" : text, field.shownText);
    }

    [Fact]
    public void Backspace_removes_whole_characters()
    {
        using KitHost kit = new();
        TextField field = focused(kit);
        kit.type("ab😀");
        // The smiley takes two chars in a string; removing one would leave half a character
        // behind.
        field.keyPressed(-8);
        Assert.Equal("ab", field.text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_input_program_corrects_a_word_in_one_tick(bool pastes)
    {
        using KitHost kit = new();
        ChatInputBox box = new();
        kit.screen.updater = () => { box.update(); box.updateKey(); };
        box.startChat(kit.screen, "");
        kit.tick();
        kit.type("duong");
        Host.readClipboard = () => "ương";
        // Four backspaces leave "d" of "duong", and the new ending makes "dương". Host is called
        // directly because kit.pressKey would put ticks between the keys, and their order within a
        // single tick is what matters here.
        for (int i = 0; i < 4; i++) Host.changeKey(HostKey.BACKSPACE, down: true, shift: false);
        Host.controlHeld = pastes;
        if (pastes) Host.changeKey('v', down: true, shift: false);
        else Host.typeText("ương");
        // Control must be let go first, or the letters typed next could be taken for shortcuts.
        Host.controlHeld = false;
        kit.type(" xa");
        Assert.Equal("dương xa", box.textField.text);
    }

    [Fact]
    public void Pasting_keeps_to_one_line_and_to_the_room()
    {
        using KitHost kit = new();
        TextField field = focused(kit);
        field.maxLength = 8;
        kit.type("x");
        Host.readClipboard = () => "one\r\ntwo";
        Host.controlHeld = true;
        field.keyPressed('v');
        // The line break is dropped with nothing in its place: "x" and "onetwo" make 7 characters
        // of the 8 allowed.
        Assert.Equal("xonetwo", field.text);
        field.keyPressed('v');
        Assert.Equal("xonetwov", field.text);
        field.clearAll();
        field.keyPressed('c');
        Assert.Equal("", field.text);
    }

    [Fact]
    public void The_text_moves_so_that_the_caret_stays_in_view()
    {
        using KitHost kit = new();
        TextField field = focused(kit);
        kit.type(new string('w', 40));
        // The caret stands at the end of the text, which is pinned 12 before the right edge, at 88
        // of 100. scrollX is therefore negative for a text this wide.
        Assert.Equal(field.width - 12, field.scrollX + GameFont.tahoma8b.getWidth(field.text));
        kit.paint();
        // The sum above would hold even if painting ignored scrollX, so a pixel near the right end
        // is read too.
        Assert.Equal(0x7A1125, kit.host.pixel(field.x + field.width - 21, field.y + 6));
    }

    [Fact]
    public void A_tap_on_the_cross_empties_the_field_and_one_elsewhere_leaves_it()
    {
        using KitHost kit = new();
        TextField field = focused(kit);
        kit.type("text");
        kit.tap(field.x + field.width - 10, 60);
        // The cross empties the field but leaves the focus, so the player can type on.
        Assert.Equal(("", true), (field.text, field.isFocus));
        kit.tap(300, 200);
        kit.type("lost");
        Assert.Equal("", field.text);
    }

    [Fact]
    public void A_field_that_was_left_takes_no_keys_when_the_ticks_begin_anew()
    {
        using KitHost kit = new();
        TextField field = focused(kit);
        Assert.Equal(field, TextField.activeField);
        kit.screen.updater = null;
        // No tick runs after this: a field that has stopped being updated must not seem active
        // just because the tick number fell back to 0.
        GameView.gameTick = 0;
        Assert.Null(TextField.activeField);
    }

    [Fact]
    public void The_chat_box_hands_over_one_line_a_second()
    {
        using KitHost kit = new();
        ChatInputBox box = new();
        box.place();
        kit.screen.updater = () => { box.update(); box.updateKey(); };
        kit.screen.painter = box.paint;
        box.startChat(kit.screen, "");
        kit.tick();
        kit.type("Xin chào!");
        kit.paint();
        kit.pressKey(HostKey.RETURN);
        kit.type("again");
        kit.pressKey(HostKey.RETURN);
        // The second Return comes within the same second, so "again" is held back and stays in the
        // box.
        Assert.Equal(["Xin chào!"], kit.screen.typed);
        Assert.Equal("again", box.textField.text);
        kit.host.skipTime(1000);
        kit.tap(box.left);
        Assert.Equal(["Xin chào!", "again"], kit.screen.typed);

        Assert.Equal(TextTable.close, box.right.caption);
        kit.type("x");
        kit.pressKey(HostKey.BACKSPACE);
        // The first backspace takes the last letter and the box stays open. Only the next one, on
        // an empty field, closes it and reports a cancel.
        Assert.Equal(("", TextTable.close, true), (box.textField.text, box.right.caption, box.shown));
        kit.pressKey(HostKey.BACKSPACE);
        Assert.Equal((1, false), (kit.screen.cancelled, box.shown));
    }

    [Fact]
    public void Letting_go_of_Return_sends_nothing()
    {
        using KitHost kit = new();
        ChatInputBox box = new();
        kit.screen.updater = box.update;
        box.startChat(kit.screen, "");
        kit.tick();
        kit.type("half a line");
        GameView.startOkDialog("A notice");
        kit.tick();
        // The press of Return closes the dialog, and its release then reaches the chat box, which
        // must not take it as an order to send.
        kit.pressKey(HostKey.RETURN);
        kit.tick();
        Assert.Null(GameView.currentDialog);
        Assert.Empty(kit.screen.typed);
    }
}
