/*
 * Receives images and frame data, and spreads the costly part over ticks. Handlers read their
 * bytes from the message at once and queue closures over those bytes in pictureWork;
 * updatePictures runs the closures in order of arrival. A closure may queue another one, as
 * storePicture does, so saving waits behind the work already queued. Small tables, such as bag
 * frames and image checks, are applied directly without the queue.
 */
namespace Vorlan;

/// <summary>
/// Pictures and frame data that the client has asked for. They often come by the hundred, so each tick decodes and
/// stores only a few. From zoom 2 on they are kept for the next start.
/// </summary>
public partial class Controller
{
    private const int pictureMillisATick = 4;

    /// <summary>Its frames come in several sequences.</summary>
    private const int effectWithSequences = 78;

    /// <summary>Frame tables of monsters by template id.</summary>
    public static readonly ObjectTable<string, int[][]> mobFrameTables = new();

    /// <summary>
    /// A Queue has no locking of its own, so adding work and running updatePictures must not happen
    /// on two threads at once.
    /// </summary>
    private readonly Queue<Action> pictureWork = new();

    /// <summary>
    /// The time is checked after each job, so at least one runs per tick, however long it takes.
    /// With jobs of 3 ms, the second ends at 6 ms, past the limit of 4, and the rest wait for the
    /// next tick.
    /// </summary>
    private void updatePictures()
    {
        long end = SystemUtils.currentTimeMillis() + pictureMillisATick;
        while (pictureWork.TryDequeue(out Action? work))
        {
            work();
            if (SystemUtils.currentTimeMillis() > end) return;
        }
    }

    private void storePicture(string name, sbyte[] data)
    {
        // The zoom is part of the record name, as in "2Small15", so pictures for different zooms
        // don't overwrite each other.
        string record = Graphics.zoom + name;
        if (Graphics.zoom >= 2) pictureWork.Enqueue(() => LocalStore.saveRecord(record, data));
    }

    private void handleSmallImage(Message msg)
    {
        int id = msg.reader.readInt();
        sbyte[] data = readBlock(msg.reader);
        pictureWork.Enqueue(() => showSmallImage(id, data));
    }

    private void showSmallImage(int id, sbyte[] data)
    {
        // The range is checked when the job runs, not when the message comes, because
        // handleSmallImageChecks may have put in an array of another length meanwhile.
        if (id < 0 || id >= SmallImageCache.entries.Length) return;
        var image = Image.decode(data);
        // Data that can't be decoded still fills the entry, with the placeholder, but is not
        // saved.
        SmallImageCache.entries[id] = new FrameStrip(image ?? SmallImageCache.placeholder);
        if (image != null) storePicture("Small" + id, data);
    }

    private void handleNamedImage(Message msg)
    {
        string name = msg.reader.readUTF();
        sbyte frames = msg.reader.readByte();
        sbyte[] data = readBlock(msg.reader);
        pictureWork.Enqueue(() =>
        {
            var image = Image.decode(data);
            // No placeholder here: a picture that can't be decoded is dropped and nothing is
            // stored under its name.
            if (image == null) return;
            NamedImageStore.putImage(name, image, frames);
            pictureWork.Enqueue(() => NamedImageStore.saveImage(name, frames, data));
        });
    }

    private void handleEffectTemplate(Message msg)
    {
        DataReader reader = msg.reader;
        int id = reader.readShort();
        sbyte[] data = readBlock(reader);
        sbyte format = reader.readByte();
        sbyte[] picture = readBlock(reader);
        // Only this effect has sequences at the end of its message, so they are read for no other
        // id.
        short[][]? sequences = id == effectWithSequences ? readSequences(reader) : null;
        pictureWork.Enqueue(() =>
        {
            foreach (EffectData template in Effect.templates.items)
            {
                // Several templates can share one file id, so the loop goes on after a match.
                if (Effect.fileIdOf(template.id) != id) continue;
                loadFrames(template, data, format);
                template.image = Image.decode(picture);
                // Without sent sequences the template keeps those it has.
                template.subSequences = sequences ?? template.subSequences;
            }
        });
    }

    /// <summary>Format 0 also cuts the sequence of worn effects into one for each state of the wearer.</summary>
    private static void loadFrames(EffectData template, sbyte[] data, sbyte format)
    {
        if (format == 0) template.loadFromBytes(data);
        else template.loadFromBytes(data, format);
    }

    private static short[][] readSequences(DataReader reader)
    {
        short[][] sequences = new short[reader.checkedCount(reader.readByte(), 1)][];
        for (int i = 0; i < sequences.Length; i++) sequences[i] = readShorts(reader, reader.readUnsignedByte());
        return sequences;
    }

    /// <summary>
    /// Works in two halves: frames and picture wait in the queue, while kind and frame table, which
    /// stand behind them in the message, are applied at once. The template can therefore have its
    /// new kind some ticks before its new picture.
    /// </summary>
    private void handleMobTemplate(Message msg)
    {
        DataReader reader = msg.reader;
        int id = reader.readByte();
        sbyte format = reader.readByte();
        sbyte[] data = readBlock(reader);
        sbyte[] picture = readBlock(reader);
        pictureWork.Enqueue(() =>
        {
            // Looked up again when the job runs, since the frame data may have gone while it
            // waited.
            if (findMobData(id) is not { } template) return;
            loadFrames(template, data, format);
            template.image = Image.decode(picture);
            resizeMobs(id, template);
        });

        sbyte kind = reader.readByte();
        int[][]? frameTable = kind is 1 or 2 ? readFrameTable(reader) : null;
        if (findMobData(id) is not { } template) return;
        template.kind = kind;
        if (frameTable != null) mobFrameTables.put(id.ToString(), frameTable);
    }

    /// <summary>Without frame data the monster has left the map; it asks again when it is back.</summary>
    private static EffectData? findMobData(int id) => id >= 0 && id < Mob.templates.Length ? Mob.templates[id].data : null;

    /// <summary>
    /// Monsters hold their own copy of width and height, so those present have to be updated once
    /// the template's frames are loaded.
    /// </summary>
    private static void resizeMobs(int templateId, EffectData template)
    {
        foreach (Mob mob in GameScreen.mobs.items)
        {
            if (mob.templateId != templateId) continue;
            mob.w = template.width;
            mob.h = template.height;
        }
    }

    private static int[][] readFrameTable(DataReader reader)
    {
        int[][] table = new int[reader.checkedCount(reader.readByte(), 1)][];
        // Each row is a length byte and then that many signed bytes, widened to int: the bytes 3,
        // 0, 1, 2 become the row 0, 1, 2.
        for (int i = 0; i < table.Length; i++) table[i] = Array.ConvertAll(readBytes(reader, reader.readByte()), frame => (int)frame);
        return table;
    }

    /// <summary>
    /// A template's id is its position in the message, so the order of the rows matters. The old
    /// templates are removed only after all new ones have been read.
    /// </summary>
    private void handleBackgroundTemplates(Message msg)
    {
        DataReader reader = msg.reader;
        var templates = new BackgroundItem[reader.checkedCount(reader.readShort(), 8)];
        for (int i = 0; i < templates.Length; i++)
        {
            templates[i] = new BackgroundItem
            {
                id = i,
                imageId = reader.readShort(),
                layer = reader.readByte(),
                offsetX = reader.readShort(),
                offsetY = reader.readShort(),
            };
            // Each template ends with a count and two bytes for each unit of it. They are not used
            // but must be passed over, 6 bytes for a count of 3, or the next template would start
            // in the wrong place.
            readBytes(reader, 2 * reader.readByte());
        }

        MapTiles.backgroundTemplates.removeAllElements();
        Array.ForEach(templates, MapTiles.backgroundTemplates.addElement);
    }

    private void handleBackgroundImage(Message msg)
    {
        short id = msg.reader.readShort();
        sbyte[] data = readBlock(msg.reader);
        pictureWork.Enqueue(() =>
        {
            var image = Image.decode(data);
            // The placeholder is kept under the id when decoding fails; blending and saving are
            // for real pictures only.
            BackgroundItem.keepImage(id.ToString(), image ?? BackgroundItem.makePlaceholder());
            if (image == null) return;
            ImageTransform.buildBlendedImages(id, image);
            storePicture("bgItem" + id, data);
        });
    }

    private void handleBagFrames(Message msg)
    {
        int id = msg.reader.readShort();
        short[] frames = readShorts(msg.reader, readCount(msg.reader, 2));
        if (frames.Length > 0) BagRecord.byKey.put(id.ToString(), new BagRecord { id = id, frames = frames });
    }

    /// <summary>
    /// Changes only an icon that is already known, and an empty list leaves its frames alone.
    /// </summary>
    private void handleClanIconFrames(Message msg)
    {
        int id = msg.reader.readUnsignedByte();
        short[] frames = readShorts(msg.reader, readCount(msg.reader, 2));
        var icon = BagRecord.findById(id);
        if (icon != null && frames.Length > 0) icon.frames = frames;
    }

    private void handleSmallImageChecks(Message msg)
    {
        sbyte[] checks = readBytes(msg.reader, msg.reader.readShort());
        SmallImageCache.checkBytes = checks;
        // A fresh array drops all small images loaded so far and sets the range of ids that
        // showSmallImage accepts: 0 to checks.Length - 1.
        SmallImageCache.entries = new FrameStrip?[checks.Length];
    }

    private void handleBackgroundImageChecks(Message msg)
        => BackgroundItem.imageVersions = readBytes(msg.reader, msg.reader.readShort());
}
