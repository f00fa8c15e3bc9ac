/*
 * Keeps labels that stand at points of the map and runs a command shortly after one is pressed. A
 * label is sized and placed by its constructor or setLines, and add puts it into the list of the
 * current MapState. updateAll then works out for each label whether it is near enough to show and
 * counts down its press, and paintAll draws it by those results. The static frame painters need no
 * label, but loadImages must have run before the pictures are drawn.
 */
namespace Vorlan;

/// <summary>A label that stands on the map, such as the name of an exit; also the painter of all pop-up frames.</summary>
public class PopUp
{
    private const int lineHeight = 12;
    private const int sizeStep = 10;
    private const int showDelay = 50;
    private const int nearDistance = 100;
    private const int mapMargin = 30;

    private static readonly TiledFrame plainFrame = new(0xFFE5C7);
    private static readonly TiledFrame selectedFrame = new(0xB7E8B0);

    public static ObjectList<PopUp> popups => MapState.now.popups;
    public static Image? imgCorner;
    public static Image? imgFrame;
    public static Image? imgFrameSelected;

    public int wrapWidth;
    public string[] lines = [];
    public int x;
    public int y;
    public int w;
    public int h;
    public bool questGated;
    public int waitTicks;
    public int pressTicks;
    public Command? command;
    public bool isVisible = true;
    public bool isOffScreen;

    /// <summary>Wraps the text and stands above this point of the map.</summary>
    public PopUp(string text, int x, int y)
    {
        // The text is wrapped to 10 less than this, which leaves a border at the sides.
        wrapWidth = GameView.width == 128 ? 128 : text.Length < 10 ? 60 : 100;
        lines = [.. GameFont.tahoma7bBrown.splitToLines(text, wrapWidth - 10)];
        place(x, y);
    }

    public void setLines(string[] lines, int x, int y)
    {
        // Max throws on an empty array, so no lines count as width 0.
        wrapWidth = (lines.Length == 0 ? 0 : lines.Max(GameFont.tahoma7bBrown.getWidth)) + 20;
        this.lines = lines;
        place(x, y);
    }

    private void place(int anchorX, int anchorY)
    {
        x = anchorX - wrapWidth / 2 - 1;
        // Two lines at an anchor of 200 give y = 200 - 24 - 18 = 158 and a height of 37 rounded up
        // to 40, so the box ends at 198, just above the point.
        y = anchorY - lineHeight * lines.Length - 18;
        w = roundUp(wrapWidth + 2);
        h = roundUp(lineHeight * lines.Length + 13);
        // In pixels. The loops at the end push the box by 2 until it clears 30 pixels at the left
        // edge, then at the right; on a map too narrow for both, the right edge wins.
        int mapWidth = MapTiles.mapWidth * MapTiles.tileSize;
        // An anchor in the first or last tile column is at the edge of the map, so the box is
        // moved inward by half its width and a gap.
        if (anchorX is >= 0 and <= MapTiles.tileSize) x += w / 2 + 30;
        if (anchorX >= mapWidth - MapTiles.tileSize && anchorX <= mapWidth) x -= w / 2 + 6;
        while (x <= mapMargin) x += 2;
        while (x + w >= mapWidth - mapMargin) x -= 2;
    }

    /// <summary>The next size that fits the tiles of a frame.</summary>
    private static int roundUp(int size) => (size + sizeStep - 1) / sizeStep * sizeStep;

    public static void add(PopUp popup) => popups.addElement(popup);

    public static void updateAll()
    {
        for (int i = 0; i < popups.size(); i++) popups.items[i].update();
    }

    public static void paintAll(Graphics g)
    {
        for (int i = 0; i < popups.size(); i++) popups.items[i].paint(g);
    }

    public void update()
    {
        isOffScreen = isFarAway();
        if (pressTicks > 0)
        {
            pressTicks--;
            // Runs on the step from 1 to 0, so one press performs the command once, after the
            // highlight has been seen.
            if (pressTicks == 0) command?.performAction();
        }
        if (questGated) followQuest();
    }

    private bool isFarAway()
    {
        bool aboveOrBelow = y + h < GameScreen.cameraY || GameScreen.cameraY + GameView.height < y;
        var me = Char.myChar();
        // In task 0 a label counts as away only when it is outside the view. Later the middle of
        // the box must be within 100 pixels of the character: a box at x 200, 80 wide, shows for
        // cx from 140 to 340.
        if (me.currentTask is { taskId: 0 }) return aboveOrBelow || x + w < GameScreen.cameraX || GameScreen.cameraX + GameView.width < x;
        return aboveOrBelow || Math.Abs(x + w / 2 - me.cx) > nearDistance;
    }

    /// <summary>In the first task the exits show only at its second step; otherwise a new label waits a moment.</summary>
    private void followQuest()
    {
        QuestTask? task = Char.myChar().currentTask;
        if (task is { taskId: 0 })
        {
            // Step 1 shows the label and steps 0 and 2 to 5 hide it; at other steps it stays as it
            // was.
            if (task.stepIndex == 1) isVisible = true;
            else if (task.stepIndex is >= 0 and <= 5) isVisible = false;
            return;
        }
        if (isVisible) return;
        // Without a task the hint pointer is hidden along with the label and comes back when the
        // wait of 50 updates is over.
        if (task == null) HintPointer.shown = false;
        waitTicks++;
        if (waitTicks < showDelay) return;
        isVisible = true;
        if (task == null) HintPointer.shown = true;
    }

    public void paint(Graphics g)
    {
        if (!isVisible || lines.Length == 0 || isOffScreen || SpeechBubble.pagedBubble != null) return;
        bool highlighted = pressTicks != 0;
        int top = y - GameView.groundOffset;
        paintBackground(g, x, top, w, h, highlighted);
        GameFont font = highlighted ? GameFont.tahoma7bGreen2 : GameFont.tahoma7bWhite;
        // Centres the lines: two lines in a box 40 high start 8 below its top.
        int lineY = top + h / 2 - lineHeight * lines.Length / 2;
        foreach (string line in lines)
        {
            font.drawString(g, line, x + w / 2, lineY, GameFont.CENTER);
            lineY += lineHeight;
        }
    }

    /// <summary>Black at half opacity, white when highlighted.</summary>
    public static void paintBackground(Graphics g, int x, int y, int w, int h, bool highlighted) =>
        g.fillRectColor(x, y, w, h, highlighted ? 0xFFFFFF : 0, 90);

    /// <summary>The frame of bubbles, boxes, forms and tabs: flat in a colour, or of pictures, where colour 1 is the selected style.</summary>
    public static void paintPopupFrame(Graphics g, int x, int y, int w, int h, int color, bool imageFrame)
    {
        if (!imageFrame) paintFlatFrame(g, x, y, w, h, color);
        else if (color == 1) selectedFrame.paint(g, imgFrameSelected, x, y, w, h);
        else plainFrame.paint(g, imgFrame, x, y, w, h);
    }

    private static void paintFlatFrame(Graphics g, int x, int y, int w, int h, int color)
    {
        const int cornerWidth = 7, cornerHeight = 6;
        // Black goes down first and the colour is laid one pixel inside it, which leaves a thin
        // black outline. The corner squares are spared for the pictures.
        g.setColor(0);
        g.fillRect(x + 6, y, w - 13, h);
        g.fillRect(x, y + 6, w, h - 11);
        g.setColor(color);
        g.fillRect(x + 6, y + 1, w - 12, h - 2);
        g.fillRect(x + 1, y + 6, w - 2, h - 12);
        int right = x + w - cornerWidth;
        int bottom = y + h - cornerHeight;
        // One picture serves all four corners, mirrored or turned.
        g.drawRegion(imgCorner, 0, 0, cornerWidth, cornerHeight, Graphics.TRANSFORM_NONE, x, y, 0);
        g.drawRegion(imgCorner, 0, 0, cornerWidth, cornerHeight, Graphics.TRANSFORM_MIRROR, right, y, 0);
        g.drawRegion(imgCorner, 0, 0, cornerWidth, cornerHeight, Graphics.TRANSFORM_FLIP_V, x, bottom, 0);
        g.drawRegion(imgCorner, 0, 0, cornerWidth, cornerHeight, Graphics.TRANSFORM_ROT180, right, bottom, 0);
    }

    public static void loadImages()
    {
        // A picture already loaded is kept, so calling this again loads only what is missing here.
        imgCorner ??= GameView.loadImage("/mainImage/myTexture2dbd3.png");
        imgFrame ??= GameView.loadImage("/mainImage/myTexture2dimgPopup.png");
        imgFrameSelected ??= GameView.loadImage("/mainImage/myTexture2dimgPopup2.png");
        InfoBox.loadImages();
    }
}
