namespace Vorlan;

/// <summary>One level of a skill, as the server describes it.</summary>
public class Skill
{
    private const int iconSize = 20;
    private const int shadeColor = 0x298861;
    private const float shadeAlpha = 0.7f;

    public SkillTemplate template = null!;
    public short skillId;
    public int level;
    public long powerRequired;
    public int coolDown;

    /// <summary>When it was last used in this login; 0 when it wasn't.</summary>
    public long lastUseTime
    {
        get => usedInLogin == LoginState.now.number ? field : 0;
        set
        {
            usedInLogin = LoginState.now.number;
            field = value;
        }
    }

    public int rangeX;
    public int rangeY;
    public int maxTargets;
    public int manaUse;
    public bool isCoolingDown => SystemUtils.currentTimeMillis() - lastUseTime < coolDown;
    public short effectValue;
    public string moreInfo = "";
    public short extraValue;

    private int usedInLogin;
    private long shownTime = -1;
    private string timeText = "";

    /// <summary>The icon centred at this point; while the skill cools down, with a shrinking shade and the time left.</summary>
    public void paint(int x, int y, Graphics g)
    {
        SmallImageCache.drawSmallImage(g, template.iconId, x, y, Graphics.TRANSFORM_NONE, Graphics.HCENTER | Graphics.VCENTER);
        long elapsed = SystemUtils.currentTimeMillis() - lastUseTime;
        if (elapsed >= coolDown) return;
        int clear = (int)Math.Max(0, elapsed * iconSize / coolDown);
        g.setColorAlpha(shadeColor, shadeAlpha);
        g.fillRect(x - iconSize / 2, y + clear - iconSize / 2, iconSize, iconSize - clear);
        GameFont.tahoma7.drawString(g, remainingText(coolDown - elapsed), x, y - 6, GameFont.CENTER);
    }

    /// <summary>Whole seconds above ten, then tenths, and hundredths in the last second.</summary>
    private string remainingText(long remaining)
    {
        long step = remaining >= 10_000 ? 1000 : remaining >= 1000 ? 100 : 10;
        long shown = remaining / step * step;
        if (shown == shownTime) return timeText;
        shownTime = shown;
        return timeText = step switch
        {
            1000 => (shown / 1000).ToString(),
            100 => shown / 1000 + "." + shown / 100 % 10,
            _ => "0." + (shown / 10).ToString("00"),
        };
    }
}

/// <summary>Every skill level by its id.</summary>
public static class SkillRegistry
{
    public static readonly ObjectTable<short, Skill> skills = new();

    public static void add(Skill skill) => skills.put(skill.skillId, skill);

    public static Skill? find(short id) => skills.get(id);
}
