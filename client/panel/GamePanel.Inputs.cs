namespace Vorlan;

public partial class GamePanel
{
    public ChatInputBox? chatBox;
    public PanelInput chatBoxInput;
    public int privateChatId;
    public bool askGoldPrice;
    public bool askGemPrice;
    public int priceInputDelay;
    public SelectListPopup? popupList;
    public void openInput(PanelInput input, string title, string hint, int inputType) => throw new NotImplementedException();
    public void openTradeQuantityInput() => throw new NotImplementedException();
    public void openBuyManyInput() => throw new NotImplementedException();
    public void openPopupFromInput() => throw new NotImplementedException();
    public void confirmGemConsign(string price, bool several) => throw new NotImplementedException();
    public void onChatFromMe(string text, string to) => throw new NotImplementedException();
    public void onCancelChat() => throw new NotImplementedException();
    public void updateChatBoxKeys() => throw new NotImplementedException();
}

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
