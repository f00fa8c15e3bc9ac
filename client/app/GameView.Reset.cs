namespace Vorlan;

/// <summary>The way out of the game, back to the front screens.</summary>
public partial class GameView
{
    /// <summary>Leaves the game: drops everything that belongs to it, closes both sessions and shows the given screen. A step that fails doesn't keep the others from running.</summary>
    public static void resetToLoginScreen(Screen screen)
    {
        attempt(SoundManager.getInstance().stopAll);
        attempt(dropWorld);
        attempt(dropOverlays);
        attempt(resetCamera);
        attempt(resetPanels);
        attempt(clearMapLists);
        attempt(closePanels);
        if (Graphics.zoom == 1) attempt(SmallImageCache.clearHook);
        attempt(GameSession.getInstance().close);
        attempt(NetSession.getInstance().close);
        attempt(screen.switchToMe);
    }

    private static void attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception failure)
        {
            DebugLog.failure("Loi tai doResetToLoginScr ", failure);
        }
    }

    private static void dropWorld()
    {
        LoginScreen.waiting = false;
        Char.isLoadingMap = false;
        suspendScreenUpdate = false;
        Controller.getInstance().forgetWaitingMap();
        MapTiles.bgVariant = 0;
        MapTiles.loadedBgVariant = 0;
        Char.clearMyChar();
        GameScreen.clearInstance();
        GameScreen.clearMapObjects();
    }

    private static void dropOverlays()
    {
        InfoDialog.hide();
        GameScreen.mainTicker.clear();
        GameScreen.secondTicker.clear();
        HintPointer.shown = false;
        SpeechBubble.pagedBubble = null;
        Controller.queuePaused = false;
    }

    private static void resetCamera()
    {
        GameScreen.setupCamera();
        GameScreen.cameraX = 100;
    }

    private static void resetPanels()
    {
        panel.currentTab = 0;
        panel.selected = isTouch ? -1 : 0;
        panel.initLayout();
        panel2 = null;
    }

    private static void clearMapLists()
    {
        GameScreen.paintEnabled = true;
        ClanMessage.messages.removeAllElements();
        GameScreen.chars.removeAllElements();
        GameScreen.mobs.removeAllElements();
        GameScreen.npcs.removeAllElements();
        GameScreen.mapItems.removeAllElements();
        MapTiles.backgroundItems.removeAllElements();
        WeatherEffects.effects.removeAllElements();
        MapEffectBase.clearAll();
        EffectRegistry.effects.removeAllElements();
    }

    /// <summary>Closes the menu and the panel, and empties the lists in which the last account would live on.</summary>
    private static void closePanels()
    {
        menu.shown = false;
        panel.flagList.removeAllElements();
        panel.friendList.removeAllElements();
        panel.enemyList.removeAllElements();
        panel.giveItems.removeAllElements();
        panel.receiveItems.removeAllElements();
        panel.worldChatList.removeAllElements();
        while (panel.chatTabs.Count > 1) panel.chatTabs.RemoveAt(panel.chatTabs.Count - 1);
        panel.isShow = false;
        if (panel.popupList != null) panel.popupList.shown = false;
    }
}
