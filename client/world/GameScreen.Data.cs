/*
 * Turns records of the local store into static tables, such as the one from which strike takes its
 * animation. Each loader gives readRecord a name and a parser; readRecord fetches the bytes, runs
 * the parser and answers a missing record or an exception with dataVersion -1. The order of the
 * read calls is the record format: one read too many or too few shifts all that follows. Parsers
 * replace their table before they fill it, so after a failure the entries not yet reached are
 * null.
 */
namespace Vorlan;

/// <summary>The game data tables and the stored records that fill them.</summary>
public partial class GameScreen
{
    /// <summary>
    /// The entry with this id goes into slot count - 1 of the skill table, not into slot 1111.
    /// </summary>
    private const int lastEntrySkillId = 1111;
    /// <summary>
    /// Takes the place of a hit effect id below 1.
    /// </summary>
    private const int defaultHitEffect = 80;
    private const int dartSpeedUnit = 256;

    /// <summary>Heads, bodies and legs by part id.</summary>
    public static PartTemplate?[] partTable = [];
    /// <summary>Frames of the small animations; effect n is entry n - 1.</summary>
    public static EffectFrames?[] effectFrameTable = [];
    /// <summary>
    /// Filled in record order; the id is kept inside the entry and isn't its index.
    /// </summary>
    public static DartTemplate?[] dartTable = [];
    /// <summary>Animations by skill id.</summary>
    public static SkillAnimation?[] skillHitTable = [];
    public static ArrowTemplate?[] arrowTable = [];
    public static SkillClassRecord[] classes = [];
    public static ItemOptionTemplate[] itemOptionTemplates = [];
    public static long[] powerLevels = [];

    // A kind of data is current while both versions are equal.

    public static sbyte dataVersion;
    public static sbyte mapVersion;
    public static sbyte skillVersion;
    public static sbyte itemVersion;
    public static sbyte serverDataVersion;
    public static sbyte serverMapVersion;
    public static sbyte serverSkillVersion;
    public static sbyte serverItemVersion;

    // A loader that finds its record missing or damaged keeps what could be read and sets the version to -1,
    // so that the data are asked for again.

    public void loadPartData() => readRecord("VL_part", static reader =>
    {
        partTable = new PartTemplate?[readCount(reader)];
        for (int i = 0; i < partTable.Length; i++)
        {
            var part = new PartTemplate(reader.readByte());
            // The type decides how many images follow, so after an unknown type the start of the
            // next part can't be found. The exception ends the read and is caught in readRecord.
            PartImage?[] images = part.images ?? throw new InvalidDataException($"No part has the type {part.type}");
            for (int k = 0; k < images.Length; k++)
            {
                images[k] = new PartImage { imageId = reader.readShort(), dx = reader.readByte(), dy = reader.readByte() };
            }
            // Stored only when complete: a read that breaks off leaves null here, not a part with
            // missing images.
            partTable[i] = part;
        }
    });

    public void loadEffectData() => readRecord("VL_effect", static reader =>
    {
        effectFrameTable = new EffectFrames?[readCount(reader)];
        for (int i = 0; i < effectFrameTable.Length; i++)
        {
            int id = reader.readShort();
            // A negative count becomes 0. The effect then has no pieces but still takes its entry,
            // so the effects after it keep their places.
            var pieces = new EffectPiece[Math.Max(reader.readByte(), (sbyte)0)];
            for (int k = 0; k < pieces.Length; k++)
            {
                pieces[k] = new EffectPiece { imageId = reader.readShort(), dx = reader.readByte(), dy = reader.readByte() };
            }
            effectFrameTable[i] = new EffectFrames { id = id, pieces = pieces };
        }
    });

    public void loadDartData() => readRecord("VL_dart", static reader =>
    {
        dartTable = new DartTemplate?[readCount(reader)];
        for (int i = 0; i < dartTable.Length; i++)
        {
            // An initializer runs from top to bottom, so moving a line here changes which value
            // lands in which field. A stored speed of 3 becomes 3 * 256 = 768.
            dartTable[i] = new DartTemplate
            {
                id = reader.readShort(),
                stepsPerTick = reader.readShort(),
                speed = reader.readShort() * dartSpeedUnit,
                sparkPercent = reader.readShort(),
                tailImages = readShorts(reader),
                tailGlowImages = readShorts(reader),
                sparkImagesEven = readShorts(reader),
                sparkImagesOdd = readShorts(reader),
                headFrames = readShortRows(reader),
                headGlowFrames = readShortRows(reader),
            };
        }
    });

    /// <summary>Needs the skills themselves: the table reaches at least to their largest id.</summary>
    public void loadSkillData() => readRecord("VL_skill", static reader =>
    {
        int count = readCount(reader);
        // Reaching past the largest skill id lets a skill without an animation find null instead
        // of an index out of range.
        int length = count;
        foreach (short id in SkillRegistry.skills.entries.Keys) length = Math.Max(length, id + 1);
        skillHitTable = new SkillAnimation?[length];
        for (int i = 0; i < count; i++)
        {
            int id = reader.readShort();
            // With a count of 120, the entry with id 1111 lands in slot 119 and carries 119 as its
            // own id too. Kept at 1111, it would need a table of 1112 entries.
            int index = id == lastEntrySkillId ? count - 1 : id;
            int hitEffect = reader.readShort();
            var animation = new SkillAnimation
            {
                id = index,
                hitEffectId = hitEffect < 1 ? defaultHitEffect : hitEffect,
                extraValue = reader.readByte(),
                groundFrames = readSkillFrames(reader),
                airFrames = readSkillFrames(reader),
            };
            // An id beyond both the count and the known skills makes the table grow. A negative id
            // is dropped only now, after its bytes have been read, so that the next entry starts
            // in the right place. When two entries share a slot, the later one stays.
            if (index >= skillHitTable.Length) Array.Resize(ref skillHitTable, index + 1);
            if (index >= 0) skillHitTable[index] = animation;
        }
    });

    public void loadArrowData() => readRecord("VL_arrow", static reader =>
    {
        arrowTable = new ArrowTemplate?[readCount(reader)];
        for (int i = 0; i < arrowTable.Length; i++)
        {
            var arrow = new ArrowTemplate { id = reader.readShort() };
            // The record doesn't give the number of images. The array that ArrowTemplate creates
            // decides it, so its length is part of the format.
            for (int k = 0; k < arrow.imageIds.Length; k++) arrow.imageIds[k] = reader.readShort();
            arrowTable[i] = arrow;
        }
    });

    /// <summary>Loads the tables of the parts and of the small pictures.</summary>
    public void reloadData()
    {
        // A damaged part record doesn't prevent the next step, because readRecord keeps the
        // exception to itself.
        loadPartData();
        SmallImageCache.loadCells();
    }

    /// <summary>
    /// A missing record leaves the former table in place; a damaged one leaves the new table as far
    /// as it was filled. Both cases mark dataVersion, whichever record was asked for.
    /// </summary>
    private static void readRecord(string name, Action<DataReader> read)
    {
        sbyte[]? data = LocalStore.loadRecord(name);
        if (data == null)
        {
            DebugLog.warning($"Record {name} is missing");
            dataVersion = -1;
            return;
        }
        try
        {
            read(new DataReader(data));
        }
        catch (Exception failure)
        {
            DebugLog.failure($"Record {name} can't be read: ", failure);
            dataVersion = -1;
        }
    }

    /// <summary>
    /// A negative length would throw when the array is created, so it counts as an empty table.
    /// </summary>
    private static int readCount(DataReader reader) => Math.Max(reader.readShort(), (short)0);

    private static short[] readShorts(DataReader reader) => Controller.readShorts(reader, readCount(reader));

    private static short[][] readShortRows(DataReader reader)
    {
        short[][] rows = new short[readCount(reader)][];
        // A row begins with its own count, so rows may differ in length or be empty.
        for (int i = 0; i < rows.Length; i++) rows[i] = readShorts(reader);
        return rows;
    }

    private static SkillAnimationFrame[] readSkillFrames(DataReader reader)
    {
        // The count is a signed byte, so 127 frames are the most; zero or less gives an empty
        // array, not null.
        var frames = new SkillAnimationFrame[Math.Max(reader.readByte(), (sbyte)0)];
        for (int i = 0; i < frames.Length; i++)
        {
            // One byte and twelve shorts, read in the order written here; the order of these lines
            // is the layout of a frame.
            frames[i] = new SkillAnimationFrame
            {
                charFrame = reader.readByte(),
                effect1Id = reader.readShort(),
                effect1Dx = reader.readShort(),
                effect1Dy = reader.readShort(),
                effect2Id = reader.readShort(),
                effect2Dx = reader.readShort(),
                effect2Dy = reader.readShort(),
                effect3Id = reader.readShort(),
                effect3Dx = reader.readShort(),
                effect3Dy = reader.readShort(),
                projectileId = reader.readShort(),
                projectileDx = reader.readShort(),
                projectileDy = reader.readShort(),
            };
        }
        return frames;
    }
}
