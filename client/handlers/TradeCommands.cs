/*
 * Guides a trade from the request to its end, as chosen by the first byte of the message. The own
 * offer is in the first panel; the partner's goes to the second panel if there is one, otherwise
 * into the first.
 */
namespace Vorlan;

/// <summary>The trade with another player. A wide screen shows the partner's offer in the second panel.</summary>
public partial class Controller
{
    private void handleTrade(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0: GameScreen.getInstance().showPlayerRequestDialog(reader.readInt()); break;
            case 1: openTrade(reader.readInt()); break;
            case 2: GameView.panel.removeFromOffer(reader.readUnsignedByte()); break;
            case 6: readPartnerOffer(reader); break;
            case 7: endTrade(); break;
        }
    }

    private static void openTrade(int partnerId)
    {
        Char? partner = GameScreen.findCharById(partnerId);
        // If the partner isn't found, no panel opens and no info is requested.
        if (partner == null) return;
        GameView.panel.openTrade(partner);
        GameView.panel.show();
        requests.requestPlayerInfo(partnerId);
    }

    private static void readPartnerOffer(DataReader reader)
    {
        const int partnerTab = 2;
        int gold = reader.readInt();
        int count = reader.readByte();
        var items = new List<Item>();
        for (int i = 0; i < count; i++)
        {
            // Items that come back as null are left out, so the list can be shorter than count.
            if (readOfferedItem(reader) is { } item) items.Add(item);
        }

        GameView.panel.partnerLocked = true;
        // Cleared before the filling below, because without a second panel both are the same
        // object.
        GameView.panel.receiveItems.removeAllElements();
        GamePanel shown = GameView.panel2 ?? GameView.panel;
        shown.partnerLocked = true;
        replaceAll(shown.receiveItems, items);
        shown.receiveGold = gold;
        // In a single panel the list is rebuilt only while the partner's tab is open.
        if (GameView.panel2 != null || shown.currentTab == partnerTab) shown.refreshTradeList(false);
    }

    private static Item? readOfferedItem(DataReader reader)
    {
        short templateId = reader.readShort();
        // Initializers run in written order, so the quantity is read before the options.
        return compareWithWorn(withTemplate(new Item { quantity = reader.readInt(), itemOption = readItemOptions(reader) }, templateId));
    }

    private static void endTrade()
    {
        InfoDialog.hide();
        // The panel closes even if it has only just opened.
        GameView.panel.closeLockTicks = 0;
        if (GameView.panel.isShow) GameView.panel.closePanel();
    }
}
