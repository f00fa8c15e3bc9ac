namespace Vorlan;

public partial class Char
{
    public Command? taskCommand;
    public void setMoveTarget(int x, int y, int kind) => throw new NotImplementedException();
    public void setPositionFromServer(int x, int y) => throw new NotImplementedException();
    public void setPendingDie(int x, int y) => throw new NotImplementedException();
    public void performPendingCommand() => throw new NotImplementedException();
}
