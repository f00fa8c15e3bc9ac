using System.Collections.Concurrent;
using System.IO.Compression;

namespace Vorlan.Practice;

/// <summary>
/// The pictures that clients ask for. They lie in one pack beside the program; for what is missing there
/// a plain picture of the right size stands in, and its name is logged once.
/// </summary>
public sealed class PictureStore(WorldData world, string packFile, Action<string> log) : IDisposable
{
    private static readonly byte[] empty = [];

    /// <summary>Small images are numbered up to here.</summary>
    public const int IconCount = 11121;

    /// <summary>Pictures of decorations are numbered up to here.</summary>
    public const int BackgroundCount = 218;

    private readonly ZipArchive? pack = File.Exists(packFile) ? ZipFile.OpenRead(packFile) : null;
    private readonly ConcurrentDictionary<string, byte[]> files = new();
    private readonly ConcurrentDictionary<(string, int), byte[]> checks = new();
    private Dictionary<int, (int, int)>? pieceOffsets;
    private Dictionary<string, int>? strips;

    public void Dispose() => pack?.Dispose();

    public byte[] Icon(int id, int zoom)
    {
        var (width, height) = id == WorldData.ClearImage ? (1, 1) : world.IconSizes.GetValueOrDefault(id, (1, 1));
        return Load($"x{zoom}/icon/{id}.png", () => Plain(width, height, zoom, width == 1 ? -1 : ColourOf(id)));
    }

    public byte[] Background(int image, int zoom)
    {
        var decoration = world.Decorations.Find(d => d.Image == image);
        return Load($"x{zoom}/bg/{image}.png", () => Plain(decoration?.Width ?? 1, decoration?.Height ?? 1, zoom, decoration == null ? -1 : ColourOf(image)));
    }

    public byte[] Named(string name, int zoom) => Load($"x{zoom}/name/{name}.png", () => Plain(1, 1, 1, -1));

    /// <summary>Frames that stand below each other in a named picture.</summary>
    public int NamedFrames(string name)
    {
        strips ??= Table("strips.tsv").ToDictionary(cells => cells[0], cells => int.Parse(cells[1]));
        return strips.GetValueOrDefault("name/" + name, 1);
    }

    /// <summary>The frames of a monster and their picture.</summary>
    public (byte[] Data, byte[] Png) Monster(int template, int zoom)
    {
        var monster = world.Monsters.GetValueOrDefault(template);
        return Animated($"mob/{template}", zoom, monster?.Width ?? 24, monster?.Height ?? 24, frames: 12);
    }

    public (byte[] Data, byte[] Png) Effect(int effect, int zoom) => Animated($"effect/{effect}", zoom, 24, 24, frames: 1);

    /// <summary>Where a picture of a figure lies beside the place that its pose gives it.</summary>
    public (int X, int Y) PieceOffset(int image)
    {
        pieceOffsets ??= Table("pieces.tsv").ToDictionary(cells => int.Parse(cells[0]), cells => (int.Parse(cells[1]), int.Parse(cells[2])));
        return pieceOffsets.GetValueOrDefault(image);
    }

    private IEnumerable<string[]> Table(string name) => System.Text.Encoding.UTF8.GetString(Load(name, () => empty))
        .Split('\n').Where(line => line != "" && line[0] != '#').Select(line => line.Split('\t'));

    /// <summary>For each small image its length modulo 127, by which clients know whether their copy is current.</summary>
    public byte[] IconChecks(int zoom) => checks.GetOrAdd(("icon", zoom), _ => Enumerable.Range(0, IconCount)
        .Select(id => world.IconSizes.ContainsKey(id) ? (byte)(Icon(id, zoom).Length % 127) : (byte)0).ToArray());

    public byte[] BackgroundChecks(int zoom) => checks.GetOrAdd(("bg", zoom), _ => Enumerable.Range(0, BackgroundCount)
        .Select(image => world.Decorations.Exists(d => d.Image == image) ? (byte)(Background(image, zoom).Length % 127) : (byte)0).ToArray());

    private (byte[], byte[]) Animated(string name, int zoom, int width, int height, int frames) => (
        Load($"{name}.data", () => PlainFrames(width, height, frames)),
        Load($"x{zoom}/{name}.png", () => Plain(width, height, zoom, ColourOf(name.Length * 31 + name[^1]))));

    /// <summary>One piece, the same in all frames, standing on its middle.</summary>
    private static byte[] PlainFrames(int width, int height, int frames) => new Packet()
        .Byte(1).Byte(0).Byte(0).Byte(0).Byte(width).Byte(height)
        .Short(frames).Each(Enumerable.Range(0, frames), (p, _) => p.Byte(1).Short(-width / 2).Short(-height).Byte(0))
        .Short(2).Short(0).Short(0).Payload.ToArray();

    private byte[] Load(string name, Func<byte[]> standIn) => files.GetOrAdd(name, _ =>
    {
        lock (files)
        {
            if (pack?.GetEntry(name) is { } entry)
            {
                using var stream = entry.Open();
                byte[] bytes = new byte[entry.Length];
                stream.ReadExactly(bytes);
                return bytes;
            }
        }
        log($"no picture {name} yet");
        return standIn();
    });

    private static byte[] Plain(int width, int height, int zoom, int colour) => PlainPicture.Png(width * zoom, height * zoom, colour);

    private static int ColourOf(int id) => 0x606060 + (id * 40503 & 0x7F7F7F);
}
