namespace Vorlan.Tests.Ui;

/// <summary>The canvas with all pictures of the kit and an empty screen, driven tick by tick through real input.</summary>
public sealed class KitHost : IDisposable
{
    private const string pictureRequest = "-67 ";

    public readonly TestHost host;
    public readonly EmptyScreen screen = new();

    public KitHost(int zoom = 2, int language = TextTable.languageEnglish)
    {
        host = new TestHost(zoom, 512 * zoom, 300 * zoom);
        TextTable.setLanguage(language);
        DisplayProfile.instance = new DisplayProfile();
        new GameView();
        UiPainter.loadImages();
        PopUp.loadImages();
        GameScreen.loadImages();
        GamePanel.loadImages();
        CommandMenu.loadImages();
        screen.switchToMe();
        GameSession.getInstance().clearSendQueue();
    }

    public void tick(int count = 1)
    {
        for (int i = 0; i < count; i++) GameView.instance.update();
        Assert.DoesNotContain(host.log, line => line.Contains("Exception"));
    }

    /// <summary>A tap of two ticks: one with the pointer down, one after it is up.</summary>
    public void tap(int x, int y)
    {
        host.press(x, y);
        tick();
        host.release();
        tick();
    }

    public void tap(Command command) => tap(command.x + command.width / 2, command.y + command.height / 2);

    public void pressKey(int key)
    {
        host.keyDown(key);
        tick();
        host.keyUp(key);
        tick();
    }

    public void type(string text)
    {
        host.typeText(text);
        tick();
    }

    /// <summary>The whole picture, as the canvas paints it.</summary>
    public void paint()
    {
        host.paint(GameView.instance.paint);
        Assert.DoesNotContain(host.log, line => line.Contains("Exception"));
    }

    /// <summary>The requests since the last call, such as "-40 0101". Those for pictures are left out.</summary>
    public string[] sent() => [.. SentRequests.take().Where(request => !request.StartsWith(pictureRequest, StringComparison.Ordinal))];

    public static ObjectList<T> list<T>(params IEnumerable<T> elements)
    {
        ObjectList<T> list = new();
        list.items.AddRange(elements);
        return list;
    }

    public void Dispose() => host.Dispose();
}

/// <summary>A screen of one colour that notes what commands and text boxes tell it.</summary>
public class EmptyScreen : Screen, ActionListener, ChatInputListener
{
    public readonly List<int> actions = new();
    public readonly List<string> typed = new();
    public int cancelled;
    public Action? updater;
    public Action<Graphics>? painter;

    public Command command(string caption, int action, int x = 0, int y = 0) => new(caption, this, action, null, x, y);

    public override void update() => updater?.Invoke();

    public override void paint(Graphics g)
    {
        g.setColor(0x7FB4D8);
        g.fillRect(0, 0, GameView.width, GameView.height);
        painter?.Invoke(g);
        base.paint(g);
    }

    public void perform(int action, object? param) => actions.Add(action);

    public void onChatFromMe(string text, string to) => typed.Add(text);

    public void onCancelChat() => cancelled++;
}
