namespace Vorlan.Practice;

/// <summary>Reads the frames of effects.tsv: "1700*4 1701" are five ticks.</summary>
public static class Frames
{
    public static int[] Ticks(string text) => text.Split(' ').SelectMany(frame =>
    {
        string[] parts = frame.Split('*');
        return Enumerable.Repeat(int.Parse(parts[0]), parts.Length > 1 ? int.Parse(parts[1]) : 1);
    }).ToArray();

    /// <summary>Numbers such as "0, 14, 28" or "7 to 13".</summary>
    public static int[] Ids(string text) => text.Split(" to ") is [var first, var last]
        ? Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1).ToArray()
        : text.Split(", ").Select(int.Parse).ToArray();
}

/// <summary>An animation of small images.</summary>
public sealed record Animation(int[] Images, int OffsetX, int OffsetY);

/// <summary>A missile: it flies level, slightly tilted or diagonally, and leaves a trail.</summary>
public sealed record Dart(int[] Directions, int[] Trail);

/// <summary>One tick of a figure that uses a skill; -1 when no missile leaves.</summary>
public readonly record struct Pose(int BodyFrame, int Dart)
{
    /// <summary>Reads "20!0" (frame 20, dart 0 leaves) and "13*10" (ten ticks of frame 13).</summary>
    public static Pose[] Ticks(string text) => text.Split(' ').SelectMany(pose => pose.Split('!') is [var frame, var dart]
        ? [new Pose(int.Parse(frame), int.Parse(dart))]
        : Frames.Ticks(pose).Select(f => new Pose(f, -1))).ToArray();
}

/// <summary>How a figure moves with a skill, on the ground and in the air.</summary>
public sealed record SkillPoses(Pose[] OnGround, Pose[] InAir);
