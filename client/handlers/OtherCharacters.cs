namespace Vorlan;

public partial class Controller
{
    private void handleCharMove(Message msg) => throw new NotImplementedException();
    private void handleCharPositions(Message msg) => throw new NotImplementedException();
    private void handleCharLeaves(Message msg) => throw new NotImplementedException();
    private void handleCharDeath(Message msg) => throw new NotImplementedException();
    private void handleCharChat(Message msg) => throw new NotImplementedException();
    private void updateCharLook(Message msg) => throw new NotImplementedException();
    private void setCharSpeed(DataReader reader) => throw new NotImplementedException();
    private void setCharVitals(DataReader reader, int sub) => throw new NotImplementedException();
    private void showCharHit(DataReader reader) => throw new NotImplementedException();
    private void reviveChar(DataReader reader) => throw new NotImplementedException();
    private void setPkMode(DataReader reader) => throw new NotImplementedException();
    private void handleWornItems(Message msg) => throw new NotImplementedException();
    private void handleBagItems(Message msg) => throw new NotImplementedException();
    private void setBagQuantity(DataReader reader) => throw new NotImplementedException();
    private void handleCharTransformation(Message msg) => throw new NotImplementedException();
    private void handleCharBag(Message msg) => throw new NotImplementedException();
}
