/*
 * Plays the server's half of a TCP conversation on a free loopback port, with the bytes written as
 * hex text. A test calls Accept or AcceptWithKey first, because they create the socket and the
 * stream on which Expect, Send, Hang and IsLeft work. A later Accept disposes the earlier socket,
 * so one connection is held at a time.
 */
using System.Net;
using System.Net.Sockets;

namespace Vorlan.Tests.Net;

/// <summary>A server that sends and expects exactly the bytes that a test names.</summary>
public sealed class ScriptedServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private NetworkStream stream = null!;
    private Socket? socket;

    public ScriptedServer() => listener.Start();

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public bool HasCaller => listener.Pending();

    public void Accept()
    {
        socket?.Dispose();
        Assert.True(SpinWait.SpinUntil(listener.Pending, 30000), "nobody connects");
        socket = listener.AcceptSocket();
        socket.ReceiveTimeout = 30000;
        stream = new NetworkStream(socket);
    }

    /// <summary>Accepts the next connection and gives it the key 41 13 07.</summary>
    public void AcceptWithKey(string secondServer = "0000 00000000 00")
    {
        Accept();
        Expect("E5 00 00");
        // Counts the 03, the three key bytes and the second server: the default has 14 hex digits,
        // so 4 + 7 = 11 is sent as 000B.
        int length = 4 + secondServer.Replace(" ", "").Length / 2;
        Send($"E5 {length:X4} 03 411307 {secondServer}");
    }

    public void Expect(string bytes)
    {
        byte[] received = new byte[bytes.Replace(" ", "").Length / 2];
        stream.ReadExactly(received);
        Assert.Equal(bytes.Replace(" ", ""), Convert.ToHexString(received));
    }

    public void Send(string bytes) => stream.Write(Convert.FromHexString(bytes.Replace(" ", "")));

    public void Hang() => socket!.Close();

    /// <summary>The other side has closed the connection.</summary>
    public bool IsLeft()
    {
        try
        {
            return socket!.Receive(new byte[1]) == 0;
        }
        catch (SocketException e)
        {
            // A reset counts as closed, while a receive that times out after 30 seconds gives
            // false.
            return e.SocketErrorCode == SocketError.ConnectionReset;
        }
    }

    public void Dispose()
    {
        socket?.Dispose();
        listener.Stop();
    }
}
