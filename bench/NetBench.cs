/*
 * Joins a real GameSession to a bare server socket in the same process and takes three
 * measurements over that one connection. The constructor connects and answers the client's
 * opening, so that afterwards the socket can send ready-made messages. The loops that receive call
 * session.update until Char.myChar().vitality shows a value that the sender puts last; as the
 * stream keeps its order, everything before it has then been read.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Vorlan.Bench;

/// <summary>
/// The main connection over the loopback: what a small message costs, how a large download spreads over the frames,
/// and how soon a request is on the wire.
/// </summary>
public sealed class NetBench : IDisposable
{
    private const int smallMessages = 5_000;
    private const int rounds = 40;
    private const int fileBytes = 250_000;
    private const int files = 80;
    private const int frameMs = 16;
    private const int tickMs = 33;
    private const int requests = 500;

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly GameSession session = new();
    private readonly Socket server;

    public static void run(Table table)
    {
        using var bench = new NetBench();
        table.add("small message: bytes beyond the message itself", bench.measureSmallMessages(), 1);
        (double longest, double total) = bench.measureDownload();
        table.add($"download of 20 MB in {total:F0} ms: ms in its longest frame", longest, frameMs);
        (double median, double slowest) = bench.measureRequests();
        table.add($"request, 99 of 100 within {slowest:F2} ms: median ms to the server", median, tickMs);
    }

    private NetBench()
    {
        DebugLog.output = (_, _) => { };
        LocalStore.folder = Directory.CreateTempSubdirectory("vorlan-bench").FullName;
        Main.mainThreadName = "Main";
        listener.Start();
        session.setHandler(Controller.getInstance());
        session.connect("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port);
        server = listener.AcceptSocket();
        server.NoDelay = true;
        // Takes the opening bytes off the stream; measureRequests would otherwise read them as its
        // first request.
        server.Receive(new byte[3]);
        // The key is one byte of value 0, so that this side needs no cipher.
        server.Send([0xE5, 0, 9, 1, 0, 0, 0, 0, 0, 0, 0, 0]);
    }

    public void Dispose()
    {
        session.close();
        server.Dispose();
        listener.Stop();
        Directory.Delete(LocalStore.folder, recursive: true);
    }

    /// <summary>Bytes that reading and handling a message allocates, less those of the message.</summary>
    private double measureSmallMessages()
    {
        // 0xBC is -68 as a signed byte, the command of the Message below; 0, 2 is the length and
        // 0, 50 the content, which sets vitality.
        byte[] vitality = [0xBC, 0, 2, 0, 50];
        byte[] all = Enumerable.Repeat(vitality, smallMessages).SelectMany(bytes => bytes).ToArray();
        for (int round = 0; round < rounds; round++) receive(all);  // warms up

        var messages = new Message[1000];
        long before = GC.GetTotalAllocatedBytes(precise: true);
        for (int i = 0; i < messages.Length; i++) messages[i] = new Message(-68, new sbyte[2]);
        double ownSize = (double)(GC.GetTotalAllocatedBytes(precise: true) - before) / messages.Length;

        before = GC.GetTotalAllocatedBytes(precise: true);
        for (int round = 0; round < rounds; round++) receive(all);
        // All threads count, so the thread that receive starts is in it too, spread over 40 *
        // 5,000 = 200,000 messages: 1,000 extra bytes a round add only 0.2.
        return (double)(GC.GetTotalAllocatedBytes(precise: true) - before) / (rounds * smallMessages) - ownSize;
    }

    private void receive(byte[] bytes)
    {
        var me = Char.myChar();
        // The round before left 99 here, with which the loop below would end at once.
        me.vitality = 0;
        // Send can block once the socket buffers are full, so it has a thread of its own while
        // this one keeps emptying them through update.
        var sending = new Thread(() =>
        {
            server.Send(bytes);
            server.Send([0xBC, 0, 2, 0, 99]);
        });
        sending.Start();
        while (me.vitality != 99) session.update();
        sending.Join();
    }

    private (double longestFrame, double total) measureDownload()
    {
        byte[] file = makeFileMessage();
        new Thread(() =>
        {
            for (int i = 0; i < files; i++) server.Send(file);
            server.Send([0xBC, 0, 2, 0, 1]);
        }).Start();
        double longest = 0;
        long start = Stopwatch.GetTimestamp();
        // Relies on vitality not being 1 yet; the last receive left it at 99.
        while (Char.myChar().vitality != 1)
        {
            var frame = new OwnTime();
            session.update();
            double spent = frame.elapsedMs;
            longest = Math.Max(longest, spent);
            // A frame that took 3.7 ms sleeps 13, one of 16 or more not at all.
            Thread.Sleep(Math.Max(frameMs - (int)spent, 0));
        }
        return (longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    /// <summary>One file of the resource download, as the server sends it.</summary>
    private static byte[] makeFileMessage()
    {
        var payload = new DataWriter();
        payload.writeByteFromInt(2);
        payload.writeUTF("/bench/file");
        payload.writeInt(fileBytes);
        payload.writeRange(new sbyte[fileBytes], 0, fileBytes);
        // The runtime allows this cast between arrays of signed and unsigned bytes, and it copies
        // nothing.
        byte[] bytes = (byte[])(Array)payload.toByteArray()!;
        int length = bytes.Length;
        // The length goes low byte first, each byte with its top bit flipped: 250,018 is 0x03D0A2
        // and becomes 0x22, 0x50, 0x83.
        return [0xB6, (byte)(length ^ 0x80), (byte)(length >> 8 ^ 0x80), (byte)(length >> 16 ^ 0x80), .. bytes];
    }

    private (double median, double slowest) measureRequests()
    {
        byte[] received = new byte[3];
        double[] times = new double[requests];
        for (int i = 0; i < requests; i++)
        {
            long start = Stopwatch.GetTimestamp();
            session.sendMessage(new Message(-120));
            server.Receive(received);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        // Indexes 250 and 495 of 500 sorted times, so only four come after the second.
        return (times[requests / 2], times[requests * 99 / 100]);
    }
}
