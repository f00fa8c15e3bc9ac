using System.Collections.Concurrent;
using System.Drawing;
using SDL;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>
/// Draws through SDL's renderer, which sends neighbouring calls with the same texture to the graphics card as one.
/// Only states that change are passed on. Without a card, rows of pixels are blended only where some are half clear or
/// only some are clear: full ones are copied, empty ones left out.
/// </summary>
public sealed unsafe class SdlRenderer : Renderer, IDisposable
{
    private const uint noTint = uint.MaxValue;
    private readonly SDL_TextureAccess access;
    private readonly SDL_Surface* ownSurface;
    private readonly ConcurrentQueue<IntPtr> unused = new();
    private SDL_Renderer* handle;
    private Rectangle? clip;
    private Rectangle? appliedClip;
    private uint drawColor;
    private bool isBlending;

    public SdlRenderer(SDL_Renderer* handle)
    {
        if (handle == null) throw new InvalidOperationException("No renderer: " + SDL_GetError());
        this.handle = handle;
        isSoftware = SDL_GetRendererName(handle) == "software";
        // The software renderer packs static textures, which makes drawing their parts many times slower.
        access = isSoftware ? SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING : SDL_TextureAccess.SDL_TEXTUREACCESS_STATIC;
    }

    private SdlRenderer(SDL_Surface* surface) : this(SDL_CreateSoftwareRenderer(surface)) => ownSurface = surface;

    /// <summary>A renderer that draws into memory. It needs no display and no window.</summary>
    public static SdlRenderer offscreen(int width, int height) => new(SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888));

    public bool isSoftware { get; }

    /// <summary>Draws into the texture from now on; without one, into the window.</summary>
    public void drawInto(SDL_Texture* target)
    {
        if (SDL_GetRenderTarget(handle) == target) return;
        SDL_SetRenderTarget(handle, target);
        // Each target has a clip of its own.
        SDL_SetRenderClipRect(handle, null);
        appliedClip = null;
    }

    public void setClip(Rectangle clip) => this.clip = clip;

    public void clearClip() => clip = null;

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns)
    {
        applyClip();
        if (mirror || quarterTurns != 0) texture = turn(texture, ref source, mirror, quarterTurns);
        var copy = copyOf(texture);
        changeTint(copy, noTint);
        var rows = copy.rows.AsSpan(source.Y, source.Height);
        for (int first = 0, count; first < rows.Length; first += count)
        {
            var kind = rows[first];
            count = rows[first..].IndexOfAnyExcept(kind);
            if (count < 0) count = rows.Length - first;
            if (kind == RowKind.Empty) continue;
            // A part that is stretched upright has one row.
            int height = count == rows.Length ? box.Height : count;
            draw(copy, source with { Y = source.Y + first, Height = count }, box with { Y = box.Y + first, Height = height }, isBlended: kind == RowKind.Mixed);
        }
    }

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color)
    {
        applyClip();
        if (mirror || quarterTurns != 0) texture = turn(texture, ref source, mirror, quarterTurns);
        var copy = copyOf(texture);
        changeTint(copy, pack(color));
        draw(copy, source, box, isBlended: true);
    }

    public void fill(Rectangle box, Color color)
    {
        applyClip();
        changeColor(color);
        var area = toFloat(box);
        SDL_RenderFillRect(handle, &area);
    }

    public void drawLine(int x1, int y1, int x2, int y2, Color color)
    {
        applyClip();
        changeColor(color);
        SDL_RenderLine(handle, x1, y1, x2, y2);
    }

    public void freeUnused()
    {
        while (unused.TryDequeue(out nint texture)) SDL_DestroyTexture((SDL_Texture*)texture);
    }

    /// <summary>Fills the whole picture with black, whatever the clip.</summary>
    public void clear()
    {
        clearClip();
        applyClip();
        changeColor(new Color(0, 0, 0));
        SDL_RenderClear(handle);
    }

    /// <summary>Carries out the calls that the library still holds back.</summary>
    public void finish() => SDL_FlushRenderer(handle);

    /// <summary>The picture drawn so far, to be read before it is presented.</summary>
    public Texture readPicture()
    {
        var drawn = SDL_RenderReadPixels(handle, null);
        if (drawn == null) throw new InvalidOperationException("No pixels: " + SDL_GetError());
        var surface = SDL_ConvertSurface(drawn, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        SDL_DestroySurface(drawn);
        var picture = new Texture(surface->w, surface->h, Png.copyPixels(surface));
        SDL_DestroySurface(surface);
        return picture;
    }

    public void Dispose()
    {
        if (handle == null) return;
        SDL_DestroyRenderer(handle);
        handle = null;
        unused.Clear();
        if (ownSurface != null) SDL_DestroySurface(ownSurface);
    }

    private static void changeTint(TextureCopy copy, uint tint)
    {
        if (copy.tint == tint) return;
        copy.tint = tint;
        SDL_SetTextureColorMod(copy.handle, (byte)(tint >> 16), (byte)(tint >> 8), (byte)tint);
        SDL_SetTextureAlphaMod(copy.handle, (byte)(tint >> 24));
    }

    private void draw(TextureCopy copy, Rectangle source, Rectangle box, bool isBlended)
    {
        if (copy.isBlended != isBlended)
        {
            copy.isBlended = isBlended;
            SDL_SetTextureBlendMode(copy.handle, isBlended ? SDL_BlendMode.SDL_BLENDMODE_BLEND : SDL_BlendMode.SDL_BLENDMODE_NONE);
        }
        var from = toFloat(source);
        var to = toFloat(box);
        SDL_RenderTexture(handle, copy.handle, &from, &to);
    }

    /// <summary>
    /// The texture mirrored and turned, and where the part lies on it then. It is kept, since the library would turn the
    /// part anew each time.
    /// </summary>
    private Texture turn(Texture texture, ref Rectangle part, bool mirror, int quarterTurns)
    {
        var turnedCopies = copyOf(texture).turned ??= new Texture[8];
        ref var turned = ref turnedCopies[mirror ? quarterTurns + 4 : quarterTurns];
        turned ??= texture.turn(mirror, quarterTurns);
        part = texture.turn(part, mirror, quarterTurns);
        return turned;
    }

    private TextureCopy copyOf(Texture texture)
    {
        if (texture.rendererCopy is not TextureCopy copy || copy.owner != this)
        {
            copy = new TextureCopy(this, createTexture(texture.width, texture.height), texture.height);
            texture.rendererCopy = copy;
            texture.changedArea = new Rectangle(0, 0, texture.width, texture.height);
        }
        if (!texture.changedArea.IsEmpty) upload(texture, copy);
        return copy;
    }

    private SDL_Texture* createTexture(int width, int height)
    {
        freeUnused();
        var created = SDL_CreateTexture(handle, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, access, width, height);
        if (created == null) throw new InvalidOperationException($"No texture of {width} x {height}: {SDL_GetError()}");
        SDL_SetTextureScaleMode(created, SDL_ScaleMode.SDL_SCALEMODE_NEAREST);
        return created;
    }

    private void upload(Texture texture, TextureCopy copy)
    {
        var changed = texture.changedArea;
        texture.changedArea = default;
        copy.turned = null;
        var area = toSdl(changed);
        fixed (uint* pixels = &texture.pixels[changed.Y * texture.width + changed.X])
            SDL_UpdateTexture(copy.handle, &area, (IntPtr)pixels, texture.width * sizeof(uint));
        for (int y = changed.Top; y < changed.Bottom; y++) copy.rows[y] = kindOf(texture.pixels.AsSpan(y * texture.width, texture.width));
        // For a card every call costs more than what it blends.
        if (!isSoftware) Array.Fill(copy.rows, copy.rows.AsSpan().ContainsAnyExcept(RowKind.Full) ? RowKind.Mixed : RowKind.Full);
    }

    private static RowKind kindOf(ReadOnlySpan<uint> row)
    {
        const uint clearest = 0x00FFFFFF, opaque = 0xFF000000;
        if (!row.ContainsAnyInRange(0u, opaque - 1)) return RowKind.Full;
        return row.ContainsAnyExceptInRange(0u, clearest) ? RowKind.Mixed : RowKind.Empty;
    }

    /// <summary>Most clips end before anything is drawn in them.</summary>
    private void applyClip()
    {
        if (clip == appliedClip) return;
        appliedClip = clip;
        if (clip is { } limits)
        {
            var area = toSdl(limits);
            SDL_SetRenderClipRect(handle, &area);
        }
        else
        {
            SDL_SetRenderClipRect(handle, null);
        }
    }

    private void changeColor(Color color)
    {
        uint packed = pack(color);
        if (packed == drawColor) return;
        drawColor = packed;
        SDL_SetRenderDrawColor(handle, (byte)(packed >> 16), (byte)(packed >> 8), (byte)packed, (byte)(packed >> 24));
        bool isClear = packed >> 24 != byte.MaxValue;
        if (isClear == isBlending) return;
        isBlending = isClear;
        SDL_SetRenderDrawBlendMode(handle, isClear ? SDL_BlendMode.SDL_BLENDMODE_BLEND : SDL_BlendMode.SDL_BLENDMODE_NONE);
    }

    private static uint pack(Color color) =>
        (uint)Color.toByte(color.a) << 24 | (uint)Color.toByte(color.r) << 16 | (uint)Color.toByte(color.g) << 8 | Color.toByte(color.b);

    private static SDL_Rect toSdl(Rectangle area) => new() { x = area.X, y = area.Y, w = area.Width, h = area.Height };

    private static SDL_FRect toFloat(Rectangle area) => new() { x = area.X, y = area.Y, w = area.Width, h = area.Height };

    private enum RowKind : byte
    {
        Mixed,
        Full,
        Empty,
    }

    /// <summary>SDL's copy of a texture. When the texture is forgotten, the main thread gives the copy back.</summary>
    private sealed class TextureCopy(SdlRenderer owner, SDL_Texture* handle, int height)
    {
        public readonly SdlRenderer owner = owner;
        public readonly SDL_Texture* handle = handle;
        public readonly RowKind[] rows = new RowKind[height];
        /// <summary>The texture as it was drawn mirrored or turned, by quarter turns, the mirrored ones behind.</summary>
        public Texture?[]? turned;
        public uint tint = noTint;
        public bool isBlended = true;

        ~TextureCopy() => owner.unused.Enqueue((IntPtr)handle);
    }
}
