/*
 * Holds the sheet effects in three lists, one for each layer. The add methods fill them, updateAll
 * advances them and drops those that are done, and paint draws the one list that its caller names.
 */
namespace Vorlan;

/// <summary>Banners of one layer of the game screen.</summary>
public class EffectList : ObjectList<SheetEffect>
{
    /// <summary>On the map.</summary>
    public static readonly EffectList layer0 = new();

    /// <summary>Over the map's effects.</summary>
    public static readonly EffectList layer1 = new();

    /// <summary>Over everything on the screen.</summary>
    public static readonly EffectList layer2 = new();

    public static void addLayer0(SheetEffect effect) => layer0.addElement(effect);

    public static void addLayer1(SheetEffect effect) => layer1.addElement(effect);

    public static void addLayer2(SheetEffect effect) => layer2.addElement(effect);

    public static void updateAll()
    {
        update(layer0);
        update(layer1);
        update(layer2);
    }

    public static void update(EffectList list)
    {
        // Runs from the end, so removing entry i shifts just those that have had their update, and
        // none is skipped.
        for (int i = list.size() - 1; i >= 0; i--)
        {
            SheetEffect effect = list.elementAt(i)!;
            effect.update();
            if (effect.done) list.removeElementAt(i);
        }
    }

    public static void paint(EffectList list, Graphics g)
    {
        for (int i = 0; i < list.size(); i++) list.elementAt(i)!.paint(g);
    }
}
