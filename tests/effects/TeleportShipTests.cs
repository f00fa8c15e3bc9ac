/*
 * Tests how a TeleportShip sets a passenger down and takes one away, on a map with ground under
 * its left half only. send() adds a ship that finds the passenger by the shared charId, and
 * runUntil() alternates updates and paints until a condition holds. The ticks it returns serve as
 * the measured delays, so the calls within a test must keep their order.
 */
using Vorlan.Tests.Model;

namespace Vorlan.Tests.Effects;

public class TeleportShipTests : MapTest
{
    private readonly Char passenger = new() { charId = 5, cx = 100, cy = 5 };

    public TeleportShipTests() : base(Enumerable.Repeat("..........", 10).Append("=====.....").ToArray())
    {
        GameScreen.chars.addElement(passenger);
    }

    private TeleportShip send(int mode, int kind, int x = 100)
    {
        var ship = new TeleportShip(x, passenger.cy, 0, 1, mode, false, kind) { charId = 5 };
        TeleportShip.add(ship);
        return ship;
    }

    private int runUntil(Func<bool> isDone)
    {
        int ticks = 0;
        while (!isDone() && ticks < 1000)
        {
            run(1, TeleportShip.updateAll);
            host.paint(g =>
            {
                for (int i = 0; i < TeleportShip.ships.size(); i++)
                {
                    TeleportShip.ships.elementAt(i)!.paintHole(g);
                    TeleportShip.ships.elementAt(i)!.paint(g);
                }
            });
            ticks++;
        }
        return ticks;
    }

    /// <summary>
    /// At 100 there is ground below and at 200 there is none, yet the passenger must end at the
    /// same height. That height depends only on the kind of ship.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 210)]
    [InlineData(3, 100, 214)]
    [InlineData(0, 200, 210)]
    [InlineData(3, 200, 214)]
    public void Arrival_sets_the_passenger_down_also_without_ground(int kind, int x, int passengerY)
    {
        // An arriving passenger already counts as teleporting; the ship clears the flag when it
        // sets him down.
        passenger.isTeleporting = true;
        TeleportShip ship = send(TeleportShip.MODE_ARRIVAL, kind, x);
        runUntil(() => !passenger.isTeleporting);
        Assert.Equal((x, passengerY), (passenger.cx, passenger.cy));
        Assert.Equal(kind == 0 ? 10 : 30, runUntil(() => ship.leaving));
        runUntil(() => TeleportShip.ships.size() == 0);
        Assert.True(GameScreen.chars.contains(passenger));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 81)]
    public void Departure_takes_the_passenger_along(int kind, int waitAboveMap)
    {
        passenger.cy = 235;
        passenger.leavingInShip = true;
        TeleportShip ship = send(TeleportShip.MODE_DEPARTURE, kind);
        runUntil(() => ship.leaving);
        Assert.Equal(13, runUntil(() => passenger.isTeleporting));
        runUntil(() => !GameScreen.chars.contains(passenger));
        // The tick that removed the passenger is already counted, so 81 leaves 80 to run. Math.max
        // keeps the 0 of the other kind from becoming -1.
        Assert.Equal(Math.Max(waitAboveMap - 1, 0), runUntil(() => TeleportShip.ships.size() == 0));
    }

    [Fact]
    public void The_player_waits_for_the_next_map()
    {
        // Set to true so that the test can show the ship releasing the queue when it goes.
        Controller.queuePaused = true;
        TeleportShip.add(new TeleportShip(100, 235, 0, 1, TeleportShip.MODE_DEPARTURE, true, 1));
        runUntil(() => TeleportShip.ships.size() == 0);
        Assert.Equal((true, false), (Char.isChangingMap, Controller.queuePaused));
    }
}
