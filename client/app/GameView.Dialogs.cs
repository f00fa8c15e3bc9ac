namespace Vorlan;

public partial class GameView
{
    public static void startOkDialog(string text) => throw new NotImplementedException();
    public static void startOkDialogWithAction(string text, int action, object? param = null) => throw new NotImplementedException();
    public static void startWaitDialogWithText(string text, bool ignored = false) => throw new NotImplementedException();
    public static void startYesNoDialog(string text, Command? left, Command? right) => throw new NotImplementedException();
    public static void startYesNoDialogWithActions(string text, int yesAction, object? yesParam, int noAction, object? noParam) => throw new NotImplementedException();
    public static void startLinkDialog(string leftCaption, string rightCaption, string link, string text) => throw new NotImplementedException();
    public static void startWaitDialog() => throw new NotImplementedException();
    public static void endDialog() => throw new NotImplementedException();
    public static void closeKeyboardShift() => throw new NotImplementedException();
    public static Image? loadImage(string name) => throw new NotImplementedException();
    public static Image? loadImageStored(string name) => throw new NotImplementedException();
    public static string fixImagePath(string path) => throw new NotImplementedException();
    public static void resetTrans(Graphics g) => throw new NotImplementedException();
    public static void paintLoadingIcon(int x, int y, Graphics g) => throw new NotImplementedException();
    public static void paintWaitScreen(Graphics g) => throw new NotImplementedException();
}
