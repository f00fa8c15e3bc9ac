namespace Vorlan;

/// <summary>The row of square buttons at the bottom of the screen from which the player picks an action.</summary>
public class CommandMenu
{
    private const int entrySize = 60;
    private const int captionMargin = 14;
    private const int widestCaption = 55;
    /// <summary>The dark foot of an entry.</summary>
    private const int entryFoot = 6;
    private const int captionLineHeight = 14;
    /// <summary>More lines than this stand closer, inside the frame.</summary>
    private const int roomyLines = 3;
    private const int narrowLineHeight = 12;
    private const int dragDistance = 19;
    private const int longHoldTicks = 5;
    private const int tapDelay = 6;
    private const int keyDelay = 2;
    private const int usedPress = -1000;

    public static int[] entryY = [];
    public static int scrollTarget;
    public static int scroll;
    public static int scrollLimit;
    public static Image? entryImage;
    public static Image? selectedEntryImage;

    public bool shown;
    public ObjectList<Command> commands = new();
    public int selected;
    public int x;
    public int y;
    public int entryWidth;
    public int entryHeight;
    public Command leftCommand = new(TextTable.select, 0);
    public Command rightCommand = new(TextTable.close, 0);
    public bool marked;
    public int animTick;
    public int visibleWidth;
    public int holdTicks;
    public int pressX;
    public readonly int[] lastX = new int[3];
    public bool pressed;
    public bool wasScrolling;
    public int waitToPerform;
    public int scrollSpeed;
    public bool performOnClose;
    public bool cancelled;
    public int scrollRemainder;
    public bool closing;

    public static void loadImages()
    {
        entryImage = GameView.loadImage("/mainImage/myTexture2dbtMenu1.png");
        selectedEntryImage = GameView.loadImage("/mainImage/myTexture2dbtMenu2.png");
    }

    /// <summary>Opens the menu; the position has no effect. Nothing happens while it is open.</summary>
    public void startAt(ObjectList<Command> commands, int position = 0)
    {
        if (shown) return;
        closing = false;
        performOnClose = false;
        cancelled = false;
        animTick = 0;
        if (commands.size() == 1)
        {
            selected = 0;
            Command only = commands.firstElement();
            if (only.caption == TextTable.talk)
            {
                only.performAction();
                shown = false;
                InfoDialog.showWait();
                return;
            }
        }
        SoundManager.getInstance().playMenuOpenSound();
        marked = false;
        SpeechBubble.dropAll();
        InfoDialog.hide();
        if (commands.size() == 0) return;
        this.commands = commands;
        layOut();
        selected = GameView.isTouch && !Main.isPC ? -1 : 0;
        shown = true;
    }

    private void layOut()
    {
        int count = commands.size();
        entryWidth = entryHeight = entrySize;
        foreach (Command command in commands.items)
        {
            command.clickSound = false;
            command.captionLines = wrapCaption(command.caption ?? "");
        }
        int room = GameView.width - count * entryWidth;
        x = room / 2 > 0 ? room / 2 : 1;
        y = GameView.height - UiPainter.commandBarHeight - (GameView.isTouch ? 38 : 35);
        entryY = new int[count];
        Array.Fill(entryY, GameView.height);
        scrollLimit = Math.Max(0, -room);
        scrollTarget = scroll = 0;
        scrollRemainder = 0;
        scrollSpeed = 0;
        waitToPerform = 0;
        pressed = false;
        visibleWidth = Math.Min(count * entryWidth - 1, GameView.width - 2);
    }

    /// <summary>Breaks a caption between its words only: what is a little too long is drawn narrower.</summary>
    private static string[] wrapCaption(string caption)
    {
        GameFont font = GameFont.tahoma7bBrown;
        int widest = caption.Split(' ', '\n').Max(font.getWidth);
        return font.splitToLines(caption, Math.Max(widest, widestCaption));
    }

    /// <summary>Opens the menu beside a row, or moves it there when it is open.</summary>
    public void startAtPosition(ObjectList<Command> commands, int x, int y)
    {
        startAt(commands);
        this.x = x;
        this.y = y;
        while (this.y + entryHeight > GameView.height) this.y -= 2;
    }

    /// <summary>Opens a menu that can only be left by choosing.</summary>
    public void startAtMarked(ObjectList<Command> commands, int position = 0)
    {
        startAt(commands, position);
        marked = true;
    }

    public void close()
    {
        shown = false;
        closing = false;
        InfoDialog.hide();
        if (cancelled)
        {
            clearPanelBubbles();
            Char.npcChatBubble = null;
        }
        else if (performOnClose)
        {
            performOnClose = false;
            clearPanelBubbles();
            if (selectedCommand() is { } command)
            {
                SoundManager.getInstance().playMenuSound();
                command.performAction();
            }
        }
    }

    private static void clearPanelBubbles()
    {
        if (GameView.panel != null) GameView.panel.infoBubble = null;
        if (GameView.panel2 != null) GameView.panel2.infoBubble = null;
    }

    private Command? selectedCommand() => commands.elementAt(selected);

    /// <summary>True while the row slides in or out.</summary>
    public bool isMoving()
    {
        if (entryY.Length == 0) return false;
        return closing ? entryY[^1] < GameView.height : entryY[^1] > y;
    }

    public void update()
    {
        moveScroll();
        animTick++;
        if (closing) slideOut();
        else slideIn();
        if (isMoving() || waitToPerform < 1) return;
        waitToPerform--;
        if (waitToPerform > 0) return;
        if (selected < 0)
        {
            performSelected();
            return;
        }
        performOnClose = true;
        closing = true;
        if (GameView.panel != null) GameView.panel.infoBubble = null;
    }

    private void moveScroll()
    {
        if (pressed) return;
        if (scrollSpeed != 0)
        {
            scrollTarget += scrollSpeed / 100;
            if (scrollTarget < 0) scrollTarget = 0;
            else if (scrollTarget > scrollLimit) scrollTarget = scrollLimit;
            else scroll = scrollTarget;
            scrollSpeed = Scroll.slowDown(scrollSpeed);
        }
        if (scroll != scrollTarget) Scroll.ease(ref scroll, scrollTarget, ref scrollRemainder);
    }

    private void slideIn()
    {
        for (int i = 0; i < entryY.Length; i++)
        {
            int distance = entryY[i] - y;
            if (distance > 0 && animTick > i) entryY[i] -= distance > 1 ? distance / 2 : 1;
        }
        if (entryY.Length > 0 && entryY[^1] <= y) animTick = 0;
    }

    private void slideOut()
    {
        for (int i = 0; i < entryY.Length; i++)
        {
            if (entryY[i] < GameView.height && animTick > i) entryY[i] += (GameView.height - entryY[i]) / 2 + 2;
        }
        if (entryY.Length > 0 && entryY[^1] < GameView.height) return;
        animTick = 0;
        close();
    }

    public void updateMenuKey()
    {
        if (isHidden() || !shown || isMoving()) return;
        updateKeys();
        if (closing) return;
        bool bubbleHeld = updatePanelBubble();
        if (isTapOutside() && !bubbleHeld)
        {
            holdTicks = 0;
            pressX = 0;
            pressed = false;
            GameView.clearAllPointerEvent();
            cancel();
            return;
        }
        if (GameView.isPointerDown || GameView.isTapped && !pressed) drag();
        if (GameView.isPointerJustRelease && pressed) release();
        GameView.clearKeys();
    }

    /// <summary>The menu waits while a summon whitens the screen.</summary>
    private static bool isHidden() => GameScreen.instance is { specialMode: true, flashPending: true };

    private void updateKeys()
    {
        bool free = GameScreen.instance is not { specialMode: true };
        if (GameKey.take(GameKey.up) || GameKey.take(GameKey.left))
        {
            select(selected <= 0 ? commands.size() - 1 : selected - 1);
        }
        else if (GameKey.take(GameKey.down) || GameKey.take(GameKey.right))
        {
            select(selected >= commands.size() - 1 ? 0 : selected + 1);
        }
        else if (GameKey.take(GameKey.fire))
        {
            waitToPerform = keyDelay;
        }
        else if (free && GameKey.take(GameKey.LEFT_SOFT))
        {
            waitToPerform = keyDelay;
            SoundManager.getInstance().playMenuSound();
        }
        else if (free && !marked && GameKey.take(GameKey.RIGHT_SOFT))
        {
            cancel();
            GameView.clearKeys();
        }
    }

    private void select(int index)
    {
        selected = index;
        scrollTarget = Math.Max(0, Math.Min(scrollLimit, (selected + 1) * entryWidth - GameView.width / 2));
        if (selected == 0 || selected == commands.size() - 1) scroll = scrollTarget;
    }

    private void cancel()
    {
        cancelled = true;
        closing = true;
        SoundManager.getInstance().playMenuSound();
    }

    /// <summary>The panel's description above the menu scrolls by itself, and a tap on it leaves the menu open.</summary>
    private static bool updatePanelBubble()
    {
        if ((GameView.panel?.infoBubble ?? GameView.panel2?.infoBubble) is not { } bubble) return false;
        if (!GameView.isPointerHoldIn(bubble.x, 0, bubble.wrapWidth + 2, bubble.h)) return false;
        bubble.updateKey();
        return true;
    }

    private bool isTapOutside() =>
        GameView.isPointerJustRelease && !pressed && !marked && GameScreen.instance is not { specialMode: true }
        && !GameView.isPointerClickIn(x, y, visibleWidth, entryHeight);

    private void drag()
    {
        int pointer = GameView.pointerX;
        if (!pressed)
        {
            if (!GameView.isPointerClickIn(x, y, visibleWidth, entryHeight)) return;
            Array.Fill(lastX, pointer);
            pressed = true;
            pressX = pointer;
            wasScrolling = scrollSpeed != 0;
            scrollSpeed = 0;
            return;
        }
        holdTicks++;
        if (holdTicks > longHoldTicks && pointer == pressX && !wasScrolling)
        {
            pressX = usedPress;
            selected = entryAt(scrollTarget, pointer);
        }
        int moved = pointer - lastX[0];
        if (moved != 0) selected = -1;
        lastX[2] = lastX[1];
        lastX[1] = lastX[0];
        lastX[0] = pointer;
        scrollTarget = Math.Clamp(scrollTarget - moved, 0, scrollLimit);
        if (scroll < 0 || scroll > scrollLimit) moved /= 2;
        scroll -= moved;
    }

    private void release()
    {
        int pointer = GameView.pointerX;
        bool dragged = Math.Abs(pointer - lastX[0]) > dragDistance || Math.Abs(pointer - pressX) > dragDistance || wasScrolling;
        if (!dragged)
        {
            scrollSpeed = 0;
            scrollTarget = Math.Clamp(scroll, 0, scrollLimit);
            pressX = usedPress;
            selected = entryAt(scroll, pointer);
            if (selected >= 0) waitToPerform = tapDelay;
        }
        else if (selected == -1 && !wasScrolling)
        {
            if (scroll < 0) scrollTarget = 0;
            else if (scroll > scrollLimit) scrollTarget = scrollLimit;
            else scrollSpeed = Scroll.flingSpeed(pointer - lastX[2]);
        }
        else if (selected >= 0 && holdTicks > longHoldTicks)
        {
            waitToPerform = 1;
        }
        holdTicks = 0;
        pressed = false;
        GameView.isPointerJustRelease = false;
    }

    /// <summary>The mouse wheel moves a row that is too long for the screen. True when it was over the row.</summary>
    public bool turnWheel(int steps)
    {
        if (!shown || !GameView.isMouseIn(x, y, visibleWidth, entryHeight)) return false;
        scrollTarget = Math.Clamp(scrollTarget - steps * entryWidth / 10, 0, scrollLimit);
        return true;
    }

    /// <summary>The entry under the pointer; none beside a row that is pulled past its end.</summary>
    private int entryAt(int scrolled, int pointer) => Scroll.itemAt(scrolled + pointer - x, entryWidth, commands.size());

    public void paint(Graphics g)
    {
        if (isHidden()) return;
        GameView.resetTrans(g);
        g.translate(-scroll, 0);
        for (int i = 0; i < entryY.Length && i < commands.size(); i++)
        {
            int left = x + i * entryWidth;
            if (left - scroll > GameView.width || left + entryWidth < scroll) continue;
            bool isSelected = i == selected;
            g.drawImage(isSelected ? selectedEntryImage : entryImage, left + 1, entryY[i], Graphics.TOP | Graphics.LEFT);
            Command command = commands.items[i];
            paintCaption(g, command, left + entryWidth / 2, entryY[i], isSelected ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bBrown);
        }
        g.translate(-g.getTranslateX(), -g.getTranslateY());
    }

    private void paintCaption(Graphics g, Command command, int centre, int top, GameFont font)
    {
        string[]? lines = command.captionLines;
        int count = lines?.Length ?? 1;
        int lineHeight = count > roomyLines ? narrowLineHeight : captionLineHeight;
        int lineY = top + (entryHeight - entryFoot - count * lineHeight) / 2 + 1;
        if (lines == null)
        {
            font.drawStringFit(g, command.caption ?? "", centre, lineY, GameFont.CENTER, entryWidth - captionMargin);
        }
        else
        {
            foreach (string line in lines)
            {
                font.drawStringFit(g, line, centre, lineY, GameFont.CENTER, entryWidth - captionMargin);
                lineY += lineHeight;
            }
        }
    }

    public void performSelected()
    {
        InfoDialog.hide();
        selectedCommand()?.performAction();
    }
}
