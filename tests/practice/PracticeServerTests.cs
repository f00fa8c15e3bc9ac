/*
 * Plays a practice server through the client's own requests and checks what its players are told.
 * Most tests drive a PracticeGame, where a request is followed by an Await that takes messages in
 * the order they came and drops those before the match, so the awaits of a test must follow the
 * server's order. Time goes on only inside Await and Pass, which is why long waits cost little.
 * Disposing of the game also checks that the server had no complaints. The two tests about ports
 * do without a game and advance a server's clock by hand while they knock at a real socket.
 */
using System.Net;
using System.Net.Sockets;
using Vorlan.Night;
using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

public class PracticeServerTests
{
    /// <summary>As when a connection breaks while everybody on a map is told something.</summary>
    [Fact]
    public void What_comes_up_in_the_middle_of_a_turn_waits_for_its_end()
    {
        // The check comes straight after Stop, so it relies on Stop not returning before both
        // posted actions have run.
        var world = new Vorlan.Practice.World(new PracticeOptions(), (_, _) => { });
        string order = "";
        world.Post(() =>
        {
            // Posted before "first " is added: if it ran at once instead of waiting for the outer
            // action, the order would be "nextfirst ".
            world.Post(() => order += "next");
            order += "first ";
        });
        world.Stop();
        Assert.Equal("first next", order);
    }

    [Fact]
    public void A_new_player_gets_the_data_a_character_and_a_map()
    {
        using var game = new PracticeGame();
        // Nothing has to be asked for here: the client info that PracticeGame sends on connecting
        // is enough to bring these three messages.
        Assert.Equal(11121, game.Await(ServerCommand.SMALL_IMAGE_CHECKS).readShort());
        Assert.Equal(12, game.Await(ServerCommand.TILE_TYPES).readByte());
        Assert.Equal(1, game.Await(ServerCommand.RESOURCE_DOWNLOAD, 0).readInt());
        game.Requests.requestResource(DownloadStep.START);
        Assert.Equal(4, game.Await(ServerCommand.RESOURCE_DOWNLOAD, 1).readShort());
        game.Requests.requestResource(DownloadStep.SEND_FILES);
        Assert.Equal(1, game.Await(ServerCommand.RESOURCE_DOWNLOAD, 3).readInt());

        // The server chooses the guest's name, and the same name serves for the login by hand here
        // and for the one in Enter below.
        game.Requests.requestGuestAccount("");
        string guest = game.Await(ServerCommand.GUEST_LOGIN).readUTF();
        game.Requests.sendLogin(guest, "", "0.0.2", LoginKind.GUEST);
        var versions = game.Await(ServerCommand.NOT_MAP_COMMAND, NotMapCommand.LOGIN_ACCEPTED);
        // Await has already read the byte LOGIN_ACCEPTED, so these are the two bytes after it,
        // read from left to right. The data asked for next must begin with the same numbers.
        sbyte looks = versions.readByte(), maps = versions.readByte();
        game.Requests.requestUpdateData();
        game.Requests.requestMapUpdate();
        game.Requests.requestSkillUpdate();
        game.Requests.requestItemUpdate();
        Assert.Equal(looks, game.Await(ServerCommand.GAME_DATA).readByte());
        Assert.Equal(maps, game.Await(ServerCommand.NOT_MAP_COMMAND, NotMapCommand.MAPS).readByte());
        game.Await(ServerCommand.NOT_MAP_COMMAND, NotMapCommand.SKILLS);
        // One request for items brings four messages, and each Await uses up one of them.
        for (int i = 0; i < 4; i++) game.Await(ServerCommand.NOT_MAP_COMMAND, NotMapCommand.ITEMS);

        // Logs in again over the same connection; there is no character yet, so Enter creates one
        // of race 0, which starts on map 39.
        var map = game.Enter(guest, isNew: true);
        Assert.Equal(39, map.readByte());
    }

    [Fact]
    public void A_character_is_kept_between_runs()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        // The first server is closed before the second opens the same folder. Since 39 is also
        // where a new character starts, it is isNew: false that proves the keeping: without a
        // stored character Enter would wait in vain for OWN_CHAR.
        using (var game = new PracticeGame(folder))
            game.Enter("guest1", isNew: true);
        using (var game = new PracticeGame(folder))
            Assert.Equal(39, game.Enter("guest1", isNew: false).readByte());
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Another_account_over_the_same_link_leaves_the_first_one_well()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        using (var game = new PracticeGame(folder))
        {
            game.Enter("first", isNew: true);
            Assert.Equal(21, game.Leave(1140, 384));
            game.Walk(600, 384);
            // The connection stays open, so the server learns only from this login that the first
            // player is gone. It has to keep him where he stood, at 600 on map 21.
            game.Enter("second", isNew: true, name: "Second");
            game.Pass(1);
            Assert.Empty(game.Server.Complaints);
            var map = game.Enter("first", isNew: false);
            // Enter hands over the map message unread: five bytes, a text and one more byte come
            // before the player's x.
            map.position += 5;
            map.readUTF();
            map.readByte();
            Assert.Equal(600, map.readShort());
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_first_tasks_lead_from_the_haystack_to_the_first_fight()
    {
        using var game = new PracticeGame();
        game.Enter("guest1", isNew: true);

        // A soft landing: walk, go home, greet, look into the chest, pick beans, show all that.
        game.Walk(720, 360);
        game.Await(ServerCommand.TASK_NEXT_STEP);
        Assert.Equal(21, game.Leave(1140, 384));
        game.Await(ServerCommand.TASK_NEXT_STEP);
        game.Requests.requestMenuFromNpc(0);
        game.Await(ServerCommand.TASK_NEXT_STEP);
        // The task's next step comes before the words. Awaited the other way round, the step would
        // be dropped and missed.
        Assert.Equal(0, game.Await(ServerCommand.OPEN_UI_SAY).readShort());
        game.Requests.requestMenuFromNpc(3);
        game.Await(ServerCommand.CHEST, 1);
        game.Requests.sendItemMove(ItemMove.CHEST_TO_BAG, 0);
        game.Await(ServerCommand.TASK_NEXT_STEP);
        game.Walk(900, 384);
        game.Requests.requestChangeMap();
        // He walked to 900, and the server must put him back below 888 - 48 = 840. Once the task
        // is done, the same exit lets him through to map 0 further down.
        Assert.True(game.Await(ServerCommand.OWN_POSITION).readShort() < 888 - 48, "nobody leaves before the task is done");
        game.Requests.requestMenuFromNpc(4);
        game.Await(ServerCommand.MAGIC_TREE, 1);
        game.Requests.confirmMenuById(4, 0, 0);
        game.Await(ServerCommand.MAGIC_TREE, 2);
        game.Await(ServerCommand.TASK_NEXT_STEP);
        game.Requests.requestMenuFromNpc(0);
        // The last step brings a whole new task, with its id first, and not just a next step.
        Assert.Equal(1, game.Await(ServerCommand.TASK_GET).readShort());

        // Bless you: five buckets; they hit back, fall, drop things and wake up again.
        Assert.Equal(0, game.Leave(900, 384));
        game.Requests.selectSkill(0);
        int beaten = 0;
        // Each monster is beaten once, numbers 0 to 4, at x from 2000 to 2360. The count goes up
        // only after a kill, and the server's own count must keep up with it from 1 to 5.
        for (int monster = 0; beaten < 5; monster++)
        {
            game.Walk(2000 + 90 * monster, 360);
            Assert.True(Beat(game, monster));
            Assert.Equal(++beaten, game.Await(ServerCommand.TASK_UPDATE).readShort());
        }
        game.Await(ServerCommand.TASK_NEXT_STEP);
        game.Await(ServerCommand.MOB_REVIVAL);
    }

    /// <summary>
    /// Strikes every 0.6 seconds, up to 20 times, which makes 12 seconds. Has drops messages only
    /// up to the death itself, so the TASK_UPDATE that follows is still there for the caller.
    /// </summary>
    private static bool Beat(PracticeGame game, int monster)
    {
        for (int blows = 0; blows < 20; blows++)
        {
            game.Hit(monster);
            game.Pass(0.6);
            if (game.Has(ServerCommand.MOB_DEATH)) return true;
        }
        return false;
    }

    [Fact]
    public void Somebody_exhausted_wakes_up_after_a_while()
    {
        using var game = new PracticeGame();
        // The account "practice" has a character even without a save folder, so none is created.
        game.Enter("practice", isNew: false);
        game.Server.Exhaust();
        game.Await(ServerCommand.OWN_DEATH);
        // Messages that come during Pass stay in the queue, so a revival within these 16 seconds
        // is still found.
        game.Pass(16);
        game.Await(ServerCommand.OWN_REVIVAL);
    }

    [Fact]
    public void Others_see_whoever_flies_on_his_mount_and_lying_on_the_ground_when_he_is_exhausted()
    {
        const int firstPlayer = 1000, quilt = 30_001, ground = 384;
        string folder = RunningClient.SaveTraveller();
        using (var game = new PracticeGame(folder))
        {
            game.Enter("guest1", isNew: false);
            game.Bring("practice");
            // Characters with an id below firstPlayer are passed over. The loop has read the id of
            // the right one, so the skips below count from just after it.
            var practice = game.Await(ServerCommand.ADD_CHAR);
            while (practice.readInt() < firstPlayer) practice = game.Await(ServerCommand.ADD_CHAR);
            practice.position += 11;
            practice.readUTF();
            practice.position += 35;
            Assert.Equal(quilt, practice.readShort());

            // 200 is 184 above the ground at 384, so he is in the air when he is exhausted. Both
            // his death and his revival must name the ground's height, not his own.
            game.WalkOther(600, 200);
            game.Pass(1);
            game.Server.Exhaust();
            var death = game.Await(ServerCommand.CHAR_DEATH);
            death.position += 7;
            Assert.Equal(ground, death.readShort());
            var revival = game.Await(ServerCommand.CHAR_REVIVAL);
            revival.position += 6;
            Assert.Equal(ground, revival.readShort());
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Server_that_is_sent_away_again_meanwhile_comes_back_where_it_was()
    {
        var time = new DrivenTime();
        var troubles = new Troubles();
        using var server = new PracticeServer(new PracticeOptions { Time = time, Troubles = troubles });
        // Asked for before the server goes away, as it has to come back on the very same port.
        int port = server.PortOf(Language.English);
        troubles.Obey("down 20");
        time.advance(TimeSpan.FromSeconds(10));
        troubles.Obey("down 20");
        time.advance(TimeSpan.FromSeconds(15));
        // The second order at 10 seconds puts the return off to 10 + 20 = 30. At 25 the server
        // must still be away, though the first order alone would have brought it back at 20; at 30
        // it is there.
        Assert.False(IsThere(port));
        time.advance(TimeSpan.FromSeconds(5));
        Assert.True(IsThere(port));
    }

    [Fact]
    public void Server_whose_port_is_taken_meanwhile_comes_back_when_it_is_free()
    {
        var time = new DrivenTime();
        var troubles = new Troubles();
        using var server = new PracticeServer(new PracticeOptions { Time = time, Troubles = troubles });
        int port = server.PortOf(Language.English);
        troubles.Obey("down 20");
        using (var other = new TcpListener(IPAddress.Loopback, port))
        {
            other.Start();
            // The return falls due while the other listener still holds the port, so it can't
            // succeed at first. The port is free after this block, and one more second must be
            // enough for another try.
            time.advance(TimeSpan.FromSeconds(20));
        }
        time.advance(TimeSpan.FromSeconds(1));
        Assert.True(IsThere(port));
    }

    /// <summary>
    /// Makes a real connection, closed again at once; a port on which nobody listens refuses it
    /// with a SocketException.
    /// </summary>
    private static bool IsThere(int port)
    {
        using var caller = new TcpClient();
        try
        {
            caller.Connect(IPAddress.Loopback, port);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    [Fact]
    public void Somebody_exhausted_wakes_up_at_home()
    {
        using var game = new PracticeGame();
        game.Enter("practice", isNew: false);
        Assert.Equal(1, game.Leave(2960, 384));
        game.Walk(450, 360);
        // A round takes 11 seconds of the game, so sixty rounds are 11 minutes at most. Has takes
        // the death out of the queue and ends the loop.
        for (int minutes = 0; minutes < 60 && !game.Has(ServerCommand.OWN_DEATH); minutes++)
        {
            // Crabs hit back as long as they live: so only now and then.
            game.Hit(0);
            game.Pass(1);
            game.Hit(1);
            game.Pass(10);
        }
        game.Requests.requestReturnHome();
        game.Await(ServerCommand.OWN_REVIVAL);
        Assert.Equal(21, game.Await(ServerCommand.MAP_INFO).readUnsignedByte());
    }

    [Fact]
    public void A_blow_that_was_on_its_way_while_the_map_changed_hits_nobody()
    {
        using var game = new PracticeGame();
        game.Enter("practice", isNew: false);
        game.Server.Exhaust();
        game.Await(ServerCommand.OWN_DEATH);
        game.Requests.requestReturnHome();
        game.Await(ServerCommand.MAP_INFO);
        // The new map has been announced, but the client hasn't yet said that its screen is shown.
        // A blow sent now must be passed over without a complaint.
        game.Hit(1);
        game.Pass(1);
        Assert.Empty(game.Server.Complaints);
    }

    [Fact]
    public void Nobody_gets_the_name_of_somebody_else()
    {
        string folder = RunningClient.SaveTraveller();
        using (var game = new PracticeGame(folder))
        {
            // Logs in by hand, because Enter would expect the first name to be accepted.
            game.Requests.sendLogin("second", "", "0.0.2", LoginKind.GUEST);
            game.Await(ServerCommand.NOT_MAP_COMMAND, NotMapCommand.LOGIN_ACCEPTED);
            game.Requests.requestMapTemplate();
            game.Await(ServerCommand.CREATE_CHARACTER);
            game.Requests.createCharacter("tester", 0, 64);
            game.Await(ServerCommand.ALERT);
            // The refusal leaves the player where he was: another name over the same connection,
            // without a new login, must lead to the map.
            game.Requests.createCharacter("another", 0, 64);
            game.Await(ServerCommand.MAP_INFO);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_own_monster_of_a_player_can_be_hit()
    {
        using var game = new PracticeGame();
        game.Enter("practice", isNew: false);
        game.Requests.sendMapChat("!pet");
        game.Await(ServerCommand.SUMMONED_MOB, 0);
        // Stands in for the summoned monster only to fill the request: it goes by its owner's id,
        // as the answer below shows by naming that id twice.
        var pet = new Mob(game.OwnId, false, false, false, 4, 500, 500, 0, 0, Mob.STATUS_REST, 0) { isTemporary = true };
        var mobs = new ObjectList<Mob>();
        mobs.addElement(pet);
        game.Requests.sendSkillAttack(mobs, new ObjectList<Char>(), RequestService.aimAtMob);
        var hit = game.Await(ServerCommand.SUMMONED_MOB, 3);
        Assert.Equal((game.OwnId, game.OwnId), (hit.readInt(), hit.readInt()));
        // Only the sum is checked, so the strength of the blow doesn't matter: 40 and 460 would do
        // as well as 100 and 400.
        Assert.Equal(500, hit.readLong() + hit.readLong());
        Assert.Empty(game.Server.Complaints);
    }

    [Fact]
    public void A_boss_who_was_hit_stays_until_it_is_beaten()
    {
        const int steamerMoves = 102;
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        // Written straight into the store before the server starts. The many hit points let him
        // outlast the boss for the 30 seconds and the fight after them.
        new CharacterStore(folder).Save("guest1", new Character { Name = "Tester", Race = 0, Head = 64, Quest = 20, Map = 0, X = 600, Y = 384, BaseHp = 1_000_000, Hp = 1_000_000, BaseAttack = 500, Skills = [0] });
        using (var game = new PracticeGame(folder))
        {
            game.Enter("guest1", isNew: false);
            game.Requests.sendMapChat("!steamer");
            game.Await(ServerCommand.MAP_INFO);
            game.Requests.sendScreenShown();
            game.Hit(0);
            // Longer than its moves take.
            game.Pass(30);
            while (!game.Has(ServerCommand.MOB_DEATH))
            {
                game.Hit(0);
                game.Pass(1);
            }
            // Has dropped everything up to the death, so the move that starts with 6 must come
            // after it; other moves are skipped.
            while (game.Await(steamerMoves).readByte() != 6) { }
            // The monsters of the field come back, the boss doesn't.
            foreach (int monster in Enumerable.Range(1, 7)) Assert.Equal(monster, game.Await(ServerCommand.MOB_REVIVAL).readByte());
            // Monster 0 is the boss. Had it come back among the others, a number above would be
            // wrong; these 15 seconds make sure that it doesn't follow later.
            game.Pass(15);
            Assert.False(game.Has(ServerCommand.MOB_REVIVAL));
            Assert.Empty(game.Server.Complaints);
        }
        Directory.Delete(folder, recursive: true);
    }
}
