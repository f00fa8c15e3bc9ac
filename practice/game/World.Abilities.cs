/*
 * Shows a player's special ability, lists the abilities there are and sells a random draw for
 * gems. Ability reads the request and opens the guide's menu, whose answers lead to ListAbilities
 * or, after a second question, to DrawAbility. The character keeps only an index, which picks both
 * the icon in abilityIcons and the text in the "abilities" lines, so the two have to keep the same
 * length and order.
 */
namespace Vorlan.Practice;

/// <summary>Special abilities: one a player, drawn by lot for gems.</summary>
public sealed partial class World
{
    private const int Guide = 5, AbilityPrice = 100;
    private static readonly int[] abilityIcons = [1600, 1602, 1604, 1607, 1608, 1609];

    /// <summary>The entries 0 and 2 stand where the add-on looks for them.</summary>
    private void Ability(Player player, Request r)
    {
        r.Byte(AbilityStep.OPEN_MENU, AbilityStep.OPEN_MENU);
        SendAbility(player);
        Ask(player, Guide, data.Line("ability"),
            (data.Line("all abilities"), () => ListAbilities(player)),
            (data.Line("keep ability"), DoNothing),
            (data.Line("draw ability"), () => Ask(player, Guide, data.Line("ability price").With(AbilityPrice),
                (data.Line("yes"), () => DrawAbility(player)), (data.Line("no"), DoNothing))));
    }

    private void SendAbility(Player player)
    {
        int ability = player.Character.Ability;
        player.Send(new Packet(ABILITIES).Byte(0).Short(abilityIcons[ability]).Text(data.Lines("abilities")[ability].In(player.Language)));
    }

    private void DrawAbility(Player player)
    {
        if (player.Character.Gems < AbilityPrice)
        {
            player.Notice(data.Line("few gems"));
            return;
        }
        player.Character.Gems -= AbilityPrice;
        // Draws an index from 0 to 5. The present ability is not left out, so a player can pay and
        // keep what was there.
        player.Character.Ability = random.Next(abilityIcons.Length);
        SendAbility(player);
        SendPurse(player);
    }

    private void ListAbilities(Player player)
    {
        var abilities = abilityIcons.Zip(data.Lines("abilities")).ToArray();
        // The first three abilities go under the first tab and the rest under the second.
        var tabs = data.Lines("ability tabs").Zip([abilities[..3], abilities[3..]]).ToArray();
        player.Send(new Packet(ABILITIES).Byte(1).List(tabs, (p, tab) => p.Text(tab.First.In(player.Language))
            .List(tab.Second, (row, ability) => row.Short(ability.First).Text(ability.Second.In(player.Language)))));
    }
}
