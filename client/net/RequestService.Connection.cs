using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>Opening a game session: client information, logins, echoes.</summary>
public partial class RequestService
{
    public void sendClientInfo()
    {
        int stored = LocalStore.loadByteRecord("clienttype");
        if (stored != -1) Main.typeClient = stored;
        send(messageNotLogin(NotLoginCommand.CLIENT_INFO), w => writeClientInfo(w, Main.typeClient));
    }

    /// <summary>The same for the second session, whatever its state.</summary>
    public void sendClientInfoSecond()
    {
        int stored = LocalStore.loadByteRecord("clienttype");
        if (stored != -1) SystemUtils.buildVariant = stored;
        send(messageNotLogin(NotLoginCommand.CLIENT_INFO), w => writeClientInfo(w, SystemUtils.buildVariant), NetSession.getInstance());
    }

    private static void writeClientInfo(DataWriter w, int clientType)
    {
        w.writeByteFromInt(clientType);
        w.writeByteFromInt(Graphics.zoom);
        w.writeBoolean(false);
        w.writeInt(GameView.width);
        w.writeInt(GameView.height);
        w.writeBoolean(TextField.isQwerty);
        w.writeBoolean(GameView.isTouch);
        w.writeUTF(GameView.getPlatformName() + "|" + AppShell.version);
        w.writeInt(timeCheck(SystemUtils.utcTime));
    }

    /// <summary>Year, month, day and hour as one decimal number: 2026013109 is nine o'clock on the last of January.</summary>
    internal static int timeCheck(DateTime utc) => ((utc.Year * 100 + utc.Month) * 100 + utc.Day) * 100 + utc.Hour;

    public void sendDeviceId() => sendDeviceText(session);

    public void sendDeviceIdSecond() => sendDeviceText(dataSession());

    private void sendDeviceText(Session to)
    {
        if (!string.IsNullOrEmpty(SystemUtils.deviceText)) send(DEVICE_TEXT, w => w.writeUTF(SystemUtils.deviceText), to);
    }

    /// <summary>Logs in. While the add-on logs in by itself, it is always with the account that it remembers.</summary>
    /// <param name="kind">One of <see cref="LoginKind"/>.</param>
    public void sendLogin(string user, string password, string version, int kind)
    {
        (user, password) = AutoPlayPanel.instance.chooseAccount(user, password);
        send(messageNotLogin(NotLoginCommand.LOGIN), w =>
        {
            w.writeUTF(user);
            w.writeUTF(password);
            w.writeUTF(version);
            w.writeByteFromInt(kind);
        });
    }

    public void requestGuestAccount(string text) => send(GUEST_LOGIN, w =>
    {
        w.writeUTF(text);
        w.writeByteFromInt(1);
    });

    /// <summary>Registers an account; a stored guest name of the server goes with it, so that its character is kept.</summary>
    public void sendRegister(string user, string password, string? guestUser) => send(messageNotLogin(NotLoginCommand.REGISTER), w =>
    {
        w.writeUTF(user);
        w.writeUTF(password);
        if (string.IsNullOrEmpty(guestUser)) return;
        w.writeUTF(guestUser);
        w.writeUTF(LoginScreen.QUICK_PASSWORD);
    });

    public void sendClientReady() => send(CLIENT_READY);

    public void sendCharRace(int race) => send(LEVEL_NAMES, w => w.writeByteFromInt(race));

    public void sendPingEcho() => send(PING);

    public void sendPingEcho2() => send(PING_2);
}
