namespace Vorlan;

public class EffectList : ObjectList<SheetEffect>
{
    public static readonly EffectList layer0 = new();
    public static readonly EffectList layer1 = new();
    public static readonly EffectList layer2 = new();
    public static void addLayer0(SheetEffect effect) => throw new NotImplementedException();
    public static void addLayer1(SheetEffect effect) => throw new NotImplementedException();
    public static void addLayer2(SheetEffect effect) => throw new NotImplementedException();
    public static void updateAll() => throw new NotImplementedException();
    public static void update(EffectList list) => throw new NotImplementedException();
    public static void paint(EffectList list, Graphics g) => throw new NotImplementedException();
}
