using System.Collections.Concurrent;
using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>
/// What both sessions share: the messages to send and those received, and at most one open link.
/// The queues outlive a link, so what is queued before a connect is sent on it.
/// </summary>
public abstract class SocketSession : Session
{
    /// <summary>Passed to every event of the handler; cleared for the second session.</summary>
    public bool isMainSession = true;

    internal readonly Queue<Message> sendingMessages = new();
    internal readonly ConcurrentQueue<Message> receivedMessages = new();
    private readonly object linkLock = new();
    private volatile ServerLink? link;
    /// <summary>Links that are gone while the handler may not know it yet.</summary>
    private volatile int untold;
    private const int frameShareMs = 6;

    public MessageHandler? handler { get; private set; }

    /// <summary>A link is open or being opened.</summary>
    public bool connected => link != null;

    /// <summary>The link is still being opened.</summary>
    public bool connecting => link is { isUp: false };

    /// <summary>The server has given its key: what is sent now leaves at once.</summary>
    public bool isReady => link is { hasKey: true };

    public bool isConnected() => connected;

    /// <summary>How many messages the open link has sent and received; null while it is being opened or has more to send, or the handler has still to hear of its end.</summary>
    internal (int sent, int received)? traffic
    {
        get
        {
            if (link is not { } open) return untold > 0 ? null : (0, 0);
            if (!open.isUp) return null;
            lock (sendingMessages)
                return open.hasKey && sendingMessages.Count > 0 ? null : (Volatile.Read(ref open.sent), Volatile.Read(ref open.received));
        }
    }

    public void setHandler(MessageHandler handler) => this.handler = handler;

    public void connect(string host, int port)
    {
        ServerLink opened;
        lock (linkLock)
        {
            if (link != null) return;
            opened = new ServerLink(this, host, port);
            link = opened;
            // Messages of an earlier link mean nothing on this one.
            receivedMessages.Clear();
            showState(connecting: true);
        }
        ServerWaits.noteStep();
        DebugLog.info("connecting...!");
        DebugLog.info("host: " + host);
        DebugLog.info("port: " + port);
        opened.start();
    }

    public void sendMessage(Message message)
    {
        DebugLog.logTrace("SEND MSG: " + message.command);
        lock (sendingMessages)
        {
            sendingMessages.Enqueue(message);
            Monitor.PulseAll(sendingMessages);
        }
    }

    public void clearSendQueue()
    {
        lock (sendingMessages)
            sendingMessages.Clear();
    }

    /// <summary>Closes the link without telling the handler. What it still had to say is dropped.</summary>
    public void close()
    {
        if (link is not { } open) return;
        release(open);
        receivedMessages.Clear();
    }

    /// <summary>Gives up a link that doesn't come up; the handler hears of a failed connect.</summary>
    public void abandon()
    {
        if (link is { } open) lose(open, isLate: false);
    }

    /// <summary>A link has ended: the handler hears of it, unless the client had closed it.</summary>
    /// <param name="isLate">It had been up for a while, so the connect itself hadn't failed.</param>
    internal void lose(ServerLink lost, bool isLate)
    {
        Interlocked.Increment(ref untold);
        if (release(lost))
        {
            if (isLate) handler?.onDisconnected(isMainSession);
            else handler?.onConnectionFail(isMainSession);
        }
        Interlocked.Decrement(ref untold);
    }

    /// <summary>
    /// Hands the received messages to the handler, in order, until none is left or their delivery is paused.
    /// Of a large download a frame takes only as much as its time allows.
    /// </summary>
    public void update()
    {
        if (receivedMessages.IsEmpty) return;
        long end = SystemUtils.currentTimeMillis() + frameShareMs;
        while (!Controller.queuePaused && receivedMessages.TryDequeue(out var message))
        {
            handler?.onMessage(message);
            if (SystemUtils.currentTimeMillis() > end) return;
        }
    }

    /// <summary>Closes a link. False when it was no longer the session's own, because the client had closed it.</summary>
    internal virtual bool release(ServerLink closing)
    {
        bool wasOpen;
        lock (linkLock)
        {
            wasOpen = link == closing;
            if (wasOpen)
            {
                link = null;
                showState(connecting: false);
            }
        }
        closing.close();
        return wasOpen;
    }

    internal void onReceiveMessage(ServerLink from, Message message)
    {
        if (link != from) return;
        if (Thread.CurrentThread.Name == Main.mainThreadName) handler?.onMessage(message);
        else receivedMessages.Enqueue(message);
    }

    /// <summary>Tells whether the length of a received command has three bytes, as that of large data has.</summary>
    internal virtual bool isLargeData(sbyte command) => command is GAME_DATA or RESOURCE_DOWNLOAD or SMALL_IMAGE or EFFECT_TEMPLATE or BACKGROUND_IMAGE or MOB_TEMPLATE;

    /// <summary>Shows on the server list whether this session is connecting.</summary>
    protected virtual void showState(bool connecting) { }
}
