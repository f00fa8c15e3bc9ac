/*
 * Runs the clans: founding and searching them, their members, roles and emblems, and the board
 * with its chat and bean requests. Membership hangs on a figure's name, found through ClanOf,
 * because a player's id is renewed in the clan at login. Changes are made to the Clan first and
 * then told, to the members through TellClan and to those on the same map through TellClanId.
 * Companions of the company answer, bring beans and accept invitations a little later, by way of
 * Later, so such steps check the state again when they run.
 */
namespace Vorlan.Practice;

/// <summary>Clans. The company leads two, so that nobody stands alone.</summary>
public sealed partial class World
{
    /// <summary>What a clan can show: the picture of each emblem, up to 20 pixels wide, and its price in gold.</summary>
    private static readonly (int Image, int Gold)[] emblems = [(1518, 100), (1536, 500), (1514, 1000), (1512, 5000)];

    private readonly List<Clan> clans = [];
    /// <summary>
    /// Counts through all clans together, so no two notes posted share an id. Clients replace a
    /// note by its id, and GiveBean and AnswerNewcomer find it by that.
    /// </summary>
    private int lastNote;

    private Clan? ClanOf(int id) => Find(id) is { } somebody ? ClanOf(somebody.Figure.Name) : null;

    /// <summary>
    /// Goes by name and gives the first clan that has such a member, so a name should be in one
    /// clan only. Joining and founding check this first.
    /// </summary>
    private Clan? ClanOf(string name) => clans.Find(clan => clan.Members.Exists(member => member.Who.Figure.Name == name));

    /// <summary>
    /// -1 is what clients are told for somebody without a clan.
    /// </summary>
    private int ClanIdOf(int id) => ClanOf(id)?.Id ?? -1;

    private void FoundFirstClans()
    {
        // The company's ids follow one another from the first stroller's. They must be known to
        // Find by now, because NewClan takes its members from there.
        const int ann = FirstStrollerId, bob = ann + 1, cid = ann + 2;
        var slogans = data.Lines("slogans");
        NewClan("Kettle Club", slogans[0], 2, [ann, cid]);
        NewClan("Left Shoes", slogans[1], 3, [bob]);
        Later(60_000, AskForBeans);
    }

    /// <summary>
    /// The first id in the list becomes the leader and the others members; an id unknown to Find
    /// throws. Clan ids are counted from 1, and since they come from the length of the list, they
    /// stay unique only while no clan is removed from it.
    /// </summary>
    private Clan NewClan(string name, Text slogan, int emblem, int[] members)
    {
        var clan = new Clan(clans.Count + 1, name, slogan, emblem, Date);
        clan.Members.AddRange(members.Select((id, i) => new ClanMember(Find(id)!.Value, i == 0 ? ClanRole.LEADER : ClanRole.MEMBER, Date)));
        clans.Add(clan);
        return clan;
    }

    /// <summary>At each login a member is known again by the name; the practice character leads the first clan.</summary>
    private void ReturnToClan(Player player)
    {
        var clan = ClanOf(player.Id);
        if (clan == null && player.Account == PracticeAccount)
        {
            clan = clans[0];
            // The former leader steps down before the practice character comes in, so that there
            // is one leader.
            if (clan.Leader is { } before) before.Role = ClanRole.DEPUTY;
            clan.Members.Add(new ClanMember(Introduce(player), ClanRole.LEADER, Date));
            UpdateClan(clan);
        }
        if (clan == null) return;
        // From here on the entry carries the id and look of this login. Packets and searches by id
        // would otherwise still use the earlier ones.
        MemberOf(clan, player.Id).Who = Introduce(player);
        SendClan(player, clan);
    }

    private ClanMember MemberOf(Clan clan, int id) => FindMember(clan, id) ?? throw new UnfitRequestException($"{id} is not in the clan");

    /// <summary>
    /// Matches by id or by the name that now goes with the id. If Find knows nobody, the id stored
    /// with the member can still match.
    /// </summary>
    private ClanMember? FindMember(Clan clan, int id)
    {
        string? name = Find(id)?.Figure.Name;
        return clan.Members.Find(member => member.Who.Id == id || member.Who.Figure.Name == name);
    }

    private Clan OwnClan(Player player) => ClanOf(player.Id) ?? throw new UnfitRequestException("the player has no clan");

    private void TellClan(Clan clan, Packet packet) => TellClan(clan, _ => packet);

    /// <summary>
    /// Reaches only players who are in the game now. The packet is written for each of them anew,
    /// because texts depend on the player's language and DescribeClan also on the player's role.
    /// </summary>
    private void TellClan(Clan clan, Func<Player, Packet> write)
    {
        foreach (var player in players.Where(player => player.Stage == Stage.Playing && ClanOf(player.Id) == clan)) player.Send(write(player));
    }

    private void SendClan(Player player, Clan clan) => player.Send(DescribeClan(player, clan, clan.Board));

    /// <summary>Tells all members of the new points and the leader. What stands on the board they have read.</summary>
    private void UpdateClan(Clan clan) => TellClan(clan, player => DescribeClan(player, clan, []));

    /// <summary>
    /// The receiver must be a member, as the packet holds the receiver's own role; for others
    /// MemberOf throws. Add to the clan before calling this.
    /// </summary>
    private Packet DescribeClan(Player player, Clan clan, List<ClanNote> board) => new Packet(OWN_CLAN).Int(clan.Id).Text(clan.Name).Text(clan.Slogan.In(player.Language)).Byte(clan.Emblem)
        .Text(Somebody.Grouped(clan.Power)).Text(clan.LeaderName).Byte(clan.Members.Count).Byte(50).Byte(MemberOf(clan, player.Id).Role).Int(120).Byte(1)
        .Each(clan.Members, WriteMember).List(board, WriteNote);

    private void WriteMember(Packet packet, ClanMember member)
    {
        // Whoever is here has gone on since joining.
        if (Find(member.Who.Id) is { } today && today.Figure.Name == member.Who.Figure.Name) member.Who = today;
        var figure = member.Who.Figure.Dressed;
        packet.Int(member.Who.Id).Short(figure.Head).Short(FaceOf(figure.Head)).Short(figure.Leg).Short(figure.Body).Text(figure.Name).Byte(member.Role)
            .Text(member.Who.PowerText).Int(member.BeansGiven).Int(member.BeansReceived).Int(20).Int(5).Int((int)member.Since.ToUnixTimeSeconds()).Byte(0);
    }

    /// <summary>
    /// The end of the packet depends on the kind: chat has its text, a bean request its count, the
    /// number wanted and whether it is still without any bean. Other kinds end after the time.
    /// </summary>
    private static void WriteNote(Packet packet, ClanNote note)
    {
        // Times are sent as seconds past this base, so 1,700,000,000 goes out as 700,000,000.
        const int timeBase = 1_000_000_000;
        packet.Byte(note.Kind).Int(note.Id).Int(note.Sender.Id).Text(note.Sender.Figure.Name).Byte(0).Byte(note.Role).Int((int)note.Sent.ToUnixTimeSeconds() - timeBase);
        if (note.Kind == ClanPost.CHAT) packet.Text(note.Text).Byte(0);
        if (note.Kind == ClanPost.BEAN_REQUEST) packet.Byte(note.Beans).Byte(ClanNote.BeansWanted).Flag(note.Beans == 0);
    }

    private ClanNote Post(Clan clan, int kind, Somebody sender, string text = "")
    {
        const int longestBoard = 20;
        // The role is kept as it is at the time of writing. A sender who is not among the members
        // counts as a plain member.
        int role = clan.Members.Find(member => member.Who.Id == sender.Id)?.Role ?? ClanRole.MEMBER;
        var note = new ClanNote(++lastNote, kind, sender, role, Date, text);
        // The newest note stands first, so when there are 21 the one at place 20 is the oldest,
        // and it goes.
        clan.Board.Insert(0, note);
        if (clan.Board.Count > longestBoard) clan.Board.RemoveAt(longestBoard);
        TellNote(clan, note);
        return note;
    }

    /// <summary>On the players' boards it takes the place of an earlier one with its id.</summary>
    private void TellNote(Clan clan, ClanNote note) => TellClan(clan, new Packet(CLAN_MESSAGE).Add(p => WriteNote(p, note)));

    private void SearchClans(Player player, Request r)
    {
        string name = r.Text();
        // Case does not matter, and an empty text finds all clans.
        player.Send(new Packet(CLAN_SEARCH).List(clans.FindAll(clan => clan.Name.Contains(name, StringComparison.OrdinalIgnoreCase)), (p, clan) =>
            p.Int(clan.Id).Text(clan.Name).Text(clan.Slogan.In(player.Language)).Byte(clan.Emblem).Text(Somebody.Grouped(clan.Power)).Text(clan.LeaderName)
                .Byte(clan.Members.Count).Byte(50).Int((int)clan.Founded.ToUnixTimeSeconds())));
    }

    private Clan FindClan(int id) => clans.Find(clan => clan.Id == id) ?? throw new UnfitRequestException($"there is no clan {id}");

    private void ClanMembers(Player player, Request r) => player.Send(new Packet(CLAN_MEMBERS).List(FindClan(r.Int()).Members, WriteMember));

    private void ClanSettings(Player player, Request r)
    {
        int action = r.Byte(1, 4);
        // These two actions carry no more fields, so the answer has to go out before the emblem
        // and text are read below.
        if (action is ClanSetting.WISH_TO_FOUND or ClanSetting.LIST_ICONS)
        {
            // Counts along while the list is written: the first emblem is sent as 1 with the name
            // at place 0. Emblem ids start at 1 everywhere, hence the chosen - 1 further down.
            int id = 0;
            var names = data.Lines("emblems");
            player.Send(new Packet(CLAN_ICONS).Byte(action).List(emblems, (p, emblem) => p.Byte(id + 1).Text(names[id++].In(player.Language)).Int(emblem.Gold).Int(0)));
            return;
        }
        int chosen = r.Byte(1, emblems.Length);
        string text = r.Text(100);
        if (action == ClanSetting.FOUND)
        {
            Found(player, text, chosen);
            return;
        }
        var clan = OwnClan(player);
        // Whoever only takes another emblem sends no text.
        if (text != "") clan.Slogan = All(text);
        // Gold is asked for only if the emblem differs from the present one. A player who cannot
        // pay keeps the old emblem, but a new slogan from the same request still counts.
        if (chosen != clan.Emblem && PayGold(player, emblems[chosen - 1].Gold))
        {
            clan.Emblem = chosen;
            // The emblem is seen on the members' backs, so the maps where they stand must hear of
            // it too.
            clan.Members.ForEach(member => TellClanId(member.Who.Id));
            player.Notice(data.Line("new emblem").With(data.Lines("emblems")[chosen - 1]));
        }
        TellClan(clan, member => new Packet(CLAN_ICONS).Byte(ClanSetting.CHANGE).Byte(clan.Emblem).Text(clan.Slogan.In(member.Language)));
    }

    private void Found(Player player, string name, int emblem)
    {
        // Checked before paying, so that a refused founder loses no gold.
        if (ClanOf(player.Id) != null) throw new UnfitRequestException("the player is in a clan already");
        if (!PayGold(player, emblems[emblem - 1].Gold)) return;
        // The clan has to exist before TellClanId, which looks up the id and emblem to tell.
        SendClan(player, NewClan(name, Text.Empty, emblem, [player.Id]));
        TellClanId(player.Id);
    }

    /// <summary>
    /// Takes the whole price or nothing: with 500 gold a price of 500 passes and leaves 0, with 499
    /// the purse stays as it is. Buy only when this returns true.
    /// </summary>
    private bool PayGold(Player player, int price)
    {
        if (player.Character.Gold < price)
        {
            player.Notice(data.Line("no gold"));
            return false;
        }
        player.Character.Gold -= price;
        SendPurse(player);
        return true;
    }

    /// <summary>Whoever sees this player or companion hears of the clan, by which clients colour names and offer invitations, and of its emblem.</summary>
    private void TellClanId(int id)
    {
        // Looks the clan up at this moment, so call it after the members have changed. Somebody
        // who has just left is then told as -1.
        var packet = new Packet(CHAR_CLAN).Int(id).Int(ClanIdOf(id));
        var back = new Packet(CHAR_BAG).Int(id).Short(Find(id)?.Figure.Back ?? -1);
        foreach (var place in places.Values.Where(place => place.Players.Exists(player => player.Id == id) || place.Strollers.Exists(stroller => stroller.Id == id)))
        {
            place.Tell(packet);
            place.Tell(back);
        }
    }

    /// <summary>A clan's members carry its emblem, unless they wear something else on the back.</summary>
    private int EmblemOf(string name) => ClanOf(name) is { } clan ? EmblemOnBack + clan.Emblem : -1;

    /// <summary>
    /// Sends one member's line again, for counts or roles that have changed.
    /// </summary>
    private void TellMember(Clan clan, int id) => TellClan(clan, new Packet(CLAN_MEMBER_CHANGE).Byte(2).Add(p => WriteMember(p, MemberOf(clan, id))));

    private void ClanIcon(Player player, Request r)
    {
        int id = r.UnsignedByte();
        // Ids from 1 to the number of emblems have a picture; any other id gets the clear image
        // instead of an error.
        player.Send(new Packet(CLAN_ICON_FRAMES).Byte(id).Byte(1).Short(id > 0 && id <= emblems.Length ? emblems[id - 1].Image : WorldData.ClearImage));
    }

    private void ClanMessage(Player player, Request r)
    {
        switch (r.Byte(0, 2))
        {
            case ClanPost.CHAT:
                // The clan is kept for the answer two seconds later, which goes there even if the
                // player has left it by then.
                var clan = OwnClan(player);
                Post(clan, ClanPost.CHAT, Introduce(player), r.Text());
                Later(2000, () => Answer(clan, player.Language));
                break;
            case ClanPost.BEAN_REQUEST:
                var request = Post(OwnClan(player), ClanPost.BEAN_REQUEST, Introduce(player));
                Later(2000, () => BringBean(player, request));
                break;
            case ClanPost.JOIN_REQUEST:
                var wanted = FindClan(r.Int());
                player.Notice(data.Line("asked to join"));
                // No note is posted for this request: the player is simply taken in after two
                // seconds, unless Join finds a clan by then.
                Later(2000, () => Join(player, wanted));
                break;
        }
    }

    /// <summary>
    /// The first member who is a companion speaks. In a clan without one nobody answers.
    /// </summary>
    private void Answer(Clan clan, Language language)
    {
        if (clan.Members.Find(member => CompanionOf(member.Who.Id) != null) is { } friend)
        {
            Post(clan, ClanPost.CHAT, friend.Who, CompanionOf(friend.Who.Id)!.Says.In(language));
        }
    }

    /// <summary>The company in the clan brings a bean every two seconds until there are enough.</summary>
    private void BringBean(Player player, ClanNote request)
    {
        // Looked at anew on each round, since in two seconds the player may have left the clan or
        // the game, or others may have filled the request. Any of these ends the chain, as no next
        // round is set.
        if (ClanOf(player.Id) is not { } clan || !clan.Members.Exists(member => CompanionOf(member.Who.Id) != null)) return;
        if (!players.Contains(player) || request.Beans >= ClanNote.BeansWanted) return;
        HandOver(clan, request);
        Later(2000, () => BringBean(player, request));
    }

    /// <summary>
    /// Both BringBean and GiveBean end here. The bean is counted first, so that the note told at
    /// the end shows it. The sender may be one of the company, who has no bag; then only the counts
    /// change.
    /// </summary>
    private void HandOver(Clan clan, ClanNote request)
    {
        request.Beans++;
        if (players.Find(player => player.Id == request.Sender.Id && player.HasCharacter) is { } player) AddToBag(player, BeanTree.Bean, 1);
        if (clan.Members.Find(member => member.Who.Id == request.Sender.Id) is { } member)
        {
            member.BeansReceived++;
            TellMember(clan, member.Who.Id);
        }
        TellNote(clan, request);
    }

    /// <summary>Once a minute somebody of the company is out of beans.</summary>
    private void AskForBeans()
    {
        // The next round is set first, so it comes whatever happens in this one.
        Later(60_000, AskForBeans);
        // Clans without a player in the game are passed over, as nobody there could give a bean.
        foreach (var clan in clans.Where(clan => clan.Members.Exists(member => players.Exists(player => player.Id == member.Who.Id))))
        {
            // One open request is enough, whoever made it: a new one is posted only when every
            // request on the board is full.
            if (clan.Members.Find(member => CompanionOf(member.Who.Id) != null) is { } friend && !clan.Board.Exists(note => note.Kind == ClanPost.BEAN_REQUEST && note.Beans < ClanNote.BeansWanted))
            {
                Post(clan, ClanPost.BEAN_REQUEST, friend.Who);
            }
        }
    }

    private void GiveBean(Player player, Request r)
    {
        int id = r.Int();
        var clan = OwnClan(player);
        int slot = Array.FindIndex(player.Character.Bag, stack => stack?.Template == BeanTree.Bean);
        // Both the request and the bean are checked before anything changes, so a late click on a
        // full request costs nothing.
        if (clan.Board.Find(note => note.Id == id && note.Beans < ClanNote.BeansWanted) is not { } request || slot < 0)
        {
            player.Notice(data.Line("nothing there"));
            return;
        }
        UseUp(player, slot);
        MemberOf(clan, player.Id).BeansGiven++;
        TellMember(clan, player.Id);
        HandOver(clan, request);
    }

    private void AnswerNewcomer(Player player, Request r)
    {
        int id = r.Int(), answer = r.Byte(0, 1);
        var clan = OwnClan(player);
        int place = clan.Board.FindIndex(note => note.Id == id && note.Kind == ClanPost.JOIN_REQUEST);
        if (place < 0) return;
        var newcomer = clan.Board[place].Sender;
        var words = data.Line(answer == JoinAnswer.TAKE_IN ? "taken in" : "not taken in").With(newcomer.Figure.Name);
        // The new note keeps the id, so it replaces the request on the clients' boards. As it is
        // now chat, a second answer to the same request finds nothing and is dropped above.
        clan.Board[place] = new ClanNote(id, ClanPost.CHAT, Introduce(player), MemberOf(clan, player.Id).Role, Date, words.In(player.Language));
        TellNote(clan, clan.Board[place]);
        if (answer == JoinAnswer.TAKE_IN) Add(clan, newcomer);
    }

    private void Add(Clan clan, Somebody newcomer)
    {
        var member = new ClanMember(newcomer, ClanRole.MEMBER, Date);
        // The newcomer is entered before the packets go out and so receives them too. UpdateClan
        // follows because the clan's points and number of members have changed.
        clan.Members.Add(member);
        TellClan(clan, new Packet(CLAN_MEMBER_CHANGE).Byte(0).Add(p => WriteMember(p, member)));
        UpdateClan(clan);
        TellClanId(newcomer.Id);
    }

    /// <summary>
    /// Calls come late or from an old invitation, so the player may be in a clan by now; then
    /// nothing happens. The board is sent afterwards, since UpdateClan in Add leaves it out.
    /// </summary>
    private void Join(Player player, Clan clan)
    {
        if (ClanOf(player.Id) != null) return;
        Add(clan, Introduce(player));
        SendClan(player, clan);
        // Clients show the clan tab from this quest on.
        const int questOfClans = 12;
        // At quest 11 the player gets the text for joining early, from 12 on the usual one.
        player.Notice(data.Line(player.Character.Quest < questOfClans ? "clan joined early" : "clan joined").With(clan.Name));
    }

    private void LeaveClan(Player player, Request r) => Remove(OwnClan(player), player.Id);

    private void Remove(Clan clan, int id)
    {
        var member = MemberOf(clan, id);
        // Clients are told the place in the list, not the id, so it is taken before the removal.
        // The order of Members must therefore match what the clients were sent.
        int index = clan.Members.IndexOf(member);
        clan.Members.RemoveAt(index);
        // When the leader goes, the first of those left takes over. An empty clan has nobody to
        // name.
        if (clan.Members.Count > 0 && member.Role == ClanRole.LEADER) clan.Members[0].Role = ClanRole.LEADER;
        TellClan(clan, new Packet(CLAN_MEMBER_CHANGE).Byte(1).Byte(index));
        UpdateClan(clan);
        // The one removed is no longer reached by TellClan and gets a clan id of -1 apart, which
        // here stands for no clan.
        players.Find(player => player.Id == id)?.Send(new Packet(OWN_CLAN).Int(-1));
        TellClanId(id);
    }

    private void SetRole(Player player, Request r)
    {
        int id = r.Int(), role = r.Byte(ClanRole.NONE, ClanRole.MEMBER);
        var clan = OwnClan(player);
        // Somebody may have left since the list was drawn, so this ends in a notice and not in the
        // exception of MemberOf.
        if (FindMember(clan, id) is not { } member)
        {
            player.Notice(data.Line("gone"));
            return;
        }
        if (role == ClanRole.NONE)
        {
            Remove(clan, id);
            players.Find(other => other.Id == id)?.Notice(data.Line("clan left").With(clan.Name));
            return;
        }
        // There is one leader: who names another becomes the deputy.
        if (role == ClanRole.LEADER) ChangeRole(clan, clan.Leader!, ClanRole.DEPUTY);
        // The old leader has stepped down before this. A leader who names himself becomes deputy
        // and then leader again, so the order keeps one leader in that case too.
        ChangeRole(clan, member, role);
        // The leader's name stands in the clan's description, which the line for one member does
        // not renew.
        if (role == ClanRole.LEADER) UpdateClan(clan);
    }

    private void ChangeRole(Clan clan, ClanMember member, int role)
    {
        member.Role = role;
        TellClan(clan, new Packet(CLAN_MEMBER_CHANGE).Byte(2).Add(p => WriteMember(p, member)));
    }

    private void ClanInvitation(Player player, Request r)
    {
        int action = r.Byte(0, 2), id = r.Int();
        if (action == ClanInviteStep.INVITE)
        {
            var clan = OwnClan(player);
            // A player is asked by packet and decides alone. Somebody of the company accepts after
            // a second and a half.
            if (players.Find(other => other.Id == id) is { } other) InviteToClan(other, clan);
            else if (Find(id) is { } companion) Later(1500, () => AcceptInvitation(clan, companion, player.Language));
            return;
        }
        // Answers carry one more number than an invitation; it is read and not used. In an answer
        // the id read above is the clan's, not a person's.
        r.Int();
        if (action == ClanInviteStep.ACCEPT) Join(player, FindClan(id));
    }

    /// <summary>
    /// Checks again for a clan, because another may have been quicker during the wait. The greeting
    /// comes after Add, so the members know the newcomer before the words appear.
    /// </summary>
    private void AcceptInvitation(Clan clan, Somebody companion, Language language)
    {
        if (ClanOf(companion.Id) != null) return;
        Add(clan, companion);
        if (CompanionOf(companion.Id) is { } friend) Post(clan, ClanPost.CHAT, companion, friend.Says.In(language));
    }

    /// <summary>
    /// The text follows the clan's name directly, so the line has to bring its own space. The
    /// clan's id goes along because the answer names the clan by it.
    /// </summary>
    private void InviteToClan(Player player, Clan clan) =>
        player.Send(new Packet(CLAN_INVITATION).Text(clan.Name + data.Line("clan invitation").In(player.Language)).Int(clan.Id).Int(lastNote));
}
