namespace Vorlan;

/// <summary>
/// The collection book: the cards of monsters and people, five to a page, over the running game. The lists are static,
/// so that the cards stay when the book is closed.
/// </summary>
public partial class RadarScreen : Screen
{
    public const int INFO_WIDTH = 120;
    public const int INFO_HEIGHT = 80;
    private const int slotCount = 5;
    private const int middleSlot = 2;
    private const int noCard = -1;
    private const int infoLineHeight = 12;

    public const int LIST_BUTTON = 0;
    public const int USE_BUTTON = 1;
    public const int CLOSE_BUTTON = 2;

    public static ref RadarScreen? instance => ref LoginState.now.collection;

    public static ref ObjectList<CollectionCard> allCards => ref LoginState.now.allCards;

    /// <summary>The cards in use.</summary>
    public static ref ObjectList<CollectionCard> activeCards => ref LoginState.now.activeCards;

    /// <summary>The player pages through all cards, not only through those in use.</summary>
    public static ref bool showAll => ref LoginState.now.showAllCards;
    public static ref int ownedCount => ref LoginState.now.ownedCards;
    public static ref int totalCount => ref LoginState.now.totalCards;

    /// <summary>Ids of the five cards on the page.</summary>
    public readonly int[] pageIds = [noCard, noCard, noCard, noCard, noCard];
    public int page { get; private set; } = 1;

    /// <summary>Counted with each list; before the first one comes there is a next page.</summary>
    private int pageCount = 2;

    /// <summary>The raised slot, and its card.</summary>
    public int selected { get; private set; }
    public CollectionCard? selectedCard { get; private set; }
    private int bounce;

    /// <summary>The description opens like a blind when another card is chosen.</summary>
    private int infoHeight;
    private int infoScroll;
    private int progressWidth;
    private int amountBarHeight;

    public static RadarScreen getInstance() => instance ??= new RadarScreen();

    private static ObjectList<CollectionCard> currentList => showAll ? allCards : activeCards;

    private static int countPages() => (currentList.size() + slotCount - 1) / slotCount;

    public void setCards(ObjectList<CollectionCard> cards, int owned, int total)
    {
        allCards = cards;
        setCounts(owned, total);
        selected = middleSlot;
        page = 1;
        showAll = true;
        rebuildActiveList();
        fillPage();
    }

    public void setCounts(int owned, int total)
    {
        ownedCount = owned;
        totalCount = total;
    }

    public void rebuildActiveList()
    {
        activeCards = new ObjectList<CollectionCard>();
        foreach (CollectionCard card in allCards.items)
        {
            if (card.used == 1) activeCards.addElement(card);
        }
        pageCount = countPages();
    }

    /// <summary>Changes between all cards and those in use.</summary>
    public void toggleList()
    {
        showAll = !showAll;
        selected = 0;
        page = 1;
        pageCount = countPages();
        fillPage();
    }

    public void fillPage()
    {
        int first = (page - 1) * slotCount;
        for (int slot = 0; slot < slotCount; slot++) pageIds[slot] = currentList.elementAt(first + slot)?.id ?? noCard;
        reopenInfo();
        SoundManager.getInstance().playRadarSound();
    }

    private void reopenInfo()
    {
        infoScroll = 0;
        infoHeight = 0;
    }

    /// <summary>Turns to the next (1) or the previous page (-1), if there is one.</summary>
    public void changePage(int step)
    {
        pageCount = countPages();
        int target = page + step;
        if (target < 1 || target > pageCount) return;
        page = target;
        fillPage();
    }

    /// <summary>Moves to the slot at the right (1) or left (-1), also over the edge of a page.</summary>
    public void moveSelection(int step)
    {
        int target = selected + step;
        if (target is >= 0 and < slotCount)
        {
            selected = target;
            reopenInfo();
        }
        else if (target < 0 ? page > 1 : page < pageCount)
        {
            selected = target < 0 ? slotCount - 1 : 0;
            changePage(step);
        }
    }

    /// <summary>Moves the description by a line, down (1) or up (-1).</summary>
    public void scrollInfo(int direction) => setInfoScroll(infoScroll + infoLineHeight * direction);

    private void setInfoScroll(int scroll) => infoScroll = Math.Clamp(scroll, 0, selectedCard?.infoBubble.maxScroll ?? 0);

    public void pressButton(int button)
    {
        switch (button)
        {
            case LIST_BUTTON:
                toggleList();
                break;
            case USE_BUTTON when selectedCard != null:
                RequestService.getInstance().requestRadarEntry(CollectionStep.USE_CARD, selectedCard.id);
                break;
            case CLOSE_BUTTON:
                GameScreen.getInstance().switchToMe();
                break;
        }
        SoundManager.getInstance().playRadarSound2();
    }

    public override void switchToMe()
    {
        base.switchToMe();
        GameScreen.hudHidden = true;
    }

    public override void onLeave() => GameScreen.hudHidden = false;

    public override void update()
    {
        try
        {
            infoHeight = Math.Min(infoHeight + 4, INFO_HEIGHT);
            selectedCard = findCard(selected);
            for (int slot = 0; slot < slotCount; slot++) findCard(slot)?.update();
            GameScreen.getInstance().update();
            if (GameView.gameTick % 10 > 5) bounce = 0;
            else if (GameView.gameTick % 2 == 0) bounce--;
            if (selectedCard != null) measureBars(selectedCard);
        }
        catch (Exception failure)
        {
            DebugLog.failure("-upd-radaScr-null: ", failure);
        }
    }

    private CollectionCard? findCard(int slot) => CollectionCard.findById(currentList, pageIds[slot]);

    private void measureBars(CollectionCard card)
    {
        amountBarHeight = card.amount * 100 / card.maxAmount * Graphics.getImageHeight(imgAmountFill) / 100;
        if (totalCount > 0) progressWidth = ownedCount * 100 / totalCount * Graphics.getImageWidth(imgProgressFill) / 100;
    }
}
