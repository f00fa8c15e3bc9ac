using System.Text.Json.Serialization;

namespace Vorlan.Practice;

/// <summary>Somebody of whom others hear: a player, or one of the company.</summary>
public readonly record struct Somebody(int Id, Figure Figure, long Power)
{
    [JsonIgnore]
    public string PowerText => Grouped(Power);

    /// <summary>A number as the client writes it: 120.000.</summary>
    public static string Grouped(long number) => number.ToString("N0", System.Globalization.CultureInfo.InvariantCulture).Replace(',', '.');
}

/// <summary>The company, four other players whom the server leads, and how anybody stands in a list.</summary>
public sealed partial class World
{
    private Companion? CompanionOf(int id) => data.Companions.ElementAtOrDefault(id - FirstStrollerId);

    private IEnumerable<Somebody> Everybody => data.Companions.Select((_, i) => Find(FirstStrollerId + i)!.Value)
        .Concat(players.Where(player => player.Stage == Stage.Playing).Select(Introduce));

    private Somebody? Find(int id) => CompanionOf(id) is { } companion ? new Somebody(id, FigureOf(companion, new Point(companion.X, companion.Y)), companion.Power)
        : players.Find(player => player.Id == id && player.HasCharacter) is { } player ? Introduce(player)
        : null;

    private Somebody Introduce(Player player) => new(player.Id, FigureOf(player), player.Character.Power);

    /// <summary>One of the company who stands on the player's map.</summary>
    private static Stroller? Beside(Player player, int id) => player.Place!.Strollers.Find(stroller => stroller.Id == id);

    private Figure FigureOf(Companion person, Point at) => new(person.Name, person.Race, person.Head, person.Body, person.Leg, EmblemOf(person.Name), at, Stroller.MostHp, Stroller.MostHp, 2);

    /// <summary>The small picture of a head in lists.</summary>
    private int FaceOf(int head) => data.Looks.GetValueOrDefault(head)?.RowPicture ?? -1;

    private void WriteRow(Packet packet, Somebody somebody)
    {
        var figure = somebody.Figure.Dressed;
        packet.Int(somebody.Id).Short(figure.Head).Short(FaceOf(figure.Head)).Short(figure.Body).Short(figure.Leg).Short(figure.Back).Text(figure.Name).Byte(0);
    }

    /// <summary>A line of the chat that everybody hears, or only one.</summary>
    private Packet ChatLine(Somebody speaker, string text, bool isPrivate = false)
    {
        var figure = speaker.Figure.Dressed;
        return new Packet(CHAT_LINE).Text(figure.Name).Text(text).Int(speaker.Id).Short(figure.Head).Short(FaceOf(figure.Head))
            .Short(figure.Body).Short(figure.Back).Short(figure.Leg).Byte(0).Flag(isPrivate);
    }

    private static void Speak(Place place, Stroller stroller, Text text)
    {
        foreach (var player in place.Players.Where(player => player.SeesMap))
        {
            player.Send(new Packet(CHAR_CHAT).Int(stroller.Id).Text(text.In(player.Language)));
        }
    }
}
