using System.Drawing;
using System.Runtime.InteropServices;

namespace Vorlan;

/// <summary>
/// Keeps the calls of a picture until it is whole, and then draws only the rows of pixels whose calls differ from those of
/// the picture before. While somebody stands still, few pictures have any. A card gets each picture that differs whole.
/// </summary>
public sealed class PictureMemory : Renderer
{
    private enum Shape : byte
    {
        Picture,
        Tinted,
        Box,
        Line,
    }

    /// <summary>A line has its ends in place of a source.</summary>
    private readonly record struct Call(Shape shape, Rectangle clip, Rectangle box, Color color, Texture? texture, Rectangle source, bool mirror, int quarterTurns);

    private readonly SdlRenderer output;
    private readonly Rectangle everything;
    private readonly bool[] changedRows;
    private Rectangle clip;
    private List<Call> calls = [];
    private List<Call> drawnCalls = [];
    private bool isForgotten = true;

    public PictureMemory(SdlRenderer output, int width, int height)
    {
        this.output = output;
        everything = new Rectangle(0, 0, width, height);
        changedRows = new bool[height];
        begin();
    }

    public void setClip(Rectangle clip) => this.clip = Rectangle.Intersect(clip, everything);

    public void clearClip() => clip = everything;

    public void draw(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns) =>
        add(new Call(Shape.Picture, clip, box, default, texture, source, mirror, quarterTurns));

    public void drawTinted(Texture texture, Rectangle source, Rectangle box, bool mirror, int quarterTurns, Color color) =>
        add(new Call(Shape.Tinted, clip, box, color, texture, source, mirror, quarterTurns));

    public void fill(Rectangle box, Color color)
    {
        // Nobody sees what lies below.
        if (color.a >= 1 && Rectangle.Intersect(clip, box) == everything) calls.Clear();
        add(new Call(Shape.Box, clip, box, color, null, box, false, 0));
    }

    public void drawLine(int x1, int y1, int x2, int y2, Color color)
    {
        var box = Rectangle.FromLTRB(Math.Min(x1, x2), Math.Min(y1, y2), Math.Max(x1, x2) + 1, Math.Max(y1, y2) + 1);
        add(new Call(Shape.Line, clip, box, color, null, new Rectangle(x1, y1, x2, y2), false, 0));
    }

    public void freeUnused() => output.freeUnused();

    /// <summary>Has the next picture drawn whole, because the one before is lost.</summary>
    public void forget() => isForgotten = true;

    /// <summary>Draws what is new in the picture, and begins the next. False when nothing is.</summary>
    public bool finish()
    {
        if (!isForgotten) findChangedRows();
        bool isChanged = isForgotten || changedRows.AsSpan().Contains(true);
        if (isForgotten || (isChanged && !output.isSoftware)) Array.Fill(changedRows, true);
        isForgotten = false;
        if (isChanged) drawChangedRows();
        Array.Clear(changedRows);
        (calls, drawnCalls) = (drawnCalls, calls);
        begin();
        return isChanged;
    }

    private void begin()
    {
        clearClip();
        fill(everything, new Color(0, 0, 0));
    }

    private void add(in Call call)
    {
        if (call.clip.IntersectsWith(call.box)) calls.Add(call);
    }

    private void findChangedRows()
    {
        var now = CollectionsMarshal.AsSpan(calls);
        var before = CollectionsMarshal.AsSpan(drawnCalls);
        // A call more or less shifts all behind it, which are compared from the end.
        while (now.Length != before.Length && now.Length > 0 && before.Length > 0 && isSame(now[^1], before[^1]))
        {
            now = now[..^1];
            before = before[..^1];
        }
        for (int i = 0; i < Math.Max(now.Length, before.Length); i++)
        {
            if (i < now.Length && i < before.Length && isSame(now[i], before[i])) continue;
            if (i < now.Length) markRows(now[i]);
            if (i < before.Length) markRows(before[i]);
        }
    }

    private static bool isSame(in Call now, in Call before) =>
        now == before && now.texture?.changedArea.IntersectsWith(now.source) != true;

    private void markRows(in Call call)
    {
        var seen = Rectangle.Intersect(call.clip, call.box);
        changedRows.AsSpan(seen.Y, seen.Height).Fill(true);
    }

    private void drawChangedRows()
    {
        // The library draws a line otherwise when it is cut.
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(calls))
        {
            if (call.shape == Shape.Line) markRows(call);
        }
        for (int first = 0, end; first < changedRows.Length; first = end)
        {
            end = first + 1;
            while (end < changedRows.Length && changedRows[end] == changedRows[first]) end++;
            if (changedRows[first]) drawRows(everything with { Y = first, Height = end - first });
        }
        output.finish();
    }

    private void drawRows(Rectangle rows)
    {
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(calls))
        {
            var limits = Rectangle.Intersect(call.clip, rows);
            if (!limits.IntersectsWith(call.box)) continue;
            output.setClip(limits);
            switch (call.shape)
            {
                case Shape.Picture:
                    output.draw(call.texture!, call.source, call.box, call.mirror, call.quarterTurns);
                    break;
                case Shape.Tinted:
                    output.drawTinted(call.texture!, call.source, call.box, call.mirror, call.quarterTurns, call.color);
                    break;
                case Shape.Box:
                    output.fill(call.box, call.color);
                    break;
                case Shape.Line:
                    output.drawLine(call.source.X, call.source.Y, call.source.Width, call.source.Height, call.color);
                    break;
            }
        }
    }
}
