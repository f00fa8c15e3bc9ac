/*
 * Holds what a button shows, where it stands and what it triggers. The owner calls
 * isPointerPressInside on each update, which refreshes isFocus and reports a finished tap, and
 * then calls performAction. That sends the action number and param to the listener, or to the game
 * screen when no listener is set. Painting reads isFocus to choose frame, marker and font, so it
 * shows the state left by the last update. An image replaces the drawn frame altogether.
 */
namespace Vorlan;

/// <summary>A button or soft key: a caption or picture, a place, and an action for its listener.</summary>
public class Command
{
    private const int buttonWidth = 76;
    private const int wideButtonWidth = 160;
    private const int framePartWidth = 10;
    private const int frameHeight = 24;
    private const int captionMargin = 4;

    public static Image? buttonLeft;
    public static Image? buttonMiddle;
    public static Image? buttonRight;
    public static Image? focusLeft;
    public static Image? focusMiddle;
    public static Image? focusRight;

    public Action<string>? textCallback;
    public string? caption;
    public string[]? captionLines;
    public ActionListener? listener;
    public int action;
    public bool clickSound = true;
    public Image? image;
    public Image? focusImage;
    public int x;
    public int y;
    /// <summary>
    /// The tap area is width by height, while the painted frame takes its width from layoutType.
    /// Only setWideLayout changes both together.
    /// </summary>
    public int width = Screen.softKeyWidth;
    public int height = Screen.softKeyHeight;
    public int captionOffsetX;
    public bool isFocus;
    public object? param;
    public int layoutType;
    public string tag = "";
    public bool centredMarker;

    public Command()
    {
    }

    public Command(string? caption, int action) : this(caption, null, action, null)
    {
    }

    public Command(string? caption, int action, object? param) : this(caption, null, action, param)
    {
    }

    public Command(string? caption, int action, int x, int y) : this(caption, null, action, null, x, y)
    {
    }

    public Command(string? caption, ActionListener? listener, int action, object? param)
    {
        this.caption = caption;
        this.listener = listener;
        this.action = action;
        this.param = param;
    }

    public Command(string? caption, ActionListener? listener, int action, object? param, int x, int y)
        : this(caption, listener, action, param)
    {
        this.x = x;
        this.y = y;
    }

    /// <summary>Clicks, then hands the action to the listener, or to the game screen when there is none.</summary>
    public void performAction()
    {
        // Pointer events are dropped before the action runs, so whatever it opens does not see the
        // tap that opened it.
        GameView.clearAllPointerEvent();
        // A command without a picture clicks only if it has a caption other than the talk caption.
        // The sound comes before the check below, so a command with action 0 still clicks.
        bool speaks = !string.IsNullOrEmpty(caption) && caption != TextTable.talk;
        if (clickSound && (speaks || image != null)) SoundManager.getInstance().playClickSound();
        if (action <= 0) return;
        if (listener != null) listener.perform(action, param);
        else GameScreen.getInstance().performScreenAction(action, param);
    }

    public void performText(string text) => textCallback?.Invoke(text);

    /// <summary>Lights up while the pointer rests on the button; true once, when a tap ends on it.</summary>
    public bool isPointerPressInside()
    {
        // Focus is cleared on each call and set again only while the pointer is down inside. A
        // caller that wants a button lit for another reason must set isFocus after this call.
        isFocus = false;
        if (!GameView.isPointerHoldIn(x, y, width, height)) return false;
        isFocus = GameView.isPointerDown;
        return GameView.isPointerJustRelease && GameView.isPointerClick;
    }

    public void paint(Graphics g)
    {
        if (image != null) paintPicture(g, image);
        else paintButton(g);
    }

    private void paintPicture(Graphics g, Image picture)
    {
        int top = y + Graphics.verticalShift;
        g.drawImage(picture, x, top, Graphics.TOP | Graphics.LEFT);
        if (isFocus)
        {
            // The marker goes over the plain picture, which is already drawn. The button's own
            // focus picture comes first, and the shared flare is used only without one.
            if (focusImage != null) g.drawImage(focusImage, x, top, Graphics.TOP | Graphics.LEFT);
            else if (centredMarker) g.drawImage(ItemMap.flareImage, x + 8, top + 8, Graphics.HCENTER | Graphics.VCENTER);
            else g.drawImage(ItemMap.flareImage, picture == GameScreen.menuButtonImage ? x - 10 : x, top, Graphics.TOP | Graphics.LEFT);
        }
        if (caption is null or "menu") return;
        captionFont().drawString(g, caption, x + Graphics.getImageWidth(picture) / 2, y + Graphics.getImageHeight(picture) / 2 - 5, GameFont.CENTER);
    }

    private void paintButton(Graphics g)
    {
        // Only an empty caption leaves the frame out. A null caption still gets a frame, but no
        // text.
        if (caption != "")
        {
            if (isFocus) paintButtonFrame(focusLeft, focusMiddle, focusRight, x, y, frameWidth, g);
            else paintButtonFrame(buttonLeft, buttonMiddle, buttonRight, x, y, frameWidth, g);
        }
        if (string.IsNullOrEmpty(caption)) return;
        // A normal button centres its text 38 pixels in. A wide one uses captionOffsetX, which
        // setWideLayout puts at 80.
        int centre = x + (isWide ? captionOffsetX : buttonWidth / 2);
        captionFont().drawStringFit(g, caption, centre, y + 7, GameFont.CENTER, frameWidth - 2 * captionMargin);
    }

    private bool isWide => layoutType == 1;

    private int frameWidth => isWide ? wideButtonWidth : buttonWidth;

    private GameFont captionFont() => isFocus ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bBrown;

    public void setWideLayout()
    {
        width = wideButtonWidth;
        layoutType = 1;
        captionOffsetX = wideButtonWidth / 2;
    }

    /// <summary>A button's frame: two ends, and the middle part repeated between them.</summary>
    public static void paintButtonFrame(Image? left, Image? middle, Image? right, int x, int y, int width, Graphics g)
    {
        const int topLeft = Graphics.TOP | Graphics.LEFT;
        // With width 76 the middle part is drawn at offsets 10 to 50 and covers 10 to 60. The rest
        // of 6 is cut from the same part and drawn at 60, and the right end starts at 66. With
        // width 160 the parts meet exactly and no rest is drawn.
        for (int offset = framePartWidth; offset <= width - 2 * framePartWidth; offset += framePartWidth)
        {
            g.drawImage(middle, x + offset, y, topLeft);
        }
        int rest = width % framePartWidth;
        if (rest > 0) g.drawRegion(middle, 0, 0, rest, frameHeight, Graphics.TRANSFORM_NONE, x + width - framePartWidth - rest, y, topLeft);
        g.drawImage(left, x, y, topLeft);
        g.drawImage(right, x + width - framePartWidth, y, topLeft);
    }
}
