namespace Vorlan;

/// <summary>The buttons that lie over the map.</summary>
public partial class GameScreen
{
    // What Screen.pressedArea and Screen.hoverArea say about the game screen's own buttons.

    private const int areaMenu = 1;
    private const int areaFire = 5;
    private const int areaBean = 10;
    private const int areaFocus = 13;
    private const int areaChat = 15;
    private const int areaGuide = 20;

    private const int addOnCornerWidth = 60;
    private const int addOnCornerHeight = 50;
    private const int smallButton = 34;
    private const int largeButton = 40;

    /// <summary>Skill slot under the pointer, -1 for none.</summary>
    public int hoverSkillSlot = -1;
    /// <summary>Skill slot last pressed, -1 once its skill is chosen.</summary>
    public int selectedSkillSlot = -1;
    public static int skillBarHintState;
    /// <summary>Ticks that the corner of the add-on lights up after a tap.</summary>
    public int autoPanelFlashTicks;

    /// <summary>Something lies over the map and takes the pointer, or the screen is too narrow for buttons.</summary>
    public bool isTouchHudBlocked() =>
        !GameView.isTouch
        || (!GameView.isWide240 && GameView.currentScreen == this)
        || ChatInputBox.getInstance().shown
        || InfoDialog.waiting
        || GameView.currentDialog != null
        || SpeechBubble.pagedBubble != null
        || SpeechBubble.scrollBubble != null
        || GameView.menu.shown
        || isPanelShown;

    public void handleTouchHud()
    {
        if (isTouchHudBlocked()) return;
        pressedArea = -1;
        if (GameView.isWide240 && handleWideHud()) return;
        if (captchaMob != null)
        {
            handleCaptchaPad();
        }
        else if (showSkillBar && !isActionBlocked())
        {
            if (AutoPlayPanel.instance.showPlayerList && handlePlayerList()) return;
            if (hasFightButtons) handleSkillBar();
        }
        releaseJoystickKeys();
    }

    /// <summary>The buttons at the edges; true when one of them took the tap.</summary>
    private bool handleWideHud()
    {
        var me = Char.myChar();
        if (isButtonUnderPointer(0, 0, addOnCornerWidth, addOnCornerHeight) && isTapped)
        {
            AutoPlayPanel.instance.show();
            me.guideCommand?.performAction();
            me.moveTarget = null;
            GameView.clearAllPointerEvent();
            autoPanelFlashTicks = 5;
            return true;
        }
        if (Main.isPC) updateHover();
        if (hasChatButton && isButtonUnderPointer(chatButtonX, chatButtonY, smallButton, smallButton))
        {
            pressedArea = areaChat;
            if (isTapped)
            {
                ChatInputBox.getInstance().openChat(this, "");
                SoundManager.getInstance().playClickSound();
                me.moveTarget = null;
                GameView.clearAllPointerEvent();
                return true;
            }
        }
        if (me.guideCommand is { } guide
            && isButtonUnderPointer(guide.x - smallButton / 2, guide.y - smallButton / 2, smallButton, smallButton))
        {
            pressedArea = areaGuide;
            if (isTapped)
            {
                pressedArea = -1;
                GameView.clearAllPointerEvent();
                guide.performAction();
                return true;
            }
        }
        handleTouchButtons();
        int beanSize = joystickMode != 0 ? smallButton : largeButton;
        if (me.actionStatus != Char.STATUS_DEAD && captchaMob == null && hasFightButtons
            && isButtonUnderPointer(beanButtonX, beanButtonY, beanSize, beanSize))
        {
            pressedArea = areaBean;
            if (isTapped)
            {
                GameView.keyPressed[GameKey.STAR] = true;
                consumeTap();
            }
        }
        return false;
    }

    /// <summary>Finds the button that the mouse rests on.</summary>
    public void updateHover()
    {
        bool isAlive = Char.myChar().actionStatus != Char.STATUS_DEAD;
        hoverArea = -1;
        if (hasChatButton && GameView.isMouseIn(chatButtonX, chatButtonY, smallButton, smallButton))
        {
            hoverArea = areaChat;
        }
        else if (isAlive && hasFightButtons && GameView.isMouseIn(beanButtonX, beanButtonY, largeButton, largeButton))
        {
            hoverArea = areaBean;
        }
        else if (isAlive && joystickMode != 0 && GameView.isMouseIn(fireButtonX, fireButtonY, largeButton, largeButton))
        {
            hoverArea = areaFire;
        }
        else if (GameView.isMouseIn(menuCommand.x, menuCommand.y, menuCommand.width / 2, menuCommand.height))
        {
            hoverArea = areaMenu;
        }
    }

    /// <summary>Joystick, attack and focus button.</summary>
    public void handleTouchButtons()
    {
        var me = Char.myChar();
        if (joystickMode == 0 || me.actionStatus == Char.STATUS_DEAD) return;
        if (isButtonUnderPointer(fireButtonX, fireButtonY, largeButton, largeButton))
        {
            pressedArea = areaFire;
            if (GameView.isPointerJustRelease)
            {
                GameView.keyPressed[GameKey.fire] = true;
                consumeTap();
            }
        }
        joystick.update();
        if (isButtonUnderPointer(focusButtonX, focusButtonY, smallButton, smallButton))
        {
            pressedArea = areaFocus;
            if (isTapped)
            {
                me.findFocus();
                consumeTap();
            }
        }
    }

    /// <summary>The keys of the picture check.</summary>
    public void handleCaptchaPad()
    {
        for (int i = 0; i < captchaKeyState.Length; i++)
        {
            captchaKeyState[i] = -1;
            int x = captchaKeyX(i, captchaKeys.Length) - captchaKeyWidth / 2;
            if (!isButtonUnderPointer(x, GameView.height - largeButton, captchaKeyWidth, captchaKeyWidth)) continue;
            captchaKeyState[i] = 1;
            if (isTapped && i < captchaKeys.Length)
            {
                consumeTap();
                typeCaptcha(captchaKeys[i]);
            }
        }
    }

    /// <summary>Centre of a key of the picture check.</summary>
    private static int captchaKeyX(int index, int count) =>
        index * captchaKeyWidth + captchaKeyWidth / 2 + (GameView.width - count * captchaKeyWidth) / 2;

    private static bool isPointerOnCaptchaPad()
    {
        int width = 5 * captchaKeyWidth;
        return GameView.isPointerHoldIn((GameView.width - width) / 2, GameView.height - largeButton, width, captchaKeyWidth);
    }

    /// <summary>A tap on a row of the add-on's player list: the focused player is visited, another one becomes the focus.</summary>
    private bool handlePlayerList()
    {
        AutoPlayPanel addOn = AutoPlayPanel.instance;
        var me = Char.myChar();
        for (int row = 0; row < addOn.playerList.size(); row++)
        {
            int y = addOn.playerRowY(row);
            if (!isButtonUnderPointer(GameView.width - addOn.listWidth, y, addOn.listWidth, addOn.rowHeight) || !isTapped) continue;
            Char player = addOn.playerList.items[row];
            if (me.charFocus != null && me.charFocus.name == player.name) addOn.teleportTo(me.charFocus.cx, me.charFocus.cy);
            else addOn.lockOnChar(player.charId);
            me.moveTarget = null;
            GameView.clearAllPointerEvent();
            return true;
        }
        return false;
    }

    private void handleSkillBar()
    {
        hoverSkillSlot = -1;
        int slotsShown = countBarSlots();
        int left = skillButtonsX + skillSlotX[0] - skillSlotStep / 2 + 12;
        int top = skillSlotY[0] - skillSlotStep / 2 + 12;
        if (slotsShown == 0 || !isButtonUnderPointer(left, top, slotsShown * skillSlotStep, skillSlotStep)) return;
        int slot = Math.Clamp((GameView.pointerDownX - left) / skillSlotStep, 0, slotsShown - 1);
        hoverSkillSlot = slot;
        if (!isTapped) return;
        consumeTap();
        skillBarHintState = Math.Max(skillBarHintState, 0);
        if (barSkills[slot] is { } skill)
        {
            selectedSkillSlot = slot;
            useSkill(skill);
        }
    }

    /// <summary>The skill bar shows the key slots on a computer and the on-screen slots on a phone.</summary>
    private static Skill?[] barSkills => GameView.isTouch && !Main.isPC ? onScreenSkills : keySkills;

    /// <summary>On a computer five slots always show, and further ones up to the last skill.</summary>
    private int countBarSlots()
    {
        if (!Main.isPC) return GameView.isTouch ? usedSkillSlots : keySkills.Length;
        int count = keySkills.Length;
        while (count > 5 && keySkills[count - 1] == null) count--;
        return count;
    }

    /// <summary>The joystick's directions end with the touch that held them.</summary>
    private static void releaseJoystickKeys()
    {
        if (joystickMode == 0 || !GameView.isPointerJustRelease) return;
        bool[] held = GameView.keyHold;
        if (held[GameKey.up] || held[GameKey.left] || held[GameKey.right] || held[GameKey.UP_LEFT] || held[GameKey.UP_RIGHT])
        {
            GameView.isPointerJustRelease = false;
        }
        held[GameKey.up] = false;
        held[GameKey.left] = false;
        held[GameKey.right] = false;
        held[GameKey.UP_LEFT] = false;
        held[GameKey.UP_RIGHT] = false;
    }

    /// <summary>True while the pointer is on a button; such a press never starts to drag the view.</summary>
    private bool isButtonUnderPointer(int x, int y, int width, int height)
    {
        if (!GameView.isPointerHoldIn(x, y, width, height)) return false;
        GameView.pointerPressedFlag = false;
        dragging = false;
        return true;
    }

    private static void consumeTap()
    {
        GameView.isPointerJustRelease = false;
        GameView.isPointerClick = false;
        GameView.pointerPressedFlag = false;
    }
}
