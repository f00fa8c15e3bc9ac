using System.Numerics;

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
    /// <summary>For each row the first one that it shows, and that one's share of it.</summary>
    private readonly (int first, int share)[] rows;
    /// <summary>The pixels of one row, and behind them what each gives mixed with its right neighbour.</summary>
    private readonly uint[] pixels;
    /// <summary>For each column its place among these pixels.</summary>
    private readonly int[] columns;
    /// <summary>Each pixel's share in the mix with its right neighbour, or with the one below.</summary>
    private readonly uint[] columnShares;
    private readonly uint[] rowShares;

    public PictureScaler(int sourceWidth, int sourceHeight, int width, int height)
    {
        this.sourceWidth = sourceWidth;
        this.width = width;
        this.height = height;
        rows = divide(sourceHeight, height);
        columns = new int[width];
        columnShares = new uint[sourceWidth];
        rowShares = new uint[sourceWidth];
        pixels = new uint[2 * sourceWidth];
        var parts = divide(sourceWidth, width);
        for (int x = 0; x < width; x++)
        {
            var (first, share) = parts[x];
            bool isBorder = share < wholeShare;
            columns[x] = isBorder ? sourceWidth + first : first;
            if (isBorder) columnShares[first] = (uint)share;
        }
    }

    public bool fits(int width, int height) => width == this.width && height == this.height;

    /// <summary>Writes the enlarged picture. The strides are the pixels from one row to the next.</summary>
    public void scale(ReadOnlySpan<uint> source, int sourceStride, Span<uint> target, int targetStride)
    {
        var row = pixels.AsSpan(0, sourceWidth);
        var borders = pixels.AsSpan(sourceWidth, sourceWidth - 1);
        for (int y = 0; y < height; y++)
        {
            var targetRow = target.Slice(y * targetStride, width);
            if (y > 0 && rows[y] == rows[y - 1])
            {
                target.Slice((y - 1) * targetStride, width).CopyTo(targetRow);
                continue;
            }
            var (first, share) = rows[y];
            var upper = source.Slice(first * sourceStride, sourceWidth);
            if (share == wholeShare)
            {
                upper.CopyTo(row);
            }
            else
            {
                Array.Fill(rowShares, (uint)share);
                mix(upper, source.Slice((first + 1) * sourceStride, sourceWidth), rowShares, row);
            }
            mix(row[..^1], row[1..], columnShares, borders);
            for (int x = 0; x < targetRow.Length; x++) targetRow[x] = pixels[columns[x]];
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

    /// <summary>Mixes two rows pixel by pixel, as many at once as the processor can.</summary>
    private static void mix(ReadOnlySpan<uint> a, ReadOnlySpan<uint> b, ReadOnlySpan<uint> shares, Span<uint> mixed)
    {
        int x = 0;
        for (; x <= mixed.Length - Vector<uint>.Count; x += Vector<uint>.Count)
        {
            mix(new Vector<uint>(a[x..]), new Vector<uint>(b[x..]), new Vector<uint>(shares[x..])).CopyTo(mixed[x..]);
        }
        for (; x < mixed.Length; x++) mixed[x] = mix(new Vector<uint>(a[x]), new Vector<uint>(b[x]), new Vector<uint>(shares[x]))[0];
    }

    private static Vector<uint> mix(Vector<uint> a, Vector<uint> b, Vector<uint> shareA)
    {
        var redBlue = new Vector<uint>(0xFF00FF);
        var green = new Vector<uint>(0xFF00);
        var shareB = new Vector<uint>(wholeShare) - shareA;
        return ((a & redBlue) * shareA + (b & redBlue) * shareB >> 8 & redBlue) | ((a & green) * shareA + (b & green) * shareB >> 8 & green);
    }
}
