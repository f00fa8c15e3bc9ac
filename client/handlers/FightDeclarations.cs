namespace Vorlan;

/// <summary>Fights that one character has declared on another: the two may attack each other until one is dead.</summary>
public partial class Controller
{
    private void handleFightDeclaredByOther(Message msg)
    {
        Char? opponent = GameScreen.findCharById(msg.reader.readInt());
        if (opponent == null) return;
        opponent.killTargetId = Char.myChar().charId;
        faceOpponent(opponent);
        GameScreen.mainTicker.addInfo(opponent.name + TextTable.attacksYouSuffix);
    }

    private void handleFightDeclaredByOwn(Message msg)
    {
        int opponentId = msg.reader.readInt();
        Char.myChar().killTargetId = opponentId;
        faceOpponent(GameScreen.findCharById(opponentId));
    }

    private static void faceOpponent(Char? opponent)
    {
        var me = Char.myChar();
        me.npcFocus = null;
        me.mobFocus = null;
        me.itemFocus = null;
        me.charFocus = opponent;
        Char.focusLocked = true;
    }

    /// <summary>Without an id the own declaration is over.</summary>
    private void handleClearCuuSat(Message msg)
    {
        Char? c = msg.reader.available() == 0 ? Char.myChar() : GameScreen.findCharById(msg.reader.readInt());
        if (c != null) c.killTargetId = Char.NOBODY;
    }
}
