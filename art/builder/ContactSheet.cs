/*
 * Lays out the finished PNG entries of both packs for the eye, one page for each zoom and source
 * folder. writeAll groups the entries and hands each group to write, which first finds a place for
 * all pictures, as the height of the page depends on it, and then draws them with their names. The
 * face for the names is opened once and shared by the pages.
 */
using SkiaSharp;

namespace Vorlan.Art;

/// <summary>Puts all pictures of a source folder on one page a zoom, to be looked at with the checklist of STYLE.md.</summary>
public static class ContactSheet
{
    const int PageWidth = 1400, Gap = 12, LabelHeight = 14;
    static readonly SKColor ground = new(0xffa9d5c3);

    public static void writeAll(string art, string folder, List<PackEntry> entries)
    {
        Directory.CreateDirectory(folder);
        using var face = labelFace(art);
        foreach (int zoom in Workshop.zooms)
        {
            // The zoom is found by the folder in the entry's name, such as x2/, which Output puts
            // there.
            foreach (var group in entries.Where(entry => entry.Name.EndsWith(".png") && entry.Name.Contains($"x{zoom}/")).GroupBy(entry => Path.GetDirectoryName(entry.Source)!))
            {
                write(Path.Combine(folder, $"{group.Key}-x{zoom}.png"), group.ToList(), face);
            }
        }
    }

    static void write(string file, List<PackEntry> entries, SKTypeface? face)
    {
        var pictures = entries.Select(entry => (entry.Name, bitmap: SKBitmap.Decode(entry.Data))).ToList();
        var places = new List<SKPointI>();
        int x = Gap, y = Gap, row = 0;
        foreach (var (_, bitmap) in pictures)
        {
            // A narrow picture still takes 70 pixels, to leave room for its name.
            int width = Math.Max(bitmap.Width, 70);
            // A picture 200 wide at x = 1250 would end at 1450, so it starts a new row below the
            // tallest of this one. The first of a row stays however wide it is, as a new row would
            // give it no more room.
            if (x + width > PageWidth && x > Gap) (x, y, row) = (Gap, y + row + LabelHeight + Gap, 0);
            places.Add(new SKPointI(x, y));
            x += width + Gap;
            row = Math.Max(row, bitmap.Height);
        }
        // A picture wider than the page widens it: 1500 pixels make 1524. A group is never empty,
        // so Max has something to compare.
        int pageWidth = Math.Max(PageWidth, pictures.Max(picture => picture.bitmap.Width) + 2 * Gap);
        using var surface = SKSurface.Create(new SKImageInfo(pageWidth, y + row + LabelHeight + Gap));
        using var ink = new SKPaint { Color = new SKColor(0xff2e1f33), IsAntialias = true };
        using var font = face is null ? null : new SKFont(face, 10);
        surface.Canvas.Clear(ground);
        for (int index = 0; index < pictures.Count; index++)
        {
            var (name, bitmap) = pictures[index];
            surface.Canvas.DrawBitmap(bitmap, places[index].X, places[index].Y, SKSamplingOptions.Default);
            if (font is not null)
            {
                // The text's baseline lies 10 below the picture, within the LabelHeight that the
                // layout has kept free.
                surface.Canvas.DrawText(Path.GetFileNameWithoutExtension(name), places[index].X, places[index].Y + bitmap.Height + 10, SKTextAlign.Left, font, ink);
            }
            bitmap.Dispose();
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }

    /// <summary>The client's own face; pages go without names when it isn't there.</summary>
    static SKTypeface? labelFace(string art)
    {
        string client = Path.Combine(art, "..", "client");
        string? file = Directory.Exists(client) ? Directory.EnumerateFiles(client, "*.ttf", SearchOption.AllDirectories).FirstOrDefault() : null;
        return file is null ? null : SKTypeface.FromFile(file);
    }
}
