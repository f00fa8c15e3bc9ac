namespace Vorlan;

public static class MathUtils
{
    public static int abs(int n) => Math.Abs(n);

    /// <summary>The number multiplied by itself; 1 for an exponent of 0 or below.</summary>
    public static int pow(int number, int exponent)
    {
        int power = 1;
        for (int i = 0; i < exponent; i++) power *= number;
        return power;
    }
}
