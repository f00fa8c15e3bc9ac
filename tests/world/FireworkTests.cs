/*
 * Moves the fireworks on by 150 ms and one paint at a time, since painting is what advances them,
 * and compares positions and bursts.
 */
namespace Vorlan.Tests.World;

/// <summary>The fireworks of an important notice.</summary>
public sealed class FireworkTests : IDisposable
{
    private readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Particle_rises_and_falls_in_steps_of_its_own()
    {
        var particle = new LineEffect(100, 50, speed: 5, angle: 90, colour: 0);
        var heights = new List<int>();
        for (int step = 1; step <= 11; step++)
        {
            host.skipTime(150);
            host.paint(particle.paint);
            Assert.Equal(100, particle.x);
            heights.Add(particle.y - 50);
        }
        // Offsets from the start at y 50: the gain shrinks from 4 over 2 to 0, then turns into a
        // loss that ends 5 below the start.
        Assert.Equal([4, 8, 10, 12, 12, 12, 10, 8, 4, 0, -5], heights);
    }

    [Fact]
    public void A_new_burst_takes_the_place_of_the_last_one()
    {
        BlackScreenGame.flying = false;
        host.paint(BlackScreenGame.paint);
        ParticleBurst? last = null;
        for (int burst = 0; burst < 2; burst++)
        {
            letPass(32);
            // In the first round last is null, so no burst may exist before step 33; in the second
            // the same burst must outlive 32 steps.
            Assert.Equal(last, BlackScreenGame.bursts.elementAt(0));
            letPass(1);
            last = Assert.Single(BlackScreenGame.bursts.items);
        }
    }

    private void letPass(int steps)
    {
        for (int i = 0; i < steps; i++)
        {
            host.skipTime(150);
            host.paint(BlackScreenGame.paint);
        }
    }
}
