namespace Vorlan;

/// <summary>
/// The only way off the map for single people, monsters and things. Whoever holds on to them lets go, and what waited for
/// them happens now.
/// </summary>
public partial class GameScreen
{
    public static void remove(Char leaver)
    {
        chars.removeElement(leaver);
        leaver.letGo();
        foreach (Mob mob in mobs.items)
        {
            if (mob.targetChar == leaver) mob.targetChar = null;
        }
        var me = Char.myChar();
        if (me.charFocus == leaver) me.charFocus = null;
        if (me.targetChar == leaver) me.clearTargetChar();
    }

    public static void remove(Mob leaver)
    {
        mobs.removeElement(leaver);
        leaver.landPendingHit();
        if (leaver.isTemporary && Controller.findChar(leaver.mobId) is { } owner && owner.summonedMob == leaver) owner.summonedMob = null;
        letGoOf(leaver);
    }

    /// <summary>The own character neither looks at this monster nor walks to it any more.</summary>
    public static void letGoOf(Mob mob)
    {
        var me = Char.myChar();
        if (me.mobFocus == mob) me.mobFocus = null;
        if (me.targetMob == mob) me.clearTargetChar();
    }

    public static void remove(ItemMap item)
    {
        mapItems.removeElement(item);
        var me = Char.myChar();
        if (me.itemFocus == item) me.itemFocus = null;
    }
}
