namespace Vorlan;

public static class EffectRegistry
{
    public static ObjectList<Effect> effects = new();
    public static void addEffect(Effect effect) => throw new NotImplementedException();
    public static Effect? findEffect(int templateId) => throw new NotImplementedException();
    public static void removeEffect(int templateId) => throw new NotImplementedException();
    public static void removeEffect(Effect effect) => throw new NotImplementedException();
    public static void updateAll() => throw new NotImplementedException();
    public static void paintLayer1(Graphics g) => throw new NotImplementedException();
    public static void paintLayer2(Graphics g) => throw new NotImplementedException();
    public static void paintLayer3(Graphics g) => throw new NotImplementedException();
    public static void paintLayer4(Graphics g) => throw new NotImplementedException();
    public static void paintBackgroundLayer(Graphics g, int x, int y, int layer) => throw new NotImplementedException();
}
