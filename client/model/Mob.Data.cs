namespace Vorlan;

/// <summary>The pictures and frame sequences of a monster's kind.</summary>
public partial class Mob
{
    private const int maxLoadedTemplates = 10;
    private const int ownFramesKind = 2;
    private const int frameRows = 6;

    /// <summary>The kind whose last three pictures serve for everything but standing.</summary>
    private const int smallSetTemplate = 76;

    private static readonly int[] standFrames = [0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1];
    private static readonly int[] oneFrame = [0];

    private static readonly int[] plainMove = [1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 2, 2, 2];
    private static readonly int[] plainMoveSmall = [1, 1, 2, 2, 3, 3, 2];
    private static readonly int[] plainAttack1 = [4, 5, 6];
    private static readonly int[] plainAttack2 = [7, 8, 9];

    private static readonly int[] largeMove = [2, 2, 3, 3, 2, 2, 4, 4, 2, 2, 3, 3, 2, 2, 4, 4];
    private static readonly int[] largeMoveSmall = [2, 2, 3, 3, 2, 2, 4, 4];
    private static readonly int[] largeAttack1 = [5, 6, 7, 8, 9, 10, 11, 12];
    private static readonly int[] largeAttack2 = [5, 12, 13, 14];

    private static readonly int[] slowMove = [1, 1, 1, 1, 2, 2, 2, 2, 1, 1, 1, 1, 3, 3, 3, 3];
    private static readonly int[] slowMoveSmall = [1, 1, 2, 2, 1, 1, 3, 3];
    private static readonly int[] slowAttack1 = [4, 4, 4, 5, 5, 5, 6, 6, 6, 6, 6];
    private static readonly int[] slowAttack2 = [7, 7, 7, 8, 8, 8, 9, 9, 9, 9, 9];

    private static readonly int[] smallSetStand = [0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2, 2, 2, 2, 2];
    private static readonly int[] smallSetAttack = [3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5];

    /// <summary>Ids, as text, of the templates whose data was loaded.</summary>
    public static readonly ObjectList<string> loadedDataIds = new();

    /// <summary>Ids, as text, of the templates on the current map.</summary>
    public static readonly ObjectList<string> mapTemplateIds = new();

    public int[] framesStand = standFrames;

    /// <summary>Flight, and the walk of wide monsters.</summary>
    public int[] framesMove = plainMove;

    public int[] framesMoveSmall = plainMoveSmall;

    /// <summary>The attack from near.</summary>
    public int[] framesAttack1 = plainAttack1;

    /// <summary>The attack from afar.</summary>
    public int[] framesAttack2 = plainAttack2;

    /// <summary>Hurt, stunned and dying, for monsters with sequences of their own.</summary>
    public int[] framesHurt = oneFrame;

    /// <summary>The server's sequences for this kind haven't been taken over yet.</summary>
    public bool frameTableMissing = true;

    /// <summary>The kinds with the largest set of pictures.</summary>
    private bool hasLargeSet => templateId is (>= 58 and <= 65) or 67 or 68;

    /// <summary>Null when the server uses an id that it never described.</summary>
    public MobTemplate? getTemplate() => templateId >= 0 && templateId < templates.Length ? templates[templateId] : null;

    public bool hasOwnFrameData() => getTemplate()?.data is { kind: ownFramesKind };

    public bool isReady() => status != STATUS_GONE && getTemplate()?.data != null;

    /// <summary>Takes the size from the pictures of its kind; loads them, or asks the server, when they aren't there.</summary>
    public void loadData()
    {
        if (getTemplate() is not { } template) return;
        if (template.data != null)
        {
            takeSize(template.data);
            return;
        }
        template.data = new EffectData();
        string folder = "/Mob/" + templateId;
        if (!template.data.loadPackaged(folder + "/data", folder + "/img.png")) RequestService.getInstance().requestMobTemplate(templateId);
        string idText = templateId.ToString();
        if (!loadedDataIds.contains(idText)) loadedDataIds.addElement(idText);
    }

    protected void takeSize(EffectData data)
    {
        w = data.width;
        h = data.height;
    }

    private void registerTemplate()
    {
        string idText = templateId.ToString();
        if (!isTemplateOnMap(idText)) mapTemplateIds.addElement(idText);
    }

    public static bool isTemplateOnMap(string id) => mapTemplateIds.contains(id);

    /// <summary>When many kinds have their pictures, those that aren't on the map lose them.</summary>
    public void releaseDataIfMany()
    {
        int loaded = 0;
        foreach (MobTemplate template in templates)
        {
            if (template.data != null) loaded++;
        }
        if (loaded >= maxLoadedTemplates) releaseUnusedData();
    }

    /// <summary>Drops the pictures of all kinds that aren't on the map.</summary>
    public static void releaseUnusedData()
    {
        for (int id = 0; id < templates.Length; id++)
        {
            if (templates[id].data != null && !isTemplateOnMap(id.ToString())) dropData(id);
        }
    }

    /// <summary>Forgets pictures that never came, so that they are asked for again.</summary>
    public static void dropEmptyData()
    {
        for (int id = 0; id < templates.Length; id++)
        {
            if (templates[id].data is { image: null }) dropData(id);
        }
    }

    private static void dropData(int id)
    {
        templates[id].data = null;
        loadedDataIds.removeElement(id.ToString());
    }

    private void chooseFrames()
    {
        if (templateId == smallSetTemplate)
        {
            framesStand = framesMove = framesMoveSmall = smallSetStand;
            framesAttack1 = framesAttack2 = smallSetAttack;
        }
        else if (hasLargeSet)
        {
            framesMove = largeMove;
            framesMoveSmall = largeMoveSmall;
            framesAttack1 = largeAttack1;
            framesAttack2 = largeAttack2;
        }
        else if (templateId >= 73)
        {
            framesMove = slowMove;
            framesMoveSmall = slowMoveSmall;
            framesAttack1 = slowAttack1;
            framesAttack2 = slowAttack2;
        }
    }

    /// <summary>Takes over the sequences that the server sent for this kind, once they are there.</summary>
    public virtual void loadFrameTable()
    {
        if (!frameTableMissing || !hasOwnFrameData()) return;
        if (Controller.mobFrameTables.get(templateId.ToString()) is not { } table) return;
        frameTableMissing = false;
        if (!isComplete(table)) return;
        framesStand = table[0];
        framesMove = table[1];
        framesMoveSmall = table[2];
        framesAttack1 = table[3];
        framesAttack2 = table[4];
        framesHurt = table[5];
    }

    private static bool isComplete(int[][] table)
    {
        if (table.Length < frameRows) return false;
        for (int row = 0; row < frameRows; row++)
        {
            if (table[row] is not { Length: > 0 }) return false;
        }
        return true;
    }

    /// <summary>Shows the next frame of a sequence.</summary>
    public void nextFrame(int[] seq)
    {
        if (frameStep >= seq.Length) frameStep = 0;
        frame = seq[frameStep];
        frameStep++;
    }
}
