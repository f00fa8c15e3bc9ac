/*
 * Meets friend, enemy, ranking, travel, ability, chest, combining and disciple messages with a
 * NotImplementedException: each body consists of that throw alone. No byte is read from the
 * message, and no list, panel or character changes before the exception leaves the method. Nothing
 * here catches it, so it travels on to the caller. The methods differ only in their signatures:
 * the handle methods take a whole Message, the others a DataReader that a caller has already taken
 * out of one.
 */
namespace Vorlan;

public partial class Controller
{
    private void handleFriends(Message msg) => throw new NotImplementedException();
    private void readFriendList(DataReader reader) => throw new NotImplementedException();
    private void removeFriend(DataReader reader) => throw new NotImplementedException();
    private void setFriendOnline(DataReader reader) => throw new NotImplementedException();
    private void handleEnemies(Message msg) => throw new NotImplementedException();
    /// <summary>
    /// Declares a Char as its result, yet no caller receives one, because the throw takes the place
    /// of a return.
    /// </summary>
    private Char readListChar(DataReader reader) => throw new NotImplementedException();
    private void handleRanking(Message msg) => throw new NotImplementedException();
    private void handleTransportList(Message msg) => throw new NotImplementedException();
    private void handleAbilities(Message msg) => throw new NotImplementedException();
    private void readOwnAbility(DataReader reader) => throw new NotImplementedException();
    private void readAbilityLists(DataReader reader) => throw new NotImplementedException();
    private void handleChest(Message msg) => throw new NotImplementedException();
    private void openChest(DataReader reader) => throw new NotImplementedException();
    private void setChestQuantity(DataReader reader) => throw new NotImplementedException();
    private void handleCombine(Message msg) => throw new NotImplementedException();
    private void openCombine(DataReader reader) => throw new NotImplementedException();
    private void readCombineItems(DataReader reader) => throw new NotImplementedException();
    private void showCombineResult(DataReader reader, int action) => throw new NotImplementedException();
    private void handleDisciple(Message msg) => throw new NotImplementedException();
    private void readDisciple(DataReader reader) => throw new NotImplementedException();
}
