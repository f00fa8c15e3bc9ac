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
        On(-87, "looks", (p, _) => p.Send(DataFor(p).Looks), Stage.Connected);
        On(-28, 6, "maps", (p, _) => p.Send(DataFor(p).Maps), Stage.Connected);
        On(-28, 7, "skills", (p, _) => p.Send(DataFor(p).Skills), Stage.Connected);
        On(-28, 8, "items", (p, _) => Array.ForEach(DataFor(p).Items, p.Send), Stage.Connected);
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
        On(-105, "arrive", Arrive);

        // Fighting
        On(34, "choose a skill", ChooseSkill);
        On(-113, "skill keys", SkillKeys);
        On(54, "hit monsters", HitMonsters);
        On(-60, "hit players", HitPlayers);
        On(-45, "special skill", SpecialSkill);
        On(-16, "revive", ReviveHere);
        On(-15, "go home", GoHome);
        On(125, "fusion", (player, r) => player.Place!.Tell(new Packet(125).Byte(r.Byte(4, 5)).Int(player.Id), except: player));
        On(-59, "duel", AskForFight);
        On(-118, "challenge", Challenge);
        On(-108, "order to the disciple", OrderDisciple);
        On(-107, "disciple", ShowDisciple);

        // Talking
        On(33, "talk to somebody", TalkTo);
        On(32, "answer a menu", AnswerTalk);
        On(22, "answer a menu of captions", AnswerMenu);
        On(27, "answer a menu of values", (player, r) => { r.Short(); Thank(player); });
        On(-34, "bean tree", TouchBeanTree);
        On(44, "chat on the map", MapChat);
        On(-71, "chat with the world", WorldChat);
        On(-72, "private chat", PrivateChat);

        // Belongings
        On(-43, "use an item", UseItem);
        On(-40, "move an item", MoveItem);
        On(-20, "pick up", PickUp);
        On(6, "buy", Buy);
        On(7, "sell", Sell);
        On(-30, 16, "spend potential", SpendPotential);
        On(-81, "combine", Combine);
        On(-86, "trade", TradeStep);
        On(-100, "market", Market);
        On(-104, "lock the bag", LockBag, hasSecret: true);
        On(-114, "out of beans", Nothing);

        // People
        On(-79, "look at a player", LookAtPlayer);
        On(-30, 63, "menu of a player", PlayerMenu);
        On(-30, 64, "choice for a player", PlayerMenuChoice);
        On(-80, "friends", Friends);
        On(-99, "enemies", Enemies);
        On(-47, "search clans", SearchClans);
        On(-46, "clan settings", ClanSettings);
        On(-50, "clan members", ClanMembers);
        On(-51, "clan message", ClanMessage);
        On(-54, "beans for the clan", GiveBean);
        On(-49, "answer to a newcomer", AnswerNewcomer);
        On(-55, "leave the clan", LeaveClan);
        On(-56, "role in the clan", SetRole);
        On(-57, "clan invitation", ClanInvitation);

        // Panel and forms
        On(-103, "flags", Flags);
        On(-76, "reward", TakeReward);
        On(112, "special ability", Ability);
        On(-96, "choice in a ranking", PickFromRanking);
        On(69, "delete the account", (player, _) => Thank(player));
        On(-85, "key of the picture check", PictureKey);
        On(42, "account information", AccountForm, Stage.Connected, hasSecret: true);
        On(-28, 16, "top-up card", (player, r) => { r.Text(); r.Text(); Thank(player); }, hasSecret: true);
        On(-28, 18, "new name", Rename);
        On(-28, 37, "protect the account", (_, r) => r.Int(), hasSecret: true);
        On(-28, 39, "protection code", (_, r) => r.Int(), hasSecret: true);
        On(-28, 41, "end the protection", (_, r) => r.Int(), hasSecret: true);
        On(-125, "input form", (player, r) => { for (int n = r.Byte(0, 127); n > 0; n--) r.Text(); Thank(player); }, hasSecret: true);
        On(88, "text input", (player, r) => { r.Short(); r.Text(); Thank(player); }, Stage.Connected);
        On(127, "collection", Collection);
        On(-127, "race", Race);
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
        if (request.Command is not (-28 or -29 or -30)) return rules.GetValueOrDefault(Key(request.Command, null));
        return request.Left > 0 ? rules.GetValueOrDefault(Key(request.Command, request.Byte())) : null;
    }

    private static int Key(int command, int? sub) => command * 1000 + (sub ?? 500);

    /// <summary>The request as a log may show it: never with a password.</summary>
    private static string Describe(Rule? rule, Request request) => rule?.HasSecret ?? request.Command == -29
        ? $"{request.Command}, {request.Payload.Length} bytes"
        : $"{request.Command} [{Convert.ToHexString(request.Payload)}]";

    private static void Nothing(Player player, Request request) { }

    private static void TextList(Request r)
    {
        for (int n = r.Short(0, short.MaxValue); n > 0; n--) r.Text();
    }
}
