/*
 * Declares members for trades and shops that throw NotImplementedException when called. They read
 * nothing from the message and change no state before that, with one exception for all of them and
 * no result. The caption splitter is public and behaves likewise.
 */
namespace Vorlan;

public partial class Controller
{
    private void handleTrade(Message msg) => throw new NotImplementedException();
    private void openTrade(DataReader reader) => throw new NotImplementedException();
    private void takeBackTradeItem(DataReader reader) => throw new NotImplementedException();
    private void readPartnerOffer(DataReader reader) => throw new NotImplementedException();
    private void endTrade() => throw new NotImplementedException();
    private void handleShop(Message msg) => throw new NotImplementedException();
    private Item? readShopItem(DataReader reader, int kind) => throw new NotImplementedException();
    private void handleSaleQuestion(Message msg) => throw new NotImplementedException();
    public static string[] splitCaption(string caption) => throw new NotImplementedException();
}
