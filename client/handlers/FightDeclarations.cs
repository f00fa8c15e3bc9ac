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
        GameScreen.mainTicker.addInfo(opponent.name + TextTable.attacksYouSuffix, 0);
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
        var me = Char.myChar();
        Char? c = msg.reader.available() == 0 ? me : GameScreen.findCharById(msg.reader.readInt());
        if (c == null) return;
        int opponentId = c.killTargetId;
        c.killTargetId = Char.NOBODY;
        if (opponentId != Char.NOBODY) letGoOf(c == me ? GameScreen.findCharById(opponentId) : c);
    }

    private static void endFight(Char opponent)
    {
        // It strikes nobody any more: as a clan mate it shows its name again.
        opponent.charFocus = null;
        letGoOf(opponent);
    }

    /// <summary>The fight had marked the opponent; with its end the mark goes, and no blow follows even where flags allow it.</summary>
    private static void letGoOf(Char? opponent)
    {
        var me = Char.myChar();
        if (opponent == null || me.charFocus != opponent) return;
        GameScreen.getInstance().autoAttack = 0;
        GameScreen.getInstance().pauseTalk();
        if (me.canAttack(opponent)) return;
        me.charFocus = null;
        Char.focusLocked = false;
    }
}
