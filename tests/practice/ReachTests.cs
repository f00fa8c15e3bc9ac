/*
 * Checks in a running client that a person on a map can be talked to from 200 to the left and to
 * the right, both by TalkTo and by focus and Return. Each try goes through reach, which places the
 * character, acts and ticks until the client has sent the request to talk.
 */
using Vorlan.Practice;
using Vorlan.Tests.Model;

namespace Vorlan.Tests.Practice;

/// <summary>On maps with steps, a double tap or Return leads from the foot of a step to whoever stands on it.</summary>
public class ReachTests
{
    private const int farAway = 200;

    [Theory]
    [InlineData(0)]
    [InlineData(7)]
    [InlineData(14)]
    [InlineData(27)]
    public void Everybody_is_reached_from_both_sides(int map)
    {
        using var client = new RunningClient(RunningClient.SaveTraveller(map));
        client.LogIn("guest1");
        client.WaitForMap();
        client.Tick(60);
        client.Listen();
        foreach (PlacedPerson person in WorldData.Shared.Maps[map].People)
        {
            foreach (int side in new[] { -1, 1 })
            {
                reach(client, person, side, () => client.TalkTo(person.Template));
                reach(client, person, side, () =>
                {
                    Char.myChar().setFocusObject(GameScreen.npcs.items.Find(npc => npc!.template!.id == person.Template));
                    client.Host.pressKey(HostKey.RETURN);
                });
            }
        }
    }

    private static void reach(RunningClient client, PlacedPerson person, int side, Action act)
    {
        const int longestWay = 200;
        var (x, world) = (person.X + side * farAway, WorldData.Shared);
        // Looks for the ground from two tiles above the person, as it may be higher or lower at
        // that x.
        SmallMap.place(Char.myChar(), x, world.Maps[MapTiles.mapId].GroundBelow(x, person.Y - 2 * MapTiles.tileSize, world.Tiles));
        client.Tick(30);
        // A request left from the try before would count as success at once.
        client.Requests.Clear();
        act();
        // The limit counts ticks, not distance.
        for (int i = 0; i < longestWay && !isAsked(); i++) client.Tick();
        Assert.True(isAsked(), $"{world.People[person.Template].Name.English} from {x}");
        client.Tick(20);
        GameView.menu.shown = false;
        GameView.panel.closeAtOnce();
        client.Listen();

        bool isAsked() => client.Requests.Any(request => request.Contains("talk to somebody"));
    }
}
