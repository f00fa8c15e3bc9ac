namespace Vorlan;

/// <summary>Account name and password, and the registration of a new account. Every login request starts here.</summary>
public class LoginScreen : Screen, ActionListener
{
    private const int actionHotline = 13;
    private const int actionForgot = 1003;
    private const int actionRegister = 2002;
    private const int actionOk = 2008;
    private const int actionSendRegistration = 4000;
    private const int actionLeaveRegister = 10021;

    private const int shortestAccountName = 6;

    /// <summary>Sent in place of a password by guests.</summary>
    public static string QUICK_PASSWORD = Deployment.guestPassword;

    /// <summary>Name of the chosen server.</summary>
    public static string serverName = "";

    /// <summary>Logo of the game in the current language.</summary>
    public static Image? titleLogo;

    /// <summary>Seconds until the server lets this player try again; the login then repeats by itself.</summary>
    public static short reloginSeconds;
    public static long reloginLastTime;

    /// <summary>After an accepted login: the kinds of game data that are on their way.</summary>
    public static bool[] pendingDownloads => LinkState.now.pendingDownloads;

    /// <summary>Corner of the form; the account form lies at the same place.</summary>
    public static int boxX;
    public static int boxY;

    public readonly TextField userField;
    public readonly TextField passwordField;

    /// <summary>Field with the keyboard: 0 user, 1 password.</summary>
    public int focus;
    public readonly int fieldWidth;
    public bool registerMode;

    /// <summary>The player has no account yet and plays under a guest name of the chosen server.</summary>
    public bool quickAccount;
    private readonly bool remember;
    private bool isRegistering;

    /// <summary>The box is open that waits for the new account.</summary>
    public static bool isRegistrationOpen => GameView.loginScreen is { isRegistering: true } && GameView.messageDialog.showLoadingIcon && GameView.currentDialog == GameView.messageDialog;

    private int hintLanguage = -1;

    public readonly Command okButton;
    public readonly Command forgotButton;
    public readonly Command registerButton;
    public readonly Command cancelButton;
    public readonly Command hotlineButton;

    public LoginScreen()
    {
        FrontScenery.begin();
        Main.closeKeyBoard();

        fieldWidth = GameView.width < 200 ? 140 : 160;
        userField = newField(TextField.ANY);
        userField.isFocus = true;
        passwordField = newField(TextField.PASSWORD);
        userField.setText(PlayerAccount.user);
        passwordField.setText(PlayerAccount.password);
        remember = LocalStore.loadByteRecord("check") != 2;

        boxY = GameView.halfHeight - 30;
        layoutForm();
        int leftX = GameView.width / 2 - 84;
        int rightX = GameView.width / 2 + 3;
        int buttonY = GameView.height > 199 ? boxY + 110 : 0;
        registerButton = new Command(TextTable.register, this, actionRegister, null, leftX, buttonY);
        okButton = new Command(TextTable.ok, this, actionOk, null, leftX, buttonY);
        forgotButton = new Command(TextTable.forgotPassword, this, actionForgot, null, rightX, buttonY);
        cancelButton = new Command(TextTable.cancel, this, actionLeaveRegister, null, rightX, boxY + 110);
        hotlineButton = new Command("Gọi hotline", this, actionHotline, null, GameView.width - 75, 8);
        updateSoftKeys();
    }

    private TextField newField(int inputType)
    {
        var field = new TextField { width = fieldWidth, height = lineHeight + 2 };
        field.setInputType(inputType);
        return field;
    }

    private void layoutForm()
    {
        boxX = GameView.width / 2 - (GameView.width < 185 ? 76 : 92);
        userField.x = passwordField.x = boxX + 10;
        userField.y = boxY + 20;
        passwordField.y = boxY + 55;
    }

    /// <summary>The one login screen, made where it is needed first.</summary>
    public static LoginScreen getInstance() => GameView.loginScreen ??= new LoginScreen();

    /// <summary>
    /// Logs in with the stored account or guest name, and says whether the login went out. A new player asks the server
    /// for a guest name first.
    /// </summary>
    public bool play()
    {
        if (PlayerAccount.next != "") return doLogin();
        GameView.connectToServer();
        RequestService.getInstance().requestGuestAccount("");
        GameView.showLoginWait();
        return false;
    }

    /// <summary>Sends the login request with what is stored. Nothing goes out without a name, and without a password the form asks for it.</summary>
    public bool doLogin()
    {
        isRegistering = false;
        string user = PlayerAccount.next;
        quickAccount = user != "" && PlayerAccount.user == "";
        if (user == "") return false;
        string password = quickAccount ? QUICK_PASSWORD : PlayerAccount.password;
        if (password == "")
        {
            focusField(1);
            return false;
        }
        GameView.connectToServer();
        // While the add-on logs in by itself, its account goes in place of this one.
        RequestService.getInstance().sendLogin(user, password, AppShell.version, quickAccount ? LoginKind.GUEST : LoginKind.ACCOUNT);
        GameView.showLoginWait();
        focus = 0;
        if (!quickAccount) leaveRegisterMode();
        return true;
    }

    public void startRegister()
    {
        GameView.endDialog();
        registerMode = true;
        focusField(0);
    }

    public void leaveRegisterMode()
    {
        registerMode = false;
        if (quickAccount) doLogin();
        else focusField(0);
    }

    private void focusField(int field)
    {
        focus = field;
        (field == 0 ? passwordField : userField).setFocus(false);
        (field == 0 ? userField : passwordField).setFocus(true);
    }

    /// <summary>Checks the typed account and asks the player to confirm it; anything wrong is told and nothing is sent.</summary>
    public void validateRegistration()
    {
        string user = userField.text;
        string password = passwordField.text;
        bool isPhone = TextTable.takesPhoneNumbers && long.TryParse(user, out _);

        string? fault = null;
        if (user == "") fault = TextTable.noEmailOrPhone;
        else if (password == "") fault = TextTable.noPassword;
        else if (user.Length < shortestAccountName) fault = TextTable.accountNameTooShort;
        else if (isPhone && !isPhoneNumber(user)) fault = TextTable.invalidPhone;
        else if (!isPhone && !(user.Contains('@') && user.Contains('.'))) fault = TextTable.invalidEmail;
        if (fault != null)
        {
            GameView.startOkDialog(fault);
            return;
        }

        string kind = isPhone ? TextTable.phoneNumber : TextTable.email;
        string question = TextTable.checkRecoveryInfo + kind + ": " + user + "\n" + TextTable.password + ": " + password;
        GameView.messageDialog.show(
            question,
            new Command(TextTable.accept, this, actionSendRegistration, null),
            null,
            new Command(TextTable.no, GameView.instance, CanvasAction.closeDialog, null));
        GameView.currentDialog = GameView.messageDialog;
    }

    private static bool isPhoneNumber(string text) =>
        text.Length is >= 8 and <= 12 && (text.StartsWith('0') || text.StartsWith("84", StringComparison.Ordinal));

    /// <summary>Asks the server for the account. The remembered one stays until the new one is accepted.</summary>
    public void sendRegistration(string user)
    {
        GameView.startWaitDialogWithText(TextTable.connecting);
        GameView.connectToServer();
        GameView.startWaitDialogWithText(TextTable.registering);
        RequestService.getInstance().sendRegister(user, passwordField.text, PlayerAccount.guest);
        isRegistering = true;
    }

    /// <summary>The server has accepted the login: keeps name and password as they were typed, or forgets them.</summary>
    public void rememberCredentials()
    {
        if (isRegistering)
        {
            isRegistering = registerMode = false;
            quickAccount = false;
            AutoPlayPanel.instance.remember(userField.text, passwordField.text);
        }
        LocalStore.saveByteRecord("check", remember ? 1 : 2);
        if (remember) PlayerAccount.store(userField.text, passwordField.text);
        else PlayerAccount.forget();
    }

    /// <summary>Leaves the game for this screen; a guest is warned, because the guest name can't be found again.</summary>
    public void logout()
    {
        if (quickAccount)
        {
            GameView.startYesNoDialog(
                TextTable.loseAccountWarning,
                new Command(TextTable.yes, GameView.panel, PanelAction.forgetAccount, null),
                new Command(TextTable.no, GameView.panel, PanelAction.keepAccount, null));
            return;
        }
        AutoPlayPanel.instance.endAutoLogin();
        GameView.instance.returnToServerList = false;
        GameView.resetToLoginScreen(this);
        GameSession.getInstance().close();
    }

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case actionOk:
                acceptForm();
                break;
            case actionForgot:
                GameView.startOkDialog(TextTable.recoverPasswordHint);
                break;
            case actionRegister:
                validateRegistration();
                break;
            case actionSendRegistration:
                sendRegistration(userField.text);
                break;
            case actionLeaveRegister:
                leaveRegisterMode();
                break;
            case actionHotline:
                ServerSelectScreen.openSupportContact();
                break;
        }
    }

    /// <summary>Keeps the typed account for the play button of the front menu.</summary>
    private void acceptForm()
    {
        bool isStored = PlayerAccount.store(userField.text.Trim(), passwordField.text.Trim());
        if (ServerSelectScreen.dataReady) GameView.serverSelectScreen.switchToMe();
        else GameView.serverSelectScreen.showDownloadPrompt();
        if (!isStored) GameView.startOkDialog(TextTable.cannotStore);
    }

    public override void switchToMe()
    {
        SoundManager.getInstance().stopAll();
        // With a keyboard the player can type at once.
        focus = 0;
        passwordField.setFocus(false);
        userField.setFocus(Main.isPC);
        GameView.loadBackground(0);
        base.switchToMe();
    }

    /// <summary>Nobody waits for a place on another screen.</summary>
    public override void onLeave() => reloginSeconds = 0;

    public override void keyPress(int key)
    {
        if (userField.isFocus) userField.keyPressed(key);
        else if (passwordField.isFocus) passwordField.keyPressed(key);
        base.keyPress(key);
    }

    public override void update()
    {
        if (reloginSeconds > 0) countDownRelogin();
        updateHints();
        userField.update();
        passwordField.update();
        MapEffectBase.updateAll();
        GameView.waitPicture.nextTip();
        FrontScenery.drift();
        if (SpeechBubble.scrollBubble == null) updateSoftKeys();
    }

    private static void countDownRelogin()
    {
        GameView.startWaitDialog();
        long now = SystemUtils.currentTimeMillis();
        if (now - reloginLastTime < 1000) return;
        reloginLastTime = now;
        reloginSeconds--;
        if (reloginSeconds > 0) return;
        GameSession.getInstance().close();
        GameView.loginScreen?.doLogin();
    }

    private void updateHints()
    {
        if (hintLanguage == TextTable.currentLanguage) return;
        hintLanguage = TextTable.currentLanguage;
        userField.hint = TextTable.takesPhoneNumbers ? TextTable.phoneNumber + "/" + TextTable.email : TextTable.email;
        passwordField.hint = TextTable.password;
    }

    private void updateSoftKeys()
    {
        center = registerMode ? registerButton : okButton;
        left = registerMode ? cancelButton : forgotButton;
    }

    public override void updateKey()
    {
        if (hotlineButton.isPointerPressInside()) hotlineButton.performAction();

        bool isUp = GameView.keyPressed[GameKey.up];
        bool isDown = GameView.keyPressed[GameKey.down] || GameView.keyPressed[GameKey.TAB];
        if (isUp || isDown)
        {
            GameView.clearKeyPressed();
            focusField(focus == 0 ? 1 : 0);
        }
        updateSoftKeys();
        if (GameView.isPointerJustRelease)
        {
            if (userField.isPointed) focus = 0;
            else if (passwordField.isPointed) focus = 1;
        }
        base.updateKey();
        GameView.clearKeyPressed();
    }

    public override void paint(Graphics g)
    {
        FrontScenery.paint(g);
        ServerSelectScreen.paintVersion(g);
        if (SpeechBubble.scrollBubble != null || SpeechBubble.pagedBubble != null) return;
        if (GameView.currentDialog == null) paintForm(g);
        base.paint(g);
    }

    private void paintForm(Graphics g)
    {
        layoutForm();
        PopUp.paintPopupFrame(g, boxX, boxY - 10, GameView.width < 200 ? 160 : 180, 105, -1, true);
        if (GameView.height > 160)
        {
            int logoY = userField.y - 50 + (GameView.height < 221 ? 5 : 0);
            ServerSelectScreen.paintTitle(g, logoY);
        }
        userField.paint(g);
        passwordField.paint(g);
        if (GameView.width > 175) return;
        var font = GameFont.tahoma7bGreen2;
        font.drawString(g, TextTable.accountShort + ":", userField.x - 35, userField.y + 7, GameFont.LEFT);
        font.drawString(g, TextTable.passwordShort + ":", passwordField.x - 35, passwordField.y + 7, GameFont.LEFT);
        font.drawString(g, TextTable.server + ":" + serverName, GameView.width / 2, passwordField.y + 32, GameFont.CENTER);
    }
}
