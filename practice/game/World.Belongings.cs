/*
 * Keeps a character's bag, worn items and storage box, three arrays in which null is an empty
 * slot, and the things that lie on a map. UseItem and MoveItem check the slot a client names with
 * FilledSlot, change the arrays in place and then send the new state. Shift and Wear carry whole
 * stacks from one array to another, Throw and PickUp between a player and the map. A request that
 * does not fit the state ends in an UnfitRequestException, while a refusal that belongs to play,
 * such as a full bag, ends in a notice.
 */
namespace Vorlan.Practice;

/// <summary>The bag, what is worn, the storage box, and things lying on the map.</summary>
public sealed partial class World
{
    private const int Orb = 372, GingerTea = 211, PotOfTea = 212, PaperKite = 193, SilkKite = 194, Whistle = 521;

    /// <summary>
    /// An empty slot is written as a lone -1 with no fields after it, so the position in the list
    /// remains the slot number.
    /// </summary>
    private static void WriteStack(Packet packet, ItemStack? stack)
    {
        if (stack == null)
        {
            packet.Short(-1);
            return;
        }
        packet.Short(stack.Template).Int(stack.Quantity).Text("").Text("").List(stack.Options, (p, option) => p.Byte(option.Id).Short(option.Value));
    }

    private static void SendBag(Player player) => player.Send(new Packet(BAG_ITEMS).Byte(0).List(player.Character.Bag, WriteStack));

    private static void SendBox(Player player) => player.Send(new Packet(CHEST).Byte(0).List(player.Character.Box, WriteStack));

    /// <summary>
    /// The player's own client gets the slots, the head and the stats; the others on the map get
    /// the back and the whole new look. Call it after each change to the worn items. Without a
    /// place nobody else is told.
    /// </summary>
    private void SendWorn(Player player)
    {
        var c = player.Character;
        player.Send(new Packet(WORN_ITEMS).Byte(0).Short(HeadOf(c)).List(c.Worn, WriteStack));
        SendStats(player);
        SendBack(player);
        player.Place?.Tell(new Packet(CHAR_COMMAND).Byte(CharCommand.LOOK).Int(player.Id).Int(ClanIdOf(player.Id)).Add(FigureOf(player).Write).Short(AuraOf(player.Id)).Byte(-1).Short(-1), except: player);
    }

    private void SendBack(Player player) => player.Place?.Tell(new Packet(CHAR_BAG).Int(player.Id).Short(BackOf(player.Character)));

    /// <summary>
    /// Item 13 is looked up only for its slot, the one for the head. With nothing in it the
    /// character's own head shows.
    /// </summary>
    private int HeadOf(Character c) => c.Worn[data.Items[13].Slot] is { } hat ? data.Items[hat.Template].Part : c.Head;

    /// <summary>
    /// Gives the part of the first worn item of this type, or -1 when none is worn. BackOf and
    /// MountOf both test for that -1.
    /// </summary>
    private int LookOf(Character c, int type) => c.Worn.FirstOrDefault(item => item != null && data.Items[item.Template].Type == type) is { } worn ? data.Items[worn.Template].Part : -1;

    private int BackOf(Character c) => LookOf(c, ItemTemplate.OnBack) is var worn and not -1 ? worn : EmblemOf(c.Name);

    /// <summary>What a player flies on.</summary>
    private int MountOf(int id)
    {
        // Mounts are numbered from here: a worn mount with part 7 is sent as 30007. Without a
        // mount, or for an id that is no player's, the answer is -1.
        const int first = 30_000;
        return players.Find(player => player.Id == id) is { } player && LookOf(player.Character, ItemTemplate.Mount) is var worn and not -1 ? first + worn : -1;
    }

    /// <summary>Gives a player something. What finds no room waits among the presents.</summary>
    private void AddToBag(Player player, int item, int quantity)
    {
        if (AddToBag(player.Character, item, quantity))
        {
            SendBag(player);
            return;
        }
        // Each piece waits as an entry of its own: a quantity of 5 adds the item's id five times.
        player.Character.Presents.AddRange(Enumerable.Repeat(item, quantity));
        player.Notice(data.Line("no room"));
    }

    /// <summary>All or nothing: false when there is no room for everything.</summary>
    private bool AddToBag(Character c, int item, int quantity)
    {
        bool stacks = data.Items[item].Stacks;
        // A stack already in the bag just grows and needs no free slot, so this comes before the
        // room is counted.
        if (stacks && Array.Find(c.Bag, stack => stack?.Template == item) is { } stack)
        {
            stack.Quantity += quantity;
            return true;
        }
        // Five pieces that stack need one free slot, three that do not stack need three.
        int slots = stacks ? 1 : quantity;
        // Counted before anything is put in, so a bag with two free slots refuses three single
        // pieces and stays as it was.
        if (c.Bag.Count(stack => stack == null) < slots) return false;
        for (; slots > 0; slots--) Put(c.Bag, NewStack(item, stacks ? quantity : 1));
        return true;
    }

    /// <summary>
    /// Fills the first empty slot. False means that the array was full and is unchanged, so the
    /// caller still holds the stack.
    /// </summary>
    private static bool Put(ItemStack?[] slots, ItemStack stack)
    {
        int free = Array.IndexOf(slots, null);
        if (free >= 0) slots[free] = stack;
        return free >= 0;
    }

    /// <summary>
    /// Clears each slot with this item, whatever its quantity, and sends the bag even if there was
    /// none.
    /// </summary>
    private static void TakeFromBag(Player player, int item)
    {
        var bag = player.Character.Bag;
        for (int slot = 0; slot < bag.Length; slot++)
        {
            if (bag[slot]?.Template == item) bag[slot] = null;
        }
        SendBag(player);
    }

    /// <summary>Uses up one of a stack in the bag.</summary>
    private static void UseUp(Player player, int slot)
    {
        var bag = player.Character.Bag;
        // The slot must be filled; callers look it up or check it first. The client is sent the
        // quantity that is left, and 0 goes with the slot being emptied here.
        int left = --bag[slot]!.Quantity;
        if (left == 0) bag[slot] = null;
        player.Send(new Packet(BAG_ITEMS).Byte(2).Byte(slot).Int(left));
    }

    /// <summary>
    /// Hands out the character's own array, not a copy, so writing to the result changes what the
    /// character has.
    /// </summary>
    private static ItemStack?[] SlotsOf(Player player, int place) => place switch
    {
        ItemPlace.WORN => player.Character.Worn,
        ItemPlace.BAG => player.Character.Bag,
        ItemPlace.CHEST => player.Character.Box,
        _ => throw new UnfitRequestException($"there is no place {place}"),
    };

    /// <summary>
    /// Guards the slot numbers that come from clients: below 0, past the end or empty all throw. It
    /// returns the slot so that it can stand inside an index.
    /// </summary>
    private static int FilledSlot(ItemStack?[] slots, int slot) => slot >= 0 && slot < slots.Length && slots[slot] != null
        ? slot
        : throw new UnfitRequestException($"slot {slot} is empty");

    private void UseItem(Player player, Request r)
    {
        int kind = r.Byte(0, 3), place = r.Byte(0, 2), slot = r.Byte();
        var slots = SlotsOf(player, place);
        // With -1 for the slot the client names the item by its template instead, and only then
        // does another number follow in the request. The first stack of that kind is taken; if
        // there is none, the request is dropped quietly.
        if (slot == -1)
        {
            int template = r.Short();
            slot = Array.FindIndex(slots, stack => stack?.Template == template);
            if (slot < 0) return;
        }
        FilledSlot(slots, slot);
        var item = data.Items[slots[slot]!.Template];
        // The order of the cases matters: things needed for a task and locked players are turned
        // away before either kind of throwing is reached. Using an item passes by both tests.
        if (kind != ItemUse.USE && item.IsForTask)
        {
            player.Notice(data.Line("needed"));
        }
        else if (kind != ItemUse.USE && IsLocked(player))
        {
            return;
        }
        else if (kind == ItemUse.THROW_AWAY)
        {
            // Nothing is thrown yet. The client is only asked, with the place and slot it needs to
            // name the item again.
            var question = data.Line("throw away").With(item.Name);
            player.Send(new Packet(ITEM_USE_QUESTION).Byte(1).Byte(place).Byte(slot).Text(question.In(player.Language)));
        }
        else if (kind != ItemUse.USE)
        {
            Throw(player, place, slot);
        }
        else if (place == ItemPlace.BAG)
        {
            Use(player, slot, item);
        }
        else if (place == ItemPlace.CHEST)
        {
            player.Notice(data.Line("in the chest"));
        }
    }

    /// <summary>
    /// The slot must be filled, which UseItem has checked. Only what comes from the bag lands on
    /// the map; a stack from the worn items or the box is gone once its slot is cleared.
    /// </summary>
    private void Throw(Player player, int place, int slot)
    {
        var slots = SlotsOf(player, place);
        var stack = slots[slot]!;
        slots[slot] = null;
        if (place != ItemPlace.BAG)
        {
            SendWorn(player);
            SendBox(player);
            return;
        }
        var at = player.Place!;
        // It lands 40 pixels to the right of the player but at least 30 from either edge of the
        // map: from X 100 at 140, and from the right edge itself 30 pixels back.
        int x = Math.Clamp(player.At.X + 40, 30, at.Map.Width * MapTemplate.TileSize - 30);
        // The search for ground starts one tile above the player's height. The thing belongs to
        // nobody, so others may pick it up, and it keeps the stack itself so that PickUp gives
        // back the same options.
        var thing = new Thing(at.NextThingId(), stack.Template, stack.Quantity, x, at.Map.GroundBelow(x, player.At.Y - MapTemplate.TileSize, data.Tiles), Thing.Nobody) { Stack = stack };
        at.Things.Add(thing);
        player.Send(new Packet(OWN_THROW).Byte(slot).Short(thing.Id).Short(thing.X).Short(thing.Y));
        at.Tell(new Packet(OTHER_THROW).Int(player.Id).Short(thing.Id).Short(thing.Template).Short(thing.X).Short(thing.Y), except: player);
    }

    private void Use(Player player, int slot, ItemTemplate item)
    {
        var c = player.Character;
        // Cases are tried from the top, by type before id. Tea with full vitality is caught before
        // tea in general, so that it is not used up for nothing.
        switch (item.Type, item.Id)
        {
            case (ItemTemplate.Bean, _):
                UseUp(player, slot);
                Heal(player, item.Options.FirstOrDefault(o => o.Id == HpOption).Value, item.Options.FirstOrDefault(o => o.Id == KiOption).Value);
                break;
            case (ItemTemplate.Recipe, _):
                LearnFrom(player, slot, item);
                break;
            case (_, GingerTea or PotOfTea) when c.Vitality == Character.MostVitality:
                player.Notice(data.Line("no thirst"));
                break;
            case (_, GingerTea or PotOfTea):
                UseUp(player, slot);
                // The pot fills vitality up entirely, ginger tea adds 30 and stops at the most.
                c.Vitality = item.Id == PotOfTea ? Character.MostVitality : Math.Min(c.Vitality + 30, Character.MostVitality);
                SendVitality(player);
                player.Notice(data.Line("tea drunk").With(item.Name));
                break;
            // The kite is not spent here: the player may still close the list, and Travel does the
            // spending.
            case (_, PaperKite or SilkKite):
                ListDestinations(player);
                break;
            case (_, Whistle):
                c.FightsAlone = !c.FightsAlone;
                SendLeaveToFight(player);
                break;
            default:
                player.Notice(item.Description);
                break;
        }
    }

    /// <summary>Whether the client may fight by itself and jump to its monsters.</summary>
    private static void SendLeaveToFight(Player player) => player.Send(new Packet(AUTO_FIGHT_ALLOWED).Flag(player.Character.FightsAlone));

    /// <summary>Recipes 40 to 46 teach the skills that a class does not begin with.</summary>
    private SkillTemplate SkillOf(ItemTemplate recipe)
    {
        // The place in the array is the recipe's id less 40: recipe 45 reads place 5 and teaches
        // skill 9. An id outside 40 to 46 would throw, so a new recipe needs an entry here.
        int[] taught = [1, 3, 5, 6, 7, 9, 8];
        return data.Skills.Find(skill => skill.Id == taught[recipe.Id - 40])!;
    }

    /// <summary>
    /// The recipe is used up only when the skill is taught; after either refusal it stays in the
    /// bag.
    /// </summary>
    private void LearnFrom(Player player, int slot, ItemTemplate recipe)
    {
        var c = player.Character;
        var skill = SkillOf(recipe);
        if (!recipe.Fits(c.Race))
        {
            player.Notice(data.Line("wrong race"));
        }
        else if (KnownSkill(c, skill.Id) != null)
        {
            player.Notice(data.Line("learnt already"));
        }
        else
        {
            Teach(player, skill);
            UseUp(player, slot);
        }
    }

    private void Teach(Player player, SkillTemplate skill)
    {
        var c = player.Character;
        // Skills holds the id of a skill's level, here the first, while SkillKeys below holds the
        // id of the skill itself. The two must not be mixed up.
        c.Skills.Add(skill.Levels[0].Id);
        player.Send(new Packet(CHAR_COMMAND).Byte(CharCommand.LEARN_SKILL).Short(skill.Levels[0].Id));
        // On a free key it can be tried at once.
        int key = Array.IndexOf(c.SkillKeys, -1);
        // Without a key marked -1 the skill is learnt all the same and only lies on no key.
        if (key >= 0) c.SkillKeys[key] = skill.Id;
        SendSkillKeys(player);
    }

    private void ListDestinations(Player player) => player.Send(new Packet(TRANSPORT_LIST).List(Destinations(player), (p, map) =>
        p.Text(map.Name.In(player.Language)).Text(data.Lines("planets")[map.Planet].In(player.Language))));

    /// <summary>
    /// Leaves out maps for new players, the map the player is on and, of the maps with an
    /// AfterDeath, all but the player's own home. The order counts: the client answers with a
    /// position in this list.
    /// </summary>
    private MapTemplate[] Destinations(Player player) =>
        data.Maps.Values.Where(map => map.NewPlayers == null && map.Id != player.Place!.Map.Id && (map.AfterDeath == null || map.Id == HomeOf(player.Character))).ToArray();

    private void Travel(Player player, Request r)
    {
        var destinations = Destinations(player);
        // The list is built anew, and the number from the client is a position in it. Both the
        // list shown and this one must therefore come from Destinations.
        var map = destinations[r.Byte(0, destinations.Length - 1)];
        // A silk kite is looked for first and is not spent. Only without one does a paper kite go,
        // and a player with neither is refused before the map changes.
        int kite = Array.FindIndex(player.Character.Bag, stack => stack?.Template == SilkKite);
        if (kite < 0)
        {
            kite = Array.FindIndex(player.Character.Bag, stack => stack?.Template == PaperKite);
            if (kite < 0) throw new UnfitRequestException("the player has no travel kite");
            UseUp(player, kite);
        }
        ChangeMap(player, map, 0, LandingOn(map), Arrival.OutOfNowhere);
    }

    private void MoveItem(Player player, Request r)
    {
        int move = r.Byte(0, 7), slot = r.Byte();
        var c = player.Character;
        switch (move)
        {
            case ItemMove.CHEST_TO_BAG:
                // The template is read before Shift, which empties the slot on success. The goal
                // counts only if the item really reached the bag.
                int item = c.Box[FilledSlot(c.Box, slot)]!.Template;
                if (Shift(player, c.Box, slot, c.Bag)) Reached(player, goal => goal.Is("take", item));
                break;
            case ItemMove.BAG_TO_CHEST when slot >= 0 && slot < c.Bag.Length && c.Bag[slot] == null:
                // Its last bean went to the clan a moment ago.
                break;
            case ItemMove.BAG_TO_CHEST:
                Shift(player, c.Bag, slot, c.Box);
                break;
            case ItemMove.WORN_TO_CHEST:
                Shift(player, c.Worn, slot, c.Box);
                // Shift sends only the bag and the box, so moves that touch worn items send these
                // as well.
                SendWorn(player);
                break;
            case ItemMove.BAG_TO_WORN:
                Wear(player, slot);
                break;
            case ItemMove.WORN_TO_BAG:
                Shift(player, c.Worn, slot, c.Bag);
                SendWorn(player);
                break;
            case ItemMove.BAG_TO_DISCIPLE or ItemMove.DISCIPLE_TO_BAG:
                DressDisciple(player, slot, isFromBag: move == ItemMove.BAG_TO_DISCIPLE);
                break;
            default:
                throw new UnfitRequestException($"there is no move {move}");
        }
    }

    /// <summary>
    /// The stack is put into its new place before the old slot is cleared, so a full target loses
    /// nothing. Bag and box are sent even after a refusal, which sets the client right if it has
    /// moved the item already.
    /// </summary>
    private bool Shift(Player player, ItemStack?[] from, int slot, ItemStack?[] to)
    {
        var stack = from[FilledSlot(from, slot)]!;
        bool fits = Put(to, stack);
        if (fits) from[slot] = null;
        else player.Notice(data.Line("bag full"));
        SendBag(player);
        SendBox(player);
        return fits;
    }

    /// <summary>
    /// The item chooses its own slot, and what was worn there goes back to the bag slot just
    /// emptied. This swap needs no free slot, so a full bag does not hinder it; with nothing worn
    /// the bag slot becomes null.
    /// </summary>
    private void Wear(Player player, int slot)
    {
        var c = player.Character;
        var stack = c.Bag[FilledSlot(c.Bag, slot)]!;
        var item = data.Items[stack.Template];
        if (!item.CanBeWorn) throw new UnfitRequestException($"item {item.Id} cannot be worn");
        if (!item.Fits(c.Race) || c.Power < item.Power)
        {
            // If both race and power are wrong, the race is named.
            player.Notice(data.Line(item.Fits(c.Race) ? "too weak" : "wrong race"));
            return;
        }
        (c.Bag[slot], c.Worn[item.Slot]) = (c.Worn[item.Slot], stack);
        SendWorn(player);
        SendBag(player);
        Reached(player, goal => goal.Is("wear", item.Id));
    }

    private static void OpenBox(Player player)
    {
        SendBox(player);
        player.Send(new Packet(CHEST).Byte(1).Byte(1));
    }

    private void PickUp(Player player, Request r)
    {
        // A client reports its place only now and then.
        const int politely = 673, reach = 110;
        int id = r.Short();
        var place = player.Place!;
        // The number 673 is taken both as the id of a thing and as a template, so a client can ask
        // for such a thing without knowing its id.
        var thing = place.Things.Find(thing => thing.Id == id || (id == politely && thing.Template == politely));
        // Somebody else may have been quicker.
        if (thing == null && id == politely) player.Notice(data.Line("nothing there"));
        // Things with an owner are left to that player alone; others get no answer at all.
        if (thing == null || thing.Owner != Thing.Nobody && thing.Owner != player.Id) return;
        // The travel add-on takes the bun from anywhere at home.
        if (thing.Template != Bun && Math.Abs(thing.X - player.At.X) > reach) return;
        var item = data.Items[thing.Template];
        // Money and the bun need no room in the bag. Anything else must find its place first, and
        // on failure the thing stays on the map. A thrown thing brings its old stack, another gets
        // a new one.
        if (!item.IsMoney && item.Id != Bun && !PutInBag(player.Character, thing.Stack ?? NewStack(item.Id, thing.Quantity)))
        {
            player.Notice(data.Line("bag full"));
            return;
        }
        place.Things.Remove(thing);
        place.Tell(new Packet(OTHER_PICK_UP).Short(thing.Id).Int(player.Id), except: player);
        // It goes into no bag.
        string word = item.Id == Bun ? data.Line("bun eaten").In(player.Language) : "";
        // A single piece that is no money is announced as 0: one shirt sends 0, five beans send 5.
        // Money always sends its quantity, even 1, and then once more at the end.
        var answer = new Packet(OWN_PICK_UP).Short(thing.Id).Text(word).Short(item.IsMoney || thing.Quantity > 1 ? thing.Quantity : 0);
        player.Send(item.IsMoney ? answer.Short(thing.Quantity) : answer);
        TakeIn(player, item, thing.Quantity);
        // Everybody on the map, the carrier too, now sees the orb on the player's back.
        if (item.Id == Orb) place.Tell(new Packet(CHAR_BAG).Int(player.Id).Short(OrbOnBack));
        Reached(player, goal => goal.Is("pick", item.Id));
    }

    /// <summary>
    /// Money is added to the character here. Other items are in the bag already when PickUp calls
    /// this, so they only need the bag sent; the bun heals by the player's full strength instead.
    /// </summary>
    private void TakeIn(Player player, ItemTemplate item, int quantity)
    {
        var c = player.Character;
        switch (item.Type)
        {
            case ItemTemplate.Gold:
                c.Gold += quantity;
                break;
            case ItemTemplate.Gem:
                c.Gems += quantity;
                break;
            case ItemTemplate.LockedGem:
                c.LockedGems += quantity;
                break;
            default:
                if (item.Id == Bun)
                {
                    c.LastBun = Date;
                    Heal(player, Strength(player).Hp, 0);
                    return;
                }
                SendBag(player);
                break;
        }
    }
}
