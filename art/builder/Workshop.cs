using SkiaSharp;

namespace Vorlan.Art;

/// <summary>Makes what the lines below a source ask for.</summary>
public static class Workshop
{
    public static readonly int[] zooms = [2, 3, 4];

    /// <summary>Files that many sources refer to: a change there renders everything anew.</summary>
    public static readonly string[] commonSources = ["figures/figure.svg", "colours.txt"];

    public static List<PackEntry> make(string art, Job job)
    {
        var made = new List<PackEntry>();
        var drawings = new Dictionary<string, Drawing>();
        try
        {
            foreach (var line in job.Lines)
            {
                string colours = line.after("colours") is [var name, ..] ? name : "";
                if (!drawings.TryGetValue(colours, out var drawing))
                {
                    drawings[colours] = drawing = new Drawing(art, job.Source, colours == "" ? null : Colours.read(art, colours, line));
                }
                var output = new Output(job, made);
                switch (line.word(0))
                {
                    case "head": Figures.head(drawing, line, output); break;
                    case "body": Figures.body(drawing, line, output); break;
                    case "leg": Figures.leg(drawing, line, output); break;
                    case "person": Figures.person(drawing, line, output); break;
                    case "animation": Animation.make(drawing, line, output); break;
                    default: picture(drawing, line, output); break;
                }
            }
        }
        finally
        {
            foreach (var drawing in drawings.Values) drawing.Dispose();
        }
        return made;
    }

    /// <summary>"name", "name x y w h", or a series "folder/10-14 x y w h" whose cells go right and then down; "cut" takes the empty border off.</summary>
    static void picture(Drawing drawing, JobLine line, Output output)
    {
        bool whole = line.Words.Length == 1 || !int.TryParse(line.Words[1], out _);
        int x = whole ? drawing.left : line.number(1), y = whole ? drawing.top : line.number(2);
        int w = whole ? drawing.width : line.number(3), h = whole ? drawing.height : line.number(4);
        int right = drawing.left + drawing.width, firstX = x;
        foreach (string name in series(line.word(0)))
        {
            if (x + w > right)
            {
                x = firstX;
                y += h;
            }
            if (x < drawing.left || y < drawing.top || x + w > right || y + h > drawing.top + drawing.height)
            {
                throw new ArtException(line.Place, $"{name} reaches beyond the drawing");
            }
            var region = new SKRectI(x, y, x + w, y + h);
            if (line.has("cut")) region = cut(drawing, region, line);
            output.picture(name, drawing, region);
            if (line.after("strip") is [var frames, ..])
            {
                output.file("strips.tsv", System.Text.Encoding.UTF8.GetBytes($"{name}\t{frames}\n"));
            }
            x += w;
        }
    }

    /// <summary>The visible part of a region, in the drawing's coordinates.</summary>
    public static SKRectI cut(Drawing drawing, SKRectI region, JobLine line)
    {
        var seen = drawing.visible(region.Left, region.Top, region.Width, region.Height) ?? throw new ArtException(line.Place, "the picture is empty");
        seen.Offset(region.Left, region.Top);
        return seen;
    }

    static IEnumerable<string> series(string name)
    {
        int slash = name.LastIndexOf('/') + 1;
        string[] ends = name[slash..].Split('-');
        if (ends.Length != 2 || !int.TryParse(ends[0], out int first) || !int.TryParse(ends[1], out int last)) return [name];
        return Enumerable.Range(first, last - first + 1).Select(number => name[..slash] + number);
    }
}

/// <summary>Collects what a job makes, under the names of its pack.</summary>
public class Output(Job job, List<PackEntry> made)
{
    readonly string root = job.List == "client.txt" ? "res/" : "";

    public void picture(string name, Drawing drawing, SKRectI region, float size = 1)
    {
        // A drawing made smaller still fills whole logical pixels.
        int width = (int)(region.Width * size + .01f), height = (int)(region.Height * size + .01f);
        foreach (int zoom in Workshop.zooms)
        {
            using var bitmap = drawing.render(region.Left, region.Top, width * zoom, height * zoom, zoom * size);
            made.Add(new PackEntry($"{root}x{zoom}/{name}.png", Drawing.png(bitmap), job.Source));
        }
    }

    public void file(string name, byte[] data) => made.Add(new PackEntry(root + name, data, job.Source));

    /// <summary>The client keeps the frame data of an effect beside the picture of each zoom, the server once.</summary>
    public void animation(string name, Drawing drawing, SKRectI region, byte[] data)
    {
        if (root == "")
        {
            picture(name, drawing, region);
            file(name + ".data", data);
            return;
        }
        picture(name + "/img", drawing, region);
        foreach (int zoom in Workshop.zooms) file($"x{zoom}/{name}/data", data);
    }
}
