namespace Vorlan;

/// <summary>The switches of the option page, and the texts of it and of the feature menu.</summary>
public partial class SoundManager
{
    /// <summary>Whether the server lets players delete their account.</summary>
    public static ref bool showDeleteAccount => ref LoginState.now.showDeleteAccount;

    /// <summary>Rebuilds the rows of the option page, so that the check marks follow the switches.</summary>
    public void buildOptionTexts()
    {
        // While the switch is on, the own character shows its power in place of its aura.
        string specialAura = mark(!Char.showAuras) + TextTable.specialAura.Trim();
        string powerAura = mark(Char.showEffects) + TextTable.powerAura.Trim();
        string sound = mark(GameView.isPlaySound) + TextTable.sound.Trim();
        if (Main.isPC)
        {
            string screenSize = Graphics.zoom >= 2 ? mark(true) + TextTable.smallScreen : mark(false) + TextTable.bigScreen;
            GamePanel.optionTexts = [specialAura, powerAura, sound, screenSize];
            return;
        }
        bool hasJoystick = GameScreen.joystickMode != 0;
        string control = GameView.isTouch
            ? mark(hasJoystick) + (hasJoystick ? TextTable.analogOff : TextTable.analogOn)
            : mark(GameScreen.showServerNotices) + TextTable.serverNotice;
        GamePanel.optionTexts = [specialAura, powerAura, sound, mark(GameView.lowGraphic) + TextTable.lowGraphics.Trim(), control];
    }

    public void togglePaintAura()
    {
        Char.showAuras = !Char.showAuras;
        LocalStore.saveSwitch("isPaintAura", Char.showAuras);
        buildOptionTexts();
    }

    public void togglePaintAura2()
    {
        Char.showEffects = !Char.showEffects;
        LocalStore.saveSwitch("isPaintAura2", Char.showEffects);
        buildOptionTexts();
    }

    public void toggleSound()
    {
        GameView.isPlaySound = !GameView.isPlaySound;
        if (GameView.isPlaySound) loadSounds(0);
        else soundOff();
        LocalStore.saveSwitch("isPlaySound", GameView.isPlaySound);
        buildOptionTexts();
    }

    /// <summary>Takes effect at the next start.</summary>
    public void toggleLowGraphic()
    {
        LocalStore.saveSwitch("lowGraphic", !GameView.lowGraphic);
        GameView.startOkDialogWithAction(TextTable.restartToUpdateData, CanvasAction.exit);
        buildOptionTexts();
    }

    public void toggleControlOption()
    {
        if (Main.isPC) return;
        if (GameView.isTouch) toggleAnalog();
        else toggleServerChat();
    }

    public void toggleAnalog()
    {
        GameScreen.joystickMode = GameScreen.joystickMode == 0 ? 1 : 0;
        LocalStore.saveSwitch("analog", GameScreen.joystickMode != 0);
        GameScreen.layoutSkillButtons();
        buildOptionTexts();
    }

    public void toggleServerChat()
    {
        GameScreen.showServerNotices = !GameScreen.showServerNotices;
        LocalStore.saveSwitch("serverchat", !GameScreen.showServerNotices);
        buildOptionTexts();
    }

    /// <summary>Rebuilds the list of the game panel's feature menu.</summary>
    public void buildFeatureMenuTexts()
    {
        var texts = new List<string> { "Chức năng Mod", TextTable.collectionBook, TextTable.miniGame, TextTable.bossNotice };
        var player = Char.myChar();
        if (player.hasDisciple) texts.Add(TextTable.disciple);
        texts.AddRange([TextTable.changeFlag, TextTable.changeZone, TextTable.worldChat, TextTable.account, TextTable.options, TextTable.changeAccount]);
        if (GameView.loginScreen is { quickAccount: true } && player.currentTask is { taskId: > 1 }) texts.Add(TextTable.registerToProtect);
        if (showDeleteAccount) texts.Add(TextTable.deleteAccount);
        GamePanel.featureTexts = texts.ToArray();
    }

    /// <summary>Leaves the game for the login screen, ready to register an account.</summary>
    public void backToLogin()
    {
        GameSession.getInstance().close();
        GameView.panel.hide();
        var login = LoginScreen.getInstance();
        login.startRegister();
        login.switchToMe();
    }

    private static string mark(bool isOn) => isOn ? "[x]   " : "[  ]   ";
}
