/*
 * Draws the bubble: frame, speaker, icon, text lines, stars and the soft keys of its commands.
 * paint does the whole box, while paintLines draws only the text for a caller that has its own
 * ground and scroll position. Both take the parsed lines from markup and share paintLine, which
 * places a line by its alignment. Countdown lines advance while they are painted, so a bubble that
 * is not drawn does not count.
 */
namespace Vorlan;

public partial class SpeechBubble
{
    private const int secondMs = 1000;

    private string countdownText = "";
    /// <summary>
    /// The value and line for which countdownText was built. Neither is -1 in use, so the first
    /// call builds the text.
    /// </summary>
    private int countdownTextValue = -1;
    private int countdownTextLine = -1;

    public override void paint(Graphics g)
    {
        if (GameScreen.instance is { specialMode: true, flashPending: true }) return;
        GameView.resetTrans(g);
        if (!hasPlace()) return;
        int boxWidth = wrapWidth + 2;
        PopUp.paintPopupFrame(g, x, y, boxWidth, h, 0xFFFFFF, false);
        if (npc != null)
        {
            // Anchored at its bottom, the avatar stands on the upper edge of the frame.
            SmallImageCache.drawSmallImage(g, npc.avatarImageId, x + 14, y, Graphics.TRANSFORM_NONE, Graphics.LEFT | Graphics.BOTTOM);
        }
        if (iconId != 0)
        {
            SmallImageCache.drawSmallImage(g, iconId, x + boxWidth / 2, y + h - 15, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        }
        paintText(g, boxWidth);
        paintStars(g, x + boxWidth / 2, y + h - 13);
        if (centreCommand != null) GameView.uiPainter.paintSoftKeys(g, null, centreCommand, null);
        if (leftCommand != null) GameView.uiPainter.paintSoftKeys(g, leftCommand, null, rightCommand);
    }

    /// <summary>
    /// A new bubble is at 0, 0 until it has been placed, and is not drawn there. With the panel
    /// open the position does not matter.
    /// </summary>
    private bool hasPlace() => x >= 1 && y >= 1 || GameView.panel is { isShow: true };

    private void paintText(Graphics g, int boxWidth)
    {
        int scrolled = 0;
        if (scroller != null)
        {
            // Scrolled text ends 16 pixels above the lower edge, which keeps it off the stars. The
            // shared scroller goes before the bubble's own scrolling; a bubble with neither sets
            // no clip.
            g.setClip(x, y, boxWidth, h - 16);
            scrolled = scroller.scrollY;
        }
        else if (isScrollable)
        {
            g.setClip(x, y + 1, boxWidth, h - 17);
            scrolled = scrollY;
        }
        g.translate(0, -scrolled);
        for (int i = 0; i < markup.Length; i++)
        {
            int slotY = y + slideOffset + lineHeight * (i + 1);
            if (slotY - scrolled < y - lineHeight) continue;
            if (slotY - scrolled > GameView.height + lineHeight) break;
            if (markup[i].isRule)
            {
                g.setColor(0);
                g.fillRect(x + 10, slotY - 6, wrapWidth - 18, 1);
            }
            else
            {
                paintLine(g, i, MarkupLine.fontOf(markup[i].colorCode), slotY - textShift);
            }
        }
        GameView.resetTrans(g);
    }

    private void paintLine(Graphics g, int index, GameFont font, int lineY)
    {
        ref MarkupLine line = ref markup[index];
        // A negative alignment marks a line that keeps its slot but is not drawn.
        if (line.align < 0) return;
        if (line.countdown >= 0)
        {
            font.drawString(g, countDown(index), x + wrapWidth / 2, lineY, line.align);
        }
        else if (line.align == GameFont.CENTER)
        {
            font.drawString(g, line.text, x + wrapWidth / 2, lineY, GameFont.CENTER);
        }
        else
        {
            // On a marked bubble the first line ends 10 pixels earlier, and the effect is painted
            // in the space this frees.
            bool withMark = isMarked && index == 0;
            font.drawString(g, line.text, x + wrapWidth - (withMark ? 15 : 5), lineY, GameFont.RIGHT);
            if (withMark) TimedEffectRegistry.paintFirstAt(g, x + wrapWidth - 15, lineY);
        }
    }

    /// <summary>The text of a countdown line. It drops each second and begins again after 0.</summary>
    private string countDown(int index)
    {
        // Zero means that no count is running, both at first and after the end. A line with 5
        // shows 5, 4, 3, 2, 1, then 0 for a single paint, because the next paint loads 5 again.
        if (countdownValue == 0)
        {
            countdownValue = markup[index].countdown;
        }
        else
        {
            nowTime = SystemUtils.currentTimeMillis();
            if (nowTime - lastCountdownTime >= secondMs)
            {
                lastCountdownTime = nowTime;
                countdownValue--;
            }
        }
        // The text is joined anew only if the number or the line differs from the last call, not
        // on each frame.
        if (countdownTextValue != countdownValue || countdownTextLine != index)
        {
            countdownTextValue = countdownValue;
            countdownTextLine = index;
            countdownText = countdownValue + " " + markup[index].text;
        }
        return countdownText;
    }

    private void paintStars(Graphics g, int centreX, int centreY)
    {
        // Stars stand 20 apart. With five of them and an image 10 wide, the centres run from -40
        // to +40 around centreX.
        int left = centreX + Graphics.getImageWidth(GamePanel.imgStarEmpty) - 10 * starsTotal;
        for (int i = 0; i < starsTotal; i++)
        {
            g.drawImage(i < starsFilled ? GamePanel.imgStar : GamePanel.imgStarEmpty, left + 20 * i, centreY, Graphics.HCENTER | Graphics.VCENTER);
        }
    }

    /// <summary>Only the lines, in pale colours for a dark ground.</summary>
    public void paintLines(Graphics g, int scrollY)
    {
        // The reset at the end would lose the caller's translation, so it is kept here and put
        // back. The scrollY parameter hides the static field of that name, which plays no part
        // here.
        int translateX = g.getTranslateX();
        int translateY = g.getTranslateY();
        g.translate(0, -scrollY);
        if (hasPlace())
        {
            for (int i = 0; i < markup.Length; i++)
            {
                // The first line lies at y itself, one line higher than in paintText. Nothing is
                // clipped or skipped, so the caller's clip decides what is seen.
                int slotY = y + slideOffset + lineHeight * i;
                if (markup[i].isRule)
                {
                    g.setColor(0xFFFFFF);
                    g.fillRect(x + 10, slotY - 6, wrapWidth - 20, 1);
                }
                else
                {
                    paintLine(g, i, paleFontOf(markup[i].colorCode), slotY - textShift);
                }
            }
        }
        GameView.resetTrans(g);
        g.translate(translateX, translateY);
    }

    private static GameFont paleFontOf(int colorCode) => colorCode switch
    {
        0 => GameFont.tahoma7bWhite,
        1 => GameFont.tahoma7bGreen,
        2 => GameFont.tahoma7bRed,
        _ => GameFont.tahoma7White,
    };
}
