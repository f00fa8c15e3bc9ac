using Vorlan.Practice;

namespace Vorlan.Night;

/// <summary>
/// A night with one mode: the line is slow and cut every 15 to 30 minutes, and now and then the character falls asleep
/// standing. At the end the mode is switched off, and must keep still.
/// </summary>
public static class Night
{
    public static Watch play(Mode mode, TimeSpan length, string folder, TextWriter? log = null)
    {
        const int slowest = 1500;
        const int seed = 1;
        var random = new Random(seed);
        Util.randomSource.source = new Random(seed);
        var time = new DrivenTime();
        var watch = new Watch(time, mode, log);
        int delay = 0;
        new CharacterStore(folder).Save(mode.account, newCharacter(mode));
        Host.renderer = new Unseen();
        using var game = new DrivenGame(new PracticeOptions { SaveFolder = folder, Delay = () => delay, Random = new Random(seed), Answered = watch.onRequest }, time);
        game.logIn(mode.account);
        AddOnMenus.choose("Khác", "Auto Login");
        AddOnMenus.choose("Khác", "Auto Hồi Sinh");
        mode.start();
        watch.begin();
        while (watch.now < length * mode.quietPart)
        {
            game.tick();
            watch.look();
        }
        watch.endQuiet();

        var nextSecond = watch.now;
        var nextDelay = TimeSpan.Zero;
        // The first ones come early, so that a short try has them, too.
        var nextCut = minutes(1, 2);
        var nextDeath = minutes(3, 5);
        for (game.tick(); watch.now is var now && now < length; game.tick())
        {
            watch.look();
            if (now < nextSecond) continue;
            nextSecond += TimeSpan.FromSeconds(1);
            if (DrivenGame.isPlaying) mode.assist();
            if (isDue(ref nextDelay, minutes(1, 3))) delay = random.Next(4) == 0 ? random.Next(slowest) : random.Next(slowest / 10);
            // After a cut at the very end the way back would go on when the mode is off.
            if (now < length - TimeSpan.FromMinutes(1) && isDue(ref nextCut, minutes(15, 30)))
            {
                watch.note("the line is cut");
                game.server.DropLinks();
            }
            if (isDue(ref nextDeath, minutes(20, 60)))
            {
                watch.note("the character falls asleep");
                game.server.Exhaust();
            }

            bool isDue(ref TimeSpan next, TimeSpan pause)
            {
                if (now < next) return false;
                next = now + pause;
                return true;
            }
        }
        // A character who is off or away can't be asked to stop.
        game.runUntil("a map", () => DrivenGame.isPlaying);
        delay = 0;
        if (mode.isOn())
        {
            AddOnMenus.choose("Khác", "Auto Hồi Sinh");
            mode.stop();
            watch.stop();
            for (var end = watch.now + TimeSpan.FromMinutes(1); watch.now < end;) game.tick();
        }
        watch.complaints = [.. game.server.Complaints];
        return watch;

        TimeSpan minutes(int least, int most) => TimeSpan.FromMinutes(least + random.NextDouble() * (most - least));
    }

    private static Character newCharacter(Mode mode)
    {
        const int everythingOpen = 20;
        var character = new Character
        {
            Name = "Practice",
            Race = 0,
            Head = 64,
            Quest = everythingOpen,
            Power = 10_000,
            Gems = 500,
            Gold = 1_000_000,
            BaseHp = 300,
            Hp = 300,
            BaseKi = 300,
            Ki = 300,
            BaseAttack = 40,
            Map = 0,
            X = 600,
            Y = 384,
            Skills = [.. WorldData.Shared.Skills.Where(skill => skill.Classes.Contains(0)).Select(skill => skill.Levels[0].Id)],
        };
        mode.prepare(character);
        return character;
    }
}
