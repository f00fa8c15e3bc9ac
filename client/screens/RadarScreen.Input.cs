/*
 * Turns keys and pointer into choosing a card, paging, scrolling and button presses. updateKey
 * looks at the pointer first, then takes the keys one by one and clears the rest. A held pointer
 * only marks an arrow or button in pressedArrow and pressedButton, which the painting reads; the
 * action follows on release.
 */
namespace Vorlan;

// Keys and pointer of the collection book.
public partial class RadarScreen
{
    private const int slotSize = 30;
    private const int buttonMargin = 5;
    private const int buttonSize = 20;

    /// <summary>The arrow and the button under the held pointer; -1 for none.</summary>
    private int pressedArrow = -1;
    private int pressedButton = -1;
    private int lastDragY;

    public override void updateKey()
    {
        if (InfoDialog.waiting) return;
        if (GameView.isTouch && !ChatInputBox.getInstance().shown && !GameView.menu.shown) handlePointer();

        if (GameKey.take(GameKey.down)) scrollInfo(1);
        if (GameKey.take(GameKey.up)) scrollInfo(-1);
        if (GameKey.take(GameKey.left)) moveSelection(-1);
        if (GameKey.take(GameKey.right)) moveSelection(1);
        if (GameKey.take(GameKey.fire)) pressButton(USE_BUTTON);
        if (GameKey.take(GameKey.RIGHT_SOFT)) pressButton(CLOSE_BUTTON);
        if (GameKey.take(GameKey.LEFT_SOFT)) pressButton(LIST_BUTTON);
        GameView.clearKeyPressed();
    }

    public void handlePointer()
    {
        // Cleared on each pass, so a mark lasts only while the pointer stays on its place.
        pressedArrow = pressedButton = -1;
        if (GameView.isPointerClick)
        {
            handleSlots();
            handleArrows();
            handleButtons();
        }
        dragInfo();
    }

    private void handleSlots()
    {
        if (!GameView.isPointerJustRelease) return;
        for (int slot = 0; slot < slotCount; slot++)
        {
            if (!GameView.isPointerHoldIn(slotX(slot), slotY(slot), slotSize, slotSize)) continue;
            selected = slot;
            // The page and its ids stay the same here; the call closes the description, so that it
            // opens anew, and plays the sound.
            fillPage();
            return;
        }
    }

    private void handleArrows()
    {
        for (int arrow = 0; arrow < arrowX.Length; arrow++)
        {
            if (!isPointerOn(panelX + arrowX[arrow], panelY + arrowY)) continue;
            if (GameView.isPointerJustRelease) changePage(arrow == 0 ? -1 : 1);
            else pressedArrow = arrow;
        }
    }

    private void handleButtons()
    {
        for (int button = 0; button < buttonX.Length; button++)
        {
            if (!isPointerOn(panelX + buttonX[button], panelY + buttonY)) continue;
            if (GameView.isPointerJustRelease) pressButton(button);
            else pressedButton = button;
        }
    }

    /// <summary>
    /// x and y are the corner of the picture; the touch area runs from 5 pixels before it to 15
    /// behind.
    /// </summary>
    private static bool isPointerOn(int x, int y) => GameView.isPointerHoldIn(x - buttonMargin, y - buttonMargin, buttonSize, buttonSize);

    /// <summary>The description follows the pointer that drags it.</summary>
    private void dragInfo()
    {
        if (!GameView.isPointerMove || !GameView.isPointerHoldIn(infoX, 0, INFO_WIDTH, infoY + infoHeight))
        {
            lastDragY = 0;
            return;
        }
        // 0 means no drag yet, so the first move only notes its place. From 100 to 90 the scroll
        // grows by 10, and setInfoScroll keeps it in range.
        if (lastDragY != 0) setInfoScroll(infoScroll + lastDragY - GameView.pointerY);
        lastDragY = GameView.pointerY;
    }
}
