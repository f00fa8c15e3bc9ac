/*
 * Shows made of words: notices, news, letters, questions, menus and forms, in the player's
 * language where the text comes from data. AddWordShows files them by word for ReadShows; most
 * send one packet, and the longer ones run through InTurn or ForAWhile. Below stand the packets
 * they share and two methods for answers: Thank, and Rename, which carries a new name to clan and
 * market.
 */
namespace Vorlan.Practice;

public sealed partial class World
{
    private void AddWordShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        beginnings["notice"] = (player, _) => InTurn(player, 3000,
            () => player.Notice(data.Line("beans")),
            () => player.Send(new Packet(NOTICE_2).Text(data.Line("ferry").In(player.Language))),
            () => player.Send(new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.PLAIN_NOTICE).Text(data.Line("home again").In(player.Language))));
        // The second one puts a mark into the panel, where the first one stands in the list of bosses.
        beginnings["news"] = (player, _) => InTurn(player, 6000,
            () => player.Send(BossSeen(player)),
            () => player.Send(new Packet(NOTIFICATIONS).Byte(1).Short(1).Text(data.Line("welcome").In(player.Language)).Text(data.Line("shows").In(player.Language))),
            () => player.Send(new Packet(SERVER_NOTICE).Text("!" + data.Line("welcome").In(player.Language))));
        beginnings["boss"] = (player, _) => AnnounceBoss(player);
        beginnings["letter"] = (player, _) => player.Send(Letter(player, withLink: false));
        beginnings["link"] = (player, _) => player.Send(Letter(player, withLink: true));
        // The empty step only adds a pause, so the roll stays for six seconds. The last step
        // clears it, and ForAWhile runs that one at once if the player leaves the map sooner.
        beginnings["digits"] = (player, _) => ForAWhile(player, 3000,
            () => player.Send(new Packet(DIGIT_ROLL).Byte(0).Text(data.Line("mini game").In(player.Language))),
            () => player.Send(new Packet(DIGIT_ROLL).Byte(1).Byte(0).Text("4711").Text(data.Line("beans").In(player.Language))),
            () => { },
            () => player.Send(new Packet(DIGIT_ROLL).Byte(0).Text("")));
        beginnings["question"] = (player, _) => player.Send(new Packet(YES_NO_QUESTION).Byte(0).Text(data.Line("ability").In(player.Language)).Text(""));
        beginnings["menu"] = (player, _) =>
        {
            // Belongs to one call, so the entries of each menu are numbered anew from 0 in the
            // order of KindDeeds.
            int value = 0;
            player.Send(new Packet(VALUE_MENU).Text("").List(KindDeeds, (p, caption) => p.Text(caption.In(player.Language)).Short(value++)));
        };
        beginnings["text"] = (player, _) => player.Send(new Packet(TEXT_INPUT).Text(data.Line("shows").In(player.Language)).Short(1));
        // Index pairs each field with its position, which goes out as a byte behind the caption.
        beginnings["form"] = (player, _) => player.Send(new Packet(INPUT_FORM).Text(data.Line("tea order").In(player.Language))
            .List(data.Lines("tea fields").Index().ToArray(), (p, field) => p.Text(field.Item.In(player.Language)).Byte(field.Index)));
    }

    /// <summary>
    /// The flag tells the client whether two more texts follow, so it and the texts must agree.
    /// </summary>
    private Packet Letter(Player player, bool withLink)
    {
        var packet = new Packet(LARGE_MESSAGE).Short(data.People[7].Portrait).Text(data.Line("welcome").In(player.Language)).Flag(withLink);
        return withLink ? packet.Text("https://example.org/").Text("example.org") : packet;
    }

    /// <summary>The add-on's list of bosses knows a sighting by these words, and its end by the Vietnamese ones.</summary>
    private Packet BossSeen(Player player) => new Packet(SERVER_NOTICE).Text(data.Line("boss seen").With("Kargo", player.Place!.Map.Name).In(player.Language));

    /// <summary>
    /// The boss is only described to this one player and joins no place. It is seen at 0 seconds,
    /// appears at 5, is reported beaten at 10 and leaves at 15; if the player changes the map, the
    /// remaining steps fall away.
    /// </summary>
    private void AnnounceBoss(Player player)
    {
        InTurn(player, 5000,
            () => player.Send(BossSeen(player)),
            () => player.Send(Describe(lastPlayerId + 1000, FigureOf(data.Companions[1], BesidePlayer(player, 80)) with { Name = "Kargo" }, Arrival.OutOfNowhere)),
            () => player.Send(new Packet(SERVER_NOTICE).Text(data.Line("boss beaten").With("Bob", "Kargo").In(player.Language))),
            () => player.Send(new Packet(CHAR_LEAVES).Int(lastPlayerId + 1000)));
    }

    /// <summary>What a player sent in answer to a form has arrived.</summary>
    private void Thank(Player player) => player.Notice(data.Line("thank you"));

    /// <summary>The player comes in anew, so that everybody hears the new name.</summary>
    private void Rename(Player player, Request r)
    {
        // A number stands before the name in the request; it is read only to get past it.
        r.Int();
        // The old name is kept because offers know their seller by name and not by id.
        string before = player.Character.Name, name = r.Text(15);
        // Leaves before anything has changed, so a refused name touches neither clan nor offers.
        if (IsTaken(player, name)) return;
        // Found by the player's id. Who is made anew only after Name is set, so that the clan's
        // entry can take up the new name.
        var membership = ClanOf(player.Id) is { } clan ? MemberOf(clan, player.Id) : null;
        player.Character.Name = name;
        if (membership != null) membership.Who = Introduce(player);
        // Offers that still bore the old name would no longer match their seller.
        foreach (var offer in offers.Where(offer => offer.Seller == before)) offer.Seller = player.Character.Name;
        LeavePlace(player);
        Enter(player);
        Thank(player);
    }
}
