/*
 * Holds a line of text with a caret and keeps three things in step with it: the mask, the scrolled
 * view and the text of a phone's touch keyboard. Keys enter through keyPressed and composed text
 * through typeText; both end in insert, while a paste replaces the text itself. Each change of
 * text sets text and caretPos first, then calls updateMask, then updateScroll, because the latter
 * cuts the shown string at the caret. The owner calls update once per tick and paint to draw;
 * update also records in static fields which field was last able to take text, and activeField
 * reads that.
 */
using System.Text;

namespace Vorlan;

/// <summary>A line of text to type into: caret, paste, masks, and a view that follows the caret.</summary>
public class TextField : ActionListener
{
    public const int ANY = 0;
    public const int NUMERIC = 1;
    public const int PASSWORD = 2;
    public const int ALPHANUMERIC = 3;

    private const int keyBackspace = -8;
    private const int keyLeft = 14;
    private const int keyRight = 15;
    /// <summary>
    /// Id that clearCommand carries and perform compares with; the command takes away one
    /// character, not the whole text.
    /// </summary>
    private const int deleteAction = 1000;
    private const int defaultMaxLength = 500;
    private const int eraseWidth = 20;
    private const int caretColor = 0x7A1125;
    private const int pieceWidth = 29;
    private const int pieceHeight = 27;

    public static int caretHeight;
    public const int caretWidth = 1;
    public const int blinkDivisor = 5;
    public const int textInset = 4;
    public const int caretHoldTime = 10;
    /// <summary>Always on: there are letter keys, not only digits.</summary>
    public static readonly bool isQwerty = true;
    /// <summary>
    /// Field that last took the focus. setFocusQuiet(false) leaves it in place, so it can name a
    /// field whose isFocus is already false.
    /// </summary>
    public static TextField? currentField;
    public static Image? frameImage;
    public static OnScreenKeyboard? sharedKeyboard;

    private static TextField? lastUpdated;
    /// <summary>
    /// Game tick of the latest update by a field that takes text. It is shared, so activeField
    /// gives null once updates stop coming, even though lastUpdated still refers to a field.
    /// </summary>
    private static int lastUpdateTick;

    public bool isFocus;
    /// <summary>Takes what is typed also without the focus: nothing else on its screen does.</summary>
    public bool isOnlyField;
    public int x;
    public int y;
    public int width;
    public int height;
    /// <summary>
    /// Change this through setText or the editing methods. A bare assignment leaves maskedText,
    /// shownText and caretPos as they were, and a caretPos beyond the shown string makes
    /// updateScroll throw.
    /// </summary>
    public string text = "";
    public string maskedText = "";
    public string shownText = "";
    /// <summary>
    /// Position in UTF-16 units, from 0 to text.Length. A character made of a surrogate pair counts
    /// as two, so moving and deleting must step over both halves.
    /// </summary>
    public int caretPos;
    public int tickCount;
    public int maxLength = defaultMaxLength;
    /// <summary>How far beyond the field a tap still empties it.</summary>
    public int eraseReach = eraseWidth;
    /// <summary>
    /// Shift of the text in pixels, zero or negative after updateScroll: -30 means that the first
    /// 30 pixels lie beyond the left edge.
    /// </summary>
    public int scrollX;
    public int caretHoldTicks = caretHoldTime;
    public int inputType;
    public bool showCaret = true;
    public string hint = "";
    public string label = "";
    public Command clearCommand;
    public bool caretReady;
    public OnScreenKeyboard? touchKeyboard;

    private int caretOffset;

    /// <summary>The field that is in use now, which gets what the player types; null when its owner has gone.</summary>
    public static TextField? activeField =>
        lastUpdated is { takesText: true } && GameView.isJustNow(lastUpdateTick) ? lastUpdated : null;

    private bool takesText => isFocus || isOnlyField;

    private static bool hasTouchKeyboard => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    public TextField()
    {
        caretHeight = Screen.lineHeight + 1;
        clearCommand = new Command(TextTable.clear, this, deleteAction, null);
        frameImage ??= GameView.loadImage("/mainImage/myTexture2dtf.png");
    }

    /// <summary>
    /// Resets maxLength to the default, so a limit of the caller's own has to be set after this
    /// call. The mask is rebuilt before the scroll because a PASSWORD field shows maskedText.
    /// </summary>
    public void setInputType(int inputType)
    {
        this.inputType = inputType;
        maxLength = defaultMaxLength;
        updateMask();
        updateScroll(false);
    }

    /// <summary>
    /// Replaces the whole text and puts the caret at its end; null changes nothing. Neither
    /// maxLength nor the input type is checked here, so the caller answers for both.
    /// </summary>
    public void setText(string? text)
    {
        if (text == null) return;
        this.text = text;
        if (text == "")
        {
            // Without this, the next update of a focused field on a phone would copy the old text
            // back from the touch keyboard.
            if (touchKeyboard != null) touchKeyboard.text = "";
        }
        updateMask();
        caretPos = text.Length;
        updateScroll(false);
    }

    /// <summary>Gives or takes the focus; on a phone this opens the touch keyboard.</summary>
    public void setFocus(bool focus)
    {
        isFocus = focus;
        if (focus)
        {
            currentField = this;
            // The next key may come before this field's first update.
            if (GameView.isJustNow(lastUpdateTick)) lastUpdated = this;
        }
        else if (currentField == this)
        {
            currentField = null;
            touchKeyboard = null;
        }
        // Opens the keyboard only on a phone and only from the thread that bears the main thread's
        // name; elsewhere the focus still changes, but touchKeyboard is not opened.
        if (currentField == null || !hasTouchKeyboard || Thread.CurrentThread.Name != Main.mainThreadName) return;
        KeyboardType type = currentField.inputType == NUMERIC ? KeyboardType.NumberPad : KeyboardType.ASCIICapable;
        touchKeyboard = OnScreenKeyboard.open(currentField.text, type, false, false, currentField.inputType == PASSWORD, false, currentField.hint);
    }

    /// <summary>
    /// Changes the focus without opening or dropping a touch keyboard. Taking the focus away here
    /// also leaves currentField alone, unlike setFocus(false).
    /// </summary>
    public void setFocusQuiet(bool focus)
    {
        isFocus = focus;
        if (focus) currentField = this;
    }

    /// <summary>Handles one key: a character code, or a code for deleting and moving.</summary>
    public bool keyPressed(int key)
    {
        switch (key)
        {
            // Must stay above the printable case: 204 is greater than the code of a blank and
            // would otherwise be typed as a letter.
            case keyBackspace or 8 or 204:
                deleteChar();
                return true;
            case >= ' ':
                typeChar((char)key);
                return false;
            case 19:
                deleteChar();
                return false;
            // At the end of the text the guard fails and the key falls through to the default,
            // which returns true; keyLeft does the same at position 0.
            case keyRight when caretPos < text.Length:
                moveCaret(char.IsHighSurrogate(text[caretPos]) && caretPos + 1 < text.Length ? 2 : 1);
                return false;
            case keyLeft when caretPos > 0:
                moveCaret(-lengthBeforeCaret());
                return false;
            default:
                return true;
        }
    }

    private void moveCaret(int step)
    {
        caretPos += step;
        updateScroll(true);
        caretHoldTicks = caretHoldTime;
    }

    /// <summary>Takes what the system's keyboard or input method has made of the player's keys.</summary>
    public void typeText(string text) => insert(text);

    private void typeChar(char c)
    {
        // Half of a surrogate pair makes no Rune and is dropped, so characters beyond the 16-bit
        // range can come in only through typeText.
        if (!Rune.TryCreate(c, out Rune typed) || !accepts(typed)) return;
        // With control held, v pastes and every other character is swallowed. If paste returns
        // false, v goes on to be inserted as a plain letter.
        if (Host.controlHeld && (c != 'v' || paste())) return;
        insert(c.ToString());
    }

    private bool accepts(Rune c) => inputType switch
    {
        NUMERIC => c.Value is >= '0' and <= '9',
        PASSWORD or ALPHANUMERIC => Rune.IsLetterOrDigit(c) && c.IsAscii,
        _ => !Rune.IsControl(c),
    };

    /// <summary>
    /// Appends the clipboard to the end of the text, wherever the caret is, all or nothing. The
    /// summed length must stay below maxLength: with a limit of 500 and 490 units present, 9 more
    /// go in and 10 are refused. False also means that the clipboard could not be read.
    /// </summary>
    private bool paste()
    {
        string clipboard;
        try
        {
            clipboard = Host.readClipboard();
        }
        catch (Exception)
        {
            return false;
        }
        clipboard = withoutControls(clipboard);
        if (text.Length + clipboard.Length >= maxLength) return false;
        text = VietnameseLetters.compose(text + clipboard);
        caretPos = text.Length;
        updateMask();
        updateScroll(true);
        return true;
    }

    private static string withoutControls(string text) =>
        text.Any(char.IsControl) ? string.Concat(text.Where(c => !char.IsControl(c))) : text;

    /// <summary>Puts in what the field accepts and has room for, whole characters only.</summary>
    private void insert(string typed)
    {
        string before = text;
        foreach (Rune c in typed.EnumerateRunes())
        {
            if (!accepts(c)) continue;
            // Some keyboards type a tone as a mark of its own, which joins the letter before it.
            string joined = VietnameseLetters.compose(text.Insert(caretPos, c.ToString()));
            // Leaves the loop but keeps what has already gone in, so a long input is cut at a
            // whole character.
            if (joined.Length > maxLength) break;
            // Moves by the growth of the text, not by the size of the typed character: a tone mark
            // that merges into the letter before it adds no length, and the caret stays behind
            // that letter.
            caretPos += joined.Length - text.Length;
            text = joined;
        }
        if (text == before) return;
        // Outside PASSWORD fields the caret goes to the end even after typing in the middle: x
        // typed at position 1 of "abc" gives "axbc" with the caret at 4.
        if (inputType != PASSWORD) caretPos = text.Length;
        updateMask();
        updateScroll(true);
    }

    /// <summary>
    /// Gives 2 for a surrogate pair before the caret, otherwise 1. At position 0 it still gives 1,
    /// so callers check for that first.
    /// </summary>
    private int lengthBeforeCaret() =>
        caretPos > 1 && char.IsLowSurrogate(text[caretPos - 1]) && char.IsHighSurrogate(text[caretPos - 2]) ? 2 : 1;

    public void deleteChar()
    {
        if (caretPos == 0 || text == "") return;
        int length = lengthBeforeCaret();
        text = text.Remove(caretPos - length, length);
        caretPos -= length;
        updateMask();
        updateScroll(true);
        // The keyboard's copy has to follow, since update takes its text over on every tick while
        // the field has the focus.
        if (touchKeyboard != null) touchKeyboard.text = text;
    }

    public void clearAll()
    {
        text = "";
        if (touchKeyboard != null) touchKeyboard.text = "";
        caretPos = 0;
        updateMask();
        updateScroll(true);
    }

    public void clearSharedKeyboard()
    {
        if (sharedKeyboard != null) sharedKeyboard.text = "";
    }

    private void updateMask()
    {
        // One star per UTF-16 unit keeps both strings equally long, so caretPos fits either.
        if (inputType == PASSWORD) maskedText = new string('*', text.Length);
    }

    /// <summary>Moves the text so that the caret stays in view, and works out where the caret stands.</summary>
    private void updateScroll(bool followCaret)
    {
        shownText = inputType == PASSWORD ? maskedText : text;
        GameFont? font = GameFont.tahoma8b;
        if (font == null) return;
        string beforeCaret = shownText[..caretPos];
        int caretX = font.getWidth(beforeCaret);
        // Measured with a letter behind it, a blank at the end keeps its width.
        caretOffset = font.getWidth(beforeCaret + "a") - font.getWidth("a");
        if (followCaret)
        {
            // Puts the caret 12 pixels before the right edge; the clamp at the end undoes this for
            // short text. With width 100, a caret at 150 gives -62, and one at 50 gives 38, which
            // becomes 0.
            scrollX = width - 12 - caretX;
        }
        else
        {
            int textWidth = font.getWidth(shownText);
            // Pulls scrolled text back when it leaves a gap at the right. The two checks below
            // then bring the caret into view: width 100, caret at 150 and scrollX 0 give -68, so
            // the caret stands at 82.
            if (scrollX < 0 && textWidth + scrollX < width - 17) scrollX = width - 10 - textWidth;
            if (scrollX + caretX < 1) scrollX = 40 - caretX;
            else if (scrollX + caretX >= width - 12) scrollX = width - 18 - caretX;
        }
        scrollX = Math.Min(0, scrollX);
    }

    public void update()
    {
        caretReady = true;
        if (isFocus && touchKeyboard != null && hasTouchKeyboard) setText(touchKeyboard.text);
        tickCount++;
        if (caretHoldTicks > 0) caretHoldTicks--;
        if (GameView.isPointerJustRelease) takeTap();
        if (takesText && !GameView.isCovered)
        {
            // Comes after takeTap, so a tap that gives the focus makes this field active in the
            // same tick.
            lastUpdated = this;
            lastUpdateTick = GameView.gameTick;
        }
    }

    private void takeTap()
    {
        // The erasing zone begins inside the field and reaches past it: with x 10, width 100 and
        // the default reach, it spans 90 to 130, and the focus zone 10 to 90.
        if (isHeldIn(x + width - eraseWidth, eraseWidth + eraseReach))
        {
            clearAll();
            isFocus = true;
        }
        else if (isHeldIn(x, width - eraseWidth))
        {
            setFocus(true);
        }
        else
        {
            setFocusQuiet(false);
        }
    }

    /// <summary>Whether the pointer is held or let go on this field.</summary>
    public bool isPointed => isHeldIn(x, width);

    private bool isHeldIn(int left, int room) => GameView.isPointerHoldIn(left, y, room, height);

    public void paint(Graphics g)
    {
        g.setClip(0, 0, GameView.width, GameView.height);
        bool hasCaret = isFocus && showCaret && caretReady;
        bool hasEraseButton = hasCaret && text != "" && GameView.isTouch;
        int textX = x + scrollX + textInset;
        // Shifts only the drawing, not scrollX, so that the caret stays left of the erase button.
        // With x 0, width 100, scrollX 0 and caretOffset 90, textX becomes -11 and the caret is
        // drawn at 79.
        if (hasEraseButton) textX = Math.Min(textX, x + width - eraseWidth - caretWidth - caretOffset);
        int textY = y + (height - GameFont.tahoma8b.getHeight()) / 2 + 2;
        paintFrame(g, x, y - 1, width);
        g.setClip(x + 3, y, width - 4, height + 5);
        paintText(g, textX + 1, textY);
        if (!hasCaret)
        {
            g.setClip(0, 0, GameView.width, GameView.height);
            return;
        }
        g.setClip(x + 3, y + 1, width - 4, height - 2);
        // Steady while the hold after a caret move lasts, then lit for 5 ticks in every 20.
        if (caretHoldTicks > 0 || (tickCount / blinkDivisor & 3) == 0)
        {
            g.setColor(caretColor);
            g.fillRect(textX + caretOffset, y + (height - caretHeight) / 2 + 5, caretWidth, caretHeight);
        }
        GameView.resetTrans(g);
        if (hasEraseButton)
        {
            g.drawImage(GameView.imgTextFieldFrame, x + width - 13, y + height / 2 + 3, Graphics.HCENTER | Graphics.VCENTER);
        }
    }

    private void paintFrame(Graphics g, int x, int y, int w)
    {
        int source = isFocus ? 3 * pieceHeight : 0;
        int room = w - 2 * pieceWidth;
        paintPiece(g, source, x, y);
        paintPiece(g, source + 2 * pieceHeight, x + w - pieceWidth, y);
        // Lies flush against the right piece and fills what the whole tiles of the loop leave
        // over. For w 100 the loop paints one tile from 29 to 58, and this one covers 42 to 71.
        paintPiece(g, source + pieceHeight, x + w - 2 * pieceWidth, y);
        for (int i = 0; i < room / pieceWidth; i++) paintPiece(g, source + pieceHeight, x + pieceWidth + i * pieceWidth, y);
    }

    private void paintText(Graphics g, int textX, int textY)
    {
        if (shownText != "") GameFont.tahoma8b.drawString(g, shownText, textX, textY, GameFont.LEFT);
        else if (hint != "") (isFocus ? GameFont.tahoma7bFocus : GameFont.tahoma7bUnfocus).drawString(g, hint, textX, textY, GameFont.LEFT);
    }

    private static void paintPiece(Graphics g, int sourceY, int x, int y) =>
        g.drawRegion(frameImage, 0, sourceY, pieceWidth, pieceHeight, Graphics.TRANSFORM_NONE, x, y, 0);

    public void perform(int action, object? param)
    {
        if (action == deleteAction) deleteChar();
    }
}
