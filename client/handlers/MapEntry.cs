/*
 * Completes the change of map once its contents have been read. finishMapEntry clears what is left
 * of the old map, sets up camera, tiles, weather and background, switches to the game screen and
 * then lets the own character arrive. The arrival mode decides both the camera's start and whether
 * the character stands, appears or lands in a ship. The dragon comes last among the figures and
 * depends on the map and zone stored when it was summoned.
 */
namespace Vorlan;

/// <summary>The last step onto a map: camera, tiles, scenery and the arrival of the own character.</summary>
public partial class Controller
{
    /// <summary>How a character comes onto a map; every other value is the kind of a ship.</summary>
    private static class Arrival
    {
        public const int STANDING = 0;
        public const int SHIP_OF_RACE = 1;
        public const int APPEARING = 2;
    }

    /// <summary>Above this height a character comes down in a ship.</summary>
    private const int shipHeight = 10;

    /// <summary>
    /// Height in pixels of the strip along the lower edge: on a map 480 high, it begins at y 380.
    /// </summary>
    private const int riseBand = 100;
    private const int mapNameTicks = 30;

    private void finishMapEntry(int arrivalMode)
    {
        var screen = GameScreen.getInstance();
        var me = Char.myChar();

        forgetOldMap(screen, me);
        SoundManager.getInstance().stopAll();
        // Reads isCreating, which is therefore cleared only further down.
        if (!GameScreen.dataLoaded && !CreateCharacterScreen.isCreating) screen.reloadData();
        // Standing gives -1 and -1, a ship of the race the character's x and 0, all other modes -1
        // and 0.
        int cameraX = arrivalMode == Arrival.SHIP_OF_RACE ? me.cx : -1;
        int cameraY = arrivalMode == Arrival.STANDING ? -1 : 0;
        GameScreen.setupCamera(cameraX, cameraY);
        MapTiles.loadTileSetIfChanged();
        MapTiles.loadTileTypes(MapTiles.tileSet);
        // Comes after the camera is set up, because weather needs its place.
        weatherToBegin.ForEach(WeatherEffects.addEffect);

        foreach (Char other in GameScreen.chars.items) other.isRisingFromBottom = isAtBottom(other);
        if (isAtBottom(me))
        {
            me.isRisingFromBottom = true;
            // Shifted sideways by a random distance, but kept one tile inside the right edge: with
            // a width of 1000 and tiles of 24, x ends at 976 at most.
            me.cx = Math.Min(me.cx + Util.abs(Util.randomRange(0, 80)), MapTiles.pixelWidth - MapTiles.tileSize);
            // The shift was made here, so the server has to be told the new position.
            requests.sendCharMove();
        }
        GameScreen.prepareHud();
        GameView.loadBackground(MapTiles.backgroundType);
        GameView.clearKeys();
        // The displayed values start at the real ones, so no difference is left over from the last
        // map.
        screen.shownHp = me.hp;
        screen.shownMp = me.mp;
        Char.isChangingMap = false;
        screen.switchToMe();
        CreateCharacterScreen.isCreating = false;

        arrive(me, arrivalMode);
        showDragon(screen);
        GameView.endDialog();
        InfoDialog.show(MapTiles.mapName, TextTable.zone + " " + MapTiles.zone, mapNameTicks);
        HintPointer.pointAtMob();
        HintPointer.pointAtQuestNpc();
    }

    private static bool isAtBottom(Char c) => c.cy >= MapTiles.pixelHeight - riseBand;

    private static void forgetOldMap(GameScreen screen, Char me)
    {
        screen.autoAttack = 0;
        GameScreen.inputUnlockTicks = 0;
        // The question must be asked before the flag is cleared on the next line.
        if (GameScreen.zoneChangeAsked) AutoTrainPanel.instance.stayInZone();
        GameScreen.zoneChangeAsked = false;
        CreateCharacterScreen.instance = null;
        GameScreen.mainTicker.isEnabled = false;
        GameScreen.secondTicker.isEnabled = false;
        GameScreen.hudHidden = false;

        // Stands before the lines that read isExhausted, so they see the state after the revival.
        if (me.reviveOffered && me.hp > 0) me.endExhaustion();
        me.onMap = new MapStay { cameExhausted = me.isExhausted };
        me.actionStatus = me.isExhausted ? Char.STATUS_DEAD : Char.STATUS_FALL;
        GameView.panel.closeAtOnce();
        GameView.clearAllPointerEvent();
    }

    private static void arrive(Char c, int arrivalMode)
    {
        // A mode that is neither standing nor appearing brings a ship only at y 10 or higher up.
        // Mode 3 at y 200 leaves the character simply standing.
        if (arrivalMode == Arrival.APPEARING) c.addAppearEffect();
        else if (arrivalMode != Arrival.STANDING && c.cy <= shipHeight) landInShip(c, arrivalMode);
    }

    private static void landInShip(Char c, int arrivalMode)
    {
        // Mode 1 is replaced by the race; any other mode is itself the ship kind, so 3 stays 3.
        int kind = arrivalMode == Arrival.SHIP_OF_RACE ? c.race : arrivalMode;
        bool isMine = c == Char.myChar();
        var ship = new TeleportShip(c.cx, c.cy, c.head, c.dir, TeleportShip.MODE_ARRIVAL, isMine, kind);
        if (!isMine) ship.charId = c.charId;
        c.isTeleporting = true;
        TeleportShip.add(ship);
    }

    /// <summary>A dragon that was summoned before the player came still stands there.</summary>
    private static void showDragon(GameScreen screen)
    {
        if (!isDragonHere()) screen.specialMode = screen.summonActive = false;
        // Without dimming there is no summoning to show. With it, the fade also runs when the
        // dragon stands on another map.
        if (!screen.dimmed) return;
        if (isDragonHere()) screen.showDragonAt(screen.summonX, screen.summonY);
        if (Graphics.zoom >= 2) screen.startFade();
    }

    private static bool isDragonHere()
        => MapTiles.mapId == GameScreen.dragonMapId && MapTiles.zone == GameScreen.dragonZoneId;
}
