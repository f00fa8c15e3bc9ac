namespace Vorlan;

public partial class AutoPlayPanel
{
    public bool autoLogin;
    public string? savedUser;
    public string? savedPassword;
    public int savedServerIndex;
    public bool loginWaitNotice;
    public bool loginNow;
    public void autoLoginThread() => MissingFeature.note("automatic login");
    public Task runAutoLogin() => throw new NotImplementedException();
}
