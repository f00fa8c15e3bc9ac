namespace Vorlan;

/// <summary>One skill of a character class, with an entry for each level.</summary>
public class SkillTemplate
{
    public sbyte id;
    public string name = "";
    public int maxLevel;

    /// <summary>0 a fixed amount, 1 percent of the maximum, 2 everything but 1.</summary>
    public int manaCostKind;

    public int type;
    public int iconId;

    /// <summary>The description, wrapped for the panel.</summary>
    public string[] description = [];

    /// <summary>One skill a level, in order.</summary>
    public Skill[] skills = [];

    /// <summary>The effect text; "#" stands for the value of the level.</summary>
    public string damageText = "";

    /// <summary>True for a skill that needs a focused character.</summary>
    public bool isType2() => type == 2;

    /// <summary>True for a skill on oneself.</summary>
    public bool isType3() => type == 3;
}

/// <summary>A character class and its skills.</summary>
public class SkillClassRecord
{
    public int id;
    public string name = "";
    public SkillTemplate[] skillTemplates = [];
}

/// <summary>A kind of monster.</summary>
public class MobTemplate
{
    public sbyte id;

    /// <summary>Half the width of the zone in which it walks around its spawn point.</summary>
    public sbyte patrolRange;

    public sbyte speed;

    /// <summary>How it moves: one of the TYPE_ constants of <see cref="Mob"/>.</summary>
    public sbyte type;

    public long hp;
    public string name = "";

    /// <summary>Frames and size; null until a monster of this kind loads them.</summary>
    public EffectData? data;

    /// <summary>Dart that its far attacks throw.</summary>
    public sbyte projectileKind;
}

/// <summary>A kind of NPC: its look and its menu.</summary>
public class NpcTemplate
{
    public int id;
    public string name = "";
    public int head;
    public int body;
    public int leg;

    /// <summary>One array an entry: the caption, then its sub-captions.</summary>
    public string[][] menu = [];

    /// <summary>A copy that one NPC may change for itself.</summary>
    public NpcTemplate copy() => (NpcTemplate)MemberwiseClone();
}

/// <summary>One body part of a character's look: a picture for each pose.</summary>
public class PartTemplate
{
    private static readonly int[] imageCounts = [3, 17, 14, 2];

    /// <summary>0 head, 1 body, 2 leg, 3 other.</summary>
    public int type;

    /// <summary>Null for any other type; single entries are null until they are filled.</summary>
    public PartImage?[]? images;

    public PartTemplate(int type)
    {
        this.type = type;
        if (type >= 0 && type < imageCounts.Length) images = new PartImage?[imageCounts[type]];
    }

    /// <summary>The part of an id; null without one.</summary>
    public static PartTemplate? find(int id) => (uint)id < (uint)GameScreen.partTable.Length ? GameScreen.partTable[id] : null;

    /// <summary>The image that a pose needs; null when the part has none for it.</summary>
    public PartImage? findImage(int[] pose) => images != null && pose[0] < images.Length ? images[pose[0]] : null;

    /// <summary>
    /// Draws the image that a pose needs. A pose entry, from <see cref="Char.FRAME_TABLE"/>, holds the image's number and
    /// its place to the right of and above the feet.
    /// </summary>
    public void paint(Graphics g, int[] pose, int x, int y, int dir)
    {
        if (findImage(pose) is not { } image) return;
        int imageY = y + image.dy - pose[2];
        if (dir == 1)
        {
            SmallImageCache.drawSmallImage(g, image.imageId, x + pose[1] + image.dx, imageY, Graphics.TRANSFORM_NONE, 0);
        }
        else
        {
            SmallImageCache.drawSmallImage(g, image.imageId, x - pose[1] - image.dx, imageY, Graphics.TRANSFORM_MIRROR, StaticTables.TOP_RIGHT);
        }
    }
}

/// <summary>A small image and its place beside the part's anchor.</summary>
public class PartImage
{
    public short imageId;
    public sbyte dx;
    public sbyte dy;
}

/// <summary>
/// Look and speed of a homing dart. The head grids hold a row for each animation step and in it an image for each
/// direction; the other lists are indexed by the age of a trail point.
/// </summary>
public class DartTemplate
{
    public short id;

    /// <summary>Painted over the head.</summary>
    public short[][] headFrames = [];

    /// <summary>The head itself, painted first.</summary>
    public short[][] headGlowFrames = [];

    public short[] tailImages = [];

    /// <summary>Painted under the newer half of the trail.</summary>
    public short[] tailGlowImages = [];

    public short[] sparkImagesEven = [];
    public short[] sparkImagesOdd = [];

    /// <summary>Chance in percent that a trail point sparkles in a frame.</summary>
    public short sparkPercent;

    public short stepsPerTick;

    /// <summary>Speed at the start, in 1/1024 pixel a step.</summary>
    public int speed;
}

/// <summary>A kind of arrow: its images for horizontal, slightly tilted and diagonal flight.</summary>
public class ArrowTemplate
{
    public int id;
    public readonly int[] imageIds = new int[3];
}

/// <summary>The frames of a small effect, one image each.</summary>
public class EffectFrames
{
    public int id;
    public EffectPiece[] pieces = [];
}

/// <summary>One frame of a small effect.</summary>
public class EffectPiece
{
    public int dx;
    public int dy;
    public int imageId;
}

/// <summary>How a skill is played: the frames of its caster and the effect on its targets.</summary>
public class SkillAnimation
{
    public int id;

    /// <summary>Effect shown on each target; ids count from 1.</summary>
    public int hitEffectId;

    public int extraValue;
    public SkillAnimationFrame[] groundFrames = [];
    public SkillAnimationFrame[] airFrames = [];
}

/// <summary>One frame of a skill: the caster's pose, three effect layers and a missile. Id 0 means none.</summary>
public class SkillAnimationFrame
{
    public int charFrame;
    public int effect1Id;
    public int effect1Dx;
    public int effect1Dy;
    public int effect2Id;
    public int effect2Dx;
    public int effect2Dy;
    public int effect3Id;
    public int effect3Dx;
    public int effect3Dy;

    /// <summary>1 to 99 an arrow, from 100 on a dart.</summary>
    public int projectileId;

    public int projectileDx;
    public int projectileDy;
}

/// <summary>A kind of timed status effect.</summary>
public class CharEffectTemplate
{
    /// <summary>Type of an effect that this client doesn't know.</summary>
    public const sbyte TYPE_UNKNOWN = -1;

    public sbyte id;
    public sbyte type;
    public int iconId;
    public string name = "";
}

/// <summary>A timed status effect on a character.</summary>
public class CharEffect
{
    /// <summary>The known kinds by id: none, as no server has sent any yet.</summary>
    public static CharEffectTemplate[] templates = [];

    /// <summary>Start time as the server sent it.</summary>
    public int startTime;

    public int durationSeconds;

    /// <summary>Strength, such as the amount that comes back each time.</summary>
    public short value;

    public CharEffectTemplate template;

    public CharEffect(int templateId, int startTime, int durationMs, int value)
    {
        template = templateId >= 0 && templateId < templates.Length
            ? templates[templateId]
            : new CharEffectTemplate { id = (sbyte)templateId, type = CharEffectTemplate.TYPE_UNKNOWN };
        this.startTime = startTime;
        durationSeconds = durationMs / 1000;
        this.value = (short)value;
    }
}
