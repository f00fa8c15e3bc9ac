using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace Vorlan.Art;

/// <summary>One SVG source, ready to be rendered in parts. All sizes are logical pixels in the source's own coordinates.</summary>
public sealed class Drawing : IDisposable
{
    readonly SKSvg svg = new();
    readonly SKPicture picture;

    public readonly int left, top, width, height;

    /// <summary>Colours maps colours of the source to others (a night, another people's cloth); such a source can't refer to other files.</summary>
    public Drawing(string art, string source, IReadOnlyDictionary<string, string>? colours = null)
    {
        string path = Path.Combine(art, source);
        string text = File.ReadAllText(path);
        SKPicture? loaded = colours is null ? svg.Load(path) : svg.FromSvg(recolour(text, colours));
        picture = loaded ?? throw new ArtException($"art/{source}", "can't be read as SVG");
        int[] box = viewBox(text) ?? throw new ArtException($"art/{source}", "needs a viewBox of four whole numbers");
        (left, top, width, height) = (box[0], box[1], box[2], box[3]);
    }

    /// <summary>Renders the region that begins at x, y into so many pixels; what lies outside the source is clear.</summary>
    public SKBitmap render(int x, int y, int pixelWidth, int pixelHeight, float scale)
    {
        var bitmap = new SKBitmap(new SKImageInfo(pixelWidth, pixelHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        canvas.Translate(left - x, top - y);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    public static byte[] png(SKBitmap bitmap)
    {
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>The smallest region of whole logical pixels that holds everything visible, relative to the given one; null when it is empty.</summary>
    public SKRectI? visible(int x, int y, int w, int h)
    {
        const int zoom = 4;
        using var bitmap = render(x, y, w * zoom, h * zoom, zoom);
        var pixels = bitmap.GetPixelSpan();
        int x0 = int.MaxValue, y0 = int.MaxValue, x1 = -1, y1 = -1;
        for (int row = 0; row < bitmap.Height; row++)
        {
            for (int column = 0; column < bitmap.Width; column++)
            {
                if (pixels[row * bitmap.RowBytes + column * 4 + 3] > 12)
                {
                    x0 = Math.Min(x0, column / zoom);
                    x1 = Math.Max(x1, column / zoom);
                    y0 = Math.Min(y0, row / zoom);
                    y1 = Math.Max(y1, row / zoom);
                }
            }
        }
        return x1 < 0 ? null : new SKRectI(x0, y0, x1 + 1, y1 + 1);
    }

    public void Dispose()
    {
        picture.Dispose();
        svg.Dispose();
    }

    static string recolour(string text, IReadOnlyDictionary<string, string> colours)
    {
        var result = new StringBuilder(text.Length);
        for (int index = 0; index < text.Length; index++)
        {
            if (text[index] == '#' && index + 7 <= text.Length && colours.TryGetValue(text.Substring(index, 7).ToLowerInvariant(), out string? other))
            {
                result.Append(other);
                index += 6;
            }
            else
            {
                result.Append(text[index]);
            }
        }
        return result.ToString();
    }

    static int[]? viewBox(string text)
    {
        int start = text.IndexOf("viewBox=\"", StringComparison.Ordinal) + 9;
        if (start < 9) return null;
        string[] parts = text[start..text.IndexOf('"', start)].Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        int[] numbers = new int[4];
        if (parts.Length != 4) return null;
        for (int index = 0; index < 4; index++)
        {
            if (!int.TryParse(parts[index], out numbers[index])) return null;
        }
        return numbers;
    }
}
