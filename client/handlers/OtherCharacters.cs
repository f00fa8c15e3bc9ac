/*
 * Brings characters up to date from server messages that name them by id. A handler usually reads
 * its whole record, looks the character up and stops if nobody is found; updateCharLook is the
 * exception and marks its unread rest. The static methods serve handleCharCommand, which has
 * already taken the subcommand byte from the reader. setPkMode also concerns the own character:
 * after changing a mode it uses findOpponent to decide whom the player should have in focus.
 */
namespace Vorlan;

/// <summary>Moves, state and looks of characters by their id.</summary>
public partial class Controller
{
    private void handleCharMove(Message msg)
    {
        int charId = msg.reader.readInt();
        short x = msg.reader.readShort();
        short y = msg.reader.readShort();
        GameScreen.findCharById(charId)?.moveToFromServer(x, y, 0);
    }

    /// <summary>A character vanishes and shows up again at a point; a second one is put there at once.</summary>
    private void handleMoveFast(Message msg)
    {
        DataReader reader = msg.reader;
        int charId = reader.readInt();
        short x = reader.readShort();
        short y = reader.readShort();
        // The second id is optional and is read only if the four bytes of an int remain.
        Char? second = reader.available() >= 4 ? findChar(reader.readInt()) : null;

        Char? c = findChar(charId);
        if (c == null) return;
        // Only the target point is stored, behind a counter starting at 0; cx and cy of this
        // character are not changed here, unlike those of the second one.
        c.skillFrames = [0, x, y];
        if (second == null) return;
        second.cx = x;
        second.cy = y;
    }

    private void handleCharPositions(Message msg)
    {
        DataReader reader = msg.reader;
        // One row takes 16 bytes: an int id, two shorts and a long.
        int count = readCount(reader, 16);
        for (int i = 0; i < count; i++)
        {
            Char? c = GameScreen.findCharById(reader.readInt());
            short x = reader.readShort();
            short y = reader.readShort();
            long hp = reader.readLong();
            // Skipping comes after the four reads; an earlier skip would make the next row start
            // in the middle of this one.
            if (c == null) continue;
            c.cx = x;
            c.cy = y;
            c.hp = hp;
        }
    }

    private void handleCharLeaves(Message msg)
    {
        Char? c = GameScreen.findCharById(msg.reader.readInt());
        // A ship takes its passenger off the map by itself.
        if (c == null || c.leavingInShip) return;
        // A puff would give away where an invisible character stood.
        if (!c.isInvisible) EffectAnimation.createAt(puff, c.cx, c.cy, 1);
        GameScreen.remove(c);
    }

    private void handleCharDeath(Message msg)
    {
        int charId = msg.reader.readInt();
        msg.reader.readByte(); // PK points
        short x = msg.reader.readShort();
        short y = msg.reader.readShort();

        Char? c = GameScreen.findCharById(charId);
        if (c == null) return;
        // The death is only noted with its place here; the character is not removed from the map.
        c.setPendingDie(x, y);
    }

    private void handleCharChat(Message msg)
    {
        int charId = msg.reader.readInt();
        string text = msg.reader.readUTF();
        findChar(charId)?.addChatText(text);
    }

    private static void updateCharLook(Message msg)
    {
        DataReader reader = msg.reader;
        int charId = reader.readInt();
        int clanId = reader.readInt();
        var record = CharRecord.read(reader);

        Char? c = GameScreen.findCharById(charId);
        // readLook needs the character to write to, so for an unknown one the look stays unread
        // and the message is allowed to have a rest.
        msg.mayHaveRest = c == null;
        if (c == null) return;
        c.clanId = clanId;
        record.applyTo(c);
        readLook(reader, c);
    }

    private static void setCharSpeed(DataReader reader)
    {
        Char? c = GameScreen.findCharById(reader.readInt());
        sbyte speed = reader.readByte();
        if (c != null) c.speed = speed;
    }

    /// <summary>HP alone, with the regeneration, or with the regeneration and one part of the body.</summary>
    private static void setCharVitals(DataReader reader, int sub)
    {
        int charId = reader.readInt();
        long hp = reader.readLong();
        long maxHp = reader.readLong();
        // The plain HP form ends after maxHp. Reading the regeneration there would run past its
        // fields, so zeros stand in and are never applied.
        short hpRegen = sub == CharCommand.HP ? (short)0 : reader.readShort();
        short mpRegen = sub == CharCommand.HP ? (short)0 : reader.readShort();
        short part = sub is CharCommand.EXTRA_PART or CharCommand.BODY or CharCommand.LEG ? reader.readShort() : (short)0;

        Char? c = GameScreen.findCharById(charId);
        if (c == null) return;
        c.hp = hp;
        c.maxHp = maxHp;
        // Leaves the regeneration as it was, since this form says nothing about it.
        if (sub == CharCommand.HP) return;
        c.hpRegen = hpRegen;
        c.mpRegen = mpRegen;
        switch (sub)
        {
            case CharCommand.EXTRA_PART:
                c.extraPart = part;
                // A part of -1 means that nothing special is worn: the field gets -1 first and the
                // default method then chooses. A body of 57, for example, is simply kept.
                if (part == -1) c.setDefaultExtraPart();
                break;
            case CharCommand.BODY:
                c.body = part;
                if (part == -1) c.setDefaultBody();
                break;
            case CharCommand.LEG:
                c.leg = part;
                if (part == -1) c.setDefaultLeg();
                break;
        }
    }

    private static void showCharHit(DataReader reader)
    {
        int charId = reader.readInt();
        long hp = reader.readLong();
        bool isHit = reader.readByte() == 1;
        long maxHp = reader.readLong();

        Char? c = GameScreen.findCharById(charId);
        if (c == null) return;
        c.hp = hp;
        c.maxHp = maxHp;
        // Without the mark the message is a silent correction of HP, with no effects.
        if (!isHit) return;
        EffectAnimation.createOnChar(11, c, 5);
        EffectAnimation.createOnChar(104, c, 4);
    }

    private static void reviveChar(DataReader reader)
    {
        int charId = reader.readInt();
        long hp = reader.readLong();
        long maxHp = reader.readLong();
        short x = reader.readShort();
        short y = reader.readShort();

        Char? c = GameScreen.findCharById(charId);
        if (c == null) return;
        c.maxHp = maxHp;
        c.cx = x;
        c.cy = y;
        c.revive();
        // HP is set after revive(), so the server's value stands whatever revive() does to it.
        c.hp = hp;
    }

    private static void setPkMode(DataReader reader)
    {
        const int arena = 130;
        int charId = reader.readInt();
        sbyte pkMode = reader.readByte();

        var screen = GameScreen.getInstance();
        var me = Char.myChar();
        // On this map any change of mode starts the countdown, whoever it concerns.
        if (MapTiles.mapId == arena) screen.startCountdown();
        if (charId == me.charId)
        {
            me.pkMode = pkMode;
            // Who has asked for a duel waits for this.
            if (pkMode != FightMode.PEACE) InfoDialog.hide();
            // The own mode is already set at this point, so the checks for active PK and for the
            // focused monster below work with the new value.
            if (screen.isPkActive() && pkMode != FightMode.PEACE) screen.startCountdown();
            me.npcFocus = null;
            me.itemFocus = null;
            if (!screen.canAttackMob(me.mobFocus)) me.mobFocus = null;
        }
        else if (GameScreen.findCharById(charId) is { } c)
        {
            c.pkMode = pkMode;
            bool isFree = me is { charFocus: null, mobFocus: null, npcFocus: null, itemFocus: null };
            // The focus moves to the fighter if the player has nothing in focus or is fighting
            // too; a player busy with something else keeps his target.
            if (c.isPkModeFight() && (isFree || me.isPkModeFight())) me.charFocus = c;
        }
        // Searched after the new mode is stored. Peaceful characters never match, so a player at
        // peace has no opponent. Distance is the sum of both axes: 30 and 10 away (40) wins over
        // 50 and 0.
        Char? opponent = findOpponent(me);
        if (opponent != null)
        {
            // He may have begun first, when the own character still had something else to do.
            if (charId == me.charId && me.isPkModeFight() && me.charFocus?.pkMode != me.pkMode) me.charFocus = opponent;
            // With an opponent present other targets are dropped, but a temporary monster stays in
            // focus.
            if (me.mobFocus is { isTemporary: false }) me.mobFocus = null;
            me.npcFocus = null;
            me.itemFocus = null;
        }
    }

    /// <summary>Of all who fight in the own character's way the nearest: others may have a duel of their own.</summary>
    private static Char? findOpponent(Char me) => GameScreen.chars.items
        .Where(c => c.pkMode != FightMode.PEACE && c.pkMode == me.pkMode)
        .MinBy(c => Math.Abs(c.cx - me.cx) + Math.Abs(c.cy - me.cy));

    private void handleCharTransformation(Message msg)
    {
        const int end = -1;
        DataReader reader = msg.reader;
        int kind = reader.readByte();
        int charId = reader.readInt();
        short head = -1;
        short body = -1;
        short leg = -1;
        sbyte transformKind = 0;
        // The ending form stops after the id, so the parts keep -1 and the transformation kind 0.
        if (kind != end)
        {
            head = reader.readShort();
            body = reader.readShort();
            leg = reader.readShort();
            transformKind = reader.readByte();
        }

        Char? c = findChar(charId);
        if (c == null) return;
        c.transformKind = transformKind;
        // Once a transformation is in force the special cast that led to it is over; the ending
        // form with 0 leaves the flag alone.
        if (transformKind != 0) c.isCastingSpecial = false;
        // The bag is given as -1 because this message has no bag of its own.
        c.changeParts(() => c.setParts(head, body, leg, bag: -1));
    }

    private void handleCharBag(Message msg)
    {
        int charId = msg.reader.readInt();
        short bag = msg.reader.readShort();
        Char? c = findChar(charId);
        if (c == null) return;
        c.changeParts(() => c.bag = bag);
        applyBagEffect(c);
    }
}
