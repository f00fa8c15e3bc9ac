using static Vorlan.ServerCommand;

namespace Vorlan;

/// <summary>
/// Builds every request that the client sends: one operation a request, in the files of their topics.
/// None of them fails for its caller; a request that cannot be written is not sent.
/// </summary>
public partial class RequestService
{
    private static readonly RequestService instance = new();

    public readonly Session session = GameSession.getInstance();

    /// <summary>A resource request has once gone out on the main session: from then on a loss of the second one doesn't matter.</summary>
    public static bool resourceViaMain;

    public static RequestService getInstance() => instance;

    public Message messageNotMap(int sub) => withSubCommand(NOT_MAP_COMMAND, sub);

    public Message messageNotLogin(int sub) => withSubCommand(NOT_LOGIN_COMMAND, sub);

    public Message messageSubCommand(int sub) => withSubCommand(CHAR_COMMAND, sub);

    private static Message withSubCommand(sbyte command, int sub)
    {
        var message = new Message(command);
        message.writer.writeByteFromInt(sub);
        return message;
    }

    private void send(sbyte command, Action<DataWriter>? write = null, Session? to = null) =>
        send(new Message(command), write, to);

    /// <summary>Writes the payload and queues the message, on the main session unless another is given.</summary>
    private void send(Message message, Action<DataWriter>? write = null, Session? to = null)
    {
        try
        {
            write?.Invoke(message.writer);
            (to ?? session).sendMessage(message);
        }
        catch (Exception failure)
        {
            // Never with its payload, which may hold a password.
            DebugLog.warning($"request {message.command} was not sent: {failure.GetType().Name}");
        }
    }

    /// <summary>The second session once it has its key, else the main one.</summary>
    private Session dataSession()
    {
        var second = NetSession.getInstance();
        return second.isReady ? second : session;
    }
}
