namespace Vorlan;

// Health, power, potential and money.
public partial class Char
{
    public long hp;
    public long mp;
    public long maxHp;
    public long maxMp;

    /// <summary>What the gauge shows: sinks slowly towards <see cref="hp"/>.</summary>
    public long hpDisplay;

    /// <summary>Another character's share of KI left.</summary>
    public int mpPercent = 100;

    /// <summary>Gains of every slow regeneration pulse.</summary>
    public int hpRegen;

    public int mpRegen;

    public long power;
    public int powerLevel;

    /// <summary>Hundredths of a percent.</summary>
    public long powerLevelProgress;

    public string[] levelNames = [];
    public long attack;
    public int armor;
    public int critical;
    public long potential;
    public long activePoints;

    /// <summary>Values before equipment.</summary>
    public long hpBase;

    public long mpBase;
    public long attackBase;
    public int armorBase;
    public int critBase;

    /// <summary>Gains of one upgrade.</summary>
    public sbyte hpStep;

    public sbyte mpStep;
    public sbyte attackStep;
    public sbyte critStep = 1;
    public short attackCostFactor;

    public int vitality;
    public short maxVitality;

    public long gold;

    public int gems;
    public int gemsBound;
    public string goldText = "";
    public string gemText = "";
    public string gemsBoundText = "";

    public bool hasDisciple = true;

    /// <summary>The own character is dead and may be revived.</summary>
    public bool reviveOffered;

    /// <summary>Shown in place of the power level of a disciple.</summary>
    public string petInfoText = "";

    /// <summary>Last order to the disciple: 0 follow, 1 protect, 2 attack, 3 go home.</summary>
    public sbyte petMode;

    /// <summary>Finds level and progress that belong to <see cref="power"/>.</summary>
    public void updatePowerLevel()
    {
        long[] thresholds = GameScreen.powerLevels;
        powerLevel = 0;
        powerLevelProgress = 0;
        for (int level = thresholds.Length - 1; level >= 0; level--)
        {
            if (power < thresholds[level]) continue;
            bool isTopLevel = level == thresholds.Length - 1;
            long span = isTopLevel ? 1 : Math.Max(thresholds[level + 1] - thresholds[level], 1);
            powerLevel = level;
            powerLevelProgress = (power - thresholds[level]) * 10000 / span;
            return;
        }
    }

    /// <summary>For example "Novice+12.34%".</summary>
    public string getPowerLevelText()
    {
        string levelName = powerLevel >= 0 && powerLevel < levelNames.Length ? levelNames[powerLevel] : "";
        return $"{levelName}+{powerLevelProgress / 100}.{powerLevelProgress % 100}%";
    }

    public int getTotalGems() => gems + gemsBound;

    /// <summary>The gauge follows a loss by half the gap each tick, after holding still for a moment.</summary>
    private void updateHpDisplay()
    {
        const int holdTicks = 20;
        if (hpBarChanged)
        {
            hpBarTicks++;
            if (hpBarTicks >= holdTicks)
            {
                hpBarChanged = false;
                hpBarTicks = 0;
            }
            return;
        }
        long gap = hpDisplay - hp;
        hpDisplay = gap <= 1 ? hp : hpDisplay - gap / 2;
    }

    private void regenerate()
    {
        if (hp <= 0) return;
        if (GameView.pulse780)
        {
            for (int i = 0; i < charEffects.size(); i++) applyTimedEffect(charEffects.elementAt(i)!);
        }
        if (GameView.pulse7800)
        {
            hp += Math.Max(hpRegen, 0);
            mp += Math.Max(mpRegen, 0);
        }
        hp = Math.Min(hp, maxHp);
        mp = Math.Min(mp, maxMp);
    }

    private void applyTimedEffect(CharEffect effect)
    {
        switch (effect.template.type)
        {
            case 0 or 12:
                hp += effect.value;
                mp += effect.value;
                break;
            case 4 or 17:
                hp += effect.value;
                break;
            case 13:
                hp = Math.Max(hp - maxHp * 3 / 100, 1);
                break;
        }
    }
}
