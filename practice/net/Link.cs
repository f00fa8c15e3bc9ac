using System.Buffers.Binary;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Threading.Channels;

namespace Vorlan.Practice;

/// <summary>The connection of one player: hands over the key, then carries frames in both directions.</summary>
public sealed class Link(Socket socket, Language language, PracticeOptions options, int secondPort)
{
    private readonly NetworkStream stream = new(socket, ownsSocket: true);
    private readonly Channel<Packet> outgoing = Channel.CreateUnbounded<Packet>(new() { SingleReader = true, AllowSynchronousContinuations = true });
    /// <summary>What a slow line still holds back.</summary>
    private readonly Queue<(Packet Packet, TimeSpan Due)> late = new();
    private int received, queued, sent;

    /// <summary>The language of the port that was called.</summary>
    public Language Language { get; } = language;

    private TimeSpan Now => options.Time.GetElapsedTime(0);

    public void Send(Packet packet)
    {
        var due = Now + TimeSpan.FromMilliseconds(options.Delay() + options.Troubles.Delay);
        for (int copies = options.Troubles.CopiesOf(packet); copies > 0; copies--) late.Enqueue((packet, due));
        SendDue();
    }

    /// <summary>Sends what has waited long enough.</summary>
    public void SendDue()
    {
        while (late.TryPeek(out var next) && next.Due <= Now)
        {
            late.Dequeue();
            if (outgoing.Writer.TryWrite(next.Packet)) Interlocked.Increment(ref queued);
        }
    }

    // Messages so far, the key included.

    public int Received => Volatile.Read(ref received);
    public int Queued => Volatile.Read(ref queued);
    public int Sent => Volatile.Read(ref sent);

    /// <summary>Closes the connection after everything that waits is sent.</summary>
    public void Close() => outgoing.Writer.TryComplete();

    /// <summary>Closes the connection at once.</summary>
    public void Drop()
    {
        Close();
        stream.Close();
    }

    /// <summary>Runs the connection until one side ends it. Every request is handed over in order.</summary>
    public async Task Run(Action<Request> handle)
    {
        using (stream)
        {
            if (options.Troubles.IsFull) return;
            stream.Socket.NoDelay = true;
            byte[] opening = new byte[3];
            await stream.ReadExactlyAsync(opening);
            if ((sbyte)opening[0] != KEY_REPLY || opening[1] != 0 || opening[2] != 0)
            {
                throw new UnfitRequestException($"the connection opens with {Convert.ToHexString(opening)} in place of the key request");
            }

            byte[] raw = RandomNumberGenerator.GetBytes(RandomNumberGenerator.GetInt32(1, 17));
            byte[] key = StreamKey.Chain(raw);
            var reply = new Packet(KEY_REPLY).Byte(raw.Length).Raw(raw).Text(secondPort == 0 ? "" : "127.0.0.1").Int(secondPort).Flag(secondPort != 0);
            bool isSilent = options.Troubles.CopiesOf(reply) == 0;
            if (!isSilent) Interlocked.Increment(ref queued);
            Interlocked.Increment(ref received);
            // Without a key the client has nothing more to say; this ends with the connection.
            if (isSilent) await stream.ReadExactlyAsync(opening);
            await stream.WriteAsync(Frame(reply));
            Interlocked.Increment(ref sent);

            var sending = SendAll(new StreamKey(key));
            try
            {
                await Receive(new StreamKey(key), handle);
            }
            finally
            {
                Close();
                await sending;
            }
        }
    }

    private async Task Receive(StreamKey key, Action<Request> handle)
    {
        byte[] header = new byte[3];
        while (true)
        {
            await stream.ReadExactlyAsync(header);
            key.Apply(header);
            byte[] payload = new byte[BinaryPrimitives.ReadUInt16BigEndian(header.AsSpan(1))];
            await stream.ReadExactlyAsync(payload);
            key.Apply(payload);
            handle(new Request((sbyte)header[0], payload));
            Interlocked.Increment(ref received);
        }
    }

    private async Task SendAll(StreamKey key)
    {
        try
        {
            await foreach (var packet in outgoing.Reader.ReadAllAsync())
            {
                byte[] frame = Frame(packet);
                key.Apply(frame);
                await stream.WriteAsync(frame);
                Interlocked.Increment(ref sent);
            }
            stream.Close();
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException or SocketException)
        {
            // The player is gone; the receiving side ends by itself.
        }
    }

    /// <summary>Command, length and payload. Large data have three bytes of length, low byte first, top bits inverted.</summary>
    private static byte[] Frame(Packet packet)
    {
        bool large = packet.Command is GAME_DATA or RESOURCE_DOWNLOAD or SMALL_IMAGE or EFFECT_TEMPLATE or BACKGROUND_IMAGE or MOB_TEMPLATE or NAMED_IMAGE;
        int start = large ? 4 : 3;
        byte[] frame = new byte[start + packet.Length];
        frame[0] = (byte)packet.Command;
        if (large)
        {
            frame[1] = (byte)(packet.Length ^ 0x80);
            frame[2] = (byte)((packet.Length >> 8) ^ 0x80);
            frame[3] = (byte)((packet.Length >> 16) ^ 0x80);
        }
        else
        {
            BinaryPrimitives.WriteUInt16BigEndian(frame.AsSpan(1), checked((ushort)packet.Length));
        }
        packet.Payload.CopyTo(frame.AsSpan(start));
        return frame;
    }
}
