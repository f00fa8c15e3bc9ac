using Vorlan.Practice;

namespace Vorlan.Night;

/// <summary>One thing that the add-on does by itself, and how to see that it goes on.</summary>
/// <param name="name">What the command line calls it.</param>
/// <param name="counted">What counts as progress.</param>
/// <param name="start">Switches it on.</param>
/// <param name="progress">Asked on every tick; must never fall.</param>
/// <param name="stop">Switches it off, when it is on.</param>
/// <param name="isOn">False when the add-on has ended it.</param>
public sealed record Mode(string name, string counted, Action start, Action stop, Func<Watch, long> progress, Func<bool> isOn)
{
    /// <summary>Where the character begins, and with what.</summary>
    public Action<Character> prepare { get; init; } = _ => { };
    /// <summary>What the player does now and then; asked every second.</summary>
    public Action assist { get; init; } = () => { };
    public string account { get; init; } = World.PracticeAccount;
    /// <summary>The part of the night before anything goes wrong. The rest must bring at least half as much in the same time.</summary>
    public double quietPart { get; init; }
}
