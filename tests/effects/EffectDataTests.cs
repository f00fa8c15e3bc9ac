/*
 * Tests how EffectData reads its byte layouts, splits a sequence into runs for each state, turns
 * down damaged bytes and draws a frame. makeData writes pieces, frames and sequence in the order
 * in which the reader takes them, and the tests vary its arguments or cut its result short.
 * EffectTests uses makeData too, so a change to the layout reaches both classes.
 */
namespace Vorlan.Tests.Effects;

public class EffectDataTests
{
    /// <summary>Writes effect data with one row of pieces, 4 x 6 each, and frames of (dx, dy, piece).</summary>
    internal static sbyte[] makeData((int dx, int dy, int piece)[][] frames, int[] sequence, int pieces = 2, bool wide = false)
    {
        var writer = new DataWriter();
        writer.writeByteFromInt(pieces);
        for (int i = 0; i < pieces; i++)
        {
            writer.writeByteFromInt(i);
            // Only the place of a piece grows to a short in the wide layout; its size stays two
            // single bytes. The pieces stand side by side, so piece 1 begins at 4.
            if (wide) writer.writeShortFromInt(i * 4);
            else writer.writeByteFromInt(i * 4);
            if (wide) writer.writeShortFromInt(0);
            else writer.writeByteFromInt(0);
            writer.writeByteFromInt(4);
            writer.writeByteFromInt(6);
        }
        writer.writeShortFromInt(frames.Length);
        foreach (var frame in frames)
        {
            writer.writeByteFromInt(frame.Length);
            foreach ((int dx, int dy, int piece) in frame)
            {
                writer.writeShortFromInt(dx);
                writer.writeShortFromInt(dy);
                writer.writeByteFromInt(piece);
            }
        }
        writer.writeShortFromInt(sequence.Length);
        foreach (int number in sequence) writer.writeShortFromInt(number);
        return writer.toByteArray()!;
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Reads_every_layout(int kind, bool wide)
    {
        var data = new EffectData();
        // The parts reach from -30 to 1 + 4 = 5 across and from -10 to 2 + 6 = 8 down, which makes
        // the expected box 35 x 18. The second frame is empty and must not upset it.
        sbyte[] bytes = makeData([[(-30, -10, 0), (1, 2, 1)], []], [0, 1, 1], wide: wide);
        if (kind == 0) data.loadFromBytes(bytes);
        else data.loadFromBytes(bytes, kind);
        Assert.Equal((4, 6), (data.findPiece(1)!.srcX, data.findPiece(1)!.h));
        Assert.Equal([0, 1, 1], data.sequence!);
        // The box holds the drawing point, also when most parts lie to one side of it.
        Assert.Equal((35, 18), (data.width, data.height));
    }

    /// <summary>
    /// A negative number closes the run before it: -500 gives 3, 4 to state 0 and -498 gives 5, 6,
    /// 7 to state 2. State 1 has no run and gets the single frame 0, state 20 falls back on the run
    /// of state 0, and the effect with id 150 isn't split.
    /// </summary>
    [Theory]
    [InlineData(210, 0, new short[] { 3, 4 })]
    [InlineData(210, 2, new short[] { 5, 6, 7 })]
    [InlineData(210, 1, new short[] { 0 })]
    [InlineData(210, 20, new short[] { 3, 4 })]
    [InlineData(150, 0, new short[] { 0 })]
    public void Worn_effects_have_a_run_for_each_state(int id, int state, short[] run)
    {
        var data = new EffectData { id = id };
        data.loadFromBytes(makeData([[]], [3, 4, -500, 5, 6, 7, -498, 8]));
        Assert.Equal(run, data.getSubSequence(state));
        Assert.Equal(8, data.sequence!.Length);
    }

    /// <summary>
    /// In order: no bytes, a count with nothing behind it, one piece where two are announced, a
    /// frame that names piece 9 of two, a sequence without its last number, and two frame counts
    /// with no frames behind them.
    /// </summary>
    public static TheoryData<sbyte[]> damagedData => new()
    {
        { [] },
        { [-1] },
        { [2, 0, 0, 0, 4, 6] },
        { makeData([[(0, 0, 9)]], [0]) },
        { makeData([[(0, 0, 0)]], [0])[..^2] },
        { [0, -1, -1] },
        { [0, 0x7F, -1] },
    };

    [Theory]
    [MemberData(nameof(damagedData))]
    public void Damaged_data_draws_nothing_and_fails_nobody(sbyte[] bytes)
    {
        using var host = new TestHost();
        var data = new EffectData();
        data.loadFromBytes(bytes);
        // A null sequence marks data that couldn't be read; paint must accept it without throwing.
        Assert.Null(data.sequence);
        host.paint(g => data.paint(g, 0, 10, 10, 0, 0));
    }

    /// <summary>Piece 0 is white, piece 1 doesn't exist; the place is that of the white one, in logical pixels.</summary>
    [Theory]
    [InlineData(0, 0, 110, 100)]
    [InlineData(0, 2, 110, 88)]
    [InlineData(-1, 2, 110, 100)]
    [InlineData(1, 0, 86, 100)]
    public void Draws_frames_plain_and_mirrored(int dir, int layer, int x, int y)
    {
        using var host = new TestHost();
        // The offset counts only for dir 0 on layer 2, where 100 - 12 = 88; with dir -1 the same
        // layer stays at 100.
        GameView.groundOffset = 12;
        var data = new EffectData { image = TestHost.makeImage(8, 6) };
        // The second frame first names piece 5, which makeData doesn't write, and piece 0 must
        // still appear. Its place is 100 + 10 = 110, or mirrored 100 - 10 - 4 = 86.
        data.loadFromBytes(makeData([[(0, 0, 0)], [(10, 0, 5), (10, 0, 0)]], [0]));
        host.paint(g => data.paint(g, 1, 100, 100, dir, layer));
        Assert.Equal(new System.Drawing.Rectangle(x * 2, y * 2, 8, 12), host.drawnArea());
        // There are two frames, so number 2 lies just past the end and must draw nothing.
        host.paint(g => data.paint(g, 2, 100, 100, dir, layer));
        Assert.True(host.drawnArea().IsEmpty);
    }
}
