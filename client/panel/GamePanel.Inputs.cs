/*
 * Runs the single text box in which the panel asks for chat lines, clan texts, a security code,
 * quantities and prices. Opening it stores a PanelInput in chatBoxInput, and onChatFromMe later
 * uses that value to pick the handler for the typed text. Handlers show a notice when the text is
 * wrong, or close the box and pass the result on. Selling from a stack takes two rounds: the
 * quantity sets askGoldPrice or askGemPrice, and waitForPriceInput then reopens the box for the
 * price. currItem has to stay the chosen item through both.
 */
using System.Globalization;

namespace Vorlan;

// The panel's own input box: what it asks for decides what a typed text means.
public partial class GamePanel
{
    /// <summary>
    /// Counted in calls of waitForPriceInput, so the box reopens on the tenth one.
    /// </summary>
    private const int priceInputTicks = 10;
    /// <summary>
    /// Nine digits keep a price at 999999999 or less, which fits an int; ten digits could overflow
    /// and make readAmount fail.
    /// </summary>
    private const int priceDigits = 9;
    private const int securityCodeDigits = 6;
    private const int mostToBuy = 1000;
    public const int worldChatPrice = 5;
    private const int nobody = -1;

    public ChatInputBox? chatBox;
    public PanelInput chatBoxInput;
    /// <summary>The player who gets the private line, fixed when the box opens.</summary>
    public int privateChatId;
    public bool askGoldPrice;
    public bool askGemPrice;
    public int priceInputDelay;
    public SelectListPopup? popupList;

    /// <summary>Opens the input box, which is made on first use.</summary>
    public void openInput(PanelInput input, string title, string hint, int inputType)
    {
        // The box is kept and reused, so the fields below are set on each opening to replace what
        // the last question left.
        chatBox ??= new ChatInputBox();
        chatBox.place();
        chatBoxInput = input;
        chatBox.listener = this;
        chatBox.title = title;
        chatBox.target = "";
        chatBox.textField.hint = hint;
        chatBox.textField.setText("");
        chatBox.textField.setInputType(inputType);
        chatBox.textField.isFocus = true;
        chatBox.right.caption = TextTable.close;
        chatBox.shown = true;
        if (!Main.isPC) chatBox.startChat(this, "");
    }

    private void openPriceInput(PanelInput input, string title)
    {
        openInput(input, title, TextTable.enterMoney, TextField.NUMERIC);
        chatBox!.textField.maxLength = priceDigits;
        // The "OK" of a moment ago has answered another question.
        chatBox.lastSendTime = 0;
    }

    /// <summary>
    /// Forgets the question along with the box, including a price still due. Code that wants
    /// askGoldPrice or askGemPrice set must therefore set it after this call.
    /// </summary>
    private void closeChatBox()
    {
        chatBox?.close();
        chatBoxInput = PanelInput.None;
        askGoldPrice = askGemPrice = false;
        priceInputDelay = 0;
    }

    public void openTradeQuantityInput() =>
        openInput(PanelInput.TradeQuantity, TextTable.enterTradeQuantity, TextTable.enterQuantity, TextField.NUMERIC);

    public void openBuyManyInput() =>
        openInput(PanelInput.BuyMany, "Mua vật phẩm", "Số lượng (1 - 1000)", TextField.NUMERIC);

    /// <summary>The world channel costs gems, and who has none isn't asked for a text.</summary>
    private void openWorldChatInput()
    {
        GameView.endDialog();
        if (Char.myChar().getTotalGems() < worldChatPrice) GameView.startOkDialog(TextTable.worldChatNoGems);
        else openInput(PanelInput.WorldChat, TextTable.worldChatCost, TextTable.chat, TextField.ANY);
    }

    private void openPrivateChatInput(string partner, int playerId)
    {
        privateChatId = playerId;
        openInput(PanelInput.PrivateChat, TextTable.chatPlayer, TextTable.chatWith + " " + partner, TextField.ANY);
    }

    /// <summary>A single item is asked its price at once, a stack first how many.</summary>
    private void openConsignInput(Item item, bool forGems)
    {
        // The handlers read currItem when the answer arrives, so the item has to be set before the
        // box opens.
        currItem = item;
        if (item.quantity == 1)
        {
            if (forGems) openInput(PanelInput.ConsignGem, TextTable.consignByGem, TextTable.enterMoney, TextField.NUMERIC);
            else openInput(PanelInput.ConsignGold, TextTable.consignByGold, TextTable.enterMoney, TextField.NUMERIC);
            return;
        }
        PanelInput input = forGems ? PanelInput.ConsignGemQuantity : PanelInput.ConsignGoldQuantity;
        openInput(input, TextTable.enterQuantity, TextTable.enterQuantity, TextField.NUMERIC);
    }

    /// <summary>The price is asked a moment after the quantity, in the same box.</summary>
    private void waitForPriceInput()
    {
        priceInputDelay++;
        if (priceInputDelay < priceInputTicks) return;
        // Gems are the fallback: only askGoldPrice is looked at, so one of the two flags must be
        // set before this runs.
        bool forGems = !askGoldPrice;
        priceInputDelay = 0;
        if (forGems)
        {
            askGemPrice = false;
            openPriceInput(PanelInput.ConsignGemMany, TextTable.consignByGem);
        }
        else
        {
            askGoldPrice = false;
            openPriceInput(PanelInput.ConsignGoldMany, TextTable.consignByGold);
        }
    }

    /// <summary>Asks once more before an item goes for gems; nothing is given away for a price of 0.</summary>
    public void confirmGemConsign(string price, bool several)
    {
        closeChatBox();
        if (currItem == null || !readAmount(price, out int gems) || gems == 0)
        {
            GameView.startOkDialog(TextTable.wrongAmount);
            return;
        }
        // The price travels on the item, since both commands carry only currItem. Nothing is sent
        // from here; that is left to the action behind the answer.
        currItem.sellPrice = gems;
        GameView.startYesNoDialog(TextTable.consignRubyNotice,
            new Command(TextTable.yes, this, several ? PanelAction.agreeToOfferMany : PanelAction.agreeToOfferOne, currItem), new Command(TextTable.no, this, PanelAction.declineOffer, currItem));
    }

    /// <summary>Opens the list of clan icons for the name that was typed.</summary>
    public void openPopupFromInput()
    {
        popupList ??= new SelectListPopup();
        popupList.clanName = chatBox?.textField.text ?? "";
        popupList.show();
        closeChatBox();
    }

    /// <summary>Takes the typed text; what was asked decides what it means. A wrong answer may be given again.</summary>
    public void onChatFromMe(string text, string to)
    {
        // An empty text works like cancelling: no handler runs and a pending price is dropped.
        if (text == "")
        {
            closeChatBox();
            return;
        }
        switch (chatBoxInput)
        {
            case PanelInput.ClanSearch:
                // While this notice is shown, updateKey lets the player do nothing but leave the
                // panel.
                InfoDialog.showWait();
                closeChatBox();
                service.searchClan(text);
                break;
            case PanelInput.ClanChat:
                InfoDialog.showWait();
                closeChatBox();
                service.sendClanMessage(ClanPost.CHAT, text);
                break;
            case PanelInput.ClanCreate: openPopupFromInput(); break;
            case PanelInput.ClanSlogan:
                closeChatBox();
                // The emblem id goes along with the slogan in the same setting message; without a
                // clan nothing is sent.
                if (Char.myChar().clan is { } clan) service.sendClanSetting(ClanSetting.CHANGE, clan.emblemId, text);
                break;
            case PanelInput.SecurityPassword: setSecurityCode(text); break;
            case PanelInput.BuyMany: buyMany(text); break;
            case PanelInput.WorldChat:
                closeChatBox();
                service.sendWorldChat(text);
                if (type != worldChatType) closePanel();
                break;
            case PanelInput.PrivateChat:
                closeChatBox();
                // The line is dropped without a notice when there is no partner (-1) or the
                // partner is the player.
                if (privateChatId != nobody && privateChatId != Char.myChar().charId) service.sendPrivateChat(text, privateChatId);
                break;
            case PanelInput.TradeQuantity: offerMany(text); break;
            case PanelInput.TradeGold: offerGold(text); break;
            case PanelInput.ConsignGold: consignForGold(text, several: false); break;
            case PanelInput.ConsignGoldMany: consignForGold(text, several: true); break;
            case PanelInput.ConsignGem: confirmGemConsign(text, several: false); break;
            case PanelInput.ConsignGemMany: confirmGemConsign(text, several: true); break;
            // takeConsignQuantity closes the box, which clears both flags, and only then returns
            // true, so this assignment survives. A refused quantity leaves the flag false and the
            // box open for another try.
            case PanelInput.ConsignGoldQuantity: askGoldPrice = takeConsignQuantity(text); break;
            case PanelInput.ConsignGemQuantity: askGemPrice = takeConsignQuantity(text); break;
            default: closeChatBox(); break;
        }
    }

    /// <summary>Reads digits only: no sign, no blanks.</summary>
    private static bool readAmount(string text, out int amount) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out amount);

    /// <summary>
    /// The length is checked on the text, because the number loses leading zeros: "001234" has six
    /// digits but is read as 1234.
    /// </summary>
    private void setSecurityCode(string text)
    {
        if (!readAmount(text, out int code))
        {
            GameView.startOkDialog(TextTable.protectPasswordDigitsOnly);
        }
        else if (text.Length != securityCodeDigits)
        {
            GameView.startOkDialog(TextTable.securityCodeSixDigits);
        }
        else
        {
            closeChatBox();
            service.setLockInventory(code);
            closePanel();
        }
    }

    /// <summary>
    /// Checks before closing, so a refused quantity leaves the box open. "1" and "1000" pass, "0"
    /// and "1001" don't.
    /// </summary>
    private void buyMany(string text)
    {
        if (!readAmount(text, out int quantity) || quantity is < 1 or > mostToBuy)
        {
            GameView.startOkDialog("Số lượng không hợp lệ");
            return;
        }
        closeChatBox();
        if (currItem != null) buy(currItem.gemPrice > 0 ? Payment.GEMS : Payment.GOLD, currItem.template.id, quantity);
    }

    /// <summary>
    /// The box closes before the check, so a wrong quantity ends the question. The item is looked
    /// up again through findInBag, and nothing is offered when that gives null.
    /// </summary>
    private void offerMany(string text)
    {
        closeChatBox();
        if (readQuantity(text) is { } quantity && findInBag(currItem) is { } item) addToOffer(item, quantity);
    }

    /// <summary>How many of the chosen item the player has typed; null, after a notice, when there aren't so many.</summary>
    private int? readQuantity(string text)
    {
        // With no currItem the comparison with null is false, so that case ends in the notice too.
        // For a stack of 20, "20" passes while "0" and "21" don't.
        if (readAmount(text, out int quantity) && quantity > 0 && quantity <= currItem?.quantity) return quantity;
        GameView.startOkDialog(TextTable.wrongQuantity);
        return null;
    }

    /// <summary>
    /// An amount of 0 is accepted and sent as an offer of 0; the upper limit is the gold the player
    /// has.
    /// </summary>
    private void offerGold(string text)
    {
        closeChatBox();
        if (!readAmount(text, out int gold))
        {
            GameView.startOkDialog(TextTable.wrongAmount);
        }
        else if (gold > Char.myChar().gold)
        {
            GameView.startOkDialog(TextTable.notEnoughMoney);
        }
        else
        {
            giveGold = gold;
            service.sendTradeAction(TradeStep.OFFER, index: TradeStep.GOLD_SLOT, quantity: gold);
        }
    }

    private void consignForGold(string text, bool several)
    {
        closeChatBox();
        // One piece is offered unless several is true; then the count comes from quantityInput,
        // which takeConsignQuantity stored in the round before.
        if (currItem == null || !readAmount(text, out int gold) || gold == 0) GameView.startOkDialog(TextTable.wrongAmount);
        else askMarket(MarketStep.OFFER, currItem.itemId, Payment.GOLD, gold, several ? currItem.quantityInput : 1);
    }

    /// <summary>Keeps how many shall be sold; the price is asked next. False, and the box stays, when there aren't so many.</summary>
    private bool takeConsignQuantity(string text)
    {
        if (readQuantity(text) is not { } quantity) return false;
        closeChatBox();
        // readQuantity gives a number only when currItem is set, so it can't be null here.
        currItem!.quantityInput = quantity;
        return true;
    }

    public void onCancelChat() => closeChatBox();

    public void updateChatBoxKeys() => chatBox?.updateKey();
}

/// <summary>What the panel's input box asks for.</summary>
public enum PanelInput
{
    None,
    ClanSearch,
    ClanCreate,
    ClanSlogan,
    ClanChat,
    SecurityPassword,
    BuyMany,
    WorldChat,
    PrivateChat,
    TradeQuantity,
    TradeGold,
    ConsignGold,
    ConsignGoldMany,
    ConsignGoldQuantity,
    ConsignGem,
    ConsignGemMany,
    ConsignGemQuantity,
}
