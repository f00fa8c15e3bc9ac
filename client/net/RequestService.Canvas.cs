/*
 * Turns entered texts, codes and picked items into messages on the main session. The payload is
 * written before send returns, so a caller may change its array afterwards. Failures end in send's
 * log.
 */
using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>What the actions of the canvas send. All but the first two belong to actions that no dialog offers.</summary>
public partial class RequestService
{
    public void sendInputWithId(int id, string text) => send(TEXT_INPUT, w =>
    {
        w.writeShortFromInt(id);
        w.writeUTF(text);
    });

    /// <summary>
    /// After the sub-command byte the id comes first, the reverse of the parameter order.
    /// </summary>
    public void sendCharRename(string name, int id) => send(messageNotMap(NotMapCommand.RENAME), w =>
    {
        w.writeInt(id);
        w.writeUTF(name);
    });

    public void sendText53(string text) => send(53, w => w.writeUTF(text));

    public void sendCommand76(int value) => send(76, w => w.writeInt(value));

    public void sendCommand77(int value) => send(77, w => w.writeInt(value));

    public void sendText17(string text) => send(17, w => w.writeUTF(text));

    public void sendCommand37(int value) => send(37, w => w.writeInt(value));

    public void sendCommand50() => send(50);

    public void sendSelectedList(Item?[] items)
    {
        GameView.messageDialog.showWait();
        send(SELECTED_ITEMS, w =>
        {
            // Empty places are skipped and no count is written: slots 3, none, 7 give the two
            // bytes 3 and 7, so only the payload's length tells how many were picked.
            foreach (var item in items)
            {
                if (item != null) w.writeByteFromInt(item.slotIndex);
            }
        });
    }

    public void sendProtectionCode(int code) => send(messageNotMap(NotMapCommand.PROTECTION_CODE), w => w.writeInt(code));

    public void setAccountProtection(int code) => send(messageNotMap(NotMapCommand.PROTECT_ACCOUNT), w => w.writeInt(code));

    public void cancelAccountProtection(int code) => send(messageNotMap(NotMapCommand.END_PROTECTION), w => w.writeInt(code));
}
