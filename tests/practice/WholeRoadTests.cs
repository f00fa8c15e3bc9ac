/*
 * Plays the practice world from character creation until task 20 comes up, through the running
 * client. The theory method reads task and step from Char.myChar(), looks the step up in WorldData
 * and repeats doStep until either number changes. doStep makes one attempt, chosen by the word of
 * the step's goal; talking, striking and picking up all end in act, which may spend its whole call
 * on walking nearer. So a helper may give up early, and the next attempt goes on from wherever the
 * player then stands.
 */
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>A new player gets through all tasks by taps and keys, each people in another language.</summary>
public class WholeRoadTests
{
    /// <summary>
    /// chest and beanTree are template numbers that talk compares with those of the people on the
    /// map. The loop ends as soon as task 20 is the current one, so its own steps are not played.
    /// </summary>
    private const int chest = 3, beanTree = 4, lastTask = 20;
    /// <summary>
    /// Kept across calls, since act makes one tap per call and every second one has to go higher.
    /// </summary>
    private int taps;

    [Theory]
    [InlineData(0, Language.English)]
    [InlineData(1, Language.Indonesian)]
    [InlineData(2, Language.Vietnamese)]
    public void Every_task_can_be_done_by_taps_and_keys(int race, Language language)
    {
        using var client = new RunningClient();
        ServerSelectScreen.useListForThisRun(client.Server.ServerList(language));
        client.LogIn();
        client.Until("a character is wanted", () => GameView.currentScreen is CreateCharacterScreen);
        client.Tick(30);
        // The three races stand 78 apart, at x 178, 256 and 334.
        client.Tap(178 + 78 * race, 100);
        client.Tap(GameView.halfWidth, 48);
        client.Host.typeText("Tester");
        client.Tick(5);
        client.Tap(GameView.halfWidth, GameView.height - 13);
        client.WaitForMap();
        client.Tick(100);

        var me = Char.myChar();
        while (me.currentTask!.taskId < lastTask)
        {
            (int task, int index) = (me.currentTask.taskId, me.currentTask.stepIndex);
            QuestStep step = WorldData.Shared.Quests.First(quest => quest.Id == task).Steps[index];
            // Reads the task anew at each call and compares it with the numbers noted before the
            // first try, so a next step and a next task both count as done.
            bool isDone() => me.currentTask!.taskId != task || me.currentTask.stepIndex != index;
            for (int tries = 0; !isDone(); tries++)
            {
                // One try may be no more than a tap and 40 ticks of walking, hence the generous
                // limit. It turns a step that cannot be done into a failure with the step's name.
                Assert.True(tries < 3000, $"never: {step.Name.English}");
                doStep(client, step, race);
            }
            client.Tick(40);
        }
        Assert.Equal((int)language, TextTable.currentLanguage);
        Assert.Empty(client.Server.Complaints);
    }

    private void doStep(RunningClient client, QuestStep step, int race)
    {
        client.Listen();
        if (Char.myChar().reviveOffered)
        {
            // Exhausted: home, and a rest.
            RequestService.getInstance().requestReturnHome();
            client.Until("home", () => !Char.myChar().reviveOffered && !Char.isLoadingMap);
            client.Tick(3000);
        }
        int[] numbers = step.Goal.Numbers;
        // Handled before the journey below, because these goals are reached by walking out of
        // wherever the player is.
        if (step.Goal.Word is "past" or "change map")
        {
            int map = MapTiles.mapId;
            // A change of map ends both kinds of walk. "past" also ends on the same map, once the
            // player is more than 30 beyond the goal: for 600 that is from 631 on.
            client.Walk(HostKey.RIGHT, "the way home", () => MapTiles.mapId != map || step.Goal.Word == "past" && Char.myChar().cx > numbers[0] + 30);
            client.Tick(60);
            return;
        }
        // A negative map number means that the step is bound to no map for this race.
        if (step.Map[race] >= 0 && MapTiles.mapId != step.Map[race]) travel(client, step.Map[race]);
        switch (step.Goal.Word)
        {
            case "talk":
                talk(client, step.Person[race]);
                break;
            case "take":
                talk(client, chest);
                // If talk only walked nearer, no panel is open yet; going on would wait for a menu
                // that nothing has opened.
                if (!GameView.panel.isShow) return;
                client.Tap(88, 90);
                chooseFirst(client);
                break;
            case "harvest":
                talk(client, beanTree);
                if (GameView.menu.shown) chooseFirst(client);
                break;
            case "beat":
                strike(client, mob => numbers.Contains(mob.templateId));
                break;
            // Must stand before the plain "pick": what already lies on the ground is fetched
            // first, and only when nothing does is another monster struck for it.
            case "pick" when GameScreen.mapItems.items.Find(thing => thing?.template?.id == numbers[0]) is { } curl:
                act(client, curl, HostKey.RETURN);
                break;
            case "pick":
                strike(client, dropsCurls);
                break;
            case "hit with":
                // The goal lists one skill for each race. Its place among the key skills gives the
                // digit to press: index 2 becomes '3'.
                strike(client, dropsCurls, '1' + Array.FindIndex(GameScreen.keySkills, skill => skill?.template.id == numbers[race]));
                break;
            case "wear":
                wear(client, numbers[0]);
                break;
            default:
                // A new goal word in the world's data needs a case here, or the test stops at this
                // line.
                Assert.Fail($"how is \"{step.Goal.Word}\" done?");
                break;
        }
    }

    private static bool dropsCurls(Mob mob) => WorldData.Shared.Monsters[mob.templateId].DropsTaskItem;

    private static void travel(RunningClient client, int map)
    {
        AutoMapTravel.instance.useCapsule = false;
        AutoMapTravel.instance.startTravel(map);
        // The map number alone is not enough: the map may still be loading, or the journey may not
        // have ended.
        client.Until("map " + map, () => !client.Listen() && MapTiles.mapId == map && !Char.isLoadingMap && !AutoMapTravel.instance.isTravelling);
        client.Tick(60);
    }

    private void talk(RunningClient client, int person) =>
        act(client, GameScreen.npcs.items.First(npc => npc!.template?.id == person)!, HostKey.RETURN);

    private void strike(RunningClient client, Func<Mob, bool> isWanted, int key = HostKey.RETURN)
    {
        var me = Char.myChar();
        // Distance is the sum of both directions, so a monster 100 aside and 50 higher (150) loses
        // to one 140 away on the same level. If none qualifies, the call just lets 60 ticks pass.
        Mob? nearest = GameScreen.mobs.items.Where(mob => mob!.hp > 0 && mob.status > 1 && isWanted(mob)).MinBy(mob => Math.Abs(mob!.x - me.cx) + Math.Abs(mob.y - me.cy));
        if (nearest != null) act(client, nearest, key);
        else client.Tick(60);
    }

    /// <summary>Comes near by taps, marks by F2, and presses the key.</summary>
    private void act(RunningClient client, MapObject target, int key)
    {
        const int near = 150, margin = 60;
        var me = Char.myChar();
        // From map to screen coordinates: a target at 900 with the camera at 700 is tapped at 200.
        int x = target.getX() - GameScreen.cameraX, y = target.getY() - GameScreen.cameraY;
        bool isShown = y > margin && y < GameView.height - margin;
        // Height is judged by what the screen shows, width by the distance to the player: 150 is
        // near enough, 151 is not.
        if (!isShown || Math.Abs(target.getX() - me.cx) > near)
        {
            // Where a wall ends the walk, a tap higher up leads over it.
            if (++taps % 2 == 0) y = me.cy - GameScreen.cameraY - 80;
            // A target outside the screen is replaced by a point 60 inside the edge, so a long way
            // is covered by several calls.
            client.Tap(Math.Clamp(x, margin, GameView.width - margin), Math.Clamp(y, margin, GameView.height - margin));
            client.Tick(40);
            return;
        }
        // F2 moves the mark from one object to the next. The target may be a monster, a person or
        // an item, so all three marks are compared; after 30 presses the key is tried regardless.
        for (int i = 0; i < 30 && me.mobFocus != target && me.npcFocus != target && me.itemFocus != target; i++) press(client, HostKey.F2);
        press(client, key);
        client.Tick(40);
    }

    private static void press(RunningClient client, int key)
    {
        // The ticks between down and up let the client see the key held.
        client.Host.keyDown(key);
        client.Tick(2);
        client.Host.keyUp(key);
        client.Tick(2);
    }

    private static void chooseFirst(RunningClient client)
    {
        client.Until("a menu", () => GameView.menu.shown);
        client.Tick(20);
        client.Tap(GameView.menu.x + 25, GameView.menu.y + 25);
        client.Tick(20);
        if (GameView.panel.isShow) client.Tap(164, 11);
        client.Tick(20);
    }

    private static void wear(RunningClient client, int item)
    {
        const int rowHeight = 24;
        var me = Char.myChar();
        GamePanel panel = GameView.panel;
        press(client, HostKey.F1);
        client.Tick(40);
        client.Tap(68, 64);
        client.Tick(40);
        // The list shows what is worn before the bag: with 8 body slots, the thing at bag index 2
        // is in row 10.
        int row = me.bodyItems.Length + Array.FindIndex(me.bagItems, thing => thing?.template.id == item);
        // Scrolls until the row begins at most three rows below the top. Row 10 begins at 240, so
        // the wheel turns until scrollY is 168 or more; the limit of 40 ends it when the list
        // moves no further.
        for (int i = 0; i < 40 && rowHeight * row - panel.scrollY > 3 * rowHeight; i++)
        {
            client.Host.turnWheel(-1);
            client.Tick(4);
        }
        client.Tick(20);
        // Half a row is added to hit the middle: row 10 at scrollY 168 is tapped at listY + 84.
        client.Tap(88, panel.listY + rowHeight * row - panel.scrollY + rowHeight / 2);
        chooseFirst(client);
    }
}
