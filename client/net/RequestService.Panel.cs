using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>What the panel's lists and the game screen's small notices send.</summary>
public partial class RequestService
{
    /// <param name="action">One of <see cref="FlagStep"/>.</param>
    public void sendFlagAction(int action, int flag = -1) => send(FLAGS, w =>
    {
        w.writeByteFromInt(action);
        if (action != FlagStep.LIST) w.writeByteFromInt(flag);
    });

    /// <summary>Spends potential.</summary>
    /// <param name="stat">One of <see cref="Stat"/>.</param>
    public void sendStatPointAdd(int stat, int amount) => send(messageSubCommand(CharCommand.SPEND_POTENTIAL), w =>
    {
        w.writeByteFromInt(stat);
        w.writeShortFromInt(amount);
    });

    /// <summary>Claims the reward of a finished task.</summary>
    public void requestGems(int index) => send(ACHIEVEMENTS, w => w.writeByteFromInt(index));

    /// <param name="value">One of <see cref="AbilityStep"/>.</param>
    public void sendCommand112(int value) => send(ABILITIES, w => w.writeByteFromInt(value));

    /// <summary>Picks a row of a ranking that the server opened for a choice.</summary>
    public void sendPanelTextAndByte(string key, int row) => send(RANKING, w =>
    {
        w.writeUTF(key);
        w.writeByteFromInt(row);
    });

    /// <summary>Asks for the deletion of the account.</summary>
    public void requestPanel69() => send(DELETE_ACCOUNT_ENTRY);

    public void sendCaptchaChar(char c) => send(PICTURE_CHECK, w => w.writeChar(c));

    public void sendOutOfBeans() => send(OUT_OF_BEANS);

    /// <summary>The game screen is open: the server may show the other players.</summary>
    public void sendScreenShown() => send(SCREEN_SHOWN);
}
