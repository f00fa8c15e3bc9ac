namespace Vorlan;

public class Item
{
    public ItemOption[]? itemOption;
    public ItemTemplate template = null!;
    public ObjectList<ItemOption>? optionList;
    public int itemId;
    public bool isChosen;
    public int slotIndex;
    public int quantity;
    public int quantityInput;
    public long potentialPrice;
    public int detailByte;
    public int upgrade;
    public int goldPrice;
    public int gemPrice;
    public int detailValue;
    public int specialPrice;
    public int sellPrice;
    public short specialPriceIcon = -1;
    public sbyte consignState = -1;
    public bool hasSpecialPrice;
    public string info = "";
    public string content = "";
    public string reason = "";
    public int compare;
    public sbyte isHighlight;
    public bool isBlink;
    public int headPart = -1;
    public int bodyPart = -1;
    public int legPart = -1;
    public int bagPart = -1;
    public Item() => throw new NotImplementedException();
    public bool isBasicEquipType() => throw new NotImplementedException();
    public bool isUpgradableType() => throw new NotImplementedException();
    public bool hasOption(int id) => throw new NotImplementedException();
    public int getOption107Param() => throw new NotImplementedException();
    public void setPendingParts(int head, int body, int leg, int bag) => throw new NotImplementedException();
    public void updateCompare() => throw new NotImplementedException();
    public string getDisplayName() => throw new NotImplementedException();
}
