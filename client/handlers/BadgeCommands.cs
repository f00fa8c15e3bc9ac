/*
 * Keeps the table of badges and who wears them. The first byte of the message picks the work: 0
 * reads badge definitions into TimedEffectRegistry, 1 gives a character a badge and 2 takes one
 * away, both through changeBadge.
 */
namespace Vorlan;

/// <summary>Badges: small animations beside the names of characters.</summary>
public partial class Controller
{
    private void handleBadges(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0: readBadgeTable(reader); break;
            case 1: changeBadge(reader, addBadge); break;
            case 2: changeBadge(reader, removeBadge); break;
        }
    }

    private static void readBadgeTable(DataReader reader)
    {
        sbyte count = reader.readByte();
        // A badge takes at least 7 bytes: key, image count and interval at one each, and two
        // offsets of two. A negative count is taken as 0.
        var badges = new TimedEffectRegistry[reader.checkedCount(Math.Max((sbyte)0, count), 7)];
        for (int i = 0; i < badges.Length; i++)
        {
            var badge = badges[i] = new TimedEffectRegistry { key = reader.readByte() };
            foreach (short imageId in readShorts(reader, reader.readByte())) badge.imageIds.addElement(imageId);
            badge.frameInterval = reader.readByte();
            badge.offsetX = reader.readShort();
            badge.offsetY = reader.readShort();
        }

        // Entered only after all have been read, so a read that throws leaves the table as it was.
        foreach (TimedEffectRegistry badge in badges) TimedEffectRegistry.entries.put(badge.key, badge);
        DebugLog.info(count.ToString());
    }

    private static void changeBadge(DataReader reader, Action<Char, int> change)
    {
        int charId = reader.readInt();
        int badge = reader.readByte();
        if (findChar(charId) is { } c) change(c, badge);
    }

    private static void addBadge(Char c, int badge)
    {
        if (!c.badgeIds.Contains(badge)) c.badgeIds.Add(badge);
        // Follows from the list, so it has to be set anew whenever badgeIds changes.
        c.hasBadgeZero = c.badgeIds.Contains(0);
    }

    private static void removeBadge(Char c, int badge)
    {
        c.badgeIds.Remove(badge);
        c.hasBadgeZero = c.badgeIds.Contains(0);
    }
}
