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

    /// <summary>Everything that may lie over the screen, from below. A layer without an element never gets input.</summary>
    private static readonly Layer[] layers =
    [
        new(paintPanels, () => panel is { isShow: true } ? panelWithInput?.chatBox ?? (object)panel : null, updatePanels, turnPanelWheel),
        new(g => addOnInput.paint(g), () => addOnInput.shown ? addOnInput : null, updateAddOnInput, ignoreWheel),
        new(InfoDialog.paint),
        new(g => menu.paint(g), () => menu is { shown: true } && currentDialog == null ? menu : null, updateMenu, turnMenuWheel),
        new(g => waitPicture.paint(g), () => ServerWaits.isPictureShown ? waitPicture : null) { isOverWait = true },
        new(g => currentDialog!.paint(g), () => currentDialog, () => currentDialog!.update(), ignoreWheel) { isOverWait = true },
        new(paintNotices),
        new(g => SpeechBubble.pagedBubble!.paint(g), () => SpeechBubble.pagedBubble, () => updateBubble(SpeechBubble.pagedBubble!)),
        new(HintPointer.paint),
        new(g => SpeechBubble.scrollBubble!.paint(g), () => SpeechBubble.scrollBubble, () => updateBubble(SpeechBubble.scrollBubble!)) { isOverWait = true },
        new(paintOtherBubbles),
    ];

    private static ChatInputBox addOnInput => AutoPlayPanel.instance.inputBox;

    /// <summary>What lies on top of the screen, null when nothing does.</summary>
    public static object? openElement => findTopLayer()?.element?.Invoke();

    private static Layer? findTopLayer()
    {
        for (int i = layers.Length - 1; i >= 0; i--)
        {
            if (layers[i].isReachable && layers[i].element?.Invoke() != null) return layers[i];
        }
        return null;
    }

    private static void paintLayers(Graphics g)
    {
        foreach (Layer layer in layers)
        {
            if (layer.isReachable && (layer.element == null || layer.element() != null)) layer.paint(g);
        }
    }

    /// <summary>The panel whose input box is open. The box lies over both panels.</summary>
    private static GamePanel? panelWithInput =>
        panel.chatBox is { shown: true } ? panel : panel2?.chatBox is { shown: true } ? panel2 : null;

    private static void updateScreen()
    {
        Layer? topLayer = findTopLayer();
        object? top = topLayer?.element!();
        dropInputOfOthers(top);
        topLayer?.update?.Invoke();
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

    private static void updateBubble(SpeechBubble bubble)
    {
        bubble.moveOn();
        bubble.updateKey();
    }

    private static void updateMenu()
    {
        menu.update();
        menu.updateMenuKey();
    }

    private static void updateAddOnInput()
    {
        addOnInput.update();
        addOnInput.updateKey();
    }

    private static void updatePanels()
    {
        var asking = panelWithInput;
        object? open = openElement;
        panel.update();
        if (panel2 is { isShow: true }) panel2.update();
        // A choice has opened a menu: another one that begins now would wait below it, and open it again.
        if (openElement != open) return;
        if (asking != null)
        {
            asking.updateChatBoxKeys();
            return;
        }
        // A list that is held hears of the release wherever that is.
        if (panel.isDragging || panel2 is { isDragging: true }) panel2HasFocus = !panel.isDragging;
        else if (isPointerIn(panel)) panel2HasFocus = false;
        else if (panel2 is { isShow: true } && isPointerIn(panel2)) panel2HasFocus = true;

        // The first pass takes the keys, the second works on the pointer.
        var focused = panel2 != null && panel2HasFocus ? panel2 : panel;
        focused.updateKey();
        if (panel2 == null || isPointerIn(panel)) panel.updateKey();
        else if (panel2.isShow && isPointerIn(panel2)) panel2.updateKey();

        bool isBetweenPanels = isPointerClickIn(panel.panelX + panel.panelW, panel.panelY, width - 2 * panel.panelW, panel.panelH);
        if (isBetweenPanels && isPointerJustRelease && panel.inputEnabled) panel.closePanel();
    }

    private static void ignoreWheel(int value) { }

    private static void turnPanelWheel(int value)
    {
        if (panelWithInput == null) panel.scrollRows(value);
    }

    private static void turnMenuWheel(int value)
    {
        if (menu.turnWheel(value)) return;
        if (panel.isShow) panel.scrollRows(value);
        else Scroll.turnWheel(value);
    }

    private static void paintPanels(Graphics g)
    {
        panel.paint(g);
        if (panel2 is { isShow: true }) panel2.paint(g);
        if (panel.chatBox is { shown: true }) panel.chatBox.paint(g);
        if (panel2?.chatBox is { shown: true }) panel2.chatBox.paint(g);
    }

    private static void paintNotices(Graphics g)
    {
        GameScreen.mainTicker.paint(g);
        GameScreen.secondTicker.paint(g);
        GameScreen.instance?.promptBar?.paint(g);
    }

    private static void paintOtherBubbles(Graphics g)
    {
        for (int i = 0; i < MapEffectBase.mapEffects.size(); i++)
        {
            if (MapEffectBase.mapEffects.elementAt(i) is SpeechBubble bubble && bubble != SpeechBubble.pagedBubble && bubble != SpeechBubble.scrollBubble)
            {
                bubble.paint(g);
            }
        }
    }

    private static bool isPointerIn(GamePanel p) => isPointerClickIn(p.panelX, p.panelY, p.panelW, p.panelH);

    /// <summary>A press belongs to what was on top when it was made; who comes or remains after that doesn't get it.</summary>
    private static void dropInputOfOthers(object? top)
    {
        dropKeysOfOthers(top);
        if (pointerOwner == (top ?? currentScreen)) return;
        dropPointer();
        Scroll.letGoHeld();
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

    /// <param name="element">What gets the input while it is open, null while it isn't.</param>
    /// <param name="wheel">What the mouse wheel does; without it, the wheel scrolls the list that has it.</param>
    private sealed record Layer(Action<Graphics> paint, Func<object?>? element = null, Action? update = null, Action<int>? wheel = null)
    {
        /// <summary>The wait picture covers all other layers.</summary>
        public bool isOverWait { get; init; }

        public bool isReachable => isOverWait || !ServerWaits.isPictureShown;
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
