namespace Vorlan;

/// <summary>Number keys of a phone as places in the canvas's key arrays; see <see cref="GameKey"/> for the others.</summary>
public static class KeyCodes
{
    public static int key0 = 0;
    public static int key1 = 1;
    public static int key2 = 2;
    public static int key3 = 3;
    public static int key4 = 4;
    public static int key5 = 5;
    public static int key6 = 6;
    public static int key7 = 7;
    public static int key8 = 8;
    public static int key9 = 9;
    public static int key10 = 10;
    public static int key11 = 11;
    public static int key12 = 12;
    public static int key13 = 13;
    public static int key14 = 14;
    public static int key15 = 15;
    public static int key16 = 16;
    public static int key17 = 17;
    public static int key18 = 18;
    public static int key19 = 19;
    public static int key20 = 20;

    /// <summary>A keyboard has no soft keys of a phone: four places shift.</summary>
    public static void remapForPc()
    {
        if (!Main.isPC) return;
        key12 = 15;
        key13 = 16;
        key14 = 17;
        key15 = 18;
    }
}
