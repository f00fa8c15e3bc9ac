namespace Vorlan;

/// <summary>The pointer on the map: taps and drags of the view.</summary>
public partial class GameScreen
{
    private const int doubleTapMs = 300;
    private const int dragThreshold = 15;

    /// <summary>Time of a first tap that may still become a double tap, 0 for none.</summary>
    public long lastTapTime;
    private int firstTapX;
    private int firstTapY;
    /// <summary>That tap already acted on something.</summary>
    public bool lastTapHitObject;

    public bool dragging;
    public bool dragMoved;
    public int dragStartX;
    public int dragStartY;
    public int dragLastX;
    public int dragLastY;

    private static bool isTapped => GameView.isTapped;

    /// <summary>Tells first taps from double taps; a first tap alone becomes a walk a little later.</summary>
    public void handleMapPointer()
    {
        if (isActionBlocked()) return;
        if (promptBar != null && promptBar.leftCommand.isPointerPressInside())
        {
            GameView.isPointerJustRelease = false;
            promptBar.accept();
            return;
        }
        if (captchaMob != null && isPointerOnCaptchaPad()) return;
        long now = GameView.isPointerJustRelease ? Host.pointerTime : SystemUtils.currentTimeMillis();
        if (lastTapTime != 0 && now - lastTapTime > doubleTapMs)
        {
            lastTapTime = 0;
            GameView.pointerPressedFlag = false;
            if (!lastTapHitObject) handleTapTimeout();
        }
        if (!GameView.isPointerJustRelease) return;
        lastTapHitObject = handleFirstTap();
        if (now - lastTapTime >= doubleTapMs)
        {
            firstTapX = GameView.pointerX;
            firstTapY = GameView.pointerY;
            lastTapTime = now;
            tapCameraX = cameraX;
            tapCameraY = cameraY;
        }
        else
        {
            lastTapTime = 0;
            handleDoubleTap();
        }
        GameView.isPointerJustRelease = false;
    }

    /// <summary>Moves the view with the pointer; a release near the start is left as a tap.</summary>
    public void handleViewDrag()
    {
        if (joystickMode == 1 || joystick.isActive()) return;
        var me = Char.myChar();
        me.cameraFollows = true;
        int x = GameView.pointerX;
        int y = GameView.pointerY;
        if (GameView.pointerPressedFlag)
        {
            GameView.pointerPressedFlag = false;
            dragging = true;
            dragMoved = false;
            dragStartX = dragLastX = x;
            dragStartY = dragLastY = y;
        }
        if (!dragging) return;
        bool isFar = Math.Abs(x - dragStartX) > dragThreshold || Math.Abs(y - dragStartY) > dragThreshold;
        dragMoved |= isFar;
        if (dragMoved)
        {
            me.cameraFollows = false;
            cameraX -= x - dragLastX;
            cameraY -= y - dragLastY;
            clampCamera();
            cameraTargetX = cameraX;
            cameraTargetY = cameraY;
        }
        dragLastX = x;
        dragLastY = y;
        if (GameView.isPointerJustRelease)
        {
            dragging = false;
            if (isFar) GameView.isPointerJustRelease = false;
        }
    }
}
