/*
 * Runs the front screen: the menu when resources is Ready, else the offer or progress of the
 * download. switchToMe connects and lets showWithoutConnect pick between the two. Buttons and the
 * centre key carry action numbers that come back to perform, which starts the download, login,
 * dialogs or other screens. update counts down the wait box and steps through a pending reconnect,
 * while updateKey and paint branch on dataReady. The download state is static, and buildButtons
 * must have filled the buttons before the menu is painted or handles keys.
 */
namespace Vorlan;

/// <summary>The front menu: play, change account, choose a server, options. While the game data are missing it offers their download instead.</summary>
public partial class ServerSelectScreen : Screen, ActionListener
{
    /// <summary>
    /// perform tells the commands apart by these numbers alone, so no two may be equal.
    /// </summary>
    private const int actionDownload = 2;
    private const int actionPlay = 3;
    private const int actionCancelDownload = 4;
    private const int actionChangeAccount = 7;
    private const int actionOptions = 8;
    private const int actionLowGraphics = 9;
    private const int actionHighGraphics = 10;
    private const int actionHotline = 13;
    private const int actionClearData = 14;
    private const int actionClearDataYes = 15;
    private const int actionClearDataNo = 16;
    private const int actionServers = 17;
    private const int actionPlayYes = 18;

    private const int buttonSpacing = 30;
    private const int longestPlayCaption = 23;
    private const int connectWaitTicks = 30;
    /// <summary>
    /// Both are counted by reconnectTicks from the start of the reconnect, which leaves 50 updates
    /// between connecting and logging in for the link to come up.
    /// </summary>
    private const int reconnectAtTick = 50;
    private const int loginAtTick = 100;
    /// <summary>
    /// One pixel for each percent: paintDownload passes downloadPercent directly as the filled
    /// width, so another width would need scaling there.
    /// </summary>
    private const int progressBarWidth = 100;

    private static readonly string versionText = "v" + AppShell.version;

    /// <summary>Lamp beside the server button: 0 no link, 2 connected, -1 not known yet, blinking.</summary>
    public static int serverState = -1;

    /// <summary>Web address at the top right.</summary>
    public static string linkText = "";

    /// <summary>The files without which nobody plays.</summary>
    public static ResourceState resources;
    public static bool dataReady => resources == ResourceState.Ready;
    public static int downloadTotal;
    public static int downloadCount;
    public static int downloadPercent;
    public static Command? downloadButton;

    /// <summary>Invisible, over the words at the bottom right; works on the logo screen too.</summary>
    public static Command? clearDataButton;

    public static int focusIndex;

    /// <summary>Updates until the wait box of a connect closes by itself.</summary>
    public static int waitTicks;

    /// <summary>The server sent the player to another server: connect there and log in again.</summary>
    public static bool reconnectPending;
    /// <summary>
    /// reconnect only counts this up. Whoever sets reconnectPending must start it below 50, or the
    /// connect step is passed over.
    /// </summary>
    public static int reconnectTicks;

    /// <summary>
    /// Empty until buildButtons has run; serverButton and the focus handling index it without a
    /// check.
    /// </summary>
    public Command[] buttons = [];

    /// <summary>Only a place to tap, over version and web address.</summary>
    public readonly Command hotlineButton;

    public ServerSelectScreen()
    {
        hotlineButton = new Command("Gọi hotline", this, actionHotline, null, GameView.width - 75, 8);
    }

    /// <summary>
    /// The listener is GameView.serverSelectScreen as it stands at the call, so that screen must
    /// have been created before. The caption is empty because paintCornerText draws the words.
    /// </summary>
    public static void createClearDataButton() =>
        clearDataButton = new Command("", GameView.serverSelectScreen, actionClearData, null, GameView.width - 78, GameView.height - 26);

    /// <summary>Asks for the deletion of all stored data when its place was tapped.</summary>
    public static void pressClearData()
    {
        if (clearDataButton is { } button && button.isPointerPressInside()) button.performAction();
    }

    /// <summary>The server's files are on their way.</summary>
    public static bool isDownloading => resources == ResourceState.Loading && GameView.currentScreen is ServerSelectScreen;

    public override void switchToMe()
    {
        GameView.connectToServer();
        showWithoutConnect();
    }

    /// <summary>The menu, or the offer of the download where there are no data to play with.</summary>
    public void showWithoutConnect()
    {
        GameView.loginScreen = null;
        // This can only raise the state to Ready. A record that is absent, no number or 0 leaves
        // resources as it was.
        if (int.TryParse(LocalStore.loadString("ResVersion"), out int version) && version > 0) resources = ResourceState.Ready;
        if (!dataReady)
        {
            showDownloadPrompt();
            return;
        }
        GameView.endWaiting();
        GameScreen.cameraX = 0;
        GameScreen.cameraY = 0;
        GameView.loadBackground(0);
        buildButtons();
        base.switchToMe();
    }

    /// <summary>Offers the download. One that is under way ends: the rest of its files is dropped.</summary>
    public void showDownloadPrompt()
    {
        GameView.endWaiting();
        GameScreen.cameraX = 0;
        GameScreen.cameraY = 0;
        buildButtons();
        resources = ResourceState.Missing;
        LinkState.now.downloadRunning = false;
        downloadPercent = 0;
        downloadCount = 0;
        // Below the middle, but kept 26 pixels above the lower edge: with a height of 120 and a
        // halfHeight of 60 it stands at 94, not 105.
        downloadButton = newDownloadButton(TextTable.download, actionDownload, Math.Min(GameView.halfHeight + 45, GameView.height - 26));
        downloadButton.isFocus = true;
        // Must come after buildButtons, which has put the play button on the centre key; otherwise
        // that key would start the game without its data.
        center = null;
        base.switchToMe();
    }

    /// <summary>Offers the download again after it was given up; now the centre key takes it up, too.</summary>
    public void cancelDownload()
    {
        showDownloadPrompt();
        // Set after showDownloadPrompt, which clears the centre key.
        center = new Command("", this, actionDownload, null);
    }

    private Command newDownloadButton(string caption, int action, int y) =>
        new(caption, this, action, null, GameView.width / 2 - softKeyWidth / 2, y);

    public void buildButtons()
    {
        string account = PlayerAccount.next;
        string play = account == "" ? TextTable.newGame : TextTable.playAccount + ": " + account;
        // A longer caption keeps its first 23 characters and gets three dots, 26 in all.
        if (play.Length > longestPlayCaption) play = play[..longestPlayCaption] + "...";

        // The order counts: serverButton is the entry at 2, and the first one gets the focus.
        buttons =
        [
            new Command(play, this, actionPlay, null),
            new Command(TextTable.changeAccount, this, actionChangeAccount, null),
            new Command(TextTable.server + ": " + selectedName, this, actionServers, null),
            new Command(TextTable.options, this, actionOptions, null),
        ];

        // Four buttons take half of 120, so the first stands at halfHeight - 32; with a halfHeight
        // of 160 they are at 128, 158, 188 and 218.
        int y = GameView.halfHeight - buttons.Length * buttonSpacing / 2 + 28;
        foreach (var button in buttons)
        {
            button.setWideLayout();
            // Centred only after setWideLayout, as the width is read here.
            button.x = (GameView.width - button.width) / 2;
            button.y = y;
            y += buttonSpacing;
        }
        focusButton(0);
    }

    /// <summary>The centre key presses the button in focus.</summary>
    private void focusButton(int index)
    {
        // Goes round at both ends. Of four buttons, -1 becomes 3 and 4 becomes 0; without the
        // added length, -1 would stay negative and fail as an index.
        focusIndex = (index + buttons.Length) % buttons.Length;
        buttons[focusIndex].isFocus = true;
        center = new Command("", this, buttons[focusIndex].action, null);
    }

    private Command serverButton => buttons[2];

    /// <summary>Leaves the current server for the chosen one.</summary>
    public void connectSelected()
    {
        waitTicks = connectWaitTicks;
        GameView.startWaitDialogWithText(TextTable.pleaseWait);
        // The old session is closed before the address changes, and address and language are set
        // before connectToServer. When selectedServer is not in the list, useSelectedAddress keeps
        // the former address.
        GameSession.getInstance().close();
        useSelectedAddress();
        useSelectedLanguage();
        // Built again after the language is set, since the captions hold translated texts and the
        // name of the server.
        buildButtons();
        GameView.connectToServer();
    }

    public void perform(int action, object? param)
    {
        switch (action)
        {
            case actionDownload:
                startDownload();
                break;
            case actionCancelDownload:
                GameView.stopDownload();
                break;
            // Asks only when both an account and a guest are set; otherwise the next case plays at
            // once.
            case actionPlay when PlayerAccount.user != "" && PlayerAccount.guest != "":
                // The account's login ends the guest, whose name can't be found again.
                GameView.startYesNoDialog(
                    TextTable.loseAccountWarning,
                    new Command(TextTable.yes, this, actionPlayYes, null),
                    new Command(TextTable.no, GameView.instance, CanvasAction.closeDialog, null));
                break;
            case actionPlay:
                play();
                break;
            case actionPlayYes:
                GameView.endDialog();
                play();
                break;
            case actionChangeAccount:
                showLogin();
                break;
            case actionOptions:
                openGraphicsMenu();
                break;
            case actionLowGraphics or actionHighGraphics:
                // Only stores the choice; the dialog that follows leads to the exit, and the
                // player is told to restart.
                LocalStore.saveSwitch("lowGraphic", action == actionLowGraphics);
                GameView.startOkDialogWithAction(TextTable.restartToUpdateData, CanvasAction.exit);
                break;
            case actionHotline:
                if (resources != ResourceState.Loading) openSupportContact();
                break;
            case actionClearData:
                GameView.startYesNoDialog(
                    TextTable.clearDataExplanation,
                    new Command(TextTable.yes, this, actionClearDataYes, null),
                    new Command(TextTable.no, this, actionClearDataNo, null));
                break;
            case actionClearDataYes:
                // Else it would go on and call the files complete.
                if (isDownloading) GameView.stopDownload();
                LocalStore.clearAllButGuests();
                GameView.startOkDialogWithAction(TextTable.restartToUpdateData, CanvasAction.exit);
                break;
            case actionClearDataNo:
                InfoDialog.hide();
                GameView.currentDialog = null;
                break;
            case actionServers:
                // Made at the first use and kept for later ones.
                GameView.serverButtonScreen ??= new CommandBarScreen();
                GameView.serverButtonScreen.switchToMe();
                break;
        }
    }

    private static void play()
    {
        showLogin().play();
        LoginScreen.serverName = selectedName;
    }

    private void startDownload()
    {
        downloadButton = newDownloadButton(TextTable.cancel, actionCancelDownload, GameView.halfHeight + 65);
        right = null;
        center = new Command("", this, actionCancelDownload, null);
        // While files are already coming, only the button and the keys change to cancelling; no
        // second START request goes out.
        if (resources == ResourceState.Loading) return;
        // The connect comes before the request, which needs a link to travel on.
        GameView.connectToServer();
        RequestService.getInstance().requestResource(DownloadStep.START);
        resources = ResourceState.Loading;
    }

    private static LoginScreen showLogin()
    {
        var login = LoginScreen.getInstance();
        login.switchToMe();
        return login;
    }

    private void openGraphicsMenu()
    {
        var choices = new ObjectList<Command>();
        choices.addElement(new Command(TextTable.lowGraphics, this, actionLowGraphics, null));
        choices.addElement(new Command(TextTable.highGraphics, this, actionHighGraphics, null));
        GameView.menu.startAt(choices, 0);
        // The places match the order above: 0 for low, 1 for high graphics. A stored value other
        // than 1 selects high.
        GameView.menu.selected = LocalStore.loadByteRecord("lowGraphic") == 1 ? 0 : 1;
    }

    /// <summary>The support page, one for all types of client that have support.</summary>
    public static void openSupportContact()
    {
        // For other client types the call does nothing.
        if (Main.typeClient is 1 or Main.IP_JB or Main.PC_VERSION or Main.IP_APPSTORE or Main.WINDOWSPHONE) SystemUtils.openSupportPage();
    }

    public override void update()
    {
        // Only the step from 1 to 0 closes the box. Once at 0 the count rests, so a wait dialog
        // opened later without waitTicks isn't closed from here.
        if (waitTicks > 0 && --waitTicks == 0) GameView.endWaitDialog();
        if (reconnectPending) reconnect();
        FrontScenery.drift();
        // At 100 percent the cancel button goes, though resources may not be Ready yet.
        if (!dataReady && downloadPercent == 100) downloadButton = null;
        base.update();
    }

    private void reconnect()
    {
        reconnectTicks++;
        // Tested for equality, so that the connect happens on one update only and not on each one
        // up to the login.
        if (reconnectTicks == reconnectAtTick)
        {
            connectSelected();
        }
        else if (reconnectTicks >= loginAtTick)
        {
            // Cleared before the login is tried, so a play that returns false isn't repeated on
            // the next update. The ready message goes out only after one that returns true.
            reconnectPending = false;
            if (LoginScreen.getInstance().play()) RequestService.getInstance().sendClientReady();
        }
    }

    public override void updateKey()
    {
        pressClearData();
        pressIfTapped(hotlineButton);
        if (!dataReady)
        {
            pressIfTapped(downloadButton);
            // A tap may just have run startDownload or cancelled, which puts another command into
            // the field; so the field is read again, and the new button gets the focus.
            if (downloadButton != null) downloadButton.isFocus = true;
            base.updateKey();
            return;
        }
        bool isAnyHeld = false;
        foreach (var button in buttons)
        {
            pressIfTapped(button);
            isAnyHeld |= button.isFocus;
        }
        if (GameKey.take(GameKey.up)) focusButton(focusIndex - 1);
        else if (GameKey.take(GameKey.down) || GameKey.take(GameKey.TAB)) focusButton(focusIndex + 1);
        // If no button had the focus after the tap tests, the one chosen by keys gets it back.
        if (!isAnyHeld) buttons[focusIndex].isFocus = true;
        base.updateKey();
    }

    private static void pressIfTapped(Command? button)
    {
        if (button != null && button.isPointerPressInside()) button.performAction();
    }

    public override void paint(Graphics g)
    {
        if (dataReady) FrontScenery.paint(g);
        else GameView.fillScreen(g, 0x000000);
        paintVersion(g);
        paintCornerText(g, TextTable.clearData, GameView.height - 15);
        // An open dialog hides menu and download, but background, version and corner text stay.
        if (GameView.currentDialog == null)
        {
            if (dataReady) paintMenu(g);
            else paintDownload(g);
        }
        base.paint(g);
    }

    /// <summary>Client version and web address at the top right, as all front screens show them.</summary>
    public static void paintVersion(Graphics g)
    {
        paintCornerText(g, versionText, 17);
        paintCornerText(g, linkText, 2);
    }

    public static void paintCornerText(Graphics g, string text, int y) =>
        GameFont.tahoma7White.drawStringBorder(g, text, GameView.width - 2, y, GameFont.RIGHT, GameFont.tahoma7Grey);

    private void paintMenu(Graphics g)
    {
        // 75 pixels above the middle with four buttons, yet never higher than 25: a halfHeight of
        // 160 gives 85, one of 90 gives 25.
        int logoY = Math.Max(25, GameView.halfHeight - (buttons.Length * buttonSpacing / 2 + 15));
        paintTitle(g, logoY);
        foreach (var button in buttons) button.paint(g);
        // Opens the clip to the whole view, whatever the buttons have left set, since the lamp
        // lies beside the caption.
        g.setClip(0, 0, GameView.width, GameView.height);
        paintLamp(g);
    }

    public static void paintTitle(Graphics g, int y) =>
        g.drawImage(LoginScreen.titleLogo, GameView.halfWidth, y, Graphics.HCENTER | Graphics.VCENTER);

    private void paintLamp(Graphics g)
    {
        const int size = 7;
        // The minus binds before the shift: with a view of 320 and a caption of 100, half of 220
        // is 110, and the lamp stands 10 to the left at 100.
        int x = (GameView.width - GameFont.tahoma7bBrown.getWidth(serverButton.caption!) >> 1) - 10;
        if (serverState != -1)
        {
            // The states lie below each other in the picture, 7 pixels high, so state 2 starts at
            // 14.
            g.drawRegion(GameScreen.imgServerState, 0, size * serverState, size, size, 0, x, serverButton.y + 9, 0);
        }
        else if (GameView.gameTick % 20 > 10)
        {
            g.drawRegion(GameScreen.imgServerState, 0, 2 * size, size, size, 0, x, serverButton.y + 10, 0);
        }
    }

    private static void paintDownload(Graphics g)
    {
        paintTitle(g, GameView.halfHeight - 32);
        // Before the bars: they leave the clip of the map, which drifts away.
        downloadButton?.paint(g);
        bool isLoading = resources == ResourceState.Loading;
        string text = isLoading ? TextTable.downloading + downloadPercent + "%" : TextTable.downloadDataPrompt;
        GameFont.tahoma7bWhite.drawString(g, text, GameView.halfWidth, GameView.halfHeight + 24, GameFont.CENTER);
        if (isLoading)
        {
            int x = GameView.halfWidth - progressBarWidth / 2;
            int y = GameView.halfHeight + 45;
            // The empty bar is drawn at full width first, then the filled one over it from the
            // same corner.
            GameScreen.drawBar(GameScreen.imgLoadBackLeft, GameScreen.imgLoadBackMiddle, GameScreen.imgLoadBackRight, x, y, progressBarWidth, progressBarWidth, g);
            GameScreen.drawBar(GameScreen.imgLoadFillLeft, GameScreen.imgLoadFillMiddle, GameScreen.imgLoadFillRight, x, y, progressBarWidth, downloadPercent, g);
        }
    }
}

public enum ResourceState
{
    /// <summary>
    /// The first value, thus 0 and the state of resources at start: until a stored version is read,
    /// the data count as missing.
    /// </summary>
    Missing,
    /// <summary>The player has asked for them.</summary>
    Loading,
    /// <summary>
    /// showWithoutConnect sets this when the stored ResVersion is a number above 0.
    /// </summary>
    Ready,
}
