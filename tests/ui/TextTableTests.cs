/*
 * Compares the texts of the languages with the English ones, and measures whether captions fit the
 * places they are drawn in. The first test finds the texts by reflection, so a new string or array
 * property of TextTable is covered without a change here. The second works from lists written out
 * by hand, so a new caption has to be added to them. TextTable holds one current language, and
 * both tests switch it in a loop and read the texts after each switch. Mistakes are gathered over
 * all languages and reported together at the end.
 */
using System.Reflection;

namespace Vorlan.Tests.Ui;

public class TextTableTests
{
    /// <summary>
    /// The position is the number given to setLanguage, and the length sets how far both loops run,
    /// so a new language needs its name here in the right place.
    /// </summary>
    private static readonly string[] languages = ["Vietnamese", "English", "Indonesian"];
    /// <summary>
    /// Only public static properties are found, which is why textsOf can read them without an
    /// object. Other types are left out.
    /// </summary>
    private static readonly PropertyInfo[] keys = typeof(TextTable).GetProperties(BindingFlags.Public | BindingFlags.Static)
        .Where(key => key.PropertyType == typeof(string) || key.PropertyType.IsArray).ToArray();

    /// <summary>These lists are longer in one language.</summary>
    private static readonly string[] uneven = [nameof(TextTable.loginTips), nameof(TextTable.questDirections)];

    /// <summary>The texts of a key: one, or those of a list, where a caption of two lines counts as one.</summary>
    private static string[] textsOf(PropertyInfo key) => key.GetValue(null) switch
    {
        string text => [text],
        string[] caption when key.Name.EndsWith("Tab") => [string.Join(' ', caption)],
        string[][] captions when key.Name.Contains("Tabs") => captions.Select(caption => string.Join(' ', caption)).ToArray(),
        string[][] lists => lists.SelectMany(list => list).ToArray(),
        string[] list => list,
        var other => throw new InvalidOperationException($"{key.Name}: {other}"),
    };

    /// <summary>
    /// Keeps the marks in their order and drops the rest: "{0} of #" becomes "{}#". The numbers
    /// between braces are not compared.
    /// </summary>
    private static string marksOf(string text) => string.Concat(text.Where(c => c is '#' or '{' or '}'));

    [Fact]
    public void Every_language_has_every_text_with_the_same_marks()
    {
        using KitHost kit = new();
        // Read while English is still set, as KitHost leaves it; once the loop switches the
        // language, the same properties give other texts.
        Dictionary<string, string[]> english = keys.ToDictionary(key => key.Name, textsOf);
        List<string> wrong = new();
        for (int language = 0; language < languages.Length; language++)
        {
            TextTable.setLanguage(language);
            foreach (PropertyInfo key in keys)
            {
                string[] texts = textsOf(key);
                string[] originals = english[key.Name];
                // A different length is reported except for the uneven lists. Zip then pairs texts
                // up to the end of the shorter list, so surplus ones are not compared.
                if (texts.Length != originals.Length && !uneven.Contains(key.Name))
                {
                    wrong.Add($"{languages[language]}: {key.Name} has {texts.Length} texts for {originals.Length}");
                }
                foreach ((string text, string original) in texts.Zip(originals))
                {
                    // Being blank in one language and not in the other is a mistake, except for
                    // freeLine2. The && binds tighter than the ||, so the marks of freeLine2 are
                    // compared all the same.
                    if (text.Trim() == "" != (original.Trim() == "") && key.Name != nameof(TextTable.freeLine2) || marksOf(text) != marksOf(original))
                    {
                        wrong.Add($"{languages[language]}: {key.Name} \"{text}\" for \"{original}\"");
                    }
                }
            }
        }
        // The message lists all that was found, so one run shows the whole work to do.
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [Fact]
    public void Every_caption_fits_its_button_tab_or_menu_entry()
    {
        const int button = 68, entry = 56, entryLines = 4;
        // Letters may be squeezed to four fifths.
        const int mostSqueeze = 5, leastSqueeze = 4;
        using KitHost kit = new();
        List<string> wrong = new();
        for (int language = 0; language < languages.Length; language++)
        {
            TextTable.setLanguage(language);
            // Built anew in each round, because the properties give their text in the language set
            // at that moment.
            string[] buttons =
            [
                TextTable.ok, TextTable.yes, TextTable.no, TextTable.close, TextTable.clear, TextTable.select, TextTable.cancel, TextTable.accept, TextTable.openLink,
                TextTable.continueReading, TextTable.next, TextTable.back, TextTable.menu, TextTable.map, TextTable.login, TextTable.register, TextTable.forgotPassword,
                TextTable.newCharacter, TextTable.exitCommand, TextTable.retry, .. TextTable.raceNames, .. TextTable.hairStyleNames.SelectMany(names => names),
            ];
            foreach (string caption in buttons) check(GameFont.tahoma7bBrown, caption, button);

            string[] entries =
            [
                TextTable.use, TextTable.useForDisciple, TextTable.takeOut, TextTable.moveOut, TextTable.throwAway, TextTable.moveToChest, TextTable.moveToChestOneLine, TextTable.sell, TextTable.useForCombine,
                TextTable.useForTrade, TextTable.consignByGoldTwoLines, TextTable.consignByGemTwoLines, TextTable.cancelConsign, TextTable.collectMoney, TextTable.upTop, TextTable.addShortcut,
                TextTable.viewClanMembers, TextTable.requestJoin, TextTable.makeLeader, TextTable.makeCoLeader, TextTable.dismiss, TextTable.kickMember, TextTable.makeFriend, TextTable.goTo,
                .. TextTable.skillKeyLabels, .. TextTable.deathOptions, .. TextTable.playerActions,
            ];
            foreach (string caption in entries)
            {
                // Captions are wrapped at 50, and each resulting line is then measured in the bold
                // font against the 56 of the entry.
                string[] lines = GameFont.tahoma7Yellow.splitToLines(caption, 50);
                if (lines.Length > entryLines) wrong.Add($"{languages[language]}: \"{caption}\" has {lines.Length} lines");
                foreach (string line in lines) check(GameFont.tahoma7bBrown, line, entry);
            }

            checkTabs(TextTable.mainTabs);
            checkTabs(TextTable.mainTabsWithClan);
            checkTabs(TextTable.discipleTabsWithInventory);
            // These tab rows are put together here from single captions, since a row's width
            // depends on how many tabs stand in it.
            checkTabs([TextTable.chestTab, TextTable.inventoryTab]);
            checkTabs([TextTable.combineTab, TextTable.inventoryTab]);
            checkTabs([TextTable.inventoryTab, TextTable.giveItemTab, TextTable.receiveItemTab]);

            void checkTabs(string[][] tabs)
            {
                // 176 / 5 is 35 in whole numbers. Fewer than five tabs get 35 + 4 - 3 = 36 each,
                // five or more get 35 - 1 - 3 = 31.
                int width = 176 / 5 + (tabs.Length < 5 ? 4 : -1) - 3;
                foreach (string line in tabs.SelectMany(tab => tab)) check(GameFont.tahoma7Green2, line, width);
            }

            void check(GameFont font, string text, int room)
            {
                int width = font.getWidth(text);
                // Multiplying both sides avoids fractions: a button of 68 takes a caption up to 85
                // wide, as 85 * 4 = 340 = 68 * 5, while 86 is reported.
                if (width * leastSqueeze > room * mostSqueeze) wrong.Add($"{languages[language]}: \"{text}\" is {width} wide in {room}");
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }
}
