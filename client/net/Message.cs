namespace Vorlan;

/// <summary>
/// One command with its payload. Outgoing messages are written through <see cref="writer"/>,
/// received ones are read through <see cref="reader"/>.
/// </summary>
public class Message
{
    public readonly sbyte command;
    /// <summary>Set by a handler that reads the rest later or on purpose not at all.</summary>
    public bool mayHaveRest;
    private readonly DataReader? input;
    private readonly DataWriter? output;

    /// <summary>Makes an outgoing message with an empty payload.</summary>
    public Message(sbyte command)
    {
        this.command = command;
        output = new DataWriter();
    }

    /// <summary>Makes a received message over its deciphered payload.</summary>
    public Message(sbyte command, sbyte[] data)
    {
        this.command = command;
        input = new DataReader(data);
    }

    public DataReader reader => input ?? throw new InvalidOperationException("An outgoing message has no reader.");
    public DataWriter writer => output ?? throw new InvalidOperationException("A received message has no writer.");

    /// <summary>A copy of the payload written so far, or null when nothing was written.</summary>
    public sbyte[]? getData() => writer.toByteArray();
}
