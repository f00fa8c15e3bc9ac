/*
 * Shows a list with tabs whose rows pair a text from the player's abilityLists with an icon from
 * abilityIcons. Opening picks the first tab and sizes the list through refreshAutoTextList,
 * painting reads the arrays afresh, and selectAbility opens a menu whose one command hands the
 * row's text to the add-on.
 */
namespace Vorlan;

// Special abilities that the server describes, in one or more tabs.
public partial class GamePanel
{
    public void openAbilityList()
    {
        type = abilityType;
        initType(0);
        currentTab = 0;
        refreshAutoTextList();
    }

    public void refreshAutoTextList()
    {
        string[][] lists = Char.myChar().abilityLists;
        // A tab without a list gets 0 rows instead of an index error.
        setUpList(currentTab < lists.Length ? lists[currentTab].Length : 0);
    }

    public void paintAbilityList(Graphics g)
    {
        clipToList(g);
        var me = Char.myChar();
        if (currentTab < me.abilityLists.Length)
        {
            string[] texts = me.abilityLists[currentTab];
            // The row number of a text also picks its icon, so both arrays need the same tabs and
            // order.
            short[] icons = me.abilityIcons[currentTab];
            (int first, int end) = visibleRows(texts.Length);
            for (int i = first; i < end; i++) paintAbilityRow(g, i, texts[i], icons[i]);
        }
        paintScrollArrows(g);
    }

    private void paintAbilityRow(Graphics g, int row, string text, int icon)
    {
        int y = rowTop(row);
        fillFaceRow(g, row);
        SmallImageCache.drawSmallImage(g, icon, listX + faceCell / 2, y + (rowH - 1) / 2, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        paintTwoLines(g, GameFont.tahoma7Grey, text, rowLine(row), listX + faceTextX, y + 1, 11, 140);
    }

    /// <summary>Offers to let the add-on try for this ability.</summary>
    public void selectAbility()
    {
        string[][] lists = Char.myChar().abilityLists;
        string[] abilities = currentTab < lists.Length ? lists[currentTab] : [];
        // As uint a selection of -1 becomes huge, so one comparison refuses both ends.
        if ((uint)selected >= (uint)abilities.Length) return;
        ObjectList<Command> commands = new();
        commands.addElement(new Command("Auto", AutoPlayPanel.instance, AutoPlayPanel.AddOnAction.rollAbility, abilities[selected]));
        openRowMenu(commands);
    }
}
