namespace Vorlan;

public class MapEffectBase
{
    public static ObjectList<MapEffectBase> panelEffects = new();
    public static ObjectList<MapEffectBase> mapEffects = new();
    public static ObjectList<MapEffectBase> pendingRemovals = new();
    public static ObjectList<MapEffectBase> topEffects = new();
    public static ObjectList<MapEffectBase> detailEffects = new();
    public static ObjectList<MapEffectBase> markerEffects = new();
    public virtual void update() => throw new NotImplementedException();
    public virtual void paint(Graphics g) => throw new NotImplementedException();
}
