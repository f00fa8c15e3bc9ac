/*
 * Opens and paints the list of goods in a shop, on the market or among received items, and answers
 * the choice of a row. The fields type, shopKind and currentTab together decide which goods show,
 * how prices are written and which commands a row gets. paintShop leaves the selling tab to
 * paintBagList and otherwise paints the visible rows of shopList, each with its prices.
 * selectShopRow puts the chosen item in currItem and opens a menu built from the shop kind, the
 * item's prices and its state on the market. The goods come from the player's shopItems, one array
 * for each tab.
 */
namespace Vorlan;

// Shops, the market, and lists of received items. The last tab of a narrow shop is the own bag, to sell from.
public partial class GamePanel
{
    /// <summary>Tab of the market with the player's own goods. A wide screen shows it in the second panel.</summary>
    public const int ownGoodsTab = 4;
    /// <summary>
    /// An own item in the bag that has this option is offered for gems; addConsignCommands offers
    /// the others for gold.
    /// </summary>
    private const int gemsOnlyOption = 87;
    /// <summary>Room for the picture of what is paid with.</summary>
    private const int coinRoom = 15;

    /// <summary>
    /// Besides the goods it decides the number format in paintPrice, the actions in
    /// addPriceCommands and whether hasPages lets the list turn pages.
    /// </summary>
    public int shopKind = -1;
    /// <summary>Pages of each tab of the market.</summary>
    public int[] pageCount = [];
    /// <summary>
    /// Page of each tab, counted from 0 and indexed like pageCount. requestPage checks the tab
    /// against pageCount alone, so this array must be at least as long. Its step wraps round: with
    /// 3 pages, one back from page 0 gives (0 - 1 + 3) % 3 = 2.
    /// </summary>
    public int[] pageIndex = [];

    /// <summary>
    /// True in two places: in the panel of type consignType, whatever its tab, and on the fifth tab
    /// of the market.
    /// </summary>
    private bool isOwnGoods => type == consignType || shopKind == ShopKind.MARKET && currentTab == ownGoodsTab;

    /// <summary>The last tab sells what the player wears and carries.</summary>
    private bool isSellingTab => type == shopType && shopKind != ShopKind.MARKET && GameView.panel2 == null && currentTab == tabCaptions.Length - 1;

    private Item?[] shopList
    {
        get
        {
            Item?[][] shop = Char.myChar().shopItems;
            // The consign panel stands on its own tab 0, but its goods lie at index 4 of the
            // shared shopItems, so the tab can't be taken from currentTab there.
            int tab = isOwnGoods ? ownGoodsTab : currentTab;
            // A tab for which there is no array counts as empty, so callers can use Length without
            // a check.
            return tab < shop.Length ? shop[tab] : [];
        }
    }

    public void openShopList(int kind)
    {
        // refreshShopList reads type, shopKind and currentTab to find the number of rows, so it
        // has to come after all three are set.
        type = shopType;
        initType(0);
        shopKind = kind;
        currentTab = 0;
        refreshShopList();
    }

    /// <summary>The own goods on the market, in a panel beside it.</summary>
    public void openConsignList()
    {
        type = consignType;
        initType(1);
        // This is the tab of the panel itself and not of the market; shopList still finds the own
        // goods, because it goes by type.
        currentTab = 0;
        shopKind = ShopKind.MARKET;
        refreshConsignList();
    }

    public void refreshConsignList() => setUpList(shopList.Length);

    /// <summary>
    /// The selling tab has a row for each own item and doesn't look at shopItems, so its number of
    /// rows comes from another source than that of the other tabs.
    /// </summary>
    public void refreshShopList() => setUpList(isSellingTab ? ownItemCount() : shopList.Length);

    /// <summary>The server's question before it buys an item.</summary>
    public void askShopConfirm(int place, string text, int id)
    {
        // The answer comes later through the command, so the choice carries place, index and item
        // along and doesn't depend on what is selected by then. The id is the item's index in the
        // list of its place.
        PanelChoice choice = new() { id = id, place = place, item = itemAt(itemsIn(place), id) };
        GameView.startYesNoDialog(text, new Command(TextTable.yes, this, PanelAction.agreeToSale, choice), new Command(TextTable.no, this, PanelAction.closeDialog, null));
    }

    public void paintShop(Graphics g)
    {
        if (isSellingTab)
        {
            paintBagList(g);
            return;
        }
        // From here on everything is painted in list coordinates, moved by the scroll position,
        // until paintScrollArrows resets the translation. That is why the arrows come after the
        // rows.
        clipToList(g);
        Item?[] items = shopList;
        if (shopKind == ShopKind.MARKET && !isOwnGoods && GameView.isTouch) paintPageHints(g);
        if (items.Length == 0)
        {
            paintCaption(g, GameFont.tahoma7Grey, TextTable.noItemsForSale, listY + listH / 2 - 10);
            return;
        }
        (int first, int end) = visibleRows(items.Length);
        // visibleRows limits the end by rowCount as well as by the length of the goods, so the
        // index stays inside the array even if the goods have changed since the rows were counted.
        for (int i = first; i < end; i++) paintShopRow(g, i, items[i]);
        paintScrollArrows(g);
    }

    /// <summary>A list that is pulled past its end tells that the next page comes, and at last turns to it.</summary>
    private void paintPageHints(Graphics g)
    {
        // The hints stay where they are while the list moves.
        g.translate(0, scrollY);
        int centre = listX + listW / 2;
        // The bounds are those of swipePage: a pull of 1 to 50 beyond either end shows the text,
        // more than 50 the loading icon. With a scrollLimit of 100, position 130 gives the text
        // and 151 the icon.
        if (scrollY < -pageOverscroll)
        {
            GameView.paintLoadingIcon(centre, listY + 30, g);
        }
        else if (scrollY < 0)
        {
            GameFont.tahoma7Grey.drawString(g, TextTable.pullDownForMore, centre, listY + 15, GameFont.CENTER);
        }
        else if (scrollY > scrollLimit + pageOverscroll)
        {
            GameView.paintLoadingIcon(centre, listY + listH - 30, g);
        }
        else if (scrollY > scrollLimit)
        {
            GameFont.tahoma7Grey.drawString(g, TextTable.pullUpForMore, centre, listY + listH - 25, GameFont.CENTER);
        }
        // Puts back the translation undone above; without it the rows painted next would ignore
        // the scroll position.
        g.translate(0, -scrollY);
    }

    private void paintShopRow(Graphics g, int row, Item? item)
    {
        // The ground is painted before the check for null, so an empty place still shows as a row.
        // The named textX is where the ground of the text begins, not the member textX used below
        // for the name.
        fillFaceRow(g, row, iconWidth, textX: 36);
        if (item == null) return;
        int y = rowTop(row);
        // A reference and not a copy, so that what fillItemRow writes stays in the row's stored
        // texts.
        ref ItemRow texts = ref rowAt(row);
        fillItemRow(ref texts, item, OptionLine.First);

        // The prices are painted first because their width decides how much room is left for the
        // name and the option line.
        int priceWidth = isOwnGoods ? paintOwnPrice(g, row, item, y) : paintPrices(g, row, item, y);
        int room = listW - textX - 4 - priceWidth;
        // Only a name that would be plain green turns bold for a highlighted offer; a name with
        // another font keeps it.
        GameFont nameFont = item.isHighlight != 0 && shopKind == ShopKind.MARKET && !isOwnGoods && texts.nameFont == GameFont.tahoma7Green2 ? GameFont.tahoma7bGreen : texts.nameFont;
        nameFont.drawStringFit(g, item.template.name, listX + textX, y + 1, GameFont.LEFT, room);
        // The comparison relies on the numeric order of GoodsState: on the market, an item whose
        // state lies above ON_SALE has no option line.
        if (shopKind != ShopKind.MARKET || item.consignState <= GoodsState.ON_SALE) paintOptionLine(g, item, texts.optionText, y, room);
        paintItemPicture(g, item, texts.quantityText, y);
        // The mark shows while the tick's last digit is 6 to 9, that is for four ticks out of ten.
        if (item.isBlink && GameView.gameTick % 10 > 5)
        {
            g.drawImage(imgNew, listX + iconWidth / 2, y + 19, Graphics.HCENTER | Graphics.VCENTER);
        }
    }

    /// <summary>Gold above gems, or the shop's own currency, or potential. Returns how much room the prices take.</summary>
    private int paintPrices(Graphics g, int row, Item item, int y)
    {
        if (item.specialPrice > 0)
        {
            SmallImageCache.drawSmallImage(g, item.specialPriceIcon, listX + listW - 7, y + 9, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
            return paintPrice(g, GameFont.tahoma7bBlue, rowLine(2 * row), TextTable.buyWith, item.specialPrice, y + 1);
        }
        if (item.potentialPrice != 0)
        {
            return paintPrice(g, GameFont.tahoma7bBlue, rowLine(2 * row), TextTable.learnWith, item.potentialPrice, y + 1);
        }
        int width = 0;
        if (item.goldPrice > 0)
        {
            g.drawImage(imgMoney, listX + listW - 7, y + 7, Graphics.HCENTER | Graphics.VCENTER);
            width = paintPrice(g, GameFont.tahoma7bYellow, rowLine(2 * row), TextTable.goldWord, item.goldPrice, y + 1);
        }
        if (item.gemPrice > 0)
        {
            // Gems move down to the second line only when gold takes the first.
            int gemY = item.goldPrice > 0 ? y + 12 : y + 1;
            g.drawImage(imgGem, listX + listW - 7, gemY + 6, Graphics.HCENTER | Graphics.VCENTER);
            width = Math.Max(width, paintPrice(g, GameFont.tahoma7bGreen, rowLine(2 * row + 1), TextTable.gemWord, item.gemPrice, gemY));
        }
        // Stays 0 for an item without a price, which leaves the name the whole width.
        return width;
    }

    /// <summary>Whether an own item is on sale or sold, and for how much.</summary>
    private int paintOwnPrice(Graphics g, int row, Item item, int y)
    {
        int width = 0;
        if (item.consignState is GoodsState.ON_SALE or GoodsState.SOLD)
        {
            string state = item.consignState == GoodsState.SOLD ? TextTable.sold : TextTable.selling;
            GameFont font = item.consignState == GoodsState.SOLD ? GameFont.tahoma7bBlue : GameFont.tahoma7Green;
            font.drawString(g, state, listX + listW - 5, y + 1, GameFont.RIGHT);
            width = font.getWidth(state) + 5;
        }
        // -1 means that there is no such price, so an amount of 0 is still painted. Gold goes
        // before gems if both are set.
        bool isForGold = item.goldPrice != -1;
        if (!isForGold && item.gemPrice == -1) return width;
        int priceY = y + (isForGold && item.consignState == GoodsState.ON_SALE ? 13 : 11);
        g.drawImage(isForGold ? imgMoney : imgLockedGem, listX + listW - 7, priceY + 6, Graphics.HCENTER | Graphics.VCENTER);
        int priceWidth = isForGold
            ? paintPrice(g, GameFont.tahoma7bYellow, rowLine(2 * row), TextTable.goldWord, item.goldPrice, priceY)
            : paintPrice(g, GameFont.tahoma7bRed, rowLine(2 * row), TextTable.gemWord, item.gemPrice, priceY);
        // State and price stand one above the other, so the wider of the two limits the name.
        return Math.Max(width, priceWidth);
    }

    private int paintPrice(Graphics g, GameFont font, NumberLine line, string label, long amount, int y)
    {
        // The label isn't drawn. It is part of the comparison because different currencies share a
        // row's first line, and equal amounts must not pass for the same price; shopKind is there
        // because it picks the format.
        if (line.isOld(label, amount, shopKind))
        {
            line.text = shopKind == ShopKind.MARKET ? Util.formatNumberWithUnit(amount) : Util.formatMoneyShort(amount);
        }
        font.drawString(g, line.text, listX + listW - coinRoom, y, GameFont.RIGHT);
        return font.getWidth(line.text) + coinRoom;
    }

    public void selectShopRow()
    {
        // Cleared before the check, so that without a selected row no item from an earlier choice
        // remains.
        currItem = null;
        if (selected < 0) return;
        if (isSellingTab)
        {
            selectItemToSell();
            return;
        }
        currItem = itemAt(shopList, selected);
        ObjectList<Command> commands = new();
        if (currItem != null)
        {
            if (isOwnGoods) addConsignCommands(commands, currItem);
            else addBuyCommands(commands, currItem);
        }
        tryOn(currItem);
        openItemMenu(commands);
    }

    private void selectItemToSell()
    {
        var me = Char.myChar();
        // Worn places come first, then the bag. With 10 worn places, row 3 is bodyItems[3] and row
        // 12 is bagItems[2]. menuPlace has to follow the same split, since it names the list from
        // which currItem was taken.
        int worn = me.bodyItems.Length;
        menuPlace = selected < worn ? ItemPlace.WORN : ItemPlace.BAG;
        currItem = selected < worn ? me.bodyItems[selected] : itemAt(me.bagItems, selected - worn);
        ObjectList<Command> commands = new();
        addItemCommand(commands, TextTable.sell, PanelAction.sell);
        tryOn(currItem);
        openItemMenu(commands);
    }

    private void addConsignCommands(ObjectList<Command> commands, Item item)
    {
        switch (item.consignState)
        {
            // The case with the condition has to stand above the plain IN_BAG case, which would
            // cover it; C# doesn't compile them the other way round.
            case GoodsState.IN_BAG when item.hasOption(gemsOnlyOption): addItemCommand(commands, TextTable.consignByGemTwoLines, PanelAction.offerForGems); break;
            case GoodsState.IN_BAG: addItemCommand(commands, TextTable.consignByGoldTwoLines, PanelAction.offerForGold); break;
            case GoodsState.ON_SALE:
                addItemCommand(commands, TextTable.cancelConsign, PanelAction.takeBackOffer);
                addItemCommand(commands, TextTable.upTop, PanelAction.putOfferOnTop);
                break;
            case GoodsState.SOLD: addItemCommand(commands, TextTable.collectMoney, PanelAction.collectMoney); break;
        }
    }

    private void addBuyCommands(ObjectList<Command> commands, Item item)
    {
        // The order of the branches matters: a special price goes before everything, and received
        // items get their three commands even if they carry a price in gold or gems.
        if (item.hasSpecialPrice)
        {
            if (item.specialPrice > 0)
            {
                addItemCommand(commands, TextTable.buyWith + "\n" + Util.formatNumberWithUnit(item.specialPrice), PanelAction.buyForSpecialPrice);
            }
        }
        else if (shopKind == ShopKind.RECEIVED)
        {
            addItemCommand(commands, TextTable.receive, PanelAction.receive);
            addItemCommand(commands, TextTable.clear, PanelAction.dropReceived);
            addItemCommand(commands, TextTable.receiveAll, PanelAction.receiveAll);
        }
        else if (item.goldPrice != 0 || item.gemPrice != 0)
        {
            addPriceCommands(commands, item);
        }
        else if (item.potentialPrice != 0)
        {
            addItemCommand(commands, TextTable.learnWith + "\n" + Util.formatMoneyShort(item.potentialPrice) + " \n" + TextTable.potentialLabel, PanelAction.learn);
        }
        else
        {
            // Reached only when gold, gems and potential are all 0. The free item still goes
            // through the action for gold.
            addItemCommand(commands, TextTable.receive + "\n" + TextTable.free, PanelAction.buyForGold);
        }
    }

    private void addPriceCommands(ObjectList<Command> commands, Item item)
    {
        (int byGold, int byGems) = shopKind switch
        {
            ShopKind.MARKET => (PanelAction.buyOfferForGold, PanelAction.buyOfferForGems),
            ShopKind.BULK => (PanelAction.buyRowForGold, PanelAction.buyRowForGems),
            _ => (PanelAction.buyForGold, PanelAction.buyForGems),
        };
        // The market marks what isn't offered with -1.
        bool hasGold = shopKind == ShopKind.MARKET ? item.goldPrice != -1 : item.goldPrice > 0;
        // On the market a price of 0 counts as offered and only -1 does not; elsewhere the price
        // must be above 0.
        bool hasGems = shopKind == ShopKind.MARKET ? item.gemPrice != -1 : item.gemPrice > 0;
        if (hasGold)
        {
            addItemCommand(commands, TextTable.buyWith + "\n" + Util.formatNumberWithUnit(item.goldPrice) + "\n" + TextTable.goldWord, byGold);
        }
        if (hasGems)
        {
            addItemCommand(commands, TextTable.buyWith + "\n" + Util.formatNumberWithUnit(item.gemPrice) + "\n" + TextTable.gemWord, byGems);
        }
        // Only the last arm of the switch yields buyForGold, so this leaves out the market and
        // BULK. It doesn't ask for a gold price: an item sold for gems alone gets the command too.
        if (byGold == PanelAction.buyForGold) addItemCommand(commands, TextTable.buyMany, PanelAction.buyMany);
    }
}
