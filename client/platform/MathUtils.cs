namespace Vorlan;

public static class MathUtils
{
    public static int abs(int n) => throw new NotImplementedException();
    public static int pow(int number, int exponent) => throw new NotImplementedException();
}
