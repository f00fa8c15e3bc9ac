namespace Vorlan;

public static partial class Controller2
{
    public static void onMessage(Message message) => throw new NotImplementedException();
    private static void dispatch(Message msg) => throw new NotImplementedException();
}
