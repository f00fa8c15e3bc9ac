namespace Vorlan;

public partial class Controller
{
    private void handleLeaveMap(Message msg) => throw new NotImplementedException();
    private void handleRemoveMapItem(Message msg) => throw new NotImplementedException();
    private void handleZoneList(Message msg) => throw new NotImplementedException();
    private void handleResetActionState(Message msg) => throw new NotImplementedException();
    private void handleSummonedDragon(Message msg) => throw new NotImplementedException();
    private void summonDragon(DataReader reader) => throw new NotImplementedException();
    private void dismissDragon() => throw new NotImplementedException();
    private void handleAddMapItem(Message msg) => throw new NotImplementedException();
    private void handleOwnPickUp(Message msg) => throw new NotImplementedException();
    private void handleOtherPickUp(Message msg) => throw new NotImplementedException();
    private void handleOwnThrow(Message msg) => throw new NotImplementedException();
    private void handleOtherThrow(Message msg) => throw new NotImplementedException();
    private void handlePurse(Message msg) => throw new NotImplementedException();
    private void handleTeleport(Message msg) => throw new NotImplementedException();
    private void handleMagicTree(Message msg) => throw new NotImplementedException();
    private void readBeanTree(DataReader reader) => throw new NotImplementedException();
    private void openBeanTreeMenu(DataReader reader) => throw new NotImplementedException();
    private void startBeanHarvest(DataReader reader) => throw new NotImplementedException();
    private void handlePictureCheck(Message msg) => throw new NotImplementedException();
    private void startPictureCheck(DataReader reader) => throw new NotImplementedException();
    private void endPictureCheck() => throw new NotImplementedException();
}
