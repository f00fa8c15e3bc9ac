/*
 * Leads RunningClient through whole stretches of play and reads the client's static state, such as
 * MapTiles.mapId and GameView.currentScreen, to see how far it got. Input and waiting take turns:
 * a tap, walk or request is followed by Until with the condition that proves it worked, and fixed
 * numbers of ticks let screens settle before the next tap. Taps go to places on the screen, so a
 * moved button breaks the step that relies on it.
 */
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

/// <summary>The real client without a display, played by pointer and keys. Each step leaves a picture in /tmp/vorlan-tests.</summary>
public class MainRoadTests
{
    [Fact]
    public void A_download_that_was_cancelled_can_be_begun_again_at_once()
    {
        using var client = new RunningClient();
        client.Until("the download is offered", () => ServerSelectScreen.downloadButton != null);
        // Download, cancel, download.
        for (int press = 0; press < 3; press++)
        {
            ServerSelectScreen.downloadButton!.performAction();
            client.Tick(11);
        }
        // A dialog also ends the wait, so a download that fails is caught by the check below at
        // once and not by waiting in vain.
        client.Until("an end", () => ServerSelectScreen.dataReady || GameView.currentDialog != null);
        Assert.True(ServerSelectScreen.dataReady);
    }

    [Fact]
    public void A_new_player_gets_from_the_logo_to_the_first_fight()
    {
        using var client = new RunningClient();
        client.LogIn();
        client.Until("a character is wanted", () => GameView.currentScreen is CreateCharacterScreen);
        client.Tick(30);
        client.Tap(178, 100);  // Earth
        client.Tap(178, 145);  // the first hair
        client.Tap(GameView.halfWidth, 48);
        client.Host.typeText("Tester");
        client.Tick(5);
        client.Save("road-1-creation");
        client.Tap(GameView.halfWidth, GameView.height - 13);

        client.WaitForMap();
        client.Tick(100);
        client.Save("road-2-arrival");
        client.Listen();
        var me = Char.myChar();
        client.Walk(HostKey.RIGHT, "the way home", () => MapTiles.mapId == 21);
        client.Tick(60);
        client.TalkTo(0);
        client.Until("Granny Tam answers", () => SpeechBubble.pagedBubble != null);
        client.Save("road-3-home");
        client.Listen();
        client.TalkTo(3);
        // The task measures the progress: step 3 wants the chest, step 4 comes with the lunch,
        // step 5 with the beans, and then task 1 begins. Each part needs the one before it, so
        // they can't change places.
        client.Until("the chest is wanted", () => me.currentTask!.stepIndex == 3);
        client.Until("the chest opens", () => GameView.panel.isShow);
        client.Tick(40);
        client.Save("road-4-chest");
        client.Tap(88, 90);  // the lunch
        client.Tick(20);
        client.Tap(29, 133);  // "Get out"
        client.Until("the lunch is out", () => me.currentTask!.stepIndex == 4);
        client.Tap(164, 11);  // closes the panel
        client.Until("the panel closes", () => !GameView.panel.isShow);
        client.Listen();
        client.TalkTo(4);
        client.Until("the menu of the tree", () => GameView.menu.shown);
        client.Tick(20);
        client.Save("road-5-tree");
        client.Tap(GameView.halfWidth - 30, GameView.height - 30);
        client.Until("the beans are picked", () => me.currentTask!.stepIndex == 5);
        client.Tick(80);
        client.TalkTo(0);
        client.Until("the next task", () => me.currentTask!.taskId == 1);
        client.Listen();

        client.Walk(HostKey.RIGHT, "the village", () => MapTiles.mapId == 0);
        // The goal is a place far to the right, not another map id as in the walks before.
        client.Walk(HostKey.RIGHT, "the bucket field", () => me.cx > 1900);
        Assert.All(GameScreen.mobs.items, mob => Assert.True(GameScreen.getInstance().canAttackMob(mob)));
        client.Fight(0, () => me.currentTask!.doneCount > 0);
        client.Save("road-6-fight");

        client.Tap(8, 65);
        client.Until("the panel", () => GameView.panel.isShow);
        client.Tick(40);
        client.Tap(68, 64);  // the bag
        client.Tick(40);
        client.Tap(88, 105);
        client.Tick(20);
        client.Save("road-7-bag");

        Assert.Equal(15, GameScreen.beanCount);
        // Trouble that doesn't stop the play shows only here, in the server's complaints and the
        // client's log.
        Assert.Empty(client.Server.Complaints);
        Assert.DoesNotContain(client.Host.log, line => line.StartsWith("Error"));
    }

    [Fact]
    public void Somebody_exhausted_goes_home_and_a_lost_link_is_mended_without_a_second_download()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        // Saved before the client starts, under the name that logs in below. With 1 health left a
        // single blow is enough, and map 27 is not the home map 21, so the return can be seen.
        new CharacterStore(folder).Save("guest1", new Character { Name = "Tester", Race = 0, Head = 64, Hp = 1, Quest = 1, Map = 27, X = 580, Y = 432, Skills = [0] });
        using var client = new RunningClient(folder);
        client.LogIn("guest1");
        client.WaitForMap();
        client.Tick(100);
        var me = Char.myChar();
        // A toad outlives many blows: on a slow machine the player has rested before the fight begins.
        client.Fight(5, () => me.reviveOffered);
        client.Tick(150);
        client.Save("road-8-exhausted");
        RequestService.getInstance().requestReturnHome();
        client.Until("home", () => MapTiles.mapId == 21 && !me.reviveOffered);

        // The first login may load data, so its requests are forgotten here. The check at the end
        // then sees only what was asked for after the link was lost.
        client.Requests.Clear();
        client.Server.DropLinks();
        client.Until("the loss is told", () => GameView.currentDialog != null);
        client.Tick(10);
        client.Save("road-9-lost-link");
        client.Tap(GameView.halfWidth, GameView.height - 39);
        // The dialog has to be gone too, or the next tap would not reach the button of the server.
        client.Until("the server list", () => GameView.currentScreen is ServerSelectScreen && GameView.currentDialog == null);
        client.Tick(20);
        client.Tap(GameView.serverSelectScreen.buttons[0]);
        client.WaitForMap();
        client.Tick(50);
        client.Save("road-10-back");

        string[] data = ["looks", "maps", "skills", "items"];
        Assert.DoesNotContain(client.Requests, request => data.Any(kind => request.Contains($"> {kind}:")));
        Assert.Empty(client.Server.Complaints);
    }

    [Fact]
    public void Every_map_that_travellers_know_opens()
    {
        using var client = new RunningClient(RunningClient.SaveTraveller());
        client.LogIn("guest1");
        client.WaitForMap();
        // Map 0 stays in this list though the loop passes over it, because it takes up a row in
        // the travellers' choice.
        int[] others = WorldData.Shared.Maps.Values.Where(map => map.NewPlayers == null && map.Id is not (22 or 23)).Select(map => map.Id).ToArray();
        foreach (int map in others.Where(map => map != 0))
        {
            client.Tick(60);
            // The row counts without the map one stands on, so it is worked out anew for each
            // journey. With maps 0, 5, 7 and 9 and the traveller on 7, map 9 is row 2, not 3.
            int row = others.Where(other => other != MapTiles.mapId).ToList().IndexOf(map);
            RequestService.getInstance().requestMagicTree(row);
            // The map id can change while loading still goes on, so both are waited for.
            client.Until($"map {map}", () => MapTiles.mapId == map && !Char.isLoadingMap);
            client.Tick(120);
            client.Save($"map-{map}");
            // After 120 ticks a traveller with ground below stands still; any other state means
            // there was nothing to land on.
            Assert.True(Char.myChar().actionStatus == Char.STATUS_STAND, $"no ground under the traveller on map {map}");
        }
        Assert.Empty(client.Server.Complaints);
        Assert.DoesNotContain(client.Host.log, line => line.StartsWith("Error"));
    }
}
