namespace Vorlan;

// The panel's own input box: what it asks for decides what a typed text means.
public partial class GamePanel
{
    private const int priceInputTicks = 10;
    private const int priceDigits = 9;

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
        if (chatBox == null)
        {
            chatBox = new ChatInputBox { listener = GameView.panel };
            chatBox.textField.y = GameView.height - ChatInputBox.getInstance().textField.height - 35;
            chatBox.layoutCommands();
        }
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

    private void openPrivateChatInput(Char partner)
    {
        privateChatId = partner.charId;
        openInput(PanelInput.PrivateChat, TextTable.chatPlayer, TextTable.chatWith + " " + partner.name, TextField.ANY);
    }

    /// <summary>A single item is asked its price at once, a stack first how many.</summary>
    private void openConsignInput(Item item, bool forGems)
    {
        currItem = item;
        if (item.quantity == 1)
        {
            if (forGems) openInput(PanelInput.ConsignGem, TextTable.consignByGem, TextTable.enterMoney, TextField.NUMERIC);
            else openInput(PanelInput.ConsignGold, TextTable.consignByGold, TextTable.enterMoney, TextField.NUMERIC);
            return;
        }
        PanelInput input = forGems ? PanelInput.ConsignGemQuantity : PanelInput.ConsignGoldQuantity;
        openInput(input, TextTable.enterQuantity + " ", TextTable.enterQuantity, TextField.NUMERIC);
    }

    /// <summary>The price is asked a moment after the quantity, in the same box.</summary>
    private void waitForPriceInput()
    {
        priceInputDelay++;
        if (priceInputDelay < priceInputTicks) return;
        bool forGems = !askGoldPrice;
        priceInputDelay = 0;
        if (forGems)
        {
            askGemPrice = false;
            openInput(PanelInput.ConsignGemMany, TextTable.consignByGem + " ", TextTable.enterMoney, TextField.NUMERIC);
        }
        else
        {
            askGoldPrice = false;
            openInput(PanelInput.ConsignGoldMany, TextTable.consignByGold + " ", TextTable.enterMoney, TextField.NUMERIC);
        }
        chatBox!.textField.maxLength = priceDigits;
    }

    /// <summary>Asks once more before an item goes for gems; nothing is given away for a price of 0.</summary>
    public void confirmGemConsign(string price, bool several)
    {
        if (currItem == null || !int.TryParse(price, out int gems) || gems <= 0)
        {
            closeChatBox();
            GameView.startOkDialog(TextTable.wrongAmount);
            return;
        }
        currItem.sellPrice = gems;
        GameView.startYesNoDialog(TextTable.consignRubyNotice,
            new Command(TextTable.yes, this, several ? 11001 : 11000, currItem), new Command(TextTable.no, this, 11002, currItem));
    }

    /// <summary>Opens the list of clan icons for the name that was typed.</summary>
    public void openPopupFromInput()
    {
        popupList ??= new SelectListPopup();
        popupList.clanName = chatBox?.textField.text ?? "";
        popupList.show();
        chatBox?.close();
    }

    public void onChatFromMe(string text, string to)
    {
        if (chatBoxInput != PanelInput.None) notYet("onChatFromMe " + chatBoxInput);
        closeChatBox();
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
