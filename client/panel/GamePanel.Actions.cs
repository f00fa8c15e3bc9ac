/*
 * Carries out what is chosen in the panel's menus, dialogs and buttons, mostly by sending a
 * request to the server. perform offers the action to five groups in turn, and the first that
 * handles it ends the search. A list may be replaced while a menu or question is open, so most
 * item actions look the item up again with locate before they send its index. Two fields carry
 * state between the steps: menuPlace names the list that an open menu belongs to, and currItem
 * holds the item for which an input was opened.
 */
namespace Vorlan;

// What the commands of the panel's menus, questions and buttons do.
public partial class GamePanel
{
    /// <summary>
    /// Using an item whose template id lies from here to lastCapsuleTemplate, both included, also
    /// closes the main panel.
    /// </summary>
    private const int firstCapsuleTemplate = 193;
    private const int lastCapsuleTemplate = 194;

    /// <summary>Where the item lies whose menu is open.</summary>
    private int menuPlace;

    /// <summary>
    /// A group also returns false when it knows the action but the pattern or condition of the case
    /// fails. Adding an item to the trade that has left the bag, for example, passes through all
    /// groups and ends in performOtherAction without effect. An action number may belong to one
    /// group only, since an earlier group would take it from a later one.
    /// </summary>
    public void perform(int action, object? param)
    {
        if (performItemAction(action, param)) return;
        if (performShopAction(action, param)) return;
        if (performMarketAction(action, param)) return;
        if (performSocialAction(action, param)) return;
        performOtherAction(action, param);
    }

    private static RequestService service => RequestService.getInstance();

    /// <summary>
    /// A place that is neither WORN nor BAG means the box.
    /// </summary>
    private static Item?[] itemsIn(int place) => place switch
    {
        ItemPlace.WORN => Char.myChar().bodyItems,
        ItemPlace.BAG => Char.myChar().bagItems,
        _ => Char.myChar().boxItems,
    };

    /// <summary>Finds an item for which a menu, an input or a question was opened; the server may have sent the list again since then.</summary>
    private static bool locate(Item item, Item?[] items, out int index)
    {
        // The item itself is sought first, which also finds it at a new index. If the list no
        // longer holds it, its old slot counts, provided that isSameAs accepts what lies there
        // now. The index is set even when the result is false, so callers may use it only after
        // true.
        index = Array.IndexOf(items, item);
        if (index >= 0) return true;
        index = item.slotIndex;
        return itemAt(items, index)?.isSameAs(item) == true;
    }

    /// <summary>An item of the bag as the server has sent it last; null when it is gone.</summary>
    private static Item? findInBag(object? param) =>
        param is Item item && locate(item, Char.myChar().bagItems, out int index) ? Char.myChar().bagItems[index] : null;

    private static void move(object? param, Item?[] items, sbyte kind)
    {
        // beginChange stands last because it marks the item as asked for: an item that can't be
        // found must not be marked, and one that refuses the mark sends nothing. After locate has
        // returned true the entry at the index is not null.
        if (param is Item item && locate(item, items, out int index) && items[index]!.beginChange(kind)) service.sendItemMove(kind, index);
    }

    /// <summary>False when the item that the server has asked about lies there no more, or was agreed to a moment ago.</summary>
    private static bool agree(PanelChoice asked) =>
        asked.item == null || locate(asked.item, itemsIn(asked.place), out int index) && index == asked.id && itemsIn(asked.place)[index]!.beginChange(PanelAction.agreeToUse);

    private bool performItemAction(int action, object? param)
    {
        var me = Char.myChar();
        switch (action)
        {
            case PanelAction.chestToBag: move(param, me.boxItems, ItemMove.CHEST_TO_BAG); break;
            case PanelAction.bagToChest: move(param, me.bagItems, ItemMove.BAG_TO_CHEST); break;
            case PanelAction.bodyToChest: move(param, me.bodyItems, ItemMove.WORN_TO_CHEST); break;
            case PanelAction.wear: move(param, me.bagItems, ItemMove.BAG_TO_WORN); break;
            case PanelAction.use or PanelAction.useFromChest: use(param, ItemUse.USE); break;
            case PanelAction.takeOff: move(param, me.bodyItems, ItemMove.WORN_TO_BAG); break;
            case PanelAction.throwAway or PanelAction.throwFromChest: use(param, ItemUse.THROW_AWAY); break;
            // The question closes even when agree then refuses, so the player isn't left with a
            // dialog about an item that has gone. A kind of 0 is answered with YES_TO_PLAIN, any
            // other with YES_TO_FLAGGED.
            case PanelAction.agreeToUse when param is PanelChoice choice:
                GameView.endDialog();
                if (agree(choice)) service.useItem(choice.kind == 0 ? ItemUse.YES_TO_PLAIN : ItemUse.YES_TO_FLAGGED, choice.place, choice.id);
                break;
            case PanelAction.giveToDisciple: move(param, me.bagItems, ItemMove.BAG_TO_DISCIPLE); break;
            case PanelAction.takeFromDisciple: move(param, Char.myPet().bodyItems, ItemMove.DISCIPLE_TO_BAG); break;
            // This and the next two cases work with the item that findInBag returns, not with the
            // one in param, which may come from an older list.
            case PanelAction.addToCombined when findInBag(param) is { } item: setCombined(item, true); break;
            case PanelAction.removeFromCombined when findInBag(param) is { } item: setCombined(item, false); break;
            case PanelAction.addToTrade when findInBag(param) is { } item: offer(item); break;
            // The server hears of it only if the item was in the offer. The slot number is used
            // directly, without a look-up in the bag.
            case PanelAction.removeFromTrade when param is Item item:
                if (removeFromOffer(item.slotIndex)) service.sendTradeAction(TradeStep.TAKE_BACK, index: item.slotIndex);
                break;
            case PanelAction.finishTrade:
                tradeAccepted = true;
                GameView.endDialog();
                service.sendTradeAction(TradeStep.FINISH);
                closePanel();
                break;
            default: return false;
        }
        return true;
    }

    private void use(object? param, int kind)
    {
        // The list is chosen by menuPlace and not by param, so menuPlace must still name the place
        // for which the menu was opened.
        if (param is not Item item || !locate(item, itemsIn(menuPlace), out int index)) return;
        service.useItem(kind, menuPlace, index);
        bool isCapsule = item.template.id is >= firstCapsuleTemplate and <= lastCapsuleTemplate;
        if (kind == ItemUse.USE && isCapsule) GameView.panel.closePanel();
    }

    private static void setCombined(Item item, bool isCombined)
    {
        // The combine list belongs to the main panel, whichever panel has received the command.
        GamePanel main = GameView.panel;
        // The slot identifies an entry, so a second object for the same slot isn't added again.
        if (isCombined && main.combineItems.items.Exists(other => other.slotIndex == item.slotIndex)) return;
        // isChosen and the membership in combineItems change together; code that alters one has to
        // alter the other.
        item.isChosen = isCombined;
        if (isCombined) main.combineItems.addElement(item);
        else main.combineItems.removeElement(item);
        if (main.currentTab == 0) main.refreshCombineList();
    }

    /// <summary>Puts an item into the trade offer; of a stack the player says how many.</summary>
    private void offer(Item item)
    {
        // A locked offer may not change, so this comes before the checks of the item itself.
        if (tradeLocked)
        {
            GameView.startOkDialog(TextTable.unlockBeforeTrade);
            return;
        }
        ObjectList<Item> offered = GameView.panel.giveItems;
        if (offered.items.Exists(other => other.slotIndex == item.slotIndex))
        {
            GameView.startOkDialog(TextTable.alreadyHaveItem);
            return;
        }
        if (item.quantity > 1)
        {
            // The input only gets the item through currItem, so that is set before it opens.
            // Nothing joins the offer yet.
            currItem = item;
            openTradeQuantityInput();
            return;
        }
        // Only an item with a quantity of at most 1 gets here, and it goes with 0 as its count.
        addToOffer(item, 0);
    }

    private bool performShopAction(int action, object? param)
    {
        switch (action)
        {
            case PanelAction.buyForGold: buy(param, Payment.GOLD); break;
            case PanelAction.buyForGems: buy(param, Payment.GEMS); break;
            case PanelAction.sell:
                GameView.endDialog();
                // This only asks for the price. The sale is confirmed by agreeToSale, with the
                // place and index kept in the PanelChoice, after agree has checked that the item
                // still lies there.
                if (param is Item sold && locate(sold, itemsIn(menuPlace), out int index)) service.sellItem(SaleStep.ASK_PRICE, menuPlace, index);
                break;
            case PanelAction.agreeToSale when param is PanelChoice choice:
                GameView.endDialog();
                if (agree(choice)) service.sellItem(SaleStep.CONFIRM, choice.place, choice.id);
                break;
            case PanelAction.learn or PanelAction.buyForSpecialPrice: buy(param, Payment.SPECIAL); break;
            case PanelAction.buyRowForGold or PanelAction.buyRowForGems or PanelAction.receiveAll:
                // The row is sought anew, as the list may have changed. In a list of the kind
                // RECEIVED one item that refuses beginChange stops the request, while empty
                // entries don't count.
                int row = Array.IndexOf(shopList, param as Item);
                // What is received leaves the list, and the rows below it move up.
                // beginChange marks it all as asked for: whatever else may refuse goes before it.
                if (row < 0 || shopKind == ShopKind.RECEIVED && !Array.TrueForAll(shopList, item => item?.beginChange(action) != false)) break;
                // The kind is the distance from buyRowForGold: 0 for that action itself, and for
                // the other two whatever their numbers give. Renumbering these actions changes
                // what is sent. Here the id is the row in the shop, whereas the overload that
                // takes a param sends the template id.
                buy(action - PanelAction.buyRowForGold, row, 1);
                break;
            case PanelAction.buyMany when param is Item item:
                // As with a trade, the input finds its item in currItem; the purchase isn't sent
                // here.
                currItem = item;
                openBuyManyInput();
                break;
            default: return false;
        }
        return true;
    }

    private static void buy(object? param, int kind)
    {
        if (param is Item item) buy(kind, item.template.id, 1);
    }

    /// <summary>The box holds back who would buy again, as nothing seems to happen.</summary>
    private static void buy(int kind, int id, int quantity)
    {
        GameView.messageDialog.showWait();
        service.buyItem(kind, id, quantity);
    }

    private bool performMarketAction(int action, object? param)
    {
        // A command may bring its item along; otherwise the item of the last input counts. With
        // neither, every case but declineOffer fails its condition and the action goes on to the
        // next group.
        Item? item = param as Item ?? currItem;
        switch (action)
        {
            case PanelAction.offerForGold when item != null: openConsignInput(item, forGems: false); break;
            case PanelAction.offerForGems when item != null: openConsignInput(item, forGems: true); break;
            case PanelAction.takeBackOffer when item != null: askMarket(MarketStep.TAKE_BACK, item.itemId); break;
            case PanelAction.collectMoney when item != null: askMarket(MarketStep.COLLECT_MONEY, item.itemId); break;
            // The price known to the client is sent along with the purchase, from goldPrice here
            // and from gemPrice in the next case.
            case PanelAction.buyOfferForGold when item != null: askMarket(MarketStep.BUY, item.itemId, Payment.GOLD, item.goldPrice); break;
            case PanelAction.buyOfferForGems when item != null: askMarket(MarketStep.BUY, item.itemId, Payment.GEMS, item.gemPrice); break;
            case PanelAction.putOfferOnTop when item != null: askMarket(MarketStep.PUT_ON_TOP, item.itemId); break;
            // Both agreements send sellPrice with GEMS as the kind of money. They differ in the
            // quantity: 1 here, and the item's quantityInput for many.
            case PanelAction.agreeToOfferOne when item != null:
                GameView.endDialog();
                askMarket(MarketStep.OFFER, item.itemId, Payment.GEMS, item.sellPrice, 1);
                break;
            case PanelAction.agreeToOfferMany when item != null:
                GameView.endDialog();
                askMarket(MarketStep.OFFER, item.itemId, Payment.GEMS, item.sellPrice, item.quantityInput);
                break;
            case PanelAction.declineOffer:
                closeChatBox();
                GameView.endDialog();
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// An argument left at -1 is one that the action has no value for. TAKE_BACK, for example,
    /// sends the item's id and then -1 for the kind of money, the price and the quantity.
    /// </summary>
    private static void askMarket(int action, int itemId, int moneyKind = -1, int price = -1, int quantity = -1)
    {
        service.sendItemMarketAction(action, itemId, moneyKind, price, quantity);
        InfoDialog.showWait();
    }

    private bool performSocialAction(int action, object? param)
    {
        // A param that is no Char gives -1, which the conditions below refuse, so no request goes
        // out with a made-up id.
        int playerId = (param as Char)?.charId ?? -1;
        switch (action)
        {
            case PanelAction.joinClan when param is ClanRecord clan:
                GameView.endDialog();
                service.sendClanMessage(ClanPost.JOIN_REQUEST, clanId: clan.id);
                break;
            case PanelAction.viewClanMembers when param is ClanRecord clan:
                InfoDialog.showWait();
                clanStatusText = TextTable.pleaseWait;
                service.requestClanMembers(clan.id);
                break;
            // Promotion, demotion and removal are one request with different roles; kicking a
            // member means setting the role to NONE.
            case PanelAction.makeLeader when param is ClanMember member: service.setClanMemberRole(member.playerId, ClanRole.LEADER); break;
            case PanelAction.makeCoLeader when param is ClanMember member: service.setClanMemberRole(member.playerId, ClanRole.DEPUTY); break;
            case PanelAction.dismissCoLeader when param is ClanMember member: service.setClanMemberRole(member.playerId, ClanRole.MEMBER); break;
            case PanelAction.kickMember when param is ClanMember member: service.setClanMemberRole(member.playerId, ClanRole.NONE); break;
            case PanelAction.chat when param is Char player:
                openPrivateChatInput(player.name, player.charId);
                break;
            case PanelAction.removeFriend when playerId >= 0: service.sendFriendAction(FriendStep.REMOVE, playerId); break;
            case PanelAction.addFriend when playerId >= 0: service.sendFriendAction(FriendStep.ADD, playerId); break;
            case PanelAction.goToPlayer when playerId >= 0: service.requestTeleportToPlayer(playerId); break;
            // The entry of a player list isn't a Char, so its own playerId is used and not the one
            // found above.
            case PanelAction.challenge when param is PlayerListEntry entry: service.sendChallenge(entry.playerId); break;
            case PanelAction.takeRevenge when playerId >= 0:
                service.sendEnemyAction(EnemyStep.TAKE_REVENGE, playerId);
                GameView.panel.hide();
                break;
            case PanelAction.removeEnemy when playerId >= 0:
                service.sendEnemyAction(EnemyStep.REMOVE, playerId);
                InfoDialog.showWait();
                break;
            // The pattern matches a boxed int only: a flag passed as sbyte or short would fall
            // through without a request.
            case PanelAction.changeFlag when param is int flag:
                service.sendFlagAction(FlagStep.CHOOSE, flag);
                GameView.panel.hide();
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>
    /// The last group has no result to return: an action that nobody knows, or whose param doesn't
    /// fit, ends here silently.
    /// </summary>
    private void performOtherAction(int action, object? param)
    {
        switch (action)
        {
            case PanelAction.close: GameView.panel.closePanel(); break;
            case PanelAction.closeDialog or PanelAction.closeDialog2 or PanelAction.keepAccount: GameView.endDialog(); break;
            case PanelAction.raiseOnce when param is int stat: addPotential(stat, 1); break;
            case PanelAction.raise10Times when param is int stat: addPotential(stat, 10); break;
            case PanelAction.raise100Times when param is int stat: addPotential(stat, 100); break;
            case PanelAction.tellHowToUpgrade or PanelAction.tellHowToLearn when param is Skill skill:
                GameView.startOkDialog(TextTable.whenYouHave + skill.powerRequired + TextTable.freeUpgradeSuffix + skill.moreInfo + TextTable.buyRecipesHint);
                break;
            case PanelAction.chooseKey when param is SkillTemplate template:
                // Only a touch device that isn't a PC offers the skill places on the screen; all
                // others offer keys.
                if (GameView.isTouch && !Main.isPC) GameScreen.getInstance().showSetOnScreenSkillMenu(template);
                else GameScreen.getInstance().showSetKeySkillMenu(template);
                break;
            case PanelAction.forgetAccount: forgetAccount(); break;
            case PanelAction.deleteAccount:
                GameView.endDialog();
                service.requestPanel69();
                break;
            case PanelAction.restartForSize:
                // The value is switched over rather than set, so the same action leads to the
                // small size and back. It has to change before exitApp ends the program.
                DisplayProfile.isSmallScreen = !DisplayProfile.isSmallScreen;
                AppShell.exitApp();
                break;
        }
    }

    private static void addPotential(int stat, int steps)
    {
        // The steps go to the server as one request, so raising by 100 isn't sent as 100 single
        // ones. The stat isn't changed here.
        service.sendStatPointAdd(stat, steps);
        GameView.endDialog();
        InfoDialog.showWait();
    }

    /// <summary>Leaves the account for good: the player has agreed to lose it.</summary>
    private void forgetAccount()
    {
        AutoPlayPanel.instance.endAutoLogin();
        // close drops the link without an event for the handler, unlike abandon, so leaving the
        // account isn't reported as a lost connection.
        GameSession.getInstance().close();
        PlayerAccount.forget();
        // There may be no login screen yet. If there is one, its fields are emptied too, because
        // they would still show the name and password of the forgotten account.
        if (GameView.loginScreen is { } login)
        {
            login.quickAccount = false;
            login.userField.setText("");
            login.passwordField.setText("");
            login.switchToMe();
        }
        GameView.endDialog();
        closePanel();
    }

    /// <summary>A question of the server about using an item.</summary>
    public void askItemAction(int kind, string text, int where, int index)
    {
        GameView.endDialog();
        // The item is stored beside its index so that agree can compare them later. If the
        // question was about index 4 and the item has moved to 6 by the time of the answer, locate
        // yields 6, which differs from 4, and nothing is sent. An empty place gives a null item,
        // and agree then passes the answer on without a comparison.
        PanelChoice choice = new() { id = index, kind = kind, place = where, item = itemAt(itemsIn(where), index) };
        Command yes = new(TextTable.yes, this, PanelAction.agreeToUse, choice);
        GameView.startYesNoDialog(text, yes, new Command(TextTable.no, this, PanelAction.closeDialog, null));
    }
}
