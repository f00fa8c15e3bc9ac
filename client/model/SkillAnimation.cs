namespace Vorlan;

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
