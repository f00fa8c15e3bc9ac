using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Vorlan;

/// <summary>
/// One link to a server: its socket, its key, one thread that connects and then receives, and one that sends.
/// Every connect makes a new link, so the threads of an old one never touch it.
/// </summary>
internal sealed class ServerLink(SocketSession session, string host, int port)
{
    private const int maxPayload = ushort.MaxValue;
    /// <summary>A link lost within this time after it was up counts as a failed connect.</summary>
    private const int failedConnectMs = 500;
    /// <summary>A longer payload shows by its bytes that the server is at work.</summary>
    private const int longPayload = 4096;

    private readonly TcpClient socket = new() { NoDelay = true };
    private Stream input = Stream.Null;
    private Stream output = Stream.Null;
    private readonly byte[] header = new byte[3];
    private byte[] frame = new byte[256];
    private byte[]? key;
    private volatile bool keyReady;
    private volatile bool closed;
    private int readPos;
    private int writePos;
    private long connectTime;

    /// <summary>The socket is open, the key is asked for, and the handler knows it.</summary>
    public volatile bool isUp;

    public bool hasKey => keyReady;

    // Messages that went out and that were handed over, the key included.

    public int sent;
    public int received;

    public void start() =>
        new Thread(runConnect) { Name = "connection", IsBackground = true, Priority = ThreadPriority.Highest }.Start();

    /// <summary>Ends both threads by closing what they wait on.</summary>
    public void close()
    {
        closed = true;
        lock (session.sendingMessages)
            Monitor.PulseAll(session.sendingMessages);
        try
        {
            socket.Close();
        }
        catch (Exception failure)
        {
            DebugLog.failure("close ", failure);
        }
    }

    private void runConnect()
    {
        try
        {
            doConnect();
            if (!closed) session.handler?.onConnectOK(session.isMainSession);
            isUp = true;
        }
        catch (Exception failure)
        {
            if (!closed) DebugLog.warning($"connect {host}:{port}: {failure.Message}");
            session.lose(this, isLate: false);
            return;
        }
        Thread.CurrentThread.Priority = ThreadPriority.Normal;
        receive();
        session.lose(this, isLate: SystemUtils.currentTimeMillis() - connectTime > failedConnectMs);
    }

    private void doConnect()
    {
        socket.Connect(host, port);
        watchLine(socket.Client);
        output = socket.GetStream();
        input = new BufferedStream(output, 8192);
        new Thread(send) { Name = "sender", IsBackground = true }.Start();
        connectTime = SystemUtils.currentTimeMillis();
        doSendMessage(new Message(ServerCommand.KEY_REPLY));
    }

    /// <summary>A line that dies without a word ends within a minute.</summary>
    private static void watchLine(Socket line)
    {
        // The systems give up after 8 to 10 questions.
        line.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
        line.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveTime, 30);
        line.SetSocketOption(SocketOptionLevel.Tcp, SocketOptionName.TcpKeepAliveInterval, 3);
        if (!OperatingSystem.IsLinux()) return;
        // Linux asks nothing while it repeats what was sent, which it does for a quarter of an hour.
        const int tcp = 6, userTimeout = 18;
        line.SetRawSocketOption(tcp, userTimeout, BitConverter.GetBytes(60_000));
    }

    private void send()
    {
        while (waitForMessage() is { } message)
        {
            doSendMessage(message);
            lock (session.sendingMessages)
            {
                // The queue may have been cleared meanwhile.
                if (session.sendingMessages.TryPeek(out var first) && first == message) session.sendingMessages.Dequeue();
            }
        }
    }

    /// <summary>The next message to send once the key is there; null when the link is closed.</summary>
    private Message? waitForMessage()
    {
        lock (session.sendingMessages)
        {
            while (!closed && !(keyReady && session.sendingMessages.Count > 0)) Monitor.Wait(session.sendingMessages);
            return closed ? null : session.sendingMessages.Peek();
        }
    }

    /// <summary>Writes one message as a whole. A message that cannot be written is logged and dropped.</summary>
    private void doSendMessage(Message message)
    {
        try
        {
            sbyte[] payload = message.getData() ?? [];
            if (payload.Length > maxPayload)
            {
                DebugLog.warning($"request {message.command} is too long: {payload.Length} bytes");
                return;
            }
            int length = payload.Length + 3;
            if (frame.Length < length) frame = new byte[length];
            frame[0] = (byte)message.command;
            frame[1] = (byte)(payload.Length >> 8);
            frame[2] = (byte)payload.Length;
            MemoryMarshal.AsBytes<sbyte>(payload).CopyTo(frame.AsSpan(3));
            if (keyReady) applyKey(frame.AsSpan(0, length), ref writePos);
            output.Write(frame, 0, length);
            output.Flush();
            Interlocked.Increment(ref sent);
        }
        catch (Exception failure)
        {
            if (!closed) DebugLog.warning("error send message! " + failure.Message);
        }
    }

    private void receive()
    {
        while (!closed && readMessage() is { } message)
        {
            if (message.command == ServerCommand.KEY_REPLY) getKey(message);
            else session.onReceiveMessage(this, message);
            Interlocked.Increment(ref received);
        }
    }

    /// <summary>Reads one frame; null at the end of the connection.</summary>
    private Message? readMessage()
    {
        try
        {
            readBytes(header.AsSpan(0, 1), keyReady);
            sbyte command = (sbyte)header[0];
            int length;
            if (session.isLargeData(command))
            {
                // Low byte first, the top bit of each inverted.
                readBytes(header, enciphered: true);
                length = (header[0] ^ 0x80) + ((header[1] ^ 0x80) << 8) + ((header[2] ^ 0x80) << 16);
            }
            else
            {
                readBytes(header.AsSpan(0, 2), keyReady);
                length = (header[0] << 8) + header[1];
            }
            sbyte[] payload = new sbyte[length];
            readPayload(MemoryMarshal.AsBytes(payload.AsSpan()));
            return new Message(command, payload);
        }
        catch (Exception failure)
        {
            if (!closed) DebugLog.warning("error read message! " + failure.Message);
            return null;
        }
    }

    private void readPayload(Span<byte> payload)
    {
        for (; payload.Length > longPayload; payload = payload[longPayload..])
        {
            readBytes(payload[..longPayload], keyReady);
            ServerWaits.noteStep();
        }
        readBytes(payload, keyReady);
    }

    private void readBytes(Span<byte> target, bool enciphered)
    {
        input.ReadExactly(target);
        if (enciphered) applyKey(target, ref readPos);
    }

    /// <summary>Enciphers or deciphers a block and moves on in the key.</summary>
    private void applyKey(Span<byte> data, ref int position)
    {
        byte[]? key = this.key;
        if (key == null || position >= key.Length) throw new InvalidDataException("no key for this byte");
        int pos = position;
        for (int i = 0; i < data.Length; i++)
        {
            data[i] ^= key[pos];
            if (++pos == key.Length) pos = 0;
        }
        position = pos;
    }

    /// <summary>Takes the key and, on the main session, opens the second one when the server wants it.</summary>
    private void getKey(Message message)
    {
        try
        {
            var reader = message.reader;
            sbyte[] received = new sbyte[reader.readByte()];
            for (int i = 0; i < received.Length; i++) received[i] = reader.readByte();
            for (int i = 1; i < received.Length; i++) received[i] ^= received[i - 1];
            key = (byte[])(Array)received;
            lock (session.sendingMessages)
            {
                keyReady = true;
                Monitor.PulseAll(session.sendingMessages);
            }
            ServerWaits.noteStep();
            AppShell.host2 = reader.readUTF();
            AppShell.port2 = reader.readInt();
            AppShell.connectSecond = reader.readByte() != 0;
            if (session.isMainSession && AppShell.connectSecond) GameView.connectToServer2();
        }
        catch (Exception failure)
        {
            DebugLog.failure("key reply ", failure);
        }
    }
}
