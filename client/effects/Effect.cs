namespace Vorlan;

public class Effect
{
    public static ObjectList<EffectData> templates = new();
    public static ObjectList<string> createdIds = new();
    public static ObjectList<string> usedIds = new();
    public static readonly short[][] FIXED_SEQUENCES = [];
    public int id;
    public int mode;
    public int x;
    public int y;
    public int layer;
    public int dir;
    public int loops;
    public int pause;
    public int pauseCounter;
    public int position;
    public int frame;
    public short[]? activeSequence;
    public int loopStart = -1;
    public int loopEnd = -1;
    public bool triggered;
    public bool started;
    public bool visible = true;
    public bool alwaysShown;
    public Char? character;
    public Effect(int id, Char character, int layer, int loops, int pause, bool alwaysShown) => throw new NotImplementedException();
    public Effect(int id, int x, int y, int layer, int loops, int pause) => throw new NotImplementedException();
    public static EffectData? findTemplate(int id) => throw new NotImplementedException();
    public static void addTemplate(EffectData data) => throw new NotImplementedException();
    public static void removeTemplate(int id) => throw new NotImplementedException();
    public void update() => throw new NotImplementedException();
    public void paint(Graphics g) => throw new NotImplementedException();
    public void paintAt(Graphics g, int dx, int dy) => throw new NotImplementedException();
}
