using System.Collections.Concurrent;
using System.Drawing;
using SDL;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>
/// Draws through SDL's renderer, which sends neighbouring calls with the same texture to the graphics card as one.
/// Only states that change are passed on, and nothing is blended that has no clear pixel.
/// </summary>
public sealed unsafe class SdlRenderer : Renderer, IDisposable
{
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

    public void setClip(Rectangle clip) => this.clip = clip;

    public void clearClip() => clip = null;

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns) =>
        copy(copyOf(texture).handle, source, box, mirror, quarterTurns);

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color)
    {
        var textureCopy = copyOf(texture);
        uint tint = pack(color);
        if (textureCopy.tint != tint)
        {
            textureCopy.tint = tint;
            SDL_SetTextureColorMod(textureCopy.handle, (byte)(tint >> 16), (byte)(tint >> 8), (byte)tint);
            SDL_SetTextureAlphaMod(textureCopy.handle, (byte)(tint >> 24));
        }
        copy(textureCopy.handle, source, box, mirror, quarterTurns);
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

    private void copy(SDL_Texture* texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns)
    {
        applyClip();
        var from = toFloat(source);
        var to = toFloat(box);
        if (quarterTurns == 0 && !mirror)
        {
            SDL_RenderTexture(handle, texture, &from, &to);
            return;
        }
        // Turned about a corner, not the middle, every pixel stays whole whatever the size.
        var corner = new SDL_FPoint();
        if ((quarterTurns & 1) != 0) (to.w, to.h) = (to.h, to.w);
        if (quarterTurns is 1 or 2) to.x += box.Width;
        if (quarterTurns is 2 or 3) to.y += box.Height;
        var flip = mirror ? SDL_FlipMode.SDL_FLIP_HORIZONTAL : SDL_FlipMode.SDL_FLIP_NONE;
        SDL_RenderTextureRotated(handle, texture, &from, &to, quarterTurns * 90, quarterTurns == 0 ? null : &corner, flip);
    }

    private TextureCopy copyOf(Texture texture)
    {
        if (texture.rendererCopy is not TextureCopy copy || copy.owner != this)
        {
            copy = new TextureCopy(this, createTexture(texture.width, texture.height));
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

    private static void upload(Texture texture, TextureCopy copy)
    {
        const uint opaque = 0xFF000000;
        var changed = texture.changedArea;
        texture.changedArea = default;
        var area = toSdl(changed);
        fixed (uint* pixels = &texture.pixels[changed.Y * texture.width + changed.X])
            SDL_UpdateTexture(copy.handle, &area, (IntPtr)pixels, texture.width * sizeof(uint));
        bool hasClearPixels = texture.pixels.AsSpan().ContainsAnyInRange(0u, opaque - 1);
        SDL_SetTextureBlendMode(copy.handle, hasClearPixels ? SDL_BlendMode.SDL_BLENDMODE_BLEND : SDL_BlendMode.SDL_BLENDMODE_NONE);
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

    /// <summary>SDL's copy of a texture. When the texture is forgotten, the main thread gives the copy back.</summary>
    private sealed class TextureCopy(SdlRenderer owner, SDL_Texture* handle)
    {
        public readonly SdlRenderer owner = owner;
        public readonly SDL_Texture* handle = handle;
        public uint tint = uint.MaxValue;

        ~TextureCopy() => owner.unused.Enqueue((IntPtr)handle);
    }
}
