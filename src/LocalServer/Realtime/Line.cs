using System.Net.WebSockets;
using System.Threading.Channels;

namespace LocalServer.Realtime;

/// <summary>One socket. Whoever has something to say puts it into its queue; only one task writes.</summary>
internal sealed class Line(WebSocket socket, long number)
{
    /// <summary>
    /// Bytes that may wait for a client. One that lies further behind is cut off; on its next line it gets what it has not heard, which is less.
    /// </summary>
    private const int MostWaiting = 2 * Listener.MostUnheard;
    private const int LongestFrame = 256 * 1024;

    private readonly Channel<ReadOnlyMemory<byte>> waiting = Channel.CreateUnbounded<ReadOnlyMemory<byte>>(
        new UnboundedChannelOptions { SingleReader = true }
    );

    private int bytesWaiting;

    /// <summary>Later sockets have higher numbers.</summary>
    public long Number => number;

    public void Send(ReadOnlyMemory<byte> frame)
    {
        if (Interlocked.Add(ref bytesWaiting, frame.Length) > MostWaiting || !waiting.Writer.TryWrite(frame))
        {
            waiting.Writer.TryComplete();
            socket.Abort();
        }
    }

    public void Close() => waiting.Writer.TryComplete();

    /// <summary>Reads frames until the other side or the server ends it, each when the one before is answered.</summary>
    public async Task Run(Func<byte[], Task> receive, CancellationToken end)
    {
        using var stop = end.Register(socket.Abort);
        var writing = Write();
        try
        {
            while (await Read(end) is { } frame)
                await receive(frame);
        }
        catch (Exception problem) when (problem is WebSocketException or OperationCanceledException)
        {
            // A line that is cut is nothing unusual: the client comes back on a new one.
        }
        finally
        {
            Close();
            await writing;
        }
    }

    private async Task<byte[]?> Read(CancellationToken end)
    {
        using var frame = new MemoryStream();
        var buffer = new byte[4096];
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), end);
            if (part.MessageType == WebSocketMessageType.Close || frame.Length > LongestFrame)
                return null;
            frame.Write(buffer, 0, part.Count);
            if (part.EndOfMessage)
                return frame.ToArray();
        }
    }

    private async Task Write()
    {
        try
        {
            await foreach (var frame in waiting.Reader.ReadAllAsync())
            {
                await socket.SendAsync(frame, WebSocketMessageType.Text, endOfMessage: true, CancellationToken.None);
                Interlocked.Add(ref bytesWaiting, -frame.Length);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        }
        catch (Exception problem)
            when (problem is WebSocketException or OperationCanceledException or ObjectDisposedException or InvalidOperationException)
        {
            waiting.Writer.TryComplete();
            // Its listener may stay away for minutes, and keeps what it has not heard itself.
            while (waiting.Reader.TryRead(out _)) { }
        }
    }
}
