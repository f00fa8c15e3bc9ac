namespace Vorlan;

public partial class Controller
{
    private void handleAddChar(Message msg) => throw new NotImplementedException();
    public bool readCharRecord(Char c, Message msg) => throw new NotImplementedException();
    public static void applyBagEffect(Char c) => throw new NotImplementedException();
}
