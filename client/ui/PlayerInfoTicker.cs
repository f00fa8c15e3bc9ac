/*
 * Moves an info box after the player's character and decides how long each queued line stays.
 * addInfo and addInfoFrom put lines into the box's queue; update then glides toward the target,
 * picks a new target in follow and ages the current line, in updateQueue while others wait or in
 * updateLast when it is the only one. The last line glides off before the box is emptied. paint
 * only draws, with a shift that motion works out from the position noted at the start of update.
 * The ticker held in GameScreen.secondTicker has extra rules for when it may run and show.
 */
namespace Vorlan;

/// <summary>An info box that glides after the player's character: notices with a blinking assistant, or lines of chat.</summary>
public class PlayerInfoTicker
{
    private const int hiddenY = -40;
    private const int behind = 20;
    private const int idleTime = 200;
    private const int leavingTicks = 20;
    private const int countdownStepMs = 100;

    public static PlayerInfoTicker? instance;

    public int[][] iconTable = [new int[3], new int[3], new int[3]];
    public readonly InfoBox box = new();
    public int direction;
    public int blinkFrame;
    public int blinkTicks;
    public int targetY;
    public int y;
    public int yFraction;
    public int targetX;
    public int x;
    public int xFraction;
    public bool isFinished;
    public bool isEnabled = true;
    public int pressTicks;
    public int speakerId;
    private Motion motion;

    public static PlayerInfoTicker getInstance() => instance ??= new PlayerInfoTicker();

    private bool isChatTicker => this == GameScreen.secondTicker;

    public void init() => iconTable = [new int[3], new int[3], new int[3]];

    /// <summary>A notice for the player, unless it repeats the newest one.</summary>
    public void addInfo(string text, int mode = InfoBox.MODE_NOTICE)
    {
        ObjectList<TimedNotice> queue = box.queue;
        if (queue.size() > 0 && queue.lastElement().text == text) return;
        // With 11 lines in the queue the five oldest go and 6 stay, so a flood of notices can't
        // pile up.
        if (queue.size() > 10)
        {
            for (int i = 0; i < 5; i++) queue.removeElementAt(0);
        }
        box.addInfo(text, mode);
        // The first line of an empty queue starts from the top of the screen behind the player,
        // not from where the box last was.
        if (queue.size() == 1)
        {
            y = 0;
            x = placeBehindPlayer();
        }
        isFinished = false;
    }

    /// <summary>A line of chat.</summary>
    public void addInfoFrom(string text, Char speaker, bool speakerFlag)
    {
        speakerId = speaker.charId;
        box.addInfo(text, InfoBox.MODE_CHAT, speaker, speakerFlag);
        isFinished = false;
    }

    public void clear() => box.clear();

    private static int placeBehindPlayer()
    {
        // A screen place: 20 pixels to the left of a character with dir 1, otherwise 20 to the
        // right.
        var me = Char.myChar();
        return me.cx + (me.dir == 1 ? -behind : behind) - GameScreen.cameraX;
    }

    public void update()
    {
        // Must come before anything in this tick changes x or y.
        motion.begin(x, y);
        if (box.queue.size() == 0 && y != hiddenY)
        {
            // With nothing queued, the box stays until idleTicks runs out and is then parked at
            // hiddenY, which also ends this countdown.
            box.idleTicks--;
            if (box.idleTicks < 1)
            {
                y = hiddenY;
                emptyBox();
            }
        }
        // A return here stops the ageing too, so lines don't run out unseen while the ticker is
        // held.
        if (!isEnabled || isChatTicker && GameScreen.instance?.promptBar != null) return;
        glide();
        if (box.current is not { } line) return;
        // Once a line is finished, leave has set the way out, and follow would pull the box back
        // to the player.
        if (!isFinished) follow(line);
        if (box.queue.size() > 1) updateQueue(line);
        else if (box.queue.size() == 1) updateLast(line);
    }

    private void glide()
    {
        if (targetY != y) Scroll.ease(ref y, targetY, ref yFraction);
        if (targetX != x) Scroll.ease(ref x, targetX, ref xFraction);
        blinkTicks++;
        if (blinkTicks <= 4) return;
        blinkTicks = 0;
        blinkFrame = 1 - blinkFrame;
    }

    private void follow(TimedNotice line)
    {
        if (pressTicks > 0)
        {
            pressTicks--;
            // Acts only on the step from 1 to 0, so one press opens the chat once.
            if (pressTicks == 0)
            {
                GameView.panel.openWorldChat();
                GameView.panel.show();
            }
        }
        var me = Char.myChar();
        int playerX = me.cx - GameScreen.cameraX;
        if (GameView.gameTick % 3 == 0)
        {
            if (line.sender != null) aimAtCorner();
            else aimAtPlayer(playerX, me.cy - GameScreen.cameraY, me.dir);
        }
        direction = playerX < x ? -1 : 1;
    }

    private void aimAtPlayer(int playerX, int playerY, int facing)
    {
        if (facing == 1) targetX = playerX - behind;
        else if (facing == -1) targetX = playerX + behind;
        // Near an edge the target moves inward by half the wrap width: with a width of 100, a
        // target of 10 becomes 60.
        if (targetX <= 24) targetX += box.wrapWidth / 2;
        if (targetX >= GameView.width - 24) targetX -= box.wrapWidth / 2;
        targetY = playerY - 40;
        // Keeps tall boxes below the top of the screen: 3 lines need a y of at least 12 * 3 + 22 =
        // 58.
        if (box.lines != null) targetY = Math.Max(targetY, 12 * box.lines.Length + 22);
    }

    private void aimAtCorner()
    {
        int fromRight = -20;
        if (box.boxW + 155 >= GameView.width - 50)
        {
            targetX = GameView.width - box.boxW / 2 - 20;
            targetY = box.boxH + 45;
            // An upright view wider than 219 keeps the lower place, boxH + 45. Others fall through
            // to the same x but boxH + 10.
            if (GameView.height >= GameView.width && GameView.width > 219) return;
        }
        else
        {
            fromRight = -60;
        }
        targetX = GameView.width + fromRight - box.boxW / 2;
        targetY = box.boxH + 10;
    }

    private void updateQueue(TimedNotice line)
    {
        bool isOver;
        // A line with a countdown lasts until that reaches 0; one without lasts for lifetime
        // ticks.
        if (line.countdown > 0)
        {
            countDown(line);
            isOver = line.countdown == 0;
        }
        else
        {
            box.lineTicks++;
            isOver = box.lineTicks >= line.lifetime;
        }
        if (isOver) box.showNext();
    }

    private void updateLast(TimedNotice line)
    {
        if (line.countdown > 0)
        {
            countDown(line);
            if (line.countdown > 0) return;
            // A countdown that ends empties the box at once, without the 20 leaving ticks of an
            // ordinary line.
            leave();
            box.lineTicks = 0;
            box.clear();
            return;
        }
        box.lineTicks++;
        // With a lifetime of 100, the line starts to leave at tick 100 and the box is emptied at
        // 120. If another line joins in between, updateQueue finds the lifetime already over and
        // shows the next at once.
        isFinished = box.lineTicks >= line.lifetime;
        if (box.lineTicks == line.lifetime) leave();
        else if (box.lineTicks >= line.lifetime + leavingTicks) emptyBox();
    }

    private static void countDown(TimedNotice line)
    {
        long now = SystemUtils.currentTimeMillis();
        // Goes by the clock, at most one step in 100 ms, so a countdown of 30 takes at least 3
        // seconds.
        if (now - line.startTime < countdownStepMs) return;
        line.startTime = now;
        line.countdown--;
    }

    private void leave()
    {
        isFinished = true;
        targetY = hiddenY;
        targetX = placeBehindPlayer();
    }

    private void emptyBox()
    {
        box.lineTicks = 0;
        box.clear();
        box.idleTicks = idleTime;
    }

    public void paint(Graphics g)
    {
        if (!isVisible()) return;
        GameView.resetTrans(g);
        motion.look(x, y);
        int shownX = x + motion.shiftX;
        int shownY = y + motion.shiftY;
        box.paint(g, shownX, shownY, direction);
        // Lines of chat have a sender and get no assistant.
        if (box.current is { sender: null })
        {
            int bob = GameView.gameTick % 10 > 5 ? 1 : 0;
            // The row is the race, held within the three rows of the table; the column is the
            // blink picture, 0 or 1.
            SmallImageCache.drawSmallImage(g, iconTable[Math.Clamp(Char.myChar().race, 0, 2)][blinkFrame], shownX, shownY + 3 + bob,
                Graphics.transformFor(direction), Graphics.HCENTER | Graphics.VCENTER);
        }
        GameView.resetTrans(g);
    }

    private bool isVisible()
    {
        if (!isEnabled || !GameScreen.paintEnabled || Char.isChangingMap || SpeechBubble.scrollBubble != null) return false;
        if (GameView.currentScreen is not (GameScreen or RaceScreen)) return false;
        // The second ticker also needs a running game without a prompt bar or an active PK, and a
        // closed panel.
        return !isChatTicker || GameScreen.instance is { promptBar: null } game && !game.isPkActive() && !GameView.panel.isShow;
    }
}
