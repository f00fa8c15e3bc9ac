using System.Text.Json.Serialization;

namespace Vorlan.Practice;

/// <summary>What others see of somebody. A part of -1 is the plain one of the race.</summary>
public readonly record struct Figure(string Name, int Race, int Head, int Body, int Leg, int Back, Point At, long Hp, long MaxHp, int PowerLevel)
{
    /// <summary>The same with the plain clothes of the race, for lists that do not know them.</summary>
    [JsonIgnore]
    public Figure Dressed => this with { Body = Body != -1 ? Body : Race == 1 ? 59 : 57, Leg = Leg != -1 ? Leg : Race == 1 ? 60 : 58 };

    public void Write(Packet packet) => packet
        .Byte(PowerLevel).Byte(0).Byte(0).Byte(Race).Byte(Race).Short(Head).Text(Name).Long(Hp).Long(MaxHp)
        .Short(Body).Short(Leg).Short(Back).Byte(0).Short(At.X).Short(At.Y).Short(0).Short(0).Byte(0).Byte(0);
}
