namespace Vorlan;

public partial class Char
{
    public void moveToFromServer(int x, int y, int kind) => throw new NotImplementedException();
    public void setTrail(int x, int y, int ticks) => throw new NotImplementedException();
    public void setPendingPosition(int x, int y, int kind) => throw new NotImplementedException();
}
