namespace Vorlan;

public class RandomHelper
{
    public Random source = new();

    /// <summary>0 to max - 1.</summary>
    public int nextInt(int max) => source.Next(max);

    /// <summary>0 to 2147483646.</summary>
    public int nextIntAny() => source.Next();
}
