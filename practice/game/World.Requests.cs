namespace Vorlan.Practice;

/// <summary>Every request that a client may send: one line each.</summary>
public sealed partial class World
{
    /// <param name="Name">What a log line calls the request.</param>
    /// <param name="HasSecret">The payload holds a password or a code and is never logged.</param>
    private sealed record Rule(string Name, Stage From, Stage Until, Action<Player, Request> Answer, bool HasSecret);

    private void AddRules()
    {
        // Entrance
        On(-29, 2, "client information", ClientInformation, Stage.Connected);
        On(-29, 0, "login", Login, Stage.Connected, hasSecret: true);
        On(-29, 1, "register", Register, Stage.Connected, hasSecret: true);
        On(-101, "guest account", GuestAccount, Stage.Connected);
        On(126, "device", (_, r) => r.Text(), Stage.Connected);
        On(-38, "client is ready", Nothing, Stage.Connected);
        On(-120, "echo", Nothing, Stage.Connected);
        On(-121, "second echo", Nothing, Stage.Connected);
        On(-28, 13, "data are current", DataAreCurrent, Stage.Accepted, Stage.Accepted);
        On(-28, 2, "create a character", CreateCharacter, Stage.Creating, Stage.Creating);
        On(-41, "names of the power levels", PowerLevels);
        On(-39, "the map is open", MapIsOpen);

        // Data and pictures
        On(-74, "resources", Resources, Stage.Connected);
        On(-87, "looks", (p, _) => p.Send(DataFor(p).Looks), Stage.Accepted);
        On(-28, 6, "maps", (p, _) => p.Send(DataFor(p).Maps), Stage.Accepted);
        On(-28, 7, "skills", (p, _) => p.Send(DataFor(p).Skills), Stage.Accepted);
        On(-28, 8, "items", (p, _) => Array.ForEach(DataFor(p).Items, p.Send), Stage.Accepted);
        On(-28, 10, "tiles of a map", MapTiles);
        On(-67, "small image", SmallImage, Stage.Connected);
        On(66, "named image", NamedImage, Stage.Connected);
        On(-32, "decoration image", DecorationImage, Stage.Connected);
        On(11, "monster pictures", MonsterPictures, Stage.Connected);
        On(-66, "effect pictures", EffectPictures, Stage.Connected);
        On(-63, "thing on the back", BackPictures, Stage.Connected);
        On(-62, "clan icon", ClanIcon, Stage.Connected);
        On(-111, "image sources", (_, r) => TextList(r), Stage.Connected);
        On(-110, "stored record", StoredRecord, Stage.Connected);

        // Moving
        On(-7, "move", Move);
        On(-78, "move timing", (_, r) => r.Int(0, int.MaxValue));
        On(-23, "exit", TakeExit);
        On(-33, "exit to the own home", TakeExit);
        On(29, "zones", ListZones);
        On(21, "change zone", ChangeZone);
        On(18, "go to a player", GoToPlayer);
        On(-91, "travel", Travel);
        On(-105, "arrive", Nothing);

        // Fighting
        On(34, "choose a skill", ChooseSkill);
        On(-113, "skill keys", SkillKeys);
        On(54, "hit monsters", HitMonsters);
        On(-60, "hit players", HitPlayers);
        On(-45, "special skill", SpecialSkill);
        On(-16, "revive", ReviveHere);
        On(-15, "go home", GoHome);
        On(125, "fusion", (_, r) => r.Byte(4, 5));
        On(-59, "duel", (_, r) => { r.Byte(0, 2); r.Byte(3, 4); r.Int(); });
        On(-118, "challenge", (_, r) => r.Int(-1, int.MaxValue));
        On(-108, "order to the disciple", (_, r) => r.Byte(0, 5));
        On(-107, "disciple", NoDisciple);

        // Talking
        On(33, "talk to somebody", TalkTo);
        On(32, "answer a menu", AnswerTalk);
        On(22, "answer a menu of captions", AnswerMenu);
        On(27, "answer a menu of values", (_, r) => r.Short());
        On(-34, "bean tree", TouchBeanTree);
        On(44, "chat on the map", MapChat);
        On(-71, "chat with the world", WorldChat);
        On(-72, "private chat", (_, r) => { r.Int(); r.Text(); });

        // Belongings
        On(-43, "use an item", UseItem);
        On(-40, "move an item", MoveItem);
        On(-20, "pick up", PickUp);
        On(6, "buy", Buy);
        On(7, "sell", Sell);
        On(-30, 16, "spend potential", SpendPotential);
        On(-81, "combine", (_, r) => { if (r.Byte() == 1) Bytes(r); });
        On(-86, "trade", ReadTrade);
        On(-100, "market", ReadMarket);
        On(-104, "lock the bag", (_, r) => r.Int(0, 999999), hasSecret: true);
        On(-114, "out of beans", Nothing);

        // People
        On(-79, "look at a player", LookAtPlayer);
        On(-30, 63, "menu of a player", (_, r) => r.Int());
        On(-30, 64, "choice for a player", (_, r) => { r.Int(); r.Short(); });
        On(-80, "friends", (_, r) => ReadAction(r, 0, 2));
        On(-99, "enemies", (_, r) => ReadAction(r, 0, 2));
        On(-47, "search clans", (_, r) => r.Text());
        On(-46, "clan settings", (_, r) => { if (r.Byte(1, 4) is 2 or 4) { r.Byte(); r.Text(); } });
        On(-50, "clan members", (_, r) => r.Int());
        On(-51, "clan message", ReadClanMessage);
        On(-54, "beans for the clan", (_, r) => r.Int());
        On(-49, "answer to a newcomer", (_, r) => { r.Int(); r.Byte(0, 1); });
        On(-55, "leave the clan", Nothing);
        On(-56, "role in the clan", (_, r) => { r.Int(); r.Byte(-1, 2); });
        On(-57, "clan invitation", (_, r) => { if (r.Byte(0, 2) == 0) r.Int(); else { r.Int(); r.Int(); } });

        // Panel and forms
        On(-103, "flags", (_, r) => { if (r.Byte(0, 2) != 0) r.Byte(); });
        On(-76, "reward", (_, r) => r.Byte());
        On(112, "special skill entry", (_, r) => r.Byte());
        On(-96, "choice in a ranking", (_, r) => { r.Text(); r.Byte(); });
        On(69, "delete the account", Nothing);
        On(-85, "letter of the picture check", (_, r) => { r.Byte(0, 0); r.Byte(); });
        On(42, "account information", (_, r) => { for (int i = 0; i < 9; i++) r.Text(); }, Stage.Connected, hasSecret: true);
        On(-28, 16, "top-up card", (_, r) => { r.Text(); r.Text(); }, hasSecret: true);
        On(-28, 18, "new name", (_, r) => { r.Int(); r.Text(); });
        On(-28, 37, "protect the account", (_, r) => r.Int(), hasSecret: true);
        On(-28, 39, "protection code", (_, r) => r.Int(), hasSecret: true);
        On(-28, 41, "end the protection", (_, r) => r.Int(), hasSecret: true);
        On(-125, "input form", (_, r) => { int n = r.Byte(0, 127); for (int i = 0; i < n; i++) r.Text(); }, hasSecret: true);
        On(88, "text input", (_, r) => { r.Short(); r.Text(); }, Stage.Connected);
        On(127, "collection", (_, r) => { r.Byte(0, 1); if (r.Left > 0) r.Short(); });
        On(-127, "race", (_, r) => { r.Byte(); if (r.Left > 0) r.Byte(); });
    }

    private void On(int command, string name, Action<Player, Request> answer, Stage from = Stage.Playing, Stage until = Stage.Playing, bool hasSecret = false) =>
        rules.Add(Key(command, null), new Rule(name, from, until, WithEnd(answer), hasSecret));

    private void On(int command, int sub, string name, Action<Player, Request> answer, Stage from = Stage.Playing, Stage until = Stage.Playing, bool hasSecret = false) =>
        rules.Add(Key(command, sub), new Rule(name, from, until, WithEnd(answer), hasSecret));

    /// <summary>What a handler does not read must not be there.</summary>
    private static Action<Player, Request> WithEnd(Action<Player, Request> answer) => (player, request) =>
    {
        answer(player, request);
        request.End();
    };

    private Rule? FindRule(Request request)
    {
        if (request.Command is not (-28 or -29 or -30))
            return rules.GetValueOrDefault(Key(request.Command, null));
        return request.Left > 0 ? rules.GetValueOrDefault(Key(request.Command, request.Byte())) : null;
    }

    private static int Key(int command, int? sub) => command * 1000 + (sub ?? 500);

    /// <summary>The request as a log may show it: never with a password.</summary>
    private static string Describe(Rule? rule, Request request) => rule?.HasSecret ?? request.Command == -29
        ? $"{request.Command}, {request.Payload.Length} bytes"
        : $"{request.Command} [{Convert.ToHexString(request.Payload)}]";

    private static void Nothing(Player player, Request request) { }

    private static void Bytes(Request r)
    {
        for (int n = r.UnsignedByte(); n > 0; n--)
            r.Byte();
    }

    private static void TextList(Request r)
    {
        for (int n = r.Short(0, short.MaxValue); n > 0; n--)
            r.Text();
    }

    private static void ReadAction(Request r, int least, int most)
    {
        if (r.Byte(least, most) != 0)
            r.Int();
    }

    private static void ReadClanMessage(Player player, Request r)
    {
        switch (r.Byte(0, 2))
        {
            case 0:
                r.Text();
                break;
            case 2:
                r.Int();
                break;
        }
    }

    private static void ReadTrade(Player player, Request r)
    {
        switch (r.Byte())
        {
            case 0 or 1:
                r.Int();
                break;
            case 2:
                r.Byte();
                r.Int(0, int.MaxValue);
                break;
            case 4:
                r.Byte();
                break;
            case 3 or 5 or 7:
                break;
            default:
                throw new UnfitRequestException("no step of a trade");
        }
    }

    private static void ReadMarket(Player player, Request r)
    {
        int action = r.Byte(0, 5);
        if (action == 4)
        {
            r.Byte();
            r.Byte();
            return;
        }
        r.Short();
        if (action is 0 or 3)
        {
            r.Byte(0, 1);
            r.Int(1, int.MaxValue);
        }
        if (action == 0)
            r.Int(1, int.MaxValue);
    }
}
