/*
 * Draws the collection book over the running game, from back to front: game, panel, progress,
 * buttons, chosen card with its description, arrows, slots. Places are offsets from panelX and
 * panelY, which follow the size of the view. The drawing changes no state of the book; update
 * prepares the bar sizes, the bounce, the height of the description and selectedCard. Several
 * steps narrow the clip, so paint resets it before the next part that needs the whole view.
 */
namespace Vorlan;

// The look of the collection book.
public partial class RadarScreen
{
    private const int panelWidth = 200;
    private const int ringFrame = 7;
    private const int inUseFrame = 8;
    private const int badgeCount = 7;

    // Places on the panel.

    private static readonly int[] slotLeft = [25, 57, 86, 115, 147];
    private static readonly int[] slotTop = [137, 157, 117, 157, 137];
    private static readonly int[] arrowX = [34, 159];
    private const int arrowY = 177;
    private static readonly int[] buttonX = [12, 92, 172];
    private const int buttonY = 197;

    /// <summary>
    /// Worked out on each read. In a view of 480 by 320 the panel starts at 120, 51 and the
    /// description at 239, 80.
    /// </summary>
    private static int panelX => GameView.width / 2 - 120;
    private static int panelY => GameView.height / 2 - 109;
    public static int infoX => panelX + 119;
    public static int infoY => panelY + 29;

    private readonly Image? imgPanel = load(0);
    private readonly Image?[] imgArrows = [load(1), load(2)];
    private readonly FrameImage emptySlotFrames = new(load(3), 30, 30);
    private readonly Image? imgSelectedMark = load(4);
    private readonly Image? imgNotOwned = load(5);
    /// <summary>
    /// In the order of LIST_BUTTON, USE_BUTTON and CLOSE_BUTTON, as is buttonX; the button number
    /// indexes both.
    /// </summary>
    private readonly Image?[] imgButtons = [load(16), load(6), load(15)];
    private readonly Image?[] imgBadges = new Image?[badgeCount];
    private readonly Image? imgListMark = load(14);
    private readonly FrameImage cardFrames = new(load(17), 28, 28);
    private readonly Image? imgInfo = load(18);
    private readonly Image? imgAmountFill = load(19);
    private readonly Image? imgProgressFrame = load(20);
    private readonly Image? imgProgressFill = load(21);
    private readonly Image? imgAmountFrame = load(22);
    private readonly FrameImage sparkleFrames = new(load(23), 11, 11);

    public RadarScreen()
    {
        const int firstBadge = 7;
        // Pictures 7 to 13 go to places 0 to 6, which card.rarity picks.
        for (int i = 0; i < badgeCount; i++) imgBadges[i] = load(firstBadge + i);
    }

    private static Image? load(int number) => GameView.loadImage("/radar/" + number + ".png");

    private static int slotX(int slot) => panelX + slotLeft[slot];

    private static int slotY(int slot) => panelY + slotTop[slot];

    public override void paint(Graphics g)
    {
        try
        {
            var game = GameScreen.getInstance();
            game.paint(g);
            game.resetTranslateAndClip(g);
            g.drawImage(imgPanel, panelX, panelY, 0);
            paintProgress(g);
            game.resetTranslateAndClip(g);
            paintButtons(g);
            // Null until the first update and while the chosen slot is empty; then only the panel,
            // arrows and slots appear.
            if (selectedCard != null)
            {
                paintSelectedCard(g, selectedCard);
                paintInfo(g, selectedCard);
                game.resetTranslateAndClip(g);
            }
            paintArrows(g);
            for (int slot = 0; slot < slotCount; slot++) paintSlot(g, slot);
        }
        catch (Exception failure)
        {
            DebugLog.failure("-pnt-radaScr-null: ", failure);
        }
    }

    /// <summary>How much of the collection the player owns.</summary>
    private void paintProgress(Graphics g)
    {
        int height = Graphics.getImageHeight(imgProgressFrame);
        int x = panelX + panelWidth / 2 - Graphics.getImageWidth(imgProgressFrame) / 2;
        int y = panelY - height / 2;
        g.drawImage(imgProgressFrame, x, y - 2, 0);
        // The clip shows the left part of the full bar. With 30 of 120 cards and a fill 60 pixels
        // wide, measureBars gives 25 percent, so 15 pixels are seen.
        g.setClip(x + 13, y + 3, progressWidth, height);
        g.drawImage(imgProgressFill, x + 13, y + 3, 0);
    }

    private void paintButtons(Graphics g)
    {
        for (int button = 0; button < buttonX.Length; button++)
        {
            int x = panelX + buttonX[button];
            int y = panelY + buttonY + (pressedButton == button ? 1 : 0);
            g.drawImage(imgButtons[button], x, y, 0);
            if (button == USE_BUTTON)
            {
                g.drawRegion(imgListMark, 0, 0, 17, 17, showAll ? Graphics.TRANSFORM_NONE : Graphics.TRANSFORM_FLIP_V, x, y, 0);
            }
        }
    }

    private void paintSelectedCard(Graphics g, CollectionCard card)
    {
        const int titleRoom = 136;
        g.setClip(panelX + 30, panelY + 13, 140, 109);
        card.paintPreview(g, panelX + 73, panelY + 114);
        GameFont.tahoma7bYellow.drawStringFit(g, card.title, panelX + panelWidth / 2, panelY + 15, GameFont.CENTER, titleRoom);
        GameFont.tahoma7White.drawString(g, card.numberText, panelX + 30, infoY - 2, GameFont.LEFT);
        g.drawImage(imgAmountFrame, panelX + 36, infoY + 10, 0);
        // A rarity without a badge is left out here, as the index would leave the array and end
        // the drawing of this frame.
        if (card.rarity is >= 0 and < badgeCount) g.drawImage(imgBadges[card.rarity], panelX + 48, infoY + 12, 0);
        // The clip hangs on the lower edge, so the bar fills upwards: an amountBarHeight of 35
        // shows the strip from infoY + 45 to infoY + 80.
        g.setClip(panelX + 36, infoY + INFO_HEIGHT - amountBarHeight, 7, amountBarHeight);
        g.drawImage(imgAmountFill, panelX + 36, infoY + 10, 0);
    }

    private void paintInfo(Graphics g, CollectionCard card)
    {
        // infoHeight grows by 4 with each update up to 80, so the clip unrolls the picture within
        // 20 updates. The second, smaller clip keeps scrolled lines off the border.
        g.setClip(infoX, infoY, INFO_WIDTH + 5, infoHeight + 8);
        g.drawImage(imgInfo, infoX, infoY, 0);
        g.setClip(infoX, infoY + 1, INFO_WIDTH, infoHeight + 5);
        card.infoBubble.paintLines(g, infoScroll);
    }

    private void paintArrows(Graphics g)
    {
        // Cards in use that fit on one page need no arrows, whatever pageCount says.
        if (!showAll && activeCards.size() <= slotCount) return;
        if (page > 1) paintArrow(g, 0);
        if (page < pageCount) paintArrow(g, 1);
    }

    private void paintArrow(Graphics g, int arrow) =>
        g.drawImage(imgArrows[arrow], panelX + arrowX[arrow], panelY + arrowY + (pressedArrow == arrow ? 1 : 0), 0);

    private void paintSlot(Graphics g, int slot)
    {
        bool isSelected = slot == selected;
        int x = slotX(slot);
        int y = slotY(slot);
        if (isSelected)
        {
            // Drawn before y is raised, so the mark stays near the slot's resting place while the
            // card stands above it.
            g.drawImage(imgSelectedMark, x + 10, y + 19 + bounce, 0);
            // bounce is 0 or less, so the card stands at least 10 pixels higher; at -2 it is 12.
            y += bounce - 10;
        }
        // An id of -1 finds no card. The empty frame is 30 pixels wide against 28 for a card,
        // hence the shift by one.
        if (findCard(slot) is { } card) paintCard(g, card, x, y, isSelected);
        else emptySlotFrames.drawFrame(isSelected ? 1 : 0, x - 1, y - 1, Graphics.TRANSFORM_NONE, 0, g);
    }

    private void paintCard(Graphics g, CollectionCard card, int x, int y, bool isSelected)
    {
        // The order is the layering: background by rarity, icon centred at 14, sparkles, then the
        // marks over them. Frames 7 and 8 of the same picture are the overlays.
        cardFrames.drawFrame(card.rarity, x, y, Graphics.TRANSFORM_NONE, 0, g);
        SmallImageCache.drawSmallImage(g, card.iconId, x + 14, y + 14, Graphics.TRANSFORM_NONE, StaticTables.CENTER);
        card.paintSparkles(g, sparkleFrames, x, y);
        if (card.level == 0) g.drawImage(imgNotOwned, x, y, 0);
        if (isSelected) cardFrames.drawFrame(ringFrame, x, y, Graphics.TRANSFORM_NONE, 0, g);
        if (card.used == 1) cardFrames.drawFrame(inUseFrame, x, y, Graphics.TRANSFORM_NONE, 0, g);
    }
}
