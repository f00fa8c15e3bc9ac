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
            var message = new Message(-7);
            message.writer.writeByteFromInt(inAir ? 1 : 0);
            message.writer.writeShortFromInt(me.cx);
            if (me.cy != me.lastSentY) message.writer.writeShortFromInt(me.cy);
            session.sendMessage(message);

            if (inAir) spendFlyingKi(me);
            me.lastSentX = me.cx;
            me.lastSentY = me.cy;
            me.lastSentDir = me.dir;
            me.lastSentStatus = me.actionStatus;
            GameScreen.moveRequestCount++;
        }
        catch (Exception failure)
        {
            DebugLog.failure("The move was not sent: ", failure);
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
    public void sendMoveTiming(int seconds) => send(-78, w => w.writeInt(seconds));

    public void requestChangeMap() => send(-23);

    /// <summary>Asks for a map that only the player's own people see.</summary>
    public void requestMapOffline() => send(-33);

    public void requestZoneList() => send(29);

    public void requestChangeZone(int zone) => send(21, w => w.writeByteFromInt(zone));

    public void requestReturnHome() => send(-15);

    public void requestRevive() => send(-16);

    public void requestTeleportToPlayer(int playerId) => send(18, w => w.writeInt(playerId));
}
