/*
 * Runs a trade from opening the panel to the final question. openTrade clears what an earlier
 * trade left and, where two panels fit, puts the partner's offer into a second one. Painting and
 * selection share one row layout, the offered items followed by gold, lock and last step, so their
 * row arithmetic must change together. Choosing a row changes the local flags and sends trade
 * steps through the service. An offered item is a separate Item tied to the bag by slotIndex,
 * while isChosen marks the bag's own item.
 */
namespace Vorlan;

// A trade with another player. Below the items stand three rows: the gold, the lock and the last step.
public partial class GamePanel
{
    private const int colorLocked = 0xD1C9BB;

    public ObjectList<Item> giveItems = new();
    public ObjectList<Item> receiveItems = new();
    public int giveGold;
    public int receiveGold;
    /// <summary>The own offer is locked.</summary>
    public bool tradeLocked;
    public bool partnerLocked;
    /// <summary>The player has agreed to the trade or cancelled it: closing the panel doesn't cancel it any more.</summary>
    public static ref bool tradeAccepted => ref LoginState.now.tradeAccepted;

    /// <summary>
    /// The type and its captions are set before initType, which is passed neither. The offers are
    /// emptied before the list is set up, because refreshTradeList takes its row count from their
    /// sizes.
    /// </summary>
    public void openTrade(Char partner)
    {
        type = tradeType;
        tabCaptionsByType[tradeType] = hasRoomForTwo ? [TextTable.inventoryTab, TextTable.giveItemTab] : tabCaptionsTrade;
        clearTrade();
        if (hasRoomForTwo) showPartnerOffer(partner);
        initType(0);
        setUpTradeList();
        viewedChar = partner;
    }

    private static void showPartnerOffer(Char partner)
    {
        // Stored in GameView.panel2 at once, so isSecondPanel holds for it before initType and the
        // list set-up run. Its item lists are its own and start empty, which gives 0 + 3 rows at
        // first.
        GamePanel beside = GameView.panel2 = new GamePanel();
        beside.type = tradeType;
        beside.tabCaptionsByType[tradeType] = [TextTable.receiveItemTab];
        beside.initType(1);
        beside.refreshTradeList(false);
        beside.show();
        beside.viewedChar = partner;
    }

    private void clearTrade()
    {
        unmarkOfferedItems();
        giveItems.removeAllElements();
        receiveItems.removeAllElements();
        giveGold = receiveGold = 0;
        // tradeAccepted is a static reference into LoginState.now, so this write is seen by both
        // panels; the two lock flags belong to this panel alone.
        tradeLocked = partnerLocked = tradeAccepted = false;
    }

    /// <summary>The items of an offer that is over are ordinary items of the bag again; those to combine keep their mark.</summary>
    private static void unmarkOfferedItems()
    {
        foreach (Item? item in Char.myChar().bagItems)
        {
            // Assigns instead of just clearing: an item found in combineItems gets true, another
            // one false. Empty slots of the bag are null and skipped.
            if (item != null) item.isChosen = GameView.panel.combineItems.contains(item);
        }
    }

    /// <summary>Offers an item of the bag. A quantity of 0 stands for the only one.</summary>
    private static void addToOffer(Item item, int quantity)
    {
        item.isChosen = true;
        // The offer gets its own Item so that its quantity can differ from the bag's. slotIndex is
        // the link back, by which removeFromOffer finds the entry.
        GameView.panel.giveItems.addElement(new Item { template = item.template, itemOption = item.itemOption, slotIndex = item.slotIndex, quantity = quantity });
        service.sendTradeAction(TradeStep.OFFER, index: item.slotIndex, quantity: quantity);
    }

    /// <summary>Makes an offered item an ordinary one of the bag again. False when it isn't offered any more.</summary>
    public bool removeFromOffer(int slot)
    {
        // Matches by bag slot, not by object, since the offer holds separate Item objects. With no
        // match it returns before the bag or the list is touched.
        if (giveItems.items.Find(item => item.slotIndex == slot) is not { } offered) return false;
        giveItems.removeElement(offered);
        if (itemAt(Char.myChar().bagItems, slot) is { } item) item.isChosen = false;
        refreshOpenList();
        return true;
    }

    public void askTradeGold() => openPriceInput(PanelInput.TradeGold, TextTable.enterTradeMoney);

    /// <summary>
    /// The 3 stands for the gold, lock and last-step rows. With 4 items there are 7 rows: items at
    /// 0 to 3, gold at 4, lock at 5, last step at 6.
    /// </summary>
    public void refreshTradeList(bool own) => setUpList((own ? giveItems : receiveItems).size() + 3);

    public void paintTrade(Graphics g, bool ownSide)
    {
        clipToList(g);
        ObjectList<Item> items = ownSide ? giveItems : receiveItems;
        int count = items.size();
        (int first, int end) = visibleRows(count);
        for (int i = first; i < end; i++)
        {
            fillTradeCells(g, i, colorSelectedIcon);
            paintItem(g, items.items[i], ref rowAt(i), rowTop(i), OptionLine.AllCounted);
        }
        // visibleRows was given the item count alone, so the three rows below the items are
        // painted whatever the scroll position.
        paintTradeGold(g, count, ownSide ? giveGold : receiveGold);
        if (ownSide)
        {
            paintOwnLock(g, count + 1);
            paintLastStep(g, count + 2);
        }
        else
        {
            paintPlainRow(g, count + 1);
            paintCaption(g, GameFont.tahoma7bBrown, partnerLocked ? TextTable.tradeLocked : TextTable.tradeNotLocked, rowTop(count + 1) + 6);
        }
        paintScrollArrows(g);
    }

    private void fillTradeCells(Graphics g, int row, int selectedIconColor)
    {
        int y = rowTop(row);
        bool isSelected = row == selected;
        // The locked colour is tested first and therefore hides the selection colour in item and
        // gold rows.
        g.setColor(tradeLocked ? colorLocked : isSelected ? colorSelected : colorRow);
        g.fillRect(listX + 36, y, listW - 36, rowH - 1);
        g.setColor(tradeLocked ? colorLocked : isSelected ? selectedIconColor : colorRowIcon);
        g.fillRect(listX, y, iconWidth, rowH - 1);
    }

    private void paintTradeGold(Graphics g, int row, int gold)
    {
        int y = rowTop(row);
        fillTradeCells(g, row, 0x6F6455);
        g.drawImage(imgMoney, listX + iconWidth / 2, y + (rowH - 1) / 2, Graphics.HCENTER | Graphics.VCENTER);
        NumberLine amount = rowLine(0);
        // The grouped number is formatted again when the word or the amount has changed, not on
        // each paint.
        if (amount.isOld(TextTable.goldWord, gold)) amount.text = TextUtils.formatNumberGrouped(gold) + " " + TextTable.goldWord;
        int room = listW - textX - 2;
        GameFont.tahoma7Green.drawStringFit(g, TextTable.tradeAmount, listX + textX, y, GameFont.LEFT, room);
        GameFont.tahoma7Green2.drawStringFit(g, amount.text, listX + textX, y + 11, GameFont.LEFT, room);
    }

    private void paintPlainRow(Graphics g, int row)
    {
        g.setColor(colorRow);
        g.fillRect(listX, rowTop(row), listW, rowH - 1);
    }

    private void paintOwnLock(Graphics g, int row)
    {
        paintPlainRow(g, row);
        paintTradeState(g, row, TextTable.you, tradeLocked);
        // The button goes away once the player has agreed; until then its caption follows
        // tradeLocked.
        if (!tradeAccepted) paintSmallButton(g, tradeLocked ? TextTable.cancel : TextTable.lockWord, rowTop(row), row == selected);
    }

    /// <summary>Once both offers are locked the trade can be done.</summary>
    private void paintLastStep(Graphics g, int row)
    {
        bool canFinish = tradeLocked && partnerLocked;
        paintPlainRow(g, row);
        // With both offers locked the row offers the final button; before that it is a plain
        // caption telling the partner's state.
        if (canFinish)
        {
            paintTradeState(g, row, TextTable.opponent, isLocked: true);
            paintSmallButton(g, TextTable.done, rowTop(row), row == selected);
            return;
        }
        paintCaption(g, GameFont.tahoma7Grey, tradeStateText(TextTable.opponent, partnerLocked), rowTop(row) + 6);
    }

    private void paintTradeState(Graphics g, int row, string who, bool isLocked) =>
        GameFont.tahoma7Grey.drawStringFit(g, tradeStateText(who, isLocked), listX + 5, rowTop(row) + 8, GameFont.LEFT, listW - 50);

    /// <summary>
    /// One kept text per side. Both states are painted in the same pass, so a single line would be
    /// rebuilt twice each time.
    /// </summary>
    private readonly NumberLine[] tradeStateLines = [new(), new()];

    private string tradeStateText(string who, bool isLocked)
    {
        NumberLine line = tradeStateLines[who == TextTable.you ? 0 : 1];
        if (line.isOld(who, isLocked ? 1 : 0)) line.text = who + (isLocked ? TextTable.lockedSuffix : TextTable.didNotLockSuffix);
        return line.text;
    }

    public void selectTradeRow()
    {
        if (selected < 0) return;
        // Tab 0 is the bag on the main panel only. On the second panel tab 0 fails this test and
        // the next, and so reaches the partner's items.
        if (currentTab == 0 && isMainPanel) selectBagRow();
        else if (currentTab == 1) selectOwnOffer(selected - giveItems.size());
        else openOfferedItem(receiveItems);
        if (GameView.isTouch) selected = -1;
    }

    /// <summary>The row is counted from the first one below the items.</summary>
    private void selectOwnOffer(int row)
    {
        // The row is relative: with 4 items, selected 5 arrives as 1, the lock row, and selected 2
        // as -2, an item. The first matching case wins, so the guarded case 1 has to stand before
        // the plain one. A last step that isn't ready matches nothing and is ignored.
        switch (row)
        {
            case < 0:
                if (!tradeLocked) openOfferedItem(giveItems);
                break;
            case 0:
                if (!tradeLocked) askTradeGold();
                break;
            case 1 when tradeAccepted:
                tradeAccepted = false;
                break;
            case 1:
                toggleTradeLock();
                break;
            case 2 when tradeLocked && partnerLocked && !tradeAccepted:
                GameView.startYesNoDialog(TextTable.confirmTrade, new Command(TextTable.yes, this, PanelAction.finishTrade, null), new Command(TextTable.no, this, PanelAction.closeDialog, null));
                break;
        }
    }

    /// <summary>A locked offer can't be opened again: taking the lock back ends the trade.</summary>
    private void toggleTradeLock()
    {
        // The flag is flipped first, so the test below reads the new state: true means just
        // locked, and the panel stays open; false means the lock was taken back, which closes the
        // panel and sends CANCEL.
        tradeLocked = !tradeLocked;
        if (tradeLocked)
        {
            service.sendTradeAction(TradeStep.LOCK);
            return;
        }
        closePanel();
        InfoDialog.showWait();
        service.sendTradeAction(TradeStep.CANCEL);
    }

    private void openOfferedItem(ObjectList<Item> items)
    {
        // The menu calls below aren't passed the item, so currItem has to be set before them.
        currItem = items.elementAt(selected);
        ObjectList<Command> commands = new();
        // Compares the list object itself: the command to take an item out is added for the own
        // offer, not for the partner's.
        if (items == giveItems) addItemCommand(commands, TextTable.takeOut, PanelAction.removeFromTrade);
        addItemCommand(commands, TextTable.close, PanelAction.closeMenu);
        openItemMenu(commands);
    }
}
