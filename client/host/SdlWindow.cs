using System.Drawing;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>
/// The desktop window. The game draws a picture of the size that the window had at the start; when the window has
/// another size, the finished picture is scaled as a whole.
/// </summary>
public sealed unsafe class SdlWindow : IDisposable
{
    private const string software = "software";
    private const SDL_WindowFlags unseenFlags = SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED;
    private const int rendererNameInGl = 0x1F01;
    private const long nsPerMs = 1_000_000;
    /// <summary>How much of the display a window may take, as it has a title bar, too.</summary>
    private const float largestShare = 0.9f;
    private static readonly string[] glWithoutCard = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software Rasterizer", "GDI Generic"];
    /// <summary>Of most cards, of NVIDIA's own driver, and of the card that Windows lends to its Linux.</summary>
    private static readonly string[] cardFiles = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    private readonly int width;
    private readonly int height;
    private SDL_Window* window;
    private SDL_Renderer* output;
    private SDL_Texture* scaledPicture;
    private SDL_Texture* enlargedPicture;
    private PictureScaler? scaler;
    private Rectangle? textField;
    private long leavingTick = -1;

    public SdlRenderer renderer { get; private set; } = null!;
    /// <summary>Takes the picture, which is then shown as a whole.</summary>
    public PictureMemory picture { get; private set; } = null!;

    /// <summary>Called when the player closes the window or the system asks the program to end.</summary>
    public Action closing = () => { };

    /// <summary>
    /// Called for each frame while the player holds the title bar or a border, as Windows and macOS keep the thread
    /// meanwhile. No input may be read then.
    /// </summary>
    public static Action held = () => { };

    /// <summary>Whether the player may see anything of the window, as far as the system tells.</summary>
    public bool isSeen => (SDL_GetWindowFlags(window) & unseenFlags) == 0;

    /// <summary>Opens the window. Without a display this fails with the library's own words.</summary>
    public SdlWindow(string title, int width, int height)
    {
        this.width = width;
        this.height = height;
        // Without this the software renderer's picture takes a detour through OpenGL on its way to the window.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        SDL_SetAppMetadata(title, null, title.ToLowerInvariant());
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException(SDL_GetError());
        SDL_AddEventWatch(&watchHeldWindow, 0);
        open(title, mayHaveCard ? null : software);
        if (isDrawnWithoutCard())
        {
            close();
            open(title, software);
        }
        SDL_DisableScreenSaver();
        SDL_ShowWindow(window);
    }

    public void showIcon()
    {
        if (ResourceLoader.loadBytes(Main.res + "/x4/windowIcon", ".png") is not { } file) return;
        SDL_Surface* icon;
        fixed (byte* bytes = file) icon = SDL_LoadPNG_IO(SDL_IOFromConstMem((IntPtr)bytes, (nuint)file.Length), true);
        if (icon == null) return;
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }

    private void open(string title, string? driver)
    {
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        float scale = startScale();
        window = SDL_CreateWindow(title, (int)(width * scale), (int)(height * scale), flags);
        if (window == null) throw new InvalidOperationException(SDL_GetError());
        output = SDL_CreateRenderer(window, driver);
        renderer = new SdlRenderer(output);
        picture = new PictureMemory(renderer, width, height);
        if (!renderer.isSoftware) SDL_SetRenderVSync(output, 1);
    }

    /// <summary>The display's scale, such as 2 for 200 %, or less where the window would be larger than the display.</summary>
    private float startScale()
    {
        var display = SDL_GetPrimaryDisplay();
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return 1;
        float largest = largestShare * Math.Min((float)room.w / width, (float)room.h / height);
        return Math.Max(1, Math.Min(SDL_GetDisplayContentScale(display), largest));
    }

    private void close()
    {
        scaledPicture = enlargedPicture = null;
        renderer.Dispose();
        SDL_DestroyWindow(window);
    }

    /// <summary>Without a card's device file on Linux nobody needs to wait for OpenGL, which would only load its own software.</summary>
    private static bool mayHaveCard => !OperatingSystem.IsLinux() || Array.Exists(cardFiles, Path.Exists);

    /// <summary>OpenGL on the processor is no faster than the software renderer and keeps all cores busy.</summary>
    private bool isDrawnWithoutCard()
    {
        if (SDL_GetRendererName(output)?.StartsWith("opengl", StringComparison.Ordinal) != true) return false;
        var getString = (delegate* unmanaged<int, IntPtr>)SDL_GL_GetProcAddress("glGetString");
        if (getString == null) return false;
        string card = Marshal.PtrToStringUTF8(getString(rendererNameInGl)) ?? "";
        return Array.Exists(glWithoutCard, name => card.Contains(name, StringComparison.OrdinalIgnoreCase));
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool watchHeldWindow(IntPtr data, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1) held();
        return true;
    }

    /// <summary>
    /// Hands the input since the last frame to the host. What follows a Tab or Return in a text field waits for the tick
    /// that leaves the field: password managers type it all at once.
    /// </summary>
    public void readInput()
    {
        SDL_Event e;
        while (Main.main?.fixedTickCount != leavingTick && SDL_PollEvent(&e)) handle(e);
    }

    private void handle(in SDL_Event e)
    {
        if (mayCostPicture(e.Type)) picture.forget();
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                closing();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Host.loseFocus();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                movePointer(e.motion.x, e.motion.y);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                movePointer(e.button.x, e.button.y);
                Host.changePointerButton(e.button.down, (long)(SDL_GetTicksNS() - e.button.timestamp) / nsPerMs);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Host.turnWheel(e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Host.typeText(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                // Some keyboards report the key for third characters as Control and Alt.
                Host.controlHeld = (e.key.mod & SDL_Keymod.SDL_KMOD_CTRL) != 0 && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) == 0;
                // A held key goes down once. Only text is deleted on and on.
                if ((!e.key.repeat || e.key.key == SDL_Keycode.SDLK_BACKSPACE) && SdlKeys.toHostKey(e.key.key, e.key.scancode) is not 0 and var key)
                {
                    Host.changeKey(key, e.key.down, (e.key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0, e.key.repeat);
                    if (e.key.down && key is HostKey.TAB or HostKey.RETURN && TextField.activeField != null) leavingTick = Main.main!.fixedTickCount;
                }
                break;
        }
    }

    /// <summary>Whatever happens to the window, such as being covered, hidden or enlarged, and to the card.</summary>
    private static bool mayCostPicture(SDL_EventType type) => type
        is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST
        or SDL_EventType.SDL_EVENT_RENDER_TARGETS_RESET or SDL_EventType.SDL_EVENT_RENDER_DEVICE_RESET;

    /// <summary>Finds the place in the picture that lies under a place in the window.</summary>
    private void movePointer(float x, float y)
    {
        var area = pictureArea();
        float density = SDL_GetWindowPixelDensity(window);
        Host.movePointer((x * density - area.X) * width / area.Width, (y * density - area.Y) * height / area.Height);
    }

    /// <summary>Where the picture lies in the window: as large as fits, in the middle.</summary>
    private RectangleF pictureArea()
    {
        int windowWidth, windowHeight;
        SDL_GetWindowSizeInPixels(window, &windowWidth, &windowHeight);
        float scale = Math.Min((float)windowWidth / width, (float)windowHeight / height);
        if (scale <= 0) return new RectangleF(0, 0, width, height);
        float shownWidth = MathF.Round(width * scale), shownHeight = MathF.Round(height * scale);
        return new RectangleF(MathF.Floor((windowWidth - shownWidth) / 2), MathF.Floor((windowHeight - shownHeight) / 2), shownWidth, shownHeight);
    }

    /// <summary>
    /// Takes text for the field that lies there in the picture, or none. While text is taken, an input method may keep
    /// keys for itself, and shows its choices beside the field.
    /// </summary>
    public void takeText(Rectangle? field)
    {
        if (field == textField) return;
        if (textField == null) SDL_StartTextInput(window);
        textField = field;
        if (field is not { } place)
        {
            SDL_StopTextInput(window);
            return;
        }
        var area = pictureArea();
        float scale = area.Width / width / SDL_GetWindowPixelDensity(window);
        var shown = new SDL_Rect
        {
            x = (int)(area.X + place.X * scale),
            y = (int)(area.Y + place.Y * scale),
            w = (int)(place.Width * scale),
            h = (int)(place.Height * scale),
        };
        SDL_SetTextInputArea(window, &shown, 0);
    }

    /// <summary>Shows the picture, unless the window has the same one already.</summary>
    public void showPicture()
    {
        if (drawPicture()) SDL_RenderPresent(output);
        renderer.freeUnused();
    }

    /// <summary>Draws what is new in the picture, and brings it to the window's size, with black where it doesn't reach.</summary>
    internal bool drawPicture()
    {
        var area = pictureArea();
        bool isScaled = area != new RectangleF(0, 0, width, height);
        if (isScaled && scaledPicture == null)
        {
            scaledPicture = SDL_CreateTexture(output, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_TARGET, width, height);
        }
        renderer.drawInto(isScaled ? scaledPicture : null);
        if (!picture.finish()) return false;
        renderer.clearClip();
        if (!isScaled) return true;

        var shown = scaledPicture;
        if (renderer.isSoftware && area.Width > width) shown = enlarge((int)area.Width, (int)area.Height);
        else SDL_SetTextureScaleMode(shown, area.Width > width ? SDL_ScaleMode.SDL_SCALEMODE_PIXELART : SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
        renderer.drawInto(null);
        renderer.clear();
        var box = new SDL_FRect { x = area.X, y = area.Y, w = area.Width, h = area.Height };
        SDL_RenderTexture(output, shown, null, &box);
        return true;
    }

    /// <summary>The software renderer only repeats pixels, which makes letters ragged.</summary>
    private SDL_Texture* enlarge(int shownWidth, int shownHeight)
    {
        if (scaler?.fits(shownWidth, shownHeight) != true)
        {
            scaler = new PictureScaler(width, height, shownWidth, shownHeight);
            if (enlargedPicture != null) SDL_DestroyTexture(enlargedPicture);
            enlargedPicture = SDL_CreateTexture(output, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, shownWidth, shownHeight);
        }
        var drawn = SDL_RenderReadPixels(output, null);
        IntPtr target;
        int pitch;
        if (drawn == null) return scaledPicture;
        if (SDL_LockTexture(enlargedPicture, null, &target, &pitch))
        {
            int sourceStride = drawn->pitch / sizeof(uint), stride = pitch / sizeof(uint);
            scaler.scale(new ReadOnlySpan<uint>((void*)drawn->pixels, sourceStride * height), sourceStride, new Span<uint>((void*)target, stride * shownHeight), stride);
            SDL_UnlockTexture(enlargedPicture);
        }
        SDL_DestroySurface(drawn);
        return enlargedPicture;
    }

    internal void resize(int width, int height)
    {
        SDL_SetWindowSize(window, width, height);
        SDL_SyncWindow(window);
    }

    /// <summary>Shows a message in a window of its own.</summary>
    public static void showError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    public static string readClipboard() => SDL_GetClipboardText() ?? "";

    public static void openLink(string address)
    {
        if (!SDL_OpenURL(address)) DebugLog.warning("The browser did not open: " + SDL_GetError());
    }

    /// <summary>Waits more exactly than a thread's sleep does.</summary>
    public static void wait(TimeSpan time)
    {
        if (time > TimeSpan.Zero) SDL_DelayNS((ulong)(time.TotalMilliseconds * 1_000_000));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&watchHeldWindow, 0);
        close();
    }

    /// <summary>Ends the library, and with it every renderer there is. The last thing that the program does.</summary>
    public static void endLibrary() => SDL_Quit();
}
