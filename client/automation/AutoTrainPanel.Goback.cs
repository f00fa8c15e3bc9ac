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

    public void update()
    {
        var me = Char.myChar();
        bool isHundredth = GameView.gameTick % 100 == 0;
        if (GameScreen.autoFight && (GameScreen.autoFightEnabled || training))
        {
            if (me.mobFocus != null && !GameScreen.autoFightEnabled) stepOverWall(me, me.mobFocus.x);
            if (GameView.gameTick % 20 == 0) trainStep();
        }
        if (isHundredth && me.vitality <= lowVitality) useVitalityItem();
        if (!gobackOn) return;
        if (isHundredth && me.reviveOffered) RequestService.getInstance().requestReturnHome();
        if (isMpLow())
        {
            goHome(me);
        }
        else if (MapTiles.mapId != gobackMap)
        {
            GameScreen.autoFight = false;
            AutoMapTravel.instance.startTravel(gobackMap);
        }
        else if (isHundredth)
        {
            settle(me);
        }
    }

    private static void goHome(Char me)
    {
        int home = firstHome + me.race;
        if (MapTiles.mapId == home) return;
        GameScreen.autoFight = false;
        me.mobFocus = null;
        if (GameView.gameTick % 50 == 0) AutoMapTravel.instance.startTravel(home);
    }

    /// <summary>On the remembered map, finds the zone and the point again.</summary>
    private void settle(Char me)
    {
        if (!gobackToPoint) GameScreen.autoFight = true;
        if (MapTiles.zone != gobackZone && !Char.isChangingMap && !Controller.queuePaused)
        {
            RequestService.getInstance().requestChangeZone(gobackZone);
        }
        if (gobackToPoint && (me.cx != gobackX || me.cy != gobackY)) AutoPlay.instance.teleportTo(gobackX, gobackY);
    }

    public bool isMpLow() => Char.myChar().mp < homeMpPercent * Char.myChar().maxMp / 100;

    public void useVitalityItem()
    {
        const int bigItem = 212;
        const int smallItem = 211;
        Item?[] bag = Char.myChar().bagItems;
        int slot = Array.FindIndex(bag, static item => item?.template.id == bigItem);
        if (slot < 0) slot = Array.FindIndex(bag, static item => item?.template.id == smallItem);
        if (slot >= 0) RequestService.getInstance().useItem(0, 1, slot, -1);
    }
}
