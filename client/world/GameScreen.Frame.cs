/*
 * Creates the game screen on first use, makes it ready for play when it is shown, and works out
 * the popup rectangle and the chat box for the current view. switchToMe clears what is left from
 * loading and from other screens, and calls resetActionState to match the controls to a living or
 * dead character. The layout here rests on the view fields that setupCamera fills.
 */
namespace Vorlan;

/// <summary>Opens the screen with its controls, and places what others lay over the map.</summary>
public partial class GameScreen
{
    private const int shortScreenHeight = 208;

    public static int hudBarHeight = 39;

    // A box that other screens lay over the map.

    public static int popupX;
    public static int popupY;
    public static int popupWidth = 140;
    public static int popupHeight = 160;

    /// <summary>
    /// The field is set only after the constructor returns, so a constructor that called
    /// getInstance would recurse without end.
    /// </summary>
    public static GameScreen getInstance() => instance ??= new GameScreen();

    public GameScreen()
    {
        menuCommand.image = menuButtonImage;
        menuCommand.width = Graphics.getImageWidth(menuButtonImage) + 20;
        menuCommand.x = 0;
        if (GameView.isTouch)
        {
            menuCommand.y = 50;
            showSkillBar = true;
        }
        else
        {
            // The view size is read once, here. With a viewHeight still at 0 the button would land
            // at -30.
            menuCommand.y = viewHeight - 30;
            focusCommand = new Command("", ScreenAction.nextFocus, viewWidth - 32, viewHeight - 32) { image = imgFocusButton };
        }
        right = focusCommand;
        tutorialHudState = 1;
    }

    public override void switchToMe()
    {
        clearNotices();
        ServerSelectScreen.reconnectPending = false;
        if (WeatherEffects.hasRain()) SoundManager.getInstance().playGameMusic();
        Char.isLoadingMap = false;
        // Must come before hudHidden is cleared below: a screen that returns with its HUD hidden
        // sends nothing.
        if (!hudHidden) RequestService.getInstance().sendScreenShown();
        if (MapTiles.isMapGroup39() && CreateCharacterScreen.isCreating)
        {
            CreateCharacterScreen.isCreating = false;
            // Removes the focus command that the constructor put there.
            right = null;
        }
        mainTicker.isEnabled = true;
        secondTicker.isEnabled = true;
        resetActionState();
        dataLoaded = true;
        hudHidden = false;
        base.switchToMe();
    }

    /// <summary>Closes what the player was about to do, and shows the controls of a living or a dead character.</summary>
    public void resetActionState()
    {
        GameView.menu.shown = false;
        var chatBox = ChatInputBox.getInstance();
        chatBox.close();
        chatBox.center = null;
        var me = Char.myChar();
        // Either sign is enough, so hp of 0 hides the skill bar even if isDead() is still false.
        bool isDead = me.hp <= 0 || me.isDead();
        if (isDead && me.reviveOffered)
        {
            center = new Command(TextTable.deathOptions[0], ScreenAction.deathMenu);
        }
        showSkillBar = !isDead;
    }

    /// <summary>Gives a character the picture of its flag, or asks the server for a picture that isn't known yet.</summary>
    public void applyCharFlag(int charId, sbyte flag)
    {
        // With no pictures loaded the request goes out before the character is looked up, and no
        // picture is set in this call.
        if (flagColors.size() == 0)
        {
            RequestService.getInstance().sendFlagAction(FlagStep.SEND_PICTURE, flag);
            return;
        }
        var me = Char.myChar();
        Char? target = charId == me.charId ? me : findCharById(charId);
        if (target == null) return;
        // The loop runs to the end, so of several entries with this flag the last one counts.
        // Without a match the character keeps its former picture.
        foreach (FlagImage entry in flagColors.items)
        {
            if (entry.flag == flag) target.flagImageId = entry.imageId;
        }
        if (!target.isFlagKnown(flag)) RequestService.getInstance().sendFlagAction(FlagStep.SEND_PICTURE, flag);
    }

    /// <summary>
    /// Small screens replace the requested size with 126 by 160; the position follows from the size
    /// that was chosen.
    /// </summary>
    public static void layoutPopupBox(int width, int height)
    {
        if (GameView.width == 128 || GameView.height <= shortScreenHeight)
        {
            width = 126;
            height = 160;
        }
        popupWidth = width;
        popupHeight = height;
        popupX = halfViewWidth - width / 2;
        popupY = halfViewHeight - height / 2;
        if (GameView.isTouch)
        {
            if (GameView.height <= 240) popupY -= 10;
            if (!GameView.isNarrow && GameView.currentScreen is GameScreen)
            {
                // The wide box is centred anew, 155 being half of 310; its height and popupY stay
                // as computed.
                popupWidth = 310;
                popupX = viewWidth / 2 - 155;
            }
        }
        // On a touch screen 240 high, a box of 230 gives 120 - 115 - 10 = -5, which the next line
        // raises to 0. Screens lower than 208 may keep a top as far up as -10.
        popupY = Math.Max(popupY, -10);
        if (GameView.height > shortScreenHeight) popupY = Math.Max(popupY, 0);
        else if (GameView.height == shortScreenHeight && popupY <= 9) popupY = 10;
    }

    private static void placeChatBox()
    {
        var chatBox = ChatInputBox.getInstance();
        // Reads the field, not getInstance(), so placing the chat box doesn't create the screen;
        // until it exists the listener is null.
        chatBox.listener = instance;
        chatBox.place();
    }
}
