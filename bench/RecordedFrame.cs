using System.Drawing;
using SDL;
using static SDL.SDL3;

namespace Vorlan.Bench;

/// <summary>
/// Notes what a paint draws, and then hands the same quads to the library with nothing in between and nothing to spare:
/// clips, colours and tints only when they change, and no blending without a clear pixel.
/// </summary>
public sealed unsafe class RecordedFrame : Renderer
{
    private enum Kind
    {
        Clip,
        Picture,
        Letter,
        Box,
        Line,
    }

    private record struct Step(Kind kind, int texture, SDL_FRect from, SDL_FRect to, bool mirror, double angle, SDL_FPoint corner, uint color);

    private static readonly Rectangle everything = new(0, 0, Texture.maxSide, Texture.maxSide);

    private readonly List<Step> steps = new();
    private readonly List<Texture> pictures = new();
    private readonly List<IntPtr> textures = new();

    private readonly Dictionary<int, uint> tints = new();
    private Rectangle clip = everything;
    private Rectangle recordedClip;
    private uint drawColor;

    public int count => steps.Count;

    public void setClip(Rectangle clip) => this.clip = clip;

    public void clearClip() => clip = everything;

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns) =>
        add(Kind.Picture, texture, source, box, mirror, quarterTurns, default);

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color) =>
        add(Kind.Letter, texture, source, box, mirror, quarterTurns, color);

    public void fill(Rectangle box, Color color) => add(new Step { kind = Kind.Box, to = toFloat(box), color = pack(color) });

    public void drawLine(int x1, int y1, int x2, int y2, Color color) =>
        add(new Step { kind = Kind.Line, to = new SDL_FRect { x = x1, y = y1, w = x2, h = y2 }, color = pack(color) });

    public void freeUnused() { }

    private void add(Kind kind, Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color)
    {
        int index = pictures.IndexOf(texture);
        if (index < 0)
        {
            index = pictures.Count;
            pictures.Add(texture);
        }
        var to = toFloat(box);
        if ((quarterTurns & 1) != 0) (to.w, to.h) = (to.h, to.w);
        if (quarterTurns is 1 or 2) to.x += box.Width;
        if (quarterTurns is 2 or 3) to.y += box.Height;
        add(new Step(kind, index, toFloat(source), to, mirror, quarterTurns * 90, default, pack(color)));
    }

    private void add(Step step)
    {
        if (clip != recordedClip) steps.Add(new Step { kind = Kind.Clip, to = toFloat(clip) });
        recordedClip = clip;
        steps.Add(step);
    }

    public void prepare(SDL_Renderer* output)
    {
        foreach (var picture in pictures)
        {
            var texture = SDL_CreateTexture(output, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, picture.width, picture.height);
            fixed (uint* pixels = picture.pixels) SDL_UpdateTexture(texture, null, (IntPtr)pixels, picture.width * sizeof(uint));
            bool isOpaque = Array.TrueForAll(picture.pixels, static pixel => pixel >> 24 == byte.MaxValue);
            SDL_SetTextureBlendMode(texture, isOpaque ? SDL_BlendMode.SDL_BLENDMODE_NONE : SDL_BlendMode.SDL_BLENDMODE_BLEND);
            SDL_SetTextureScaleMode(texture, SDL_ScaleMode.SDL_SCALEMODE_NEAREST);
            textures.Add((IntPtr)texture);
        }
    }

    public void replay(SDL_Renderer* output)
    {
        foreach (var step in steps)
        {
            var (from, to, corner) = (step.from, step.to, step.corner);
            switch (step.kind)
            {
                case Kind.Clip:
                    var clip = new SDL_Rect { x = (int)to.x, y = (int)to.y, w = (int)to.w, h = (int)to.h };
                    SDL_SetRenderClipRect(output, &clip);
                    break;
                case Kind.Box:
                    setColor(output, step.color);
                    SDL_RenderFillRect(output, &to);
                    break;
                case Kind.Line:
                    setColor(output, step.color);
                    SDL_RenderLine(output, to.x, to.y, to.w, to.h);
                    break;
                default:
                    var texture = (SDL_Texture*)textures[step.texture];
                    if (step.kind == Kind.Letter && (!tints.TryGetValue(step.texture, out uint tint) || tint != step.color))
                    {
                        tints[step.texture] = step.color;
                        SDL_SetTextureColorMod(texture, (byte)(step.color >> 16), (byte)(step.color >> 8), (byte)step.color);
                        SDL_SetTextureAlphaMod(texture, (byte)(step.color >> 24));
                    }
                    if (step.angle == 0 && !step.mirror)
                    {
                        SDL_RenderTexture(output, texture, &from, &to);
                    }
                    else
                    {
                        SDL_RenderTextureRotated(output, texture, &from, &to, step.angle, step.angle == 0 ? null : &corner, step.mirror ? SDL_FlipMode.SDL_FLIP_HORIZONTAL : SDL_FlipMode.SDL_FLIP_NONE);
                    }
                    break;
            }
        }
    }

    private void setColor(SDL_Renderer* output, uint color)
    {
        if (color == drawColor) return;
        drawColor = color;
        SDL_SetRenderDrawColor(output, (byte)(color >> 16), (byte)(color >> 8), (byte)color, (byte)(color >> 24));
        SDL_SetRenderDrawBlendMode(output, color >> 24 != byte.MaxValue ? SDL_BlendMode.SDL_BLENDMODE_BLEND : SDL_BlendMode.SDL_BLENDMODE_NONE);
    }

    private static uint pack(Color color) =>
        (uint)Color.toByte(color.a) << 24 | (uint)Color.toByte(color.r) << 16 | (uint)Color.toByte(color.g) << 8 | Color.toByte(color.b);

    private static SDL_FRect toFloat(Rectangle area) => new() { x = area.X, y = area.Y, w = area.Width, h = area.Height };
}
