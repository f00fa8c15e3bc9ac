/*
 * Shows queued lines one at a time above an anchor point. addInfo gives each line its lifetime and
 * shows it at once if the queue was empty; update counts the ticks and showNext moves on.
 * showFirst wraps the text and works out the box relative to the anchor, so paint only has to
 * translate there. A line with a sender is painted as chat, with head, name and time bar, and any
 * other as a notice with a tail.
 */
namespace Vorlan;

/// <summary>A queue of short lines; the first stands in a white frame with a tail, such as what a character says.</summary>
public class InfoBox
{
    /// <summary>Kinds of lines: a notice, an empty line that hides the box, and a line of chat.</summary>
    public const int MODE_NOTICE = 0;
    public const int MODE_HIDDEN = 1;
    public const int MODE_CHAT = 3;

    public const int HIDDEN_LIFETIME = 10_000_000;

    private const int maxQueued = 10;
    private const int shortestLifetime = 70;
    private const int chatLifetime = 300;
    private const int chatWrapWidth = 120;
    private const int lineHeight = 12;
    private const int tailWidth = 9;
    private const int tailHeight = 8;

    public static Image? imgTail;

    public readonly ObjectList<TimedNotice> queue = new();
    public TimedNotice? current;
    public int wrapWidth = 100;
    /// <summary>
    /// Updates for which the current line has been counted; update compares it with the line's
    /// lifetime.
    /// </summary>
    public int lineTicks;
    public int idleTicks;
    /// <summary>
    /// Belongs to the box and not to a line: the latest addInfo sets it, even while an earlier line
    /// is showing.
    /// </summary>
    public int mode;
    public int boxX;
    public int boxY;
    public int boxW;
    public int boxH;

    /// <summary>Left edge of the plate under a line of chat, which has room for a head.</summary>
    private int plateX => boxX - 23;

    private MarkupLine[] markup = [];
    private string[] chatLines = [];

    /// <summary>The current line, wrapped; one entry for a line of chat.</summary>
    public string[]? lines
    {
        get;
        set
        {
            field = value;
            // The parsed form follows each change of the lines, so paintNotice need not parse on
            // every frame.
            markup = value == null ? [] : MarkupLine.parseAll(value, withCountdown: false);
        }
    }

    public static void loadImages() => imgTail ??= GameView.loadImage("/mainImage/myTexture2dgocnhon.png");

    public void addInfo(string text, int mode = MODE_NOTICE, Char? speaker = null, bool speakerFlag = false)
    {
        this.mode = mode;
        // The check comes before adding, so the queue holds up to 11 lines.
        if (queue.size() > maxQueued) queue.removeElementAt(0);
        // A notice of 40 characters stays for 70 updates, one of 120 characters for 120.
        TimedNotice line = new(text)
        {
            lifetime = mode switch
            {
                MODE_NOTICE => Math.Max(text.Length, shortestLifetime),
                MODE_HIDDEN => HIDDEN_LIFETIME,
                MODE_CHAT => chatLifetime,
                _ => shortestLifetime,
            },
        };
        if (mode == MODE_CHAT)
        {
            line.startTime = SystemUtils.currentTimeMillis();
            // Two units per character within 30 to 200, so 50 characters give 100. The total is
            // kept as the full length of the time bar.
            line.countdown = line.countdownTotal = Math.Clamp(2 * text.Length, 30, 200);
        }
        if (speaker != null)
        {
            line.sender = speaker;
            line.senderFlag = speakerFlag;
            // A line with a speaker goes into the panel's world chat even when the player has that
            // chat switched off; only the box then leaves it out.
            GameView.panel.addWorldChatMessage(line);
            if (!GameView.panel.viewWorldChat) return;
        }
        queue.addElement(line);
        // Any later line waits until showNext reaches it.
        if (queue.size() == 1) showFirst();
    }

    /// <summary>Makes the first line of the queue the current one.</summary>
    public void showFirst()
    {
        TimedNotice line = current = queue.firstElement();
        wrapWidth = GameView.width == 128 ? 128 : 100;
        // The sender decides the layout here, not the mode.
        bool isChat = line.sender != null;
        int count;
        if (isChat)
        {
            lines = [line.text];
            chatLines = GameFont.infoWhite.splitToLines(line.text, chatWrapWidth);
            count = Graphics.zoom == 1 ? 1 : chatLines.Length;
        }
        else
        {
            lines = MarkupLine.wrap(line.text, wrapWidth - 10);
            count = lines.Length;
        }
        // All values are relative to the anchor, with the box above it. Two notice lines at wrap
        // width 100 give x -51, y -47, width 102 and height 37, so the bottom edge is at -10,
        // where the tail joins.
        boxX = -(wrapWidth / 2) - 1;
        boxY = -lineHeight * count - 23;
        boxW = wrapWidth + 2 + (isChat ? 30 : 0);
        boxH = lineHeight * count + 13 + (isChat ? 5 : 0);
    }

    /// <summary>Drops the first line and shows the next, if there is one.</summary>
    public void showNext()
    {
        lineTicks = 0;
        queue.removeElementAt(0);
        // After the last line, current and lines keep their old values; paint and update look at
        // the queue first.
        if (queue.size() > 0) showFirst();
    }

    public void update()
    {
        // The lifetime starts only once the countdown has reached 0. A notice is given no
        // countdown in addInfo, while chat must run its countdown down first.
        if (queue.size() == 0 || current is not { countdown: 0 }) return;
        lineTicks++;
        if (lineTicks >= current.lifetime) showNext();
    }

    public void clear()
    {
        queue.removeAllElements();
        lines = null;
    }

    /// <summary>Draws the current line; the anchor is where the tail points.</summary>
    public void paint(Graphics g, int x, int y, int direction)
    {
        if (queue.size() == 0) return;
        g.translate(x, y);
        if (lines is { Length: > 0 } && mode != MODE_HIDDEN && current != null)
        {
            if (current.sender is { } speaker)
            {
                paintChat(g, current, speaker);
                // Returns without translating back, because paintChat has already reset the
                // translation.
                return;
            }
            paintNotice(g, direction);
        }
        g.translate(-x, -y);
    }

    private void paintNotice(Graphics g, int direction)
    {
        PopUp.paintPopupFrame(g, boxX, boxY, boxW, boxH, 0xFFFFFF, false);
        bool right = direction == 1;
        // The tail is mirrored and moved to the other side of the anchor unless the direction is
        // 1.
        g.drawRegion(imgTail, 0, 0, tailWidth, tailHeight, right ? Graphics.TRANSFORM_NONE : Graphics.TRANSFORM_MIRROR,
            right ? -18 : 17, -11, Graphics.HCENTER | Graphics.TOP);
        GameFont font = GameFont.tahoma7;
        int lineY = -lineHeight * markup.Length - 17;
        foreach (ref readonly MarkupLine line in markup.AsSpan())
        {
            // The font carries over: a line whose code has no font of its own keeps that of the
            // line before.
            font = fontOf(line.colorCode, font);
            // Lines wholly above the top of the screen are skipped.
            if (g.getTranslateY() + lineY > -lineHeight) font.drawString(g, line.text, 0, lineY, GameFont.CENTER);
            lineY += lineHeight;
        }
    }

    private static GameFont fontOf(int colorCode, GameFont current) =>
        colorCode is >= MarkupLine.NO_CODE and <= 5 or 7 ? MarkupLine.fontOf(colorCode) : current;

    private void paintChat(Graphics g, TimedNotice line, Char speaker)
    {
        int extra = Graphics.zoom == 1 ? 0 : 10;
        int hintHeight = GameView.isTouch ? 0 : 14;
        int top = boxY - extra / 2;
        int height = extra + boxH + hintHeight;
        PopUp.paintBackground(g, plateX, top, boxW + 25, height, false);
        paintTimeBar(g, line, top + height);
        // Once the countdown is over, only the plate and the empty bar are drawn.
        if (line.countdown != 0)
        {
            speaker.paintHeadIcon(g, boxX + 5, boxY + boxH / 2);
            GameFont nameFont = line.senderFlag ? GameFont.infoYellow : GameFont.tahoma7bGreenAlias;
            int nameY = boxY + (Graphics.zoom == 1 ? 3 : -3);
            nameFont.drawStringFit(g, speaker.name, boxX + 12, nameY, GameFont.LEFT, chatWrapWidth);
            if (Graphics.zoom != 1 && speaker.hasBadgeZero)
            {
                // The offset is capped at the same width as the name, so the effect stays beside a
                // name that was squeezed to fit.
                TimedEffectRegistry.paintFirstAt(g, boxX + 12 + Math.Min(GameFont.infoYellow.getWidth(speaker.name), chatWrapWidth), nameY);
            }
            if (!GameView.isTouch)
            {
                GameFont.infoGreen.drawString(g, TextField.isQwerty ? "Nhấn Y để chat" : "Nhấn # để chat",
                    boxX + boxW / 2 + 10, boxY + boxH, GameFont.CENTER);
            }
            for (int i = 0; i < chatLines.Length; i++)
            {
                GameFont.infoWhite.drawString(g, chatLines[i], boxX + 12, boxY + 9 + lineHeight * i, GameFont.LEFT);
            }
        }
        GameView.resetTrans(g);
    }

    private void paintTimeBar(Graphics g, TimedNotice line, int y)
    {
        int barWidth = boxW + (SystemUtils.buildVariant == 1 ? 28 : 25);
        g.setColor(0x442211);
        g.fillRect(plateX, y, barWidth, 2);
        g.setColor(0x00AAEE);
        // The blue part shrinks with the countdown: 60 of 100 on a bar 157 wide gives 94 pixels. A
        // total of 0 is raised to 1 to avoid dividing by zero.
        g.fillRect(plateX, y, Math.Max(0, barWidth * line.countdown / Math.Max(1, line.countdownTotal)), 2);
    }
}
