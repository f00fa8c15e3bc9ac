using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Where the own character is and where it wants to go.</summary>
public partial class RequestService
{
    /// <summary>Reports the own position when it has changed. May be called freely.</summary>
    public void sendCharMove()
    {
        var me = Char.myChar();
        if (Char.isChangingMap || Controller.queuePaused || me.isTeleporting || me.isTeleportSkill || me.cy <= 0) return;
        if (me.cx == me.lastSentX && me.cy == me.lastSentY) return;
        try
        {
            bool inAir = MapTiles.tileTypeAtTile(me.cx / MapTiles.tileSize, me.cy / MapTiles.tileSize) == 0;
            var message = new Message(CHAR_MOVE);
            message.writer.writeByteFromInt(inAir ? 1 : 0);
            message.writer.writeShortFromInt(me.cx);
            if (me.cy != me.lastSentY) message.writer.writeShortFromInt(me.cy);
            session.sendMessage(message);

            if (inAir) spendFlyingKi(me);
            me.lastSentX = me.cx;
            me.lastSentY = me.cy;
            GameScreen.moveRequestCount++;
        }
        catch (Exception failure)
        {
            DebugLog.failure("LOI CHAR MOVE ", failure);
        }
    }

    private static void spendFlyingKi(Char me)
    {
        if (!me.canFly) return;
        if (!me.wearsMount) me.mp -= me.mpBase / 100 * (me.transformKind == 1 ? 2 : 1);
        me.mp = Math.Max(me.mp, 0);
        if (GameScreen.instance is not { } screen) return;
        screen.mpHold = true;
        screen.mpHoldTicks = 0;
    }

    /// <summary>Reports how long the last hundred position reports took.</summary>
    public void sendMoveTiming(int seconds) => send(MOVE_TIMING, w => w.writeInt(seconds));

    public void requestChangeMap() => send(EXIT);

    /// <summary>Asks for a map that only the player's own people see.</summary>
    public void requestMapOffline() => send(OFFLINE_EXIT);

    public void requestZoneList() => send(ZONE_LIST);

    public void requestChangeZone(int zone) => send(CHANGE_ZONE, w => w.writeByteFromInt(zone));

    public void requestReturnHome() => send(RETURN_HOME);

    public void requestRevive() => send(OWN_REVIVAL);

    public void requestTeleportToPlayer(int playerId) => send(GO_TO_PLAYER, w => w.writeInt(playerId));
}
