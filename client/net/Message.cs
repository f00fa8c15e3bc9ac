namespace Vorlan;

public class Message
{
    public readonly sbyte command;
    public readonly DataReader reader;
    public readonly DataWriter writer;
    public Message(sbyte command) => throw new NotImplementedException();
    public Message(sbyte command, sbyte[] data) => throw new NotImplementedException();
    public sbyte[]? getData() => throw new NotImplementedException();
    public void cleanup() => throw new NotImplementedException();
}
