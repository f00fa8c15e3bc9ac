namespace Vorlan;

/// <summary>The boss of template 72: it stays where it is between its attacks, one of which is thrown.</summary>
public class BigMob72 : PackagedBoss
{
    private const int dataId = 109;

    private static readonly Attack rush = new([0, 0, 0, 7, 7, 7, 8, 8, 8, 9, 9, 9], 8, followsX: true, followsY: true);
    private static readonly Attack shot = new([0, 0, 0, 10, 10, 10, 11, 11, 11, 12, 12, 12], 8, isThrown: true);
    private static readonly Attack leap = new([4, 4, 4, 5, 5, 5, 6, 6, 6, 6, 6, 6, 3, 3, 3, 2, 2, 2, 1, 1, 1], 12, followsX: true);

    private static EffectData? data;

    public BigMob72(int index, int x, int y, int templateId, long hp, long maxHp)
        : base(index, x, y, templateId, hp, maxHp)
    {
        loadBossData();
    }

    /// <summary>Pictures of its own, the same for all of them.</summary>
    public override EffectData? bossData => data;

    public void loadBossData() => data = loadBossData(dataId);

    public override int getY() => y - 50;

    public override int getWidth() => 50;

    public override int getHeight() => 40;

    protected override Attack? findAttack(int kind) => kind switch
    {
        0 => rush,
        1 => shot,
        2 => leap,
        _ => null,
    };

    protected override void raiseDust() => raiseDust(25, 30, -10);
}
