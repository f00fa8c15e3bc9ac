/*
 * Turns the action number of a chosen command into its effect: perform closes or opens dialogs,
 * sends a request, or hands over to a helper below. Questions take several passes through perform,
 * because each dialog or submenu carries commands that name the next action, with what was chosen
 * so far as their parameter. The helpers share one menu and one input dialog, so a choice or a
 * typed text is read before either is used again. Notices are opened only after the old dialog is
 * closed, or endDialog would take them away.
 */
using System.Globalization;

namespace Vorlan;

/// <summary>The actions of commands that the canvas itself listens to.</summary>
public partial class GameView
{
    /// <summary>
    /// The most that askProtectionCode lets the field take, and the least that setProtection and
    /// askCancelProtection accept.
    /// </summary>
    private const int protectionCodeLength = 6;
    /// <summary>
    /// Sent where confirmNpcMenu would send the template id of the speaking NPC, so this menu needs
    /// no speaker.
    /// </summary>
    private const int beanTreeMenu = 4;

    /// <summary>Carries out the actions of commands whose listener is the canvas: standard dialogs, questions of the server, NPC menus.</summary>
    public void perform(int action, object? param)
    {
        var requests = RequestService.getInstance();
        switch (action)
        {
            case CanvasAction.systemHook:
                endDialog();
                break;
            case CanvasAction.openLink:
                openLink((string)param!);
                currentDialog = null;
                break;
            case CanvasAction.closeDialog:
                InfoDialog.hide();
                currentDialog = null;
                break;
            case CanvasAction.showLogin:
                endDialog();
                LoginScreen.getInstance().switchToMe();
                break;
            case CanvasAction.exit:
                AppShell.exitApp();
                break;
            case CanvasAction.sendText53:
                endDialog();
                requests.sendText53((string)param!);
                break;
            case CanvasAction.sendCommand76:
                endDialog();
                // A boxed byte or short can't be cast straight to int, so toInt converts it; a
                // null parameter gives 0.
                requests.sendCommand76(toInt(param));
                break;
            case CanvasAction.sendCommand77:
                requests.sendCommand77(toInt(param));
                endDialog();
                break;
            case CanvasAction.sendText17:
                endDialog();
                requests.sendText17((string)param!);
                break;
            case CanvasAction.startWithData:
                startWithData();
                break;
            case CanvasAction.connectAndLogIn:
                endDialog();
                // Returns at once if the main session is connected already. The client info is
                // queued after the connect and ahead of the login.
                connectToServer();
                requests.sendClientInfo();
                LoginScreen.getInstance().doLogin();
                break;
            case CanvasAction.sendCommand37:
                endDialog();
                requests.sendCommand37(toInt(param));
                break;
            case CanvasAction.sendCommand50:
                endDialog();
                requests.sendCommand50();
                break;
            case CanvasAction.sendSelectedItems:
                endDialog();
                requests.sendSelectedList((Item?[])param!);
                break;
            case CanvasAction.singleMenuRow or CanvasAction.serverMenuRow:
                confirmNpcMenu(menu.selected, 0);
                break;
            case CanvasAction.sendInput:
                requests.sendInputWithId(toInt(param), inputDialog.textField.text);
                endDialog();
                break;
            case CanvasAction.valueMenuRow:
                requests.openUiMenu(toInt(param));
                break;
            case CanvasAction.npcMenuRow:
                openSubMenu((string[])param!);
                break;
            case CanvasAction.npcSubMenuRow:
                // The parameter holds the row of the outer menu, kept by openSubMenu, while
                // menu.selected now means the row of the submenu.
                confirmNpcMenu(toInt(param), menu.selected);
                break;
            case CanvasAction.smsSent:
                startOkDialog(TextTable.smsSentWaitConfirm);
                break;
            case CanvasAction.smsNotDelivered:
                startOkDialog(TextTable.smsNotDelivered);
                break;
            case CanvasAction.smsDelivered:
                startWaitDialogWithText(TextTable.smsDelivered);
                break;
            case CanvasAction.smsCannotSend:
                startWaitDialogWithText(TextTable.smsCannotSend);
                break;
            case CanvasAction.smsPredictionSent:
                startOkDialog(TextTable.smsPredictionSent);
                break;
            case CanvasAction.smsFailed:
                startOkDialog(TextTable.smsFailed);
                break;
            case CanvasAction.sendNewCharName:
                // With an empty name nothing is sent and the dialog stays open for another try.
                if (inputDialog.textField.text == "") break;
                requests.sendCharRename(inputDialog.textField.text, toInt(param));
                InfoDialog.showWait();
                break;
            case CanvasAction.askProtectionCode:
                askProtectionCode();
                break;
            case CanvasAction.sendProtectionCode:
                // Trimmed here because the parse in sendProtectionCode refuses blanks, even around
                // the digits.
                sendProtectionCode(takeInput().Trim());
                break;
            case CanvasAction.askCancelProtection:
                askCancelProtection(takeInput());
                break;
            case CanvasAction.stay:
                Main.numberQuit = 0;
                break;
            case CanvasAction.traceAndClose:
                DebugLog.logTrace("output 101024");
                endDialog();
                break;
            case CanvasAction.trace:
                DebugLog.logTrace("output 101025");
                break;
            case CanvasAction.setProtection:
                setProtection(takeInput());
                break;
            case CanvasAction.cancelProtection:
                // Closed first, since readProtectionCode may open a notice that has to stay. The
                // parameter is the text that askCancelProtection passed on.
                endDialog();
                if (readProtectionCode((string)param!) is { } code) requests.cancelAccountProtection(code);
                break;
            case CanvasAction.beanTreeMenuRow:
                requests.confirmMenuById(beanTreeMenu, menu.selected, 0);
                break;
            case CanvasAction.logIn:
                LoginScreen.getInstance().doLogin();
                Main.closeKeyBoard();
                break;
            case CanvasAction.closeDialog2 or CanvasAction.closeNotice or CanvasAction.closeQuestion:
                endDialog();
                break;
        }
    }

    /// <summary>Numbers of the server arrive in the width in which they were read.</summary>
    private static int toInt(object? param) => Convert.ToInt32(param);

    private static void openLink(string link)
    {
        // A failure to open the page is logged and goes no further, so the command still closes
        // its dialog.
        try
        {
            AppShell.platformRequest(link);
        }
        catch (Exception failure)
        {
            DebugLog.failure("The page was not opened: ", failure);
        }
    }

    private static void startWithData()
    {
        useServerFiles();
        // A player who is already at the login form stays there; from elsewhere the way leads to
        // the server list.
        if (currentScreen is not LoginScreen) serverSelectScreen.showWithoutConnect();
    }

    /// <summary>The server's files are complete: the pictures that need them can be loaded.</summary>
    public static void useServerFiles()
    {
        endDialog();
        // The reference goes before freeMemory runs, so that this field no longer holds the
        // picture by then.
        LogoScreen.splashImage = null;
        SmallImageCache.loadBigSheets();
        SystemUtils.freeMemory();
        // Set only after the sheets are loaded: if that throws, the state doesn't become Ready.
        ServerSelectScreen.resources = ResourceState.Ready;
        GameScreen.prepareHud();
    }

    /// <summary>Tells the server which entry of its NPC's menu was chosen; the NPC falls silent meanwhile.</summary>
    private static void confirmNpcMenu(int choice, int subChoice)
    {
        // Without a speaker, or with one that has no template, there is no id to answer to, and
        // nothing is sent.
        if (menu.speaker is not { template: { } template } npc) return;
        SpeechBubble.createBubble("", 1, npc);
        RequestService.getInstance().confirmMenuById(template.id, choice, subChoice);
    }

    /// <summary>The first text is the entry itself, the others are the entries below it.</summary>
    private void openSubMenu(string[] texts)
    {
        // Read before startAt fills the same menu with the submenu, after which selected no longer
        // tells the outer row.
        int choice = menu.selected;
        // An entry with nothing below it is answered directly, with 0 as the lower choice.
        if (texts.Length < 2)
        {
            confirmNpcMenu(choice, 0);
            return;
        }
        var entries = new ObjectList<Command>();
        // Starts at 1 to skip the entry's own text. With three texts and outer row 2, two commands
        // are made, both carrying 2; picking row 1 of them ends in confirmNpcMenu(2, 1).
        for (int i = 1; i < texts.Length; i++) entries.addElement(new Command(texts[i], this, CanvasAction.npcSubMenuRow, choice));
        // The speaker is handed on because confirmNpcMenu looks for it in the menu again when a
        // lower entry is chosen.
        menu.startAt(entries, 3, menu.speaker);
    }

    /// <summary>What the player typed into the input dialog, which closes.</summary>
    private static string takeInput()
    {
        // Read before the dialog closes. Callers get the text with the dialog gone, so they may
        // open the next one at once.
        string text = inputDialog.textField.text;
        endDialog();
        return text;
    }

    /// <summary>
    /// Only asks: accepting comes back through perform as setProtection, which fetches the text
    /// with takeInput.
    /// </summary>
    private void askProtectionCode()
    {
        inputDialog.show(TextTable.enterProtectPassword, new Command(TextTable.accept, this, CanvasAction.setProtection, null), TextField.NUMERIC);
        inputDialog.textField.maxLength = protectionCodeLength;
    }

    private static void sendProtectionCode(string text)
    {
        // NumberStyles.None allows digits alone, without sign, blank or separator. Text that
        // doesn't parse, the empty one included, is dropped without a notice.
        if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int code))
        {
            RequestService.getInstance().sendProtectionCode(code);
        }
    }

    private static void setProtection(string text)
    {
        // Length is checked before content: "12a" gets the notice about six characters, "12a456"
        // the one about digits, and "123456" is sent as a number.
        if (text.Length < protectionCodeLength) startOkDialog(TextTable.protectPasswordSixChars);
        else if (readProtectionCode(text) is { } code) RequestService.getInstance().setAccountProtection(code);
    }

    private static void askCancelProtection(string text)
    {
        if (text.Length < protectionCodeLength)
        {
            startOkDialog(TextTable.protectPasswordSixChars);
        }
        else
        {
            // The input dialog is closed by now, so the text travels as the parameter of the yes
            // command. Whether it is all digits is checked only after the yes, in
            // cancelProtection.
            startYesNoDialogWithActions(TextTable.cancelProtectionQuestion, CanvasAction.cancelProtection, text, CanvasAction.closeDialog, null);
        }
    }

    /// <summary>The code as a number; anything else is refused with a notice.</summary>
    private static int? readProtectionCode(string text)
    {
        // Leading zeros don't survive the parse: "001234" becomes 1234.
        if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int code)) return code;
        startOkDialog(TextTable.protectPasswordDigitsOnly);
        return null;
    }
}
