using Vorlan.Practice;

namespace Vorlan.Tests.Practice;

public class PracticeServerTests
{
    [Fact]
    public void A_new_player_gets_the_data_a_character_and_a_map()
    {
        using var game = new PracticeGame();
        Assert.Equal(7224, game.Await(-77).readShort());
        Assert.Equal(12, game.Await(-82).readByte());
        Assert.Equal(1, game.Await(-74, 0).readInt());
        game.Requests.requestResource(1);
        Assert.Equal(0, game.Await(-74, 1).readShort());
        game.Requests.requestResource(2);
        Assert.Equal(1, game.Await(-74, 3).readInt());

        game.Requests.requestGuestAccount("");
        string guest = game.Await(-101).readUTF();
        game.Requests.sendLogin(guest, "", "0.0.2", 1);
        var versions = game.Await(-28, 4);
        sbyte looks = versions.readByte(), maps = versions.readByte();
        game.Requests.requestUpdateData();
        game.Requests.requestMapUpdate();
        game.Requests.requestSkillUpdate();
        game.Requests.requestItemUpdate();
        Assert.Equal(looks, game.Await(-87).readByte());
        Assert.Equal(maps, game.Await(-28, 6).readByte());
        game.Await(-28, 7);
        for (int i = 0; i < 4; i++)
            game.Await(-28, 8);

        var map = game.Enter(guest, isNew: true);
        Assert.Equal(39, map.readByte());
    }

    [Fact]
    public void A_character_is_kept_between_runs()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        using (var game = new PracticeGame(folder))
            game.Enter("guest1", isNew: true);
        using (var game = new PracticeGame(folder))
            Assert.Equal(39, game.Enter("guest1", isNew: false).readByte());
        Directory.Delete(folder, recursive: true);
    }
}
