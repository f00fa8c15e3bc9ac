namespace Vorlan;

public partial class Controller
{
    public static Item? readItem(DataReader reader) => throw new NotImplementedException();
    public static ItemOption[] readItemOptions(DataReader reader, int count) => throw new NotImplementedException();
    public void readWornItems(DataReader reader, Char owner) => throw new NotImplementedException();
    public void readBagItems(DataReader reader) => throw new NotImplementedException();
    public void readBoxItems(DataReader reader) => throw new NotImplementedException();
}
