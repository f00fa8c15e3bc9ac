namespace Vorlan;

public class ItemOption
{
    public int param;
    public sbyte active;
    public sbyte requiredLevel;
    public ItemOptionTemplate optionTemplate;
    public ItemOption(int templateId, int param) => throw new NotImplementedException();
    public string getOptionText() => throw new NotImplementedException();
    public string getOptionName() => throw new NotImplementedException();
}

public class ItemOptionTemplate
{
    public int id;
    public string name = "";
    public int type;
    public ItemOptionTemplate() => throw new NotImplementedException();
}
