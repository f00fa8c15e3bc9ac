/*
 * Paints the bag list and builds the menu for a chosen row. Rows run through the worn places first
 * and the bag places after them, and ownItemAt and selectBagRow both split the row number at
 * bodyItems.Length. Painting goes from paintBagList through paintItemRow to paintItem, which takes
 * its joined texts from itemRows so that they aren't built anew on every pass. Selecting a row
 * sets currItem and menuPlace, then collects commands that depend on the type of the main panel.
 * Badges and the star glow are worked out from the item's options.
 */
namespace Vorlan;

// The bag: what the player wears, then what the player carries.
public partial class GamePanel
{
    private const int iconWidth = 34;
    private const int textX = 41;
    private const int firstBadgeOption = 34;
    private const int weaponlessType = 5;

    /// <summary>
    /// The first index is a ramp from glowRampOf, the second a dot's place in the tail, so colours
    /// get darker away from the head. paintGlowLights reads at most the first three of a ramp.
    /// </summary>
    public static readonly int[][] colorRamps =
    [
        [0xFFFFFF, 0xE4E4E5, 0xCDCECF, 0xB2B2B3, 0x939494, 0x787878],
        [0x00F200, 0x00E500, 0x00CC00, 0x00B300, 0x009900, 0x008000],
        [0xCE00FF, 0xB800E5, 0xA300CC, 0x8F00B3, 0x7A0099, 0x660080],
        [0xFF7F00, 0xE57300, 0xCC6600, 0xB35900, 0x994C00, 0x804000],
        [0x0090FF, 0x0082E5, 0x006DCC, 0x005FB3, 0x005299, 0x004480],
        [0xFFFC00, 0xE5D800, 0xC0CC00, 0xB3B100, 0x999000, 0x7E8000],
        [0xFF0000, 0xE50000, 0xCC0000, 0xB30000, 0x990000, 0x800000],
    ];

    public static readonly int[] dotSizes = [2, 1, 1];

    /// <summary>The back of a badge, then the badges of the options 34 to 36.</summary>
    public static readonly Image?[] imgOptionBadges = new Image?[4];

    private ItemRow[] itemRows = [];

    /// <summary>Which options the second line of an item row tells.</summary>
    private enum OptionLine
    {
        FirstTwo,
        First,
        All,
        /// <summary>All, and the first one even when it only counts stars.</summary>
        AllCounted,
    }

    /// <summary>The texts of a row, joined once for each item.</summary>
    private struct ItemRow
    {
        /// <summary>
        /// The first four fields are what the texts were made from; fillItemRow compares them to
        /// tell whether the rest can be kept.
        /// </summary>
        public Item? item;
        public OptionLine line;
        public ItemOption[]? options;
        public int quantity;
        public GameFont nameFont;
        public string optionText;
        public string quantityText;
        public string starText;
    }

    /// <summary>
    /// Grows the cache on demand: asking for row 8 of 8 makes 24 places. Use the reference before
    /// asking for another row, since a resize moves the rows into a new array.
    /// </summary>
    private ref ItemRow rowAt(int index)
    {
        if (itemRows.Length <= index) Array.Resize(ref itemRows, 2 * index + 8);
        return ref itemRows[index];
    }

    public void refreshInventoryList() => setUpItemList(ownItemCount());

    private static int ownItemCount() => Char.myChar().bodyItems.Length + Char.myChar().bagItems.Length;

    /// <summary>
    /// With 10 worn places, row 9 is the last of them and row 12 is bag place 2. Empty places give
    /// null and still take up a row.
    /// </summary>
    private static Item? ownItemAt(int row)
    {
        var me = Char.myChar();
        int worn = me.bodyItems.Length;
        return row < worn ? me.bodyItems[row] : me.bagItems[row - worn];
    }

    public void paintBagList(Graphics g)
    {
        clipToList(g);
        int worn = Char.myChar().bodyItems.Length;
        (int first, int end) = visibleRows(ownItemCount());
        for (int i = first; i < end; i++) paintItemRow(g, ownItemAt(i), ref rowAt(i), rowTop(i), i == selected, i < worn, OptionLine.FirstTwo);
        paintScrollArrows(g);
    }

    private void paintItemRow(Graphics g, Item? item, ref ItemRow row, int y, bool isSelected, bool isWorn, OptionLine line)
    {
        g.setColor(isSelected ? colorSelected : isWorn ? colorRow : colorPale);
        g.fillRect(listX + 36, y, listW - 36, rowH - 1);
        bool isOffered = item is { isChosen: true } && GameView.panel.type == combineType;
        int iconColor = isSelected ? colorSelectedIcon : isWorn ? colorRowIcon : colorPaleIcon;
        if (isOffered) iconColor = isSelected ? 0x6B6F0B : 0x5C482D;
        g.setColor(iconColor);
        g.fillRect(listX, y, iconWidth, rowH - 1);
        if (item != null) paintItem(g, item, ref row, y, line);
    }

    /// <summary>What stands on the cells of an item row.</summary>
    private void paintItem(Graphics g, Item item, ref ItemRow row, int y, OptionLine line)
    {
        fillItemRow(ref row, item, line);
        int starWidth = 0;
        if (row.starText != "" && AutoPlayPanel.instance.showCrystalStars)
        {
            GameFont.numberRed.drawString(g, row.starText, listX + listW - 5, y + 1, GameFont.RIGHT);
            // The stars end 5 pixels from the right edge, and 2 more keep the name clear of them.
            starWidth = GameFont.numberRed.getWidth(row.starText) + 7;
        }
        int room = listW - textX - 2;
        row.nameFont.drawStringFit(g, item.template.name, listX + textX, y + 1, GameFont.LEFT, room - starWidth);
        paintOptionLine(g, item, row.optionText, y, room);
        paintItemPicture(g, item, row.quantityText, y);
    }

    /// <summary>Red for an item that is worse than the one worn.</summary>
    private void paintOptionLine(Graphics g, Item item, string options, int y, int room)
    {
        bool isWorse = item.compare < 0 && item.template.type != weaponlessType;
        (isWorse ? GameFont.tahoma7Red : GameFont.tahoma7Blue).drawStringFit(g, options, listX + textX, y + 11, GameFont.LEFT, room);
    }

    private void paintItemPicture(Graphics g, Item item, string quantity, int y)
    {
        SmallImageCache.drawSmallImage(g, item.template.iconId, listX + iconWidth / 2, y + (rowH - 1) / 2, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        // Badges are drawn in a pass of their own so that each glow lies over them, whatever the
        // order of the options.
        foreach (ItemOption option in item.itemOption ?? []) paintOptionBadge(g, option.optionTemplate.id, listX, y, rowH - 1);
        foreach (ItemOption option in item.itemOption ?? [])
        {
            paintStarGlow(g, option.optionTemplate.id, option.param, listX, y, iconWidth, rowH - 1);
        }
        if (item.quantity > 1)
        {
            GameFont.tahoma7Yellow.drawString(g, quantity, listX + iconWidth, y + rowH - 1 - GameFont.tahoma7Yellow.getHeight(), GameFont.RIGHT);
        }
    }

    private void fillItemRow(ref ItemRow row, Item item, OptionLine line)
    {
        // Keeps the joined texts while item, line, option array and quantity match. The array is
        // compared by reference, so a value changed inside it doesn't rebuild the row.
        if (row.item == item && row.line == line && row.options == item.itemOption && row.quantity == item.quantity) return;
        row.item = item;
        row.line = line;
        row.options = item.itemOption;
        row.quantity = item.quantity;
        row.quantityText = item.quantity.ToString();
        row.nameFont = nameFontOf(item);
        row.optionText = optionLineOf(item, line);
        // && binds tighter than ||, so FirstTwo shows stars in any panel type and AllCounted
        // anywhere but in a trade; the other two lines have none.
        bool hasStars = line == OptionLine.FirstTwo || line == OptionLine.AllCounted && type != tradeType;
        row.starText = hasStars && item.isBasicEquipType() ? item.getOption107Param() + "sao" : "";
    }

    private GameFont nameFontOf(Item item)
    {
        GameFont font = GameFont.tahoma7Green2;
        foreach (ItemOption option in item.itemOption ?? [])
        {
            // An unknown value keeps the font chosen so far, and with several colour options the
            // last known one wins.
            if (option.optionTemplate.id == ItemOption.NAME_COLOR && nameColorCode(option.param) is { } code) font = getFontForColorCode(code);
        }
        return font;
    }

    /// <summary>The colour code of the name for a value of option 41.</summary>
    private static int? nameColorCode(int param) => param switch
    {
        1 => 0,
        2 => 2,
        3 => 8,
        4 => 7,
        _ => null,
    };

    /// <summary>The texts of an item's options; those that count stars are left out.</summary>
    private static string optionLineOf(Item item, OptionLine line)
    {
        ItemOption[] options = item.itemOption ?? [];
        int count = line switch
        {
            OptionLine.FirstTwo => Math.Min(2, options.Length),
            OptionLine.First => Math.Min(1, options.Length),
            _ => options.Length,
        };
        // Options are counted before the star options are dropped, so these use up a place: stars,
        // A, B with FirstTwo gives only A. Under AllCounted the option at index 0 passes whatever
        // its id.
        return string.Join(",", options.Take(count)
            .Where((option, i) => line == OptionLine.AllCounted && i == 0 || option.optionTemplate.id is not (ItemOption.STARS or ItemOption.STAR_SLOTS))
            .Select(option => option.getOptionText()).Where(text => text != ""));
    }

    public void selectBagRow()
    {
        // Cleared first, so that no item of an earlier choice is left when nothing is selected
        // (-1).
        currItem = null;
        if (selected == -1) return;
        ObjectList<Command> commands = new();
        var me = Char.myChar();
        int worn = me.bodyItems.Length;
        if (selected < worn)
        {
            menuPlace = ItemPlace.WORN;
            currItem = me.bodyItems[selected];
            addItemCommand(commands, TextTable.takeOut, PanelAction.takeOff);
        }
        else
        {
            menuPlace = ItemPlace.BAG;
            currItem = itemAt(me.bagItems, selected - worn);
            addUseCommands(commands);
        }
        if (GameView.panel.type is not (combineType or tradeType))
        {
            if (position == 0) addItemCommand(commands, TextTable.moveOut, PanelAction.throwAway);
            else addItemCommand(commands, TextTable.sell, PanelAction.sell);
        }
        tryOn(currItem);
        openItemMenu(commands);
    }

    /// <summary>
    /// An empty bag place gets no use command. The choice follows the type of GameView.panel, which
    /// may be another panel than this one.
    /// </summary>
    private void addUseCommands(ObjectList<Command> commands)
    {
        if (currItem == null) return;
        switch (GameView.panel.type)
        {
            case combineType:
                addItemCommand(commands, TextTable.useForCombine, PanelAction.addToCombined);
                if (currItem.isBasicEquipType()) commands.addElement(new Command("Auto", AutoPlayPanel.instance, AutoPlayPanel.AddOnAction.raiseStars, currItem));
                break;
            case tradeType:
                addItemCommand(commands, TextTable.useForTrade, PanelAction.addToTrade);
                break;
            default:
                bool isWearable = currItem.isUpgradableType();
                addItemCommand(commands, TextTable.use, isWearable ? PanelAction.wear : PanelAction.use);
                if (isWearable && Char.myChar().hasDisciple) addItemCommand(commands, TextTable.useForDisciple, PanelAction.giveToDisciple);
                break;
        }
    }

    /// <summary>
    /// Takes currItem as it is at the call, so that must be set before a command is added.
    /// </summary>
    private void addItemCommand(ObjectList<Command> commands, string caption, int action) =>
        commands.addElement(new Command(caption, this, action, currItem));

    /// <summary>Three kinds of options put a badge into the corner of the icon.</summary>
    public void paintOptionBadge(Graphics g, int optionId, int x, int y, int h)
    {
        // Option 34 gives badge 1 and option 36 gives badge 3. Index 0 holds the back, which is
        // drawn first and so lies beneath.
        int badge = optionId - firstBadgeOption + 1;
        if (badge is < 1 or > 3) return;
        paintBadge(g, imgOptionBadges[0], x, y + h);
        paintBadge(g, imgOptionBadges[badge], x, y + h);
    }

    private static void paintBadge(Graphics g, Image? badge, int x, int bottom) =>
        g.drawImage(badge, x, bottom - Graphics.getImageHeight(badge), 0);

    public void paintStarGlow(Graphics g, int optionId, int param, int x, int y, int w, int h)
    {
        // The excess over the threshold is the number of lights, while the colour follows the full
        // star count.
        if (optionId == ItemOption.STARS && param > SpeechBubble.glowThreshold)
        {
            paintGlowLights(x, y, w, h, param - SpeechBubble.glowThreshold, glowRampOf(param), g);
        }
    }

    public int glowRampOf(int stars) => stars switch
    {
        <= 8 => 0,
        9 => 4,
        10 => 1,
        11 => 5,
        12 => 3,
        13 => 2,
        _ => 6,
    };

    /// <summary>Lights that run clockwise round the icon, each with a dimmer tail.</summary>
    public void paintGlowLights(int x, int y, int w, int h, int count, int ramp, Graphics g)
    {
        if (count < 1) return;
        // An icon 34 wide and 23 high has a border of 114 places, so three lights stand 38 apart,
        // at 0, 38 and 76, and each tick moves them on by one.
        int border = 2 * (w + h);
        int tail = count > 4 ? 2 : 3;
        int spacing = border / count;
        for (int light = 0; light < count; light++)
        {
            for (int dot = 0; dot < tail; dot++)
            {
                int size = dotSizes[dot];
                // Keeps the dot inside the right and lower edges: at size 2, an inset of 2 covers
                // just the last two pixels.
                int inset = size == 1 ? 1 : size / 2 + 1;
                // Each following dot trails by 4 places, so the third is 8 behind the head. Adding
                // border before the remainder keeps the place from going negative near tick 0.
                int place = (spacing * light + GameView.gameTick - 4 * dot + border) % border;
                g.setColor(colorRamps[ramp][dot]);
                g.fillRect(x + glowOffsetX(place, w, h, inset), y + glowOffsetY(place, w, h, inset), size, size);
            }
        }
    }

    // A place on the border, counted clockwise from the upper left corner.

    private static int glowOffsetX(int place, int w, int h, int inset) =>
        place < w ? place
        : place < w + h ? w - inset
        : place < 2 * w + h ? w - inset - (place - w - h)
        : 0;

    /// <summary>
    /// For 34 by 23 and an inset of 1, place 40 is on the right edge at y 6, place 60 on the lower
    /// edge at y 22, and place 100 on the left edge, going up, at y 13.
    /// </summary>
    private static int glowOffsetY(int place, int w, int h, int inset) =>
        place < w ? 0
        : place < w + h ? place - w
        : place < 2 * w + h ? h - inset
        : h - inset - (place - 2 * w - h);
}
