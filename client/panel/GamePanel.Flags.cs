/*
 * Lists the flags of flagList and offers a menu for the selected one. Opening the list and sizing
 * its rows are separate steps, and initFlagRows must run again when the number of flags changes.
 * The chosen row's index travels in the command that changes the flag, so positions in flagList
 * have a meaning beyond their display.
 */
namespace Vorlan;

// The flags under which a player can fight.
public partial class GamePanel
{
    /// <summary>Every flag with an option that tells what it does. An empty place has no template.</summary>
    public ObjectList<Item> flagList = new();

    public void openFlagList() => openList(flagType);

    public void initFlagRows() => resizeList(flagList.size());

    public void paintFlagList(Graphics g)
    {
        clipToList(g);
        (int first, int end) = visibleRows(flagList.size());
        for (int i = first; i < end; i++)
        {
            int y = rowTop(i);
            // An empty place leaves its row blank but still takes it up, so the row number stays
            // equal to the index in flagList.
            if (flagList.items[i] is not { template: { } template } flag) continue;
            fillFaceRow(g, i, textX: faceCell + 2);
            int room = listW - 33;
            GameFont.tahoma7Green2.drawStringFit(g, template.name, listX + 31, y + 1, GameFont.LEFT, room);
            if (flag.itemOption is not { Length: > 0 }) continue;
            fillItemRow(ref rowAt(i), flag, OptionLine.First);
            GameFont.tahoma7Blue.drawStringFit(g, rowAt(i).optionText, listX + 31, y + 11, GameFont.LEFT, room);
            SmallImageCache.drawSmallImage(g, template.iconId, listX + faceCell / 2, y + (rowH - 1) / 2, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        }
        paintScrollArrows(g);
    }

    public void selectFlag()
    {
        if (selected < 0 || selected >= flagList.size()) return;
        ObjectList<Command> commands = new();
        // The index is stored in the command now, so a later change of the selection does not
        // alter which flag is asked for.
        commands.addElement(new Command(TextTable.changeFlag, this, PanelAction.changeFlag, selected));
        commands.addElement(new Command(TextTable.back, this, PanelAction.closeMenu, null));
        openRowMenu(commands);
    }
}
