namespace Vorlan;

public class ArrowTemplate
{
    public int id;
    public int[] imageIds;
    public ArrowTemplate() => throw new NotImplementedException();
}

public class SkillTemplate
{
    public sbyte id;
    public int classId;
    public string name = "";
    public int maxLevel;
    public int manaCostKind;
    public int type;
    public int iconId;
    public string[] description = [];
    public Skill[] skills = [];
    public string damageText = "";
    public bool isType1() => throw new NotImplementedException();
    public bool isType2() => throw new NotImplementedException();
    public bool isType3() => throw new NotImplementedException();
}

public class SkillClassRecord
{
    public int id;
    public string name = "";
    public SkillTemplate[] skillTemplates = [];
}

public class IdTextRecord
{
    public int id;
    public string text = "";
}

public class MobTemplate
{
    public sbyte id;
    public sbyte patrolRange;
    public sbyte speed;
    public sbyte type;
    public long hp;
    public string name = "";
    public EffectData? data;
    public sbyte projectileKind;
}

public class NpcTemplate
{
    public int id;
    public string name = "";
    public int head;
    public int body;
    public int leg;
    public string[][] menu = [];
}

public class PartTemplate
{
    public int type;
    public PartImage?[]? images;
    public PartTemplate(int type) => throw new NotImplementedException();
}

public class PartImage
{
    public short imageId;
    public sbyte dx;
    public sbyte dy;
}

public class DartTemplate
{
    public short id;
    public short[][] headFrames = [];
    public short[][] headGlowFrames = [];
    public short[] tailImages = [];
    public short[] tailGlowImages = [];
    public short[] sparkImagesEven = [];
    public short[] sparkImagesOdd = [];
    public short sparkPercent;
    public short stepsPerTick;
    public int speed;
}

public class EffectFrames
{
    public int id;
    public EffectPiece[] pieces = [];
}

public class EffectPiece
{
    public int dx;
    public int dy;
    public int imageId;
}

public class SkillAnimation
{
    public int id;
    public int hitEffectId;
    public int extraValue;
    public SkillAnimationFrame[] groundFrames = [];
    public SkillAnimationFrame[] airFrames = [];
}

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
    public int projectileId;
    public int projectileDx;
    public int projectileDy;
}

public class CharEffectTemplate
{
    public sbyte id;
    public sbyte type;
    public int iconId;
    public string name = "";
}

public class CharEffect
{
    public static CharEffectTemplate[] templates = [];
    public int startTime;
    public int durationSeconds;
    public short value;
    public CharEffectTemplate template;
    public CharEffect(int templateId, int startTime, int durationMs, int value) => throw new NotImplementedException();
}
