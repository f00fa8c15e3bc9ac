/*
 * The four static methods of this market part, two message handlers and two readers, each throw
 * NotImplementedException as soon as they are called.
 */
namespace Vorlan;

public static partial class Controller2
{
    private static void handleItemSlot(Message msg) => throw new NotImplementedException();
    private static void handleMarketPage(Message msg) => throw new NotImplementedException();
    private static Item? readMarketItem(DataReader reader) => throw new NotImplementedException();
    private static void readFlagList(DataReader reader) => throw new NotImplementedException();
}
