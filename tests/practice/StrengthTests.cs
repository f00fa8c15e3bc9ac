/*
 * Puts cards and a flag on and off through server requests and waits until the player's attack,
 * aura and critical value follow. The local function Use sends one card and waits for its effect;
 * the steps build on each other, so their order matters.
 */
namespace Vorlan.Tests.Practice;

public class StrengthTests
{
    [Fact]
    public void Cards_and_the_flag_count_while_they_are_worn()
    {
        using var client = new RunningClient();
        client.LogIn("practice");
        client.WaitForMap();
        var me = Char.myChar();
        long bare = me.attack;
        int critical = me.critical;
        Use(3, "one card", () => me.attack == bare + 3 && me.auraId == 0);
        Use(4, "two cards", () => me.attack == bare + 5 && me.auraId == 1);
        // The cards add 3, 2 and 2, so three give 7. Card 5 used again is taken off, which leaves
        // 5.
        Use(5, "three cards", () => me.attack == bare + 7 && me.auraId == 2);
        Use(6, "a word about the fourth", () => GameScreen.mainTicker.box.current?.text.Contains("three cards") == true);
        Use(5, "two cards again", () => me.attack == bare + 5 && me.auraId == 1);

        RequestService.getInstance().sendFlagAction(FlagStep.CHOOSE, 8);
        client.Until("Nobody's flag", () => me.critical == critical + 1);
        RequestService.getInstance().sendFlagAction(FlagStep.CHOOSE, 0);
        client.Until("no flag", () => me.critical == critical);
        Assert.DoesNotContain(client.Requests, line => line.StartsWith("no picture") && line.Contains("/aura_"));

        void Use(int card, string what, Func<bool> isSo)
        {
            const int glowBegins = 60;
            RequestService.getInstance().requestRadarEntry(CollectionStep.USE_CARD, card);
            client.Until(what, isSo);
            // Gives the glow time to ask for its pictures, which the last check searches for.
            client.Tick(glowBegins);
        }
    }
}
