namespace Vorlan;

/// <summary>The pass over keys and pointer that follows each update.</summary>
public partial class GameScreen
{
    private const int doublePressMs = 800;

    public long lastFireTime;
    /// <summary>Chosen with a digit and not used yet.</summary>
    private Skill? chosenSkill;
    /// <summary>The fire key went down during a blow and has still to strike.</summary>
    private bool isFireWaiting;
    public static Image? captchaImage;
    /// <summary>The characters that the picture check offers.</summary>
    public string captchaKeys = "";
    /// <summary>For each of them 1 under the pointer, else -1.</summary>
    public int[] captchaKeyState = [];
    /// <summary>The last characters typed for the picture check.</summary>
    public string captchaInput = "";
    public static int captchaKeyWidth;

    public override void updateKey()
    {
        var me = Char.myChar();
        if (Controller.queuePaused || me.isSkillLocked || InfoDialog.waiting)
        {
            forgetChoice();
            return;
        }
        var chatBox = ChatInputBox.getInstance();
        if (chatBox.shown)
        {
            playBesideChat(me, chatBox);
            return;
        }
        if (GameView.isTouch && !GameView.menu.shown) handleTouchHud();
        handleFireKey();
        performSoftKey(left, GameKey.LEFT_SOFT);
        performSoftKey(right, GameKey.RIGHT_SOFT);
        performSoftKey(center, GameKey.fire);
        if (isAnyKeyPressed()) me.moveTarget = null;
        takeSkillKey();
        if (GameView.menu.shown || Char.isInputLocked)
        {
            forgetChoice();
            return;
        }
        handleShortcuts();
        handleMap(me);
        if (me.guideCommand != null && me.guideCommand.isPointerPressInside()) me.guideCommand.performAction();
        if (me.skillPaint != null)
        {
            // Left as it is, one press would count again on each tick of the blow.
            isFireWaiting |= GameKey.take(GameKey.fire);
            return;
        }
        GameView.keyPressed[GameKey.fire] |= isFireWaiting;
        isFireWaiting = false;
        if (chosenSkill != null) useSkill(chosenSkill);
        chosenSkill = null;
        if (GameView.lastKeyChar != 0) handleTypedKey(GameView.lastKeyChar);
        steer(me);
        GameView.clearKeyPressed();
        skillJustUsed = false;
    }

    /// <summary>Letters and digits belong to the chat line. Arrow keys and taps beside it lead the character as always.</summary>
    private void playBesideChat(Char me, ChatInputBox line)
    {
        handleFireKey();
        performSoftKey(line.left, GameKey.LEFT_SOFT);
        performSoftKey(line.right, GameKey.RIGHT_SOFT);
        if (isAnyKeyPressed()) me.moveTarget = null;
        if (GameView.lastKeyChar != 0) line.keyPress(GameView.lastKeyChar);
        GameView.lastKeyChar = 0;
        if (!Char.isInputLocked)
        {
            if (!isButtonUnderPointer(line.x, line.y, line.width, GameView.height - line.y)) handleMap(me);
            if (me.skillPaint == null) steer(me);
        }
        GameView.clearKeyPressed();
    }

    private void handleMap(Char me)
    {
        handleViewDrag();
        if (!me.isChargingA) handleMapPointer();
    }

    /// <summary>The character can't act: it charges, casts, is stunned or locked, or the ground shakes.</summary>
    public bool isActionBlocked()
    {
        var me = Char.myChar();
        return me.isChargingA || me.isChargingB || me.isCastingSpecial || me.isParalysed || me.isSkillLocked || impactActive;
    }

    /// <summary>ENTER doesn't count: it is set once more when the key goes up.</summary>
    public static bool isAnyKeyPressed()
    {
        for (int key = 0; key < GameView.keyPressed.Length; key++)
        {
            if (GameView.keyPressed[key] && key != GameKey.ENTER) return true;
        }
        return false;
    }

    private static void performSoftKey(Command? command, int key)
    {
        if (command == null || (!GameView.keyPressed[key] && !isCommandPressed(command))) return;
        GameView.keyPressed[key] = false;
        GameView.isPointerJustRelease = false;
        GameView.isPointerClick = false;
        pressedArea = -1;
        command.performAction();
    }

    /// <summary>A healing bean with "*" or the space bar, an answer with "#" or "y".</summary>
    private void handleShortcuts()
    {
        if (GameView.keyPressed[GameKey.STAR])
        {
            useHealBean();
            GameView.clearKeyPressed();
        }
        if (GameView.keyPressed[GameKey.HASH] && captchaMob == null) answer();
        if (!TextField.isQwerty) return;
        if (GameView.lastKeyChar == ' ')
        {
            GameView.lastKeyChar = 0;
            useHealBean();
        }
        else if (GameView.lastKeyChar == 'y' && captchaMob == null)
        {
            GameView.lastKeyChar = 0;
            answer();
        }
    }

    /// <summary>Accepts a request, or opens the chat that is shown.</summary>
    private void answer()
    {
        if (promptBar != null)
        {
            promptBar.accept();
        }
        else if (secondTicker.box.queue.size() > 0)
        {
            GameView.panel.openWorldChat();
            GameView.panel.show();
        }
        GameView.clearKeyPressed();
    }

    private void handleTypedKey(int key)
    {
        GameView.lastKeyChar = 0;
        if (captchaMob != null)
        {
            typeCaptcha((char)key);
        }
        else if (TextField.isQwerty)
        {
            if (key == 'r') ChatInputBox.getInstance().openChat(this, "");
            else AutoPlayPanel.instance.handleKey(key);
        }
        else if (!GameView.digitKeysInGame)
        {
            ChatInputBox.getInstance().startChatWithKey(key, this, "");
        }
        else if (key is >= '7' and <= '9')
        {
            if (keySkills[key - '7'] is { } skill) useSkill(skill);
        }
        else if (key == '0')
        {
            ChatInputBox.getInstance().openChat(this, "");
        }
    }

    /// <summary>Answers the picture check with one more character.</summary>
    private void typeCaptcha(char key)
    {
        char answer = key == '\n' ? '-' : char.ToUpperInvariant(key);
        captchaInput = captchaInput.Length > 0 ? captchaInput[1..] + answer : answer.ToString();
        RequestService.getInstance().sendCaptchaChar(answer);
    }

    /// <summary>Digits 1 to 9 stand for the first nine slots, 0 for the tenth. A choice made during a blow waits for its end.</summary>
    private void takeSkillKey()
    {
        // On a phone some digits steer, unless they were typed.
        if (captchaMob != null || !Main.isPC && GameView.lastKeyChar == 0) return;
        for (int slot = keySkills.Length - 1; slot >= 0; slot--)
        {
            if (GameKey.take((slot + 1) % slotCount) && keySkills[slot] is { } skill) chosenSkill = skill;
        }
    }

    /// <summary>A key waits for the end of a blow, but not for that of a stun or an answer.</summary>
    private void forgetChoice()
    {
        chosenSkill = null;
        isFireWaiting = false;
        GameView.lastKeyChar = 0;
    }

    /// <summary>Two quick presses of the fire key repeat the attack; the next press or a step ends it.</summary>
    public void handleFireKey()
    {
        var me = Char.myChar();
        bool[] keys = GameView.keyPressed;
        bool diagonal = !Main.isPC && (keys[GameKey.UP_LEFT] || keys[GameKey.UP_RIGHT]);
        if (keys[GameKey.up] || keys[GameKey.left] || keys[GameKey.right] || diagonal)
        {
            autoAttack = 0;
            autoFight = false;
        }
        if (keys[GameKey.fire])
        {
            long now = SystemUtils.currentTimeMillis();
            if (autoAttack != 0)
            {
                autoAttack = 0;
                keys[GameKey.left] = false;
                keys[GameKey.right] = false;
            }
            else if (now - lastFireTime < doublePressMs && !me.reviveOffered && canUseCurrentSkill() && (me.mobFocus != null || me.canAttack(me.charFocus)))
            {
                autoAttack = repeatAttack;
                keys[GameKey.fire] = false;
            }
            lastFireTime = now;
        }
        if (GameView.gameTick % 5 == 0 && autoAttack >= 1 && me.moveTarget == null) repeatAttackOnFocus(me);
        if (autoAttack > 1) autoAttack--;
    }

    private void repeatAttackOnFocus(Char me)
    {
        if (me.currentSkill == null || me.currentSkill.isCoolingDown || me.isCurrentSkillType3()) return;
        bool mobIsAlive = me.mobFocus != null && me.mobFocus.status is not (Mob.STATUS_GONE or Mob.STATUS_DEAD);
        bool isFighting = (mobIsAlive && me.charFocus == null) || me.canAttack(me.charFocus);
        if (isFighting) doAttack(forced: true);
    }
}
