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

    private const int askPauseMs = 2000;

    private const int restMs = 30_000;
    private const int vainRestMs = 300_000;

    private int seenLogin;
    private long nextResumption;
    /// <summary>The automatic fight went on in the last tick of the game.</summary>
    private bool wasFighting;
    /// <summary>The way home, or back, is not over yet.</summary>
    private bool isOnTheWay;
    /// <summary>The fight goes on when the character is back.</summary>
    private bool isInterrupted;
    /// <summary>The KI ran low and isn't full yet.</summary>
    private bool isTired;
    private long homeKi;
    private long homeKiTime;
    private Attempts potions;
    private Attempts revivals;
    private Attempts zones;

    public void update()
    {
        var me = Char.myChar();
        if (LoginState.now.number != seenLogin) resumeAfterLogin();
        if (GameScreen.autoFight && (GameScreen.autoFightEnabled || training))
        {
            if (me.mobFocus != null && !GameScreen.autoFightEnabled) stepOverWall(me, me.mobFocus.x);
            if (AddOn.isDue(ref nextTrainStep, stepPauseMs)) trainStep();
        }
        if (me is { maxVitality: > 0, vitality: <= lowVitality } && potions.isNext(me.vitality, askPauseMs)) useVitalityItem();
        if (gobackOn) goBack(me);
        wasFighting = GameScreen.autoFight && (GameScreen.autoFightEnabled || training);
    }

    /// <summary>A login ends the automatic fight. It goes on where the character trained.</summary>
    private void resumeAfterLogin()
    {
        seenLogin = LoginState.now.number;
        isInterrupted |= wasFighting;
        isOnTheWay = gobackOn;
        homeKi = -1;
        if (!isInterrupted || gobackOn) return;
        isInterrupted = false;
        if (MapTiles.mapId == trainMap)
        {
            training = !GameScreen.autoFightEnabled;
            GameScreen.autoFight = true;
        }
        else
        {
            training = false;
            AddOn.tellEnd("Auto Train", "Không ở " + MapTiles.nameOf(trainMap));
        }
    }

    private void goBack(Char me)
    {
        if (me.reviveOffered)
        {
            if (revivals.isGivenUp()) endGoback();
            else if (revivals.isNext(0, askPauseMs)) RequestService.getInstance().requestReturnHome();
            return;
        }
        revivals = default;
        int home = firstHome + me.race;
        long restedFor = restAt(home, me);
        isTired = isMpLow() || (isTired && me.mp < me.maxMp && restedFor < restMs);
        int map = isTired ? home : gobackMap;
        if (isTired && restedFor > vainRestMs)
        {
            endGoback();
        }
        else if (MapTiles.mapId != map)
        {
            leave(me);
            if (!AutoMapTravel.instance.keepTravelling(map)) endGoback();
        }
        else if (!isTired && !Char.isChangingMap && !Controller.queuePaused && !me.isTeleporting)
        {
            settle();
        }
    }

    /// <summary>How long the KI hasn't risen at home.</summary>
    private long restAt(int home, Char me)
    {
        long now = SystemUtils.currentTimeMillis();
        if (me.mp != homeKi || MapTiles.mapId != home) (homeKi, homeKiTime) = (me.mp, now);
        return now - homeKiTime;
    }

    private void leave(Char me)
    {
        isInterrupted |= GameScreen.autoFight;
        isOnTheWay = true;
        GameScreen.autoFight = false;
        me.mobFocus = null;
    }

    /// <summary>On the remembered map, finds the zone and the point again and goes on with the training.</summary>
    private void settle()
    {
        if (MapTiles.zone != gobackZone)
        {
            isOnTheWay = true;
            if (zones.isNext(MapTiles.zone, askPauseMs)) RequestService.getInstance().requestChangeZone(gobackZone);
            if (!zones.isGivenUp()) return;
            AddOn.tellEnd("Goback", "Không vào được khu " + gobackZone);
            gobackZone = MapTiles.zone;
        }
        if (!gobackToPoint && AddOn.isDue(ref nextResumption, askPauseMs)) GameScreen.autoFight = true;
        if (!isOnTheWay) return;
        isOnTheWay = false;
        if (gobackToPoint) AutoPlay.instance.teleportTo(gobackX, gobackY);
        GameScreen.autoFight |= isInterrupted;
        isInterrupted = false;
    }

    private void endGoback()
    {
        gobackOn = false;
        AddOn.tellEnd("Goback", "Không thể thực hiện");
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
