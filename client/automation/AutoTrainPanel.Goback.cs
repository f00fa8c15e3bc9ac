/*
 * Looks after the training character on each update: it lets trainStep work, uses an item when
 * vitality is low, and with gobackOn decides in goBack where the character should be. The cases
 * there are ranked: an offered revival first, then low KI, which leads home, then the way to
 * gobackMap, and last settling there. Setting out clears GameScreen.autoFight, which halts the
 * training through isAtWork until the fight is switched on again.
 */
namespace Vorlan;

/// <summary>Goes home when the KI runs low, and back to where the player trained.</summary>
public partial class AutoTrainPanel
{
    private const int firstHome = 21;
    private const int lowVitality = 5;

    public bool gobackOn;
    public bool gobackToPoint;
    public int gobackMap;
    public int gobackZone;
    public int gobackX;
    public int gobackY;
    public int homeMpPercent = 5;

    private const int askTicks = 100;
    private const int homewardTicks = 50;

    /// <summary>The character trains, by itself or led by the server.</summary>
    internal bool isAtWork => GameScreen.autoFight && (GameScreen.autoFightEnabled || training);

    public void update()
    {
        var me = Char.myChar();
        if (isAtWork)
        {
            if (me.mobFocus != null && !GameScreen.autoFightEnabled) stepOverWall(me, me.mobFocus.x);
            if (AddOn.isTick(stepTicks)) trainStep();
        }
        if (me.vitality <= lowVitality && AddOn.isTick(askTicks)) useVitalityItem();
        if (gobackOn) goBack(me);
    }

    private void goBack(Char me)
    {
        if (me.reviveOffered)
        {
            if (AddOn.isTick(askTicks)) RequestService.getInstance().requestReturnHome();
        }
        else if (isMpLow())
        {
            // At home with low KI nothing is sent; the character waits here until isMpLow turns
            // false.
            if (MapTiles.mapId == homeOf(me)) return;
            GameScreen.autoFight = false;
            me.mobFocus = null;
            if (AddOn.isTick(homewardTicks)) AutoMapTravel.instance.startTravel(homeOf(me));
        }
        else if (MapTiles.mapId != gobackMap)
        {
            GameScreen.autoFight = false;
            AutoMapTravel.instance.startTravel(gobackMap);
        }
        else if (AddOn.isTick(askTicks))
        {
            settle(me);
        }
    }

    /// <summary>
    /// The home maps lie in a row by race: race 0 gives 21, race 1 gives 22.
    /// </summary>
    private static int homeOf(Char me) => firstHome + me.race;

    /// <summary>On the remembered map, goes on with the fight or holds the point, and asks for the zone.</summary>
    private void settle(Char me)
    {
        if (!gobackToPoint) GameScreen.autoFight = true;
        if (MapTiles.zone != gobackZone && !Char.isChangingMap && !Controller.queuePaused) RequestService.getInstance().requestChangeZone(gobackZone);
        if (gobackToPoint && (me.cx != gobackX || me.cy != gobackY)) AutoPlay.instance.teleportTo(gobackX, gobackY);
    }

    /// <summary>Whoever has fled doesn't go back to the attacker.</summary>
    public void stayInZone()
    {
        if (MapTiles.mapId == gobackMap) gobackZone = MapTiles.zone;
    }

    /// <summary>
    /// The product comes before the integer division: 5 percent of 1000 is 5000 / 100 = 50, so 49
    /// is low and 50 is not.
    /// </summary>
    public bool isMpLow() => Char.myChar().mp < homeMpPercent * Char.myChar().maxMp / 100;

    public void useVitalityItem()
    {
        const int bigItem = 212;
        const int smallItem = 211;
        Item?[] bag = Char.myChar().bagItems;
        int slot = Array.FindIndex(bag, static item => item?.template.id == bigItem);
        // 211 is looked for only when the bag has no 212; without either nothing is sent.
        if (slot < 0) slot = Array.FindIndex(bag, static item => item?.template.id == smallItem);
        if (slot >= 0) RequestService.getInstance().useItem(ItemUse.USE, ItemPlace.BAG, slot);
    }
}
