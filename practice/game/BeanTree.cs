namespace Vorlan.Practice;

/// <summary>The bean tree beside each home: a bean a minute, five at most.</summary>
public static class BeanTree
{
    public const int Person = 4;
    public const int MostBeans = 5;
    public const int Image = 1450;
    public const int Bean = 20;
    private const int SecondsPerBean = 60;

    /// <summary>Where the beans hang on the picture.</summary>
    private static readonly Point[] places = [new(10, 20), new(40, 16), new(24, 34), new(8, 44), new(42, 42)];

    /// <summary>Adds the beans that have grown since the last look.</summary>
    public static void Grow(Character c, DateTime now)
    {
        // A clock that was set back takes no beans away.
        if (now < c.BeansCounted) c.BeansCounted = now;
        int grown = (int)Math.Min((now - c.BeansCounted).TotalSeconds / SecondsPerBean, MostBeans);
        c.Beans = Math.Min(c.Beans + grown, MostBeans);
        c.BeansCounted = c.Beans == MostBeans ? now : c.BeansCounted.AddSeconds(grown * SecondsPerBean);
    }

    public static int SecondsToNext(Character c, DateTime now) =>
        c.Beans == MostBeans ? 0 : Math.Clamp(SecondsPerBean - (int)(now - c.BeansCounted).TotalSeconds, 1, SecondsPerBean);

    public static Packet Describe(Character c, string name, Point at, DateTime now) => new Packet(MAGIC_TREE).Byte(0)
        .Short(Image).Text(name).Short(at.X).Short(at.Y).Byte(1).Short(c.Beans).Short(MostBeans).Text("")
        .Int(SecondsToNext(c, now)).List(places, (p, place) => p.Byte(place.X).Byte(place.Y)).Flag(false);
}
