namespace Vorlan;

/// <summary>
/// The side panel of the game: tabs over a list of rows. Its type decides what it shows (see GamePanel.Types.cs).
/// The main panel lies on the left; some types open a second one on the right.
/// </summary>
public partial class GamePanel : ActionListener, ChatInputListener
{
    private const int tabBottom = 80;
    private const int bottomBar = 16;
    private const int closeButtonX = 156;
    private const int closeButtonY = 3;
    private const int lockTicks = 20;

    public static int panelWidth = 240;
    public static int graphicsLevel;
    public static Image? imgHand;
    public static Image? imgClose;
    public static Image? imgMoney;
    public static Image? imgGem;
    public static Image? imgLockedGem;
    public static Image? imgUp;
    public static Image? imgDown;
    public static Image? imgStar;
    public static Image? imgStarEmpty;
    public static Image? imgNew;
    public static Image? imgTicket;

    public int type;
    /// <summary>0 for the left panel, 1 for the right one.</summary>
    public int position;
    public int panelX;
    public int panelY;
    public int panelW;
    public int panelH;
    public int slideX;
    public int slideTargetX;
    public int slideRemainder;
    public bool isShow;
    public bool isClosing;
    /// <summary>While above 0 the panel does not close.</summary>
    public int closeLockTicks;
    public bool inputEnabled = true;
    public bool applyOnClose;
    public bool performAfterClose;
    /// <summary>The row whose choice is sent once the panel has slid out.</summary>
    public int chosenRow = -1;
    public Command closeButton;
    public Command selectCommand = new(TextTable.select, 0);
    public Item? currItem;
    public Char? viewedChar;

    public GamePanel()
    {
        closeButton = new Command("", this, PanelAction.close, null) { image = imgClose };
        chatTabs.Add(worldChannel, new ChatTab(worldChannel) { unread = false });
        initLayout();
    }

    public static void loadImages()
    {
        imgHand = GameView.loadImage("/mainImage/myTexture2dbantay.png");
        imgClose = GameView.loadImage("/mainImage/myTexture2dbtX.png");
        imgMoney = GameView.loadImage("/mainImage/myTexture2dimgMoney.png");
        imgGem = GameView.loadImage("/mainImage/myTexture2dimgDiamond.png");
        imgLockedGem = GameView.loadImage("/mainImage/luongkhoa.png");
        imgUp = GameView.loadImage("/mainImage/myTexture2dup.png");
        imgDown = GameView.loadImage("/mainImage/myTexture2ddown.png");
        imgStar = GameView.loadImage("/mainImage/star.png");
        imgStarEmpty = GameView.loadImage("/mainImage/starE.png");
        imgNew = GameView.loadImage("/mainImage/new.png");
        imgTicket = GameView.loadImage("/mainImage/ticket12.png");
        for (int i = 0; i < imgOptionBadges.Length; i++) imgOptionBadges[i] = GameView.loadImage("/mainImage/o_" + i + ".png");
    }

    /// <summary>Forgets which tab was open in each type.</summary>
    public void initLayout()
    {
        lastTabOfType = new int[panelTypes.Length];
        Array.Fill(lastTabOfType, -1);
    }

    /// <summary>Lays out the panel for its type: first the place, then the tabs with the one that was open last.</summary>
    public void initType(int position)
    {
        if (isMainPanel) dropUnfinished();
        applyOnClose = performAfterClose = false;
        this.position = position;
        shopKind = -1;
        panelW = panelWidth;
        panelY = 0;
        panelH = GameView.height;
        rowH = normalRowHeight;
        listY = tabBottom;
        listW = panelW - 4;
        listH = panelH - tabBottom - bottomBar;
        if (position == 0)
        {
            panelX = 0;
            listX = 2;
            slideX = panelW - 4;
            slideTargetX = 0;
        }
        else
        {
            panelX = GameView.width - panelW;
            listX = panelX + 2;
            slideX = -(GameView.width + panelW);
            slideTargetX = panelX;
        }
        layOutTabs();
        questScroll = null;
    }

    public void show()
    {
        closeButton.image = imgClose;
        closeButton.x = panelX + closeButtonX;
        closeButton.y = closeButtonY;
        closeButton.width = Graphics.getImageWidth(imgClose);
        closeButton.height = Graphics.getImageHeight(imgClose);
        closeButton.clickSound = false;
        Char.npcChatBubble = null;
        InfoDialog.hide();
        isShow = true;
        closeLockTicks = lockTicks;
        isClosing = false;
        SoundManager.getInstance().playPanelOpenSound();
        if (isShop()) Char.myChar().savePartsAsPending();
    }

    /// <summary>Closes without sliding out.</summary>
    public void hide()
    {
        if (isLocked()) return;
        cancelTrade();
        closeAtOnce();
    }

    /// <summary>Closes the panel whole, whatever it is doing, and asks nothing of the server: the map or the game it belonged to is over.</summary>
    public void closeAtOnce()
    {
        if (isShow)
        {
            leaveList();
            forgetChoice();
            isShow = isClosing = false;
        }
        afterClose();
    }

    /// <summary>Goes back to the list before this one, or slides out. The panel on the right only belongs to the left one.</summary>
    public void closePanel()
    {
        if (isSecondPanel)
        {
            GameView.panel.closePanel();
            return;
        }
        if (isLocked()) return;
        if (isShow && !isLeaving)
        {
            cancelTrade();
            leaveList();
            const int nobody = -1;
            if (type == rankingType) RequestService.getInstance().sendChallenge(nobody);
            goBack();
        }
        GameView.panel2HasFocus = false;
        afterClose();
    }

    /// <summary>The panel slides out: it takes no input, and is closed only once.</summary>
    private bool isLeaving => isClosing || position == 0 && slideTargetX == listW;

    private bool isLocked()
    {
        if (closeLockTicks <= 0) return false;
        isClosing = false;
        return true;
    }

    private void cancelTrade()
    {
        if (!isShow || type != tradeType || tradeAccepted) return;
        tradeAccepted = true;
        RequestService.getInstance().sendTradeAction(TradeStep.CANCEL);
    }

    private void leaveList()
    {
        dropUnfinished();
        stopCombineScene();
        SoundManager.getInstance().playMenuSound();
        GameScreen.paintEnabled = true;
        MapTiles.loadedPlanet = -1;
        imgMap = null;
        SystemUtils.freeMemory();
    }

    /// <summary>What was begun in a list ends when another one takes its place: clothes tried on, offered items, the menu of a row, a typed text.</summary>
    private void dropUnfinished()
    {
        Char.myChar().applyPendingParts();
        unmarkOfferedItems();
        closeRowMenu();
        closeChatBox();
        popupList?.shown = false;
        selectCountdown = flingSpeed = 0;
        rowButtonMode = false;
    }

    private void goBack()
    {
        switch (applyOnClose ? PanelBack.Close : panelTypes[type].back)
        {
            case PanelBack.MainTabs:
                openMainTabs();
                stopSlide();
                break;
            case PanelBack.MainTabsSliding:
                openMainTabs();
                break;
            case PanelBack.AccountMenu:
                openAccountMenu();
                stopSlide();
                break;
            case PanelBack.BossNames:
                openBossNames();
                break;
            default:
                isClosing = true;
                break;
        }
    }

    private void stopSlide() => slideTargetX = slideX = 0;

    private void afterClose()
    {
        HintPointer.pointAtQuestNpc();
        GameView.panel2 = null;
        GameView.clearAllPointerEvent();
        GameView.clearKeyPressed();
        list.letGo();
        offerRevival();
    }

    /// <summary>A player who died behind the panel gets the death menu now.</summary>
    private static void offerRevival()
    {
        var me = Char.myChar();
        bool isDead = me.hp <= 0 || me.isDead();
        if (!me.reviveOffered || !isDead) return;
        GameScreen.getInstance().center = new Command(TextTable.deathOptions[0], ScreenAction.deathMenu);
    }

    public void update()
    {
        if (chatBox is { shown: true })
        {
            chatBox.update();
            return;
        }
        if (askGoldPrice || askGemPrice)
        {
            waitForPriceInput();
            return;
        }
        questScroll?.updateScroll();
        if (popupList is { shown: true })
        {
            popupList.update();
            return;
        }
        updatePosition();
        if (selectCountdown > 0)
        {
            selectCountdown--;
            if (selectCountdown == 0) selectRow();
        }
        for (int i = 0; i < ClanMessage.messages.size(); i++) ClanMessage.messages.items[i].update();
        if (combineResult != -1) updateCombineEffect();
    }

    private void selectRow()
    {
        if (currentTab < tabSelected.Length) tabSelected[currentTab] = selected;
        panelTypes[type].select?.Invoke(this);
    }

    /// <summary>One step of everything that glides: the panel itself, then its list.</summary>
    public void updatePosition()
    {
        if (closeLockTicks > 0) closeLockTicks--;
        if (!isRowMenuOpen) infoBubble = null;
        swipePage();
        if (slideTargetX != slideX && !isDragging) Scroll.slide(ref slideX, slideTargetX, ref slideRemainder);
        if (Math.Abs(slideTargetX - slideX) < 10) slideX = slideTargetX;
        if (isClosing)
        {
            isClosing = false;
            slideTargetX = listW;
        }
        if (position == 0 && slideTargetX >= listW - 10 && slideX >= listW - 10) finishClose();
        moveList();
    }

    private void finishClose()
    {
        isShow = false;
        bool isSent = applyOnClose;
        Command? command = performAfterClose ? viewCommands.elementAt(chosenRow) : null;
        forgetChoice();
        if (isSent) sendChosenRow();
        command?.performAction();
    }

    private void forgetChoice()
    {
        clearCombineItems();
        applyOnClose = performAfterClose = false;
        viewCommands.removeAllElements();
        viewedChar = null;
    }

    private void sendChosenRow()
    {
        var me = Char.myChar();
        if (me.hp <= 0 || me.actionStatus == Char.STATUS_DEAD) return;
        InfoDialog.showWait();
        if (type == destinationType) RequestService.getInstance().requestMagicTree(chosenRow);
        else if (type == zoneType) RequestService.getInstance().requestChangeZone(chosenRow);
    }

    /// <summary>Takes all items out of the list of those to combine.</summary>
    public void clearCombineItems()
    {
        foreach (Item item in combineItems.items) item.isChosen = false;
        combineItems.removeAllElements();
    }

    public bool isShop() => type == shopType;
}
