/*
 * Runs the main and the second network session over loopback sockets against a scripted server and
 * compares raw bytes in both directions. Connection events arrive without a call to update and are
 * awaited with Recorder.next, while messages stay in the session until update hands them to the
 * handler. The key here works as the repeating bytes 41 52 55, XORed over command, length and
 * payload alike: an empty message -120, plain 88 00 00, becomes C9 52 55. Each direction keeps its
 * own position in the key, and a new link starts it again.
 */
using System.Collections.Concurrent;

namespace Vorlan.Tests.Net;

/// <summary>Both sessions against a server that counts every byte.</summary>
public sealed class ConnectionTests : IDisposable
{
    private readonly TestHost host = new();
    private readonly ScriptedServer server = new();
    private readonly GameSession session = GameSession.getInstance();
    private readonly Recorder handler = new();

    public ConnectionTests()
    {
        // The session is shared by all tests, so requests left by an earlier one would otherwise
        // go out first and spoil the expected bytes.
        session.clearSendQueue();
        session.setHandler(handler);
    }

    public void Dispose()
    {
        session.close();
        server.Dispose();
        host.Dispose();
    }

    /// <summary>Notes what a session reports, and keeps its messages.</summary>
    private sealed class Recorder : MessageHandler
    {
        /// <summary>
        /// Events come in while the test thread is blocked in next, so the collection has to be
        /// thread-safe and able to wait.
        /// </summary>
        private readonly BlockingCollection<string> events = new();
        public readonly List<Message> messages = new();

        public void onMessage(Message message) => messages.Add(message);
        public void onConnectOK(bool isMainSession) => events.Add("connected " + isMainSession);
        public void onConnectionFail(bool isMainSession) => events.Add("failed " + isMainSession);
        public void onDisconnected(bool isMainSession) => events.Add("disconnected " + isMainSession);

        /// <summary>
        /// A timeout gives "nothing" instead of an exception, so a test can also assert that no
        /// event came.
        /// </summary>
        public string next(int milliseconds = 30000) => events.TryTake(out string? name, milliseconds) ? name : "nothing";
    }

    /// <summary>
    /// Pumps the session by hand, because messages reach the handler only through update. Gives up
    /// after 30 seconds and then tells how many had come.
    /// </summary>
    private void receive(int count)
    {
        Assert.True(SpinWait.SpinUntil(() =>
        {
            session.update();
            return handler.messages.Count >= count;
        }, 30000), $"{handler.messages.Count} messages of {count}");
    }

    [Fact]
    public void Every_byte_after_the_key_is_enciphered_in_both_directions()
    {
        // Queued before there is a link, this request must wait for the key and then go out first.
        session.sendMessage(login());
        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        Assert.Equal("connected True", handler.next());
        // A2 ^ 41 is E3, the command -29; 52 45 is the length 00 10, so 16 payload bytes follow.
        server.Expect("A2 52 45 41 52 57 20 30 55 40 31 55 44 62 7B 71 7C 67 41");
        var move = new Message(-7);
        move.writer.writeByteFromInt(0);
        move.writer.writeShortFromInt(100);
        move.writer.writeShortFromInt(240);
        session.sendMessage(move);
        // The key runs on between messages: 19 bytes have gone, so it goes on with its second
        // byte, and AB ^ 52 is F9, the command -7.
        server.Expect("AB 55 44 52 55 25 52 A5");

        // An empty message, a small image and a named one, whose lengths have three bytes.
        server.Send("C9 52 55  FC D7 D5 C1 52 55 41 5B 54  03 D7 D4 C1");
        // The length bytes D7 D4 C1 decipher to 85 81 80. Less 80 each and lowest byte first, they
        // give 5 + 1 * 256 + 0 = 261.
        server.Send(string.Concat(Enumerable.Repeat("2A 2D 39", 261 / 3)));
        receive(3);
        Assert.Equal([-120, -67, 66], handler.messages.Select(m => (int)m.command));
        Assert.Equal([0, 5, 261], handler.messages.Select(m => m.reader.available()));
        Assert.Equal(9, handler.messages[1].reader.readInt());
    }

    /// <summary>
    /// The payload has 1 + 2 + 2 + 2 + 1 + 2 + 5 + 1 = 16 bytes, as each text carries a length of
    /// two bytes in front.
    /// </summary>
    private static Message login()
    {
        var message = RequestService.getInstance().messageNotLogin(0);
        message.writer.writeUTF("ab");
        message.writer.writeUTF("c");
        message.writer.writeUTF("0.0.2");
        message.writer.writeByteFromInt(0);
        return message;
    }

    [Fact]
    public void A_link_lost_at_once_is_a_failed_connect_and_later_a_lost_one()
    {
        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        Assert.Equal("connected True", handler.next());
        server.Hang();
        Assert.Equal("failed True", handler.next());
        Assert.False(session.isConnected());

        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        Assert.Equal("connected True", handler.next());
        // Only the host's clock separates the two cases: a link lost right after the connect
        // counts as failed, one lost after this skip as disconnected.
        host.skipTime(600);
        // In the middle of a frame that announces ten bytes.
        server.Send("C9 52 5F 00 00 00 00");
        server.Hang();
        Assert.Equal("disconnected True", handler.next());
        Assert.Empty(handler.messages);
    }

    [Fact]
    public void Nobody_listens()
    {
        int port = server.Port;
        server.Dispose();
        session.connect("127.0.0.1", port);
        Assert.Equal("failed True", handler.next());
        Assert.False(session.isConnected());
    }

    [Fact]
    public void Closing_during_a_read_reports_nothing_and_leaves_room_for_the_next_link()
    {
        session.connect("127.0.0.1", server.Port);
        // The second call must not open another link while the first is under way; HasCaller below
        // checks that.
        session.connect("127.0.0.1", server.Port);
        Assert.True(session.isConnected());
        server.AcceptWithKey();
        Assert.Equal("connected True", handler.next());
        Assert.False(server.HasCaller);

        session.close();
        Assert.True(server.IsLeft());
        // Sent without a link, the request stays queued and goes out on the next one.
        session.sendMessage(new Message(-120));
        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        // The key starts anew: the same first bytes as on the first link.
        server.Expect("C9 52 55");
        Assert.Equal("connected True", handler.next());
        // Had close reported a lost link, its event would have turned up in the queue by now.
        Assert.Equal("nothing", handler.next(100));
    }

    [Fact]
    public void The_system_watches_a_silent_line()
    {
        if (!OperatingSystem.IsLinux()) return;
        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        Assert.Equal("connected True", handler.next());
        // Its table of links: the third column is the server, and 02 in the sixth a keepalive that runs.
        Assert.True(SpinWait.SpinUntil(() => File.ReadLines("/proc/net/tcp").Concat(File.ReadLines("/proc/net/tcp6"))
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Any(link => link[2].EndsWith($":{server.Port:X4}") && link[5].StartsWith("02:")), 30000));
    }

    [Fact]
    public void Messages_wait_while_their_delivery_is_paused()
    {
        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        Controller.queuePaused = true;
        server.Send("C9 52 55 C9 52 55");
        // Waits until both messages are in the session, or the empty handler below would prove
        // nothing about the pause.
        Assert.True(SpinWait.SpinUntil(() => session.receivedMessages.Count == 2, 30000));
        session.update();
        Assert.Empty(handler.messages);
        Controller.queuePaused = false;
        receive(2);
    }

    [Fact]
    public void A_payload_that_no_length_can_tell_is_refused_and_the_next_request_goes()
    {
        session.connect("127.0.0.1", server.Port);
        server.AcceptWithKey();
        var tooLong = new Message(-110);
        // One byte more than 65535, the most that a length of two bytes can tell.
        tooLong.writer.writeRange(new sbyte[65536], 0, 65536);
        session.sendMessage(tooLong);
        session.sendMessage(new Message(-120));
        // These are the first bytes of the key, so the refused request has not moved its position.
        server.Expect("C9 52 55");
        Assert.Contains(host.log, line => line.StartsWith("Warning: request -110 is too long"));
    }

    [Fact]
    public void The_key_reply_opens_the_second_session()
    {
        using var secondServer = new ScriptedServer();
        var second = NetSession.getInstance();
        var secondHandler = new Recorder();
        second.setHandler(secondHandler);
        second.isMainSession = false;
        try
        {
            session.connect("127.0.0.1", server.Port);
            // The reply names the second server: a text of nine bytes with the loopback address,
            // then the port in four bytes.
            server.AcceptWithKey($"0009 3132372E302E302E31 {secondServer.Port:X8} 01");
            secondServer.AcceptWithKey($"0009 3132372E302E302E31 {secondServer.Port:X8} 01");
            Assert.Equal("connected False", secondHandler.next());
            Assert.True(SpinWait.SpinUntil(() => second.isReady, 30000));

            RequestService.getInstance().requestIcon(9);
            secondServer.Expect("FC 52 51 41 52 55 48");
            // A named image has a length of two bytes here.
            secondServer.Send("03 52 57 39 2A");
            Assert.True(SpinWait.SpinUntil(() =>
            {
                second.update();
                return secondHandler.messages.Count > 0;
            }, 30000));
            Assert.Equal(2, secondHandler.messages[0].reader.available());
            // The second server's own reply named an address too, but a second session must not
            // open a further link from it.
            Assert.False(secondServer.HasCaller);

            secondServer.Hang();
            Assert.Equal("failed False", secondHandler.next());
            Assert.True(session.isConnected());
        }
        finally
        {
            second.close();
        }
    }
}
