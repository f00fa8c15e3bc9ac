/*
 * Turns an animation line into the picture of its whole sheet and a binary description of how to
 * play it. make measures the visible part of each cell, then writes the number of cells, five
 * bytes a cell, the frames with their offsets and at last the order of play. numbers reads the
 * lists of frames and of play, append writes the two-byte values, and Output puts picture and
 * bytes under their names in the pack.
 */
using System.Buffers.Binary;
using SkiaSharp;

namespace Vorlan.Art;

/// <summary>Monsters and effects: a sheet of equal cells becomes one piece a cell, frames that show them, and the order of play.</summary>
public static class Animation
{
    /// <summary>
    /// "animation NAME cells W H count N play 0*4 1*4": the drawing point of each cell lies where 0,0 lies in the first.
    /// "frames 0 1*3" names the cell of each frame where they differ.
    /// </summary>
    public static void make(Drawing drawing, JobLine line, Output output)
    {
        if (line.after("cells") is not [var cellWidth, var cellHeight, ..] || line.after("count") is not [var cells, ..])
        {
            throw new ArtException(line.Place, "animation NAME cells W H count N play ...");
        }
        int w = line.parse(cellWidth), h = line.parse(cellHeight), count = line.parse(cells), columns = drawing.width / w;
        var pieces = new List<byte>();
        var places = new SKPointI[count];
        for (int index = 0; index < count; index++)
        {
            // Cells go right and then down: with 4 columns of 40 x 30, cell 5 lies at 40, 30.
            int x = index % columns * w, y = index / columns * h;
            // A cell with nothing visible gets a piece of one pixel at its corner, so that the
            // numbers of the cells still match their pieces.
            var seen = drawing.visible(drawing.left + x, drawing.top + y, w, h) ?? new SKRectI(0, 0, 1, 1);
            int sheetX = x + seen.Left, sheetY = y + seen.Top;
            // These four become single bytes below, where a cast would drop the higher bits.
            if (sheetX > 255 || sheetY > 255 || seen.Width > 255 || seen.Height > 255)
            {
                throw new ArtException(line.Place, $"cell {index} begins beyond 255");
            }
            pieces.AddRange([(byte)index, (byte)sheetX, (byte)sheetY, (byte)seen.Width, (byte)seen.Height]);
            // The cell's own x and y stay out of this, so that all cells share the origin of the
            // first.
            places[index] = new SKPointI(drawing.left + seen.Left, drawing.top + seen.Top);
        }
        var frames = line.has("frames") ? numbers(line, "frames", count) : Enumerable.Range(0, count).ToList();
        // Play counts frames, not cells: "frames 0 1*3" makes four frames, so 3 is the highest
        // number allowed here.
        var order = numbers(line, "play", frames.Count);
        if (order.Count < 2) throw new ArtException(line.Place, "the order of play needs two entries or more");

        var bytes = new List<byte> { (byte)count };
        bytes.AddRange(pieces);
        append(bytes, frames.Count);
        foreach (int cell in frames)
        {
            bytes.Add(1);
            append(bytes, places[cell].X);
            append(bytes, places[cell].Y);
            bytes.Add((byte)cell);
        }
        append(bytes, order.Count);
        foreach (int frame in order) append(bytes, frame);
        // The sheet goes out uncut, as the pieces are measured from its corner.
        output.animation(line.word(1), drawing, new SKRectI(drawing.left, drawing.top, drawing.left + drawing.width, drawing.top + drawing.height), bytes.ToArray());
    }

    /// <summary>Reads "3 4*2" as 3, 4, 4; each below the limit.</summary>
    static List<int> numbers(JobLine line, string option, int limit)
    {
        var result = new List<int>();
        foreach (string word in line.after(option))
        {
            string[] parts = word.Split('*');
            if (!int.TryParse(parts[0], out int number) || number >= limit)
            {
                throw new ArtException(line.Place, $"'{word}' is none of the {limit}");
            }
            for (int times = parts.Length > 1 ? line.parse(parts[1]) : 1; times > 0; times--) result.Add(number);
        }
        return result;
    }

    /// <summary>
    /// Writes two bytes, the high one first. Offsets may be negative, as a viewBox can begin below
    /// 0: -3 becomes FF FD.
    /// </summary>
    static void append(List<byte> bytes, int number)
    {
        Span<byte> pair = stackalloc byte[2];
        BinaryPrimitives.WriteInt16BigEndian(pair, (short)number);
        bytes.AddRange(pair);
    }
}
