namespace Vorlan;

/// <summary>The way out of the game, back to the front screens.</summary>
public partial class GameView
{
    /// <summary>The player can't get any further with this link: back to the server list.</summary>
    public static void leaveGame(string reason)
    {
        resetToLoginScreen(serverSelectScreen);
        endDialog();
        startOkDialog(reason);
    }

    /// <summary>Leaves the game: drops everything that belongs to it, closes both sessions and shows the given screen. A step that fails doesn't keep the others from running.</summary>
    public static void resetToLoginScreen(Screen screen)
    {
        attempt(SoundManager.getInstance().stopAll);
        attempt(dropGame);
        attempt(GameSession.getInstance().close);
        // What the old game had still to say would go out over the next link.
        attempt(clearSendQueues);
        attempt(screen.switchToMe);
    }

    private static void attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Leaving the game: ", failure);
        }
    }

    /// <summary>Ends the login with all that belongs to it; the next one finds what it would find after a fresh start.</summary>
    public static void dropGame()
    {
        LoginState.now = new LoginState();
        MapState.now = new MapState();
        LinkState.now = new LinkState();
        panel = new GamePanel();
        menu = new CommandMenu();
        inputDialog = new InputDialog();
        // What it shows may tell why the game is over.
        if (currentDialog != messageDialog) messageDialog = new MessageDialog();
        InfoDialog.hide();
        ChatInputBox.instance?.close();
        AutoPlayPanel.instance.inputBox.close();
        GameScreen.setupCamera();
        GameScreen.cameraX = 100;
        disownInput();
    }
}
