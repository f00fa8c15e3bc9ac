using System.Buffers.Binary;
using SkiaSharp;

namespace Vorlan.Art;

/// <summary>Monsters and effects: a sheet of equal cells becomes one piece and one frame a cell, with the order of play.</summary>
public static class Animation
{
    /// <summary>"animation NAME cells W H count N play 0*4 1*4": the drawing point of each cell lies where 0,0 lies in the first.</summary>
    public static void make(Drawing drawing, JobLine line, Output output)
    {
        if (line.after("cells") is not [var cellWidth, var cellHeight, ..] || line.after("count") is not [var cells, ..])
            throw new ArtException(line.Place, "animation NAME cells W H count N play ...");
        int w = int.Parse(cellWidth), h = int.Parse(cellHeight), count = int.Parse(cells), columns = drawing.width / w;
        var bytes = new List<byte>();
        var frames = new List<byte>();
        bytes.Add((byte)count);
        append(frames, count);
        for (int index = 0; index < count; index++)
        {
            int x = index % columns * w, y = index / columns * h;
            var cell = new SKRectI(drawing.left + x, drawing.top + y, drawing.left + x + w, drawing.top + y + h);
            var seen = drawing.visible(cell.Left, cell.Top, w, h) ?? new SKRectI(0, 0, 1, 1);
            int sheetX = x + seen.Left, sheetY = y + seen.Top;
            if (sheetX > 255 || sheetY > 255 || seen.Width > 255 || seen.Height > 255)
                throw new ArtException(line.Place, $"cell {index} begins beyond 255");
            bytes.AddRange([(byte)index, (byte)sheetX, (byte)sheetY, (byte)seen.Width, (byte)seen.Height]);
            frames.Add(1);
            append(frames, drawing.left + seen.Left);
            append(frames, drawing.top + seen.Top);
            frames.Add((byte)index);
        }
        bytes.AddRange(frames);
        var order = play(line, count);
        append(bytes, order.Count);
        foreach (int frame in order) append(bytes, frame);
        output.animation(line.word(1), drawing, new SKRectI(drawing.left, drawing.top, drawing.left + drawing.width, drawing.top + drawing.height), bytes.ToArray());
    }

    static List<int> play(JobLine line, int count)
    {
        var order = new List<int>();
        foreach (string word in line.after("play"))
        {
            string[] parts = word.Split('*');
            if (!int.TryParse(parts[0], out int frame) || frame >= count) throw new ArtException(line.Place, $"no frame '{word}'");
            int ticks = parts.Length > 1 ? int.Parse(parts[1]) : 1;
            while (ticks-- > 0) order.Add(frame);
        }
        return order.Count >= 2 ? order : throw new ArtException(line.Place, "the order of play needs two entries or more");
    }

    static void append(List<byte> bytes, int number)
    {
        Span<byte> pair = stackalloc byte[2];
        BinaryPrimitives.WriteInt16BigEndian(pair, (short)number);
        bytes.AddRange(pair);
    }
}
