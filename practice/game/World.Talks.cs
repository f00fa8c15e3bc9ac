/*
 * Talk in all its forms: people and their menus, the bean tree, chat, and a look at another
 * player. TalkTo opens a menu and leaves its actions in player.Menus under the person's id; the
 * client answers with an index only, and Choose runs the action at that place. Act carries out the
 * entries of people.tsv. The bean tree keeps no such actions: its answers go from AnswerMenu
 * straight to TendBeanTree. Chat lines that begin with "!" are commands and reach no listener.
 */
namespace Vorlan.Practice;

/// <summary>People with their menus, the bean tree, and what players say.</summary>
public sealed partial class World
{
    private const int WorldChatCost = 5;

    private void TalkTo(Player player, Request r)
    {
        int id = r.Short();
        // Comes before the search among the people of the map, so it works wherever the player is.
        if (id == MiniGames)
        {
            OfferRace(player);
            return;
        }
        if (!player.Place!.Map.People.Any(person => person.Template == id))
        {
            player.Notice(data.Line("nothing there"));
            return;
        }
        // Kept for answers that name nobody, which Choose then gives to this person, and for the
        // lessons in Act.
        player.Person = id;
        // Entries of an earlier talk can't be chosen any more, even if this one opens no menu.
        player.Menus.Remove(id);
        // Quests go first: while one has something to say here, the usual menu stays closed.
        if (TalkForQuest(player, id)) return;
        var person = data.People[id];
        if (id == BeanTree.Person)
        {
            player.Send(new Packet(MAGIC_TREE).Byte(1).Each(person.MenuCaptions, (p, caption) => p.Text(caption.In(player.Language))));
        }
        else if (person.MenuCaptions.Length > 0)
        {
            OpenMenu(player, person);
        }
        else if (person.Lines.Length > 0)
        {
            Say(player, id, person.Lines[random.Next(person.Lines.Length)]);
        }
    }

    private void OpenMenu(Player player, PersonTemplate person)
    {
        // With the box as the only action there is nothing to choose, so it opens without a menu.
        if (person.MenuActions is ["box"])
        {
            Act(player, "box");
            return;
        }
        // The actions must stand in the order of the captions, because the client sends back only
        // the position.
        player.Menus[person.Id] = person.MenuActions.Select(action => (Action)(() => Act(player, action))).ToArray();
        string[] captions = person.MenuCaptions.Select(caption => caption.In(player.Language)).ToArray();
        // Only the first action decides. This form also shows the person's first line, so whoever
        // offers a journey needs at least one.
        if (person.MenuActions[0].StartsWith("go"))
        {
            player.Send(new Packet(NPC_MENU).Short(person.Id).Text(person.Lines[0].In(player.Language)).List(captions, (p, caption) => p.Text(caption)));
        }
        else if (captions.Length == 1)
        {
            player.Send(new Packet(SINGLE_MENU).Text(captions[0]));
        }
        else
        {
            player.Send(new Packet(OPEN_UI_MENU).Each(captions, (p, caption) => p.Text(caption)));
        }
    }

    /// <summary>Lets a person ask something; the answer does what stands beside it.</summary>
    private void Ask(Player player, int person, Text question, params (Text Caption, Action Act)[] answers)
    {
        // Replaces whatever this person had asked before: each person has one open question at a
        // time.
        player.Menus[person] = answers.Select(answer => answer.Act).ToArray();
        player.Send(new Packet(NPC_MENU).Short(person).Text(question.In(player.Language)).List(answers, (p, answer) => p.Text(answer.Caption.In(player.Language))).Short(data.People[person].Portrait));
    }

    private static void DoNothing() { }

    /// <summary>What a menu entry of people.tsv does.</summary>
    private void Act(Player player, string action)
    {
        // The first word picks the deed and the second, where needed, is its number: "go 5" sails
        // to map 5.
        string[] words = action.Split(' ');
        switch (words[0])
        {
            case "go":
                var map = data.Maps[int.Parse(words[1])];
                player.Notice(data.Line("ferry"));
                ChangeMap(player, map, 0, LandingOn(map), Arrival.ByShip);
                break;
            case "shop":
                OpenShop(player, int.Parse(words[1]));
                break;
            case "lessons":
                // Person is set by then: TalkTo sets it for a talk, and Choose sets it again
                // before it runs an entry.
                OfferLessons(player, player.Person!.Value);
                break;
            case "market":
                OpenMarket(player);
                break;
            case "strengthen":
                // FindIndex gives -1 when no orb is in the bag, and then nothing is used up. The
                // base HP rises by 20 either way.
                if (Array.FindIndex(player.Character.Bag, stack => stack?.Template == Orb) is var orb and >= 0) UseUp(player, orb);
                player.Character.BaseHp += HpStep;
                SendStats(player);
                break;
            case "shows":
                OpenShows(player);
                break;
            case "box":
                OpenBox(player);
                break;
            case "sell":
                SellOne(player, int.Parse(words[1]));
                break;
            case "combine":
                player.Send(new Packet(COMBINE).Byte(0).Text(data.Line("upgrade").In(player.Language)).Text(data.Line("upgrade price").With(UpgradePrice).In(player.Language)));
                break;
            default:
                // Shows up only when somebody picks the entry, not when people.tsv is read.
                throw new InvalidDataException($"people.tsv: what is \"{action}\"?");
        }
    }

    /// <summary>Travellers land beside the ferry, or where the first way in leads.</summary>
    private Point LandingOn(MapTemplate map)
    {
        // Without a ferry this gives the empty value, whose X is 0, and the next line tests for
        // that.
        var ferry = map.People.FirstOrDefault(person => person.Template is 10 or 11 or 12);
        // Takes the first exit of any map that leads here; a map with neither ferry nor way in
        // makes First throw.
        if (ferry.X == 0) return data.Maps.Values.SelectMany(other => other.Exits).First(exit => exit.ToMap == map.Id).Arrival;
        // Ships come down from the sky: no island may hang above the place.
        int x = new[] { 50, 90, 130, 170 }.Select(beside => ferry.X - beside).FirstOrDefault(x => map.GroundBelow(x, 0, data.Tiles) == Harbour(x), ferry.X - 50);
        // With the ferry at 600, x is the first of 550, 510, 470 and 430 where the ground found
        // from the top of the map is that of the harbour. If none fits it is 550.
        return new Point(x, Harbour(x));

        // Looks down from two tiles above the ferry's feet, so ground higher up doesn't count.
        int Harbour(int x) => map.GroundBelow(x, ferry.Y - 2 * MapTemplate.TileSize, data.Tiles);
    }

    private void AnswerTalk(Player player, Request r)
    {
        int person = r.Short();
        Choose(player, person, r.Byte(0, 127));
    }

    private void AnswerMenu(Player player, Request r)
    {
        int person = r.Byte(), choice = r.Byte(0, 127);
        // A third number ends the request; it is checked for its range and not used.
        r.Byte(0, 127);
        if (person == BeanTree.Person) TendBeanTree(player, choice);
        else Choose(player, person, choice);
    }

    /// <summary>
    /// Callers read choice as 0 to 127, so only the upper end is checked here. An answer without an
    /// open menu is dropped quietly, but an entry beyond the end, such as 3 of 3, throws.
    /// </summary>
    private static void Choose(Player player, int person, int choice)
    {
        const int whoeverWasAsked = 0;
        // An answer may name 0 and mean whoever was asked last, unless a menu really is kept under
        // 0.
        if (person == whoeverWasAsked && !player.Menus.ContainsKey(person)) person = player.Person ?? person;
        if (!player.Menus.TryGetValue(person, out var menu)) return;
        if (choice >= menu.Count) throw new UnfitRequestException($"entry {choice} of a menu with {menu.Count}");
        // Must go before the entry runs: the entry may ask again under the same person, as the
        // topics of OpenShows do, and removing afterwards would delete that new menu.
        player.Menus.Remove(person);
        player.Person = person;
        menu[choice]();
    }

    /// <summary>Lets a person speak, one page a line.</summary>
    private void Say(Player player, int person, Text text)
    {
        var packet = new Packet(OPEN_UI_SAY).Short(person).Text(text.In(player.Language).TrimStart('#'));
        bool isHere = player.Place!.Map.People.Any(p => p.Template == person);
        // The portrait is added only for a speaker who doesn't stand on this map.
        player.Send(isHere ? packet : packet.Short(data.People[person].Portrait));
    }

    // -- The bean tree

    private void TouchBeanTree(Player player, Request r)
    {
        if (r.Byte(1, 2) == BeanTreeStep.OPEN_MENU)
        {
            player.Person = BeanTree.Person;
            player.Send(new Packet(MAGIC_TREE).Byte(1).Each(data.People[BeanTree.Person].MenuCaptions, (p, caption) => p.Text(caption.In(player.Language))));
            return;
        }
        SendBeanTree(player);
    }

    private void SendBeanTree(Player player)
    {
        var tree = player.Place!.Map.People.FirstOrDefault(person => person.Template == BeanTree.Person);
        // An X of 0 means the empty value: no tree stands on this map.
        if (tree.X == 0) return;
        // Brings the beans up to the present date first, so the description doesn't show an old
        // count.
        BeanTree.Grow(player.Character, Date);
        player.Send(BeanTree.Describe(player.Character, data.People[BeanTree.Person].Name.In(player.Language), new Point(tree.X, tree.Y), Date));
    }

    private void TendBeanTree(Player player, int choice)
    {
        var c = player.Character;
        if (!player.Place!.Map.People.Any(person => person.Template == BeanTree.Person)) return;
        BeanTree.Grow(c, Date);
        if (data.People[BeanTree.Person].MenuActions[choice] == "grow")
        {
            // Adds one bean and stops at the most the tree can bear.
            c.Beans = Math.Min(c.Beans + 1, BeanTree.MostBeans);
            player.Notice(data.Line("beans"));
            SendBeanTree(player);
            return;
        }
        // The order matters: AddToBag is tried only when there are beans. If the bag has no room
        // they stay on the tree.
        if (c.Beans == 0 || !AddToBag(c, BeanTree.Bean, c.Beans))
        {
            player.Notice(c.Beans == 0 ? data.Line("not ripe").With(BeanTree.SecondsToNext(c, Date)) : data.Line("bag full"));
            return;
        }
        SendBag(player);
        // Only after the beans are in the bag, and before SecondsToNext, which then reckons from
        // an empty tree.
        c.Beans = 0;
        player.Send(new Packet(MAGIC_TREE).Byte(2).Short(0).Int(BeanTree.SecondsToNext(c, Date)));
        Reached(player, goal => goal.Is("harvest"));
    }

    // -- Players

    private void MapChat(Player player, Request r)
    {
        string text = r.Text();
        if (text.StartsWith('!'))
        {
            // Troubles get the line first, without the "!", so their words win over shows of the
            // same name. BeginShow cuts the "!" off itself and needs the whole line.
            if (options.Troubles.Obey(text[1..])) Thank(player);
            else BeginShow(player, text);
            return;
        }
        foreach (var listener in player.Place!.Players) listener.Send(new Packet(CHAR_CHAT).Int(player.Id).Text(text));
    }

    private void WorldChat(Player player, Request r)
    {
        string text = r.Text();
        var c = player.Character;
        // Too few gems end it without a word to the player. Locked gems don't count towards the
        // price.
        if (c.Gems < WorldChatCost) return;
        c.Gems -= WorldChatCost;
        SendPurse(player);
        var packet = ChatLine(Introduce(player), text);
        // Reaches every map, but skips those who are not playing yet.
        foreach (var listener in players.Where(listener => listener.Stage == Stage.Playing)) listener.Send(packet);
    }

    private void LookAtPlayer(Player player, Request r)
    {
        int id = r.Int();
        // Somebody who can't be found counts as having no power, so the client still gets an
        // answer.
        long power = Find(id)?.Power ?? 0;
        // Takes the last level that the power reaches. The levels must therefore rise, and the
        // first must begin at 0 or below, or Last throws for the power 0.
        var title = data.PowerLevels.Last(level => power >= level.Power).Name;
        player.Send(new Packet(PLAYER_POWER).Int(id).Long(power).Text(title.In(player.Language)));
    }
}
