using System.Collections;

namespace Vorlan;

/// <summary>Commands of the server and who handles them. A handler that fails loses its own message and nothing else.</summary>
public sealed class CommandTable : IEnumerable<sbyte>
{
    private readonly Action<Message>?[] handlers = new Action<Message>?[256];

    /// <summary>For commands that tell nothing this client needs.</summary>
    public static readonly Action<Message> ignore = _ => { };

    public void Add(sbyte command, Action<Message> handler)
    {
        if (handlers[(byte)command] != null) throw new ArgumentException(ServerCommand.nameOf(command) + " has two lines");
        handlers[(byte)command] = handler;
    }

    /// <summary>False when the table does not know the command.</summary>
    public bool handle(Message message)
    {
        Action<Message>? handler = handlers[(byte)message.command];
        if (handler == null) return false;
        try
        {
            handler(message);
            if (handler != ignore && !message.mayHaveRest && message.reader.available() is > 0 and var rest)
            {
                DebugLog.warnOnce($"{ServerCommand.nameOf(message.command)} leaves {rest} bytes unread");
            }
        }
        catch (Exception failure)
        {
            DebugLog.failure($"Controller = {ServerCommand.nameOf(message.command)}: ", failure, LogLevel.Warning);
        }
        return true;
    }

    public IEnumerator<sbyte> GetEnumerator()
    {
        for (int command = sbyte.MinValue; command <= sbyte.MaxValue; command++)
        {
            if (handlers[(byte)command] != null) yield return (sbyte)command;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
