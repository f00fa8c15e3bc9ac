/*
 * Checks how an item writes its description, converts old option ids and finds its options.
 * makeItem puts the option table and the language into static state before it creates any option,
 * so what follows in a test is resolved against that table. A test that needs an option without an
 * item still has to call it first.
 */
namespace Vorlan.Tests.Model;

public class ItemTests
{
    private const int upgrade = 72;

    /// <summary>
    /// Index and id agree, and 107 is the last id, so -1 and 108 are the nearest ids without a
    /// template.
    /// </summary>
    private static readonly ItemOptionTemplate[] options = Enumerable.Range(0, 108)
        .Select(id => new ItemOptionTemplate
        {
            id = id,
            name = id switch { 0 => "Attack +#", 1 => "", 2 => "$Locked", 3 => "# of #", 6 => "HP +#", 7 => "KI +#", _ => "Option " + id },
        }).ToArray();

    /// <summary>
    /// Passing no options leaves itemOption null, so the plain cases also cover an item without an
    /// option array.
    /// </summary>
    private static Item makeItem(int requiredPower = 0, params (int id, int param)[] itemOptions)
    {
        GameScreen.itemOptionTemplates = options;
        TextTable.setLanguage(TextTable.languageEnglish);
        return new Item
        {
            template = new ItemTemplate(1, 0, 3, "Shirt", "Warm.", 1, requiredPower, 0, 0, false),
            itemOption = itemOptions.Length == 0 ? null : itemOptions.Select(o => new ItemOption(o.id, o.param)).ToArray(),
        };
    }

    /// <summary>
    /// Of two upgrades, 3 and then 5, the first one is shown. One parameter fills both # marks, and
    /// option 2 shows its line for 0 and 1 but not for 2.
    /// </summary>
    public static TheoryData<Item, string> descriptions => new()
    {
        { makeItem(), "Shirt\nWarm." },
        { makeItem(1), "Shirt\nWarm." },
        { makeItem(1500), "Shirt\nPower required: 1500\nWarm." },
        { makeItem(0, (upgrade, 3), (upgrade, 5)), "Shirt [+3]\nWarm." },
        { makeItem(0, (0, 12), (1, 4), (3, 7)), "Shirt\nAttack +12\n7 of 7\nWarm." },
        { makeItem(0, (2, 2)), "Shirt\nWarm." },
        { makeItem(0, (2, 0), (2, 1)), "Shirt\nLocked\nLocked\nWarm." },
        { makeItem(0, (500, 9)), "Shirt\nWarm." },
    };

    [Theory]
    [MemberData(nameof(descriptions), DisableDiscoveryEnumeration = true)]
    public void Description_lists_what_the_item_gives(Item item, string text) => Assert.Equal(text, item.getDisplayName());

    [Theory]
    [InlineData(22, 5, 6, 5000)]
    [InlineData(23, 2, 7, 2000)]
    [InlineData(6, 5, 6, 5)]
    [InlineData(108, 5, 108, 5)]
    [InlineData(-1, 5, -1, 5)]
    public void Old_options_become_the_new_ones_and_unknown_ones_stay_empty(int id, int param, int shownId, int shownParam)
    {
        // The item is dropped; the call is here for the static table.
        makeItem();
        var option = new ItemOption(id, param);
        Assert.Equal((shownId, shownParam), (option.optionTemplate.id, option.param));
    }

    [Fact]
    public void Options_are_found_and_missing_ones_are_not()
    {
        Item item = makeItem(0, (107, 9));
        Assert.Equal((true, false, 9), (item.hasOption(107), item.hasOption(0), item.getOption107Param()));
        item.itemOption = null;
        Assert.Equal((false, 0), (item.hasOption(107), item.getOption107Param()));
    }
}
