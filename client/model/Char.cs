namespace Vorlan;

/// <summary>
/// Everybody who lives on a map: the own character, its disciple, other players and, derived from it, NPCs.
/// Server messages fill the fields, <see cref="update"/> moves the character by one tick, <see cref="paint"/> draws it.
/// </summary>
public partial class Char : MapObject
{
    // Values of actionStatus.
    public const int STATUS_STAND = 1;
    public const int STATUS_RUN = 2;
    public const int STATUS_JUMP = 3;
    public const int STATUS_FALL = 4;

    /// <summary>Thrown back by the deadly hit, on the way to the place of death.</summary>
    public const int STATUS_DEADFALL = 5;

    /// <summary>At rest after a landing or a hit, or waiting for the next position from the server.</summary>
    public const int STATUS_LANDED = 6;

    public const int STATUS_ATTACK = 7;
    public const int STATUS_INJURE = 8;

    /// <summary>Somersault.</summary>
    public const int STATUS_9 = 9;

    public const int STATUS_FLY = 10;

    /// <summary>Sliding until friction ends it.</summary>
    public const int STATUS_12 = 12;

    public const int STATUS_13 = 13;
    public const int STATUS_DEAD = 14;
    public const int STATUS_HIDDEN = 15;

    /// <summary>Gliding to a position that the server has set.</summary>
    public const int STATUS_16 = 16;

    /// <summary>Of <see cref="duelTargetId"/> and <see cref="killTargetId"/>.</summary>
    public const int NOBODY = -9999;

    public static ref Char? myCharInstance => ref LoginState.now.me;
    public static ref Char? myPetInstance => ref LoginState.now.pet;

    /// <summary>What the NPC says whom the player talks to.</summary>
    public static ref SpeechBubble? npcChatBubble => ref LoginState.now.npcChatBubble;

    /// <summary>Timers of the own character's items and buffs.</summary>
    public static ObjectList<ItemTimer> itemTimers => LoginState.now.itemTimers;

    /// <summary>The next map was asked for and hasn't arrived.</summary>
    public static ref bool isChangingMap => ref LoginState.now.isChangingMap;

    /// <summary>Keys do nothing: a talk or something else is under way.</summary>
    public static bool isInputLocked => SpeechBubble.isTalking || isCarriedAlong;

    /// <summary>A fusion, a way to another map or the deadly blow is under way.</summary>
    public static bool isCarriedAlong =>
        isChangingMap || myCharInstance is { } me && (me.isFusing || me.dieAfterHit || me.isRisingFromBottom || me.hasLockingEffect());

    public static ref bool isLoadingMap => ref LoginState.now.isLoadingMap;

    /// <summary>What ends with the map.</summary>
    public MapStay onMap = new();

    public int charId;
    public string name = "";

    /// <summary>0 to 2.</summary>
    public int race;

    public SkillClassRecord? charClass;
    public bool isMe;
    public int taskId;
    public QuestTask? currentTask;

    /// <summary>Place in the ranking, shown as "Top" and the number.</summary>
    public int topRank;

    public readonly List<int> badgeIds = new();
    public bool hasBadgeZero;

    /// <summary>One of <see cref="FightMode"/>.</summary>
    public sbyte pkMode;

    /// <summary>0 none, 8 against every other flag.</summary>
    public sbyte teamFlag;

    public int flagImageId;

    /// <summary>Id of the player who has agreed to a duel.</summary>
    public int duelTargetId = NOBODY;

    /// <summary>Id of the player whom this character has sworn to kill.</summary>
    public int killTargetId = NOBODY;

    public int clanId;
    public ClanRecord? clan;

    /// <summary>0 leader, 1 deputy, 2 member.</summary>
    public sbyte clanRole;

    /// <summary>The name came with a "$" in front.</summary>
    public bool isDollarNamed;

    /// <summary>The name came with a "#" in front.</summary>
    public bool isHashNamed;

    /// <summary>Map position of the feet, in pixels.</summary>
    public int cx = 24;

    public int cy = 24;

    /// <summary>Pixels a tick; upwards is negative.</summary>
    public int vx;

    public int vy;

    /// <summary>1 looks right, -1 left.</summary>
    public int dir = 1;

    public int speed = 4;

    /// <summary>Extra speed from the player's input.</summary>
    public int pushSpeed;

    public int actionStatus = STATUS_LANDED;
    public ref int statusTicks => ref onMap.statusTicks;

    /// <summary>Row of <see cref="FRAME_TABLE"/>.</summary>
    public int frame;

    /// <summary>Goal of a dying fall or a glide.</summary>
    public int destX;

    public int destY;

    // The same two numbers in other states.

    /// <summary>In the air: wing beats of the own character, ticks of its drifting in a fall, slow ticks of another's flight.</summary>
    public ref int airSteps => ref destX;

    /// <summary>Another character at rest: ticks that it has waited for its next position.</summary>
    public ref int waitTicks => ref destY;

    /// <summary>The ground under the feet, where the shadow falls.</summary>
    public int groundX;

    public int groundY;
    public bool trackGround = true;

    public Motion motion;

    public int height = 32;

    /// <summary>Distance from the feet to the sides, for walls.</summary>
    public int halfWidth = 11;

    /// <summary>Height above the feet at which walls stop a runner.</summary>
    public int headHeight = 16;

    /// <summary>Top of the head in the frame painted last.</summary>
    public int headTopY = 32;

    public bool isInvisible;
    public bool isHidden;

    /// <summary>Seized by a special character: led by it and not painted.</summary>
    public ref bool isCaptured => ref onMap.isCaptured;

    /// <summary>Sits in an arriving or leaving ship.</summary>
    public ref bool isTeleporting => ref onMap.isTeleporting;

    /// <summary>Another character that leaves by ship.</summary>
    public ref bool leavingInShip => ref onMap.leavingInShip;

    /// <summary>Another character's name is left out where it would cover somebody.</summary>
    public bool nameVisible = true;

    public bool cameraFollows;

    /// <summary>The own character.</summary>
    public static Char myChar() => myCharInstance ??= new Char { isMe = true, cameraFollows = true };

    /// <summary>The own character's disciple.</summary>
    public static Char myPet() => myPetInstance ??= new Char();

    public virtual int getX() => cx;

    public virtual int getY() => cy;

    public virtual int getWidth() => 24;

    public virtual int getHeight() => 32;

    public virtual void stopMoving()
    {
    }

    bool MapObject.isInvisible() => false;

    public bool isPkModeFight() => pkMode is FightMode.DUEL or FightMode.PRACTICE;

    /// <summary>On these maps nobody can be a kill target.</summary>
    public bool isKillProtectedMap() => MapTiles.mapId is 1 or 10 or 17 or 22 or 27 or 32 or 38 or 43 or 48 or 72;

    public bool isMapGroup85To91() => MapTiles.mapId is >= 85 and <= 91;

    public bool isOutsideViewX() => cx < GameScreen.cameraX || cx > GameScreen.cameraX + GameScreen.viewWidth;

    /// <summary>In view, and not on the way between two places or two shapes.</summary>
    public bool isPaintable() =>
        cy >= GameScreen.cameraY && cy <= GameScreen.cameraY + GameScreen.viewHeight + 30
        && !isOutsideViewX() && !hasPendingPosition && !isFusing;

    /// <summary>True when c is shown in the camera's view.</summary>
    public static bool isVisibleOnScreen(Char c) =>
        c.actionStatus != STATUS_HIDDEN && !c.isInvisible
        && c.cx >= GameScreen.cameraX && c.cx <= GameScreen.cameraX + GameView.width
        && c.cy >= GameScreen.cameraY + 10 && c.cy <= GameScreen.cameraY + GameScreen.viewHeight;

    /// <summary>Lies on the ground or falls there.</summary>
    public bool isDead() => actionStatus is STATUS_DEAD or STATUS_DEADFALL;

    private static bool hasGround(int x, int y) => MapTiles.isTileType(x, y, TileFlag.GROUND);

    private bool isOnGround() => hasGround(cx, cy);
}
