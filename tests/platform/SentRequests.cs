namespace Vorlan.Tests;

/// <summary>Reads what the client wants to send while nobody is connected.</summary>
internal static class SentRequests
{
    /// <summary>Empties the queue of the main session and gives each request as the text that the test compares.</summary>
    public static string[] take(Func<Message, string> write)
    {
        Queue<Message> queue = GameSession.getInstance().sendingMessages;
        lock (queue)
        {
            string[] requests = [.. queue.Select(write)];
            queue.Clear();
            return requests;
        }
    }

    /// <summary>Command byte and payload in hexadecimal.</summary>
    public static string hex(Message request) => Convert.ToHexString([(byte)request.command, .. payload(request)]);

    /// <summary>The command as a number, and the payload in hexadecimal where there is one.</summary>
    public static string line(Message request) => $"{request.command} {Convert.ToHexString(payload(request))}".Trim();

    private static byte[] payload(Message request) => ArrayConvert.toUnsigned(request.getData() ?? []);
}
