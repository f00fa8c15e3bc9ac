namespace Vorlan;

/// <summary>The actions of commands that the canvas itself listens to.</summary>
public partial class GameView
{
    private const int ACTION_ONLY_CLOSE = 888395;
    private const int ACTION_SUB_MENU_CHOICE = 88821;
    private const int ACTION_SET_PROTECTION = 888361;
    private const int ACTION_CANCEL_PROTECTION = 888391;

    private const int protectionCodeLength = 6;
    private const int beanTreeMenu = 4;

    /// <summary>Carries out the actions of commands whose listener is the canvas: standard dialogs, questions of the server, NPC menus.</summary>
    public void perform(int action, object? param)
    {
        var requests = RequestService.getInstance();
        switch (action)
        {
            case 999:
                SystemUtils.onAction999();
                endDialog();
                break;
            case ACTION_OPEN_LINK:
                openLink((string)param!);
                currentDialog = null;
                break;
            case ACTION_CLOSE_DIALOG:
                InfoDialog.hide();
                currentDialog = null;
                break;
            case 8884:
                endDialog();
                loginScreen ??= new LoginScreen();
                loginScreen.switchToMe();
                break;
            case ACTION_EXIT:
                AppShell.exitApp();
                break;
            case 8886:
                endDialog();
                requests.sendText53((string)param!);
                break;
            case 8887:
                endDialog();
                requests.sendCommand76(toInt(param));
                break;
            case 8888:
                requests.sendCommand77(toInt(param));
                endDialog();
                break;
            case 8889:
                endDialog();
                requests.sendText17((string)param!);
                break;
            case 9000:
                startWithData();
                break;
            case 9999:
                endDialog();
                connectToServer();
                requests.sendClientInfo();
                logIn();
                break;
            case 88810:
                endDialog();
                requests.sendCommand37(toInt(param));
                break;
            case 88811:
                endDialog();
                requests.sendCommand50();
                break;
            case 88814:
                endDialog();
                requests.sendSelectedList((Item?[])param!);
                break;
            case 88817 or 88822:
                confirmNpcMenu(menu.selected, 0);
                break;
            case 88818:
                requests.sendInputWithId(toInt(param), inputDialog.textField.text);
                endDialog();
                break;
            case 88819:
                requests.openUiMenu(toInt(param));
                break;
            case 88820:
                openSubMenu((string[])param!);
                break;
            case ACTION_SUB_MENU_CHOICE:
                confirmNpcMenu(toInt(param), menu.selected);
                break;
            case 88823:
                startOkDialog(TextTable.smsSentWaitConfirm);
                break;
            case 88824:
                startOkDialog(TextTable.smsNotDelivered);
                break;
            case 88825:
                startWaitDialogWithText(TextTable.smsDelivered);
                break;
            case 88826:
                startWaitDialogWithText(TextTable.smsCannotSend);
                break;
            case 88827:
                startOkDialog(TextTable.smsPredictionSent);
                break;
            case 88828:
                startOkDialog(TextTable.smsFailed);
                break;
            case 88829:
                if (inputDialog.textField.text == "") break;
                requests.sendCharRename(inputDialog.textField.text, toInt(param));
                InfoDialog.showWait();
                break;
            case 88836:
                askProtectionCode();
                break;
            case 88837:
                sendProtectionCode(takeInput().Trim());
                break;
            case 88839:
                askCancelProtection(takeInput());
                break;
            case 101023:
                Main.numberQuit = 0;
                break;
            case 101024:
                DebugLog.logTrace("output 101024");
                endDialog();
                break;
            case 101025:
                DebugLog.logTrace("output 101025");
                break;
            case ACTION_SET_PROTECTION:
                setProtection(takeInput());
                break;
            case ACTION_CANCEL_PROTECTION:
                endDialog();
                if (readProtectionCode((string)param!) is { } code)
                    requests.cancelAccountProtection(code);
                break;
            case 888392:
                requests.confirmMenuById(beanTreeMenu, menu.selected, 0);
                break;
            case 888393:
                logIn();
                Main.closeKeyBoard();
                break;
            case 888394 or ACTION_ONLY_CLOSE or 888396:
                endDialog();
                break;
        }
    }

    /// <summary>Numbers of the server arrive in the width in which they were read.</summary>
    private static int toInt(object? param) => Convert.ToInt32(param);

    private static void openLink(string link)
    {
        try
        {
            AppShell.platformRequest(link);
        }
        catch (Exception failure)
        {
            DebugLog.failure("platformRequest = ", failure);
        }
    }

    private static void logIn()
    {
        loginScreen ??= new LoginScreen();
        loginScreen.doLogin();
    }

    /// <summary>The server's files are complete: the pictures that need them can be loaded and the front menu opens.</summary>
    private static void startWithData()
    {
        endDialog();
        LogoScreen.splashImage = null;
        SmallImageCache.loadBigSheets();
        SystemUtils.freeMemory();
        ServerSelectScreen.dataReady = true;
        ServerSelectScreen.downloadFinished = true;
        GameScreen.prepareHud();
        if (currentScreen is not LoginScreen)
            serverSelectScreen.showWithoutConnect();
    }

    /// <summary>Tells the server which entry of its NPC's menu was chosen; the NPC falls silent meanwhile.</summary>
    private static void confirmNpcMenu(int choice, int subChoice)
    {
        if (Char.myChar().npcFocus is not { template: { } template } npc) return;
        SpeechBubble.createBubble("", 1, npc);
        RequestService.getInstance().confirmMenuById(template.id, choice, subChoice);
    }

    /// <summary>The first text is the entry itself, the others are the entries below it.</summary>
    private void openSubMenu(string[] texts)
    {
        if (Char.myChar().npcFocus == null) return;
        int choice = menu.selected;
        if (texts.Length < 2)
        {
            confirmNpcMenu(choice, 0);
            return;
        }
        var entries = new ObjectList<Command>();
        for (int i = 1; i < texts.Length; i++)
            entries.addElement(new Command(texts[i], this, ACTION_SUB_MENU_CHOICE, choice));
        menu.startAt(entries, 3);
    }

    /// <summary>What the player typed into the input dialog, which closes.</summary>
    private static string takeInput()
    {
        string text = inputDialog.textField.text;
        endDialog();
        return text;
    }

    private void askProtectionCode()
    {
        inputDialog.show(TextTable.enterProtectPassword, new Command(TextTable.accept, this, ACTION_SET_PROTECTION, null), TextField.NUMERIC);
        inputDialog.textField.maxLength = protectionCodeLength;
    }

    private static void sendProtectionCode(string text)
    {
        if (int.TryParse(text, out int code))
            RequestService.getInstance().sendProtectionCode(code);
        else
            DebugLog.logTrace("Loi tai 88837 no number");
    }

    private static void setProtection(string text)
    {
        if (text.Length < protectionCodeLength)
            startOkDialog(TextTable.protectPasswordSixChars);
        else if (readProtectionCode(text) is { } code)
            RequestService.getInstance().setAccountProtection(code);
    }

    private static void askCancelProtection(string text)
    {
        if (text.Length < protectionCodeLength)
            startOkDialog(TextTable.protectPasswordSixChars);
        else
            startYesNoDialogWithActions(TextTable.cancelProtectionQuestion, ACTION_CANCEL_PROTECTION, text, ACTION_CLOSE_DIALOG, null);
    }

    /// <summary>The code as a number; anything else is refused with a notice.</summary>
    private static int? readProtectionCode(string text)
    {
        if (int.TryParse(text, out int code)) return code;
        DebugLog.logTrace("Loi tai 888361 Gamescavas no number");
        startOkDialog(TextTable.protectPasswordDigitsOnly);
        return null;
    }
}
