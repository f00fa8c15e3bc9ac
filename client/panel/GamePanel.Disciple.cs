/*
 * Sets up, paints and answers the tabs for the player's disciple. The first tab is one list with
 * the worn items first and the skills after them, so a row's number less the count of worn places
 * gives the skill slot. The second shows petCommands, where the row's number is itself the order
 * that is sent; any further tab is the bag. openDisciple has to run first, since it fills the
 * captions and the orders.
 */
namespace Vorlan;

// The disciple: what it wears, its skills, and the orders for it.
public partial class GamePanel
{
    /// <summary>The race whose disciples can become one with their master for good.</summary>
    private const int fusingRace = 1;
    /// <summary>The part whose first picture stands for a skill that isn't open yet.</summary>
    private const int closedSkillPart = 102;

    /// <summary>The orders for the disciple.</summary>
    public string[] petCommands = [];

    public void openDisciple()
    {
        bool wasHidden = !isShow;
        type = discipleType;
        tabCaptionsByType[discipleType] = GameView.panel2 == null ? TextTable.discipleTabsWithInventory : TextTable.discipleTabs;
        initType(0);
        // The place of each text is its order number, so the texts must stay in step with
        // DiscipleOrder. The fusion for good stands last, so leaving it out for other races shifts
        // no other order.
        petCommands =
        [
            TextTable.discipleFollow, TextTable.discipleProtect, TextTable.discipleAttack, TextTable.discipleGoHome, TextTable.fusion,
            .. Char.myChar().race == fusingRace ? [TextTable.fusionForever] : Array.Empty<string>(),
        ];
        setUpDiscipleList();
        if (!wasHidden) stopSlide();
    }

    public void refreshPetItemList() => setUpItemList(Char.myPet().bodyItems.Length + Char.myPet().skillSlots.Length);

    public void refreshPetCommandList() => setUpList(petCommands.Length);

    public void paintDiscipleTab(Graphics g)
    {
        clipToList(g);
        var pet = Char.myPet();
        int worn = pet.bodyItems.Length;
        (int first, int end) = visibleRows(worn + pet.skillSlots.Length);
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            bool isWorn = i < worn;
            paintItemRow(g, isWorn ? pet.bodyItems[i] : null, ref rowAt(i), y, i == selected, isWorn, OptionLine.FirstTwo);
            // With 6 worn places, row 7 shows skill slot 1. For an empty slot no skill is painted
            // on the row.
            if (!isWorn && pet.skillSlots[i - worn] is { } skill) paintDiscipleSkill(g, skill, rowLine(i), y);
        }
        paintScrollArrows(g);
    }

    private void paintDiscipleSkill(Graphics g, Skill skill, NumberLine level, int y)
    {
        int icon = -1;
        int room = listW - textX - 2;
        // A skill that isn't open yet has no template, only a text.
        if (skill.template is { } template)
        {
            // The text is kept between paintings and built again only when isOld reports a change,
            // which saves a new string in each frame.
            if (level.isOld(TextTable.skillLevel, skill.level)) level.text = TextTable.skillLevel + ": " + skill.level;
            GameFont.tahoma7Blue.drawStringFit(g, template.name, listX + textX, y + 1, GameFont.LEFT, room);
            GameFont.tahoma7Green2.drawString(g, level.text, listX + textX, y + 11, GameFont.LEFT);
            icon = template.iconId;
        }
        else
        {
            GameFont.tahoma7Green2.drawStringFit(g, skill.moreInfo, listX + textX, y + 5, GameFont.LEFT, room);
            if (findHeadImage(closedSkillPart) is { } image) icon = image.imageId;
        }
        if (icon != -1)
        {
            SmallImageCache.drawSmallImage(g, icon, listX + iconWidth / 2, y + (rowH - 1) / 2, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        }
    }

    public void paintOrderTab(Graphics g) => paintCaptions(g, petCommands);

    public void selectDiscipleRow()
    {
        switch (currentTab)
        {
            case 0: selectDiscipleItem(); break;
            case 1: selectOrderRow(); break;
            default: selectBagRow(); break;
        }
    }

    private void selectDiscipleItem()
    {
        Item?[] worn = Char.myPet().bodyItems;
        // As an unsigned number -1 becomes 4294967295, so this one test turns away both a missing
        // choice and the rows of skills, which start at worn.Length.
        if ((uint)selected >= (uint)worn.Length) return;
        currItem = worn[selected];
        ObjectList<Command> commands = new();
        addItemCommand(commands, TextTable.moveOut, PanelAction.takeFromDisciple);
        openItemMenu(commands);
    }

    public void selectOrderRow()
    {
        if (selected == DiscipleOrder.FUSE_FOR_EVER)
        {
            GameView.startYesNoDialog(TextTable.fusionForeverQuestion, new Command(TextTable.yes, ScreenAction.fuseForEver), new Command(TextTable.no, ScreenAction.closeDialog2));
        }
        else if (selected >= 0)
        {
            service.sendDiscipleCommand(selected);
            // Only orders up to GO_HOME become the disciple's mode; a fusion leaves it as it was.
            // The mode changes at once, without waiting for an answer.
            if (selected <= DiscipleOrder.GO_HOME) Char.myPet().petMode = (sbyte)selected;
        }
    }
}
