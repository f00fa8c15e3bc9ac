namespace Vorlan;

public partial class Controller
{
    private void handleNotifications(Message msg) => throw new NotImplementedException();
    private void handleItemUseQuestion(Message msg) => throw new NotImplementedException();
    public void handleBattlefield(Message msg) => throw new NotImplementedException();
    public void readBattlefieldInfo(Message msg, int eventType) => throw new NotImplementedException();
    private void handleOwnHat(Message msg) => throw new NotImplementedException();
    public void readWornItemOptions(Message msg) => throw new NotImplementedException();
    private void handleMobMaxHp(Message msg) => throw new NotImplementedException();
    private void handleSmallImageChecks(Message msg) => throw new NotImplementedException();
    private void handleBackgroundImageChecks(Message msg) => throw new NotImplementedException();
    private void handleTileTypes(Message msg) => throw new NotImplementedException();
    private void handleSkillCoolDowns(Message msg) => throw new NotImplementedException();
    private void handleMobRooted(Message msg) => throw new NotImplementedException();
    private void handleMobFlag3(Message msg) => throw new NotImplementedException();
    private void handleDeleteAccountEntry(Message msg) => throw new NotImplementedException();
    private void handlePlayerPower(Message msg) => throw new NotImplementedException();
}
