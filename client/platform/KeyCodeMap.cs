namespace Vorlan;

public static class KeyCodeMap
{
    public static int getKey(int key) => throw new NotImplementedException();
}
