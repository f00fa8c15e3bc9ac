/*
 * Stands in as the renderer for one paint, keeps the draw calls as a list of steps, and plays them
 * back with SDL's software renderer on a surface of its own. The costly work falls into the
 * recording: cut turns and colours a part, splits it into runs of rows and uploads these as
 * textures, once for each different Part. replay then only walks the steps, and can do so again
 * and again until Dispose.
 */
using System.Drawing;
using SDL;
using static SDL.SDL3;

namespace Vorlan.Bench;

/// <summary>
/// Notes what a paint draws, and then has the library draw the same picture as cheaply as it can: every part stands ready
/// turned, mirrored and coloured, rows of pixels without a clear one are copied, and empty ones left out.
/// </summary>
public sealed unsafe class RecordedFrame : Renderer, IDisposable
{
    /// <summary>A clip, a box, a line from corner to corner, or rows of a part.</summary>
    private readonly record struct Step(Shape shape, SDL_FRect box, uint color, IntPtr texture);

    /// <summary>
    /// Key of the prepared parts: the same region with another turn or colour is cut and uploaded
    /// anew.
    /// </summary>
    private readonly record struct Part(Texture texture, Rectangle source, bool mirror, int quarterTurns, uint color);

    /// <summary>Rows of a part that are drawn alike.</summary>
    private readonly record struct Rows(int first, int count, IntPtr texture);

    private enum Shape
    {
        Clip,
        Box,
        Line,
        Rows,
    }

    /// <summary>A call costs as much as blending so many pixels: smaller parts stay whole.</summary>
    private const int leastCut = 2048;
    private const uint uncoloured = uint.MaxValue;
    /// <summary>
    /// Stands for no clip. recordedClip starts as an empty rectangle, so even this one is written
    /// before the first step, and a replay doesn't inherit the clip with which the last one ended.
    /// </summary>
    private static readonly Rectangle everything = new(0, 0, Texture.maxSide, Texture.maxSide);

    private readonly SDL_Surface* surface = SDL_CreateSurface(Host.windowWidth, Host.windowHeight, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
    private readonly SDL_Renderer* output;
    private readonly List<Step> steps = [];
    private readonly Dictionary<Part, List<Rows>> parts = [];
    private Rectangle clip = everything;
    private Rectangle recordedClip;
    private uint drawColor;

    public RecordedFrame() => output = SDL_CreateSoftwareRenderer(surface);

    /// <summary>How many calls the paint made.</summary>
    public int count { get; private set; }

    public void setClip(Rectangle clip) => this.clip = clip;

    public void clearClip() => clip = everything;

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns) =>
        add(new Part(texture, source, mirror, quarterTurns, uncoloured), box);

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color) =>
        add(new Part(texture, source, mirror, quarterTurns, pack(color)), box);

    public void fill(Rectangle box, Color color) => add(new Step(Shape.Box, toFloat(box), pack(color), 0));

    public void drawLine(int x1, int y1, int x2, int y2, Color color) =>
        add(new Step(Shape.Line, new SDL_FRect { x = x1, y = y1, w = x2, h = y2 }, pack(color), 0));

    /// <summary>
    /// Nothing may go: the steps hold bare pointers to the textures.
    /// </summary>
    public void freeUnused() { }

    private void add(in Step step)
    {
        count++;
        addQuietly(step);
    }

    private void addQuietly(in Step step)
    {
        // A clip is written only once something is drawn under it and it differs from the last one
        // written. It doesn't raise count.
        if (clip != recordedClip) steps.Add(new Step(Shape.Clip, toFloat(clip), 0, 0));
        recordedClip = clip;
        steps.Add(step);
    }

    private void add(in Part part, Rectangle box)
    {
        count++;
        // A wholly clear part gives an empty list, which is kept too: it counts as a call but
        // draws nothing.
        if (!parts.TryGetValue(part, out var found)) parts[part] = found = cut(part);
        foreach (var rows in found)
        {
            // A part of one row may be stretched.
            int height = rows.count == 1 && part.source.Height == 1 ? box.Height : rows.count;
            // Rows 5 to 9 of a part at Y 100 land at Y 105 with height 5. As the box's own height
            // goes unused for taller parts, their box must be as high as the turned part.
            addQuietly(new Step(Shape.Rows, toFloat(box with { Y = box.Y + rows.first, Height = height }), 0, rows.texture));
        }
    }

    private List<Rows> cut(in Part part)
    {
        var source = part.source;
        var texture = new Texture(source.Width, source.Height);
        for (int i = 0; i < texture.pixels.Length; i++)
        {
            uint pixel = part.texture.pixelAt(source.X + i % source.Width, source.Y + i / source.Width);
            // A tint replaces the pixel's colour and multiplies the alphas: 128 under a tint of
            // 127 gives 128 * 127 / 255 = 63.
            texture.pixels[i] = part.color == uncoloured ? pixel : (pixel >> 24) * (part.color >> 24) / 255 << 24 | part.color & 0xFFFFFF;
        }
        // Turned before the cutting, since the runs must be rows of the finished picture.
        texture = texture.turn(part.mirror, part.quarterTurns);

        var found = new List<Rows>();
        // 40 x 40 = 1600 pixels stay one piece; 64 x 64 = 4096 are looked at row by row, and
        // neighbours of the same kind join into one run.
        int step = texture.pixels.Length < leastCut ? texture.height : 1;
        for (int first = 0, end; first < texture.height; first = end)
        {
            var (isFull, isEmpty) = look(texture, first, step);
            end = first + step;
            while (end < texture.height && look(texture, end, step) == (isFull, isEmpty)) end++;
            if (!isEmpty) found.Add(new Rows(first, end - first, copy(texture, first, end - first, isFull)));
        }
        return found;
    }

    private static (bool isFull, bool isEmpty) look(Texture texture, int y, int count)
    {
        var rows = texture.pixels.AsSpan(y * texture.width, count * texture.width);
        // Alpha is the top byte, so plain number ranges suffice: full means no pixel below
        // 0xFF000000, empty none from 0x01000000 up. Mixed rows are neither and get blended.
        return (!rows.ContainsAnyInRange(0u, 0xFEFFFFFF), !rows.ContainsAnyInRange(0x01000000u, uint.MaxValue));
    }

    private IntPtr copy(Texture texture, int first, int count, bool isFull)
    {
        var created = SDL_CreateTexture(output, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, texture.width, count);
        // SDL copies the pixels here, so the array has to stay in place only for this call.
        fixed (uint* pixels = &texture.pixels[first * texture.width]) SDL_UpdateTexture(created, null, (IntPtr)pixels, texture.width * sizeof(uint));
        SDL_SetTextureBlendMode(created, isFull ? SDL_BlendMode.SDL_BLENDMODE_NONE : SDL_BlendMode.SDL_BLENDMODE_BLEND);
        SDL_SetTextureScaleMode(created, SDL_ScaleMode.SDL_SCALEMODE_NEAREST);
        return (IntPtr)created;
    }

    public void replay()
    {
        foreach (var step in steps)
        {
            var box = step.box;
            switch (step.shape)
            {
                case Shape.Clip:
                    var limits = new SDL_Rect { x = (int)box.x, y = (int)box.y, w = (int)box.w, h = (int)box.h };
                    SDL_SetRenderClipRect(output, &limits);
                    break;
                case Shape.Box:
                    setColor(step.color);
                    SDL_RenderFillRect(output, &box);
                    break;
                case Shape.Line:
                    setColor(step.color);
                    // For a line the box holds no size: w and h are the end point.
                    SDL_RenderLine(output, box.x, box.y, box.w, box.h);
                    break;
                case Shape.Rows:
                    SDL_RenderTexture(output, (SDL_Texture*)step.texture, null, &box);
                    break;
            }
        }
        // SDL queues its drawing; without this a timer around replay would miss part of the work.
        SDL_FlushRenderer(output);
    }

    private void setColor(uint color)
    {
        // drawColor outlives a replay, which holds as long as nothing but this method sets the
        // colour of output.
        if (color == drawColor) return;
        drawColor = color;
        SDL_SetRenderDrawColor(output, (byte)(color >> 16), (byte)(color >> 8), (byte)color, (byte)(color >> 24));
        SDL_SetRenderDrawBlendMode(output, color >> 24 != byte.MaxValue ? SDL_BlendMode.SDL_BLENDMODE_BLEND : SDL_BlendMode.SDL_BLENDMODE_NONE);
    }

    public void Dispose()
    {
        // Goes before the surface into which it draws, and takes its textures with it.
        SDL_DestroyRenderer(output);
        SDL_DestroySurface(surface);
    }

    /// <summary>
    /// Alpha, red, green and blue from the top byte down, as in the ARGB textures and as setColor
    /// takes them apart.
    /// </summary>
    private static uint pack(Color color) =>
        (uint)Color.toByte(color.a) << 24 | (uint)Color.toByte(color.r) << 16 | (uint)Color.toByte(color.g) << 8 | Color.toByte(color.b);

    private static SDL_FRect toFloat(Rectangle area) => new() { x = area.X, y = area.Y, w = area.Width, h = area.Height };
}
