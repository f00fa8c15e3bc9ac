namespace Vorlan;

public partial class RequestService
{
    public static RequestService getInstance() => throw new NotImplementedException();
    public readonly Session session;
    public static bool resourceViaMain;
    public RequestService() => throw new NotImplementedException();
    public Message messageNotMap(int sub) => throw new NotImplementedException();
    public Message messageNotLogin(int sub) => throw new NotImplementedException();
    public Message messageSubCommand(int sub) => throw new NotImplementedException();
}
