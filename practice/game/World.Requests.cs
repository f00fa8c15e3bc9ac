/*
 * Holds the table that leads from a command number to its handler. AddRules fills it through On,
 * which wraps each handler so that the request must be read to its end; FindRule looks a request
 * up, and Describe puts it into words for a log. A rule also carries the stages between which it
 * is meant to be allowed. Handlers therefore have to read every field, even those they do not
 * need, which is why some entries here read values and drop them.
 */
namespace Vorlan.Practice;

/// <summary>Every request that a client may send: one line each.</summary>
public sealed partial class World
{
    /// <param name="Name">What a log line calls the request.</param>
    /// <param name="HasSecret">The payload holds a password or a code and is never logged.</param>
    private sealed record Rule(string Name, Stage From, Stage Until, Action<Player, Request> Answer, bool HasSecret);

    /// <summary>
    /// Without stages a rule holds for Playing alone. With Stage.Connected as the only stage given
    /// it reaches from there until Playing, since the upper end keeps its default.
    /// </summary>
    private void AddRules()
    {
        // Entrance
        On(NOT_LOGIN_COMMAND, NotLoginCommand.CLIENT_INFO, "client information", ClientInformation, Stage.Connected);
        // The mark hasSecret makes Describe show the command and the length instead of the
        // payload.
        On(NOT_LOGIN_COMMAND, NotLoginCommand.LOGIN, "login", Login, Stage.Connected, hasSecret: true);
        On(NOT_LOGIN_COMMAND, NotLoginCommand.REGISTER, "register", Register, Stage.Connected, hasSecret: true);
        On(GUEST_LOGIN, "guest account", GuestAccount, Stage.Connected);
        // The text is read only to reach the end of the request.
        On(DEVICE_TEXT, "device", (_, r) => r.Text(), Stage.Connected);
        On(CLIENT_READY, "client is ready", Nothing, Stage.Connected);
        On(PING, "echo", Nothing, Stage.Connected);
        On(PING_2, "second echo", Nothing, Stage.Connected);
        // Both ends are given, so this rule and the next hold for a single stage and not for
        // players already in the game.
        On(NOT_MAP_COMMAND, NotMapCommand.DATA_ARE_CURRENT, "data are current", DataAreCurrent, Stage.Accepted, Stage.Accepted);
        On(NOT_MAP_COMMAND, NotMapCommand.CREATE_CHARACTER, "create a character", CreateCharacter, Stage.Creating, Stage.Creating);
        On(LEVEL_NAMES, "names of the power levels", PowerLevels);
        On(SCREEN_SHOWN, "the map is open", MapIsOpen);

        // Data and pictures
        On(RESOURCE_DOWNLOAD, "resources", Resources, Stage.Connected);
        // Looks, maps and skills are ready packets chosen by DataFor for this player; nothing is
        // built here.
        On(GAME_DATA, "looks", (p, _) => p.Send(DataFor(p).Looks), Stage.Connected);
        On(NOT_MAP_COMMAND, NotMapCommand.MAPS, "maps", (p, _) => p.Send(DataFor(p).Maps), Stage.Connected);
        On(NOT_MAP_COMMAND, NotMapCommand.SKILLS, "skills", (p, _) => p.Send(DataFor(p).Skills), Stage.Connected);
        // Items are spread over several packets, sent in the order of the array.
        On(NOT_MAP_COMMAND, NotMapCommand.ITEMS, "items", (p, _) => Array.ForEach(DataFor(p).Items, p.Send), Stage.Connected);
        On(NOT_MAP_COMMAND, NotMapCommand.MAP_GRID, "tiles of a map", MapTiles);
        On(SMALL_IMAGE, "small image", SmallImage, Stage.Connected);
        On(NAMED_IMAGE, "named image", NamedImage, Stage.Connected);
        On(BACKGROUND_IMAGE, "decoration image", DecorationImage, Stage.Connected);
        On(MOB_TEMPLATE, "monster pictures", MonsterPictures, Stage.Connected);
        On(EFFECT_TEMPLATE, "effect pictures", EffectPictures, Stage.Connected);
        On(BAG_FRAMES, "thing on the back", BackPictures, Stage.Connected);
        On(CLAN_ICON_FRAMES, "clan icon", ClanIcon, Stage.Connected);
        On(IMAGE_SOURCES, "image sources", (_, r) => TextList(r), Stage.Connected);
        On(STORED_RECORD, "stored record", StoredRecord, Stage.Connected);

        // Moving
        On(CHAR_MOVE, "move", Move);
        On(MOVE_TIMING, "move timing", (_, r) => r.Int(0, int.MaxValue));
        On(EXIT, "exit", TakeExit);
        // Shares its handler with EXIT, so a change in TakeExit touches both commands.
        On(OFFLINE_EXIT, "exit to the own home", TakeExit);
        On(ZONE_LIST, "zones", ListZones);
        On(CHANGE_ZONE, "change zone", ChangeZone);
        On(GO_TO_PLAYER, "go to a player", GoToPlayer);
        On(TRANSPORT_LIST, "travel", Travel);
        On(TRAVEL, "arrive", Arrive);

        // Fighting
        On(SELECT_SKILL, "choose a skill", ChooseSkill);
        On(SKILL_SLOTS, "skill keys", SkillKeys);
        On(PLAYER_ATTACK_NPC, "hit monsters", HitMonsters);
        On(ATTACK_CHARS, "hit players", HitPlayers);
        On(SKILL_STATE, "special skill", SpecialSkill);
        On(OWN_REVIVAL, "revive", ReviveHere);
        On(RETURN_HOME, "go home", GoHome);
        // Passed on to the others in the place, not to the sender. Only 4 and 5 are let through,
        // and nothing about the player is changed here.
        On(FUSION, "fusion", (player, r) => player.Place!.Tell(new Packet(FUSION).Byte(r.Byte(4, 5)).Int(player.Id), except: player));
        On(DUEL_INVITATION, "duel", AskForFight);
        On(CHALLENGE, "challenge", Challenge);
        On(DISCIPLE_ORDER, "order to the disciple", OrderDisciple);
        On(DISCIPLE, "disciple", ShowDisciple);

        // Talking
        On(OPEN_UI_MENU, "talk to somebody", TalkTo);
        On(NPC_MENU, "answer a menu", AnswerTalk);
        On(MENU_CHOICE, "answer a menu of captions", AnswerMenu);
        // The chosen value has no effect; it is read and the player is thanked.
        On(VALUE_MENU, "answer a menu of values", (player, r) => { r.Short(); Thank(player); });
        On(MAGIC_TREE, "bean tree", TouchBeanTree);
        On(CHAR_CHAT, "chat on the map", MapChat);
        On(WORLD_CHAT, "chat with the world", WorldChat);
        On(PRIVATE_CHAT, "private chat", PrivateChat);

        // Belongings
        On(USE_ITEM, "use an item", UseItem);
        On(MOVE_ITEM, "move an item", MoveItem);
        On(OWN_PICK_UP, "pick up", PickUp);
        On(BUY, "buy", Buy);
        On(SELL, "sell", Sell);
        // CHAR_COMMAND is one of the three commands with a sub-command, so its rules need the
        // longer form of On. A new command of this kind must also be named in FindRule, or its
        // rules are never found.
        On(CHAR_COMMAND, CharCommand.SPEND_POTENTIAL, "spend potential", SpendPotential);
        On(COMBINE, "combine", Combine);
        On(TRADE, "trade", TakeTradeStep);
        On(MARKET_PAGE, "market", Market);
        On(BAG_LOCK, "lock the bag", LockBag, hasSecret: true);
        On(OUT_OF_BEANS, "out of beans", Nothing);

        // People
        On(PLAYER_POWER, "look at a player", LookAtPlayer);
        On(CHAR_COMMAND, CharCommand.PLAYER_MENU, "menu of a player", PlayerMenu);
        On(CHAR_COMMAND, CharCommand.PLAYER_MENU_CHOICE, "choice for a player", PlayerMenuChoice);
        On(FRIENDS, "friends", Friends);
        On(ENEMIES, "enemies", Enemies);
        On(CLAN_SEARCH, "search clans", SearchClans);
        On(CLAN_ICONS, "clan settings", ClanSettings);
        On(CLAN_MEMBERS, "clan members", ClanMembers);
        On(CLAN_MESSAGE, "clan message", ClanMessage);
        On(CLAN_DONATION, "beans for the clan", GiveBean);
        On(CLAN_JOIN_ANSWER, "answer to a newcomer", AnswerNewcomer);
        On(LEAVE_CLAN, "leave the clan", LeaveClan);
        On(CLAN_ROLE, "role in the clan", SetRole);
        On(CLAN_INVITATION, "clan invitation", ClanInvitation);

        // Panel and forms
        On(FLAGS, "flags", Flags);
        On(ACHIEVEMENTS, "reward", TakeReward);
        On(ABILITIES, "special ability", Ability);
        On(RANKING, "choice in a ranking", PickFromRanking);
        // Nothing is deleted here: the player is only thanked.
        On(DELETE_ACCOUNT_ENTRY, "delete the account", (player, _) => Thank(player));
        On(PICTURE_CHECK, "key of the picture check", PictureKey);
        On(ACCOUNT_INFO, "account information", AccountForm, Stage.Connected, hasSecret: true);
        // Two texts are read and dropped; no top-up takes place here.
        On(NOT_MAP_COMMAND, NotMapCommand.TOP_UP_CARD, "top-up card", (player, r) => { r.Text(); r.Text(); Thank(player); }, hasSecret: true);
        On(NOT_MAP_COMMAND, NotMapCommand.RENAME, "new name", Rename);
        // This and the next two read a number, drop it and send no answer.
        On(NOT_MAP_COMMAND, NotMapCommand.PROTECT_ACCOUNT, "protect the account", (_, r) => r.Int(), hasSecret: true);
        On(NOT_MAP_COMMAND, NotMapCommand.PROTECTION_CODE, "protection code", (_, r) => r.Int(), hasSecret: true);
        On(NOT_MAP_COMMAND, NotMapCommand.END_PROTECTION, "end the protection", (_, r) => r.Int(), hasSecret: true);
        // The first byte tells how many texts follow; with 0 none is read and the player is still
        // thanked.
        On(INPUT_FORM, "input form", (player, r) => { for (int n = r.Byte(0, 127); n > 0; n--) r.Text(); Thank(player); }, hasSecret: true);
        On(TEXT_INPUT, "text input", (player, r) => { r.Short(); r.Text(); Thank(player); }, Stage.Connected);
        On(COLLECTION, "collection", Collection);
        On(RACE, "race", Race);
    }

    /// <summary>
    /// For commands without a sub-command. A second rule under the same key makes Add throw, so a
    /// doubled entry shows up when the table is filled.
    /// </summary>
    private void On(int command, string name, Action<Player, Request> answer, Stage from = Stage.Playing, Stage until = Stage.Playing, bool hasSecret = false) =>
        rules.Add(Key(command, null), new Rule(name, from, until, WithEnd(answer), hasSecret));

    /// <summary>
    /// For commands whose first payload byte is a sub-command. FindRule has read that byte already,
    /// so the handler starts with the field after it.
    /// </summary>
    private void On(int command, int sub, string name, Action<Player, Request> answer, Stage from = Stage.Playing, Stage until = Stage.Playing, bool hasSecret = false) =>
        rules.Add(Key(command, sub), new Rule(name, from, until, WithEnd(answer), hasSecret));

    /// <summary>What a handler does not read must not be there.</summary>
    private static Action<Player, Request> WithEnd(Action<Player, Request> answer) => (player, request) =>
    {
        // Only after the handler has run is it known what is left over, so its changes are already
        // made when End is called.
        answer(player, request);
        request.End();
    };

    private Rule? FindRule(Request request)
    {
        // For the three commands with a sub-command the lookup reads a byte of the request. It
        // must therefore run once per request and before the handler; an empty payload finds no
        // rule.
        if (request.Command is not (NOT_MAP_COMMAND or NOT_LOGIN_COMMAND or CHAR_COMMAND)) return rules.GetValueOrDefault(Key(request.Command, null));
        return request.Left > 0 ? rules.GetValueOrDefault(Key(request.Command, request.Byte())) : null;
    }

    /// <summary>
    /// A sub-command is one byte and cannot reach 500, so that number stands for having none:
    /// command 5 gives 5500 alone and 5007 with sub-command 7. Steps of 1000 keep neighbouring
    /// commands apart, negative ones too.
    /// </summary>
    private static int Key(int command, int? sub) => command * 1000 + (sub ?? 500);

    /// <summary>The request as a log may show it: never with a password.</summary>
    private static string Describe(Rule? rule, Request request) => rule?.HasSecret ?? request.Command == NOT_LOGIN_COMMAND
        ? $"{request.Command}, {request.Payload.Length} bytes"
        : $"{request.Command} [{Convert.ToHexString(request.Payload)}]";

    /// <summary>
    /// Still wrapped by WithEnd, so such a request has to come without a payload.
    /// </summary>
    private static void Nothing(Player player, Request request) { }

    private static void TextList(Request r)
    {
        // The lower bound refuses a negative count; with 0 nothing more is read.
        for (int n = r.Short(0, short.MaxValue); n > 0; n--) r.Text();
    }
}
