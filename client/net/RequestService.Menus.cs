using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Menus that the server holds, and the bean tree.</summary>
public partial class RequestService
{
    public void requestMenuFromNpc(int npcTemplateId) => send(OPEN_UI_MENU, w => w.writeShortFromInt(npcTemplateId));

    public void confirmNpcMenu(int npcTemplateId, int option) => send(NPC_MENU, w =>
    {
        w.writeShortFromInt(npcTemplateId);
        w.writeByteFromInt(option);
    });

    public void confirmMenuById(int menuId, int option, int subOption) => send(MENU_CHOICE, w =>
    {
        w.writeByteFromInt(menuId);
        w.writeByteFromInt(option);
        w.writeByteFromInt(subOption);
    });

    public void openUiMenu(int menuId) => send(VALUE_MENU, w => w.writeShortFromInt(menuId));

    /// <param name="action">One of <see cref="BeanTreeStep"/>.</param>
    public void sendBeanTreeAction(int action) => send(MAGIC_TREE, w => w.writeByteFromInt(action));

    public void sendBeanTreeHarvest() => sendBeanTreeAction(BeanTreeStep.SEND_STATE);

    /// <summary>Travels to a row of the destination list.</summary>
    public void requestMagicTree(int row) => send(TRANSPORT_LIST, w => w.writeByteFromInt(row));
}
