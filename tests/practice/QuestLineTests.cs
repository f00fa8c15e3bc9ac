/*
 * Plays the quest line step by step against a practice server, and checks single rules of it with
 * characters placed at a chosen quest. The full run needs two servers on one folder: the first
 * creates the character, which is then made strong in the store, and the second plays. There GoTo
 * brings the player to a step's map, Do carries the step out, with Fight and PickUp for monsters
 * and what they drop, and the server must answer with the next step or the next quest. The map on
 * which the player stands is handed from step to step, since nothing else keeps it.
 */
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The quest line can be played to its end by each of the three peoples, and in each language.</summary>
public sealed class QuestLineTests : IDisposable
{
    private const string Account = "guest1";
    /// <summary>
    /// xUnit makes a new object for each test case, so each one starts with an empty folder of its
    /// own.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("practice").FullName;
    private readonly WorldData world = WorldData.Shared;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(0, Language.Vietnamese)]
    [InlineData(1, Language.English)]
    [InlineData(2, Language.Indonesian)]
    public void Every_task_can_be_done(int race, Language language)
    {
        using (var game = new PracticeGame(folder, language))
            game.Enter(Account, isNew: true, race);
        // Strong enough for a quick test.
        var store = new CharacterStore(folder);
        // The first server is closed by now and has stored the character; the second one reads the
        // changed values at login.
        var character = store.Load(Account)!;
        (character.BaseHp, character.Hp, character.BaseAttack) = (1_000_000, 1_000_000, 500);
        store.Save(Account, character);

        using (var game = new PracticeGame(folder, language))
        {
            game.Enter(Account, isNew: false);
            int map = 39 + race;
            // The check after a last step looks up the quest that follows in the list, so the list
            // has to end with a quest without rewards.
            foreach (var quest in world.Quests.Where(quest => quest.Rewards.Length > 0))
            {
                for (int i = 0; i < quest.Steps.Length; i++)
                {
                    var step = quest.Steps[i];
                    // A negative number means that the step is tied to no map, and the player
                    // stays where he is.
                    if (step.Map[race] >= 0 && step.Map[race] != map)
                    {
                        game.GoTo(map, step.Map[race]);
                        map = step.Map[race];
                    }
                    map = Do(game, step, race, map);
                    bool isLast = i == quest.Steps.Length - 1;
                    // Message 40 ends a quest and begins with the id of the following one; 41
                    // comes after the other steps.
                    var next = game.Await(isLast ? 40 : 41, what: $"after \"{step.Name.English}\"");
                    if (isLast) Assert.Equal(world.Quests[world.Quests.IndexOf(quest) + 1].Id, next.readShort());
                }
            }
        }
    }

    // Lantern Terraces to the cave's door; Sky Anchor to the ship that goes to Korvath; nowhere to go in the cave itself.
    [Theory]
    [InlineData(3, 6, 2120, 312)]
    [InlineData(24, 7, 618, 792)]
    [InlineData(27, 6, 0, 0)]
    public void The_way_to_a_task_on_another_map_is_shown(int map, int quest, int x, int y)
    {
        new CharacterStore(folder).Save(Account, new Character { Name = "Tester", Race = 0, Head = 64, Quest = quest, Map = map, X = 300, Y = 336, Skills = [0] });
        using var game = new PracticeGame(folder);
        game.Enter(Account, isNew: false);
        var task = game.Await(ServerCommand.TASK_UPDATE);
        // The first number isn't the place; x and y come after it, and both are 0 where no way is
        // to be shown.
        task.readShort();
        Assert.Equal((x, y), (task.readShort(), task.readShort()));
    }

    [Fact]
    public void Task_is_told_anew_only_on_the_first_map_after_a_login()
    {
        using var game = new PracticeGame();
        game.Enter(Account, isNew: true);
        // Enter has already used up one TASK_GET before the map's message; this is another that
        // follows on the first map.
        game.Await(ServerCommand.TASK_GET);
        game.Walk(720, 360);
        game.Leave(1140, 384);
        game.Pass(1);
        // Leave has dropped everything up to the new map's message, so only what came after the
        // change counts here.
        Assert.False(game.Has(ServerCommand.TASK_GET));
    }

    [Fact]
    public void What_a_task_needs_is_not_thrown_away()
    {
        const int lunch = 50;
        using (var game = new PracticeGame(folder))
        {
            game.Enter(Account, isNew: true, 0);
            // The welcome has to be taken first, or the Await below would accept it as the answer
            // to the request.
            game.Await(ServerCommand.NOTICE, what: "welcome");
            game.Requests.useItem(ItemUse.YES_TO_PLAIN, ItemPlace.CHEST, 0);
            game.Await(ServerCommand.NOTICE);
        }
        Assert.Equal(lunch, new CharacterStore(folder).Load(Account)!.Box[0]!.Template);
    }

    [Fact]
    public void Who_stood_at_a_task_that_is_gone_has_the_last_one()
    {
        new CharacterStore(folder).Save(Account, new Character { Name = "Tester", Race = 0, Head = 64, Quest = 8, Map = 21, X = 300, Y = 336, Skills = [0] });
        using var game = new PracticeGame(folder);
        game.Enter(Account, isNew: false);
        // The world has no quest 8. The store is read while the server still runs, so the new
        // quest must be written by the time Enter returns.
        Assert.Equal(world.Quests[^1].Id, new CharacterStore(folder).Load(Account)!.Quest);
    }

    /// <summary>Does what a step asks for. Returns the map on which the player then stands.</summary>
    private int Do(PracticeGame game, QuestStep step, int race, int map)
    {
        // What the numbers mean depends on the word: a place for "past", monsters for "beat", an
        // item for "pick" and "wear", and for "hit with" one skill for each race. A new word needs
        // a case here, or the test fails.
        int[] numbers = step.Goal.Numbers;
        switch (step.Goal.Word)
        {
            case "past":
                game.Walk(numbers[0] + 20, 360);
                break;
            case "change map":
                game.GoTo(map, 21 + race);
                return 21 + race;
            case "talk":
                game.Requests.requestMenuFromNpc(step.Person[race]);
                break;
            case "take":
                game.Requests.requestMenuFromNpc(3);
                game.Requests.sendItemMove(ItemMove.CHEST_TO_BAG, 0);
                break;
            case "harvest":
                game.Requests.confirmMenuById(4, 0, 0);
                break;
            case "beat":
                Fight(game, map, numbers, step.Count, _ => { });
                break;
            case "pick":
                Fight(game, map, null, step.Count, death => PickUp(game, death, numbers[0]));
                break;
            case "hit with":
                game.Requests.selectSkill(numbers[race]);
                Fight(game, map, null, step.Count, _ => { });
                // Goes back to a skill of the race's own, so that later fights don't go on with
                // the one that this step asked for.
                game.Requests.selectSkill(world.Skills.First(skill => skill.Classes.Contains(race)).Id);
                break;
            case "wear":
                // SlotOf lets time go on until the item is in the bag, so it may still be on its
                // way when the step begins.
                game.Requests.sendItemMove(ItemMove.BAG_TO_WORN, game.SlotOf(numbers[0]));
                break;
            default:
                Assert.Fail($"how is \"{step.Goal.Word}\" done?");
                break;
        }
        return map;
    }

    /// <summary>Beats so many monsters of the map, of these templates or of any that drops task things.</summary>
    private void Fight(PracticeGame game, int map, int[]? templates, int count, Action<DataReader> beaten)
    {
        var monsters = world.Maps[map].Monsters;
        // Goes round the monsters until enough are beaten; those passed over don't count. With
        // three monsters, of which 0 and 2 fit, a count of 3 takes 0, 2 and 0 again. At least one
        // on the map has to fit, as only the count ends the loop.
        for (int i = 0; count > 0; i = (i + 1) % monsters.Length)
        {
            if (templates == null ? !world.Monsters[monsters[i].Template].DropsTaskItem : !templates.Contains(monsters[i].Template))
            {
                continue;
            }
            // If it sleeps since the last task, it wakes up in time.
            game.Pass(11);
            game.Walk(monsters[i].X, monsters[i].Y);
            // A single blow must kill, which is what the base attack of 500 is for.
            game.Hit(i);
            beaten(game.Await(ServerCommand.MOB_DEATH));
            count--;
        }
    }

    private static void PickUp(PracticeGame game, DataReader death, int item)
    {
        // Set from the start of the message, whatever was read before. Then come the number of
        // things and, for each, four shorts and an int.
        death.position = 10;
        for (int things = death.readByte(); things > 0; things--)
        {
            int id = death.readShort(), template = death.readShort(), x = death.readShort(), y = death.readShort();
            // Read before the item is compared, so that the next thing starts at the right byte
            // even when this one is skipped.
            death.readInt();
            if (template != item) continue;
            game.Walk(x, y);
            game.Requests.pickItemOnMap(id);
        }
    }
}
