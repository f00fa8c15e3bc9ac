namespace Vorlan;

// What the rows of most lists are made of.
public partial class GamePanel
{
    private const int colorSelected = 0xF9FF4A;
    private const int colorRow = 0xE7DFD2;
    private const int colorPale = 0xEFECE7;
    private const int colorSelectedIcon = 0x919600;
    private const int colorRowIcon = 0x987B55;
    private const int colorPaleIcon = 0xB49F84;

    /// <summary>Width of the cell with a face; the texts begin a little behind it.</summary>
    private const int faceCell = 24;
    private const int faceTextX = 29;

    /// <summary>What the rim of the small button leaves for its caption.</summary>
    private const int smallButtonRoom = 28;

    /// <summary>Texts with numbers in them, in the order in which the open list paints them.</summary>
    private readonly List<NumberLine> rowLines = new();
    private (int type, int tab) rowLinesOwner;

    private NumberLine rowLine(int index)
    {
        if (rowLinesOwner != (type, currentTab)) rowLines.Clear();
        rowLinesOwner = (type, currentTab);
        while (rowLines.Count <= index) rowLines.Add(new NumberLine());
        return rowLines[index];
    }

    private int rowTop(int row) => listY + row * rowH;

    private void fillRow(Graphics g, int row, int width)
    {
        g.setColor(row == selected ? colorSelected : colorRow);
        g.fillRect(listX, rowTop(row), width, rowH - 1);
    }

    /// <summary>The ground of a row that begins with a picture.</summary>
    private void fillFaceRow(Graphics g, int row, int pictureWidth = faceCell, int textX = faceCell)
    {
        int y = rowTop(row);
        g.setColor(row == selected ? colorSelected : colorRow);
        g.fillRect(listX + textX, y, listW - textX, rowH - 1);
        g.setColor(row == selected ? colorSelectedIcon : colorRowIcon);
        g.fillRect(listX, y, pictureWidth, rowH - 1);
    }

    /// <summary>A list of captions, each in the middle of its row.</summary>
    private void paintCaptions(Graphics g, string[] captions)
    {
        clipToList(g);
        (int first, int end) = visibleRows(captions.Length);
        for (int i = first; i < end; i++) paintCaptionRow(g, i, captions[i]);
        paintScrollArrows(g);
    }

    private void paintCaptionRow(Graphics g, int row, string caption)
    {
        fillRow(g, row, listW - 1);
        paintCaption(g, GameFont.tahoma7bBrown, caption, rowTop(row) + 6);
    }

    private void paintCaption(Graphics g, GameFont font, string caption, int y) =>
        font.drawStringFit(g, caption, listX + listW / 2, y, GameFont.CENTER, listW - 6);

    /// <summary>A text on one or two lines, the second one with all that is left.</summary>
    private static void paintTwoLines(Graphics g, GameFont font, string text, NumberLine rest, int x, int y, int lineHeight, int room)
    {
        string[] lines = font.splitToLines(text, room);
        if (lines.Length < 2)
        {
            font.drawString(g, text, x, y, GameFont.LEFT);
            return;
        }
        font.drawString(g, lines[0], x, y, GameFont.LEFT);
        if (rest.isOld(text, room)) rest.text = text[lines[0].Length..].TrimStart();
        font.drawStringFit(g, rest.text, x, y + lineHeight, GameFont.LEFT, room);
    }

    /// <summary>A small button in the middle of its place in the row.</summary>
    private static void paintSmallButton(Graphics g, string caption, int centre, int rowY, bool isFocused)
    {
        paintSmallButtonFrame(g, centre, rowY, Graphics.HCENTER, isFocused);
        fontOfButton(isFocused).drawStringFit(g, caption, centre, rowY + 6, GameFont.CENTER, smallButtonRoom);
    }

    /// <summary>A small button at the right end of a row, with its caption a little right of the middle.</summary>
    private void paintSmallButton(Graphics g, string caption, int rowY, bool isFocused)
    {
        int right = listX + listW;
        paintSmallButtonFrame(g, right - 5, rowY, Graphics.RIGHT, isFocused);
        fontOfButton(isFocused).drawStringFit(g, caption, right - 22, rowY + 7, GameFont.CENTER, smallButtonRoom - 4);
    }

    private static void paintSmallButtonFrame(Graphics g, int x, int rowY, int side, bool isFocused) =>
        g.drawImage(isFocused ? GameScreen.imgButtonSmallFocus : GameScreen.imgButtonSmall, x, rowY + 2, side | Graphics.TOP);

    private static GameFont fontOfButton(bool isFocused) => isFocused ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bBrown;

    /// <summary>What stands in a list without rows.</summary>
    private void paintEmptyList(Graphics g, string text, int shift = 0) =>
        paintCaption(g, GameFont.tahoma7Green2, text, listY + listH / 2 - GameFont.tahoma7.getHeight() / 2 + shift);

    /// <summary>A player's picture. Without one the head that the player wears, which is larger than the cell.</summary>
    private void paintPlayerFace(Graphics g, int avatarId, int headPart, int y)
    {
        if (avatarId != -1)
        {
            SmallImageCache.drawSmallImage(g, avatarId, listX, y, Graphics.TRANSFORM_NONE, 0);
            return;
        }
        if (findHeadImage(headPart) is not { } head) return;
        int top = Math.Max(y, listY + scrollY);
        int bottom = Math.Min(y + rowH - 1, listY + listH + scrollY);
        g.setClip(listX, top, faceCell, bottom - top);
        if (type == rankingType) SmallImageCache.drawSmallImage(g, head.imageId, listX + head.dx, y + rowH - 2, Graphics.TRANSFORM_NONE, Graphics.LEFT | Graphics.BOTTOM);
        else SmallImageCache.drawSmallImage(g, head.imageId, listX + head.dx, y + head.dy + 3, Graphics.TRANSFORM_NONE, 0);
        g.setClip(listX, listY - 1 + scrollY, listW, listH + 1);
    }

    private static PartImage? findHeadImage(int headPart) =>
        PartTemplate.find(headPart)?.images is { Length: > 0 } images ? images[0] : null;

    /// <summary>A player's name with the badge behind it.</summary>
    private static void paintPlayerName(Graphics g, GameFont font, string name, int x, int y, int room, bool hasBadge)
    {
        font.drawStringFit(g, name, x, y, GameFont.LEFT, room);
        if (hasBadge) TimedEffectRegistry.paintFirstAt(g, x + Math.Min(GameFont.tahoma7bBrown.getWidth(name), room) + 1, y);
    }
}
