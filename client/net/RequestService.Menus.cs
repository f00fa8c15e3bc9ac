namespace Vorlan;

public partial class RequestService
{
    public void requestMenuFromNpc(int npcTemplateId) => throw new NotImplementedException();
    public void confirmNpcMenu(int npcTemplateId, int option) => throw new NotImplementedException();
    public void confirmMenuById(int menuId, int option, int subOption) => throw new NotImplementedException();
    public void openUiMenu(int menuId) => throw new NotImplementedException();
    public void sendBeanTreeAction(int action) => throw new NotImplementedException();
    public void sendBeanTreeHarvest(int action = 2) => throw new NotImplementedException();
    public void requestMagicTree(int row) => throw new NotImplementedException();
    public void requestMobTemplate(int templateId) => throw new NotImplementedException();
    public void requestEffectData(int effectId) => throw new NotImplementedException();
    public void requestBagImage(int bagId) => throw new NotImplementedException();
    public void requestPart(int recordId) => throw new NotImplementedException();
}
