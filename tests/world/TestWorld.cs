namespace Vorlan.Tests.World;

/// <summary>
/// The game screen on a flat map of 60 by 24 tiles whose ground begins at y 360, with the own character at x 720.
/// Nothing is connected; <see cref="sent"/> tells what the client wanted to send.
/// </summary>
public sealed class TestWorld : IDisposable
{
    public const int groundY = 360;

    public readonly TestHost host = new();
    public readonly GameScreen screen;
    public readonly Char me;

    public TestWorld()
    {
        Main.setsizeChange();
        GameScreen.setHudConstants();
        TextTable.setLanguage(TextTable.languageEnglish);
        makeFlatMap(60, 24);
        me = Char.myChar();
        (me.cx, me.cy, me.actionStatus, me.charId, me.name) = (720, groundY, Char.STATUS_STAND, 1, "Lam");
        (me.hp, me.maxHp, me.mp, me.maxMp) = (100, 100, 100, 100);
        me.currentTask = new QuestTask(20, 0, "Task", "", ["Step"], [1], 0, [""]);
        me.lastSentX = me.cx;
        me.lastSentY = me.cy;

        GameScreen.setupCamera();
        GameView.gameTick = 1;
        screen = GameScreen.getInstance();
        screen.switchToMe();
        sent();
    }

    private static void makeFlatMap(int width, int height)
    {
        MapTiles.mapId = 199;
        MapTiles.mapWidth = width;
        MapTiles.mapHeight = height;
        MapTiles.pixelWidth = width * MapTiles.tileSize;
        MapTiles.pixelHeight = height * MapTiles.tileSize;
        MapTiles.tileIds = new int[width * height];
        MapTiles.tileTypes = new int[width * height];
        for (int tile = groundY / MapTiles.tileSize * width; tile < MapTiles.tileIds.Length; tile++)
        {
            MapTiles.tileIds[tile] = 1;
            MapTiles.tileTypes[tile] = TileFlag.GROUND;
        }
    }

    /// <summary>The requests since the last call, such as "-40 0101".</summary>
    public string[] sent() => SentRequests.take();

    /// <summary>Does something on each tick for a while.</summary>
    public void run(int millis, Action tick)
    {
        const int tickMs = 1000 / Program.ticksPerSecond;
        for (; millis > 0; millis -= tickMs)
        {
            GameView.gameTick++;
            host.skipTime(tickMs);
            tick();
        }
    }

    public Mob addMob(int x, long hp = 50)
    {
        var mob = new Mob { mobId = GameScreen.mobs.size(), x = x, y = groundY, w = 30, h = 30, hp = hp, maxHp = 50, status = Mob.STATUS_STAND };
        GameScreen.mobs.addElement(mob);
        return mob;
    }

    public Char addPlayer(int id, int x, string name = "Other")
    {
        var player = new Char { charId = id, name = name, cx = x, cy = groundY, hp = 100, maxHp = 100, clanId = -1 };
        GameScreen.chars.addElement(player);
        return player;
    }

    /// <summary>Teaches the own character a skill and makes it the current one.</summary>
    public Skill learn(int templateId, int type = 1, int rangeX = 50, int manaUse = 1, int coolDown = 500)
    {
        var template = new SkillTemplate { id = (sbyte)templateId, name = "Skill " + templateId, type = type, maxLevel = 7 };
        var skill = new Skill
        {
            template = template,
            skillId = (short)templateId,
            level = 1,
            rangeX = rangeX,
            rangeY = 50,
            manaUse = manaUse,
            coolDown = coolDown,
        };
        me.skills.addElement(skill);
        me.currentSkill = skill;
        return skill;
    }

    /// <summary>One tick of the screen, as the canvas runs it.</summary>
    public void tick(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            GameView.gameTick++;
            screen.update();
            screen.updateKey();
        }
    }

    public void Dispose() => host.Dispose();
}
