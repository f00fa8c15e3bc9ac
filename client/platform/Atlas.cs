using System.Drawing;

namespace Vorlan;

/// <summary>Where a picture lies on its page, and where it stands beside the pen. A blank picture has no page.</summary>
public readonly record struct AtlasPicture(Texture? page, Rectangle area, int offsetX, int offsetY);

/// <summary>Keeps many small pictures on a few shared textures. When all pages are full, the oldest one is used again.</summary>
public sealed class Atlas<TKey> where TKey : notnull
{
    public const int pageSize = 512;
    private const int maxPages = 16;

    private readonly Dictionary<TKey, AtlasPicture> pictures = new();
    private readonly List<Texture> pages = new();
    private int nextX;
    private int nextY;
    private int rowHeight;

    public bool tryGet(in TKey key, out AtlasPicture picture) => pictures.TryGetValue(key, out picture);

    /// <summary>Finds room for a picture. The caller fills the area on its page and marks it as changed.</summary>
    public AtlasPicture add(in TKey key, int width, int height, int offsetX, int offsetY)
    {
        var picture = width == 0 ? default : new AtlasPicture(null, place(width, height), offsetX, offsetY);
        if (width > 0) picture = picture with { page = pages[^1] };
        pictures[key] = picture;
        return picture;
    }

    /// <summary>Finds room in rows, with a free pixel between pictures.</summary>
    private Rectangle place(int width, int height)
    {
        if (nextX + width > pageSize)
        {
            nextX = 0;
            nextY += rowHeight + 1;
            rowHeight = 0;
        }
        if (pages.Count == 0 || nextY + height > pageSize)
        {
            beginPage();
            nextX = nextY = rowHeight = 0;
        }
        var area = new Rectangle(nextX, nextY, width, height);
        nextX += width + 1;
        rowHeight = Math.Max(rowHeight, height);
        return area;
    }

    private void beginPage()
    {
        Texture page = pages.Count < maxPages ? new Texture(pageSize, pageSize) : pages[0];
        pages.Remove(page);
        pages.Add(page);
        if (pages.Count < maxPages) return;
        // The page that comes next is given up now, and stays as it is until then: a picture being drawn may need it.
        Texture oldest = pages[0];
        foreach (var (key, picture) in pictures)
        {
            if (picture.page == oldest) pictures.Remove(key);
        }
    }
}
