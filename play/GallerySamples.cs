/*
 * Sets up the static state that the gallery draws from: the icon cache, the figure table, the
 * emblems, a speaker and the player from Char.myChar(). GalleryScreen calls fill when it is built,
 * and PanelSamples.fill calls it again for each panel page it prepares. A repeated call must
 * therefore start afresh, so arrays are replaced and the emblem list is emptied before it is
 * filled. Icons come from server.pack, figures from the practice world, and the rest is written
 * out here.
 */
using System.IO.Compression;
using Vorlan.Practice;

namespace Vorlan.Play;

/// <summary>A player with things to wear and carry, somebody to talk to, and the pictures that a server would send.</summary>
public static class GallerySamples
{
    public const string playerName = "Lam";
    public const string mapName = "Grandmother Tam's yard";
    /// <summary>
    /// Length of the icon cache, so ids in the pack must stay below 16000; a higher one would be
    /// out of range in loadIcons.
    /// </summary>
    private const int iconCount = 16_000;
    private const int firstItemIcon = 1520;
    private const int head = 64, body = 1, leg = 2, portrait = 3003;

    public static Npc speaker = null!;

    public static void fill()
    {
        loadIcons();
        loadFigures();
        speaker = new Npc(0, 1, 100, 100, 0, 3503) { charId = 1 };
        fillEmblems();
        fillPlayer(Char.myChar());
    }

    /// <summary>The practice server's pack lies beside this program.</summary>
    private static void loadIcons()
    {
        string pack = Path.Combine(AppContext.BaseDirectory, "server.pack");
        SmallImageCache.sheets = null;
        // The slots are then filled with one shared placeholder strip, which stays wherever the
        // pack has no picture, or everywhere when there is no pack.
        SmallImageCache.entries = new FrameStrip?[iconCount];
        // The client would connect to a server to ask for those that are missing.
        Array.Fill(SmallImageCache.entries, new FrameStrip(SmallImageCache.placeholder));
        if (!File.Exists(pack)) return;
        string folder = $"x{Graphics.zoom}/icon/";
        using ZipArchive archive = ZipFile.OpenRead(pack);
        foreach (ZipArchiveEntry entry in archive.Entries)
        {
            if (!entry.FullName.StartsWith(folder, StringComparison.Ordinal)) continue;
            // The file name is the icon id, so a file called 1518 lands in slot 1518; int.Parse
            // throws on a name that is no number.
            int id = int.Parse(Path.GetFileNameWithoutExtension(entry.Name));
            using MemoryStream bytes = new();
            using (Stream stream = entry.Open()) stream.CopyTo(bytes);
            SmallImageCache.entries[id] = new FrameStrip(Image.createFromEncoded(bytes.ToArray()));
        }
    }

    /// <summary>Heads, bodies and legs of the practice world, so that there is somebody to try an emblem on.</summary>
    private static void loadFigures()
    {
        WorldData world = WorldData.Shared;
        PictureStore pictures = new(world, Path.Combine(AppContext.BaseDirectory, "server.pack"), _ => { });
        // Looks are found by id, so the table reaches to the highest id, and ids without a look
        // stay null. Max throws if the world has no looks.
        GameScreen.partTable = new PartTemplate?[world.Looks.Keys.Max() + 1];
        foreach (Look look in world.Looks.Values)
        {
            GameScreen.partTable[look.Id] = new PartTemplate(look.Kind) { images = [.. look.Pictures.Select(piece)] };
        }

        PartImage piece(int image)
        {
            (int x, int y) = pictures.PieceOffset(image);
            return new PartImage { imageId = (short)image, dx = (sbyte)x, dy = (sbyte)y };
        }
    }

    private static void fillEmblems()
    {
        const int count = 8;
        // Wider pictures would cover the names.
        (string name, short picture)[] emblems = [("Bean", 1518), ("Cup", 1536), ("Basket", 1514), ("Onion", 1512)];
        BagRecord.requested.removeAllElements();
        for (int i = 0; i < count; i++)
        {
            (string name, short picture) = emblems[i % emblems.Length];
            // Even ids cost gold and odd ones none, while gems rise by 5: id 0 costs 1000 gold, id
            // 1 only 5 gems, id 2 both 3000 gold and 10 gems. After four the names repeat, so id 4
            // is Bean again.
            BagRecord.requested.addElement(new BagRecord { id = i, name = name, goldPrice = i % 2 == 0 ? 1000 * (i + 1) : 0, gemPrice = 5 * i, frames = [picture] });
        }
    }

    private static void fillPlayer(Char me)
    {
        me.name = playerName;
        me.setParts(head, body, leg, -1);
        (Char.avatarHeadIds, Char.avatarImageIds) = ([head], [portrait]);
        (me.hp, me.maxHp, me.mp, me.maxMp) = (12_480, 12_480, 8_120, 9_600);
        (me.attack, me.armor, me.critical, me.power) = (1_284, 86, 7, 1_284_650);
        (me.gold, me.gems, me.gemsBound) = (12_480_500, 500, 35);
        (me.vitality, me.maxVitality) = (60, 100);
        // An option template sits at the index of its own id, so the option ids given to item()
        // below have to be under 120.
        GameScreen.itemOptionTemplates = Enumerable.Range(0, 120).Select(id => new ItemOptionTemplate { id = id, name = optionName(id) }).ToArray();
        me.bodyItems =
        [
            item(0, 0, "Landing tunic", 1500, 1, (47, 2)),
            item(1, 1, "Boots against water", 1511, 1, (7, 45)),
            null,
            item(3, 3, "A pair of gloves with a name that is longer than the row", 1509, 1, (0, 45), (6, 20_000), (41, 3)),
        ];
        // slotIndex equals the position in the array, also after the gap at 2. PanelSamples takes
        // slots 0 and 1 without a null check, so both must hold an item.
        me.bagItems =
        [
            item(0, 6, "Vitae Bean", 1518, 10, (6, 100), (7, 100)),
            item(1, 0, "Draught coat", 1507, 1, (47, 6), (72, 3), (41, 2), (102, 9), (107, 10)),
            null,
            .. Enumerable.Range(3, 17).Select(i => item(i, 27, "Hearth stone " + i, firstItemIcon + i, i, (50, i))),
        ];
        me.currentTask = new QuestTask(3, 1, "A basket for the Bean seller", "Carry this basket up the hill, but mind the wind: he has a cold.",
            ["Talk to the Bean seller", "Chase kiterays away", null, "Come back"], [1, 10, -1, 1], 3, ["", "", "", ""]);
    }

    private static string optionName(int id) => id switch
    {
        0 => "Attack +#",
        6 => "HP +#",
        7 => "KI +#",
        41 or 72 or 102 or 107 => "",
        47 => "Armour +#",
        _ => "Warmth +#",
    };

    private static Item item(int slot, int type, string name, int icon, int quantity, params (int id, int param)[] options) => new()
    {
        template = new ItemTemplate(icon, type, 3, name, "Keeps the wind out and the soup in.", 0, 300, icon, -1, quantity > 1),
        slotIndex = slot,
        quantity = quantity,
        itemOption = [.. options.Select(option => new ItemOption(option.id, option.param))],
    };
}
