/*
 * Passes race and voyage messages on to their screens. A race message starts with a byte that
 * selects between a new race and its prizes, while a voyage message has one layout and switches
 * the screen at once.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>The race, on which players bet, and the screen of a voyage.</summary>
public static partial class Controller2
{
    private static void handleRace(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0:
                short[] racers = readShorts(reader, reader.readByte());
                // The arguments are read from left to right, so their order here is the order in
                // the message.
                RaceScreen.getInstance().start(racers, reader.readUnsignedByte(), reader.readInt(), reader.readShort());
                GameView.endWaitDialog();
                break;
            case 1:
                short[] prizes = readShorts(reader, reader.readByte());
                RaceScreen.getInstance().setPrizes(prizes);
                break;
        }
    }

    private static void handleTravel(Message msg)
    {
        short seconds = msg.reader.readShort();
        sbyte kind = msg.reader.readByte();

        GameView.endWaitDialog();
        var screen = TravelScreen.getInstance();
        // The screen is a shared instance, so the count of the last voyage is cleared before it
        // shows.
        screen.elapsedSeconds = 0;
        screen.totalSeconds = seconds;
        screen.lastSecondTime = SystemUtils.currentTimeMillis();
        screen.kind = kind;
        screen.switchToMe();
    }
}
