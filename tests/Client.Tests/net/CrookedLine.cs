using System.Net;
using System.Net.WebSockets;
using System.Text;
using LocalServer.Tests;

namespace Client.Tests.net;

/// <summary>Lies between the client's live connection and the server, and does to what passes whatever the test wants.</summary>
internal sealed class CrookedLine : IDisposable
{
    /// <param name="server">"http://127.0.0.1:PORT".</param>
    public CrookedLine(string server)
    {
        this.server = new Uri(server.Replace("http", "ws") + "/faye");
        Address = $"http://localhost:{port.Number}/faye";
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Accept();
    }

    /// <summary>What the client takes for the server's live connection.</summary>
    public string Address { get; }

    /// <summary>What the client gets in place of a frame of the server.</summary>
    public Func<string, IEnumerable<string>> Tamper { get; set; } = frame => [frame];

    /// <summary>Nothing comes through, and nobody is told.</summary>
    public bool IsStuck { get; set; }

    /// <summary>There is no way to the server.</summary>
    public bool IsCut
    {
        get;
        set
        {
            field = value;
            if (value)
                Abort();
        }
    }

    /// <summary>The next frame breaks off, and the line with it.</summary>
    public bool BreaksNext { get; set; }

    public void Dispose()
    {
        Abort();
        listener.Close();
        port.Dispose();
    }

    private readonly HeldPort port = new();
    private readonly Uri server;
    private readonly HttpListener listener = new();
    private readonly List<WebSocket> open = [];

    private void Abort()
    {
        lock (open)
        {
            open.ForEach(socket => socket.Abort());
            open.Clear();
        }
    }

    private async Task Accept()
    {
        while (listener.IsListening)
            try
            {
                var context = await listener.GetContextAsync();
                if (IsCut)
                    context.Response.Abort();
                else
                    _ = Relay((await context.AcceptWebSocketAsync(null)).WebSocket);
            }
            catch (Exception ended) when (ended is HttpListenerException or WebSocketException or IOException or ObjectDisposedException)
            {
                // The test has ended, or only this client has given up before he was answered.
            }
    }

    private async Task Relay(WebSocket client)
    {
        using var ahead = new ClientWebSocket();
        ahead.Options.Proxy = null;
        lock (open)
            open.AddRange([client, ahead]);
        try
        {
            await ahead.ConnectAsync(server, CancellationToken.None);
            await await Task.WhenAny(Pass(client, ahead, frame => [frame]), Pass(ahead, client, frame => Tamper(frame)));
        }
        catch (Exception ended) when (ended is WebSocketException or ObjectDisposedException or InvalidOperationException)
        {
            // As a real line: both sides notice by themselves.
        }
        finally
        {
            client.Abort();
            ahead.Abort();
        }
    }

    private async Task Pass(WebSocket from, WebSocket to, Func<string, IEnumerable<string>> tamper)
    {
        var buffer = new byte[256 * 1024];
        while (true)
        {
            int length = 0;
            ValueWebSocketReceiveResult part;
            do
            {
                part = await from.ReceiveAsync(buffer.AsMemory(length), CancellationToken.None);
                length += part.Count;
            } while (!part.EndOfMessage);
            if (part.MessageType == WebSocketMessageType.Close)
                return;
            while (IsStuck)
                await Task.Delay(1);
            if (BreaksNext && from is ClientWebSocket)
            {
                BreaksNext = false;
                await to.SendAsync(buffer.AsMemory(0, length / 2), WebSocketMessageType.Text, endOfMessage: false, CancellationToken.None);
                return;
            }
            foreach (string frame in tamper(Encoding.UTF8.GetString(buffer, 0, length)))
                await to.SendAsync(Encoding.UTF8.GetBytes(frame).AsMemory(), WebSocketMessageType.Text, true, CancellationToken.None);
        }
    }
}
