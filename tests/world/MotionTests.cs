/*
 * Checks how positions are smoothed between ticks. Motion.tickShare says how much of the tick has
 * passed, GameScreen.beginFrame moves camera and figures to where they are shown then, and
 * endFrame puts the real positions back. So shown positions must be read between these two calls.
 */
namespace Vorlan.Tests.World;

/// <summary>Two frames are painted in each tick; none of them repeats the one before.</summary>
public class MotionTests
{
    [Fact]
    public void A_runner_moves_evenly_in_all_frames()
    {
        using var world = new TestWorld();
        world.me.moveTarget = new MovePoint(1150, TestWorld.groundY, 0, 0);
        world.tick(20);
        var ground = new List<int>();
        var figure = new List<int>();
        for (int tick = 0; tick < 25; tick++)
        {
            world.tick();
            int x = world.me.cx;
            foreach (double share in new[] { 0.1, 0.6 })
            {
                Motion.tickShare = share;
                GameScreen.beginFrame();
                ground.Add(GameScreen.cameraX);
                figure.Add(world.me.cx - GameScreen.cameraX);
                GameScreen.endFrame();
            }
            Assert.Equal(x, world.me.cx);
        }
        // At least 1 pixel between neighbouring frames means that none repeats the last, also
        // across two ticks. The figure may waver by 1 against the camera.
        Assert.All(ground.Zip(ground.Skip(1), (last, now) => now - last), step => Assert.InRange(step, 1, 4));
        Assert.InRange(figure.Max() - figure.Min(), 0, 1);
    }

    /// <summary>A jump shows at once, and who isn't moved by this tick stands still.</summary>
    [Fact]
    public void Only_steps_are_smoothed()
    {
        using var world = new TestWorld();
        Motion.tickShare = 0;
        Mob mob = world.addMob(700);
        (int from, int shown)[] cases = [(690, 690), (600, 700)];
        foreach ((int from, int shown) in cases)
        {
            // begin has to come after the new gameTick, as it counts only for the tick in which it
            // is called. At share 0 a step from 690 shows its start, while 600 is too far from 700
            // for a step and shows the end at once.
            GameView.gameTick++;
            mob.motion.begin(from, mob.y);
            GameScreen.beginFrame();
            Assert.Equal(shown, mob.x);
            GameScreen.endFrame();
        }
        mob.motion.begin(690, mob.y);
        GameView.gameTick++;
        GameScreen.beginFrame();
        Assert.Equal(700, mob.x);
    }
}
