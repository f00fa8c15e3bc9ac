/*
 * Takes one client through the account form, the race, the cards and the voyage, and demands after
 * each that the game screen comes back. PlayRace and UseCard are called with the client on the map
 * and leave their own screen at the end, because the following step starts from there. The voyage
 * comes last, as it ends on another map.
 */
namespace Vorlan.Tests.Practice;

/// <summary>The screens that lie over the game, each from its opening to what the server makes of it.</summary>
public class SideScreenTests
{
    private const int Ticket = 457, SkyAnchor = 24;

    private static RequestService Requests => RequestService.getInstance();

    /// <summary>
    /// Counted anew from the bag at each reading. Empty places add 0, and several stacks are
    /// summed: 3 and 1 give 4.
    /// </summary>
    private static int Tickets => Char.myChar().bagItems.Sum(item => item?.template.id == Ticket ? item.quantity : 0);

    [Fact]
    public void Every_side_screen_leads_back_into_the_game()
    {
        using var client = new RunningClient();
        client.LogIn("practice");
        client.WaitForMap();

        Requests.sendMapChat("!account");
        client.Until("the account form", () => GameView.currentScreen is AccountInfoScreen);
        // The button of a second form, made with sample values, is pressed in place of the one on
        // the screen, so nothing has to be typed.
        new AccountInfoScreen(sampleValues: 1).okButton.performAction();
        client.WaitForMap();
        client.Until("the thanks", () => GameScreen.mainTicker.box.current?.text.StartsWith("Thank you") == true);

        PlayRace(client);
        UseCard(client);

        Requests.sendMapChat("!voyage 1");
        client.Until("the voyage", () => GameView.currentScreen is TravelScreen);
        client.Until("its end", () => MapTiles.mapId == SkyAnchor && GameView.currentScreen is GameScreen);
        Assert.Empty(client.Server.Complaints);
    }

    private static void PlayRace(RunningClient client)
    {
        // Tickets and gold are noted before the race, because the end compares with them: two
        // picks must cost two tickets, say from 10 to 8, and no gold.
        int tickets = Tickets;
        long gold = Char.myChar().gold;
        Requests.sendMapChat("!race");
        client.Until("the question about the price", () => GameView.menu.shown);
        client.Tick(20);
        client.Tap(GameView.menu.x + 25, GameView.menu.y + 25);
        client.Until("the race", () => GameView.currentScreen is RaceScreen);
        var race = RaceScreen.getInstance();
        const int coin = 25;
        // Money would lie in the bag and be of no use.
        Assert.DoesNotContain(race.runners, runner => runner.imageId == ItemTemplates.get(coin)!.iconId);
        // Time is moved on by a jump and one tick follows, so that the screen sees the new time
        // before anything is picked.
        client.Host.skipTime(2000);
        client.Tick();
        race.pick(0);
        race.pick(2);
        client.Until("two things on the ground", () => race.runners.Count(runner => runner.picked) == 2);
        race.pressButton(RaceScreen.PLAY_BUTTON);
        race.pressButton(RaceScreen.PLAY_BUTTON);
        client.Tick(30);
        client.Host.skipTime(3000);
        client.Until("the prizes", () => race.runners.Count(runner => runner.prized) == 2);
        client.Save("race-practice");
        // The bag follows the server's answer and can lag behind the screen, hence a wait and not
        // a plain check.
        client.Until("the tickets are gone", () => Tickets == tickets - 2);
        Assert.Equal(gold, Char.myChar().gold);
        race.pressButton(RaceScreen.LEAVE_BUTTON);
        race.pressButton(RaceScreen.LEAVE_BUTTON);
        Assert.IsType<GameScreen>(GameView.currentScreen);
    }

    private static void UseCard(RunningClient client)
    {
        Requests.sendMapChat("!cards");
        var book = RadarScreen.getInstance();
        // The wait for a selected card also guards the lines below, which read it without asking
        // for null.
        client.Until("the cards", () => GameView.currentScreen == book && book.selectedCard != null);
        book.pressButton(RadarScreen.USE_BUTTON);
        client.Until("the card in use", () => book.selectedCard!.used == 1);
        client.Tick(30);
        client.Save("cards-practice");
        book.pressButton(RadarScreen.CLOSE_BUTTON);
    }
}
