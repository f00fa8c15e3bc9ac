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
        w.writeByteFromInt(fields.Length);
        foreach (var field in fields) w.writeUTF(field.text);
    });

    /// <summary>Asks for the collection (action 0, id -1) or puts a card to use (1).</summary>
    public void requestRadarEntry(int action, int id) => send(COLLECTION, w =>
    {
        w.writeByteFromInt(action);
        if (id != -1) w.writeShortFromInt(id);
    });

    public void sendRaceAction(int action, int value) => send(RACE, w =>
    {
        w.writeByteFromInt(action);
        if (value != 0) w.writeByteFromInt(value);
    });

    public void requestTransportNow() => send(TRAVEL);
}
