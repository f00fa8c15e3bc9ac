/*
 * Takes a connection from its first message to a map. ClientInformation sends checks and a
 * version, Login or Register ends in Accept, which binds the account to the connection, and
 * DataAreCurrent then loads the character, makes the practice one or asks for a new one through
 * CreateCharacter. Enter is the common last step. The list of players, the last id given and
 * queueEnds are shared by all connections, while saved characters are found by account name.
 */
namespace Vorlan.Practice;

/// <summary>From the connect to the first map.</summary>
public sealed partial class World
{
    /// <summary>The account of the character that has everything.</summary>
    public const string PracticeAccount = "practice";
    private const int ResourceVersion = 1;
    /// <summary>
    /// Three heads for each race, in order of race: race 1 owns 9, 29 and 32. CreateCharacter and
    /// ShowDisciple slice it from race * 3, so the order and the groups of three must stay.
    /// </summary>
    private static readonly int[] playerHeads = [64, 30, 31, 9, 29, 32, 6, 27, 28];

    /// <summary>When the account "queue" is let in. Whoever comes back earlier waits anew.</summary>
    private long queueEnds = long.MaxValue;

    /// <summary>
    /// The number of the language is the index, so gameData must be in the order of the enum.
    /// </summary>
    private GameData DataFor(Player player) => gameData[(int)player.Language];

    private void ClientInformation(Player player, Request r)
    {
        // Fields are read in the order of the request; only the zoom is kept, but what stands
        // before it must be read to reach it.
        r.Byte();
        player.Zoom = r.Byte(1, 4);
        r.Flag();
        r.Int(100, 10000);
        r.Int(100, 10000);
        r.Flag();
        r.Flag();
        r.Text();
        r.Int();
        SendPictureChecks(player);
        SendTileTypes(player);
        player.Send(new Packet(RESOURCE_DOWNLOAD).Byte(0).Int(ResourceVersion));
    }

    private void Login(Player player, Request r)
    {
        string user = r.Text(100), password = r.Text(100);
        r.Text(20);
        int kind = r.Byte(LoginKind.ACCOUNT, LoginKind.GUEST);
        if (user == "") throw new UnfitRequestException("the account has no name");
        // Whoever sits at this machine is the player: no password is asked for, and none is kept.
        _ = password;
        // Account names are put in lower case, so capitals do not make another account; guest
        // names stay as sent and skip Refuse.
        if (kind == LoginKind.ACCOUNT && Refuse(player, user.ToLowerInvariant())) return;
        Accept(player, kind == LoginKind.GUEST ? user : user.ToLowerInvariant());
    }

    /// <summary>Some account names show what a busy server answers.</summary>
    private bool Refuse(Player player, string user)
    {
        // True means the player has been answered and the login stops.
        const int waitingSeconds = 30;
        string reason = data.Line("closed").In(player.Language);
        switch (user)
        {
            case "refused":
                player.Send(new Packet(LOGIN_REFUSED).Flag(false).Text(reason));
                return true;
            case "full":
                player.Send(new Packet(ALERT).Text(reason));
                return true;
            // The client comes back over a new connection.
            case "queue" when Now < queueEnds:
                // Asked at second 0, the player is told 30 seconds but may pass from second 29, so
                // one who is slightly early still gets in. The end is one for all connections, and
                // the first to pass resets it.
                queueEnds = Now + (waitingSeconds - 1) * 1000;
                player.Send(new Packet(LOGIN_WAIT).Short(waitingSeconds));
                return true;
            case "queue":
                queueEnds = long.MaxValue;
                return false;
            default:
                return false;
        }
    }

    private void Register(Player player, Request r)
    {
        string user = r.Text(100);
        r.Text(100);
        // With more fields the player has been a guest: that character is saved under the new
        // account, and the guest's own entry stays. A guest without one brings nothing.
        if (r.Left > 0)
        {
            string guest = r.Text(100);
            r.Text(100);
            if (characters.Load(guest) is { } kept) characters.Save(user.ToLowerInvariant(), kept);
        }
        Accept(player, user.ToLowerInvariant());
    }

    /// <summary>The first guest name that belongs to nobody.</summary>
    private void GuestAccount(Player player, Request r)
    {
        r.Text();
        r.Byte(1, 1);
        // Both tests below are needed, as a guest who is still creating a character has nothing
        // saved. With guest1 online and guest2 saved the answer is guest3.
        int number = 1;
        while (players.Exists(p => p.Account == $"guest{number}") || characters.Load($"guest{number}") != null) number++;
        player.Send(new Packet(GUEST_LOGIN).Text($"guest{number}"));
    }

    private void Accept(Player player, string account)
    {
        // Whoever takes another account over the same link leaves the one before.
        Leave(player);
        if (players.Find(p => p.Account == account) is { } earlier)
        {
            Leave(earlier);
            // The alert goes out before the link is closed, or it could not arrive.
            earlier.Send(new Packet(ALERT).Text(data.Line("taken over").In(earlier.Language)));
            earlier.Link.Close();
        }
        players.Add(player);
        player.LogIn(account);
        // Provisional: Enter puts the character's earlier id in its place if nobody has it.
        player.Id = ++lastPlayerId;
        var versions = DataFor(player);
        player.Send(new Packet(NOT_MAP_COMMAND).Byte(NotMapCommand.LOGIN_ACCEPTED)
            .Byte(versions.LooksVersion).Byte(versions.MapsVersion).Byte(versions.SkillsVersion).Byte(versions.ItemsVersion).Byte(0)
            .List(data.PowerLevels, (p, level) => p.Long(level.Power)));
    }

    private void DataAreCurrent(Player player, Request r)
    {
        SendDecorations(player);
        // A saved character comes first, so the practice one is made only when its account has
        // none.
        if (characters.Load(player.Account) is { } character) player.Character = character;
        else if (player.Account == PracticeAccount)
        {
            player.Character = NewPracticeCharacter();
            Rest(player);
        }
        if (player.HasCharacter)
        {
            // A task that the world no longer has was its last one.
            if (!data.Quests.Exists(quest => quest.Id == player.Character.Quest)) player.Character.Quest = data.Quests[^1].Id;
            Enter(player);
            return;
        }
        player.Stage = Stage.Creating;
        player.Send(new Packet(CREATE_CHARACTER));
    }

    private void CreateCharacter(Player player, Request r)
    {
        string name = r.Text(15);
        int race = r.Byte(0, 2), head = r.Byte();
        if (name.Length < 5) throw new UnfitRequestException("a name has 5 to 15 letters");
        if (!playerHeads.AsSpan(race * 3, 3).Contains(head)) throw new UnfitRequestException($"head {head} is not one of race {race}");
        // A taken name leaves the player in creation, free to send another.
        if (IsTaken(player, name)) return;
        player.Character = NewCharacter(name, race, head);
        Rest(player);
        Keep(player);
        Enter(player);
        player.Notice(data.Line("welcome"));
    }

    /// <summary>Clans and the market know their people by name, so nobody gets that of somebody else.</summary>
    private bool IsTaken(Player player, string name)
    {
        if (!characters.HasName(name)) return false;
        player.Send(new Packet(ALERT).Text(data.Line("taken name").In(player.Language)));
        return true;
    }

    private Character NewCharacter(string name, int race, int head)
    {
        // Races 0 to 2 start on maps 39 to 41, which must have a place for new players.
        var map = data.Maps[39 + race];
        var start = map.NewPlayers!.Value;
        var character = new Character { Name = name, Race = race, Head = head, Map = map.Id, X = start.X, Y = start.Y, BeansCounted = Date };
        character.Skills.Add(FirstSkill(race).Id);
        // Race 1 gets the items 1 and 4, each in the slot its template names.
        foreach (int item in new[] { race, 3 + race }) character.Worn[data.Items[item].Slot] = NewStack(item);
        character.Box[0] = NewStack(50);
        return character;
    }

    /// <summary>Everything that items.tsv lists for practice, all skills, and a purse to spend.</summary>
    private Character NewPracticeCharacter()
    {
        var character = NewCharacter("Practice", 0, playerHeads[0]);
        (character.Quest, character.Map) = (data.Quests[^1].Id, 0);
        (character.X, character.Y) = (600, 384);
        character.Gold = 1_000_000_000_000;
        character.Gems = 500;
        character.Potential = 100_000_000;
        character.Power = 10_000;
        character.Skills = data.Skills.Where(skill => skill.Classes.Contains(0)).Select(skill => skill.Levels[0].Id).ToList();
        foreach (var item in data.Items.Values.Where(item => item.Practice != ""))
        {
            // The text "bag 5" puts five into the bag; any other means the thing is worn, if it
            // fits, and a later one for the same slot replaces the earlier.
            string[] words = item.Practice.Split(' ');
            if (words[0] == "bag") AddToBag(character, item.Id, int.Parse(words[1]));
            else if (item.Fits(character.Race)) character.Worn[item.Slot] = NewStack(item.Id);
        }
        character.Disciple = new Disciple();
        character.Disciple.Worn[data.Items[0].Slot] = NewStack(0);
        return character;
    }

    /// <summary>
    /// The options are copied into a list of their own, because an upgrade changes them in place
    /// and must not reach the template.
    /// </summary>
    private ItemStack NewStack(int item, int quantity = 1) => new() { Template = item, Quantity = quantity, Options = [.. data.Items[item].Options] };

    private void Enter(Player player)
    {
        player.Stage = Stage.Playing;
        // The id of the last visit is taken up again unless somebody here has it; 0 means there
        // was none. It is settled before anything is sent, since the packets carry it.
        int known = player.Character.Id;
        if (known != 0 && !players.Exists(other => other.Id == known)) player.Id = known;
        player.Character.Id = player.Id;
        SendCharacter(player);
        SendQuest(player);
        SendStats(player);
        SendRank(player);
        SendVitality(player);
        SendSkillKeys(player);
        SendAbility(player);
        TellWhetherDisciple(player);
        if (player.Character.FightsAlone) SendLeaveToFight(player);
        ReturnToClan(player);
        var character = player.Character;
        // The world may no longer have the map.
        if (character.Hp <= 0 || !data.Maps.ContainsKey(character.Map)) PutHome(player);
        // Only now is the map looked up: PutHome has replaced one that is missing, which would
        // throw here.
        EnterMap(player, data.Maps[character.Map], 0, new Point(character.X, character.Y));
        TellFriends(player, isHere: true);
    }

    private void PowerLevels(Player player, Request r)
    {
        r.Byte(0, 2);
        player.Send(new Packet(LEVEL_NAMES).List(data.PowerLevels, (p, level) => p.Text(level.Name.In(player.Language))));
    }

    /// <summary>The whole own character, but not its strength.</summary>
    private void SendCharacter(Player player)
    {
        var c = player.Character;
        var heads = data.Looks.Values.Where(look => look.Kind == Look.Head && look.Portrait > 0).ToList();
        const int sniffAwake = 1460, sniffAsleep = 1461, sniffPortrait = 1462;
        // The client reads by position, so the order and width of the fields must stay.
        player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.OWN_CHAR).Int(player.Id).Byte(c.Quest).Byte(c.Race).Short(HeadOf(c)).Text(c.Name).Byte(0)
            .Byte(0).Byte(0).Long(c.Power).Short(0).Short(0).Byte(c.Race)
            .List(c.Skills, (p, skill) => p.Short(skill))
            .Long(c.Gold).Int(c.LockedGems).Int(c.Gems)
            .List(c.Worn, WriteStack).List(c.Bag, WriteStack).List(c.Box, WriteStack)
            .Short(heads.Count).Each(heads, (p, head) => p.Short(head.Id).Short(head.Portrait))
            .Short(sniffAwake).Short(sniffAsleep).Short(sniffPortrait)
            .Byte(0).Int((int)options.Time.GetUtcNow().ToUnixTimeSeconds()).Byte(0).Short(AuraOf(player.Id)).Byte(-1).Short(-1));
    }
}
