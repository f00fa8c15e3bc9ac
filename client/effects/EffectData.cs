namespace Vorlan;

/// <summary>
/// A frame animation: a sheet, the pieces cut from it, frames made of pieces, and the order in which they play.
/// Map effects, monsters, bosses and auras are drawn from it.
/// </summary>
public class EffectData
{
    /// <summary>Templates above this id may hold a run of frames for each state of their wearer.</summary>
    private const int lastPlainId = 200;

    private const int sequenceCount = 16;

    /// <summary>A negative entry m of the play order files the run before it in slot |m + 500|.</summary>
    private const int slotBase = 500;

    private const int kindBytePositions = 1;

    private static readonly short[] firstFrameOnly = [0];

    /// <summary>Id of the effect template; 0 for monsters.</summary>
    public int id;

    /// <summary>Says whether a monster has frame sequences of its own.</summary>
    public int kind;

    /// <summary>Size of the first frame, with the drawing point in it: the hit size of monsters.</summary>
    public int width;

    public int height;
    public Image? image;
    public ImageRegion[]? pieces;

    /// <summary>Null entries are frames that could not be read.</summary>
    public FramePieces?[]? frames;

    /// <summary>Frame numbers in play order.</summary>
    public short[]? sequence;

    /// <summary>Runs of frames by the state of the character that wears the effect.</summary>
    public short[]?[] subSequences = new short[sequenceCount][];

    private readonly ImageRegion?[] piecesById = new ImageRegion?[256];

    public void readData(DataReader reader) => read(reader, false, id > lastPlainId);

    /// <summary>Reads the layout that servers use for large sheets; kind 1 is laid out like the plain one.</summary>
    public void readDataWithKind(DataReader reader, int kind) => read(reader, kind != kindBytePositions, false);

    public void loadFromBytes(sbyte[] bytes) => readData(new DataReader(bytes));

    public void loadFromBytes(sbyte[] bytes, int kind) => readDataWithKind(new DataReader(bytes), kind);

    /// <summary>Loads frames and sheet of a packaged effect; false when the resources don't have it.</summary>
    public bool loadPackagedEffect(int fileId) =>
        loadPackaged("/x" + Graphics.zoom + "/effectdata/" + fileId + "/data", "/effectdata/" + fileId + "/img.png");

    /// <summary>Loads frames and sheet from the resources; false when they aren't there.</summary>
    public bool loadPackaged(string dataPath, string imagePath)
    {
        if (!loadFromResource(dataPath)) return false;
        image = GameView.loadImage(imagePath);
        return true;
    }

    /// <summary>Reads the frames from the resources; false when they aren't there.</summary>
    public bool loadFromResource(string path)
    {
        ResourceReader? resource = ResourceLoader.openResource(path);
        if (resource == null) return false;
        readData(resource.reader);
        resource.close();
        return true;
    }

    /// <summary>Keeps what was read before a failure.</summary>
    private void read(DataReader reader, bool widePositions, bool cutSequence)
    {
        try
        {
            readPieces(reader, widePositions);
            readFrames(reader);
            readSequence(reader, cutSequence);
        }
        catch (Exception e)
        {
            DebugLog.failure("Effect data are not complete: ", e);
        }
    }

    private void readPieces(DataReader reader, bool widePositions)
    {
        int count = reader.checkedCount(reader.readByte(), widePositions ? 7 : 5);
        pieces = new ImageRegion[count];
        Array.Clear(piecesById);
        for (int i = 0; i < count; i++)
        {
            var piece = new ImageRegion { id = reader.readByte() };
            piece.srcX = widePositions ? reader.readShort() : reader.readUnsignedByte();
            piece.srcY = widePositions ? reader.readShort() : reader.readUnsignedByte();
            piece.w = reader.readUnsignedByte();
            piece.h = reader.readUnsignedByte();
            pieces[i] = piece;
            piecesById[(byte)piece.id] ??= piece;
        }
    }

    private void readFrames(DataReader reader)
    {
        int count = reader.checkedCount(reader.readShort(), 1);
        frames = new FramePieces?[count];
        for (int i = 0; i < count; i++)
        {
            int partCount = reader.checkedCount(reader.readByte(), 5);
            var frame = new FramePieces { dx = new short[partCount], dy = new short[partCount], regionIndex = new sbyte[partCount] };
            for (int part = 0; part < partCount; part++)
            {
                frame.dx[part] = reader.readShort();
                frame.dy[part] = reader.readShort();
                frame.regionIndex[part] = reader.readByte();
            }
            if (i == 0 && partCount > 0) measure(frame);
            frames[i] = frame;
        }
    }

    /// <summary>The box around all parts and the drawing point.</summary>
    private void measure(FramePieces frame)
    {
        int left = 0, top = 0, right = 0, bottom = 0;
        for (int part = 0; part < frame.dx.Length; part++)
        {
            ImageRegion piece = pieces![frame.regionIndex[part]];
            left = Math.Min(left, frame.dx[part]);
            top = Math.Min(top, frame.dy[part]);
            right = Math.Max(right, frame.dx[part] + piece.w);
            bottom = Math.Max(bottom, frame.dy[part] + piece.h);
            width = right - left;
            height = bottom - top;
        }
    }

    private void readSequence(DataReader reader, bool cut)
    {
        int count = reader.checkedCount(reader.readShort(), 2);
        short[] order = new short[count];
        for (int i = 0; i < count; i++) order[i] = reader.readShort();
        if (cut) cutIntoRuns(order);
        sequence = order;
    }

    private void cutIntoRuns(short[] order)
    {
        int runStart = 0;
        bool hasFrames = false;
        for (int i = 0; i < order.Length; i++)
        {
            if (order[i] >= 0)
            {
                hasFrames = true;
                continue;
            }
            subSequences[Math.Abs(order[i] + slotBase)] = order[runStart..i];
            runStart = i + 1;
        }
        if (!hasFrames) subSequences[0] = [];
    }

    /// <summary>The piece with this id, or null.</summary>
    public ImageRegion? findPiece(int id) => id is >= sbyte.MinValue and <= sbyte.MaxValue ? piecesById[(byte)id] : null;

    /// <summary>The run for a state of the wearer; the first frame alone where there is none.</summary>
    public short[] getSubSequence(int index)
    {
        if (index >= subSequences.Length) index = 0;
        return (index < subSequences.Length ? subSequences[index] : null) ?? firstFrameOnly;
    }

    /// <summary>
    /// Draws one frame. dir: -1 plain, 0 facing right, 1 mirrored, 2 a mirrored quarter turn. The layers 1 to 3 take off
    /// the ground offset that map objects are drawn with.
    /// </summary>
    public void paint(Graphics g, int frame, int x, int y, int dir, int layer)
    {
        if (frames == null || frame < 0 || frame >= frames.Length || frames[frame] is not { } shown) return;
        if (dir is < -1 or > 2) return;
        if (dir >= 0 && layer is >= 1 and <= 3) y -= GameView.groundOffset;
        int side = dir <= 0 ? 1 : -1;
        (int transform, int anchor) = dir switch
        {
            1 => (Graphics.TRANSFORM_MIRROR, StaticTables.TOP_RIGHT),
            2 => (Graphics.TRANSFORM_FLIP_V_ROT270, StaticTables.CENTER),
            _ => (Graphics.TRANSFORM_NONE, 0),
        };
        for (int part = 0; part < shown.dx.Length; part++)
        {
            if (findPiece(shown.regionIndex[part]) is not { } piece) continue;
            g.drawRegion(image, piece.srcX, piece.srcY, piece.w, piece.h, transform,
                x + side * shown.dx[part], y + shown.dy[part], anchor);
        }
    }
}
