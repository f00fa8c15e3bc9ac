/*
 * Turns keys and pointer into calls of pick and pressButton, which hold the rules of the game.
 * Digits and soft keys act through the same two methods as the pointer, which is first compared
 * with the places of buttons and runners on the screen. Button places come from buttonX and
 * buttonY, which the painting uses too, so picture and touch area move together.
 */
namespace Vorlan;

// Keys and pointer of the picking game.
public partial class RaceScreen
{
    private const int buttonSize = 30;
    private const int buttonPauseMs = 1000;
    private const int lastDigit = 7;

    private long lastButtonTime;

    public override void updateKey()
    {
        if (GameView.isTouch && !ChatInputBox.getInstance().shown && !GameView.menu.shown) handlePointer();
        for (int digit = 1; digit <= lastDigit; digit++)
        {
            if (GameKey.take(digit)) pick(digit - 1);
        }
        if (GameKey.take(GameKey.LEFT_SOFT)) pressButton(PLAY_BUTTON);
        if (GameKey.take(GameKey.RIGHT_SOFT)) pressButton(LEAVE_BUTTON);
        GameView.clearKeyPressed();
    }

    public void handlePointer()
    {
        if (GameView.isPointerClick) handleButtons();
        if (stage == Stage.Picking && GameView.isPointerJustRelease) pickUnderPointer();
    }

    /// <summary>A button reacts to the touch, at most once a second; held, it is pressed again.</summary>
    private void handleButtons()
    {
        for (int button = 0; button < buttonCount; button++)
        {
            if (!GameView.isPointerHoldIn(buttonX(button), buttonY, buttonSize, buttonSize)) continue;
            long now = SystemUtils.currentTimeMillis();
            // The pause is shared: a press at 5000 ms blocks all three buttons until 6000 ms.
            if (now - lastButtonTime < buttonPauseMs) return;
            lastButtonTime = now;
            pressButton(button);
            return;
        }
    }

    private void pickUnderPointer()
    {
        for (int i = 0; i < runners.Length; i++)
        {
            RaceRunner runner = runners[i];
            // Runners are kept in map points, so the camera is subtracted before the test; where
            // things overlap, the lowest index wins.
            int x = runner.x - GameScreen.cameraX;
            int y = runner.y - GameScreen.cameraY;
            if (runner.picked || !GameView.isPointerHoldIn(x - 20, y - 10, 30, 30)) continue;
            pick(i);
            return;
        }
    }
}
