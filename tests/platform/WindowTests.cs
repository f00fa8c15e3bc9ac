/*
 * Runs an SdlWindow on SDL's dummy driver and checks what it draws and how it passes input on.
 * Tests queue SDL events with send, readInput carries them into Host, and Host.endFrame moves on
 * to the next frame. Drawing goes through host.g into the window's picture, which drawPicture
 * brings to the size of the window. xUnit makes a new object for each test, so each has its own
 * host and window.
 */
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Vorlan.Tests.Platform;

/// <summary>The real window, on the library's driver that shows nothing.</summary>
public sealed unsafe class WindowTests : IDisposable
{
    /// <summary>
    /// Made before the constructor's body runs, so the client's state is ready when the window
    /// opens.
    /// </summary>
    private readonly TestHost host = new();
    private readonly SdlWindow window;

    public WindowTests()
    {
        // SDL reads the hint when its video part starts, so it has to be set before the window is
        // made.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        window = new SdlWindow("test", 1024, 600);
        // Replaces the offscreen renderer that TestHost has set. From here on host.g draws for the
        // window, and the host's own pixel methods don't see it.
        Host.renderer = window.picture;
    }

    public void Dispose()
    {
        // The window goes first, in reverse order of making. The host still holds its own renderer
        // and disposes that.
        window.Dispose();
        host.Dispose();
    }

    /// <summary>
    /// SDL copies the event into its queue, so the address needs to be valid only during the call.
    /// Memory that the event points to is not copied.
    /// </summary>
    private static void send(SDL_Event e) => SDL_PushEvent(&e);

    /// <summary>
    /// SDL_Event is a union: the type inside the key part is also the type of the whole event.
    /// </summary>
    private static SDL_Event key(SDL_Keycode key, bool down, SDL_Keymod mod = 0) => new()
    {
        key = new() { type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP, key = key, down = down, mod = mod },
    };

    private static SDL_Event button(float x, float y, bool down) => new()
    {
        button = new() { type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = x, y = y, down = down },
    };

    /// <summary>
    /// Reads back the window's surface, not the picture, so scaling and borders are included.
    /// </summary>
    private Texture show(Action<Graphics> paint)
    {
        paint(host.g);
        window.drawPicture();
        return window.renderer.readPicture();
    }

    /// <summary>
    /// A picture of 1024 x 600 keeps its proportions and takes the smaller of the two scales. In
    /// 1536 x 1000 that is 1.5, which makes it 900 high and leaves 50 above and below.
    /// </summary>
    [Theory]
    [InlineData(1024, 600, 0, 0, 1)]
    [InlineData(2048, 1200, 0, 0, 2)]
    [InlineData(1536, 1000, 0, 50, 1.5)]
    [InlineData(1400, 600, 188, 0, 1)]
    [InlineData(512, 300, 0, 0, 0.5)]
    public void A_picture_of_another_size_is_scaled_whole_and_so_is_the_pointer(int width, int height, int left, int top, double scale)
    {
        window.resize(width, height);
        var picture = show(g =>
        {
            g.reset();
            g.setColor(0xFF0000);
            // At zoom 2 this covers the whole picture of 1024 x 600.
            g.fillRect(0, 0, 512, 300);
            g.setColor(0x00FF00);
            g.fillRect(100, 50, 20, 20);
        });
        Assert.Equal((width, height), (picture.width, picture.height));
        Assert.Equal(0xFFFF0000, picture.pixelAt(left, top));
        Assert.Equal(0xFFFF0000, picture.pixelAt(width - left - 1, height - top - 1));
        // The green square spans 200 to 239 across and 100 to 139 down. Its middle keeps clear of
        // edges that scaling may blend.
        Assert.Equal(0xFF00FF00, picture.pixelAt((int)(left + 220 * scale), (int)(top + 120 * scale)));
        if (left > 0) Assert.Equal(0xFF000000, picture.pixelAt(left - 1, top));

        send(button((float)(left + 220 * scale), (float)(top + 120 * scale), down: true));
        window.readInput();
        // The pointer is turned back into picture pixels, so it is 220, 120 at each size of the
        // window.
        Assert.Equal((220, 120, true), (Host.pointerX, Host.pointerY, Host.pointerPressed));
    }

    [Fact]
    public void A_picture_is_drawn_again_when_it_has_changed_or_the_window_has_lost_it()
    {
        // Tells whether drawPicture had anything to do. Input is read first, so that an exposure
        // in the queue is known before the decision.
        bool isDrawn(int rgb)
        {
            window.readInput();
            host.g.setColor(rgb);
            host.g.fillRect(0, 0, 512, 300);
            return window.drawPicture();
        }

        // Only gives the next call a picture to compare with, so its result doesn't matter.
        isDrawn(0xFF0000);
        Assert.False(isDrawn(0xFF0000));
        Assert.True(isDrawn(0x00FF00));
        send(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED } });
        // The picture is the same as before. Only the exposure asks for it again, as the resize
        // does below.
        Assert.True(isDrawn(0x00FF00));
        window.resize(2048, 1200);
        Assert.True(isDrawn(0x00FF00));
        Assert.Equal(0xFF00FF00, window.renderer.readPicture().pixelAt(2047, 1199));
        Assert.False(isDrawn(0x00FF00));
    }

    /// <summary>The system then keeps the thread and only tells when to paint.</summary>
    [Fact]
    public void Frames_go_on_while_the_player_holds_the_title_bar()
    {
        int frames = 0;
        SdlWindow.held = () => frames++;
        send(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED } });
        send(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, data1 = 1 } });
        // The events differ only in data1, and just one of them may run a frame. Nothing calls
        // readInput here, so held has to be called while the event is being pushed.
        Assert.Equal(1, frames);
    }

    [Fact]
    public void Two_clicks_in_one_slow_frame_stay_two()
    {
        // All five changes wait in the queue before a single readInput. Kept as one state, they
        // would melt into one press.
        foreach (bool down in new[] { true, false, true, false }) send(button(9, 9, down));
        send(button(50, 9, down: true));
        window.readInput();
        for (int i = 0; i < 2; i++)
        {
            // Each frame brings one whole click, and the next waits for endFrame. The pointer
            // stays at 9 until the third press has its turn.
            Assert.Equal((true, true, false, 9), (Host.pointerPressed, Host.pointerReleased, Host.pointerHeld, (int)Host.pointerX));
            Host.endFrame();
        }
        Assert.Equal((true, false, true, 50), (Host.pointerPressed, Host.pointerReleased, Host.pointerHeld, (int)Host.pointerX));
    }

    /// <summary>Every pixel column of the picture keeps its own colour somewhere, and mixes only with its neighbour.</summary>
    [Fact]
    public void Enlarged_pictures_stay_sharp()
    {
        var scaler = new PictureScaler(2, 2, 3, 3);
        uint[] target = new uint[9];
        // The middle column lies half on black and half on white: 255 / 2 cut to 127 is 0x7F. The
        // 2 and 3 after the arrays are the lengths of their rows.
        scaler.scale([0x000000, 0xFFFFFF, 0x000000, 0xFFFFFF], 2, target, 3);
        Assert.Equal([0x000000, 0x7F7F7F, 0xFFFFFF], target[..3]);
        Assert.Equal(target[..3], target[6..]);
    }

    [Fact]
    public void Input_arrives_in_its_order()
    {
        send(key(SDL_Keycode.SDLK_A, down: true, SDL_Keymod.SDL_KMOD_LSHIFT));
        send(key(SDL_Keycode.SDLK_LEFT, down: true));
        send(key(SDL_Keycode.SDLK_ESCAPE, down: true));
        send(key(SDL_Keycode.SDLK_A, down: false));
        send(new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = -1 } });
        byte[] text = Encoding.UTF8.GetBytes("Việt\0");
        fixed (byte* bytes = text)
        {
            // The queue keeps only the pointer, so readInput must run while the array is pinned.
            // SDL's text ends with a zero byte, hence the "\0" above.
            send(new SDL_Event { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = bytes } });
            window.readInput();
        }
        // The letter stays small and shift comes beside it. Escape leaves no entry, and typed text
        // is an entry with key 0.
        Assert.Equal([('a', true, true), (HostKey.LEFT, true, false), ('a', false, false), (0, false, false)], Host.keyEvents.Select(e => (e.key, e.pressed, e.shift)));
        Assert.Equal((-1, "Việt"), (Host.wheelDelta, Host.keyEvents[^1].text));

        send(button(5, 5, down: true));
        send(new SDL_Event { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
        window.readInput();
        // No button-up event was sent: losing the focus must let go of the pointer by itself, or
        // it would stay held.
        Assert.Equal((true, true, false), (Host.focusLost, Host.pointerReleased, Host.pointerHeld));
        bool isClosed = false;
        window.closing = () => isClosed = true;
        send(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
        window.readInput();
        Assert.True(isClosed);
    }

    [Fact]
    public void The_main_row_stands_for_digits_in_every_layout()
    {
        // On such a layout the key for 1 yields a letter as its key code. The scancode names the
        // place on the keyboard and decides here.
        var typesLetter = key((SDL_Keycode)'ă', down: true);
        typesLetter.key.scancode = SDL_Scancode.SDL_SCANCODE_1;
        send(typesLetter);
        typesLetter.key.scancode = SDL_Scancode.SDL_SCANCODE_0;
        send(typesLetter);
        window.readInput();
        Assert.Equal(['1', '0'], Host.keyEvents.Select(e => e.key));
    }

    /// <summary>
    /// Passes the keys that reach the screen on to the field under test.
    /// </summary>
    private sealed class FieldScreen(TextField field) : Screen
    {
        public override void keyPress(int key) => field.keyPressed(key);
    }

    [Fact]
    public void A_short_press_pastes_and_a_held_one_deletes_on_and_on()
    {
        var field = new TextField { isFocus = true };
        field.update();
        GameView.currentScreen = new FieldScreen(field);
        Host.readClipboard = () => "pasted";
        send(key(SDL_Keycode.SDLK_LCTRL, down: true, SDL_Keymod.SDL_KMOD_LCTRL));
        send(key(SDL_Keycode.SDLK_V, down: true, SDL_Keymod.SDL_KMOD_LCTRL));
        // Ctrl is up again before the frame is handled, yet V must still paste. The order of
        // events counts, not the state at the end.
        send(key(SDL_Keycode.SDLK_LCTRL, down: false));
        handleFrame();
        Assert.Equal(("pasted", false), (field.text, Host.controlHeld));

        window.takeText(new System.Drawing.Rectangle(0, 0, 100, 20));
        var held = key(SDL_Keycode.SDLK_BACKSPACE, down: true);
        for (int i = 0; i < 3; i++)
        {
            send(held);
            handleFrame();
            field.update();
            // The first event is a fresh press and the next two are repeats. Each takes one
            // letter, so "pasted" shrinks to "pas".
            held.key.repeat = true;
        }
        Assert.Equal("pas", field.text);

        // A held key ends with the text: an empty line would close.
        field.setText("p");
        send(held);
        // Both repeats fall into one frame: the first removes the "p", and the second finds the
        // field empty and must not reach the screen as CLEAR.
        send(held);
        handleFrame();
        Assert.Equal(("", false), (field.text, GameView.keyPressed[GameKey.CLEAR]));
    }

    [Fact]
    public void What_is_typed_after_a_Tab_waits_for_the_tick_that_moves_the_cursor()
    {
        TextField name = new() { isFocus = true }, password = new();
        name.update();
        send(key(SDL_Keycode.SDLK_TAB, down: true));
        send(key(SDL_Keycode.SDLK_A, down: true));
        handleFrame();
        window.readInput();
        // Reading again is not enough: the letter is held back until a tick has run.
        Assert.Empty(Host.keyEvents);

        name.setFocus(false);
        password.setFocus(true);
        // The focus has been moved by hand above. This tick releases the waiting letter, and the
        // next readInput delivers it with the second field active.
        Main.main!.onFixedStep();
        window.readInput();
        Assert.Equal('a', Host.keyEvents[0].key);
        Assert.Same(password, TextField.activeField);
    }

    /// <summary>
    /// One frame in the client's order. Host.endFrame comes last, since it drops the input that
    /// handleInput has yet to see.
    /// </summary>
    private void handleFrame()
    {
        window.readInput();
        new Main().handleInput();
        Host.endFrame();
    }
}
