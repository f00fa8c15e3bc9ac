namespace Vorlan;

/// <summary>
/// What of a character belongs to the map it is on: targets, blows, charges and holds, the ship it sits in. The own
/// character gets a new one on each map. Each field is described in <see cref="Char"/>, under the same name.
/// </summary>
public sealed class MapStay
{
    public int flyStartY;
    public int hoverTicks;
    public bool isCaptured;
    public bool isTeleporting;
    public bool leavingInShip;
    public int statusTicks;
    public bool dieAfterHit;
    public Char? pendingHitBy;
    public long pendingDamage;
    public short pendingDieX;
    public short pendingDieY;
    public int boundSkillId;
    public bool hasTarget;
    public Char? targetChar;
    public Mob? targetMob;
    public bool appearPending;
    public Mob? mobFocus;
    public Char? charFocus;
    public Npc? npcFocus;
    public ItemMap? itemFocus;
    public readonly ObjectList<MapObject> focusCandidates = new();
    public int focusPruneTicks;
    public MovePoint? moveTarget;
    public Command? taskCommand;
    public readonly ObjectList<MovePoint> moveQueue = new();
    public bool hasPendingPosition;
    public short pendingPositionX;
    public short pendingPositionY;
    public sbyte pendingPositionKind;
    public int skillFrame;
    public EffectFrames? skillEffect1;
    public EffectFrames? skillEffect2;
    public EffectFrames? skillEffect3;
    public bool isSkillFrameNew;
    public SkillAnimation? dartAnimation;
    public short[]? skillFrames;
    public bool isChargingA;
    public bool isChargingB;
    public bool chargeReleased;
    public bool isSkillHeld;
    public long chargeStartTime;
    public int chargeTicks;
    public int chargeCounter;
    public int heldTicks;
    public SkillAnimation? skillPaint;
    public SkillAnimation? skillPaintInfo;
    public TargetRecord?[]? skillTargets;
    public Mob[]? pendingHitMobs;
    public Char[]? pendingHitChars;
    public CharProjectile? projectile;
    public ProjectileEffect? projectileEffect;
    public bool attackSent;
    public long leapTime;
    public bool isCastingSpecial;
    public bool isRisingFromBottom;
    public bool cameExhausted;
}
