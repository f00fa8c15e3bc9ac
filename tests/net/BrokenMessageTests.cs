using Vorlan.Practice;
using Vorlan.Tests.Practice;

namespace Vorlan.Tests.Net;

/// <summary>
/// Whatever a server sends, the client stays alive. Every command that has a handler is tried: with what the practice
/// server really sent, cut at every length, and with random bytes.
/// </summary>
public class BrokenMessageTests
{
    private const long LargestAllocation = 8_000_000;

    /// <summary>Passes messages on to the client and keeps the last one of each command and first byte.</summary>
    private sealed class Recorder(MessageHandler client) : MessageHandler
    {
        public readonly Dictionary<(sbyte Command, sbyte First), sbyte[]> payloads = new();

        public void onMessage(Message message)
        {
            sbyte[] payload = message.reader.buffer;
            payloads[(message.command, payload.FirstOrDefault())] = payload;
            client.onMessage(message);
        }

        public void onConnectionFail(bool isMainSession) => client.onConnectionFail(isMainSession);
        public void onDisconnected(bool isMainSession) => client.onDisconnected(isMainSession);
        public void onConnectOK(bool isMainSession) => client.onConnectOK(isMainSession);
    }

    [Fact]
    public void Every_command_survives_every_cut_and_random_bytes()
    {
        string folder = Directory.CreateTempSubdirectory("practice").FullName;
        new CharacterStore(folder).Save("guest1", new Character { Name = "Tester", Race = 0, Head = 64, Quest = 1, Map = 1, X = 440, Y = 360, Skills = [0] });
        using var client = new RunningClient(folder);
        var recorder = new Recorder(Controller.getInstance());
        client.Tick(20);
        GameSession.getInstance().setHandler(recorder);
        client.LogIn("guest1");
        client.WaitForMap();
        client.Tick(50);
        client.Fight(0, () => recorder.payloads.ContainsKey((-12, 0)));
        client.Tick(50);
        GameSession.getInstance().close();

        var random = new Random(5);
        var commands = Controller.getInstance().commands.Concat(Controller2.commands).ToList();
        Assert.True(commands.Count > 80 && recorder.payloads.Count > 30, $"{commands.Count} commands, {recorder.payloads.Count} of them seen");
        foreach (sbyte command in commands)
        {
            foreach (sbyte[]? real in recorder.payloads.Where(seen => seen.Key.Command == command).Select(seen => seen.Value))
            {
                for (int length = 0; length < real.Length; length += length < 200 ? 1 : real.Length / 40 + 1)
                {
                    Send(client, command, real[..length]);
                }
            }
            for (int round = 0; round < 40; round++)
            {
                byte[] noise = new byte[random.Next(60)];
                random.NextBytes(noise);
                // Small numbers pass more checks than large ones.
                if (round % 2 == 0)
                {
                    for (int i = 0; i < noise.Length; i++) noise[i] %= 4;
                }
                Send(client, command, (sbyte[])(Array)noise);
            }

            var purse = new Message(6).writer;
            purse.writeInt(0);
            purse.writeInt(1000 + command);
            purse.writeInt(0);
            purse.writeInt(0);
            Controller.getInstance().onMessage(new Message(6, purse.toByteArray()!));
            Assert.True(Char.myChar().gold == 1000 + command, $"after {ServerCommand.nameOf(command)} the next message is lost");
        }

        // What the client now believes may be nonsense, but it goes on.
        GameSession.getInstance().close();
        GameSession.getInstance().clearSendQueue();
        client.Host.log.Clear();
        client.Tick(200);
        Assert.DoesNotContain(client.Host.log, line => line.StartsWith("Error"));
    }

    private static void Send(RunningClient client, sbyte command, sbyte[] payload)
    {
        string what = $"{ServerCommand.nameOf(command)} [{Convert.ToHexString((byte[])(Array)payload.Take(60).ToArray())}]";
        client.Host.log.Clear();
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        // Time of the processor, as others may keep it busy.
        TimeSpan start = Environment.CpuUsage.TotalTime;

        Controller.getInstance().onMessage(new Message(command, payload));

        double seconds = (Environment.CpuUsage.TotalTime - start).TotalSeconds;
        Assert.True(seconds < 2, $"{what} takes {seconds} s");
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Assert.True(allocated < LargestAllocation, $"{what} allocates {allocated:N0} bytes");
        Assert.True(client.Host.log.Count(IsFailure) <= 1, $"{what} fails more than once");
    }

    /// <summary>Stored data that an earlier message has spoilt are told beside.</summary>
    private static bool IsFailure(string line) => line.StartsWith("Error") && !line.Contains("asked for again");
}
