/*
 * Sends hand-built payloads to a GameClient and compares the static game state before and after.
 * Two kinds of messages are told apart: those that must change nothing when they end too early,
 * and those that keep what was read up to that point. Payloads are shortened from the tail, and
 * the state is folded into one string so that a partial change shows up. The own character, the
 * other characters and the monsters are reached through statics, so a test opens its client and
 * enters the game before it touches them.
 */
namespace Vorlan.Tests;

public class DispatcherTests
{
    [Fact]
    public void Each_command_has_one_handler()
    {
        using var client = new GameClient();
        // The two dispatchers must share no number, so that it never matters which of them is
        // asked first.
        Assert.Empty(Controller.getInstance().commands.Intersect(Controller2.commands));
        // Inside one table the second entry for 1 must throw, so a command registered twice there
        // fails while the table is being built.
        Assert.Throws<ArgumentException>(() => new CommandTable { { 1, CommandTable.ignore }, { 1, CommandTable.ignore } });
    }

    [Fact]
    public void Protocol_table_lists_what_the_dispatcher_knows()
    {
        // Only the first tab-separated cell counts. A line whose cell is no sbyte, such as a
        // heading, drops out before Parse could throw on it.
        IEnumerable<sbyte> rows = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "messages.tsv"))
            .Select(line => line.Split('\t')[0]).Where(cell => sbyte.TryParse(cell, out _)).Select(sbyte.Parse);
        // KEY_REPLY is in neither command list, as the next test shows, but the table has a row
        // for it.
        IEnumerable<sbyte> handled = Controller.getInstance().commands.Concat(Controller2.commands).Append(ServerCommand.KEY_REPLY);
        // Rows are made distinct because a command may take several of them. The handled side is
        // not, so a number listed twice there makes the sequences differ.
        Assert.Equal(handled.Order(), rows.Distinct().Order());
    }

    [Fact]
    public void Command_without_handler_is_reported_once_by_name()
    {
        using var client = new GameClient();
        client.receive(ServerCommand.KEY_REPLY);
        client.receive(ServerCommand.KEY_REPLY);
        client.receive(0);
        // Three messages give two lines: the second KEY_REPLY adds none, and 0, for which no name
        // is found, appears as its number.
        Assert.Equal(["Warning: No handler for KEY_REPLY", "Warning: No handler for command 0"], client.host.log.Where(line => line.Contains("No handler")));
    }

    /// <summary>A message that ends too early is logged once and changes nothing; the next one is handled as usual.</summary>
    [Fact]
    public void Cut_message_changes_nothing()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        (sbyte command, Payload payload)[] messages =
        [
            (ServerCommand.PURSE, new Payload().l(9).i(8, 7)),
            (ServerCommand.CHAR_COMMAND, new Payload().b(15).i(MainRoad.OTHER_PLAYER).l(1, 1).s(5, 5)),
            (ServerCommand.WORN_ITEMS, new Payload().b(0).s(70).b(2).s(-1, -1)),
        ];
        var me = Char.myChar();
        // Values unlike those in the messages, so that a field written too early shows: gold would
        // turn from 1234 into 9.
        me.head = 33;
        me.gold = 1234;
        me.attack = 77;
        foreach ((sbyte command, Payload payload) in messages)
        {
            byte[] whole = payload.toArray();
            string before = describeGame();
            // Tries each length from 0 to one byte short of the whole. The full length is left out
            // because a complete message is meant to change the state.
            for (int length = 0; length < whole.Length; length++)
            {
                client.receiveBroken(command, new Payload().raw(whole[..length]));
                Assert.True(before == describeGame(), $"{ServerCommand.nameOf(command)} cut to {length} bytes: {before} became {describeGame()}");
            }
        }
        client.receive(ServerCommand.PURSE, messages[0].payload);
        Assert.Equal((9, 8, 7), (me.gold, me.gems, me.gemsBound));
    }

    [Fact]
    public void Nine_messages_count_up_to_where_they_end()
    {
        using var client = new GameClient();
        MainRoad.enterGame(client);
        var me = Char.myChar();

        // The own character: without its look, its flags, and all that follows the chest. Nobody of before stays marked.
        foreach (int missing in new[] { 5, 6, 19 })
        {
            // Each round puts a character back and focuses him, so the message has a list to empty
            // and a focus to drop. The blank name proves that "Tester" came from this message.
            client.receive(ServerCommand.ADD_CHAR, MainRoad.otherChar);
            me.charFocus = GameScreen.chars.items[0];
            me.name = "";
            client.receiveBroken(ServerCommand.CHAR_COMMAND, cut(MainRoad.ownChar, missing));
            Assert.Equal(("Tester", null, 0), (me.name, me.charFocus, GameScreen.chars.size()));
        }
        me.hp = 1;
        client.receiveBroken(ServerCommand.OWN_STATS, cut(MainRoad.ownStats, 1));
        Assert.Equal(100, me.hp);
        Skill skill = me.skills.items[0];
        skill.lastUseTime = SystemUtils.currentTimeMillis();
        // One complete pair of skill and remaining time 0, then a skill id without its time. The
        // first pair must still end the cool-down started above.
        client.receiveBroken(ServerCommand.SKILL_COOL_DOWNS, new Payload().s(skill.skillId).i(0).s(skill.skillId));
        Assert.False(skill.isCoolingDown);

        // Another one: up to the way in which it comes, and with any part of what follows.
        for (int missing = 11; missing >= 0; missing--)
        {
            GameScreen.chars.removeAllElements();
            client.receiveBroken(ServerCommand.ADD_CHAR, cut(MainRoad.otherChar, missing));
            Assert.Equal(missing > 10 ? 0 : 1, GameScreen.chars.size());
        }
        GameScreen.chars.removeAllElements();
        // The last five bytes give way to a single short 7, which must arrive as the aura although
        // the message stops right after it.
        client.receiveBroken(ServerCommand.ADD_CHAR, cut(MainRoad.otherChar, 5).s(7));
        Char other = GameScreen.chars.items[0];
        Assert.Equal(7, other.auraId);
        // Its counts of effects and badges are below 0: there are none. Of what follows only the aura comes.
        client.receiveBroken(ServerCommand.CHAR_COMMAND, new Payload().b(7).i(other.charId, -1)
            .b(3, 0, 0, 0, 1).s(70).t("Bob").l(50, 80).s(-1, -1, -1).b(0).s(260, 340, 0, 0).b(-1, -1).s(8));
        Assert.Equal(("Bob", 8), (other.name, other.auraId));

        Mob mob = GameScreen.mobs.items[0];
        byte[] png = TestHost.makeImage(8, 8).texture.encode();
        client.receiveBroken(ServerCommand.MOB_TEMPLATE, new Payload().b(mob.templateId, 0).block(new byte[5]).block(png));
        client.tick();
        Assert.Equal(8, mob.getTemplate()!.data!.image!.getWidth());
        // The index alone, without the rest of a full death message, is enough to set the status.
        client.receiveBroken(ServerCommand.MOB_DEATH, new Payload().b(0));
        Assert.Equal(Mob.STATUS_DEAD, mob.status);
        client.receiveBroken(ServerCommand.MOB_REMOVAL, new Payload().b(0));
        Assert.Equal(Mob.STATUS_GONE, mob.status);

        GameScreen.dataLoaded = true;
        client.sent();
        // Broken as it is, the message must still be answered.
        client.receiveBroken(ServerCommand.NOT_MAP_COMMAND, new Payload().b(4, 1, 1, 1, 1, 0));
        Assert.Contains("-28 0D", client.sent());
    }

    /// <summary>
    /// With missing 0 the whole message remains; a number above its length would throw.
    /// </summary>
    private static Payload cut(Payload message, int missing) => new Payload().raw(message.toArray()[..^missing]);

    /// <summary>
    /// Reads the first other character and the first monster, so both lists must be filled before
    /// the call.
    /// </summary>
    private static string describeGame()
    {
        var me = Char.myChar();
        Char other = GameScreen.chars.items[0];
        return string.Join(" ", me.name, me.head, me.body, me.gold, me.attack, me.hp, me.maxHp, me.skills.size(), me.bodyItems.Length,
            me.actionStatus, other.hp, other.cx, GameScreen.mobs.items[0].status, GameScreen.mapItems.size());
    }
}
