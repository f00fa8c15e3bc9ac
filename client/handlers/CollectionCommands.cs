/*
 * Fills the collection book and keeps its cards up to date. Action 0 brings the whole book, which
 * openCollection reads into cards and shows on the RadarScreen. Actions 1 to 3 change one card,
 * looked up by id in RadarScreen.allCards; an id not found there changes no card. Action 4 leaves
 * the cards alone and sets a character's aura and set effect.
 */
using static Vorlan.Controller;

namespace Vorlan;

/// <summary>The collection book and its cards.</summary>
public static partial class Controller2
{
    private static void handleCollection(Message msg)
    {
        DataReader reader = msg.reader;
        switch (reader.readByte())
        {
            case 0: openCollection(reader); break;
            case 1: setCardUsed(reader); break;
            case 2: setCardLevel(reader); break;
            case 3: setCardAmount(reader); break;
            case 4: setAura(reader); break;
        }
    }

    private static void openCollection(DataReader reader)
    {
        var cards = new ObjectList<CollectionCard>();
        // A card takes at least 17 bytes: 8 up to isCharacter, 2 for the monster, 4 for two empty
        // strings, 3 for level, used and the option count.
        int count = reader.checkedCount(reader.readShort(), 17);
        // Cards are numbered from 1 in the order they come.
        for (int i = 0; i < count; i++) cards.addElement(readCard(reader, i + 1));

        GameView.endWaitDialog();
        var screen = RadarScreen.getInstance();
        screen.setCards(cards, countOwned(cards), count);
        screen.switchToMe();
    }

    /// <summary>
    /// A card counts as owned from level 1 on; one at level 0 is in the book but not counted.
    /// </summary>
    private static int countOwned(ObjectList<CollectionCard> cards) => cards.items.Count(card => card.level > 0);

    private static CollectionCard readCard(DataReader reader, int number)
    {
        const int noMonster = -1;
        short id = reader.readShort();
        short iconId = reader.readShort();
        sbyte rarity = reader.readByte();
        sbyte amount = reader.readByte();
        sbyte maxAmount = reader.readByte();
        sbyte isCharacter = reader.readByte();
        // The two kinds differ in length: a character brings four shorts here, a monster a single
        // one, so just one of the next two conditions reads from the message.
        Char? character = isCharacter == 0 ? null
            : CollectionCard.makeCharacter(reader.readShort(), reader.readShort(), reader.readShort(), reader.readShort());
        int mobTemplateId = isCharacter == 0 ? reader.readShort() : noMonster;
        string name = reader.readUTF();
        string info = reader.readUTF();
        sbyte level = reader.readByte();
        sbyte used = reader.readByte();
        var options = new ItemOption[reader.checkedCount(reader.readByte(), 4)];
        for (int i = 0; i < options.Length; i++)
        {
            options[i] = new ItemOption(reader.readUnsignedByte(), reader.readUnsignedShort()) { requiredLevel = reader.readByte() };
        }

        var card = new CollectionCard();
        // A card without options gets null, not an empty array.
        card.set(id, number, iconId, rarity, isCharacter, mobTemplateId, name, info, character, options.Length > 0 ? options : null);
        card.setLevel(level);
        card.setUsed(used);
        card.setAmount(amount, maxAmount);
        return card;
    }

    private static void setCardUsed(DataReader reader)
    {
        short id = reader.readShort();
        sbyte used = reader.readByte();
        CollectionCard.findById(RadarScreen.allCards, id)?.setUsed(used);
        // Called after the mark has changed, so that the rebuilt list can take in the new value.
        RadarScreen.getInstance().rebuildActiveList();
    }

    private static void setCardLevel(DataReader reader)
    {
        short id = reader.readShort();
        sbyte level = reader.readByte();
        CollectionCard.findById(RadarScreen.allCards, id)?.setLevel(level);
        // A new level can move a card between owned and not owned, so the owned cards are counted
        // afresh.
        RadarScreen.getInstance().setCounts(countOwned(RadarScreen.allCards), RadarScreen.allCards.size());
    }

    private static void setCardAmount(DataReader reader)
    {
        short id = reader.readShort();
        sbyte amount = reader.readByte();
        sbyte maxAmount = reader.readByte();
        CollectionCard.findById(RadarScreen.allCards, id)?.setAmount(amount, maxAmount);
    }

    private static void setAura(DataReader reader)
    {
        int charId = reader.readInt();
        short auraId = reader.readShort();
        sbyte setEffectId = reader.readByte();
        if (findChar(charId) is not { } c) return;
        c.auraId = auraId;
        c.setEffectId = setEffectId;
    }
}
