namespace Vorlan;

/// <summary>The effects at points of the map, painted in layers between the map's objects.</summary>
public static class EffectRegistry
{
    public static ObjectList<Effect> effects => MapState.now.effects;

    private static readonly Action<Effect> updateOne = static effect => effect.update();

    public static void addEffect(Effect effect) => effects.addElement(effect);

    /// <summary>The first effect of a template, or null.</summary>
    public static Effect? findEffect(int templateId)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            Effect effect = effects.elementAt(i)!;
            if (effect.id == templateId) return effect;
        }
        return null;
    }

    /// <summary>Removes all effects of a template.</summary>
    public static void removeEffects(int templateId)
    {
        while (findEffect(templateId) is { } effect) removeEffect(effect);
    }

    public static void removeEffect(Effect effect) => effects.removeElement(effect);

    public static void updateAll() => ListPass.each(effects, updateOne);

    /// <summary>Behind the map's tiles.</summary>
    public static void paintLayer1(Graphics g) => paintLayer(g, 1, 0, 0);

    /// <summary>Behind monsters and characters.</summary>
    public static void paintLayer2(Graphics g) => paintLayer(g, 2, 0, 0);

    /// <summary>Before everything on the map.</summary>
    public static void paintLayer3(Graphics g) => paintLayer(g, 3, 0, 0);

    /// <summary>Over the whole screen.</summary>
    public static void paintLayer4(Graphics g) => paintLayer(g, 4, 0, 0);

    /// <summary>On a layer of the scenery, moved along with it.</summary>
    public static void paintBackgroundLayer(Graphics g, int x, int y, int layer) => paintLayer(g, -layer, x, y);

    private static void paintLayer(Graphics g, int layer, int dx, int dy)
    {
        for (int i = 0; i < effects.size(); i++)
        {
            Effect effect = effects.elementAt(i)!;
            if (effect.layer == layer) effect.paintAt(g, dx, dy);
        }
    }
}
