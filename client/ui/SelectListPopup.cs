/*
 * Lets the player choose a row from BagRecord.requested and sends that icon's id to the server,
 * either for the player's clan or for a new one. show must come first, since it takes the size,
 * the price texts and a new scroller from the list as it is then. Each pass updateKey turns touch
 * and keys into a chosen row, update moves the list and slides the window, and paint draws the
 * result. close only starts the slide out; shown turns false in update when the window has left.
 */
namespace Vorlan;

/// <summary>The list from which the player picks a clan icon, with a preview on the own character.</summary>
public class SelectListPopup : ActionListener
{
    private const int selectAction = 1;
    private const int closeAction = 2;

    public static Scroll? scroll;

    public int x;
    public int y;
    public int width;
    public int height;
    public Command left;
    public Command right;
    public int rowHeight = 24;
    public int count;
    public int headerHeight = 50;
    public int slideTarget;
    public int slideOffset;
    public int slideRemainder;
    public bool shown;
    public string clanName = "";
    public int selected;
    /// <summary>
    /// The last real row. selected falls to -1 while a finger presses or drags, and chosen then
    /// keeps the preview and the highlight where they were.
    /// </summary>
    public int chosen;

    /// <summary>
    /// Price texts by row, in the order of BagRecord.requested at the time of show.
    /// </summary>
    private string[] prices = [];

    public SelectListPopup()
    {
        left = new Command(TextTable.select, this, selectAction, null);
        right = new Command(TextTable.close, this, closeAction, null);
    }

    public void show(bool flag = false)
    {
        shown = true;
        width = height = 170;
        x = GameView.width / 2 - width / 2;
        y = GameView.height / 2 - (GameView.height <= 239 ? 95 : 85);
        slideTarget = 0;
        // paint shifts everything left by slideOffset, so the window starts with its left edge at
        // 0 and glides to x as the offset runs to 0.
        slideOffset = x;
        count = BagRecord.requested.size();
        prices = BagRecord.requested.items.Select(priceOf).ToArray();
        if (GameView.isTouch)
        {
            left.x = x;
            right.x = x + width - 68;
            left.y = right.y = y + height + 5;
        }
        scroll = new Scroll();
        // The scroller sees 120 pixels, five rows of 24; with eight rows it can scroll by 192 -
        // 120 = 72.
        scroll.setStyle(count, rowHeight, x, y + headerHeight, width, height - headerHeight, true, 1);
    }

    /// <summary>
    /// Gold goes before gems if both are set, and an icon with neither price gets an empty text.
    /// </summary>
    private static string priceOf(BagRecord icon) =>
        icon.goldPrice > 0 ? icon.goldPrice + " " + TextTable.goldWord
        : icon.gemPrice > 0 ? icon.gemPrice + " " + TextTable.gemWord
        : "";

    public void close()
    {
        slideTarget = x + width;
    }

    public void update()
    {
        scroll?.updateScroll();
        if (slideTarget != slideOffset) Scroll.slide(ref slideOffset, slideTarget, ref slideRemainder);
        // The last pixels are skipped. In a view 320 wide x is 75, so closing aims at 245; from an
        // offset of 236 it jumps there, and being past 235 the window is hidden.
        if (Math.Abs(slideTarget - slideOffset) < 10) slideOffset = slideTarget;
        int outside = x + width - 10;
        if (slideOffset >= outside && slideTarget >= outside) shown = false;
    }

    public void updateKey()
    {
        if (GameKey.take(GameKey.LEFT_SOFT) || Screen.isCommandPressed(left)) left.performAction();
        if (GameKey.take(GameKey.RIGHT_SOFT) || Screen.isCommandPressed(right)) right.performAction();
        if (GameView.isTouch && scroll != null)
        {
            scroll.updateKey();
            // The scroller's selection is copied before the arrow keys are read, so a key pressed
            // in the same pass starts from it and has the last word.
            selected = scroll.selected;
        }
        if (count > 0)
        {
            // Both keys wrap round at the ends. From -1, up leads to the last row and down to the
            // first.
            if (GameKey.take(GameKey.up)) select(selected <= 0 ? count - 1 : selected - 1);
            if (GameKey.take(GameKey.down)) select(selected >= count - 1 ? 0 : selected + 1);
        }
        if (selected != -1) chosen = selected;
        GameView.clearKeys();
    }

    private void select(int row)
    {
        selected = row;
        if (scroll == null) return;
        // The scroller must learn of the row too, or the next touch pass would copy its old
        // selection back over this one.
        scroll.selected = row;
        scroll.setSelect(row * scroll.itemSize);
    }

    public void paint(Graphics g)
    {
        g.translate(-slideOffset, 0);
        PopUp.paintPopupFrame(g, x, y - 17, width, height + 17, -1, true);
        GameFont.tahoma7bBrown.drawStringFit(g, TextTable.selectClanIcon, x + width / 2, y - 7, GameFont.CENTER, width - 8);
        paintPreview(g);
        paintRows(g);
        g.setClip(0, 0, GameView.width, GameView.height);
        GameView.uiPainter.paintSoftKeys(g, left, null, right);
    }

    private void paintPreview(Graphics g)
    {
        var me = Char.myChar();
        // If chosen lies outside the list or the icon has no frames, only the character is drawn.
        // The bag comes first so that the body covers it.
        if (BagRecord.requested.elementAt(chosen)?.frames is { } frames) me.paintBag(g, frames, GameView.width / 2, y + 45, 1, false);
        me.paintCharBody(g, GameView.width / 2, y + 45, 1, me.frame, false);
    }

    private void paintRows(Graphics g)
    {
        int top = y + headerHeight;
        int listHeight = height - headerHeight - 10;
        int scrolled = scroll?.scrollY ?? 0;
        g.setClip(x, top, width, listHeight);
        g.translate(0, -scrolled);
        // The requested list may have changed length since show made the prices; the smaller count
        // keeps both indexes in range.
        int rows = Math.Min(prices.Length, BagRecord.requested.size());
        for (int i = 0; i < rows; i++)
        {
            int rowY = top + i * rowHeight;
            // Rows wholly outside the window are skipped. Scrolled by 48, row 0 is left out, while
            // row 1, which ends exactly at the top edge, is still drawn.
            if (rowY + rowHeight < top + scrolled || rowY > top + scrolled + listHeight) continue;
            BagRecord icon = BagRecord.requested.items[i];
            GameFont font = i == chosen ? GameFont.tahoma7Blue : GameFont.tahoma7Grey;
            // The name is fitted into what the price leaves free: 125 pixels less the width of the
            // price text.
            font.drawStringFit(g, icon.name, x + 30, rowY, GameFont.LEFT, width - 45 - font.getWidth(prices[i]));
            font.drawString(g, prices[i], x + width - 10, rowY, GameFont.RIGHT);
            if (icon.frames is not { Length: > 0 } frames) continue;
            SmallImageCache.drawSmallImage(g, frames[0], x + 10, rowY, Graphics.TRANSFORM_NONE, Graphics.TOP | Graphics.LEFT);
        }
        // Takes back the scroll shift, so that the soft keys painted next do not move with the
        // rows.
        g.translate(0, scrolled);
    }

    /// <summary>
    /// Selecting without a valid row does nothing and leaves the window open. A player in a clan
    /// changes its icon and sends no name; a player without one founds a clan under clanName.
    /// </summary>
    public void perform(int action, object? param)
    {
        if (action == closeAction) close();
        if (action != selectAction || BagRecord.requested.elementAt(chosen) is not { } icon) return;
        close();
        if (Char.myChar().clan != null) RequestService.getInstance().sendClanSetting(ClanSetting.CHANGE, icon.id, "");
        else RequestService.getInstance().sendClanSetting(ClanSetting.FOUND, icon.id, clanName);
    }
}
