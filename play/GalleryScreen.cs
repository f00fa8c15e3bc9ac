namespace Vorlan.Play;

/// <summary>
/// The gallery stands in for the game screen, so that everything that belongs over the game shows here too, and
/// forms that lead back to the game lead back here.
/// </summary>
public class GalleryScreen : GameScreen, ActionListener
{
    private const int backAction = 1, nextAction = 2, languageAction = 3;
    private const int barWidth = 84;
    private const int barTop = 90;
    private static readonly string[] languages = ["Tiếng Việt", "English", "Indonesia"];

    /// <summary>The next page, the one before, the next language.</summary>
    public readonly Command[] bar;
    private Command? pressed;
    private int page;

    /// <summary>What the last button, menu entry or text box told its listener.</summary>
    public string heard = "";

    public GalleryPage current => GalleryPage.all[page];

    public GalleryScreen()
    {
        instance = this;
        TextTable.setLanguage(TextTable.currentLanguage);
        bar =
        [
            new Command(">", this, nextAction, null, 0, barTop + 30),
            new Command("<", this, backAction, null, 0, barTop + 58),
            new Command("", this, languageAction, null, 0, barTop + 86),
        ];
        GallerySamples.fill();
    }

    /// <summary>Closes what the last page has left open and shows another.</summary>
    public void open(int page)
    {
        this.page = (page + GalleryPage.all.Length) % GalleryPage.all.Length;
        bar[2].caption = languages[TextTable.currentLanguage];
        closeEverything();
        switchToMe();
        current.open(this);
    }

    private void closeEverything()
    {
        heard = "";
        promptBar = null;
        captchaMob = null;
        GameView.currentDialog = null;
        GameView.menu.shown = false;
        GameView.panel.isShow = false;
        GameView.panel2 = null;
        GameView.panel.infoBubble = null;
        SpeechBubble.pagedBubble = SpeechBubble.scrollBubble = null;
        SpeechBubble.scroller = null;
        MapEffectBase.mapEffects.removeAllElements();
        InfoDialog.hide();
        mainTicker.clear();
        secondTicker.clear();
        mainTicker.isEnabled = secondTicker.isEnabled = true;
        ChatInputBox.getInstance().close();
    }

    public override void switchToMe()
    {
        GameView.currentScreen = this;
        GameView.clearKeyPressed();
        GameView.clearKeyHold();
    }

    public override void update()
    {
        if (tappedButton() is { } tapped)
        {
            tapped.performAction();
            GameView.disownInput();
            return;
        }
        MapEffectBase.updateAll();
        mainTicker.update();
        secondTicker.update();
        promptBar?.update();
        current.update?.Invoke(this);
    }

    /// <summary>What lies over the page keeps the game's pointer for itself, so the bar follows that of the window.</summary>
    private Command? tappedButton()
    {
        Command? under = Array.Find(bar, isUnderPointer);
        Command? tapped = Host.pointerHeld || under != pressed ? null : under;
        pressed = Host.pointerHeld ? under : null;
        foreach (Command button in bar) button.isFocus = button == pressed;
        return tapped;
    }

    private static bool isUnderPointer(Command button) =>
        GameView.pointerX >= button.x && GameView.pointerX <= button.x + button.width
        && GameView.pointerY >= button.y && GameView.pointerY <= button.y + button.height;

    public override void updateKey() => GameView.clearKeyPressed();

    public override void keyPress(int key)
    {
    }

    public override void paint(Graphics g)
    {
        GameView.resetTrans(g);
        g.setColor(0x86BFDD);
        g.fillRect(0, 0, GameView.width, GameView.height);
        g.setColor(0xA9CF9B);
        g.fillRect(0, GameView.height * 2 / 3, GameView.width, GameView.height / 3);
        current.paint?.Invoke(this, g);
        GameView.resetTrans(g);
        // Between two panels there is room only in the middle.
        int left = (GameView.width - barWidth) / (GameView.panel2 == null ? 1 : 2);
        int centre = left + barWidth / 2;
        g.fillRectColor(left, barTop, barWidth, 130, 0, 0);
        GameFont.tahoma7White.drawString(g, $"{page + 1} / {GalleryPage.all.Length}", centre, barTop + 3, GameFont.CENTER);
        GameFont.tahoma7bWhite.drawStringFit(g, current.name, centre, barTop + 15, GameFont.CENTER, barWidth - 4);
        foreach (Command button in bar)
        {
            button.x = left + 4;
            button.paint(g);
        }
        GameFont.tahoma7White.drawStringFit(g, heard, centre, barTop + 115, GameFont.CENTER, barWidth - 4);
    }

    /// <summary>A button or menu entry whose action the gallery tells.</summary>
    public Command command(string caption, int x = 0, int y = 0) => new(caption, new Listener(this), 100, caption, x, y);

    void ActionListener.perform(int action, object? param)
    {
        if (action == languageAction) TextTable.setLanguage((TextTable.currentLanguage + 1) % languages.Length);
        open(page + action switch { backAction => -1, nextAction => 1, _ => 0 });
    }

    private sealed class Listener(GalleryScreen gallery) : ActionListener
    {
        public void perform(int action, object? param)
        {
            gallery.heard = "→ " + ((string?)param)?.Replace('\n', ' ');
            GameView.endDialog();
        }
    }
}
