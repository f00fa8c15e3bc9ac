namespace Vorlan;

/// <summary>
/// Who gets the input: the topmost open element, and nobody else. Whatever lies below it goes on as if no key were
/// pressed and the pointer were away.
/// </summary>
public partial class GameView
{
    private static readonly InputState coveredInput = new();

    /// <summary>What was on top when the waiting keys were pressed, and when the pointer went down.</summary>
    private static object? keyOwner;
    private static object? pointerOwner;

    /// <summary>True while something is updated that lies below an open element.</summary>
    public static bool isCovered { get; private set; }

    /// <summary>What lies on top of the screen, null when nothing does. The order is that of the painting.</summary>
    public static object? openElement
    {
        get
        {
            if (SpeechBubble.scrollBubble is { } letter) return letter;
            if (ServerWaits.isPictureShown) return currentDialog ?? (object)waitPicture;
            if (SpeechBubble.pagedBubble is { } speech) return speech;
            if (currentDialog != null) return currentDialog;
            if (menu is { shown: true }) return menu;
            if (AutoPlayPanel.instance.inputBox is { shown: true } addOnInput) return addOnInput;
            if (panel is { isShow: true }) return panelWithInput?.chatBox ?? (object)panel;
            return null;
        }
    }

    /// <summary>The panel whose input box is open. The box lies over both panels.</summary>
    private static GamePanel? panelWithInput =>
        panel.chatBox is { shown: true } ? panel : panel2?.chatBox is { shown: true } ? panel2 : null;

    private static void updateScreen()
    {
        object? top = openElement;
        dropInputOfOthers(top);
        if (top != null) updateOpenElement(top);
        // A panel slides in and out also below a menu or a dialog.
        if (panel.isShow && top is CommandMenu or DialogBase or SpeechBubble)
        {
            panel.updatePosition();
            panel2?.updatePosition();
        }
        isCovered = top != null;
        if (isCovered) coveredInput.take();
        try
        {
            if (!isMapWithoutGround) currentScreen!.update();
            if (!panel.isShow && SpeechBubble.scrollBubble == null) currentScreen!.updateKey();
        }
        finally
        {
            if (isCovered) coveredInput.giveBack();
            isCovered = false;
        }
        HintPointer.update();
        SoundManager.getInstance().update();
    }

    private static void updateOpenElement(object top)
    {
        switch (top)
        {
            case SpeechBubble bubble:
                bubble.update();
                bubble.updateKey();
                break;
            case DialogBase dialog:
                dialog.update();
                break;
            case CommandMenu:
                menu.update();
                menu.updateMenuKey();
                break;
            case ChatInputBox addOnInput when addOnInput == AutoPlayPanel.instance.inputBox:
                addOnInput.update();
                addOnInput.updateKey();
                break;
            case ChatInputBox or GamePanel:
                updatePanels();
                break;
        }
    }

    private static void updatePanels()
    {
        var asking = panelWithInput;
        panel.update();
        if (panel2 is { isShow: true }) panel2.update();
        if (asking != null)
        {
            asking.updateChatBoxKeys();
            return;
        }
        if (isPointerIn(panel)) panel2HasFocus = false;
        if (panel2 is { isShow: true } && isPointerIn(panel2)) panel2HasFocus = true;

        // The first pass takes the keys, the second works on the pointer.
        var focused = panel2 != null && panel2HasFocus ? panel2 : panel;
        focused.updateKey();
        if (panel2 == null || isPointerIn(panel)) panel.updateKey();
        else if (panel2.isShow && isPointerIn(panel2)) panel2.updateKey();

        bool isBetweenPanels = isPointerClickIn(panel.panelX + panel.panelW, panel.panelY, width - 2 * panel.panelW, panel.panelH);
        if (isBetweenPanels && isPointerJustRelease && panel.inputEnabled) panel.closePanel();
    }

    private static bool isPointerIn(GamePanel p) => isPointerClickIn(p.panelX, p.panelY, p.panelW, p.panelH);

    /// <summary>A press belongs to what was on top when it was made; who comes or remains after that doesn't get it.</summary>
    private static void dropInputOfOthers(object? top)
    {
        dropKeysOfOthers(top);
        if (pointerOwner != (top ?? currentScreen)) dropPointer();
    }

    /// <summary>Nobody gets what is pressed now.</summary>
    public static void disownInput() => keyOwner = pointerOwner = null;

    private static void dropKeysOfOthers(object? top)
    {
        object? owner = top ?? currentScreen;
        if (keyOwner != owner) dropKeys();
        keyOwner = owner;
    }

    private static void dropKeys()
    {
        Array.Clear(keyPressed);
        lastKeyChar = 0;
    }

    private static void dropPointer()
    {
        isPointerDown = false;
        isPointerClick = false;
        isPointerJustRelease = false;
        isPointerMove = false;
        pointerPressedFlag = false;
    }

    /// <summary>Keys and pointer, kept aside while others must not see them.</summary>
    private sealed class InputState
    {
        private readonly bool[] pressed = new bool[keyCount];
        private readonly bool[] hold = new bool[keyCount];
        private bool isDown;
        private bool isClick;
        private bool isJustRelease;
        private bool isMove;

        public void take()
        {
            keyPressed.CopyTo(pressed, 0);
            keyHold.CopyTo(hold, 0);
            (isDown, isClick, isJustRelease, isMove) = (isPointerDown, isPointerClick, isPointerJustRelease, isPointerMove);
            dropKeys();
            clearKeyHold();
            dropPointer();
        }

        public void giveBack()
        {
            pressed.CopyTo(keyPressed, 0);
            hold.CopyTo(keyHold, 0);
            (isPointerDown, isPointerClick, isPointerJustRelease, isPointerMove) = (isDown, isClick, isJustRelease, isMove);
        }
    }
}
