namespace Vorlan;

// The monster that a character has called.
public partial class Char
{
    /// <summary>The monster that belongs to this character, and the ticks before it follows.</summary>
    public Mob? summonedMob;

    public int summonedMobTicks;

    /// <summary>The own monster follows behind and above its owner.</summary>
    public void updateSummonedMob()
    {
        if (summonedMobTicks > 0) summonedMobTicks--;
        // Who dies falls where it is.
        if (summonedMobTicks > 0 || summonedMob is not { status: > Mob.STATUS_DEAD }) return;
        summonedMob.x += (cx - dir * 30 - summonedMob.x) / 4;
        summonedMob.y += (cy - 60 - summonedMob.y) / 4;
        summonedMob.dir = dir;
        // Where it returns to after an attack.
        summonedMob.spawnX = summonedMob.x;
        summonedMob.spawnY = summonedMob.y;
    }
}
