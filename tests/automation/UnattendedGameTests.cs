/*
 * Runs a whole client against a practice server: log in, travel on foot and by capsule, train,
 * lose the link and return. The stages share one session and the static add-on instances, so each
 * builds on the state left by the one before. Complaints of the server are checked last and so
 * cover the whole run.
 */
using Vorlan.Tests.Practice;

namespace Vorlan.Tests.Automation;

/// <summary>The add-on plays the real game for a while.</summary>
public class UnattendedGameTests
{
    [Fact]
    public void The_add_on_travels_trains_and_comes_back_after_a_lost_link()
    {
        using var client = new RunningClient(RunningClient.SaveTraveller());
        client.LogIn("guest1");
        client.WaitForMap();
        client.Tick(50);

        AutoMapTravel travel = AutoMapTravel.instance;
        travel.useCapsule = false;
        travelTo(24);
        travelTo(7);
        travel.useCapsule = true;
        travelTo(1);
        Assert.Contains(client.Requests, request => request.Contains("> travel:"));

        // Power is read before training starts, so any rise must come from the training.
        long power = Char.myChar().power;
        AutoTrainPanel.instance.perform(2, null);
        client.Until("a monster sleeps", () => Char.myChar().power > power);
        AutoTrainPanel.instance.perform(8, null);

        AutoPlayPanel.instance.perform(8, null);
        client.Server.DropLinks();
        client.Until("the notice", () => GameView.currentDialog is MessageDialog { lines: ["Please wait 20s"] });
        // The notice asks for 20 seconds, which are skipped on the simulated clock.
        client.Host.skipTime(20000);
        client.WaitForMap();
        Assert.Equal("Tester", Char.myChar().name);
        AutoPlayPanel.instance.perform(8, null);
        Assert.Empty(client.Server.Complaints);

        void travelTo(int map)
        {
            travel.startTravel(map);
            // The map id alone isn't enough: loading and the travel itself must be finished before
            // the next travel starts.
            client.Until("map " + map, () => MapTiles.mapId == map && !Char.isLoadingMap && !travel.isTravelling);
            client.Tick(60);
        }
    }
}
