/*
 * Plays a picking game in two requests: one chooses the currency and shows the prizes, the other
 * claims what was picked. The currency is remembered on the player between them, because a claim
 * does not name it. The whole cost is checked before money, tickets or prizes move.
 */
namespace Vorlan.Practice;

/// <summary>The picking game of the function tab: what is picked in time may be kept.</summary>
public sealed partial class World
{
    private const int MiniGames = 54, GoldPick = 1000, GemPick = 1, Ticket = 457;
    /// <summary>
    /// Its length is also the highest number of picks in one claim.
    /// </summary>
    private static readonly int[] prizes = [BeanTree.Bean, GingerTea, 30, 31, 32, PaperKite, PotOfTea];

    private void OfferRace(Player player) => Ask(player, MiniGames, data.Line("picking game"),
        (data.Line("for gold"), () => StartRace(player, Payment.GOLD)), (data.Line("for gems"), () => StartRace(player, Payment.GEMS)), (data.Line("not now"), DoNothing));

    private void StartRace(Player player, int currency)
    {
        player.RaceCurrency = currency;
        player.Send(new Packet(RACE).Byte(0).List(prizes, (p, item) => p.Short(data.Items[item].Icon)).Byte(currency).Int(currency == Payment.GOLD ? GoldPick : GemPick).Short(Ticket));
    }

    private void Race(Player player, Request r)
    {
        // Values below CLAIM are the currencies themselves, so the action can be passed on as one.
        int action = r.Byte(Payment.GOLD, RaceStep.CLAIM);
        if (action != RaceStep.CLAIM)
        {
            StartRace(player, action);
            return;
        }
        int picked = Math.Min(r.Byte(0, 127), prizes.Length);
        var c = player.Character;
        // Tickets count first, money only for the rest.
        int tickets = Array.FindIndex(c.Bag, stack => stack?.Template == Ticket);
        // With 5 picks and 3 tickets, 2 picks are paid: 2000 gold or 2 gems. Only the first stack
        // of tickets counts.
        int used = tickets < 0 ? 0 : Math.Min(c.Bag[tickets]!.Quantity, picked);
        long cost = (long)(picked - used) * (player.RaceCurrency == Payment.GOLD ? GoldPick : GemPick);
        if ((player.RaceCurrency == Payment.GOLD ? c.Gold : c.Gems) < cost)
        {
            player.Notice(data.Line(player.RaceCurrency == Payment.GOLD ? "no gold" : "few gems"));
            return;
        }
        if (player.RaceCurrency == Payment.GOLD) c.Gold -= cost;
        else c.Gems -= (int)cost;
        // Without tickets used is 0, so the slot -1 is never touched.
        for (; used > 0; used--) UseUp(player, tickets);
        // Shuffled and cut, so no prize comes twice in a claim, and 7 picks win all seven.
        int[] won = prizes.OrderBy(_ => random.Next()).Take(picked).ToArray();
        foreach (int item in won) AddToBag(player, item, 1);
        player.Send(new Packet(RACE).Byte(1).List(won, (p, item) => p.Short(data.Items[item].Icon)));
        SendPurse(player);
        SendBag(player);
    }
}
