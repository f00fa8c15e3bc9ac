/*
 * Tests what server messages about characters do to the client: clothes, bag and chest, gains,
 * looks, skills, menus and timers. start() brings a GameClient into the game and hands out the
 * items of MainRoad. A test then writes a Payload field by field, in the order in which the
 * handler reads it, and passes it to receive(). The outcome is read from the shared state in Char
 * and GameScreen, or from the texts and requests that the client has gathered.
 */
namespace Vorlan.Tests;

public class CharacterMessageTests
{
    private static GameClient start()
    {
        var client = new GameClient();
        MainRoad.enterGame(client);
        MainRoad.giveItems(client);
        return client;
    }

    [Fact]
    public void Clothes_change_the_look_and_beans_are_counted()
    {
        using GameClient client = start();
        var me = Char.myChar();
        client.receive(ServerCommand.WORN_ITEMS, new Payload().b(0).s(70).b(3).item(MainRoad.CLOTHES, 1, (22, 5)).noItem().noItem());
        // The head comes straight from the message and the body from the clothes; the leg slot is
        // empty, so 58 is the look without anything worn there.
        Assert.Equal((70, 120, 58), (me.head, me.body, me.leg));
        // The pair (22, 5) is turned into option 6 with 5 x 1000.
        Assert.Equal((5000, 6), (me.bodyItems[0]!.itemOption![0].param, me.bodyItems[0]!.itemOption![0].optionTemplate.id));
        Assert.Null(me.bodyItems[1]);

        // Item 999 is unknown and leaves its slot empty, but the beans behind it must keep slot 3.
        // The beans add up to 3 + 4 = 7.
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 4).item(MainRoad.BEAN, 3).noItem().item(999, 1).item(MainRoad.BEAN, 4));
        Assert.Equal(7, GameScreen.beanCount);
        Assert.Equal([0, 3], me.bagItems.OfType<Item>().Select(item => item.slotIndex));
        // Slot 3 goes from 4 to 9, so the count is 3 + 9 = 12. A quantity of 0 then empties the
        // slot and leaves 3.
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(2, 3).i(9));
        Assert.Equal(12, GameScreen.beanCount);
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(2, 3).i(0));
        Assert.Equal(3, GameScreen.beanCount);
        Assert.Null(me.bagItems[3]);

        // What is thrown leaves slot 0, which held the last beans, and turns up on the map.
        client.receive(ServerCommand.OWN_THROW, new Payload().b(0).s(50, 240, 360));
        Assert.Null(me.bagItems[0]);
        Assert.Equal(0, GameScreen.beanCount);
        Assert.Equal(MainRoad.BEAN, Assert.Single(GameScreen.mapItems.items).template!.id);
    }

    [Fact]
    public void What_lies_in_bag_and_chest_is_compared_anew_when_clothes_come_off()
    {
        using GameClient client = start();
        var me = Char.myChar();
        client.receive(ServerCommand.WORN_ITEMS, new Payload().b(0).s(70).b(1).item(MainRoad.CLOTHES, 1, (6, 30)));
        client.receive(ServerCommand.BAG_ITEMS, new Payload().b(0, 1).item(MainRoad.CLOTHES, 1, (6, 20)));
        client.receive(ServerCommand.CHEST, new Payload().b(0, 1).item(MainRoad.CLOTHES, 1, (6, 40)));
        // Compared with the 30 that is worn, 20 is 10 worse and 40 is 10 better. Once nothing is
        // worn, the values count in full, so the worn message has to refresh both lists.
        Assert.Equal((-10, 10), (me.bagItems[0]!.compare, me.boxItems[0]!.compare));
        client.receive(ServerCommand.WORN_ITEMS, new Payload().b(0).s(70).b(1).noItem());
        Assert.Equal((20, 40), (me.bagItems[0]!.compare, me.boxItems[0]!.compare));
    }

    [Fact]
    public void Own_character_loads_without_the_skills_and_items_that_nobody_knows()
    {
        using GameClient client = start();
        // Skill 77 and the worn item 998 don't exist. They must be read and dropped without
        // shifting the fields behind them, such as the gold, the bag and the chest.
        Payload load = new Payload().b(0).i(MainRoad.PLAYER).b(20, 0).s(64).t("Ann").b(1, 0).b(0, 0).l(0).s(0, 0).b(0)
            .b(2).s(0, 77)
            .l(1500).i(2, 3)
            .b(1).item(998, 1)
            .b(1).item(MainRoad.STONE, 2)
            .b(1).item(MainRoad.STONE, 5)
            .s(1).s(64, 500).s(1, 2, 3).b(0).i(120).b(0).s(-1).b(-1).s(-1);
        client.receive(ServerCommand.CHAR_COMMAND, load);
        // Sent twice, so that a list that is extended and not replaced would show up, for example
        // as two skills.
        client.receive(ServerCommand.CHAR_COMMAND, load);

        var me = Char.myChar();
        Assert.Equal(("Ann", 1500L, 3, 2, "1,5k"), (me.name, me.gold, me.gems, me.gemsBound, me.goldText));
        Assert.Equal([0], me.badgeIds);
        Assert.Single(me.skills.items);
        Assert.Equal((57, 58), (me.body, me.leg));
        Assert.Equal((2, 5), (me.bagItems[0]!.quantity, me.boxItems[0]!.quantity));
        Assert.Equal([1, 2, 3], GameScreen.mainTicker.iconTable[0]);
        // The message says 120 seconds; offset and clock together must give 120000 milliseconds,
        // with one second allowed either way.
        Assert.InRange(GameScreen.serverTimeOffset + SystemUtils.currentTimeMillis(), 119000, 121000);
    }

    /// <summary>
    /// Both values start at 100, so 250 reads as +150 and 40 as -60. In mode 4 a gain by message 5
    /// shows no text, but a loss still does, and so does a gain by message 6.
    /// </summary>
    [Theory]
    [InlineData(5, 250, 0, "+150 HP", GameFont.KIND_RED)]
    [InlineData(5, 250, 4, null, 0)]
    [InlineData(5, 40, 4, "-60 HP", GameFont.KIND_RED)]
    [InlineData(6, 130, 4, "+30 KI", GameFont.KIND_BLUE_BORDER)]
    public void Gains_and_losses_fly_up(int sub, long value, int pkMode, string? text, int style)
    {
        using GameClient client = start();
        Char.myChar().pkMode = (sbyte)pkMode;
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(sub).l(value));
        // The value is taken over even when no text flies up.
        Assert.Equal(value, sub == 5 ? Char.myChar().hp : Char.myChar().mp);
        Assert.Equal(text == null ? [] : [(text, style)], client.takeFlyingTexts());
    }

    [Fact]
    public void An_accepted_duel_and_a_notice_end_the_wait_for_an_answer()
    {
        using GameClient client = start();
        InfoDialog.showWait();
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(35).i(Char.myChar().charId).b(3));
        Assert.False(InfoDialog.waiting);
        InfoDialog.showWait();
        // Two dialogs wait at once, and a notice has to end both.
        GameView.messageDialog.showWait();
        client.receive(ServerCommand.NOTICE, new Payload().t("Your bag is full."));
        Assert.False(GameView.isWaiting());
    }

    [Fact]
    public void Money_and_power()
    {
        using GameClient client = start();
        var me = Char.myChar();
        client.receive(ServerCommand.POWER_GAIN, new Payload().b(2).i(30));
        client.receive(ServerCommand.GOLD_TO_COLLECT, new Payload().i(-5));
        client.receive(ServerCommand.GOLD_COLLECTED, new Payload().i(70));
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(21).i(-500));
        // The first message raises power and potential alike. The gold comes to 70 - 500 = -430:
        // the -5 only flies up as a text, and the -500 changes the gold without one.
        Assert.Equal((30L, 30L, -430L), (me.power, me.potential, me.gold));
        Assert.Equal(["+30", "-5", "+70"], client.takeFlyingTexts().Select(text => text.text));
    }

    [Fact]
    public void New_look_replaces_the_old_one()
    {
        using GameClient client = start();
        Char other = GameScreen.findCharById(MainRoad.OTHER_PLAYER)!;
        // Only the last look number varies. Sending the look twice shows that effects and badges
        // are replaced: one effect must remain, with the later number 254.
        Payload look(int bag) => new Payload().b(7).i(other.charId, -2)
            .b(3, 0, 0, 0, 1).s(70).t("Bob").l(50, 80).s(-1, -1, bag).b(0).s(260, 340, 0, 0)
            .b(1, 5).i(0, 3000).s(0).b(2, 4, 0).s(-1).b(-1).s(-1);
        client.receive(ServerCommand.CHAR_COMMAND, look(210));
        client.receive(ServerCommand.CHAR_COMMAND, look(254));
        Assert.Equal(("Bob", 59, 60, 260), (other.name, other.body, other.leg, other.cx));
        Assert.True(other.hasBadgeZero);
        Assert.Equal([4, 0], other.badgeIds);
        Assert.Single(other.charEffects.items);
        Assert.Equal(254, Assert.Single(other.effects.items).id);

        // Number 255 stands for no worn effect, so the one shown before must go.
        client.receive(ServerCommand.CHAR_BAG, new Payload().i(other.charId).s(255));
        Assert.Empty(other.effects.items);
    }

    [Fact]
    public void Skills_are_learnt_and_upgraded_in_all_their_places()
    {
        using GameClient client = start();
        SkillTemplate template = GameScreen.classes[0].skillTemplates[0];
        // The second level has its own id but shares the template with the first. The upgrade must
        // find the old level by that template in the skill list, in the current skill and on the
        // key.
        SkillRegistry.add(new Skill { skillId = 15, level = 2, template = template });
        GameScreen.keySkills[3] = SkillRegistry.find(0);
        GameView.messageDialog.showWait();
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(62).s(15));
        Assert.False(GameView.isWaiting());
        var me = Char.myChar();
        Assert.Equal([2, 2, 2], new[] { me.skills.items[0], me.currentSkill!, GameScreen.keySkills[3]! }.Select(skill => skill.level));
        Assert.Equal(["You have just upgrade Hit to 2"], client.takeNotices());

        client.receive(ServerCommand.SKILL_COOL_DOWNS, new Payload().s(15).i(0));
        GameView.messageDialog.showWait();
        client.receive(ServerCommand.CHAR_COMMAND, new Payload().b(23).s(15));
        Assert.False(GameView.isWaiting());
        // The text is compared letter by letter, including its two spaces.
        Assert.Equal(["You have learnt  Hit"], client.takeNotices());
    }

    [Fact]
    public void Player_menu_rows_carry_their_own_choices()
    {
        using GameClient client = start();
        Payload menu = new Payload().b(63, 2).t("Praise", "a").s(300).t("Tease", "b").s(301);
        GamePanel panel = GameView.panel;
        Char.myChar().charFocus = GameScreen.findCharById(MainRoad.OTHER_PLAYER);
        panel.viewCommands.removeAllElements();
        panel.openFriendList();
        panel.show();
        client.receive(ServerCommand.CHAR_COMMAND, menu);
        // The menu arrives while a friend list is open. Its rows belong to the player commands
        // only, so this panel must stay empty.
        Assert.Equal((0, 0), (panel.viewCommands.size(), panel.rowCount));

        panel.openPlayerCommands(Char.myChar().charFocus!);
        panel.show();
        client.receive(ServerCommand.CHAR_COMMAND, menu);
        GameView.panel.viewCommands.items.ForEach(row => row.performAction());
        // Each row sends the id of the focused player, 2, and its own number: 300 is 12C and 301
        // is 12D. Rows that shared one variable would send the same number twice.
        Assert.Equal(["-30 40000000020" + "12C", "-30 40000000020" + "12D"], client.sent());
    }

    [Fact]
    public void Timers_are_replaced_and_removed_by_id()
    {
        using GameClient client = start();
        // Cleared first, so that only the timers of this test are counted.
        GameScreen.timers.removeAllElements();
        client.receive(ServerCommand.TEXT_TIMER, new Payload().b(3).t("Rain").s(60));
        client.receive(ServerCommand.TEXT_TIMER, new Payload().b(3).t("Sun").s(30));
        Assert.Equal("Sun", Assert.Single(GameScreen.timers.items).text);
        // An empty text with no time left takes the timer with this id away.
        client.receive(ServerCommand.TEXT_TIMER, new Payload().b(3).t("").s(0));
        Assert.Empty(GameScreen.timers.items);
    }
}
