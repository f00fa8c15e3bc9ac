namespace Vorlan.Practice;

/// <summary>Special abilities: one a player, drawn by lot for gems.</summary>
public sealed partial class World
{
    private const int Guide = 5, AbilityPrice = 100;
    private static readonly (int Icon, Text Text)[] abilities =
    [
        (1600, new("Kneading hands: attack +5%", "Tay nhào bột: tấn công +5%")), (1602, new("Green thumb: HP +10%", "Mát tay: HP +10%")),
        (1604, new("Stone stomach: armour +8", "Dạ dày đá: giáp +8")), (1607, new("Early riser: KI +10%", "Dậy sớm: KI +10%")),
        (1608, new("Second cup: rests twice as fast", "Chén thứ hai: nghỉ nhanh gấp đôi")), (1609, new("Stubborn: 5% of blows do not count", "Bướng: 5% cú đánh không tính")),
    ];

    /// <summary>The entries 0 and 2 stand where the add-on looks for them.</summary>
    private void Ability(Player player, Request r)
    {
        r.Byte(0, 0);
        SendAbility(player);
        Ask(player, Guide, data.Line("ability"),
            (new("What is there?", "Có những gì?"), () => ListAbilities(player)),
            (new("Keep it", "Giữ lại"), DoNothing),
            (new("Draw another", "Rút cái khác"), () => Ask(player, Guide, new($"{AbilityPrice} gems?", $"{AbilityPrice} ngọc?"),
                (new("Yes", "Có"), () => DrawAbility(player)), (new("No", "Không"), DoNothing))));
    }

    private void SendAbility(Player player)
    {
        var (icon, text) = abilities[player.Character.Ability];
        player.Send(new Packet(112).Byte(0).Short(icon).Text(text.In(player.Language)));
    }

    private void DrawAbility(Player player)
    {
        if (player.Character.Gems < AbilityPrice)
        {
            player.Notice(data.Line("no gems"));
            return;
        }
        player.Character.Gems -= AbilityPrice;
        player.Character.Ability = random.Next(abilities.Length);
        SendAbility(player);
        SendPurse(player);
    }

    private static void ListAbilities(Player player)
    {
        var tabs = new (Text Caption, (int Icon, Text Text)[] Abilities)[] { (new("For\nfights", "Khi\nđánh"), abilities[..3]), (new("For\nrest", "Khi\nnghỉ"), abilities[3..]) };
        player.Send(new Packet(112).Byte(1).List(tabs, (p, tab) => p.Text(tab.Caption.In(player.Language))
            .List(tab.Abilities, (row, ability) => row.Short(ability.Icon).Text(ability.Text.In(player.Language)))));
    }
}
