/*
 * Steps a special character through its attacks, its death and its hold on a seized player, then
 * reads its state after set numbers of ticks. The constructor puts it at x 100 facing left,
 * between a target at 250 and one at 50, and registers both in GameScreen.chars. Each tick updates
 * and then paints, so drawing runs in every phase too. Several counts sit right at a change of
 * phase, so a change of speed or phase length breaks them.
 */
namespace Vorlan.Tests.Model;

public class SpecialCharacterTests : MapTest
{
    private const int dash = 0;
    private const int leap = 1;
    private const int pose = 2;
    private const int flight = 3;
    private const int ordinary = -1;

    private readonly SpecialCharacter special;
    private readonly Char[] targets =
    [
        new Char { charId = 5, cx = 250, cy = 72, hp = 100, maxHp = 100 },
        new Char { charId = 6, cx = 50, cy = 72, hp = 100, maxHp = 100 },
    ];

    public SpecialCharacterTests()
    {
        foreach (Char target in targets) GameScreen.chars.addElement(target);
        special = new SpecialCharacter { cx = 100, cy = 72, dir = -1 };
    }

    private void run(int ticks) => run(ticks, () =>
    {
        special.update();
        host.paint(special.paint);
    });

    /// <summary>
    /// After 15 ticks it has turned right but hurt nobody. By tick 27 both have lost their share,
    /// even the target behind it at 50, and it faces left again.
    /// </summary>
    [Fact]
    public void Dash_hits_everybody_when_it_arrives()
    {
        special.attackChars(dash, 250, 72, targets, [10, 20]);
        run(15);
        Assert.Equal((1, 100L), (special.dir, targets[0].hp));
        run(12);
        Assert.Equal((ordinary, -1), (special.mode, special.dir));
        Assert.Equal([90L, 80L], targets.Select(target => target.hp));
    }

    [Fact]
    public void Dash_that_does_not_arrive_hits_from_its_pose()
    {
        // The point is 300 away from x 100, but the offset ends at 270, so the damage has to come
        // from the pose.
        special.attackChars(dash, 400, 72, targets, [10, 20]);
        run(60);
        Assert.Equal((pose, 270, 90L), (special.mode, special.dashOffset, targets[0].hp));
    }

    [Fact]
    public void Leap_lands_on_one_target_after_the_other()
    {
        special.attackChars(leap, 250, 72, targets, [10, 20]);
        run(7);
        Assert.Equal(leap, special.mode);
        run(1);
        Assert.Equal(flight, special.mode);
        run(8);
        Assert.Equal([90L, 100L], targets.Select(target => target.hp));
        // By tick 26 the second target has lost its 20 and the attacker stands on that target's x,
        // 50.
        run(10);
        Assert.Equal([90L, 80L], targets.Select(target => target.hp));
        Assert.Equal((ordinary, 50), (special.mode, special.cx));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_is_killed_in_a_pose_falls(bool isDeadAtOnce)
    {
        special.attackChars(pose, 250, 72, [], []);
        run(5);
        if (isDeadAtOnce) special.startDie(100, 72);
        else special.setPendingDie(100, 72);
        run(60);
        Assert.Equal(Char.STATUS_DEAD, special.actionStatus);
    }

    /// <summary>
    /// Phase 3 is the flight without anybody to fly to, and 9 is none of the modes above. Both must
    /// be over after one tick.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(9)]
    public void Attack_without_targets_or_of_an_unknown_kind_ends(int phase)
    {
        special.attackChars(phase, 250, 72, [], []);
        run(1);
        Assert.Equal(ordinary, special.mode);
    }

    [Fact]
    public void The_seized_stay_with_the_effect_until_the_server_frees_them()
    {
        special.startEffect(5);
        Assert.Same(targets[0], special.seized);
        special.seizeEffect!.position = 30;
        run(20);
        Assert.True(targets[0].isCaptured);
        Assert.InRange(targets[0].cx, 90, 110);
        // The test plays the server here. The two further ticks prove that the effect does not
        // seize the target again.
        targets[0].isCaptured = false;
        run(2);
        Assert.False(targets[0].isCaptured);
    }
}
