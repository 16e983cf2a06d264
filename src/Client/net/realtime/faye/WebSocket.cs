using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Faye;

/// <summary>One websocket connection. It tells what happens on threads of its own, the end exactly once.</summary>
internal sealed class WebSocket(string url)
{
    public Action? Opened { get; init; }

    public Action<string>? Received { get; init; }

    public Action? Closed { get; init; }

    public void Connect() => Task.Run(Run);

    /// <summary>Sends one text frame, after those before it.</summary>
    public void Send(string text) => outgoing.Writer.TryWrite(text);

    /// <summary>Returns at once; <see cref="Closed"/> follows.</summary>
    public void Close() => _ = end.CancelAsync();

    /// <summary>Closes the line after what was sent before, unless it is stuck.</summary>
    public void CloseAfterSending()
    {
        outgoing.Writer.TryComplete();
        end.CancelAfter(patience);
    }

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    private readonly Channel<string> outgoing = System.Threading.Channels.Channel.CreateUnbounded<string>(
        new UnboundedChannelOptions { SingleReader = true }
    );
    private readonly CancellationTokenSource end = new();

    private async Task Run()
    {
        try
        {
            using var socket = new ClientWebSocket();
            var address = new Uri(url);
            if (address.IsLoopback)
                socket.Options.Proxy = null;
            await socket.ConnectAsync(address, end.Token);
            Opened?.Invoke();
            Task[] halves = [Write(socket), Read(socket)];
            await Task.WhenAny(halves);
            // The other must not outlive the first that ends, and has to be heard out: it fails now too.
            await end.CancelAsync();
            await Task.WhenAll(halves);
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException or IOException or UriFormatException)
        {
            // Whatever ended it, the owner only needs to know that it has ended.
        }
        finally
        {
            Closed?.Invoke();
        }
    }

    private async Task Write(ClientWebSocket socket)
    {
        await foreach (string text in outgoing.Reader.ReadAllAsync(end.Token))
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, endOfMessage: true, end.Token);
    }

    private async Task Read(ClientWebSocket socket)
    {
        var frame = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), end.Token);
            if (part.MessageType == WebSocketMessageType.Close)
                return;
            frame.Write(buffer, 0, part.Count);
            if (!part.EndOfMessage)
                continue;
            Received?.Invoke(Encoding.UTF8.GetString(frame.GetBuffer(), 0, (int)frame.Length));
            frame.SetLength(0);
        }
    }
}
