namespace Vorlan.Practice;

/// <summary>What is kept between runs and belongs to more than one player.</summary>
public sealed record Commons(int LastPlayerId, List<Clan> Clans, List<MarketOffer> Offers);

/// <summary>What outlives the server: characters, clans, and what players have put on the market.</summary>
public sealed partial class World
{
    private const int KeepEvery = 60_000;

    private void Keep(Player player)
    {
        if (!player.HasCharacter) return;
        characters.Save(player.Account, player.Character);
        // Goods and gold go from one to the other: both files tell of the same moment.
        characters.Save(new Commons(lastPlayerId, clans, offers.FindAll(offer => !IsOfCompany(offer))));
    }

    private void KeepAll()
    {
        players.ForEach(Keep);
        foreach (var player in players.Where(player => player.Stage == Stage.Playing))
        {
            if (ClanOf(player.Id) is { } clan) TellMember(clan, player.Id);
        }
        Later(KeepEvery, KeepAll);
    }

    private void RememberCommons()
    {
        if (characters.LoadCommons() is not { } commons) return;
        lastPlayerId = commons.LastPlayerId;
        clans.Clear();
        clans.AddRange(commons.Clans);
        lastNote = clans.SelectMany(clan => clan.Board).Select(note => note.Id).DefaultIfEmpty().Max();
        // A buyer has come while the server was away.
        offers.AddRange(commons.Offers.Select(offer => offer with { Id = ++lastOffer, IsSold = true }));
    }
}
