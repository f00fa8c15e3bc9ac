namespace Vorlan;

public class LoginScreen : Screen, ActionListener
{
    public static string QUICK_PASSWORD = "";
    public static string serverName = "";
    public static Image? titleLogo;
    public static bool waiting;
    public static short reloginSeconds;
    public static long reloginLastTime;
    public static bool autoRelogin;
    public static bool dataRequested;
    public static bool[] pendingDownloads = new bool[4];
    public static int boxX;
    public static int boxY;
    public TextField userField;
    public TextField passwordField;
    public int focus;
    public int fieldWidth;
    public bool registerMode;
    public bool quickAccount;
    public bool remember = true;
    public Command okButton;
    public Command forgotButton;
    public Command registerButton;
    public Command cancelButton;
    public Command hotlineButton;
    public LoginScreen() => throw new NotImplementedException();
    public void doLogin() => throw new NotImplementedException();
    public void startRegister() => throw new NotImplementedException();
    public void leaveRegisterMode() => throw new NotImplementedException();
    public void validateRegistration() => throw new NotImplementedException();
    public void sendRegistration(string user) => throw new NotImplementedException();
    public void rememberCredentials() => throw new NotImplementedException();
    public void logout() => throw new NotImplementedException();
    public override void onLeave() => throw new NotImplementedException();
    public override void switchToMe() => throw new NotImplementedException();
    public override void keyPress(int key) => throw new NotImplementedException();
    public override void update() => throw new NotImplementedException();
    public override void updateKey() => throw new NotImplementedException();
    public override void paint(Graphics g) => throw new NotImplementedException();
    public void perform(int action, object? param) => throw new NotImplementedException();
}
