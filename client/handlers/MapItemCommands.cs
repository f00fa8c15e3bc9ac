/*
 * Keeps the items on the map and the own purse in step with the server's messages. Items are found
 * by id in GameScreen.mapItems, the one list that adding, removing, picking up and throwing share.
 * A picked-up item flies to its taker, and for the own character money, text and sound follow; a
 * thrown one enters the list and leaves its bag slot. Money comes either as a gain to add or as
 * complete totals, and both ways end in refreshMoneyTexts.
 */
namespace Vorlan;

/// <summary>Items that lie on the map, are thrown there or picked up, and the purse.</summary>
public partial class Controller
{
    /// <summary>
    /// An owner id that stands for no character, but announces that a radius follows.
    /// </summary>
    private const int ownerWithAura = -2;

    // Item types that go into the purse.
    private const int goldType = 9;
    private const int gemsType = 10;
    private const int boundGems = 34;

    // Companions that bring luck, by their picture.
    private const int lootCompanion = 4683;
    private const int powerCompanion = 5002;

    /// <summary>
    /// The radius is in the data only for owner -2. Reading it for other items would shift all
    /// fields behind it, and with them the next items of a map's list.
    /// </summary>
    private static ItemMap readMapItem(DataReader reader)
    {
        short id = reader.readShort();
        short templateId = reader.readShort();
        short x = reader.readShort();
        short y = reader.readShort();
        int ownerId = reader.readInt();
        short auraRadius = ownerId == ownerWithAura ? reader.readShort() : (short)0;
        return new ItemMap(ownerId, id, templateId, x, y, auraRadius);
    }

    /// <summary>
    /// Gives the first item with this id, or null, which callers must expect.
    /// </summary>
    private static ItemMap? findMapItem(int id) => GameScreen.mapItems.items.Find(item => item.id == id);

    private void handleAddMapItem(Message msg) => GameScreen.mapItems.addElement(readMapItem(msg.reader));

    private void handleRemoveMapItem(Message msg)
    {
        ItemMap? item = findMapItem(msg.reader.readShort());
        if (item != null) GameScreen.remove(item);
    }

    private void handleOwnPickUp(Message msg)
    {
        DataReader reader = msg.reader;
        var me = Char.myChar();
        ItemMap? item = findMapItem(reader.readShort());
        // For an unknown item the rest of the message stays unread, and this flag allows that.
        msg.mayHaveRest = item == null;
        if (item == null)
        {
            me.itemFocus = null;
            return;
        }
        string info = reader.readUTF();
        // An item without a template gets -1, which matches none of the purse types.
        int itemType = item.template?.type ?? -1;
        bool isMoney = itemType is goldType or gemsType or boundGems;
        // Money counts by its second amount; a message may end before either.
        int amount = reader.available() >= 2 ? reader.readShort() : 0;
        // With the shorts 1 and 300, gold rises by 300. If only the first is there, the purse
        // stays unchanged.
        bool hasMoney = isMoney && reader.available() >= 2;
        if (hasMoney) amount = reader.readShort();

        me.itemFocus = null;
        item.flyTo(me.cx, me.cy - 10);
        if (hasMoney) addMoney(me, itemType, amount);
        // The text's length decides what is shown: two or more characters replace the usual gain
        // message, a single one suppresses it silently, and an empty text lets the code below
        // announce the gain.
        if (info.Length > 1) GameScreen.mainTicker.addInfo(info);
        if (info.Length > 0) return;

        if (isMoney) showMoneyGain(me, itemType, amount);
        else showItemGain(item, amount);
        SoundManager.getInstance().playSound0();
        // Nothing gained, nothing to celebrate: an amount of 0 or less gives no sparkle.
        if (amount >= 1) cheerCompanion(me, lootCompanion);
    }

    private static void addMoney(Char me, int itemType, int amount)
    {
        switch (itemType)
        {
            case goldType: me.gold += amount; break;
            case gemsType: me.gems += amount; break;
            case boundGems: me.gemsBound += amount; break;
        }
        // The texts are stored copies, so each change of the amounts must renew them.
        refreshMoneyTexts(me);
    }

    /// <summary>
    /// Replaces all three amounts with totals, unlike addMoney, which adds to one of them.
    /// </summary>
    private static void setMoney(Char me, long gold, int gems, int gemsBound)
    {
        me.gold = gold;
        me.gems = gems;
        me.gemsBound = gemsBound;
        refreshMoneyTexts(me);
    }

    private static void refreshMoneyTexts(Char me)
    {
        me.goldText = SystemUtils.abbreviateNumber(me.gold);
        me.gemText = SystemUtils.abbreviateNumber(me.gems);
        me.gemsBoundText = SystemUtils.abbreviateNumber(me.gemsBound);
    }

    private static void showMoneyGain(Char me, int itemType, int amount)
    {
        int style = itemType switch
        {
            goldType => GameFont.KIND_YELLOW,
            gemsType => GameFont.KIND_GREEN,
            _ => GameFont.KIND_RED,
        };
        // A negative number brings its own sign: -5 stays "-5", while 5 becomes "+5".
        string text = amount < 0 ? amount.ToString() : "+" + amount;
        me.showFlyingText(text, style);
    }

    private static void showItemGain(ItemMap item, int amount)
    {
        // Without an amount the number is left out and only the item's name follows.
        string count = amount >= 1 ? amount + " " : "";
        GameScreen.mainTicker.addInfo(TextTable.youReceived + " " + count + item.template?.name);
    }

    /// <summary>The companion that brings luck of a kind shows that it had a hand in it.</summary>
    private static void cheerCompanion(Char me, int companionImageId)
    {
        const int sparkle = 55;
        IconAnimation? companion = me.overheadIcon;
        // Only a companion with exactly this picture reacts; without one nothing happens.
        if (companion == null || companion.imageId != companionImageId) return;
        EffectAnimation.createAt(sparkle, companion.x, companion.y, 1);
        EffectAnimation.createAt(sparkle, me.cx, me.cy, 1);
    }

    private void handleOtherPickUp(Message msg)
    {
        ItemMap? item = findMapItem(msg.reader.readShort());
        Char? c = GameScreen.findCharById(msg.reader.readInt());
        // Both ids are already read here. If either the item or the character is unknown, the item
        // stays where it is.
        if (item == null || c == null) return;
        item.flyTo(c.cx, c.cy - 10);
        // The taker turns towards the item, and keeps its direction when both have the same x.
        if (item.x != c.cx) c.dir = item.x < c.cx ? -1 : 1;
    }

    private void handleOwnThrow(Message msg)
    {
        int slot = msg.reader.readUnsignedByte();
        int id = msg.reader.readShort();
        int toX = msg.reader.readShort();
        int toY = msg.reader.readShort();

        var me = Char.myChar();
        // The slot is unsigned, so only the upper end needs checking; an empty or missing slot
        // ends the handler below.
        Item? thrown = slot < me.bagItems.Length ? me.bagItems[slot] : null;
        if (thrown == null) return;
        // The message names only the slot, so the template comes from the bag item, and the flight
        // starts at the own position.
        GameScreen.mapItems.addElement(ItemMap.dropItem(id, thrown.template.id, me.cx, me.cy, toX, toY));
        // Quantity 0 takes the thrown item out of the bag once it lies on the map.
        setBagQuantity(slot, thrown, 0);
    }

    private void handleOtherThrow(Message msg)
    {
        int charId = msg.reader.readInt();
        int id = msg.reader.readShort();
        // The other player's bag is not consulted, so the message itself brings the template.
        int templateId = msg.reader.readShort();
        int toX = msg.reader.readShort();
        int toY = msg.reader.readShort();

        Char? c = GameScreen.findCharById(charId);
        // Without the thrower there is no starting point for the flight, and no item is added.
        if (c != null) GameScreen.mapItems.addElement(ItemMap.dropItem(id, templateId, c.cx, c.cy, toX, toY));
    }

    private void handlePurse(Message msg)
    {
        long gold = msg.reader.readLong();
        int gems = msg.reader.readInt();
        int gemsBound = msg.reader.readInt();

        // These are totals, so a repeated message does not count money twice.
        setMoney(Char.myChar(), gold, gems, gemsBound);
        GameView.endWaitDialog();
    }
}
