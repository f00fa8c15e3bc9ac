using System.Drawing;
using SDL;
using static SDL.SDL3;

namespace Vorlan.Bench;

/// <summary>
/// Notes what a paint asks of the renderer, and then hands the same quads to the library with nothing in between.
/// </summary>
public sealed unsafe class RecordedFrame : Renderer
{
    private enum Kind
    {
        Clip,
        NoClip,
        Picture,
        Letter,
        Box,
        Line,
    }

    private record struct Step(Kind kind, int texture, SDL_FRect from, SDL_FRect to, bool mirror, double angle, SDL_FPoint corner, Color color);

    private readonly List<Step> steps = new();
    private readonly List<Texture> pictures = new();
    private readonly List<IntPtr> textures = new();

    public int count => steps.Count;

    public void setClip(Rectangle clip) => steps.Add(new Step { kind = Kind.Clip, to = toFloat(clip) });

    public void clearClip() => steps.Add(new Step { kind = Kind.NoClip });

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns) =>
        add(Kind.Picture, texture, source, box, mirror, quarterTurns, default);

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color) =>
        add(Kind.Letter, texture, source, box, mirror, quarterTurns, color);

    public void fill(Rectangle box, Color color) => steps.Add(new Step { kind = Kind.Box, to = toFloat(box), color = color });

    public void drawLine(int x1, int y1, int x2, int y2, Color color) =>
        steps.Add(new Step { kind = Kind.Line, to = new SDL_FRect { x = x1, y = y1, w = x2, h = y2 }, color = color });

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
        steps.Add(new Step(kind, index, toFloat(source), to, mirror, quarterTurns * 90, default, color));
    }

    public void prepare(SDL_Renderer* output)
    {
        foreach (var picture in pictures)
        {
            var texture = SDL_CreateTexture(output, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, picture.width, picture.height);
            fixed (uint* pixels = picture.pixels) SDL_UpdateTexture(texture, null, (IntPtr)pixels, picture.width * sizeof(uint));
            SDL_SetTextureBlendMode(texture, SDL_BlendMode.SDL_BLENDMODE_BLEND);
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
                case Kind.NoClip:
                    SDL_SetRenderClipRect(output, null);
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
                    if (step.kind == Kind.Letter)
                    {
                        SDL_SetTextureColorMod(texture, Color.toByte(step.color.r), Color.toByte(step.color.g), Color.toByte(step.color.b));
                        SDL_SetTextureAlphaMod(texture, Color.toByte(step.color.a));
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

    private static void setColor(SDL_Renderer* output, Color color) =>
        SDL_SetRenderDrawColor(output, Color.toByte(color.r), Color.toByte(color.g), Color.toByte(color.b), Color.toByte(color.a));

    private static SDL_FRect toFloat(Rectangle area) => new() { x = area.X, y = area.Y, w = area.Width, h = area.Height };
}
