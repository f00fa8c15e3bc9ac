/*
 * Turns the bytes of the game data into the client's static tables and sets the version of each
 * kind in GameScreen. The data carry no field names, so the order of the reads is the format, also
 * inside object initialisers, which run from top to bottom. Each count goes through checkedCount
 * with a size in bytes that no entry falls below. Items differ from the rest: they come in parts,
 * which readItemData reads one by one and storeItemData counts in itemKindsRead.
 */
namespace Vorlan;

/// <summary>Readers of the game data, the same for messages and stored records. Each fills its tables only after all was read.</summary>
public partial class Controller
{
    private const int itemOptions = 0;
    private const int firstItems = 1;
    private const int moreItems = 2;
    /// <summary>
    /// In spite of its name this is the number of a part, compared with the kind byte in
    /// readItemData, and not a count.
    /// </summary>
    private const int animatedHeadCount = 100;
    /// <summary>
    /// The parts that make up whole item data, and the endings of their record names. firstItems
    /// has to stand before moreItems, because reading it clears the item templates.
    /// </summary>
    private static readonly int[] storedItemKinds = [itemOptions, firstItems, moreItems, animatedHeadCount];
    /// <summary>
    /// A set, so a part that is sent twice counts once.
    /// </summary>
    private readonly HashSet<int> itemKindsRead = [];

    private void readGameData(DataReader reader)
    {
        sbyte version = reader.readByte();
        sbyte[][] blocks = new sbyte[gameDataRecords.Length][];
        // All blocks are read before the first is saved, so a message that ends too early leaves
        // the stored records as they were.
        for (int i = 0; i < blocks.Length; i++) blocks[i] = readBlock(reader);

        for (int i = 0; i < blocks.Length; i++) LocalStore.saveRecord(gameDataRecords[i], blocks[i]);
        LocalStore.deleteRecord("VLdata");
        // Comes after the blocks: if saving one throws, neither the version in memory nor its
        // record vouches for a mixed set.
        GameScreen.dataVersion = version;
        LocalStore.saveRecord("VLdataVersion", [version]);
    }

    private void readMapTemplates(DataReader reader)
    {
        sbyte version = reader.readByte();
        string[] mapNames = readTexts(reader, reader.readUnsignedByte());

        // Nine bytes are an NPC with an empty name and no menu: 2 for the length of the name, 6
        // for three shorts, 1 for the menu count.
        var npcs = new NpcTemplate[reader.checkedCount(reader.readByte(), 9)];
        for (int i = 0; i < npcs.Length; i++)
        {
            npcs[i] = new NpcTemplate
            {
                id = i,
                name = reader.readUTF(),
                head = reader.readShort(),
                body = reader.readShort(),
                leg = reader.readShort(),
                menu = new string[reader.checkedCount(reader.readByte(), 1)][],
            };
            // The rows follow the menu count directly, which is why menu stands last in the
            // initialiser above.
            for (int row = 0; row < npcs[i].menu.Length; row++) npcs[i].menu[row] = readTexts(reader, reader.readByte());
        }

        var mobs = new MobTemplate[reader.checkedCount(reader.readByte(), 14)];
        for (int i = 0; i < mobs.Length; i++)
        {
            // The count is a signed byte, so i is at most 126 and the cast to sbyte loses nothing.
            mobs[i] = new MobTemplate
            {
                id = (sbyte)i,
                type = reader.readByte(),
                name = reader.readUTF(),
                hp = reader.readLong(),
                patrolRange = reader.readByte(),
                speed = reader.readByte(),
                projectileKind = reader.readByte(),
            };
        }

        MapTiles.mapNames = mapNames;
        Npc.templates = npcs;
        Mob.templates = mobs;
        GameScreen.mapVersion = version;
    }

    private void readSkillData(DataReader reader)
    {
        sbyte version = reader.readByte();
        // The texts are not kept, but must be read to bring the reader to the number of classes.
        readTexts(reader, reader.readByte());
        var classes = new SkillClassRecord[reader.checkedCount(reader.readByte(), 3)];
        for (int i = 0; i < classes.Length; i++)
        {
            classes[i] = new SkillClassRecord
            {
                id = i,
                name = reader.readUTF(),
                skillTemplates = new SkillTemplate[reader.checkedCount(reader.readByte(), 12)],
            };
            for (int j = 0; j < classes[i].skillTemplates.Length; j++) classes[i].skillTemplates[j] = readSkillTemplate(reader);
        }

        // Skills are registered only now, so a message that breaks off in a later class adds none
        // of them.
        foreach (SkillClassRecord record in classes)
        {
            foreach (SkillTemplate template in record.skillTemplates)
            {
                foreach (Skill skill in template.skills) SkillRegistry.add(skill);
            }
        }
        GameScreen.classes = classes;
        GameScreen.skillVersion = version;
    }

    private static SkillTemplate readSkillTemplate(DataReader reader)
    {
        // Created before its skills, because each of them points back to it.
        var template = new SkillTemplate
        {
            id = reader.readByte(),
            name = reader.readUTF(),
            maxLevel = reader.readByte(),
            manaCostKind = reader.readByte(),
            type = reader.readByte(),
            iconId = reader.readShort(),
            damageText = reader.readUTF(),
        };
        // Lines are narrower on small views: 240 by 320 gives 130, while 240 by 208 or a width of
        // 128 gives 100.
        int wrapWidth = GameView.width == 128 || GameView.height <= 208 ? 100 : 130;
        template.description = GameFont.tahoma7Green.splitToLines(reader.readUTF(), wrapWidth);
        template.skills = new Skill[reader.checkedCount(reader.readByte(), 28)];
        for (int i = 0; i < template.skills.Length; i++)
        {
            template.skills[i] = new Skill
            {
                template = template,
                skillId = reader.readShort(),
                level = reader.readByte(),
                powerRequired = reader.readLong(),
                manaUse = reader.readShort(),
                coolDown = reader.readInt(),
                rangeX = reader.readShort(),
                rangeY = reader.readShort(),
                maxTargets = reader.readByte(),
                effectValue = reader.readShort(),
                extraValue = reader.readShort(),
                moreInfo = reader.readUTF(),
            };
        }
        return template;
    }

    /// <summary>
    /// Takes one part of the item data; true when it was the last and the item data are complete.
    /// When a part before it was broken, the last one asks for all of them again.
    /// </summary>
    private bool storeItemData(DataReader reader)
    {
        sbyte[] record = copyRest(reader);
        // Byte 0 is the version and byte 1 the kind. A record too short for both counts as the
        // last, so its failure isn't swallowed below but reaches receiveData, which can ask again.
        bool isLast = record.Length < 2 || record[1] == moreItems;
        sbyte version;
        try
        {
            int kind = readItemData(reader, out version);
            // An unknown part is neither stored nor counted, and the data stay incomplete until
            // moreItems arrives.
            if (!storedItemKinds.Contains(kind)) return false;
            LocalStore.saveRecord("VLitem" + kind, record);
            itemKindsRead.Add(kind);
        }
        catch (Exception failure) when (!isLast)
        {
            DebugLog.failure("Item data: ", failure);
            return false;
        }
        if (!isLast) return false;

        // If 0, 1 and 2 were read but 100 was not, the set holds 3 of 4 and the data are not
        // whole.
        bool isWhole = itemKindsRead.Count == storedItemKinds.Length;
        // False because askAgain has just set the pending flag anew. If the repeat was used up,
        // the login goes on with the parts that were read, but no version record is written for
        // them.
        if (!isWhole && askAgain(DataKind.Items)) return false;
        GameScreen.itemVersion = version;
        if (isWhole) LocalStore.saveRecord("VLitemVersion", [version]);
        return true;
    }

    /// <summary>Reads one part of the item data and answers which it was.</summary>
    private static int readItemData(DataReader reader, out sbyte version)
    {
        version = reader.readByte();
        int kind = reader.readUnsignedByte();
        switch (kind)
        {
            case itemOptions:
                GameScreen.itemOptionTemplates = readItemOptionTemplates(reader);
                break;
            case firstItems:
                // The new items are read completely before the old ones are cleared, so a broken
                // part leaves the table as it was.
                ItemTemplate[] items = readItemTemplates(reader, 0, reader.readShort());
                ItemTemplates.clear();
                Array.ForEach(items, ItemTemplates.add);
                break;
            case moreItems:
                // Arguments are evaluated from left to right: the first short is the first id, the
                // second the end. 800 and 950 give 150 items with the ids 800 to 949.
                Array.ForEach(readItemTemplates(reader, reader.readShort(), reader.readShort()), ItemTemplates.add);
                break;
            case animatedHeadCount:
                Char.animatedHeads = readAnimatedHeads(reader);
                break;
        }
        // An unknown kind changes no table; the callers decide what it means. storeItemData passes
        // over it, loadStored rejects the record.
        return kind;
    }

    private static ItemOptionTemplate[] readItemOptionTemplates(DataReader reader)
    {
        // The data hold no ids: the place in the list is the id, up to 254 with an unsigned count
        // of 255.
        var options = new ItemOptionTemplate[reader.checkedCount(reader.readUnsignedByte(), 3)];
        for (int i = 0; i < options.Length; i++)
        {
            options[i] = new ItemOptionTemplate { id = i, name = reader.readUTF(), type = reader.readByte() };
        }
        return options;
    }

    /// <summary>
    /// endId is exclusive, and ids follow from the place in the list. The shortest item takes 16
    /// bytes, with both texts empty.
    /// </summary>
    private static ItemTemplate[] readItemTemplates(DataReader reader, int firstId, int endId)
    {
        var items = new ItemTemplate[reader.checkedCount(endId - firstId, 16)];
        for (int i = 0; i < items.Length; i++)
        {
            sbyte type = reader.readByte();
            sbyte race = reader.readByte();
            string name = Util.filterText(reader.readUTF());
            string description = Util.filterText(reader.readUTF());
            sbyte level = reader.readByte();
            int requiredPower = reader.readInt();
            short iconId = reader.readShort();
            short part = reader.readShort();
            bool isStackable = reader.readBoolean();
            items[i] = new ItemTemplate(firstId + i, type, race, name, description, level, requiredPower, iconId, part, isStackable);
        }
        return items;
    }

    /// <summary>Rows of head parts; a head that opens a row shows the whole row in turn.</summary>
    private static int[][] readAnimatedHeads(DataReader reader)
    {
        var heads = new List<int[]>();
        int rows = reader.checkedCount(reader.readShort(), 1);
        for (int i = 0; i < rows; i++)
        {
            short[] row = readShorts(reader, reader.readByte());
            // An empty row has no head to open it and is left out, so the result can be shorter
            // than the count that was sent.
            if (row.Length > 0) heads.Add(Array.ConvertAll(row, part => (int)part));
        }
        return heads.ToArray();
    }

    private static string[] readTexts(DataReader reader, int count)
    {
        string[] texts = new string[reader.checkedCount(count, 2)];
        for (int i = 0; i < texts.Length; i++) texts[i] = reader.readUTF();
        return texts;
    }
}
