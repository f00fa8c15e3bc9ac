/*
 * Shows one burst after another, driven by nothing but the calls to paint. While flying is set,
 * flyOn counts steps; once enough have passed it replaces the old burst with a new one at a random
 * place near the bottom and clears flying. The same call of paint then sets the count back and
 * starts the next wait.
 */
namespace Vorlan;

/// <summary>Fireworks behind the map while an important notice runs.</summary>
public static class BlackScreenGame
{
    private const int stepsBetweenBursts = 32;

    public static ObjectList<ParticleBurst> bursts => MapState.now.bursts;
    /// <summary>The next burst is on its way.</summary>
    public static ref bool flying => ref MapState.now.burstFlying;
    public static int step;
    public static long lastStepTime;
    public const int stepInterval = 150;

    public static void paint(Graphics g)
    {
        if (flying) flyOn();
        foreach (ParticleBurst burst in bursts.items) burst.paint(g);
        if (!flying)
        {
            step = 0;
            flying = true;
        }
    }

    private static void flyOn()
    {
        long now = SystemUtils.currentTimeMillis();
        if (now - lastStepTime >= stepInterval)
        {
            lastStepTime = now;
            step++;
        }
        // Step 33 is the first to get past this, so bursts lie at least 33 * 150 = 4950 ms apart.
        if (step <= stepsBetweenBursts) return;
        flying = false;
        bursts.removeAllElements();
        int x = Util.randomRange(50, GameView.width - 50);
        int y = Util.randomRange(GameView.height - 100, GameView.height);
        bursts.addElement(new ParticleBurst(x, y, angleStep: 5, count: 72));
    }
}
