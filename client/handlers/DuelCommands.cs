/*
 * Handlers that don't read their message: a call to any of them ends at once in a
 * NotImplementedException, which passes to the caller.
 */
namespace Vorlan;

public partial class Controller
{
    private void handleFightDeclaredByOther(Message msg) => throw new NotImplementedException();
    private void handleFightDeclaredByOwn(Message msg) => throw new NotImplementedException();
    private void handleClearCuuSat(Message msg) => throw new NotImplementedException();
    private void handleMoveFast(Message msg) => throw new NotImplementedException();
    private void handleCharClan(Message msg) => throw new NotImplementedException();
}
