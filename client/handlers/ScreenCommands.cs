/*
 * Declares message and reader methods of the static Controller2, among them two public entry
 * points that take a Message. Each body throws NotImplementedException at once, so a call reads
 * nothing, changes no state and passes the exception to its caller.
 */
namespace Vorlan;

public static partial class Controller2
{
    public static void readCollectionMessage(Message message) => throw new NotImplementedException();
    private static void readCollectionCards(DataReader reader) => throw new NotImplementedException();
    private static void setCardUsed(DataReader reader) => throw new NotImplementedException();
    private static void setCardLevel(DataReader reader) => throw new NotImplementedException();
    private static void setCardProgress(DataReader reader) => throw new NotImplementedException();
    private static void setCharAura(DataReader reader) => throw new NotImplementedException();
    public static void readRaceMessage(Message message) => throw new NotImplementedException();
    private static void handleTravel(Message msg) => throw new NotImplementedException();
}
