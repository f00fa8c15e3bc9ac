/*
 * Gives the base class one boss kind's pictures, size and attacks; moveToX starts a walk that
 * updateWalk carries on until walk makes the boss stand.
 */
namespace Vorlan;

/// <summary>The boss of template 71: it walks, and attacks from near or on the spot.</summary>
public class BigMob71 : PackagedBoss
{
    private const int dataId = 108;
    private const int walkSpeed = 2;

    /// <summary>
    /// stepFrame takes one entry per call, so a frame listed three times stays for three calls.
    /// </summary>
    private static readonly int[] moveFrames = [0, 0, 0, 2, 2, 2, 3, 3, 3, 4, 4, 4];
    private static readonly Attack rush = new([0, 0, 0, 4, 4, 4, 5, 5, 5, 6, 6, 6], 8, followsX: true, followsY: true);
    private static readonly Attack stamp = new([0, 0, 0, 7, 7, 7, 8, 8, 8, 9, 9, 9, 10, 10, 10, 11, 11], 8);

    private static EffectData? data;

    public BigMob71(int index, int x, int y, int templateId, long hp, long maxHp)
        : base(index, x, y, templateId, hp, maxHp)
    {
        loadBossData();
    }

    /// <summary>Pictures of its own, the same for all of them.</summary>
    public override EffectData? bossData => data;

    /// <summary>
    /// Each new boss loads again and replaces the shared data, as takeSize must run for every
    /// instance.
    /// </summary>
    public void loadBossData() => data = loadBossData(dataId);

    public override int getY() => y - 40;

    public override int getWidth() => 40;

    public override int getHeight() => 40;

    /// <summary>
    /// Leaves destY alone; walk puts y there on its first step.
    /// </summary>
    public void moveToX(int x)
    {
        status = STATUS_MOVE;
        destX = x;
    }

    protected override Attack? findAttack(int kind) => kind switch
    {
        3 => rush,
        4 => stamp,
        _ => null,
    };

    /// <summary>
    /// From 5 pixels away, two calls arrive: 3 remain, then 1, which walk closes at once.
    /// </summary>
    protected override void updateWalk()
    {
        stepFrame(moveFrames);
        walk(walkSpeed);
    }

    protected override void raiseDust() => raiseDust(20, 20, 0);
}
