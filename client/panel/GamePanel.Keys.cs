/*
 * Handles one pass of keys and pointer for the panel. updateKey tries the layers in turn: wait
 * notice, popup, close button, chat title, right soft key, then the tabs and the handler of the
 * open type. A layer that takes the input usually returns, so the order of the checks decides who
 * wins. Key presses still left are cleared at the end of a full pass.
 */
namespace Vorlan;

public partial class GamePanel
{
    private const int fireDelay = 2;

    /// <summary>Keys and pointer of the whole panel; each part that takes the input ends the pass.</summary>
    public void updateKey()
    {
        if (chatBox is { shown: true } || !GameView.panel.inputEnabled) return;
        if (InfoDialog.shown)
        {
            leaveWait();
            return;
        }
        if (popupList is { shown: true })
        {
            popupList.updateKey();
            return;
        }
        if (isLeaving || !isShow) return;
        if (closeButton.isPointerPressInside())
        {
            closeButton.performAction();
            return;
        }
        if (type is worldChatType or privateChatType && isTitleTapped())
        {
            openChatOfTitle();
            return;
        }
        if (GameKey.take(GameKey.RIGHT_SOFT))
        {
            if (type != mapType)
            {
                closePanel();
                return;
            }
            // Leaving the map doesn't end the pass: type is mainType from here on, so the main
            // tabs get the rest of the input.
            openMainTabs();
            stopSlide();
        }
        // The single | takes both keys even when the first was pressed, so neither is left for a
        // later handler.
        if (GameKey.take(GameKey.LEFT_SOFT) | GameKey.take(GameKey.fire)) fire();
        if (isTapOutside())
        {
            closePanel();
            return;
        }
        updateTabKeys();
        panelTypes[type].updateKeys?.Invoke(this);
        // The cursor of the planet map moves as long as a key is held.
        if (type != mapType) GameView.clearKeyHold();
        Array.Clear(GameView.keyPressed);
    }

    /// <summary>While the player waits for an answer only closing works: the answer may never come.</summary>
    private void leaveWait()
    {
        if (isLeaving || !isShow || !closeButton.isPointerPressInside() && !GameKey.take(GameKey.RIGHT_SOFT)) return;
        InfoDialog.hide();
        GameView.panel.closePanel();
    }

    private void fire()
    {
        // An action below 1 isn't performed; a countdown starts instead, which openTab and
        // refreshOpenList cancel by setting it to 0.
        if (selectCommand.action < 1) selectCountdown = fireDelay;
        else perform(selectCommand.action, selectCommand.param);
    }

    private bool isTitleTapped() =>
        GameView.isPointerClick && GameView.isPointerJustRelease && GameView.isPointerClickIn(panelX + 1, 50, panelW - 2, 28);

    private void openChatOfTitle()
    {
        if (type == worldChatType)
        {
            GameView.endDialog();
            openInput(PanelInput.WorldChat, TextTable.worldChatCost, TextTable.chat, TextField.ANY);
        }
        else
        {
            openPrivateChatInput(chatPartner, findPartnerId());
        }
    }

    private bool isTapOutside() =>
        isMainPanel && GameView.panel2 == null && GameView.isPointerJustRelease && !isDragging
        && !GameView.isPointerClickIn(panelX, panelY, panelW, panelH);
}
