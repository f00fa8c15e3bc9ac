namespace Vorlan;

/// <summary>Standard dialogs, and the wait screen.</summary>
public partial class GameView
{
    private const int loadingIconSize = 16;
    private const int inputDialogLength = 500;

    /// <summary>A notice with an OK key that closes it.</summary>
    public static void startOkDialog(string text)
    {
        closeKeyboardShift();
        messageDialog.show(text, null, new Command(TextTable.ok, instance, CanvasAction.closeDialog, null), null);
        currentDialog = messageDialog;
    }

    /// <summary>A notice whose OK key performs an action of the canvas.</summary>
    public static void startOkDialogWithAction(string text, int action, object? param = null)
    {
        closeKeyboardShift();
        messageDialog.show(text, null, new Command(TextTable.ok, instance, action, param), null);
        messageDialog.show();
    }

    /// <summary>A wait box with a loading icon that the player may cancel.</summary>
    public static void startWaitDialogWithText(string text)
    {
        closeKeyboardShift();
        messageDialog.show(text, null, new Command(TextTable.cancel, instance, CanvasAction.closeDialog, null), null);
        currentDialog = messageDialog;
        messageDialog.showLoadingIcon = true;
    }

    public static void startYesNoDialog(string text, Command? left, Command? right)
    {
        closeKeyboardShift();
        messageDialog.show(text, left, null, right);
        messageDialog.show();
    }

    /// <summary>A question answered by actions of the canvas; the fire key says yes.</summary>
    public static void startYesNoDialogWithActions(string text, int yesAction, object? yesParam, int noAction, object? noParam)
    {
        closeKeyboardShift();
        messageDialog.show(
            text,
            new Command(TextTable.yes, instance, yesAction, yesParam),
            new Command("", instance, yesAction, yesParam),
            new Command(TextTable.no, instance, noAction, noParam));
        messageDialog.show();
    }

    /// <summary>A question whose left key opens a web address.</summary>
    public static void startLinkDialog(string leftCaption, string rightCaption, string link, string text)
    {
        messageDialog.show(
            text,
            new Command(leftCaption, instance, CanvasAction.openLink, link),
            null,
            new Command(rightCaption, instance, CanvasAction.closeDialog, null));
        currentDialog = messageDialog;
    }

    /// <summary>Covers everything with the wait screen until an answer of the server takes it away.</summary>
    public static void startWaitDialog()
    {
        closeKeyboardShift();
        Char.isLoadingMap = true;
    }

    /// <summary>Takes every wait picture away, so that what comes now can be seen and answered.</summary>
    public static void endWaiting() => Char.isLoadingMap = false;

    /// <summary>Ends the boxes in which the player waits for an answer, and leaves questions and what is being typed alone.</summary>
    public static void endWaitDialog()
    {
        if (currentDialog == messageDialog && messageDialog.isWaiting) currentDialog = null;
        InfoDialog.hide();
    }

    public static void endDialog()
    {
        if (inputDialog != null) inputDialog.textField.maxLength = inputDialogLength;
        currentDialog = null;
        InfoDialog.hide();
    }

    /// <summary>Lets the picture sink back that an on-screen keyboard had lifted.</summary>
    public static void closeKeyboardShift()
    {
        Graphics.verticalShift = 0;
        keyboardTicks = 0;
        Main.closeKeyBoard();
    }

    /// <summary>Back to the screen's own corner, with the whole screen to draw on.</summary>
    public static void resetTrans(Graphics g)
    {
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        g.setClip(0, 0, width, height);
    }

    public static void paintLoadingIcon(int x, int y, Graphics g) =>
        g.drawRegion(loadingIcon, 0, loadingIconSize * Main.f, loadingIconSize, loadingIconSize, 0, x, y, Graphics.HCENTER | Graphics.VCENTER);
}
