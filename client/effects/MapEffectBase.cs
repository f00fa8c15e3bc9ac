namespace Vorlan;

/// <summary>An effect in one of the shared lists that the game screen updates and paints.</summary>
public class MapEffectBase
{
    /// <summary>Painted by the game panel.</summary>
    public static ObjectList<MapEffectBase> panelEffects => MapState.now.panelEffects;

    /// <summary>Animations, follower darts and speech bubbles.</summary>
    public static ObjectList<MapEffectBase> mapEffects => MapState.now.mapEffects;

    /// <summary>Leave <see cref="mapEffects"/> before the next update.</summary>
    public static ObjectList<MapEffectBase> pendingRemovals => MapState.now.pendingRemovals;

    /// <summary>Painted last.</summary>
    public static ObjectList<MapEffectBase> topEffects => MapState.now.topEffects;

    /// <summary>Not painted in low graphics.</summary>
    public static ObjectList<MapEffectBase> detailEffects => MapState.now.detailEffects;

    /// <summary>Painted on the ground, with the map.</summary>
    public static ObjectList<MapEffectBase> markerEffects => MapState.now.markerEffects;

    private static readonly Action<MapEffectBase> updateOne = static effect => effect.update();

    /// <summary>Called once a tick.</summary>
    public virtual void update()
    {
    }

    /// <summary>Called once a frame.</summary>
    public virtual void paint(Graphics g)
    {
    }

    /// <summary>Drops what was marked for removal, then updates all lists.</summary>
    public static void updateAll()
    {
        for (int i = pendingRemovals.size() - 1; i >= 0; i--)
        {
            mapEffects.removeElement(pendingRemovals.elementAt(i)!);
            pendingRemovals.removeElementAt(i);
        }
        ListPass.each(mapEffects, updateOne);
        ListPass.each(topEffects, updateOne);
        ListPass.each(detailEffects, updateOne);
        ListPass.each(markerEffects, updateOne);
        ListPass.each(panelEffects, updateOne);
    }
}
