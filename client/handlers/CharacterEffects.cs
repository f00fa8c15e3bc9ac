/*
 * Starts, changes and ends what is drawn at characters for a time: a companion icon, effects,
 * jumps, fusions and item timers, and also stores the MP percentage and the own rank. The handlers
 * take the fields from the message and hand them to the character, the EffectRegistry or
 * Char.itemTimers. A character that is not found is skipped. Companion and map effect messages may
 * end early, so their readers check available() first.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>What shows on and around characters for a while.</summary>
public static partial class Controller2
{
    /// <summary>A companion that follows a character.</summary>
    private static void handleCompanionIcon(Message msg)
    {
        const int show = 1;
        DataReader reader = msg.reader;
        int charId = reader.readInt();
        IconAnimation? companion = reader.readByte() == show ? readCompanion(reader) : null;

        Char? owner = findChar(charId);
        if (owner == null) return;
        // Only a removal makes the old icon vanish; a new companion simply takes its place in
        // overheadIcon.
        if (companion == null) owner.overheadIcon?.vanish();
        owner.overheadIcon = companion;
    }

    private static IconAnimation readCompanion(DataReader reader)
    {
        // The frames are followed by two shorts, so 3 frames need 3 + 4 = 7 bytes; with 6 left the
        // companion is returned without them.
        const int sizeLength = 4;
        var companion = new IconAnimation { imageId = reader.readShort() };
        sbyte kind = reader.available() > 0 ? reader.readByte() : (sbyte)0;
        // A missing kind counts as 0, and kinds below 1 have no frames of their own: -1 then leads
        // to the early return below.
        int frames = kind >= 1 && reader.available() > 0 ? reader.readByte() : -1;
        // It keeps its usual frames when the message ends before its own ones do.
        if (frames < 0 || reader.available() < frames + sizeLength) return companion;
        int[] sequence = Array.ConvertAll(readBytes(reader, frames), frame => (int)frame);
        companion.setFrames(kind, sequence, reader.readShort(), reader.readShort());
        return companion;
    }

    private static void handleCharEffect(Message msg)
    {
        DataReader reader = msg.reader;
        sbyte action = reader.readByte();
        Char? c = findChar(reader.readInt());
        switch (action)
        {
            case 0:
                (short id, sbyte layer, sbyte loops) = (reader.readShort(), reader.readByte(), reader.readByte());
                (short pause, bool alwaysShown) = (reader.readShort(), reader.readByte() != 0);
                c?.addEffect(new Effect(id, c, layer, loops, pause, alwaysShown));
                break;
            case 1:
                short endedId = reader.readShort();
                c?.removeEffect(0, endedId);
                break;
            case 2:
                c?.effects.removeAllElements();
                break;
        }
    }

    /// <summary>An effect at a point of the map; what the message leaves out is 0, and without a pause it plays once.</summary>
    private static void handleMapEffect(Message msg)
    {
        DataReader reader = msg.reader;
        // Fields can be left out from the end only: after a three-byte message x and y are 0 and
        // pause is -1. A single leftover byte is not enough for a short and stays unread.
        int loops = reader.available() >= 1 ? reader.readByte() : 0;
        int layer = reader.available() >= 1 ? reader.readByte() : 0;
        int id = reader.available() >= 1 ? reader.readUnsignedByte() : 0;
        int x = reader.available() >= 2 ? reader.readShort() : 0;
        int y = reader.available() >= 2 ? reader.readShort() : 0;
        int pause = reader.available() >= 2 ? reader.readShort() : -1;
        EffectRegistry.addEffect(new Effect(id, x, y, layer, loops, pause));
    }

    /// <summary>A character vanishes and appears somewhere else.</summary>
    private static void handleCharJump(Message msg)
    {
        const int plainDeparture = 60;
        const int departure = 173;
        int charId = msg.reader.readInt();
        short x = msg.reader.readShort();
        short y = msg.reader.readShort();
        sbyte kind = msg.reader.readByte();

        Char? c = findChar(charId);
        if (c == null) return;
        // Kind 0 picks effect 60, any other kind 173; the same kind goes on to setPendingPosition
        // with the target point.
        EffectAnimation.createOnChar(kind == 0 ? plainDeparture : departure, c, 1);
        c.setPendingPosition(x, y, kind);
    }

    private static void handleFusion(Message msg)
    {
        // The kind comes before the id in this message, so the two reads have to stay in this
        // order.
        sbyte kind = msg.reader.readByte();
        findChar(msg.reader.readInt())?.startFusion(kind);
    }

    private static void handleIconTimer(Message msg)
    {
        short icon = msg.reader.readShort();
        short seconds = msg.reader.readShort();
        // A timer found for the icon gets the new time instead of a second entry in the list.
        if (ItemTimer.findInCharList(icon) is { } timer) timer.setTime(seconds);
        else Char.itemTimers.addElement(new ItemTimer(icon, seconds));
    }

    private static void handleCharMpPercent(Message msg)
    {
        int charId = msg.reader.readInt();
        sbyte percent = msg.reader.readByte();
        if (GameScreen.findCharById(charId) is { } c) c.mpPercent = percent;
    }

    private static void handleOwnRank(Message msg) => Char.myChar().topRank = msg.reader.readInt();
}
