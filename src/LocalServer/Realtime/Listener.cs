using System.Buffers.Text;
using System.Text;

namespace LocalServer.Realtime;

/// <summary>A client of the live connection: its channels, its line, and what it may not have heard yet.</summary>
internal sealed class Listener(string clientId, long firstNumber)
{
    private const int RememberedReplies = 64;

    /// <summary>
    /// Bytes that wait until a client has heard them. What was only talk goes first, which one can read up later; a client for which still more
    /// waits counts as gone.
    /// </summary>
    public const int MostUnheard = 1024 * 1024;

    /// <summary>
    /// Bytes after which a waiting connect is answered early: the next one shows what was heard. A battle may say more between two of them than may
    /// wait, and whoever had heard it all would count as gone.
    /// </summary>
    private const int ManyUnheard = MostUnheard / 4;

    private readonly List<Delivery> unheard = [];
    private int bytesUnheard;
    private readonly Queue<string> answered = [];
    private readonly Dictionary<string, byte[]> replies = [];
    private long number = firstNumber;

    /// <summary>All up to here had gone out when the last connect was answered: the next connect shows that it was heard.</summary>
    private long heardWithNextConnect = firstNumber;

    public string ClientId => clientId;

    public HashSet<string> Channels { get; } = [];

    /// <summary>The players' own channels that it has ever listened to: it is theirs, also when it has left them.</summary>
    public HashSet<string> Own { get; } = [];

    public Line? Line { get; private set; }

    /// <summary>The connect that waits for its answer.</summary>
    public string? Connect { get; private set; }

    public ITimer? Patience { get; set; }

    /// <summary>When his line was cut; null while he has one.</summary>
    public DateTimeOffset? CutAt { get; private set; }

    /// <summary>Goes on on this line, unless it is on a newer one already.</summary>
    /// <returns>False for a message that was overtaken.</returns>
    public bool MoveTo(Line line)
    {
        if (Line == line)
            return true;
        if (Line is not null && Line.Number > line.Number)
            return false;
        Line = line;
        CutAt = null;
        Connect = null;
        // Messages have numbers, by which the client skips what it has had already.
        foreach (var delivery in unheard)
            line.Send(delivery.Frame);
        heardWithNextConnect = unheard.Count > 0 ? unheard[0].Number - 1 : number;
        return true;
    }

    /// <summary>Notes that the connection was lost; messages are kept for him until he is back.</summary>
    public void Cut(DateTimeOffset now)
    {
        CutAt = now;
        Patience?.Dispose();
        Patience = null;
    }

    /// <param name="message">A message without its end, to which the delivery's number is added.</param>
    /// <param name="isTalk">Whoever lies behind can do without it.</param>
    /// <returns>False when nobody can be there any more.</returns>
    public bool Deliver(ReadOnlySpan<byte> message, bool isTalk = false)
    {
        Span<byte> number = stackalloc byte[20];
        Utf8Formatter.TryFormat(++this.number, number, out var length);
        var frame = new byte[message.Length + length + 2];
        message.CopyTo(frame);
        number[..length].CopyTo(frame.AsSpan(message.Length));
        "}]"u8.CopyTo(frame.AsSpan(message.Length + length));
        unheard.Add(new Delivery(this.number, frame, isTalk));
        bytesUnheard += frame.Length;
        Line?.Send(frame);
        AnswerEarly();
        if (bytesUnheard > MostUnheard)
            Drop(static delivery => delivery.IsTalk);
        return bytesUnheard <= MostUnheard;
    }

    public void Await(string connect)
    {
        Drop(delivery => delivery.Number <= heardWithNextConnect);
        // Whoever asks again has heard no answer, and maybe nothing else since.
        if (Connect is not null)
            Line?.Send(Encoding.UTF8.GetBytes(Connect));
        Patience?.Dispose();
        Connect = connect;
        AnswerEarly();
    }

    public void Answer(byte[] reply)
    {
        Connect = null;
        Patience?.Dispose();
        Patience = null;
        heardWithNextConnect = number;
        Line?.Send(reply);
    }

    public byte[]? Remembered(string id) => replies.GetValueOrDefault(id);

    /// <summary>A message that was carried out is not carried out again when it comes again.</summary>
    public void Remember(string id, byte[] reply)
    {
        if (!replies.TryAdd(id, reply))
            return;
        answered.Enqueue(id);
        if (answered.Count > RememberedReplies)
            replies.Remove(answered.Dequeue());
    }

    private void AnswerEarly()
    {
        if (Connect is not null && bytesUnheard > ManyUnheard)
            Answer(Encoding.UTF8.GetBytes(Connect));
    }

    private void Drop(Predicate<Delivery> those)
    {
        unheard.RemoveAll(those);
        bytesUnheard = unheard.Sum(static delivery => delivery.Frame.Length);
    }

    private readonly record struct Delivery(long Number, ReadOnlyMemory<byte> Frame, bool IsTalk);
}
