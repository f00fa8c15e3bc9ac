/*
 * Draws soft keys, text boxes and dialog boxes straight onto the given Graphics, with later
 * strokes lying over earlier ones. paintSoftKeys passes each command through hasCaption and then
 * either lets it paint itself or places it in the bottom bar. paintTextBox builds on
 * paintRoundBox, which takes its corner picture from GameView. paintDialogBox uses the shared
 * ornaments, so loadImages has to run before it.
 */
namespace Vorlan;

/// <summary>The shared look of soft keys and dialog boxes.</summary>
public class UiPainter
{
    public const int colorDialogFill = 0xF0E6C3;
    private const int colorDialogEdge = 0x8E855B;
    private const int colorDialogRim = 0xDFD08F;
    /// <summary>Outlines, lines in the panel, bars.</summary>
    public const int colorOrange = 0xCE5E0C;
    private const int colorRoundFill = 0xDAC9B4;
    private const int colorBoxEdge = 0x664400;
    private const int softKeyImageWidth = 70;
    private const int cornerSize = 16;

    /// <summary>
    /// Places in imgOrnaments, which loadImages fills from pictures numbered one higher:
    /// bottomRight is 3 and comes from picture 4. A changed order here needs the pictures
    /// renumbered too.
    /// </summary>
    private const int topLeft = 0, bottomLeft = 1, topRight = 2, bottomRight = 3, topCentre = 4, bottomCentre = 5;

    public static readonly Image?[] imgOrnaments = new Image?[6];
    public static int commandBarHeight = 24;
    /// <summary>
    /// Pixel width measured by the latest hasCaption call that got a command; a null command leaves
    /// the earlier value standing.
    /// </summary>
    public static int lastCaptionWidth;

    public static void loadImages()
    {
        for (int i = 0; i < imgOrnaments.Length; i++) imgOrnaments[i] = GameView.loadImage("/mainImage/myTexture2dgoc" + (i + 1) + ".png");
    }

    /// <summary>Commands with a place of their own paint themselves; the others lie in the bar at the bottom.</summary>
    public void paintSoftKeys(Graphics g, Command? left, Command? center, Command? right)
    {
        if (hasCaption(left))
        {
            // A left command at x 0 counts as having its own place, whereas the centre and right
            // ones need x of at least 1.
            if (left.x >= 0 && left.y >= 1) left.paint(g);
            else paintSoftKey(g, left, 0, 1, 35);
        }
        if (hasCaption(center))
        {
            if (center.x >= 1 && center.y >= 1) center.paint(g);
            else paintSoftKey(g, center, 1, GameView.width / 2 - softKeyImageWidth / 2, GameView.width / 2);
        }
        if (hasCaption(right))
        {
            // The caption is centred on the second number, about the middle of the 70 pixel
            // picture: on a screen 320 wide the picture starts at 249 and the caption centres on
            // 285.
            if (right.x >= 1 && right.y >= 1) right.paint(g);
            else paintSoftKey(g, right, 2, GameView.width - softKeyImageWidth - 1, GameView.width - 35);
        }
    }

    /// <summary>
    /// Also sets lastCaptionWidth. A null command or an empty caption gives false, which is why
    /// paintSoftKey may use the caption without a null check.
    /// </summary>
    private static bool hasCaption([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] Command? command)
    {
        if (command == null) return false;
        lastCaptionWidth = string.IsNullOrEmpty(command.caption) ? 0 : GameFont.tahoma7bBrown.getWidth(command.caption);
        return lastCaptionWidth > 0;
    }

    private static void paintSoftKey(Graphics g, Command command, int area, int x, int captionX)
    {
        int top = GameView.height - Screen.softKeyHeight;
        g.drawImage(Screen.pressedArea == area ? GameScreen.imgButtonFocus : GameScreen.imgButton, x, top - 1, 0);
        // The caption gets 58 pixels, 12 fewer than the picture is wide.
        GameFont.tahoma7bBrown.drawStringFit(g, command.caption!, captionX, top + 6, GameFont.CENTER, softKeyImageWidth - 12);
    }

    /// <summary>A rounded box with centred lines, which its height does not limit.</summary>
    public void paintTextBox(Graphics g, int x, int y, int w, int h, string[] lines)
    {
        paintRoundBox(x, y, w, h, g);
        int lineHeight = GameFont.tahoma8b.getHeight();
        for (int i = 0; i < lines.Length; i++)
        {
            // With y 100 and a line height of 12 the lines start at 108, 120 and 132. Lines beyond
            // the box are still drawn; only the lower end of the screen stops the loop.
            int lineY = y - lineHeight + 20 + i * lineHeight;
            if (lineY > GameView.height) break;
            GameFont.tahoma8b.drawString(g, lines[i], x + w / 2, lineY, GameFont.CENTER);
        }
    }

    /// <summary>
    /// Two pairs of crossed rectangles make a double outline that leaves the corners open, and two
    /// crossed fills colour the inside. The corner pictures come last because they cover the open
    /// ends.
    /// </summary>
    public void paintRoundBox(int x, int y, int w, int h, Graphics g)
    {
        g.setColor(colorOrange);
        g.drawRect(x + 6, y, w - 12, h);
        g.drawRect(x, y + 6, w, h - 12);
        g.drawRect(x + 7, y + 1, w - 14, h - 2);
        g.drawRect(x + 1, y + 7, w - 2, h - 14);
        g.setColor(colorRoundFill);
        g.fillRect(x + 8, y + 2, w - 16, h - 3);
        g.fillRect(x + 2, y + 8, w - 3, h - 14);
        Image? corner = GameView.imgBorders[2];
        g.drawImage(corner, x, y, Graphics.LEFT | Graphics.TOP);
        // One picture serves all four corners by mirroring and turning. The extra pixel on the
        // right and lower sides is part of the anchor position.
        paintCorner(g, corner, Graphics.TRANSFORM_MIRROR, x + w + 1, y, Graphics.RIGHT | Graphics.TOP);
        paintCorner(g, corner, Graphics.TRANSFORM_FLIP_V, x, y + h + 1, Graphics.LEFT | Graphics.BOTTOM);
        paintCorner(g, corner, Graphics.TRANSFORM_ROT180, x + w + 1, y + h + 1, Graphics.RIGHT | Graphics.BOTTOM);
    }

    private static void paintCorner(Graphics g, Image? corner, int transform, int x, int y, int anchor) =>
        g.drawRegion(corner, 0, 0, cornerSize, cornerSize, transform, x, y, anchor);

    /// <summary>The ornamented box of messages and notices. The gap in its upper edge holds an ornament.</summary>
    public void paintDialogBox(int x, int y, int w, int h, Graphics g)
    {
        int leftPart = x + 18;
        int half = (w - 36) / 2;
        // Leaves the gap in the middle: with x 0 and w 200, half is 82, the left part runs from 18
        // to 68 and the right one starts at 132, so the gap is centred on 100, where the ornaments
        // go.
        int rightPart = x + half + 50;
        int bottom = y + h;
        g.setColor(colorDialogEdge);
        g.drawRect(leftPart, y, half - 32, h);
        g.drawRect(rightPart, y, half - 22, h);
        g.drawRect(x, y + 8, w, h - 17);
        g.setColor(colorDialogFill);
        g.fillRect(leftPart, y + 3, half - 32, h - 4);
        g.fillRect(x + half + 49, y + 3, (w - 38) / 2 - 22, h - 4);
        g.fillRect(x + 1, y + 6, w - 1, h - 11);
        g.setColor(colorDialogRim);
        g.fillRect(leftPart, y + 1, half - 32, 2);
        g.fillRect(rightPart, y + 1, half - 12, 2);
        g.fillRect(leftPart, bottom - 2, half - 31, 2);
        g.fillRect(rightPart, bottom - 2, half - 31, 2);
        g.fillRect(x + 1, y + 11, 2, h - 18);
        g.fillRect(x + w - 2, y + 11, 2, h - 18);
        // The ornaments have to follow the edges, fills and rims, as they lie over the ends of
        // those strokes and reach a few pixels outside the box.
        g.drawImage(imgOrnaments[topLeft], x - 3, y - 2, Graphics.LEFT | Graphics.TOP);
        g.drawImage(imgOrnaments[topRight], x + w + 3, y - 2, Graphics.RIGHT | Graphics.TOP);
        g.drawImage(imgOrnaments[bottomLeft], x - 3, bottom + 3, Graphics.LEFT | Graphics.BOTTOM);
        g.drawImage(imgOrnaments[bottomRight], x + w + 4, bottom + 2, Graphics.RIGHT | Graphics.BOTTOM);
        g.drawImage(imgOrnaments[topCentre], x + w / 2, y, Graphics.HCENTER | Graphics.TOP);
        g.drawImage(imgOrnaments[bottomCentre], x + w / 2, bottom + 1, Graphics.HCENTER | Graphics.BOTTOM);
    }

    public void paintBox(int x, int y, int w, int h, Graphics g)
    {
        g.setColor(colorBoxEdge);
        // Fills the whole area in the edge colour; the second fill, one pixel smaller on each
        // side, leaves it showing as a thin border.
        g.fillRect(x, y, w, h);
        g.setColor(colorRoundFill);
        g.fillRect(x + 1, y + 1, w - 2, h - 2);
    }

    /// <summary>Background of the soft keys: none.</summary>
    public void paint(Graphics g)
    {
    }
}
