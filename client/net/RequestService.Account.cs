/*
 * Writes fields in a fixed order through callbacks that send runs at once, before it queues the
 * message on the main session. Requests built by messageNotMap already hold their sub-command byte
 * ahead of the first field. A failed write is logged in send, so callers learn nothing of it.
 */
using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>What the front and side screens send.</summary>
public partial class RequestService
{
    public void createCharacter(string name, int race, int headId) => send(messageNotMap(NotMapCommand.CREATE_CHARACTER), w =>
    {
        w.writeUTF(name);
        w.writeByteFromInt(race);
        w.writeByteFromInt(headId);
    });

    /// <summary>
    /// The nine texts go out without labels, so their order alone tells them apart.
    /// </summary>
    public void sendAccountInfo(string day, string month, string year, string address, string identityNumber, string issueDate, string issuePlace, string contact, string fullName) => send(ACCOUNT_INFO, w =>
    {
        w.writeUTF(day);
        w.writeUTF(month);
        w.writeUTF(year);
        w.writeUTF(address);
        w.writeUTF(identityNumber);
        w.writeUTF(issueDate);
        w.writeUTF(issuePlace);
        w.writeUTF(contact);
        w.writeUTF(fullName);
    });

    public void sendTopUpCard(string serial, string code) => send(messageNotMap(NotMapCommand.TOP_UP_CARD), w =>
    {
        w.writeUTF(serial);
        w.writeUTF(code);
    });

    public void sendInputForm(TextField[] fields) => send(INPUT_FORM, w =>
    {
        // The count leads because nothing marks the end of the texts; empty fields are written
        // too, which keeps positions aligned.
        w.writeByteFromInt(fields.Length);
        foreach (var field in fields) w.writeUTF(field.text);
    });

    /// <param name="action">One of <see cref="CollectionStep"/>.</param>
    public void requestRadarEntry(int action, int id = -1) => send(COLLECTION, w =>
    {
        w.writeByteFromInt(action);
        // Without an id the payload is the action byte alone.
        if (id != -1) w.writeShortFromInt(id);
    });

    /// <param name="action"><see cref="RaceStep.CLAIM"/>, or the currency of another game.</param>
    /// <param name="value">How many items were picked.</param>
    public void sendRaceAction(int action, int value = 0) => send(RACE, w =>
    {
        w.writeByteFromInt(action);
        // Zero is left out: action 2 with value 0 sends one byte, with value 5 two.
        if (value != 0) w.writeByteFromInt(value);
    });

    public void requestTransportNow() => send(TRAVEL);
}
