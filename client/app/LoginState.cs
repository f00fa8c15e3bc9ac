namespace Vorlan;

/// <summary>
/// All that belongs to one login: the own character, what the server has told about it, and the screens and notices that
/// show it. Leaving the game puts a new one in its place, so that nothing of it can reach the next account. Each field is
/// described where it is used, under the name of its forwarding property.
/// </summary>
public sealed class LoginState
{
    private static int count;

    public static LoginState now = new();

    /// <summary>Tells this login from those before it, for things that outlive it.</summary>
    public readonly int number = ++count;

    // The own character and its disciple.
    public Char? me;
    public Char? pet;
    public short[] avatarHeadIds = [];
    public short[] avatarImageIds = [];
    public bool focusLocked;
    public bool isChangingMap;
    public bool isLoadingMap;
    public Skill?[] keySkills = new Skill?[GameScreen.slotCount];
    public Skill?[] onScreenSkills = new Skill?[GameScreen.slotCount];
    public int beanCount;
    public int moveRequestCount;

    // What the server has told.
    public readonly ObjectList<ItemTimer> itemTimers = new();
    public readonly ObjectList<ItemTimer> timers = new();
    public readonly ObjectList<FlagImage> flagColors = new();
    public readonly ObjectList<ClanMessage> clanMessages = new();
    public ObjectList<NotificationRecord> notices = new();
    public ObjectList<CollectionCard> allCards = new();
    public ObjectList<CollectionCard> activeCards = new();
    public int ownedCards;
    public int totalCards;
    public int[] questTargetNpcs = [];
    public int[] questTargetMaps = [];
    public BattlefieldInfo? battlefieldInfo;
    public int dragonMapId;
    public int dragonZoneId;
    public string? abilityText;
    public short abilityIcon;
    public sbyte nameIconFlag;
    public long serverTimeOffset;
    public bool autoFight;
    public bool autoFightEnabled;
    public bool showDeleteAccount;
    public bool zoneChangeAsked;

    // The screens of the game.
    public GameScreen? gameScreen;
    public AccountInfoScreen? accountScreen;
    public InputFormScreen? inputForm;
    public TwoFieldFormScreen? cardForm;
    public RaceScreen? race;
    public RadarScreen? collection;
    public TravelScreen? travel;
    public GamePanel? panel2;
    public bool panel2HasFocus;
    public bool isCreatingCharacter;
    public bool raceRunsByItself;
    public bool showAllCards = true;
    public bool tradeAccepted;
    public string shopTopText = "";

    // What the game screen shows.
    public readonly ObjectList<(string text, bool isImportant)> noticeQueue = new();
    public readonly PlayerInfoTicker mainTicker = new();
    public readonly PlayerInfoTicker secondTicker = new();
    public bool paintEnabled = true;
    public bool hudHidden;
    public bool showSkillBar;
    public int tutorialHudState;
    public int inputUnlockTicks;
    public bool clanMessageMark;
    public bool beanLabelShown = true;
    public long rollSecondMark;
    public int rollSeconds;

    // Speech and hints.
    public SpeechBubble? npcChatBubble;
    public SpeechBubble? pagedBubble;
    public SpeechBubble? scrollBubble;
    public Scroll? bubbleScroller;
    public string? pendingText;
    public Npc? pendingNpc;
    public bool bubbleHidesTicker;
    public int bubbleInputLock;
    public bool hintShown;
    public bool hintPressing;
    public int hintBounceTicks;
    public bool visitedTask2;
    public bool visitedTask3;
    public bool doneTask2;
}
