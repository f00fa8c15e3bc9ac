/*
 * Shows a row of commands that slides up from the bottom edge, and runs the chosen one after the
 * row has slid out again. startAt lays out the entries, updateMenuKey turns keys and taps into a
 * selection or a cancel, and update moves the entries and counts down waitToPerform. When that
 * runs out with an entry marked, the menu starts closing, and slideOut calls close once the last
 * entry is off the screen. Position, selection and scrolling live in row, while entryY holds where
 * each entry is drawn during the slide.
 */
namespace Vorlan;

/// <summary>The row of square buttons at the bottom of the screen from which the player picks an action.</summary>
public class CommandMenu
{
    private const int entrySize = 60;
    private const int captionWidth = entrySize - 10;
    private const int captionLineHeight = 14;
    private const int mostLines = 4;
    private const int tapDelay = 10;
    private const int keyDelay = 2;

    /// <summary>
    /// Current top of each entry. It is shared by all menus, whereas commands belongs to one, so
    /// paint checks both lengths.
    /// </summary>
    public static int[] entryY = [];
    public static Image? entryImage;
    public static Image? selectedEntryImage;

    public bool shown;
    /// <summary>Whose menu it is, whoever is marked by now.</summary>
    public Npc? speaker;
    public ObjectList<Command> commands = new();
    /// <summary>Moves the entries of a row that is too long for the screen.</summary>
    public readonly Scroll row = new() { vertical = false, keepsSelection = true };
    public bool marked;
    public int animTick;
    /// <summary>
    /// Updates left until the choice is carried out; 0 means nothing is pending. It counts only
    /// while the row stands still.
    /// </summary>
    public int waitToPerform;
    public bool performOnClose;
    public bool cancelled;
    public bool closing;

    /// <summary>
    /// These are references into row, so setting them here changes the scroll's own fields.
    /// </summary>
    public ref int selected => ref row.selected;
    public ref int x => ref row.x;
    public ref int y => ref row.y;
    public ref int visibleWidth => ref row.width;

    public static void loadImages()
    {
        entryImage = GameView.loadImage("/mainImage/myTexture2dbtMenu1.png");
        selectedEntryImage = GameView.loadImage("/mainImage/myTexture2dbtMenu2.png");
    }

    /// <summary>Opens the menu; the position has no effect. Nothing happens while it is open.</summary>
    public void startAt(ObjectList<Command> commands, int position = 0, Npc? speaker = null)
    {
        if (shown) return;
        this.speaker = speaker;
        closing = false;
        performOnClose = false;
        cancelled = false;
        animTick = 0;
        // A lone talk command is carried out at once and the row never appears; a wait dialog is
        // shown instead.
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
        GameView.endWaitDialog();
        // An empty list opens nothing, though the bubbles and the wait dialog are gone by now.
        if (commands.size() == 0) return;
        this.commands = commands;
        layOut();
        // Return is still meant for the line that is being typed.
        selected = GameView.isTouch && !Main.isPC || GameView.isTyping ? -1 : 0;
        shown = true;
    }

    private void layOut()
    {
        int count = commands.size();
        foreach (Command command in commands.items)
        {
            // The menu plays its own sound in close, so the command must not click as well.
            command.clickSound = false;
            command.captionLines = wrapCaption(command.caption ?? "");
        }
        // Negative when the row is too long. On a screen 320 wide, 4 entries leave 80, so the row
        // starts at 40 and cannot scroll. 7 entries give -100, so it starts at 1 and can scroll by
        // 100.
        int room = GameView.width - count * entrySize;
        row.clear();
        row.setStyle(count, entrySize, Math.Max(1, room / 2), 0, Math.Min(count * entrySize - 1, GameView.width - 2), entrySize, false, count);
        row.limitX = Math.Max(0, -room);
        y = GameView.height - UiPainter.commandBarHeight - (GameView.isTouch ? 38 : 35);
        entryY = new int[count];
        // All entries start just below the screen, from where slideIn brings them up to y.
        Array.Fill(entryY, GameView.height);
        waitToPerform = 0;
    }

    /// <summary>Breaks a caption between its words only. A long word is drawn narrower, and so is all that would need a fifth line.</summary>
    private static string[] wrapCaption(string caption)
    {
        GameFont font = GameFont.tahoma7Yellow;
        // The wrap width is never below the widest word, so no word is split. Splitting an empty
        // caption still yields one empty word, which Max needs.
        int widest = caption.Split(' ', '\n').Max(font.getWidth);
        string[] lines = font.splitToLines(caption, Math.Max(widest, captionWidth));
        // With 6 lines the first 3 stay and the last 3 are joined into the fourth.
        return lines.Length > mostLines ? [.. lines[..(mostLines - 1)], string.Join(' ', lines[(mostLines - 1)..])] : lines;
    }

    /// <summary>Opens the menu beside a row, or moves it there when it is open.</summary>
    public void startAtPosition(ObjectList<Command> commands, int x, int y)
    {
        startAt(commands);
        // The position is set after startAt, whose layout would overwrite it. The loop then lifts
        // the row in steps of 2 until its full height fits on the screen.
        this.x = x;
        this.y = y;
        while (this.y + entrySize > GameView.height) this.y -= 2;
    }

    /// <summary>Opens a menu that can only be left by choosing.</summary>
    public void startAtMarked(ObjectList<Command> commands, int position = 0)
    {
        startAt(commands, position);
        // Set after startAt, which clears it when it opens a menu. While marked, neither the right
        // soft key nor a tap outside cancels.
        marked = true;
    }

    public void close()
    {
        // The menu counts as closed before the command runs, because the command may open the next
        // menu and startAt does nothing while shown is set.
        shown = false;
        closing = false;
        InfoDialog.hide();
        // Cancelling wins: no command runs, even if performOnClose is set.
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
        // The last entry stands for the whole row, since it starts last in both directions.
        return closing ? entryY[^1] < GameView.height : entryY[^1] > y;
    }

    public void update()
    {
        row.updateScroll();
        animTick++;
        if (closing) slideOut();
        else slideIn();
        // A delay of 2 acts on the second update after the row has come to rest, a delay of 10 on
        // the tenth.
        if (isMoving() || waitToPerform < 1) return;
        waitToPerform--;
        if (waitToPerform > 0) return;
        // With nothing marked, the menu is not slid out.
        if (selected < 0)
        {
            performSelected();
            return;
        }
        // The command itself runs in close, after the row has left the screen.
        performOnClose = true;
        closing = true;
        if (GameView.panel != null) GameView.panel.infoBubble = null;
    }

    private void slideIn()
    {
        for (int i = 0; i < entryY.Length; i++)
        {
            int distance = entryY[i] - y;
            // Entry i starts one update after the entry before it. Each step halves the distance:
            // 100, 50, 25, 13, 7, 4, 2, 1, 0. The last pixel needs its own case, because 1 / 2 is
            // 0 and the entry would never arrive.
            if (distance > 0 && animTick > i) entryY[i] -= distance > 1 ? distance / 2 : 1;
        }
        // Kept at 0 while the row rests, so that slideOut also starts its entries one after the
        // other.
        if (entryY.Length > 0 && entryY[^1] <= y) animTick = 0;
    }

    private void slideOut()
    {
        for (int i = 0; i < entryY.Length; i++)
        {
            // The extra 2 carries each entry past the edge, where halving alone would stop one
            // pixel short.
            if (entryY[i] < GameView.height && animTick > i) entryY[i] += (GameView.height - entryY[i]) / 2 + 2;
        }
        if (entryY.Length > 0 && entryY[^1] < GameView.height) return;
        animTick = 0;
        close();
    }

    public void updateMenuKey()
    {
        if (isHidden() || !shown) return;
        if (isMoving())
        {
            // Input during the slide is discarded, so a tap cannot hit an entry that is still
            // moving.
            GameView.disownInput();
            return;
        }
        updateKeys();
        // The keys may just have cancelled the menu; a tap must not choose anything after that.
        if (closing) return;
        // Must run before the test for a tap outside, since the bubble lies outside the row and
        // would otherwise close the menu.
        bool bubbleHeld = updatePanelBubble();
        if (isTapOutside() && !bubbleHeld)
        {
            row.letGo();
            GameView.clearAllPointerEvent();
            cancel();
            return;
        }
        ScrollRelease release = row.updateKey();
        // A tap leaves the entry marked for 10 updates before the menu closes, while a held entry
        // is carried out on the next one.
        if (selected >= 0 && release is ScrollRelease.Tapped or ScrollRelease.Held) waitToPerform = release == ScrollRelease.Tapped ? tapDelay : 1;
        GameView.clearKeys();
    }

    /// <summary>The menu waits while a summon whitens the screen.</summary>
    private static bool isHidden() => GameScreen.instance is { specialMode: true, flashPending: true };

    private void updateKeys()
    {
        // In the game screen's special mode the soft keys are left alone, but arrows and fire
        // still work.
        bool free = GameScreen.instance is not { specialMode: true };
        if (GameKey.take(GameKey.up) || GameKey.take(GameKey.left))
        {
            // Wraps round at both ends. With nothing marked (-1), going back marks the last entry
            // and going forward the first.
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
        // Brings the right edge of the marked entry to the middle of the screen, within the scroll
        // range. At width 320 with 7 entries, index 3 gives 240 - 160 = 80, and index 5 gives 200,
        // cut to 100.
        row.targetX = Math.Max(0, Math.Min(row.limitX, (selected + 1) * entrySize - GameView.width / 2));
        // At either end the row jumps there at once, so wrapping round does not glide past all
        // entries.
        if (selected == 0 || selected == commands.size() - 1) row.scrollX = row.targetX;
    }

    private void cancel()
    {
        // Only sets the flags; the bubbles are cleared in close, after the slide.
        cancelled = true;
        closing = true;
        SoundManager.getInstance().playMenuSound();
    }

    /// <summary>The panel's description above the menu scrolls by itself, and a tap on it leaves the menu open.</summary>
    private static bool updatePanelBubble()
    {
        // The second panel's bubble counts only when the first panel has none.
        if ((GameView.panel?.infoBubble ?? GameView.panel2?.infoBubble) is not { } bubble) return false;
        if (!GameView.isPointerHoldIn(bubble.x, bubble.y, bubble.wrapWidth + 2, bubble.h)) return false;
        bubble.updateKey();
        return true;
    }

    private bool isTapOutside() =>
        GameView.isPointerJustRelease && !row.pressed && !marked && GameScreen.instance is not { specialMode: true }
        && !GameView.isPointerClickIn(x, y, visibleWidth, entrySize);

    /// <summary>The mouse wheel moves a row that is too long for the screen. True when it was over the row.</summary>
    public bool turnWheel(int steps)
    {
        if (!shown || !GameView.isMouseIn(x, y, visibleWidth, entrySize)) return false;
        // One step moves the row by 6 pixels. A row that fits has limitX 0 and stays put, but the
        // wheel still counts as used.
        row.targetX = Math.Clamp(row.targetX - steps * entrySize / 10, 0, row.limitX);
        return true;
    }

    public void paint(Graphics g)
    {
        if (isHidden()) return;
        GameView.resetTrans(g);
        g.translate(-row.scrollX, 0);
        for (int i = 0; i < entryY.Length && i < commands.size(); i++)
        {
            int left = x + i * entrySize;
            // Skips entries that lie wholly off the screen.
            if (left - row.scrollX > GameView.width || left + entrySize < row.scrollX) continue;
            bool isSelected = i == selected;
            g.drawImage(isSelected ? selectedEntryImage : entryImage, left + 1, entryY[i], Graphics.TOP | Graphics.LEFT);
            Command command = commands.items[i];
            paintCaption(g, command, left + entrySize / 2, entryY[i], isSelected ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bBrown);
        }
        g.translate(-g.getTranslateX(), -g.getTranslateY());
    }

    private void paintCaption(Graphics g, Command command, int centre, int top, GameFont font)
    {
        string[] lines = command.captionLines ?? [];
        int lineY = top + (entrySize - lines.Length * captionLineHeight) / 2 + 1;
        foreach (string line in lines)
        {
            font.drawStringFit(g, line, centre, lineY, GameFont.CENTER, captionWidth);
            lineY += captionLineHeight;
        }
    }

    /// <summary>
    /// Runs the marked command right away, without closing the menu or waiting for a slide.
    /// </summary>
    public void performSelected()
    {
        InfoDialog.hide();
        selectedCommand()?.performAction();
    }
}
