namespace Vorlan;

/// <summary>Standard dialogs, loading of pictures, and the wait screen.</summary>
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

    /// <summary>The picture of the current zoom level from the client's resources, none when there is no such file.</summary>
    public static Image? loadImage(string name)
    {
        try
        {
            return Image.createFromPath(pathOfImage(name));
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>Like <see cref="loadImage"/>, for pictures that the client needn't have because a server sends them.</summary>
    public static Image? findImage(string name) => hasImage(name) ? loadImage(name) : null;

    public static bool hasImage(string name) => ResourceLoader.exists(pathOfImage(name), ".png");

    /// <summary>A picture of the interface or a figure by its short name: "btnl" is /mainImage/myTexture2dbtnl.png.</summary>
    public static Image? loadMainImage(string name) => loadImage("/mainImage/myTexture2d" + name + ".png");

    /// <summary>Like <see cref="findImage"/>, with the copy that a server sent earlier in place of a missing file.</summary>
    public static Image? loadImageStored(string name)
    {
        if (findImage(name) is { } image) return image;

        string path = pathOfImage(name);
        string record = "x" + Graphics.zoom + path[(path.LastIndexOf('/') + 1)..];
        try
        {
            if (LocalStore.loadRecord(record) is not { } data) return null;
            if (Image.decode(data) is { } stored) return stored;
            LocalStore.deleteRecord(record);
            // The server sends its files anew only when they don't count as complete.
            LocalStore.deleteRecord("ResVersion");
        }
        catch (Exception failure)
        {
            DebugLog.failure($"The stored picture {name} can't be read: ", failure);
        }
        return null;
    }

    /// <summary>Resources are looked up without their extension.</summary>
    public static string fixImagePath(string path) => path.Replace(".png", "");

    private static string pathOfImage(string name) => fixImagePath(Main.res + "/x" + Graphics.zoom + name);

    /// <summary>Back to the screen's own corner, with the whole screen to draw on.</summary>
    public static void resetTrans(Graphics g)
    {
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        g.setClip(0, 0, width, height);
    }

    public static void paintLoadingIcon(int x, int y, Graphics g) =>
        g.drawRegion(loadingIcon, 0, loadingIconSize * Main.f, loadingIconSize, loadingIconSize, 0, x, y, Graphics.HCENTER | Graphics.VCENTER);
}
