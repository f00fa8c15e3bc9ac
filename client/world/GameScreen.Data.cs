namespace Vorlan;

public partial class GameScreen
{
    public static PartTemplate?[] partTable = [];
    public static EffectFrames?[] effectFrameTable = [];
    public static DartTemplate?[] dartTable = [];
    public static SkillAnimation?[] skillHitTable = [];
    public static ArrowTemplate?[] arrowTable = [];
    public static SkillClassRecord[] classes = [];
    public static ItemOptionTemplate[] itemOptionTemplates = [];
    public static long[] powerLevels = [];
    public static sbyte dataVersion;
    public static sbyte mapVersion;
    public static sbyte skillVersion;
    public static sbyte itemVersion;
    public static sbyte serverDataVersion;
    public static sbyte serverMapVersion;
    public static sbyte serverSkillVersion;
    public static sbyte serverItemVersion;
    public void loadPartData() => throw new NotImplementedException();
    public void loadEffectData() => throw new NotImplementedException();
    public void loadDartData() => throw new NotImplementedException();
    public void loadSkillData() => throw new NotImplementedException();
    public void loadArrowData() => throw new NotImplementedException();
    public void reloadData() => throw new NotImplementedException();
}
