/*
 * Checks the binary writer and reader against each other and against fixed bytes, then the byte
 * block helper and the list and table classes. Input is either written by a DataWriter or spelled
 * out with the bytes helper and read through a DataReader. Much of it concerns the edges: lengths
 * that don't fit, data that ends early, and places outside a list.
 */
namespace Vorlan.Tests.Platform;

public class StreamTests
{
    /// <summary>
    /// The cast wraps, so bytes can be given as 0 to 255: 0xFF becomes -1.
    /// </summary>
    private static sbyte[] bytes(params int[] values) => values.Select(value => (sbyte)value).ToArray();

    [Fact]
    public void Values_come_back_as_they_were_written()
    {
        var writer = new DataWriter();
        writer.writeByte(-2);
        writer.writeByteFromInt(200);
        writer.writeBoolean(true);
        writer.writeShort(-2);
        // Only the low 16 bits are written, so 0x12345 comes back as 0x2345.
        writer.writeShortFromInt(0x12345);
        writer.writeInt(-123456789);
        writer.writeUTF("");
        writer.writeUTF("Việt Nam 🌱");
        // Starts at index 1 and takes two, so only 2 and 3 are written.
        writer.writeRange([1, 2, 3, 4], 1, 2);
        var reader = new DataReader(writer.toByteArray()!);
        // Tuple items are evaluated from left to right, so the reads must stand in the order of
        // the writes.
        Assert.Equal((-2, 200, true, -2, 0x2345, -123456789), (reader.readByte(), reader.readUnsignedByte(), reader.readBoolean(), reader.readShort(), reader.readUnsignedShort(), reader.readInt()));
        Assert.Equal(("", "Việt Nam 🌱"), (reader.readUTF(), reader.readUTF()));
        Assert.Equal((2, 3, 0), (reader.readByte(), reader.readByte(), reader.available()));
    }

    [Fact]
    public void Numbers_are_big_endian()
    {
        var writer = new DataWriter();
        writer.writeInt(0x01020304);
        writer.writeChar('\u1E41');
        // The character keeps only its low byte: 0x1E41 is written as 0, 0x41.
        Assert.Equal(bytes(1, 2, 3, 4, 0, 0x41), writer.toByteArray());
        Assert.Equal(0x0102030405060708, new DataReader(bytes(1, 2, 3, 4, 5, 6, 7, 8)).readLong());
        Assert.Equal(65534, new DataReader(bytes(0xFF, 0xFE)).readUnsignedShort());
        // A byte that isn't zero is not enough to be true.
        Assert.False(new DataReader(bytes(0x80)).readBoolean());
    }

    [Fact]
    public void The_writer_grows_and_only_an_empty_one_gives_nothing()
    {
        var writer = new DataWriter();
        Assert.Null(writer.toByteArray());
        for (int i = 0; i < 2049; i++) writer.writeByteFromInt(i);
        // Byte 2049 is the one that makes it grow: 2048 held, 1 needed and 1024 to spare.
        Assert.Equal(2048 + 1 + 1024, writer.capacity);
        Assert.Equal(0, writer.toByteArray()![2048]);
    }

    [Fact]
    public void A_text_that_could_not_be_read_back_is_refused_whole()
    {
        var writer = new DataWriter();
        writer.writeUTF(new string('a', short.MaxValue));
        int count = writer.count;
        // The limit counts bytes, not letters: 11,000 letters of three bytes make 33,000, more
        // than the 32,767 that a signed short can hold.
        Assert.Throws<ArgumentException>(() => writer.writeUTF(new string('ệ', 11_000)));
        // The refusal must come before anything is written, or a stray length would spoil what
        // follows.
        Assert.Equal(count, writer.count);
    }

    [Fact]
    public void The_end_of_the_data_is_an_error_that_keeps_what_came_before()
    {
        var reader = new DataReader(bytes(1, 2, 3));
        sbyte[] target = new sbyte[5];
        reader.readFully(target);
        // With three bytes for a target of five, readFully neither throws nor moves. The 0 that
        // target keeps in front below shows that it copied nothing either.
        Assert.Equal(0, reader.position);
        // Unlike readFully, read stores the three bytes it finds, from index 1 on, and then
        // throws.
        Assert.Equal(" loi doc sbyte eof ", Assert.Throws<EndOfStreamException>(() => reader.read(target, 1, 4)).Message);
        Assert.Equal(bytes(0, 1, 2, 3, 0), target);
        Assert.Throws<EndOfStreamException>(() => reader.readByte());

        reader.reset();
        Assert.Throws<IndexOutOfRangeException>(() => reader.readInt());
        // The failed readInt has moved the position past the end: 3 bytes less 4 is -1.
        Assert.Equal(-1, reader.available());
        // The length 0x8000 is negative as a signed short.
        Assert.ThrowsAny<Exception>(() => new DataReader(bytes(0x80, 0, 1)).readUTF());
        Assert.Throws<EndOfStreamException>(() => new DataReader(bytes(0, 9, 65)).readUTF());
    }

    [Theory]
    [InlineData(3, 1, true)]
    [InlineData(4, 1, false)]
    [InlineData(1, 4, false)]
    [InlineData(-1, 1, false)]
    [InlineData(int.MaxValue, int.MaxValue, false)]
    public void Counts_from_the_wire_must_fit(int count, int bytesEach, bool fits)
    {
        // Three bytes remain, and count times bytesEach must not exceed them. In 32 bits the
        // product of the last row would wrap to 1 and seem to fit.
        var reader = new DataReader(bytes(1, 2, 3));
        if (fits) Assert.Equal(count, reader.checkedCount(count, bytesEach));
        else Assert.Throws<InvalidDataException>(() => reader.checkedCount(count, bytesEach));
    }

    [Fact]
    public void A_byte_block_is_read_whole_or_not_at_all()
    {
        Assert.Equal(bytes(7, 8), TextUtils.readByteArrayFromReader(new DataReader(bytes(0, 0, 0, 2, 7, 8))));
        // A length of zero gives an empty array, while a length that is negative or too long gives
        // null, not an exception.
        Assert.Equal([], TextUtils.readByteArrayFromReader(new DataReader(bytes(0, 0, 0, 0)))!);
        Assert.Null(TextUtils.readByteArrayFromReader(new DataReader(bytes(0, 0, 0, 3, 7, 8))));
        Assert.Null(TextUtils.readByteArrayFromReader(new DataReader(bytes(0x7F, 0xFF, 0xFF, 0xFF, 1))));
        Assert.Null(TextUtils.readByteArrayFromReader(new DataReader(bytes(0xFF, 0xFF, 0xFF, 0xFF))));
    }

    [Fact]
    public void Lists_and_tables_forgive_wrong_places()
    {
        var list = new ObjectList<string>();
        list.addElement("a");
        list.addElement("b");
        list.addElement("a");
        // An index equal to the size appends. The list is then a, b, a, c, so -1 and 4 lie outside
        // it and the next three calls change nothing.
        list.insertElementAt("c", 3);
        list.removeElementAt(-1);
        list.removeElementAt(4);
        list.setElementAt("x", 4);
        // A new string object shows that elements are compared by value. Only the first "a" goes.
        list.removeElement(new string('a', 1));
        Assert.Equal(["b", "a", "c"], list.items);
        Assert.Null(list.elementAt(-1));
        Assert.Null(list.elementAt(3));
        Assert.ThrowsAny<Exception>(() => list.insertElementAt("x", 9));
        Assert.ThrowsAny<Exception>(() => new ObjectList<string>().firstElement());

        var table = new ObjectTable<string, string?>();
        table.put("key", "old");
        table.put("key", null);
        table.remove("other");
        // The null replaces "old" and still counts as an entry.
        Assert.Equal((1, true, null), (table.size(), table.containsKey("key"), table.get("key")));
    }
}
