namespace Vorlan.Tests;

/// <summary>Reads what the client wants to send while nobody is connected.</summary>
internal static class SentRequests
{
    /// <summary>Empties the queue of the main session and gives its requests, such as "-40 0101".</summary>
    public static string[] take()
    {
        Queue<Message> queue = GameSession.getInstance().sendingMessages;
        lock (queue)
        {
            string[] requests = [.. queue.Select(line)];
            queue.Clear();
            return requests;
        }
    }

    /// <summary>The command as a number, and the payload in hexadecimal where there is one.</summary>
    public static string line(Message request) => $"{request.command} {Convert.ToHexString(payload(request))}".Trim();

    private static byte[] payload(Message request) => ArrayConvert.toUnsigned(request.getData() ?? []);
}
