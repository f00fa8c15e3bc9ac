/*
 * Builds PNG files in memory, either a plain rectangle with a rim or a number drawn in large dots.
 * Both public methods only supply a function that names the colour of a pixel; the private Png
 * asks it for each pixel, fills the raw rows, compresses them and writes the chunks in the order
 * IHDR, IDAT, IEND. WriteChunk frames each chunk and adds a checksum from crcTable.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Vorlan.Practice;

/// <summary>Makes a PNG of one colour with a darker rim, for pictures that nobody has drawn yet.</summary>
public static class PlainPicture
{
    /// <summary>
    /// Entry n is the CRC-32 of one byte, worked out by eight shifts; n = 128 reaches the low bit
    /// on the last one and gives 0xEDB88320.
    /// </summary>
    private static readonly uint[] crcTable = Enumerable.Range(0, 256).Select(n =>
    {
        uint c = (uint)n;
        for (int bit = 0; bit < 8; bit++) c = (c & 1) != 0 ? 0xEDB88320 ^ (c >> 1) : c >> 1;
        return c;
    }).ToArray();

    /// <summary>The digits 0 to 9, three dots wide and five high, row by row.</summary>
    private static readonly int[] digits = [0x7B6F, 0x2C97, 0x73E7, 0x73CF, 0x5BC9, 0x79CF, 0x79EF, 0x7249, 0x7BEF, 0x7BCF];

    /// <param name="colour">0xRRGGBB; -1 gives a clear picture.</param>
    public static byte[] Png(int width, int height, int colour) => Png(width, height, (x, y) =>
    {
        bool isRim = x == 0 || y == 0 || x == width - 1 || y == height - 1;
        // The shift halves all three channels at once, and the mask drops the bit that each one
        // pushes into its neighbour: 0xFF8040 gives 0x7F4020. The test for 0 keeps -1 whole, so a
        // clear picture has no rim.
        return isRim && colour >= 0 ? (colour >> 1) & 0x7F7F7F : colour;
    });

    /// <summary>A picture of a number, for questions that only eyes can answer.</summary>
    public static byte[] Digits(string number, int zoom)
    {
        const int digitWidth = 4, rows = 5, dot = 3, paper = 0xFFF1D6, ink = 0x5A2438;
        int scale = dot * zoom;
        // One dot of margin surrounds the number; on the right it is the empty fourth column of
        // the last digit. "42" at zoom 2 has a scale of 6 and measures 54 by 42.
        return Png((number.Length * digitWidth + 1) * scale, (rows + 2) * scale, (x, y) =>
        {
            int column = x / scale - 1, row = y / scale - 1;
            bool isInside = column >= 0 && row is >= 0 and < rows && column % digitWidth < digitWidth - 1;
            // Bit 14 is the top left dot and bit 0 the bottom right one. Testing isInside first
            // keeps the margin from indexing number, whose characters must be 0 to 9.
            return isInside && (digits[number[column / digitWidth] - '0'] >> (14 - 3 * row - column % digitWidth) & 1) != 0 ? ink : paper;
        });
    }

    /// <summary>Asks for the colour of each pixel, -1 for none.</summary>
    private static byte[] Png(int width, int height, Func<int, int, int> colourAt)
    {
        const int bytesPerPixel = 4;
        // Each row starts with a filter byte, and the 0 it already holds means unfiltered. Pixels
        // that are skipped below stay 0 in all channels, so they are transparent.
        byte[] rows = new byte[height * (1 + width * bytesPerPixel)];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                if (colourAt(x, y) is >= 0 and var pixel)
                {
                    // Moves the colour up to make room for full alpha, so that big-endian order
                    // gives red, green, blue, alpha: 0x5A2438 becomes 5A 24 38 FF.
                    BinaryPrimitives.WriteInt32BigEndian(rows.AsSpan(y * (1 + width * bytesPerPixel) + 1 + x * bytesPerPixel), pixel << 8 | 0xFF);
                }
            }
        }

        using var png = new MemoryStream();
        png.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A]);
        // The last three bytes stay 0: deflate, the standard filters, no interlacing.
        byte[] header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        header[8] = 8;  // bits a channel
        header[9] = 6;  // colour with alpha
        WriteChunk(png, "IHDR", header);
        using (var packed = new MemoryStream())
        {
            // Must be closed before packed is read, because closing writes the end of the
            // compressed data.
            using (var zlib = new ZLibStream(packed, CompressionLevel.Fastest))
                zlib.Write(rows);
            WriteChunk(png, "IDAT", packed.ToArray());
        }
        WriteChunk(png, "IEND", []);
        return png.ToArray();
    }

    private static void WriteChunk(Stream png, string type, byte[] content)
    {
        // The 12 extra bytes are length, type and checksum, four each. The length counts the
        // content alone, so IEND writes 0 there.
        byte[] chunk = new byte[content.Length + 12];
        BinaryPrimitives.WriteInt32BigEndian(chunk, content.Length);
        for (int i = 0; i < 4; i++) chunk[4 + i] = (byte)type[i];
        content.CopyTo(chunk, 8);
        // The checksum starts with all bits set, covers type and content but not the length, and
        // is inverted when stored.
        uint crc = uint.MaxValue;
        foreach (byte b in chunk.AsSpan(4, content.Length + 4)) crc = crcTable[(crc ^ b) & 0xFF] ^ (crc >> 8);
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(content.Length + 8), ~crc);
        png.Write(chunk);
    }
}
