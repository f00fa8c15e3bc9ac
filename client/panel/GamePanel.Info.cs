/*
 * Builds and paints the description box that stands on a row's open menu. showItemDetail and
 * showDetail compose a marked text and set what the box pictures, then layoutDetailBox wraps the
 * text and places the box, moving the menu if needed. paintInfoBubble later draws the box, the
 * figure or icon in it and, for an item, the comparison with the one worn. These steps share
 * infoBubble, infoChar, infoIconId and currItem, so whoever opens a box must also clear what the
 * previous one left.
 */
using System.Text;

namespace Vorlan;

// The description box above the menu of a row.
public partial class GamePanel
{
    private const int boxWidth = 180;
    private const int boxLineHeight = 12;
    /// <summary>What lies above and below the text when it is scrolled.</summary>
    private const int boxRims = 25;

    public SpeechBubble? infoBubble;
    /// <summary>
    /// -1 stands for no icon. infoChar takes precedence over it when both are set.
    /// </summary>
    public int infoIconId = -1;
    /// <summary>Who stands in the box.</summary>
    public Char? infoChar;

    private readonly NumberLine compareLine = new();

    /// <summary>Describes an item. The menu must be open already: the box stands on it.</summary>
    public void showItemDetail(Item item)
    {
        SpeechBubble box = infoBubble = new SpeechBubble();
        StringBuilder text = new();
        appendName(text, item);
        appendOptions(text, item, box);
        appendRequirement(text, item.template);
        // Refreshes the item's compare value before the box is shown. paintInfoBubble reads that
        // value through currItem, which this method does not set.
        item.updateCompare();
        text.Append("\n--\n|6|").Append(item.template.description);
        if (item.reason != "")
        {
            if (item.template.description != "") text.Append("\n--");
            text.Append("\n|2|").Append(item.reason);
        }
        // starsTotal is filled by appendOptions, so this test has to come after that call. The
        // line breaks lengthen the text and with it the box.
        if (box.starsTotal > 0) text.Append("\n\n");
        infoIconId = item.template.iconId;
        infoChar = null;
        currClanMessage = null;
        layoutDetailBox(box, text.ToString());
    }

    private static void appendName(StringBuilder text, Item item)
    {
        // An item for the player's own race gets no note, and neither does a restriction other
        // than 0, 1 or 2.
        if (item.template.raceRestriction != Char.myChar().race)
        {
            text.Append(item.template.raceRestriction switch
            {
                0 => "\n|7|1|" + TextTable.forEarthOnly,
                1 => "\n|7|1|" + TextTable.forVerdanOnly,
                2 => "\n|7|1|" + TextTable.forKorvathOnly,
                _ => "",
            });
        }
        string level = "";
        // The level is looked up in a pass of its own, because the name is written together with
        // it and the options may come in any order. A param of 7 gives " [+7]".
        foreach (ItemOption option in item.itemOption ?? [])
        {
            if (option.optionTemplate.id == ItemOption.UPGRADE) level = " [+" + option.param + "]";
        }
        bool hasColor = false;
        foreach (ItemOption option in item.itemOption ?? [])
        {
            if (option.optionTemplate.id != ItemOption.NAME_COLOR) continue;
            hasColor = true;
            if (nameColorCode(option.param) is { } code)
            {
                text.Append('|').Append(code).Append("|1|").Append(item.template.name).Append(level);
            }
        }
        if (!hasColor) text.Append("|0|1|").Append(item.template.name).Append(level);
    }

    private static void appendOptions(StringBuilder text, Item item, SpeechBubble box)
    {
        foreach (ItemOption option in item.itemOption ?? [])
        {
            if (option.optionTemplate.isSwitch)
            {
                // For a switch the param doubles as the number in the colour mark, 0 or 1; with
                // any other value the option is left out.
                if (option.param is 0 or 1) text.Append("\n|").Append(option.param).Append("|1|").Append(option.getOptionName());
                continue;
            }
            switch (option.optionTemplate.id)
            {
                // Already shown behind the name by appendName.
                case ItemOption.UPGRADE:
                    break;
                // Stars are handed to the box as counts and add no line of text.
                case ItemOption.STARS:
                    box.starsFilled = (sbyte)option.param;
                    break;
                case ItemOption.STAR_SLOTS:
                    box.starsTotal = (sbyte)option.param;
                    break;
                default:
                    string line = option.getOptionText();
                    if (line != "") text.Append("\n|1|1|").Append(line);
                    break;
            }
        }
    }

    private static void appendRequirement(StringBuilder text, ItemTemplate template)
    {
        long power = Char.myChar().power;
        // A requirement of 0 or 1 counts as none. With 1000 required and a power of 800 both
        // figures appear under mark 3; with a power of 1000 the requirement stands alone under
        // mark 6.
        bool isTooWeak = template.requiredPower > 1 && power < template.requiredPower;
        text.Append(isTooWeak ? "\n|3|1|" : "\n|6|1|");
        if (template.requiredPower > 1) text.Append(TextTable.powerRequired).Append(": ").Append(template.requiredPower);
        if (isTooWeak) text.Append("\n|3|1|").Append(TextTable.yourPower).Append(": ").Append(power);
    }

    /// <summary>Describes anything but an item, on the open menu: a player, a clan, a skill.</summary>
    private void showDetail(string text, Char? character = null, bool isMarked = false, int iconId = -1)
    {
        infoBubble = new SpeechBubble { isMarked = isMarked };
        infoChar = character;
        infoIconId = iconId;
        // Without this the arrow of an item shown earlier would be painted in a box that is not
        // about an item.
        currItem = null;
        currClanMessage = null;
        layoutDetailBox(infoBubble, text);
    }

    /// <summary>Somebody of whom only the looks are known.</summary>
    private static Char figureOf(int head, int body, int leg) => new() { head = head, body = body, leg = leg, bag = -1 };

    /// <summary>Describes an entry of the lists of friends and enemies.</summary>
    public void showPlayerEntryDetail(KnownPlayer entry)
    {
        string online = entry.online ? "|4|1|" + TextTable.online : "|3|1|" + TextTable.offline;
        // The lines of friends begin with the word already.
        string label = TextTable.powerLabel + ": ";
        string line = entry.text.StartsWith(label, StringComparison.Ordinal) ? entry.text : label + entry.text;
        showDetail("|0|1|" + MarkupLine.plain(entry.player.name) + "\n" + online + "\n--\n|5|" + line, entry.player, entry.player.hasBadgeZero);
    }

    /// <summary>
    /// A panel at the left edge gets its box at 3. Otherwise the box begins left of the panel by
    /// the difference of the widths plus 5: a panelW of 176 gives panelX - 9.
    /// </summary>
    private int boxX => panelX == 0 ? 3 : panelX - Math.Abs(boxWidth - panelW) - 5;

    /// <summary>Wraps a marked text and stands the box on the open menu, which gives way when the box is too high.</summary>
    public void layoutDetailBox(SpeechBubble box, string text)
    {
        box.isScrollable = false;
        box.wrapWidth = boxWidth;
        box.x = boxX;
        box.lines = MarkupLine.wrap(text, boxWidth - 10);
        box.npc = null;
        box.duration = 10_000_000;
        box.slideOffset = 7;
        box.textShift = 10;
        box.countdownValue = 0;
        int textHeight = box.lines.Length * boxLineHeight;
        box.h = textHeight + 18;
        // Keeps the box within the view. With a view height of 240 the limit is 160: 15 lines make
        // 180 pixels of text and a box of 198, so it is cut to 160 and can scroll by 180 + 25 -
        // 160 = 45.
        if (box.h > GameView.height - 80)
        {
            box.h = GameView.height - 80;
            box.maxScroll = textHeight + boxRims - box.h;
            box.isScrollable = true;
            SpeechBubble.scrollY = 0;
        }
        // The menu's y must be final by now. With the menu at 150 and a box of 160 the top would
        // be at -10, so 20 are missing: the box moves to 10 and the menu to 170, and they still
        // touch.
        box.y = GameView.menu.y - box.h;
        int missing = Math.Max(0, 10 - box.y);
        box.y += missing;
        GameView.menu.y += missing;
    }

    public GameFont getFontForColorCode(int code) => MarkupLine.fontOf(code);

    /// <summary>How much better the item's first option is than that of the one that is worn.</summary>
    public int computeCompareValue(Item? item)
    {
        // The result is -1 for no item or one without options, and 0 for a type that cannot be
        // upgraded. Otherwise the first worn item of the same type that has options is subtracted:
        // 12 against 9 gives 3. With no such item the option counts in full, so 12.
        if (item == null) return -1;
        if (!item.isUpgradableType()) return 0;
        if (item.itemOption is not { Length: > 0 } options) return -1;
        foreach (Item? worn in Char.myChar().bodyItems)
        {
            if (worn is { itemOption.Length: > 0 } && worn.template.type == item.template.type)
            {
                return options[0].param - worn.itemOption[0].param;
            }
        }
        return options[0].param;
    }

    public void paintInfoBubble(Graphics g)
    {
        if (infoBubble is not { lines.Length: > 0 } box) return;
        box.paint(g);
        int x = box.x + (isClanTab && Char.myChar().clan == null ? 8 : 13);
        int y = box.y + 11;
        if (infoChar != null)
        {
            (int feetX, int feetY) = isClanTab ? (21, 40) : type == rankingType ? (18, 37) : (18, 36);
            infoChar.paintCharBody(g, box.x + feetX, box.y + feetY, 1, 0, true);
        }
        else if (infoIconId != -1)
        {
            SmallImageCache.drawSmallImage(g, infoIconId, x, y, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        }
        // isCompared is true only when currItem is set, which is why the value can be read without
        // a further check.
        if (isCompared) paintComparison(g, currItem!.compare, x, y);
    }

    /// <summary>The box tells how much better or worse the item is than that which is worn.</summary>
    private bool isCompared => currItem is { compare: not (0 or -1) } item && item.template.type != weaponlessType;

    private void paintComparison(Graphics g, int value, int x, int y)
    {
        // The arrow and the colour carry the sign, so the text holds the bare amount: -5 is shown
        // as a red 5 beside the arrow down.
        if (compareLine.isOld("", value)) compareLine.text = Math.Abs(value).ToString();
        g.drawImage(value > 0 ? imgUp : imgDown, x - 7, y + 13, Graphics.HCENTER | Graphics.VCENTER);
        (value > 0 ? GameFont.tahoma7bGreen : GameFont.tahoma7bRed).drawString(g, compareLine.text, x + 1, y + 8, GameFont.LEFT);
    }
}
