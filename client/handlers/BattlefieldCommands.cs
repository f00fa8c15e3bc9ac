/*
 * Follows a battle between two sides from its start to its result. Only messages whose first byte
 * is 0 are read; a second byte then picks the event. A start puts a new BattlefieldInfo in
 * GameScreen, later events change its scores, head counts or countdown, and the end clears it and
 * shows the banner.
 */
namespace Vorlan;

/// <summary>The score of a battle between two sides.</summary>
public partial class Controller
{
    private void handleBattlefield(Message msg)
    {
        const int scoresAndLives = 0;
        if (msg.reader.readByte() == scoresAndLives) readBattlefieldInfo(msg.reader, scoresAndLives);
    }

    private static void readBattlefieldInfo(DataReader reader, int eventType)
    {
        // Null when no battle runs; the events for scores, counts and time are then read and
        // dropped.
        BattlefieldInfo? battle = GameScreen.battlefieldInfo;
        switch (reader.readUnsignedByte())
        {
            case 0: startBattle(reader, eventType); break;
            case 1:
                (int leftScore, int rightScore) = (reader.readInt(), reader.readInt());
                battle?.setScores(eventType, leftScore, rightScore);
                break;
            case 2: endBattle(reader.readByte()); break;
            case 4:
                (sbyte leftCount, sbyte rightCount) = (reader.readByte(), reader.readByte());
                battle?.setSideCounts(eventType, leftCount, rightCount);
                break;
            case 5:
                short seconds = reader.readShort();
                battle?.setCountdown(eventType, seconds);
                break;
        }
    }

    private static void startBattle(DataReader reader, int eventType)
    {
        short mapId = reader.readShort();
        string leftName = reader.readUTF();
        string rightName = reader.readUTF();
        int maxScore = reader.readInt();
        short seconds = reader.readShort();
        sbyte lives = reader.readByte();
        GameScreen.battlefieldInfo = new BattlefieldInfo(eventType, mapId, leftName, rightName, maxScore, seconds) { lifeCount = lives };
    }

    private static void endBattle(int winner)
    {
        const int front = 2;
        GameScreen.battlefieldInfo = null;
        // Any winner other than 1 or 2 counts as 0, a draw, so the banner gets a type from 0 to 2.
        GameScreen.addEffect(winner is 1 or 2 ? winner : 0, front);
    }
}
