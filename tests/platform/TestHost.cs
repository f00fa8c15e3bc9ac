using System.Collections.Concurrent;
using Vorlan.Night;

namespace Vorlan.Tests;

/// <summary>
/// A place for the client to run in without a display. Begin a test with <c>using var host = new TestHost();</c>.
/// It gives the client a picture of 1024 x 600 at zoom 2 that is drawn for real, all fonts, an empty data folder of
/// its own, a log that the test can read, and the same chance each time.
/// <code>
/// host.paint(g => dialog.paint(g));                 // draws on black
/// Assert.Equal(0xFF0000, host.pixel(10, 20));       // logical pixels; pixelAt takes window pixels
/// host.save("dialog");                              // writes dialog.png into /tmp/vorlan-tests, to look at
/// host.tap(100, 50); host.pressKey('a');            // goes the way of real input: Host, Main, GameView
/// host.typeText("Việt"); host.turnWheel(1);
/// host.skipTime(5000);                              // the client's clock, which stands still otherwise
/// </code>
/// </summary>
public sealed class TestHost : IDisposable
{
    private readonly SdlRenderer renderer;
    private readonly DrivenTime time;
    private readonly string dataFolder = Directory.CreateTempSubdirectory("vorlan-test").FullName;
    private Texture? readPicture;

    public readonly Graphics g = new();
    /// <summary>What the client wrote to its log, from any thread, as "Error: text".</summary>
    public readonly ConcurrentQueue<string> log = new();

    public TestHost(int zoom = 2, int width = 1024, int height = 600, DrivenTime? time = null)
    {
        // A link that the last test left open would be taken for the new one.
        GameSession.getInstance().close();
        NetSession.getInstance().close();
        ClientState.Restore();
        SystemUtils.useTime(this.time = time ?? new DrivenTime());
        Util.randomSource.source = new Random(0);
        Thread.CurrentThread.Name = "Main";
        Main.mainThreadName = "Main";
        Main.isPC = true;
        Main.main = new Main();
        Main.g = new Graphics();
        DebugLog.output = (level, text) => log.Enqueue($"{level}: {text}");
        DebugLog.forgetReportedLines();

        // A practice server may be running on the ports of the built-in list.
        ServerSelectScreen.useListForThisRun($"Nobody:127.0.0.1:1:0,{TextTable.currentLanguage},0");
        ServerSelectScreen.useSelectedAddress();
        LocalStore.folder = Path.Combine(dataFolder, "records");
        PasswordVault.keyFile = Path.Combine(dataFolder, "key");
        Host.renderer = renderer = SdlRenderer.offscreen(width, height);
        Host.windowWidth = width;
        Host.windowHeight = height;
        Host.endFrame();
        Host.pointerHeld = false;
        Host.controlHeld = false;

        ScreenScale.initScreenSize();
        Graphics.zoom = zoom;
        Graphics.verticalShift = 0;
        GameView.width = width / zoom;
        GameView.height = height / zoom;
        GameView.halfWidth = GameView.width / 2;
        GameView.halfHeight = GameView.height / 2;
        if (zoom > 1) GameFont.loadFonts();
        ClientState.Note();
        log.Clear(); // of what started the classes that were just noted
    }

    public string recordFolder => LocalStore.folder;

    /// <summary>What has been drawn, read only when somebody looks at it.</summary>
    private Texture picture => readPicture ??= renderer.readPicture();

    /// <summary>Clears the picture and lets the paint draw into it with a fresh context.</summary>
    public void paint(Action<Graphics> paint)
    {
        renderer.clear();
        g.reset();
        readPicture = null;
        paint(g);
    }

    /// <summary>The colour at a logical pixel, 0xRRGGBB (its top left window pixel).</summary>
    public int pixel(int x, int y) => pixelAt(x * Graphics.zoom, y * Graphics.zoom);

    /// <summary>The colour at a window pixel, 0xRRGGBB.</summary>
    public int pixelAt(int x, int y) => (int)(picture.pixels[y * picture.width + x] & 0xFFFFFF);

    /// <summary>The smallest rectangle of window pixels that holds everything not black.</summary>
    public System.Drawing.Rectangle drawnArea()
    {
        int left = picture.width, top = picture.height, right = -1, bottom = -1;
        for (int y = 0; y < picture.height; y++)
        {
            for (int x = 0; x < picture.width; x++)
            {
                if (pixelAt(x, y) == 0) continue;
                (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x), Math.Max(bottom, y));
            }
        }
        return right < 0 ? default : System.Drawing.Rectangle.FromLTRB(left, top, right + 1, bottom + 1);
    }

    /// <summary>Writes the picture as PNG and returns its path.</summary>
    public string save(string name)
    {
        string folder = Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), "vorlan-tests")).FullName;
        string file = Path.Combine(folder, name + ".png");
        File.WriteAllBytes(file, picture.encode());
        return file;
    }

    /// <summary>Presses the pointer on a logical pixel. Each of the input calls is a frame of its own.</summary>
    public void press(int x, int y)
    {
        movePointer(x, y);
        Host.changePointerButton(down: true);
        handleInput();
    }

    public void drag(int x, int y)
    {
        movePointer(x, y);
        handleInput();
    }

    public void release()
    {
        Host.changePointerButton(down: false);
        handleInput();
    }

    public void tap(int x, int y)
    {
        press(x, y);
        release();
    }

    /// <summary>Presses a key: a character, or one of HostKey.</summary>
    public void keyDown(int key, bool shift = false)
    {
        Host.changeKey(key, down: true, shift);
        handleInput();
    }

    public void keyUp(int key)
    {
        Host.changeKey(key, down: false, shift: false);
        handleInput();
    }

    public void pressKey(int key, bool shift = false)
    {
        keyDown(key, shift);
        keyUp(key);
    }

    /// <summary>Types a text as the system's keyboard layout or input method delivers it.</summary>
    public void typeText(string text)
    {
        Host.typeText(text);
        handleInput();
    }

    public void turnWheel(float delta)
    {
        Host.turnWheel(delta);
        handleInput();
    }

    public void skipTime(int millis) => time.advance(TimeSpan.FromMilliseconds(millis));

    /// <summary>An image of one colour, in logical pixels.</summary>
    public static Image makeImage(int width, int height, uint argb = 0xFFFFFFFF)
    {
        var image = Image.createBlank(width * Graphics.zoom, height * Graphics.zoom);
        Array.Fill(image.texture.pixels, argb);
        return image;
    }

    public void Dispose()
    {
        renderer.Dispose();
        Directory.Delete(dataFolder, recursive: true);
    }

    private static void movePointer(int x, int y) =>
        Host.movePointer(x * Graphics.zoom + Graphics.zoom / 2, y * Graphics.zoom + Graphics.zoom / 2);

    private static void handleInput()
    {
        Main.main!.handleInput();
        Host.endFrame();
    }
}
