/*
 * Shows that open a screen of the client or act on its connection, with the handlers for what the
 * client sends back. AddScreenShows files them by word for ReadShows. A show that awaits an answer
 * leaves its state on the player: IsOnVoyage for Arrive, WantedKeys for PictureKey. Rewards are
 * kept in the character's RewardsTaken, which SendRewards shows and TakeReward fills.
 */
namespace Vorlan.Practice;

public sealed partial class World
{
    /// <summary>
    /// The map where a voyage ends, and the one that the last call of the dragon names.
    /// </summary>
    private const int SkyAnchor = 24;

    private void AddScreenShows(Dictionary<string, Action<Player, int>> beginnings)
    {
        beginnings["cards"] = (player, _) => SendCards(player);
        beginnings["race"] = (player, _) => OfferRace(player);
        beginnings["voyage"] = (player, kind) =>
        {
            // Without this mark Arrive ignores the client's word that the voyage is over.
            player.IsOnVoyage = true;
            player.Send(new Packet(TRAVEL).Short(10).Byte(kind < 0 ? random.Next(2) : kind));
        };
        beginnings["check"] = (player, _) => StartPictureCheck(player);
        beginnings["rewards"] = (player, _) => SendRewards(player);
        beginnings["bulk"] = (player, _) => OpenShop(player, ShopKind.BULK);
        beginnings["presents"] = (player, _) => OpenShop(player, ShopKind.RECEIVED);
        beginnings["account"] = (player, _) => player.Send(new Packet(ACCOUNT_INFO).Byte(0));
        beginnings["card"] = (player, _) => player.Send(new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.TOP_UP_CARD));
        beginnings["name"] = (player, _) => player.Send(new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.RENAME).Int(player.Id));

        beginnings["drop"] = (player, _) => player.Link.Drop();
        beginnings["again"] = (player, _) => player.Send(new Packet(RELOGIN).Byte(1));
        // Without a number the player's language, as a number, picks the server.
        beginnings["move"] = (player, server) => player.Send(new Packet(CHANGE_SERVER).Byte(server < 0 ? (int)player.Language : server));
        beginnings["list"] = (player, _) => player.Send(new Packet(SHOW_SERVER_LIST));
        beginnings["clear"] = (player, _) => player.Send(new Packet(CLIENT_TYPE_RESET).Byte(4));
        beginnings["void"] = (player, _) => player.Send(new Packet(LOGIN_REFUSED).Flag(true));
        // The 3 is the length of "tea" in bytes and must change with it. Both records use the key
        // 7, so the second step speaks of what the first has stored.
        beginnings["records"] = (player, _) => SendAll(player, new Packet(PING), new Packet(PING_2), new Packet(IMAGE_SOURCES).Short(0),
            new Packet(STORED_RECORD).Byte(RecordStep.STORE).Int(7).Short(3).Raw("tea"u8), new Packet(STORED_RECORD).Byte(RecordStep.SEND).Int(7));
    }

    /// <summary>The form stays open until a map comes.</summary>
    private void AccountForm(Player player, Request r)
    {
        const int texts = 9;
        // The texts are read and dropped. Afterwards the player enters the same map, zone and spot
        // again, which closes the form.
        for (int i = 0; i < texts; i++) r.Text();
        if (player.Place is { } place) ChangeMap(player, place.Map, place.Zone, player.At);
        Thank(player);
    }

    /// <summary>
    /// Counts once for each voyage: the mark is cleared before the change of map, so a repeated
    /// request does nothing.
    /// </summary>
    private void Arrive(Player player, Request r)
    {
        if (!player.IsOnVoyage) return;
        player.IsOnVoyage = false;
        ChangeMap(player, data.Maps[SkyAnchor], 0, LandingOn(data.Maps[SkyAnchor]));
    }

    // -- Picture check

    private void StartPictureCheck(Player player)
    {
        const int keys = 4;
        player.WantedKeys = string.Concat(Enumerable.Range(0, keys).Select(_ => random.Next(10)));
        // For the wanted keys 7372 this offers 237: each digit once and sorted, so neither order
        // nor repetition shows.
        string offered = string.Concat(player.WantedKeys.Distinct().Order());
        player.Send(new Packet(PICTURE_CHECK).Byte(0).Add(p =>
        {
            byte[] png = PlainPicture.Digits(player.WantedKeys, player.Zoom);
            p.Short(png.Length).Raw(png);
        }).Text(offered));
    }

    /// <summary>
    /// Takes one key at a time and cuts it off the front of WantedKeys. With 7372 wanted, a 7
    /// leaves 372; a wrong key is answered with 1 and leaves the rest as it was.
    /// </summary>
    private void PictureKey(Player player, Request r)
    {
        r.Byte(0, 0);
        char key = (char)r.UnsignedByte();
        // No check is running or it is already solved; the index below would fail on an empty
        // string.
        if (player.WantedKeys == "") return;
        if (player.WantedKeys[0] != key)
        {
            player.Send(new Packet(PICTURE_CHECK).Byte(1));
            return;
        }
        player.WantedKeys = player.WantedKeys[1..];
        if (player.WantedKeys == "") player.Send(new Packet(PICTURE_CHECK).Byte(2));
    }

    // -- Rewards

    private Text[] RewardedDeeds => data.Lines("rewarded deeds");

    private void SendRewards(Player player)
    {
        const int gems = 5;
        // Counts along inside the callback. The arguments run from left to right, so the first
        // flag must read row before row++ moves it on. With four deeds, rows 0 to 2 get true and
        // row 3 false.
        int row = 0;
        var rewards = RewardedDeeds;
        player.Send(new Packet(ACHIEVEMENTS).Byte(0).List(rewards, (p, reward) =>
            p.Text(reward.In(player.Language)).Text("").Short(gems).Flag(row < rewards.Length - 1).Flag(player.Character.RewardsTaken.Contains(row++))));
    }

    private void TakeReward(Player player, Request r)
    {
        // The last deed can't be taken, in step with the flag in SendRewards: of four deeds, rows
        // 0 to 2 are allowed.
        int row = r.Byte(0, RewardedDeeds.Length - 2);
        // Add gives false for a row that is already there, so each reward is paid once.
        if (!player.Character.RewardsTaken.Add(row)) return;
        // The same five that SendRewards promises as gems; change both together.
        player.Character.LockedGems += 5;
        player.Send(new Packet(ACHIEVEMENTS).Byte(1).Byte(row));
        SendPurse(player);
    }
}
