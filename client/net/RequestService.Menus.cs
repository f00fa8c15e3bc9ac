namespace Vorlan;

/// <summary>Menus that the server holds, the bean tree, and looks that the world lacks.</summary>
public partial class RequestService
{
    public void requestMenuFromNpc(int npcTemplateId) => send(33, w => w.writeShortFromInt(npcTemplateId));

    public void confirmNpcMenu(int npcTemplateId, int option) => send(32, w =>
    {
        w.writeShortFromInt(npcTemplateId);
        w.writeByteFromInt(option);
    });

    public void confirmMenuById(int menuId, int option, int subOption) => send(22, w =>
    {
        w.writeByteFromInt(menuId);
        w.writeByteFromInt(option);
        w.writeByteFromInt(subOption);
    });

    public void openUiMenu(int menuId) => send(27, w => w.writeShortFromInt(menuId));

    /// <summary>1 the tree was tapped, 2 its state is wanted.</summary>
    public void sendBeanTreeAction(int action) => send(-34, w => w.writeByteFromInt(action));

    public void sendBeanTreeHarvest() => sendBeanTreeAction(2);

    /// <summary>Travels to a row of the destination list.</summary>
    public void requestMagicTree(int row) => send(-91, w => w.writeByteFromInt(row));

    public void requestMobTemplate(int templateId) => send(11, w => w.writeByteFromInt(templateId));

    public void requestEffectData(int effectId) => send(-66, w => w.writeShortFromInt(effectId));

    public void requestBagImage(int bagId) => send(-63, w => w.writeByteFromInt(bagId));

    /// <summary>Asks for the pictures of a clan icon.</summary>
    public void requestPart(int recordId) => send(-62, w => w.writeByteFromInt(recordId));
}
