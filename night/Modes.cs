/*
 * Describes each automatic mode as a Mode record of delegates: prepare sets up the Character,
 * start and stop switch the mode by menu captions or by calls on the panels, and progress and isOn
 * read the client's state. Where there is an assist, it plays the player's part, and for abilities
 * and orbs it does all the work. Counters and the place in a series live in locals that the
 * delegates capture, so a Mode remembers its run, and all() has to be called again for fresh ones.
 * Many modes start and stop by the same toggle, so the two must take turns.
 */
using Vorlan.Practice;
using static Vorlan.Night.AddOnMenus;

namespace Vorlan.Night;

/// <summary>Every automatic mode of the add-on.</summary>
public static class Modes
{
    private const int vest = 6, bean = 20, singleKite = 193, kite = 194, tea = 211, whistle = 521;
    private static readonly int[] trainingMaps = [0, 1, 2, 3, 7, 14, 24, 27];

    /// <summary>
    /// A with expression replaces a member as a whole: train-tired loses the whistle and the
    /// FightsAlone setting along with the prepare that training gave it.
    /// </summary>
    public static List<Mode> all() =>
    [
        .. trainingMaps.Select(map => training(map, hasLeave: false)),
        .. trainingMaps.Select(map => training(map, hasLeave: true)),
        training(2, hasLeave: false) with { name = "train-tired", prepare = withoutTea(2) },
        disturbedTraining(),
        heldPoint(),
        pickUp(),
        fullBag(),
        attackKey(),
        skillSlots(),
        travel("travel-foot", usesKite: false, ("Trái đất", 3), ("Trái đất", 24), ("Trái đất", 27), ("Trái đất", 0)),
        travel("travel-kite", usesKite: true, ("Trái đất", 3), ("Verdan", 7), ("Korvath", 14), ("Trái đất", 1)),
        travel("travel-no-way", usesKite: false, ("Trái đất", 3), ("Vesk", 105)),
        beans(),
        mapChat(),
        worldChat("world-chat", c => c.Gems = 1000),
        worldChat("world-chat-locked", c => (c.Gems, c.LockedGems) = (0, 1000)) with { counted = "tries", progress = asked("chat with the world") },
        worldBurst(),
        timedUse(),
        sale(),
        points(),
        stars("stars", limit: 8),
        stars("stars-beyond", limit: 12) with { counted = "tries", progress = asked("answer a menu") },
        abilities(),
        orbs(),
    ];

    private static Char me => Char.myChar();

    /// <summary>How often a number has risen. A new login begins with an old number, or for a moment with 0.</summary>
    private static Func<Watch, long> rises(Func<long> number)
    {
        // The largest long marks that nothing has been read yet, so the first reading only sets
        // the mark. Readings of 5, 7, 0, 7, 9 give 0, 1, 1, 1, 2: the drop to 0 and the way back
        // count for nothing, and a rise counts once however large it is.
        long highest = long.MaxValue, count = 0;
        return _ =>
        {
            long now = number();
            if (highest == long.MaxValue) highest = now;
            if (now > highest) count++;
            highest = Math.Max(highest, now);
            return count;
        };
    }

    private static Func<Watch, long> beaten() => rises(() => me.power);

    private static Func<Watch, long> answered(string request) => watch => watch.answered(request);

    /// <summary>For what goes on although there is nothing to win any more.</summary>
    private static Func<Watch, long> asked(string request) => watch => watch.asked(request);

    // -- Fights

    /// <summary>Who trains by night goes back by itself: a login ends the fight.</summary>
    private static void startTraining()
    {
        choose("Auto Luyện Tập", "Tàn Sát Tất Cả");
        // The bracket matters: choose takes the first entry that contains the text, and plain
        // Goback would fit the entry Goback Tọa Độ of this menu too.
        choose("Auto Luyện Tập", "Goback", "Goback [");
    }

    private static void stopTraining()
    {
        choose("Auto Luyện Tập", "Goback", "Goback [");
        // The fight may have ended by itself, and the caption to choose is then another one;
        // choose throws when it finds no entry.
        choose("Auto Luyện Tập", GameScreen.autoFightEnabled ? "Clear Danh Sách Train" : "Tắt Auto Train");
    }

    private static Action<Character> among(int map, params (int item, int quantity)[] bag) => c =>
    {
        var first = WorldData.Shared.Maps[map].Monsters[0];
        (c.Map, c.X, c.Y) = (map, first.X - 60, first.Y);
        fill(c, bag);
    };

    /// <summary>Whoever knows no Tea Break runs out of KI.</summary>
    private static Action<Character> withoutTea(int map) => c =>
    {
        among(map)(c);
        c.Skills.RemoveAll(id => WorldData.Shared.SkillOf(id)!.Id == SkillKind.HEAL_SELF);
    };

    private static void fill(Character c, params (int item, int quantity)[] bag)
    {
        foreach (var (item, quantity) in bag)
        {
            // Each pair takes the first empty slot, whatever its quantity. IndexOf gives -1 when
            // none is left and the write throws, so callers may list no more pairs than there are
            // free slots. The stack gets an option list of its own, so adding to it leaves the
            // template's list alone.
            c.Bag[Array.IndexOf(c.Bag, null)] = new ItemStack { Template = item, Quantity = quantity, Options = [.. WorldData.Shared.Items[item].Options] };
        }
    }

    /// <summary>
    /// isOn looks at going back and not at the fight, because a login ends the fight while the mode
    /// is still meant to go on.
    /// </summary>
    private static Mode training(int map, bool hasLeave) => new(
        $"train-{map}" + (hasLeave ? "-leave" : ""), "monsters beaten",
        startTraining, stopTraining, beaten(), () => AutoTrainPanel.instance.gobackOn)
    {
        prepare = c =>
        {
            among(map, (whistle, 1))(c);
            c.FightsAlone = hasLeave;
        },
    };

    /// <summary>Among strangers who attack and letters that nobody closes. After each lost link the server has a queue.</summary>
    private static Mode disturbedTraining()
    {
        const int attackEvery = 300, letterEvery = 420;
        int seconds = 0;
        return training(1, hasLeave: false) with
        {
            name = "train-disturbed",
            account = "queue",
            quietPart = 0.125,
            assist = () =>
            {
                // Counts the calls of assist, one a second: attacks come at 300, 600 and 900,
                // letters at 420 and 840, and both together at 2100.
                seconds++;
                if (seconds % attackEvery == 0) RequestService.getInstance().sendMapChat("!attack");
                if (seconds % letterEvery == 0) RequestService.getInstance().sendMapChat("!letter");
            },
        };
    }

    private static Mode heldPoint()
    {
        const string entry = "Goback Tọa Độ";
        int ticks = 0;
        var goback = AutoTrainPanel.instance;
        return new Mode("goback-point", "seconds there", toggle, toggle, countSeconds, () => goback.gobackOn) { prepare = among(2) };

        static void toggle() => choose("Auto Luyện Tập", "Goback", entry);

        long countSeconds(Watch watch)
        {
            // Only ticks on the exact spot count. Leaving it stops the count but doesn't set it
            // back, so progress never falls.
            if ((MapTiles.mapId, me.cx, me.cy) == (goback.gobackMap, goback.gobackX, goback.gobackY)) ticks++;
            return ticks / Vorlan.Program.ticksPerSecond;
        }
    }

    private static void startPickUp()
    {
        choose("Auto Nhặt", "Auto Nhặt");
        startTraining();
    }

    private static void stopPickUp()
    {
        choose("Auto Nhặt", "Auto Nhặt");
        stopTraining();
    }

    private static Mode pickUp() => new("pick-up", "things taken", startPickUp, stopPickUp, answered("pick up"), () => AutoPlay.instance.pickUpOn)
    { prepare = among(1) };

    /// <summary>
    /// fill gives each vest a slot of its own, so none stays free. What must go on is the fight, so
    /// beaten monsters count, not things taken.
    /// </summary>
    private static Mode fullBag() => new("pick-up-full", "monsters beaten", startPickUp, stopPickUp, beaten(), () => AutoPlay.instance.pickUpOn)
    {
        prepare = among(1, [.. Enumerable.Repeat((vest, 1), Character.BagSlots)]),
    };

    private static Mode attackKey() => new("attack-key", "monsters beaten", toggleAttack, toggleAttack, beaten(), () => AutoSkillPanel.instance.autoAttack)
    {
        prepare = among(1),
        // The player marks the next one.
        assist = () => me.mobFocus ??= GameScreen.mobs.items.Find(mob => mob.hp > 0),
    };

    private static void toggleAttack() => choose("Auto Skill", "Tự Đánh");

    /// <summary>One that needs a monster and two that don't: of these the one that is used less counts.</summary>
    private static Mode skillSlots()
    {
        int[] slots = [1, 2, 3];
        // ToArray is needed: a lazy query would build new counters at each reading, and each of
        // them would take its first reading as the mark and stay at 0. An empty slot reads as 0.
        var uses = slots[1..].Select(slot => rises(() => GameScreen.keySkills[slot]?.lastUseTime ?? 0)).ToArray();
        // With 12 and 9 uses the progress is 9, so a slot that stands still holds it back.
        return new Mode("skill-slots", "uses of each", toggle, toggle, watch => uses.Select(count => count(watch)).ToArray().Min(), () => AutoSkillPanel.instance.autoUse[slots[0]])
        { prepare = among(1) };

        void toggle()
        {
            foreach (int slot in slots) choose("Auto Skill", "Ô Kỹ Năng", $"[{slot + 1}]", "Auto Sử Dụng");
        }
    }

    // -- Ways

    private static Mode travel(string name, bool usesKite, params (string planet, int map)[] targets)
    {
        int next = 0, arrived = 0;
        var way = AutoMapTravel.instance;
        // Standing on the target map still counts as on: the journey has ended there, and assist
        // sends the character on at its next call.
        return new Mode(name, "maps reached", go, stop, _ => arrived, () => way.isTravelling || MapTiles.mapId == way.targetMap)
        {
            prepare = c => fill(c, (kite, 1), (singleKite, 50)),
            assist = () =>
            {
                // An arrival is counted and the next target chosen in the same call. Neighbours in
                // targets, the last and the first included, must be different maps, or one stay
                // would count more than once.
                if (MapTiles.mapId != way.targetMap) return;
                arrived++;
                go();
            },
        };

        void stop()
        {
            if (way.isTravelling) choose("Khác", "Auto Map", "Tắt Auto Map");
        }

        void go()
        {
            // The entry switches the setting over, so it is chosen only when the setting differs
            // from what this mode wants.
            if (way.useCapsule != usesKite) choose("Khác", "Auto Map", "Sử Dụng Capsule");
            var (planet, map) = targets[next++ % targets.Length];
            // The brackets make the number match as a whole: [1] doesn't find the entry of map 14.
            choose("Khác", "Auto Map", "Đi Đến Bản Đồ", planet, $"[{map}]");
        }
    }

    // -- Belongings

    private static Mode beans()
    {
        // Bag and box are added up, so moving beans between them is no rise. After beans are
        // eaten, the sum must pass its old highest before it counts again.
        var stored = rises(() => me.bagItems.Concat(me.boxItems).Sum(item => item?.template.id == bean ? item.quantity : 0));
        return new Mode("beans", "beans got or given", toggle, toggle, watch => stored(watch) + watch.answered("beans for the clan"), () => AutoBeanPanel.instance.autoHarvest)
        {
            prepare = c => (c.Map, c.X, c.Y) = (21, 520, 384),
        };

        static void toggle()
        {
            choose("Auto Đậu", "Xin Đậu");
            choose("Auto Đậu", "Cho Đậu");
            choose("Auto Đậu", "Thu Đậu");
        }
    }

    private static Mode timedUse() => new("timed-use", "beans eaten", () =>
    {
        choose("Khác", "Auto Vật Phẩm", "Vitae bean", "Tự Dùng");
        answer("60");
    }, () =>
    {
        // Once the last bean is eaten, the bag has no bean left to choose, so the mode is switched
        // off through an entry that names the action and the bean in one caption.
        if (Array.Exists(me.bagItems, item => item?.template.id == bean)) choose("Khác", "Auto Vật Phẩm", "Vitae bean", "Tự Dùng");
        else choose("Khác", "Auto Vật Phẩm", "Tự Dùng Vitae bean");
    }, answered("use an item"), () => AutoTradePanel.instance.entries.size() > 0)
    { prepare = c => fill(c, (bean, 500)) };

    private static Mode sale() => new("sale", "sold", () =>
    {
        choose("Khác", "Auto Vật Phẩm", "Cup of ginger tea", "Bán Nhiều");
        answer("100");
    }, () => choose("Khác", "Auto Vật Phẩm", "Cup of ginger tea", "Bán Nhiều"), answered("sell"), () => AutoTradePanel.instance.currentEntry is { count: > 0 })
    { prepare = c => fill(c, (tea, 200)) };

    private static Mode points() => new("points", "requests", () =>
    {
        choose("Auto Cộng Điểm", "Cộng Chỉ Số Nhanh", "Sức Đánh", "Cộng Tới Mức");
        answer("3000");
    }, () => choose("Auto Cộng Điểm", "Auto Cộng Chỉ Số", "Auto"), asked("spend potential"), () => AutoStatPanel.instance.autoOn)
    { prepare = c => c.Potential = 10_000_000 };

    /// <summary>Raises one vest after the other.</summary>
    private static Mode stars(string name, int limit)
    {
        const int raiseStars = 10;
        int next = 0;
        // The sum runs over the whole bag, so it doesn't start from 0 with the next vest. autoStar
        // is off between two vests until assist begins the next one; isOn therefore stays true as
        // long as a vest is left.
        return new Mode(name, "stars", begin, end, rises(() => me.bagItems.Sum(item => item?.getOption107Param() ?? 0)), () => AutoPlayPanel.instance.autoStar || next < Character.BagSlots)
        {
            prepare = c =>
            {
                (c.Map, c.X, c.Y, c.Gold) = (0, 1640, 384, 1_000_000_000_000);
                fill(c, [.. Enumerable.Repeat((vest, 1), Character.BagSlots)]);
            },
            assist = () =>
            {
                if (!AutoPlayPanel.instance.autoStar && next < Character.BagSlots) begin();
            },
        };

        void end() => AutoPlayPanel.instance.perform(raiseStars, me.bagItems[0]);

        void begin()
        {
            AutoPlayPanel.instance.perform(raiseStars, me.bagItems[next++]);
            answer(limit.ToString());
        }
    }

    /// <summary>Wishes for one ability after the other.</summary>
    private static Mode abilities()
    {
        const int guide = 5, whatIsThere = 0, rollAbility = 11;
        int wish = 0, fulfilled = 0;
        string wanted = "";
        return new Mode("abilities", "wishes fulfilled", () => { }, end, _ => fulfilled, () => true)
        {
            prepare = c => c.Gems = 10_000_000,
            assist = () =>
            {
                if (AutoPlayPanel.instance.autoAbility) return;
                if (wanted != "" && GamePanel.abilityText == wanted) fulfilled++;
                // Cleared so that a fulfilled wish isn't counted again on the next call, should
                // the lists be empty now.
                wanted = "";
                if (me.abilityLists.Length == 0)
                {
                    RequestService.getInstance().sendCommand112(AbilityStep.OPEN_MENU);
                    RequestService.getInstance().confirmNpcMenu(guide, whatIsThere);
                    return;
                }
                // Goes across the lists first, then down. With two lists, wishes 0 to 3 take tab 0
                // row 0, tab 1 row 0, tab 0 row 1 and tab 1 row 1; a list of three rows begins
                // again at wish 6, as 6 / 2 % 3 is 0. No list may be empty, or the remainder
                // throws.
                int tab = wish % me.abilityLists.Length, row = wish / me.abilityLists.Length % me.abilityLists[tab].Length;
                wish++;
                wanted = me.abilityLists[tab][row];
                chooseWanted();
            },
        };

        // After a new login the list isn't there yet, so this is what its row does.
        void end()
        {
            // perform switches the rolling over, so it is called only while autoAbility is on.
            if (AutoPlayPanel.instance.autoAbility) AutoPlayPanel.instance.perform(rollAbility, wanted);
        }

        void chooseWanted()
        {
            int tab = Array.FindIndex(me.abilityLists, list => Array.IndexOf(list, wanted) >= 0);
            GameView.panel.openAbilityList();
            (GameView.panel.currentTab, GameView.panel.selected) = (tab, Array.IndexOf(me.abilityLists[tab], wanted));
            // Takes no arguments and works on the panel's tab and row, so both are set before it.
            GameView.panel.selectAbility();
            GameView.menu.commands.firstElement().performAction();
            GameView.menu.shown = false;
            GameView.panel.hide();
        }
    }

    // -- Words

    private static Mode mapChat() => new("map-chat", "lines", () =>
    {
        choose("Auto Chat", "Auto Chat");
        answer("hello", "20000");
    }, () => choose("Auto Chat", "Auto Chat"), answered("chat on the map"), () => AutoChat.instance.mapChatOn);

    private static Mode worldChat(string name, Action<Character> prepare) => new(name, "lines", () =>
    {
        choose("Auto Chat", "Auto Chat Thế Giới");
        answer("hello", "60000");
    }, () => choose("Auto Chat", "Auto Chat Thế Giới"), answered("chat with the world"), () => AutoChat.instance.worldChatOn)
    { prepare = prepare };

    private static Mode worldBurst() => new("world-burst", "lines", () =>
    {
        choose("Auto Chat", "Auto Spam");
        answer("hello", "1000000");
    }, () => choose("Auto Chat", "Auto Spam"), answered("chat with the world"), () => AutoChat.instance.worldSpamOn)
    { prepare = c => c.Gems = 10_000_000 };

    // -- Orbs

    /// <summary>Takes the orb and asks the add-on to bring it to its keeper, again and again.</summary>
    private static Mode orbs()
    {
        const int againstAll = 8;
        int waited = 0;
        return new Mode("orbs", "orbs brought", () => { }, () => { }, rises(() => me.maxHp), () => true)
        {
            assist = () =>
            {
                // One round lasts 60 calls, about a minute: the orb is asked for at 0, picked up
                // at 20 and handed to the add-on by its key at 30. With no item on the map the
                // step at 20 is left out, and the key at 30 comes all the same. Progress shows up
                // only as a rise of maxHp.
                switch (waited++ % 60)
                {
                    case 0:
                        RequestService.getInstance().sendMapChat("!orb");
                        break;
                    case 20 when GameScreen.mapItems.size() > 0:
                        RequestService.getInstance().sendFlagAction(FlagStep.CHOOSE, againstAll);
                        AutoPlay.instance.teleportTo(GameScreen.mapItems.firstElement().x, GameScreen.mapItems.firstElement().y);
                        RequestService.getInstance().pickItemOnMap(GameScreen.mapItems.firstElement().id);
                        break;
                    case 30:
                        AutoPlayPanel.instance.handleKey('h');
                        break;
                }
            },
        };
    }
}
