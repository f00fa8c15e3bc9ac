/*
 * Turns a shop message into goods on the panel. handleShop reads the tabs first, with readShopItem
 * building each slot, and only then touches the screen, so a read that throws leaves the old shop
 * in place. The goods go to the own character, the captions and page counts to the panel, and a
 * wide screen also opens a second panel. The question about a sale arrives as a message of its
 * own.
 */
namespace Vorlan;

/// <summary>Shops: a tab for each group of goods, on wide screens with the own bag beside them.</summary>
public partial class Controller
{
    private void handleShop(Message msg)
    {
        DataReader reader = msg.reader;
        int kind = reader.readByte();
        // The second argument matches the fewest bytes that a tab can take: a caption and a count
        // of slots.
        var goods = new Item?[reader.checkedCount(reader.readUnsignedByte(), 3)][];
        var captions = new List<string[]>();
        int[] pages = new int[goods.Length];
        for (int tab = 0; tab < goods.Length; tab++)
        {
            captions.Add(readTabCaption(reader));
            // Outside the market no page count is in the message, and the entry stays 0.
            if (kind == ShopKind.MARKET) pages[tab] = reader.readUnsignedByte();
            goods[tab] = new Item?[reader.checkedCount(reader.readUnsignedByte(), 2)];
            for (int i = 0; i < goods[tab].Length; i++) goods[tab][i] = readShopItem(reader, kind);
        }
        // Comes before the check for no tabs, so that an empty answer also ends the waiting.
        GameView.endWaitDialog();
        if (goods.Length == 0) return;
        if (!GamePanel.hasRoomForTwo) captions.Add(TextTable.inventoryTab);
        if (kind == ShopKind.MARKET)
        {
            // The market has a fixed number of captions, and one more where a single panel must
            // hold the own goods too. Math.Min keeps GetRange from throwing when fewer came: a
            // limit of 5 with 3 captions keeps 3.
            int shown = GamePanel.hasRoomForTwo ? GamePanel.ownGoodsTab : GamePanel.ownGoodsTab + 1;
            captions = captions.GetRange(0, Math.Min(shown, captions.Count));
        }

        Char.myChar().shopItems = goods;
        GamePanel panel = GameView.panel;
        panel.pageCount = pages;
        panel.pageIndex = new int[pages.Length];
        panel.tabCaptionsByType[GamePanel.shopType] = captions.ToArray();
        GamePanel.shopTopText = kind == ShopKind.LEARNING ? TextTable.whatToLearn : TextTable.whatToBuy;
        if (GamePanel.hasRoomForTwo) openBesideShop(kind);
        panel.openShopList(kind);
        panel.show();
    }

    /// <summary>Beside the market lie the goods that the player has put there, beside every other shop the bag.</summary>
    private static void openBesideShop(int kind)
    {
        if (kind != ShopKind.MARKET)
        {
            GameView.panel.showInventoryBeside();
            return;
        }
        GameView.panel2 = new GamePanel();
        GameView.panel2.openConsignList();
        GameView.panel2.show();
    }

    /// <summary>
    /// The field order is that of the message: template id, what the kind adds, options, blink,
    /// try-on parts. A kind without a case adds no fields.
    /// </summary>
    private static Item? readShopItem(DataReader reader, int kind)
    {
        const int empty = -1;
        short templateId = reader.readShort();
        // An empty slot consists of the id alone, so nothing more may be read for it. The null
        // keeps its place in the tab.
        if (templateId == empty) return null;
        var item = new Item();
        switch (kind)
        {
            case ShopKind.GOLD_AND_GEMS:
                readPrices(reader, item);
                break;
            case ShopKind.LEARNING:
                item.potentialPrice = reader.readLong();
                break;
            case ShopKind.MARKET:
                readMarketEntry(reader, item);
                break;
            case ShopKind.SPECIAL_CURRENCY:
                item.hasSpecialPrice = true;
                item.specialPriceIcon = reader.readShort();
                item.specialPrice = reader.readInt();
                break;
            case ShopKind.RECEIVED:
                item.reason = reader.readUTF();
                break;
            case ShopKind.BULK:
                readPrices(reader, item);
                item.quantity = reader.readInt();
                break;
        }
        item.itemOption = readItemOptions(reader);
        item.isBlink = reader.readByte() != 0;
        readTryOnParts(reader, item);
        return compareWithWorn(withTemplate(item, templateId));
    }

    private static void readPrices(DataReader reader, Item item)
    {
        item.goldPrice = reader.readInt();
        item.gemPrice = reader.readInt();
    }

    /// <summary>
    /// Reads 16 bytes in a fixed order, with the two prices between the id and the state.
    /// </summary>
    public static void readMarketEntry(DataReader reader, Item item)
    {
        item.itemId = reader.readShort();
        readPrices(reader, item);
        item.consignState = reader.readByte();
        item.quantity = reader.readInt();
        item.isHighlight = reader.readByte();
    }

    /// <summary>The parts that the player sees on the own character while the item is selected.</summary>
    public static void readTryOnParts(DataReader reader, Item item)
    {
        // C# evaluates arguments from left to right, so the four shorts fill the parameters in
        // message order. They follow only after a 1.
        if (reader.readByte() == 1) item.setPendingParts(reader.readShort(), reader.readShort(), reader.readShort(), reader.readShort());
    }

    /// <summary>The server names its price before it buys something.</summary>
    private void handleSaleQuestion(Message msg)
    {
        sbyte place = msg.reader.readByte();
        short slot = msg.reader.readShort();
        string question = msg.reader.readUTF();
        GameView.endWaitDialog();
        // Nothing is asked when take returns true, but the wait dialog has ended by then.
        if (!AnsweredMenus.take(AnsweredMenus.saleQuestion)) GameView.panel.askShopConfirm(place, question, slot);
    }
}
