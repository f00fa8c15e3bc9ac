namespace Vorlan;

/// <summary>Base of every full-screen view: three soft keys along the bottom edge, and the passes that the canvas calls on the current screen.</summary>
public class Screen
{
    /// <summary>Height of a row in forms and dialogs, worked out from the font at the start.</summary>
    public static int lineHeight;
    public static int softKeyWidth = 68;
    public static int softKeyHeight = 26;

    /// <summary>On-screen key under the held pointer: 0 left, 1 centre, 2 right soft key, more on the game screen, -1 none.</summary>
    public static int pressedArea = -1;

    /// <summary>Button of the game screen under the mouse, -1 none.</summary>
    public static int hoverArea = -1;

    public Command? left;
    public Command? center;
    public Command? right;

    /// <summary>Called on the old screen when another one takes its place.</summary>
    public virtual void onLeave()
    {
    }

    public virtual void switchToMe()
    {
        GameView.clearKeys();
        GameView.currentScreen?.onLeave();
        // The chat line belongs to the map. Elsewhere it would only keep the buttons from the pointer.
        if (this is not GameScreen && ChatInputBox.instance is { } chatLine) chatLine.shown = false;
        GameView.currentScreen = this;
    }

    public virtual void keyPress(int key)
    {
    }

    public virtual void update()
    {
    }

    public virtual void updateKey()
    {
        if (GameView.keyPressed[GameKey.fire] || isCommandPressed(GameView.currentScreen?.center))
        {
            consumeKey(GameKey.fire);
            center?.performAction();
        }
        if (GameView.keyPressed[GameKey.LEFT_SOFT] || isCommandPressed(GameView.currentScreen?.left))
        {
            consumeKey(GameKey.LEFT_SOFT);
            var command = isChatOpen ? ChatInputBox.instance!.left : left;
            command?.performAction();
        }
        if (GameView.keyPressed[GameKey.RIGHT_SOFT] || isCommandPressed(GameView.currentScreen?.right))
        {
            consumeKey(GameKey.RIGHT_SOFT);
            var command = isChatOpen ? ChatInputBox.instance!.right : right;
            command?.performAction();
        }
    }

    public virtual void paint(Graphics g)
    {
        g.translate(-g.getTranslateX(), -g.getTranslateY());
        g.setClip(0, 0, GameView.width, GameView.height + 1);
        if (isChatOpen && Main.isPC) return;
        if (GameView.currentDialog == null && !GameView.menu.shown) GameView.uiPainter.paintSoftKeys(g, left, center, right);
    }

    /// <summary>True when the soft key was tapped. While the pointer only rests on its place, the key takes its pressed look.</summary>
    public static bool isCommandPressed(Command? command)
    {
        // Without a caption it isn't drawn, and its place may lie under that of another: only its key counts.
        if (command == null || string.IsNullOrEmpty(command.caption) && command.image == null) return false;
        if (command.x >= 0 && command.y != 0) return command.isPointerPressInside();

        bool tapped = GameView.isPointerClick && GameView.isPointerJustRelease;
        if (GameView.currentDialog is { } dialog)
        {
            if (dialog.center != null && isPointerInSoftKey(1))
            {
                pressedArea = 1;
                if (command == dialog.center && tapped) return true;
            }
            if (dialog.left != null && isPointerInSoftKey(0))
            {
                pressedArea = 0;
                if (command == dialog.left && tapped) return true;
            }
            if (dialog.right == null || !isPointerInSoftKey(2)) return false;
            pressedArea = 2;
            return tapped && (command == dialog.right || command == ChatInputBox.instance?.right);
        }

        var screen = GameView.currentScreen;
        if (command == screen?.left && isPointerInSoftKey(0))
        {
            pressedArea = 0;
            return tapped;
        }
        if (command == screen?.right && isPointerInSoftKey(2))
        {
            pressedArea = 2;
            return tapped;
        }
        if (command != screen?.center && SpeechBubble.pagedBubble == null) return false;
        if (!isPointerInSoftKey(1)) return false;
        pressedArea = 1;
        return tapped;
    }

    private static bool isChatOpen => ChatInputBox.instance is { shown: true };

    private static void consumeKey(int key)
    {
        GameView.keyPressed[key] = false;
        pressedArea = -1;
        GameView.isPointerJustRelease = false;
    }

    /// <summary>Area 0 is the left, 1 the centre, 2 the right soft key.</summary>
    private static bool isPointerInSoftKey(int area)
    {
        int x = area * (GameView.width - softKeyWidth) >> 1;
        return GameView.isPointerHoldIn(x, GameView.height - softKeyHeight - 5, softKeyWidth, softKeyHeight + 10);
    }
}
