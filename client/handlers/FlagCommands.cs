/*
 * Handles the flag message, whose first byte picks one of three forms: the list of flags, the flag
 * of one character, or the image of a flag. The last two meet in teamFlag, which decides whether
 * an arriving image is put on a character.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>Flags under which characters fight each other.</summary>
public static partial class Controller2
{
    private static void handleFlags(Message msg)
    {
        switch (msg.reader.readByte())
        {
            case 0: openFlagList(msg.reader); break;
            case 1: setCharFlag(msg.reader); break;
            case 2: setFlagImage(msg.reader); break;
        }
    }

    private static void openFlagList(DataReader reader)
    {
        const int noTemplate = -1;
        // The 2 is the size of the shortest row, a lone template id of -1.
        int count = readCount(reader, 2);
        var flags = new Item[count];
        for (int i = 0; i < count; i++)
        {
            short templateId = reader.readShort();
            flags[i] = new Item();
            if (templateId == noTemplate) continue;
            // Options are read before the template is looked up, so an unknown id still leaves the
            // reader at the next row.
            flags[i].itemOption = readOptionalOptions(reader);
            withTemplate(flags[i], templateId);
        }

        // A row is the number of its flag, so also those without a template stay.
        GamePanel panel = GameView.panel;
        replaceAll(panel.flagList, flags);
        panel.openFlagList();
        panel.show();
    }

    private static void setCharFlag(DataReader reader)
    {
        int charId = reader.readInt();
        sbyte flag = reader.readByte();
        if (findChar(charId) is { } c) c.teamFlag = flag;
        GameScreen.getInstance().applyCharFlag(charId, flag);
    }

    private static void setFlagImage(DataReader reader)
    {
        sbyte flag = reader.readByte();
        short imageId = reader.readShort();
        GameScreen.flagColors.addElement(new FlagImage(flag, imageId));
        foreach (Char c in GameScreen.chars.items) showFlag(c, flag, imageId);
        showFlag(Char.myChar(), flag, imageId);
    }

    private static void showFlag(Char c, sbyte flag, short imageId)
    {
        if (c.teamFlag == flag) c.flagImageId = imageId;
    }
}
