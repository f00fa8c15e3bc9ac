using System.Text;

namespace Vorlan;

/// <summary>One item: in a bag, on a body, in a shop, in a trade or in a list of rewards.</summary>
public class Item
{
    /// <summary>The options in the server's order; null without options.</summary>
    public ItemOption[]? itemOption;

    /// <summary>Set by whoever makes the item.</summary>
    public ItemTemplate template = null!;

    /// <summary>The options of another player's item that is looked at.</summary>
    public ObjectList<ItemOption>? optionList;

    /// <summary>The server's id of an entry in a shop or a consignment.</summary>
    public int itemId;

    /// <summary>The item is in the trade offer or in the combine list.</summary>
    public bool isChosen;

    public int slotIndex;
    public int quantity;

    /// <summary>How many of them the player wants to trade or sell.</summary>
    public int quantityInput;

    /// <summary>Price in potential points; 0 for items that aren't learned.</summary>
    public long potentialPrice;

    /// <summary>-1 when it isn't sold for gold.</summary>
    public int goldPrice;

    /// <summary>-1 when it isn't sold for gems.</summary>
    public int gemPrice;

    /// <summary>The entry is bought with a special item instead of gold or gems.</summary>
    public bool hasSpecialPrice;

    public int specialPrice;

    /// <summary>Small image of the special item that the price counts.</summary>
    public short specialPriceIcon = -1;

    /// <summary>Price that the player asks for it in a consignment.</summary>
    public int sellPrice;

    /// <summary>Kind of a consignment entry, 0 to 2.</summary>
    public sbyte consignState = -1;

    /// <summary>A further line of the description, such as why the item can't be used.</summary>
    public string reason = "";

    /// <summary>Whether it is better or worse than the one that is worn.</summary>
    public int compare;

    public sbyte isHighlight;

    /// <summary>A mark blinks on the icon.</summary>
    public bool isBlink;

    /// <summary>The parts that trying it on puts on; -1 keeps a part.</summary>
    public int headPart = -1;

    public int bodyPart = -1;
    public int legPart = -1;
    public int bagPart = -1;

    private const int answerMs = 3500;

    private long changeAskedAt;
    private int askedChange;

    /// <summary>
    /// False while the answer to the last request to move, sell or throw it may be on its way: another one would take that
    /// back, or meet what lies there by then. After a notice, which may have refused the last one, something else may be asked.
    /// </summary>
    /// <param name="change">What is asked: one of <see cref="ItemMove"/> or <see cref="PanelAction"/>.</param>
    public bool beginChange(int change)
    {
        long now = SystemUtils.currentTimeMillis();
        bool mayBeRefused = change != askedChange && changeAskedAt <= LinkState.now.noticeAt;
        if (!mayBeRefused && now - changeAskedAt < answerMs) return false;
        changeAskedAt = now;
        askedChange = change;
        return true;
    }

    /// <summary>The server's answer when it changes an item in its place; else it sends the whole list anew.</summary>
    public void setQuantity(int quantity)
    {
        this.quantity = quantity;
        changeAskedAt = 0;
    }

    /// <summary>Items that the server has sent again are new objects: the same kind, quantity and options count.</summary>
    public bool isSameAs(Item other) =>
        template == other.template && quantity == other.quantity
        && (itemOption ?? []).Select(valueOf).SequenceEqual((other.itemOption ?? []).Select(valueOf));

    private static (int, int) valueOf(ItemOption option) => (option.optionTemplate.id, option.param);

    public bool isBasicEquipType() => template.type is < 6 or 11 or 32;

    public bool isUpgradableType() => template.type is (>= 0 and <= 5) or 11 or 23 or 32 or 35;

    public bool hasOption(int id) => findOption(id) != null;

    /// <summary>The number of star slots, 0 without the option.</summary>
    public int getOption107Param() => findOption(ItemOption.STAR_SLOTS)?.param ?? 0;

    public void setPendingParts(int head, int body, int leg, int bag)
    {
        headPart = head;
        bodyPart = body;
        legPart = leg;
        bagPart = bag;
    }

    public void updateCompare() => compare = GameView.panel.computeCompareValue(this);

    /// <summary>
    /// Everything that tells the item from others, as plain text: the add-on keeps an outfit as these texts. What the
    /// player reads is made by GamePanel.showItemDetail.
    /// </summary>
    public string getDisplayName()
    {
        var text = new StringBuilder(template.name);
        if (findOption(ItemOption.UPGRADE) is { } upgradeOption) text.Append(" [+").Append(upgradeOption.param).Append(']');
        foreach (ItemOption option in itemOption ?? []) appendOption(text, option);
        if (template.requiredPower > 1) text.Append('\n').Append(TextTable.powerRequired).Append(": ").Append(template.requiredPower);
        return text.Append('\n').Append(template.description).ToString();
    }

    private static void appendOption(StringBuilder text, ItemOption? option)
    {
        if (option == null) return;
        if (option.optionTemplate.isSwitch)
        {
            if (option.param is 0 or 1) text.Append('\n').Append(option.getOptionName());
            return;
        }
        if (option.optionTemplate.id == ItemOption.UPGRADE) return;
        string line = option.getOptionText();
        if (line.Length > 0) text.Append('\n').Append(line);
    }

    private ItemOption? findOption(int id)
    {
        if (itemOption == null) return null;
        foreach (ItemOption? option in itemOption)
        {
            if (option != null && option.optionTemplate.id == id) return option;
        }
        return null;
    }
}
