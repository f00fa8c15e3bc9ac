namespace Vorlan;

public partial class RequestService
{
    public void createCharacter(string name, int race, int headId) => throw new NotImplementedException();
    public void sendAccountInfo(string day, string month, string year, string address, string identityNumber, string issueDate, string issuePlace, string contact, string fullName) => throw new NotImplementedException();
    public void sendTopUpCard(string serial, string code) => throw new NotImplementedException();
    public void sendInputForm(TextField[] fields) => throw new NotImplementedException();
    public void requestRadarEntry(int action, int id) => throw new NotImplementedException();
    public void sendRaceAction(int action, int value) => throw new NotImplementedException();
    public void requestTransportNow() => throw new NotImplementedException();
}
