namespace Vorlan;

public class RandomHelper
{
    public readonly Random source = new();
    public int nextInt(int max) => throw new NotImplementedException();
    public int nextIntAny() => throw new NotImplementedException();
}
