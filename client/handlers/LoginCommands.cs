namespace Vorlan;

public partial class Controller
{
    public void handleNotLoginCommand(Message msg) => throw new NotImplementedException();
    private void readServerList(DataReader reader) => throw new NotImplementedException();
    private void handleLoginRefused(Message msg) => throw new NotImplementedException();
    private void handleCreateCharacter(Message msg) => throw new NotImplementedException();
    private void handleShowServerList(Message msg) => throw new NotImplementedException();
    private void handleClientTypeReset(Message msg) => throw new NotImplementedException();
    private void handleGameData(Message msg) => throw new NotImplementedException();
    public void handleNotMapCommand(Message msg) => throw new NotImplementedException();
    private void acceptLogin(DataReader reader) => throw new NotImplementedException();
    private void storeMapTemplates(DataReader reader) => throw new NotImplementedException();
    private void storeSkillData(DataReader reader) => throw new NotImplementedException();
    private bool isAllDataCurrent() => throw new NotImplementedException();
    private void loadDataTables() => throw new NotImplementedException();
    private void readMapGrid(DataReader reader) => throw new NotImplementedException();
    private void openCardForm() => throw new NotImplementedException();
    private void clearQuest() => throw new NotImplementedException();
    private void askNewCharName(DataReader reader) => throw new NotImplementedException();
    private void setOwnPkPoints(DataReader reader) => throw new NotImplementedException();
    private void showPlainNotice(DataReader reader) => throw new NotImplementedException();
}
