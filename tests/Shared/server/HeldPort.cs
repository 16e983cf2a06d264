using System.Net;
using System.Net.Sockets;

namespace LocalServer.Tests;

/// <summary>
/// A port that nobody else is given until the test ends, also while its server is away: on a busy machine another program would soon have
/// taken it.
/// </summary>
public sealed class HeldPort : IDisposable
{
    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);

    public HeldPort()
    {
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        Number = ((IPEndPoint)socket.LocalEndPoint!).Port;
        // Elsewhere no server may listen where somebody else only holds the port.
        if (!OperatingSystem.IsLinux())
            socket.Dispose();
    }

    public int Number { get; }

    public void Dispose() => socket.Dispose();
}
