namespace Vorlan;

public partial class Controller
{
    private Mob readMob(DataReader reader, int index) => throw new NotImplementedException();
}
