namespace Vorlan;

public partial class RequestService
{
    public static long pingSentAt;
    public static long pingRoundTrip;
    public static long pingSentAt2;
    public static long pingRoundTrip2;
    public void sendClientInfo() => throw new NotImplementedException();
    public void sendClientInfoSecond() => throw new NotImplementedException();
    public void sendDeviceId() => throw new NotImplementedException();
    public void sendDeviceIdSecond() => throw new NotImplementedException();
    public void sendLogin(string user, string password, string version, int kind) => throw new NotImplementedException();
    public void requestGuestAccount(string text) => throw new NotImplementedException();
    public void sendRegister(string user, string password, string? guestUser, string? guestPassword, string version) => throw new NotImplementedException();
    public void sendClientReady() => throw new NotImplementedException();
    public void sendCharRace(int race) => throw new NotImplementedException();
    public void sendPingEcho() => throw new NotImplementedException();
    public void sendPingEcho2() => throw new NotImplementedException();
}
