namespace Vorlan;

/// <summary>A property of an item: a kind and its value.</summary>
public class ItemOption
{
    // Options that show in the name of the item or as its stars.

    public const int NAME_COLOR = 41;
    public const int UPGRADE = 72;
    public const int STARS = 102;
    public const int STAR_SLOTS = 107;

    // Two old options give thousands of what two newer ones give.
    private const int optionHpThousands = 22;
    private const int optionMpThousands = 23;
    private const int optionHp = 6;
    private const int optionMp = 7;

    public int param;

    /// <summary>Level of the collection card from which the option counts.</summary>
    public sbyte requiredLevel;

    public ItemOptionTemplate optionTemplate;

    public ItemOption(int templateId, int param)
    {
        switch (templateId)
        {
            case optionHpThousands:
                templateId = optionHp;
                param *= 1000;
                break;
            case optionMpThousands:
                templateId = optionMp;
                param *= 1000;
                break;
        }
        this.param = param;
        optionTemplate = findTemplate(templateId);
    }

    /// <summary>The template's text with the value in it.</summary>
    public string getOptionText() => TextUtils.replace(optionTemplate.name, "#", param.ToString());

    /// <summary>The template's text without the mark of options that are only on or off.</summary>
    public string getOptionName() => TextUtils.replace(optionTemplate.name, ItemOptionTemplate.SWITCH_MARK, "");

    private static ItemOptionTemplate findTemplate(int id)
    {
        ItemOptionTemplate[] known = GameScreen.itemOptionTemplates;
        return id >= 0 && id < known.Length ? known[id] : new ItemOptionTemplate { id = id };
    }
}

/// <summary>A kind of item option.</summary>
public class ItemOptionTemplate
{
    /// <summary>Begins the name of an option that is only on or off.</summary>
    public const string SWITCH_MARK = "$";

    public int id;

    /// <summary>The option's text; "#" stands for the value.</summary>
    public string name = "";

    public int type;

    public bool isSwitch => name.StartsWith(SWITCH_MARK, StringComparison.Ordinal);
}
