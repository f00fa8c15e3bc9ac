namespace Vorlan;

/// <summary>
/// Enlarges a finished picture without a graphics card. Only pixels on the border between two of the picture's are
/// mixed, so that it stays sharp at every size.
/// </summary>
public sealed class PictureScaler
{
    private const int wholeShare = 256;

    private readonly int sourceWidth;
    private readonly int width;
    private readonly int height;
    /// <summary>For each column and row the first pixel that it shows, and that pixel's share of it.</summary>
    private readonly (int first, int share)[] columns;
    private readonly (int first, int share)[] rows;
    private readonly uint[] mixedRow;

    public PictureScaler(int sourceWidth, int sourceHeight, int width, int height)
    {
        this.sourceWidth = sourceWidth;
        this.width = width;
        this.height = height;
        columns = divide(sourceWidth, width);
        rows = divide(sourceHeight, height);
        mixedRow = new uint[sourceWidth];
    }

    public bool fits(int width, int height) => width == this.width && height == this.height;

    /// <summary>Writes the enlarged picture. The strides are the pixels from one row to the next.</summary>
    public void scale(ReadOnlySpan<uint> source, int sourceStride, Span<uint> target, int targetStride)
    {
        for (int y = 0; y < height; y++)
        {
            var (first, share) = rows[y];
            var row = source.Slice(first * sourceStride, sourceWidth);
            if (share < wholeShare)
            {
                var next = source.Slice((first + 1) * sourceStride, sourceWidth);
                for (int x = 0; x < mixedRow.Length; x++) mixedRow[x] = mix(row[x], next[x], share);
                row = mixedRow;
            }
            stretch(row, target.Slice(y * targetStride, width));
        }
    }

    private void stretch(ReadOnlySpan<uint> row, Span<uint> target)
    {
        for (int x = 0; x < target.Length; x++)
        {
            var (first, share) = columns[x];
            target[x] = share == wholeShare ? row[first] : mix(row[first], row[first + 1], share);
        }
    }

    private static (int first, int share)[] divide(int sourceSize, int size)
    {
        var parts = new (int, int)[size];
        for (int i = 0; i < size; i++)
        {
            int first = (int)((long)i * sourceSize / size);
            // How much of this pixel lies before the next one of the source begins.
            long border = (long)(first + 1) * size - (long)i * sourceSize;
            parts[i] = (first, (int)Math.Min(border * wholeShare / sourceSize, wholeShare));
        }
        return parts;
    }

    private static uint mix(uint a, uint b, int share)
    {
        uint shareA = (uint)share, shareB = (uint)(wholeShare - share);
        uint redBlue = ((a & 0xFF00FF) * shareA + (b & 0xFF00FF) * shareB) >> 8 & 0xFF00FF;
        uint green = ((a & 0xFF00) * shareA + (b & 0xFF00) * shareB) >> 8 & 0xFF00;
        return redBlue | green;
    }
}
