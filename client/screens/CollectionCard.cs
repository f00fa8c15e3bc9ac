namespace Vorlan;

public class CollectionCard
{
    public int id;
    public int number;
    public int iconId;
    public sbyte rarity;
    public sbyte amount;
    public sbyte maxAmount;
    public sbyte isCharacter;
    public Char? character;
    public Mob? mob;
    public string name = "";
    public string info = "";
    public sbyte level;
    public sbyte used;
    public ItemOption[]? options;
    public int[] frameSequence = [0, 0, 0, 0, 0, 1, 1, 1, 1, 1];
    public int frameIndex;
    public long nextMobRequest;
    public SpeechBubble? infoBubble;
    public ObjectList<ScreenPoint> sparkles = new();
    public void set(int id, int number, int iconId, sbyte rarity, sbyte isCharacter, int mobTemplateId, string name, string info, Char? character, ItemOption[]? options) => throw new NotImplementedException();
    public void setLevel(sbyte level) => throw new NotImplementedException();
    public void setUsed(sbyte used) => throw new NotImplementedException();
    public void setAmount(sbyte amount, sbyte maxAmount) => throw new NotImplementedException();
    public static CollectionCard? findById(ObjectList<CollectionCard>? cards, int id) => throw new NotImplementedException();
    public static Char makeCharacter(int head, int body, int leg, int bag) => throw new NotImplementedException();
    public void buildInfoText() => throw new NotImplementedException();
    public void layoutInfo(string text) => throw new NotImplementedException();
    public void paintPreview(Graphics g, int x, int y) => throw new NotImplementedException();
    public void paintSparkles(Graphics g, int x, int y) => throw new NotImplementedException();
}
