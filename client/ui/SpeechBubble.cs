/*
 * Creates, places, times and removes the talk bubbles, and handles the input of the one that is
 * open. createBubble builds each bubble and adds it to mapEffects; the paged and the scroll
 * variant also put it in their slot and give it commands or a scroller. Each tick moveOn places a
 * bubble and counts down its time, called by update or, for the bubble with the input, from
 * outside. updateKey turns presses into commands, whose actions come back through perform to turn
 * a page, open a link or close. Slots, scroller and input lock live in LoginState.now and are
 * shared by the bubbles.
 */
namespace Vorlan;

/// <summary>
/// The text box in which characters and the server talk to the player. Two of them take input: the paged bubble and
/// the scroll bubble. The panel and the collection cards use it as their description box.
/// </summary>
public partial class SpeechBubble : MapEffectBase, ActionListener
{
    private const int nextPageAction = 8000;
    private const int openLinkAction = 1000;
    private const int closeAction = 1001;
    /// <summary>
    /// Counted in ticks by moveOn, like the two below; letterLockMs is in milliseconds.
    /// </summary>
    private const int queuedDuration = 100_000;
    private const int releasedLineLifetime = 10;
    private const int lockTicks = 10;
    private const int letterLockMs = 700;
    private const int maxWrapWidth = 320;
    private const int lineHeight = 12;
    /// <summary>This speaker's bubbles hide the player's notices.</summary>
    private const int assistantNpcId = 5;
    /// <summary>Stars above it glow.</summary>
    public const int glowThreshold = 7;

    public static long nowTime;
    public static long lastCountdownTime;
    /// <summary>
    /// These properties hand out references into LoginState.now, so assigning to one writes there,
    /// and a different object in now brings its own bubbles and lock.
    /// </summary>
    public static ref SpeechBubble? pagedBubble => ref LoginState.now.pagedBubble;
    public static ref SpeechBubble? scrollBubble => ref LoginState.now.scrollBubble;

    /// <summary>A text waits for the player to read on.</summary>
    public static bool isTalking => pagedBubble != null || scrollBubble != null;

    public static ref string? pendingText => ref LoginState.now.pendingText;
    public static ref Npc? pendingNpc => ref LoginState.now.pendingNpc;
    public static ref Scroll? scroller => ref LoginState.now.bubbleScroller;
    public static ref bool hidesTicker => ref LoginState.now.bubbleHidesTicker;
    public static ref int inputLock => ref LoginState.now.bubbleInputLock;
    /// <summary>
    /// One scroll position for every bubble with isScrollable, kept outside LoginState.
    /// </summary>
    public static int scrollY;

    public int wrapWidth = 100;
    /// <summary>
    /// Ticks left. Zero ends the bubble, while a negative value is never counted down and so sets
    /// no time limit.
    /// </summary>
    public int duration;
    /// <summary>
    /// Pushes the lines down. moveOn takes off one per tick but stops at 1, so a slide that has
    /// begun ends there and not at 0.
    /// </summary>
    public int slideOffset;
    public int x;
    public int y;
    public int h;
    public int maxScroll;
    public Npc? npc;
    public int pageIndex;
    public string[] pages = [];
    public Command? centreCommand;
    public Command? leftCommand;
    public Command? rightCommand;
    public sbyte starsFilled;
    public sbyte starsTotal;
    public int countdownValue;
    public int textShift;
    public int iconId;
    public bool isScrollable;
    public int lastDragY;
    public bool isMarked;

    /// <summary>A letter comes unasked: until then Return is still meant for the game.</summary>
    private long returnFrom;
    /// <summary>
    /// Parsed from lines by its setter and nowhere else. Assign a whole new array to lines;
    /// changing an element in place would leave the old marks on screen.
    /// </summary>
    private MarkupLine[] markup = [];

    /// <summary>The lines shown, with their marks.</summary>
    public string[] lines
    {
        get;
        set
        {
            field = value;
            markup = MarkupLine.parseAll(value);
        }
    } = [];

    /// <summary>Makes a bubble that stands in no slot: it shows until its time is over.</summary>
    public static SpeechBubble createBubble(string text, int duration, Npc? npc)
    {
        // Locks page turning for ten ticks, so that the press which led to this bubble does not
        // turn its page as well.
        inputLock = lockTicks;
        int menuX = GameView.menu is { shown: true } menu ? menu.x : 0;
        // A view 128 wide gives the full 128, and a text under 10 characters gives 64. Otherwise,
        // with no menu, a view of 240 gives 210 and one of 400 gives 320, the upper limit.
        SpeechBubble bubble = new()
        {
            wrapWidth = GameView.width == 128 ? 128 : text.Length < 10 ? 64 : Math.Min(maxWrapWidth, GameView.width - 30 - menuX),
            npc = npc,
            duration = duration,
        };
        bubble.lines = MarkupLine.wrap(text, bubble.wrapWidth - 10);
        // Three lines make 3 * 12 + 25 = 61. Longer texts stop at 80 less than the view, and the
        // rest has to be scrolled.
        bubble.h = Math.Min(lineHeight * bubble.lines.Length + 25, GameView.height - 80);
        // Only one bubble can be the current talk: an older one with a speaker loses its right to
        // stay and goes at its next moveOn.
        Char.npcChatBubble = bubble;
        mapEffects.addElement(bubble);
        if (npc?.charId == assistantNpcId) hideTicker();
        else releaseTicker();
        // The first countdown second starts now, and startScrollBubble measures its letter lock
        // from the same moment.
        nowTime = lastCountdownTime = SystemUtils.currentTimeMillis();
        return bubble;
    }

    public static SpeechBubble createBubbleWithIcon(string text, int duration, Npc? npc, int iconId)
    {
        SpeechBubble bubble = createBubble(text, duration, npc);
        bubble.iconId = iconId;
        bubble.h += 15;
        return bubble;
    }

    /// <summary>Talk in pages, one for each line of the text.</summary>
    public static void startPagedBubble(string text, int duration, Npc? npc)
    {
        // Split gives at least one page, even for an empty text. Only the first becomes a bubble
        // here; turnPage makes the others from the same array.
        string[] pages = text.Split('\n');
        pagedBubble = createBubble(pages[0], duration, npc);
        pagedBubble.pages = pages;
        string caption = pages.Length == 1 ? TextTable.close : TextTable.continueReading;
        // One command serves every page, as turnPage hands it on, so the caption depends on the
        // number of pages at the start.
        pagedBubble.centreCommand = new Command(caption, pagedBubble, nextPageAction, null, GameView.width / 2 - 35, GameView.height - 35);
        SoundManager.getInstance().playBubbleSound();
    }

    /// <summary>A long text in a scrolled box, to which the caller adds commands.</summary>
    public static void startScrollBubble(string text, int duration, Npc npc)
    {
        if (npc.charId != assistantNpcId && GameScreen.mainTicker.isFinished) GameScreen.mainTicker.isEnabled = false;
        SpeechBubble bubble = scrollBubble = createBubble(text, duration, npc);
        bubble.textShift = 5;
        bubble.x = centredX(bubble.wrapWidth);
        // The scroller needs the position now, while place would set it only at the first moveOn.
        bubble.y = GameView.height - bubble.h - 20;
        bubble.pages = [text];
        bubble.returnFrom = nowTime + letterLockMs;
        scroller = new Scroll();
        // Each text line is a row. A box that holds its whole text has a limit of 0. In a view 240
        // high, 20 lines get a box of 160 and a window of 135, which leaves 240 - 135 = 105 to
        // scroll.
        scroller.setStyle(bubble.lines.Length, lineHeight, bubble.x, bubble.y - 5 + lineHeight, bubble.wrapWidth + 2, bubble.h - 25, true, 1);
        SoundManager.getInstance().playBubbleSound();
    }

    /// <summary>Talks as soon as no other paged bubble is open; of several waiting texts the last one stays.</summary>
    public static void queueNpcBubble(string text, Npc? npc)
    {
        pendingText = text;
        pendingNpc = npc;
        // With a paged bubble open the text waits until turnPage reaches the end of its last page.
        if (pagedBubble == null) startPending();
    }

    private static void startPending()
    {
        string text = pendingText ?? "";
        Npc? npc = pendingNpc;
        // The slots are emptied before the bubble starts, so the same text cannot start twice.
        pendingText = null;
        pendingNpc = null;
        startPagedBubble(text, queuedDuration, npc);
    }

    /// <summary>A menu that opens takes the place of all talk.</summary>
    public static void dropAll()
    {
        pagedBubble = null;
        releaseTicker();
        // Goes backwards, because a removal moves the later elements down and a forward loop would
        // miss the next one.
        for (int i = mapEffects.size() - 1; i >= 0; i--)
        {
            if (mapEffects.items[i] is SpeechBubble) mapEffects.removeElementAt(i);
        }
    }

    /// <summary>Moves on every bubble but the one that has the input, which the canvas moves.</summary>
    public override void update()
    {
        // The scroll bubble goes before the paged one. Moving the bubble with the input here as
        // well would use up its time and the lock at double speed.
        if (this != (scrollBubble ?? pagedBubble)) moveOn();
    }

    public void moveOn()
    {
        // Set anew each tick, so while a scroller exists the ticker stays off whatever else
        // switched it on.
        GameScreen.mainTicker.isEnabled = scroller == null;
        scroller?.updateScroll();
        place();
        if (duration > 0) duration--;
        if (inputLock > 0) inputLock--;
        if (slideOffset > 1) slideOffset--;
        // A bubble with a speaker must also still be the current talk. One with duration 1 falls
        // to 0 above and is given up in the same tick.
        bool stays = duration != 0 && (npc == null || Char.npcChatBubble == this);
        // The bubble is only listed for removal, not taken out of mapEffects here, and the check
        // keeps it from being listed twice.
        if (!stays && !pendingRemovals.contains(this)) pendingRemovals.addElement(this);
    }

    private void place()
    {
        textShift = 0;
        x = centredX(wrapWidth);
        // With a menu open the bubble sits right on top of it, and the soft keys do not matter.
        if (GameView.menu is { shown: true } menu)
        {
            y = menu.y - h;
            return;
        }
        // Its own commands or any soft key of the game screen raise the box from 5 to 20 above the
        // bottom and move the text up by 5.
        bool hasSoftKeys = centreCommand != null || leftCommand != null
            || GameScreen.instance is { } game && (game.left != null || game.center != null || game.right != null);
        textShift = hasSoftKeys ? 5 : 0;
        y = GameView.height - (hasSoftKeys ? 20 : 5) - h;
    }

    private static int centredX(int wrapWidth) => GameView.width / 2 - wrapWidth / 2 - 1;

    public void updateKey()
    {
        // Return runs the centre command, or else the left, or else the right one.
        Command? command = centreCommand ?? leftCommand ?? rightCommand;
        // The key is taken before the time is checked, so a Return that comes too early is used up
        // and does not fire later. Bubbles other than the scroll bubble have no such wait.
        bool isReturn = GameKey.take(GameKey.fire) && SystemUtils.currentTimeMillis() >= returnFrom;
        // Without a button nothing else would close it.
        if (command == null && this == scrollBubble && (isReturn || isAnythingPressed))
        {
            GameView.clearKeys();
            closeScrollBubble();
            return;
        }
        if (isScrollable) updateBoxScroll();
        if (scroller != null) updateScroller(scroller);
        if (isReturn || Screen.isCommandPressed(GameView.currentScreen?.center) || Screen.isCommandPressed(centreCommand))
        {
            Screen.pressedArea = -1;
            command?.performAction();
        }
        // While a finger holds the list, the side commands are left alone, so dragging the text
        // cannot set them off. The scroller is read again because the command above may have
        // closed it.
        if (scroller is { pressed: true }) return;
        performWhenPressed(leftCommand, GameKey.LEFT_SOFT);
        performWhenPressed(rightCommand, GameKey.RIGHT_SOFT);
    }

    private static bool isAnythingPressed => GameView.isTapped || GameView.lastKeyChar != 0 || GameScreen.isAnyKeyPressed();

    private void updateBoxScroll()
    {
        if (GameKey.take(GameKey.down)) scrollBy(1);
        if (GameKey.take(GameKey.up)) scrollBy(-1);
        if (!GameView.isPointerMove || !GameView.isPointerHoldIn(x, 0, wrapWidth + 2, h))
        {
            // Zero stands for no drag, so the next touch only notes where it began and the text
            // does not jump.
            lastDragY = 0;
            return;
        }
        // The text follows the finger: from 120 up to 112 scrolls on by 8, within 0 and maxScroll.
        if (lastDragY != 0) scrollY = Math.Clamp(scrollY + lastDragY - GameView.pointerY, 0, maxScroll);
        lastDragY = GameView.pointerY;
    }

    private static void updateScroller(Scroll scroller)
    {
        // Keys move only the target, by one line within the limit; updateScroll in moveOn then
        // glides there.
        if (GameView.isTouch) scroller.updateKey();
        if (GameView.keyPressed[GameKey.up]) scroller.targetY = Math.Max(0, scroller.targetY - lineHeight);
        if (GameKey.take(GameKey.down)) scroller.targetY = Math.Min(scroller.limitY, scroller.targetY + lineHeight);
    }

    private static void performWhenPressed(Command? command, int key)
    {
        if (command == null || !GameView.keyPressed[key] && !Screen.isCommandPressed(command)) return;
        // The press is cleared before the command runs, so whatever the command opens does not
        // react to it too.
        GameView.clearKeyPressed();
        GameView.isPointerClick = false;
        Screen.pressedArea = -1;
        command.performAction();
    }

    public void scrollBy(int lines) => scrollY = Math.Clamp(scrollY + lineHeight * lines, 0, maxScroll);

    public void perform(int action, object? param)
    {
        switch (action)
        {
            // While the lock runs, the press is dropped and not kept for later.
            case nextPageAction when inputLock == 0:
                turnPage();
                break;
            case openLinkAction:
                openLink(param as string ?? "");
                break;
            case closeAction:
                closeScrollBubble();
                break;
        }
    }

    private void turnPage()
    {
        // The next page gets the time that is left, so it must be read before the zero that ends
        // this bubble. Having lost its slot, this one is then moved by update and removed.
        int left = duration;
        duration = 0;
        if (pageIndex + 1 < pages.Length)
        {
            SpeechBubble next = createBubble(pages[pageIndex + 1], left, npc);
            next.pages = pages;
            next.pageIndex = pageIndex + 1;
            next.centreCommand = centreCommand;
            // The command still points to this bubble. Without the new listener the next press
            // would open the same page again.
            if (centreCommand != null) centreCommand.listener = next;
            pagedBubble = next;
            return;
        }
        // The slot is emptied first, because a waiting text fills it again at once. createBubble
        // then sees to the notices, so releaseTicker is needed only if nothing waits.
        Char.npcChatBubble = null;
        pagedBubble = null;
        GameScreen.mainTicker.isEnabled = true;
        if (pendingText != null) startPending();
        else releaseTicker();
    }

    /// <summary>While the assistant talks, an empty line keeps the player's notices away.</summary>
    private static void hideTicker()
    {
        hidesTicker = true;
        GameScreen.mainTicker.addInfo("", InfoBox.MODE_HIDDEN);
    }

    private static void releaseTicker()
    {
        // Returns at once if nothing is hidden, which lets every new bubble and every close call
        // it.
        if (!hidesTicker) return;
        hidesTicker = false;
        InfoBox box = GameScreen.mainTicker.box;
        box.lineTicks = 0;
        foreach (TimedNotice line in box.queue.items)
        {
            // Only the hiding lines get a short life, so that they run out and the notices behind
            // them follow; other notices keep their own.
            if (line.lifetime == InfoBox.HIDDEN_LIFETIME) line.lifetime = releasedLineLifetime;
        }
    }

    private void openLink(string link)
    {
        try
        {
            AppShell.platformRequest(link);
        }
        catch (Exception)
        {
            // A link that cannot be opened changes nothing.
        }
        // Reached even if the link could not be opened. On a PC the bubble closes and the game
        // goes on; elsewhere the shell is told that the app ends.
        if (!Main.isPC) AppShell.notifyDestroyed();
        GameView.endWaitDialog();
        if (Main.isPC) closeScrollBubble();
    }

    private void closeScrollBubble()
    {
        duration = 0;
        // The scroller is shared, so leaving it would keep the ticker off in moveOn and make other
        // bubbles clip and scroll by it.
        scroller = null;
        Char.npcChatBubble = null;
        // With the slot empty, update moves this bubble again, finds its duration at 0 and has it
        // removed.
        scrollBubble = null;
        GameScreen.mainTicker.isEnabled = true;
        releaseTicker();
    }
}
