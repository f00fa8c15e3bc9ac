namespace Vorlan;

/// <summary>A monster of the current map. Its place in <see cref="GameScreen.mobs"/> is its id.</summary>
public partial class Mob : MapObject
{
    // How a kind of monster moves.
    public const sbyte TYPE_STILL = 0;
    public const sbyte TYPE_WALK_1 = 1;
    public const sbyte TYPE_WALK_2 = 2;
    public const sbyte TYPE_WALK_3 = 3;

    /// <summary>Flies up and down around its spawn point.</summary>
    public const sbyte TYPE_FLY = 4;

    /// <summary>Flies, lands on the ground and rests.</summary>
    public const sbyte TYPE_FLY_LAND = 5;

    // What a monster is doing.
    public const sbyte STATUS_GONE = 0;
    public const sbyte STATUS_DEAD = 1;
    public const sbyte STATUS_STAND = 2;
    public const sbyte STATUS_ATTACK = 3;
    public const sbyte STATUS_REST = 4;
    public const sbyte STATUS_MOVE = 5;

    /// <summary>Falls down to its spawn point.</summary>
    public const sbyte STATUS_DROP_IN = 6;

    public const sbyte STATUS_HURT = 7;

    /// <summary>The boss that brings its own pictures.</summary>
    public const int EFFECT_DATA_TEMPLATE = 70;

    private const int stepBackRange = 29;
    private const int stepBack = 10;
    private const int standTicksAfterStop = 50;

    private static Image? hpSmallImage;

    /// <summary>All kinds of monsters by id.</summary>
    public static MobTemplate[] templates = [];

    /// <summary>Identity in the map: the place in the list, or for a summoned monster its owner's id.</summary>
    public int mobId;

    public int templateId;

    /// <summary>Above 0: a strengthened monster with an aura.</summary>
    public sbyte superLevel;

    public bool isBig;

    /// <summary>Made by a message and not by the map; it leaves the list when it has died.</summary>
    public bool isTemporary;

    /// <summary>Which aura a strengthened monster shows, 0 to 2.</summary>
    public int auraKind;

    // Marks that the map gives a monster; death takes them away.

    /// <summary>Plays its stand frames instead of moving.</summary>
    public bool flagRooted;

    /// <summary>Doesn't move at all.</summary>
    public bool flagFrozen;

    /// <summary>Plays its stand frames instead of moving.</summary>
    public bool flagRooted2;

    /// <summary>Where its feet are, in map pixels.</summary>
    public int x;

    public int y;

    /// <summary>1 right, -1 left.</summary>
    public int dir = 1;

    /// <summary>1 down, -1 up; for those that fly.</summary>
    public int dirY = 1;

    /// <summary>The centre of its patrol, and where it returns after an attack.</summary>
    public int spawnX;

    public int spawnY;

    /// <summary>Size, taken from the pictures of its kind.</summary>
    public int w;

    public int h;

    /// <summary>Raises or lowers the body when it is painted.</summary>
    public int bodyOffsetY;

    public long hp;
    public long maxHp;

    public bool isKilled;

    /// <summary>The death fall has ended.</summary>
    public bool deathDone;

    /// <summary>Milliseconds.</summary>
    public long deathTime;

    /// <summary>The add-on's training couldn't reach it and leaves it alone until then.</summary>
    public long leftUntil;

    public int hpPercent = 100;
    public int hpBarColor = 0x808080;
    public Image? hpBarImage;

    /// <summary>One of the STATUS_ constants.</summary>
    public int status;

    // Each status keeps something else in these three; the names below say what.
    public int counterA;
    public int counterB;
    public int counterC;

    /// <summary>Standing and resting: ticks.</summary>
    public ref int idleTicks => ref counterA;

    /// <summary>Attacking: on the way back.</summary>
    public bool isReturning
    {
        get => counterA == 1;
        set => counterA = value ? 1 : 0;
    }

    public ref int attackTicks => ref counterB;

    /// <summary>Attacking: it throws something instead of coming near.</summary>
    public bool attacksFromAfar
    {
        get => counterC == 1;
        set => counterC = value ? 1 : 0;
    }

    /// <summary>Dying and dropping in: the speed down.</summary>
    public ref int fallSpeed => ref counterA;

    /// <summary>Dying: the speed to the right.</summary>
    public ref int slideSpeed => ref counterB;

    /// <summary>Dying: ticks that it still blinks.</summary>
    public ref int blinkTicks => ref counterC;

    /// <summary>Ticks that it keeps standing.</summary>
    public int standTicks;

    public int injureTicks;

    /// <summary>Who hit it last.</summary>
    public Char? injuredBy;

    /// <summary>Place in the frame sequence that plays, and the frame shown.</summary>
    public int frameStep;

    public int frame;

    // Whom it attacks: one of the two.
    public Char? targetChar;
    public Mob? targetMob;

    /// <summary>What the attack takes from a character.</summary>
    public long attackDamage;

    public long attackMpDamage;

    /// <summary>The damage of the attack hasn't been applied yet.</summary>
    public bool hitPending = true;

    public bool isStunned;
    public int stunSeconds;

    /// <summary>Milliseconds.</summary>
    public long stunLastTime;

    /// <summary>32 while a character holds it with a skill, else 0.</summary>
    public int boundSkillId;

    public bool hasEffect40;
    public bool hasEffect41;

    /// <summary>It shows as a small image instead of its body.</summary>
    public bool isHeld;

    public short heldIconId;

    /// <summary>The hint pointer stands over it.</summary>
    public bool hintMark;

    public bool hasShadow = true;
    public int shadowX;
    public int shadowY;

    public Motion motion;

    /// <summary>A monster without a place, for bosses and for pictures of monsters.</summary>
    public Mob()
    {
    }

    public Mob(int mobId, bool flagRooted, bool flagFrozen, bool flagRooted2, int templateId, long hp, long maxHp, int pointX, int pointY, int status, int superLevel)
    {
        this.mobId = mobId;
        this.flagRooted = flagRooted;
        this.flagFrozen = flagFrozen;
        this.flagRooted2 = flagRooted2;
        this.templateId = templateId;
        this.superLevel = (sbyte)superLevel;
        this.status = status;
        x = spawnX = shadowX = pointX;
        y = spawnY = shadowY = pointY;
        this.hp = hp;
        this.maxHp = maxHp;
        updateHpPercent();
        chooseFrames();
        registerTemplate();
        if (templateId == EFFECT_DATA_TEMPLATE) return;
        releaseDataIfMany();
        loadData();
    }

    /// <summary>Ten steps of a small gauge, the fullest on top; its first one also marks what is in focus.</summary>
    public static Image? imgHpSmall => hpSmallImage ??= GameView.loadImage("/mainImage/myTexture2dmobHP.png");

    public virtual int getX() => x;

    public virtual int getY() => y;

    public virtual int getWidth() => w;

    public virtual int getHeight() => h;

    public virtual bool isInvisible() => status is STATUS_GONE or STATUS_DEAD;

    public virtual void stopMoving()
    {
        if (status != STATUS_MOVE) return;
        status = STATUS_STAND;
        counterA = counterB = counterC = 0;
        standTicks = standTicksAfterStop;
    }

    public bool isSuperMob() => isBig || superLevel > 0;

    public void attackChar(Char c)
    {
        targetChar = c;
        targetMob = null;
        startAttack(c.cx, c.cy);
    }

    public void attackMob(Mob m)
    {
        targetMob = m;
        targetChar = null;
        startAttack(m.x, m.y);
    }

    private void startAttack(int targetX, int targetY)
    {
        status = STATUS_ATTACK;
        hitPending = true;
        isReturning = false;
        attackTicks = frameStep = 0;
        dir = x < targetX ? 1 : -1;
        bool isNear = Math.Abs(targetX - x) < 2 * w && Math.Abs(targetY - y) < 2 * h;
        attacksFromAfar = !isNear;
        if (isNear && canLeavePlace) x = targetX - dir * w;
    }

    /// <summary>Shows that it was hit; the one who did it then enters himself in <see cref="injuredBy"/>.</summary>
    public virtual void setInjure()
    {
        if (hp <= 0 || status == STATUS_ATTACK) return;
        status = STATUS_HURT;
        injureTicks = 4;
        if (getTemplate() is { type: not TYPE_STILL } && Math.Abs(x - spawnX) <= stepBackRange) x -= dir * stepBack;
    }

    public void startDie()
    {
        isKilled = true;
        hp = 0;
        startDeathFall(-3, -dir);
    }

    private void startDeathFall(int speedY, int speedX)
    {
        status = STATUS_DEAD;
        fallSpeed = speedY;
        slideSpeed = speedX;
        blinkTicks = 0;
        deathTime = SystemUtils.currentTimeMillis();
    }

    public void updateHpPercent()
    {
        hpPercent = (int)(hp * 100 / Math.Max(maxHp, 1));
        (hpBarColor, hpBarImage) = hpPercent switch
        {
            < 30 => (0xEC1C24, GameScreen.imgHpRed),
            < 60 => (0xFF8000, GameScreen.imgHpOrange),
            _ => (0xB6FD36, GameScreen.imgHpGreen),
        };
    }

    /// <summary>Shows a small image instead of the body.</summary>
    public void setHold(int iconId)
    {
        heldIconId = (short)iconId;
        isHeld = true;
    }

    public void clearHold() => isHeld = false;

    /// <summary>Ends a character's hold.</summary>
    public void clearFlagOnce() => boundSkillId = 0;

    /// <summary>The boss at this place of the map's list, or null.</summary>
    public static BigMob? getBigMobAt(int index) => GameScreen.mobs.elementAt(index) as BigMob;

    public static EffectDataMob? findEffectDataMob() => findFirst<EffectDataMob>();

    public static BigMob71? findBigMob71() => findFirst<BigMob71>();

    public static BigMob72? findBigMob72() => findFirst<BigMob72>();

    private static T? findFirst<T>() where T : Mob
    {
        for (int i = 0; i < GameScreen.mobs.size(); i++)
        {
            if (GameScreen.mobs.elementAt(i) is T boss) return boss;
        }
        return null;
    }

    public bool isSpecialBigMob() => this is BossMob;
}
