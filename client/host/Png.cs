/*
 * Converts between PNG files in memory and textures, with SDL doing the coding. Both ways pass
 * through a surface in ARGB8888, so that one uint holds one pixel, as in a texture.
 */
using System.Buffers.Binary;
using SDL;
using static SDL.SDL3;

namespace Vorlan;

/// <summary>Reads and writes PNG pictures.</summary>
public static unsafe class Png
{
    /// <summary>
    /// A PNG starts with 8 bytes of signature, then 4 for the first chunk's length and 4 for its
    /// type, so the width is at 16 and the height 4 bytes later.
    /// </summary>
    private const int widthAt = 16;
    private const int heightAt = 20;
    private const int headerEnd = 24;

    /// <summary>Null when the bytes are damaged, no PNG, or a picture too large to be honest.</summary>
    public static Texture? decode(ReadOnlySpan<byte> file)
    {
        if (file.Length < headerEnd) return null;
        uint width = BinaryPrimitives.ReadUInt32BigEndian(file[widthAt..]);
        uint height = BinaryPrimitives.ReadUInt32BigEndian(file[heightAt..]);
        // The size is checked before decoding, so that a small file can't claim a huge picture and
        // have memory allocated for it.
        if (width is 0 or > Texture.maxSide || height is 0 or > Texture.maxSide || width * height > Texture.maxPixels) return null;
        SDL_Surface* decoded;
        // True makes SDL close the stream, also on failure.
        fixed (byte* bytes = file) decoded = SDL_LoadPNG_IO(SDL_IOFromConstMem((IntPtr)bytes, (nuint)file.Length), true);
        if (decoded == null) return null;
        var surface = SDL_ConvertSurface(decoded, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        SDL_DestroySurface(decoded);
        if (surface == null) return null;
        var texture = new Texture(surface->w, surface->h, copyPixels(surface));
        SDL_DestroySurface(surface);
        return texture;
    }

    public static byte[] encode(Texture texture)
    {
        fixed (uint* pixels = texture.pixels)
        {
            // The surface uses the texture's pixels without copying them, so it must be destroyed
            // while they are still pinned.
            var surface = SDL_CreateSurfaceFrom(texture.width, texture.height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (IntPtr)pixels, texture.width * sizeof(uint));
            var memory = SDL_IOFromDynamicMem();
            try
            {
                // False keeps the stream open, because the file is read back from it.
                if (!SDL_SavePNG_IO(surface, memory, false)) throw new InvalidOperationException("No PNG: " + SDL_GetError());
                byte[] file = new byte[SDL_GetIOSize(memory)];
                SDL_SeekIO(memory, 0, SDL_IOWhence.SDL_IO_SEEK_SET);
                fixed (byte* bytes = file) SDL_ReadIO(memory, (IntPtr)bytes, (nuint)file.Length);
                return file;
            }
            finally
            {
                SDL_CloseIO(memory);
                SDL_DestroySurface(surface);
            }
        }
    }

    /// <summary>The pixels of an ARGB surface without the padding of its rows.</summary>
    internal static uint[] copyPixels(SDL_Surface* surface)
    {
        uint[] pixels = new uint[surface->w * surface->h];
        for (int y = 0; y < surface->h; y++)
        {
            // The pitch counts bytes: with 3 pixels per row and a pitch of 16, row 1 starts at
            // byte 16 and goes to index 3.
            new ReadOnlySpan<uint>((byte*)surface->pixels + y * surface->pitch, surface->w).CopyTo(pixels.AsSpan(y * surface->w));
        }
        return pixels;
    }
}
