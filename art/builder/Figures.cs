using System.Text;
using SkiaSharp;

namespace Vorlan.Art;

/// <summary>Cuts heads, bodies and legs out of their cells and works out where the client must draw them.</summary>
public static class Figures
{
    const int Cell = 40;

    /// <summary>Where the client puts a picture from the feet before the piece's own offset: left, and up. One entry a picture.</summary>
    static readonly (int dx, int up)[] headPlaces = [(-13, 34), (-13, 34)];

    static readonly (int dx, int up)[] bodyPlaces =
    [
        (-5, 25), (-9, 16), (-8, 16), (-11, 15), (-7, 17), (-9, 17), (-8, 16), (-11, 25), (-15, 29), (-7, 31),
        (-7, 19), (-10, 19), (-10, 26), (-12, 16), (-8, 18), (-6, 19), (-11, 25),
    ];

    static readonly (int dx, int up)[] legPlaces =
    [
        (-18, 22), (-8, 10), (-10, 11), (-12, 10), (-8, 11), (-12, 11), (-10, 10), (-5, 17), (-5, 14), (-12, 9),
        (-3, 25), (-3, 25), (-8, 21), (-5, 17),
    ];

    /// <summary>"head N": pictures N upright and N + 1 leaning, and N + 2 for lists.</summary>
    public static void head(Drawing drawing, JobLine line, Output output)
    {
        int first = line.number(1);
        cells(drawing, line, output, headPlaces);
        listPicture(drawing, line, output, first + 2);
    }

    public static void body(Drawing drawing, JobLine line, Output output) => cells(drawing, line, output, bodyPlaces);

    public static void leg(Drawing drawing, JobLine line, Output output) => cells(drawing, line, output, legPlaces);

    /// <summary>"person N": somebody who only stands, with the cells head, legs and body, as pictures N, N + 2 and N + 1.</summary>
    public static void person(Drawing drawing, JobLine line, Output output)
    {
        int first = line.number(1);
        piece(drawing, line, output, first, 0, headPlaces[0]);
        if (drawing.width < 3 * Cell) return;
        piece(drawing, line, output, first + 2, 1, legPlaces[1]);
        piece(drawing, line, output, first + 1, 2, bodyPlaces[1]);
    }

    static void cells(Drawing drawing, JobLine line, Output output, (int, int)[] places)
    {
        for (int index = 0; index < places.Length; index++) piece(drawing, line, output, line.number(1) + index, index, places[index]);
    }

    static void piece(Drawing drawing, JobLine line, Output output, int image, int cell, (int dx, int up) place)
    {
        int x = drawing.left + cell * Cell;
        var region = Workshop.cut(drawing, new SKRectI(x, drawing.top, x + Cell, drawing.top + drawing.height), line);
        output.picture($"icon/{image}", drawing, region);
        int left = region.Left - cell * Cell;
        output.file("pieces.tsv", Encoding.UTF8.GetBytes($"{image}\t{left - place.dx}\t{region.Top + place.up}\n"));
    }

    /// <summary>Lists show a head at 24 x 23, a little smaller than on the map, and smaller still when its hair is wide.</summary>
    static void listPicture(Drawing drawing, JobLine line, Output output, int image)
    {
        const int width = 24, height = 23;
        const float usual = .8f;
        var seen = Workshop.cut(drawing, new SKRectI(drawing.left, drawing.top, drawing.left + Cell, drawing.top + drawing.height), line);
        float size = Math.Min(usual, Math.Min(width / (float)seen.Width, height / (float)seen.Height));
        int w = (int)MathF.Ceiling(width / size), h = (int)MathF.Ceiling(height / size);
        int left = seen.MidX - w / 2, top = seen.Bottom - h;
        output.picture($"icon/{image}", drawing, new SKRectI(left, top, left + w, top + h), size);
    }
}
