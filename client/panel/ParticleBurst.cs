/*
 * Fills a list of particles once, on construction; paint both draws them and removes the spent
 * ones, so the list only shrinks from there.
 */
namespace Vorlan;

/// <summary>A firework: particles that fly from one point in all directions and fall out of the picture.</summary>
public class ParticleBurst
{
    private const int lowest = -200;

    private static readonly int[] colours = [0xFF0000, 0xFFFF00, 0x00FF00, 0xFFFFFF, 0x0000FF, 0x00FFFF, 0xF0F0F0, 0xC0C0C0];

    public readonly ObjectList<LineEffect> particles = new();

    public ParticleBurst(int x, int y, int angleStep = 1, int count = 360)
    {
        for (int i = 0; i < count; i++)
        {
            // With the defaults, the angle argument runs from 0 to 359 in steps of 1.
            particles.addElement(new LineEffect(x, y, Util.random(8) + 3, i * angleStep, colours[Util.random(colours.Length)]));
        }
    }

    public void paint(Graphics g)
    {
        // Runs backwards, since a removal shifts later entries down and a forward loop would skip
        // one.
        for (int i = particles.size() - 1; i >= 0; i--)
        {
            LineEffect particle = particles.items[i];
            particle.paint(g);
            if (particle.y < lowest) particles.removeElementAt(i);
        }
    }
}
