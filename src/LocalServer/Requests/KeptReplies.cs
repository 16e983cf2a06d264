using LocalServer.Storage;

namespace LocalServer.Requests;

/// <summary>
/// The answers of the last minutes: whoever has not heard his own may ask again for so long, however much the others ask meanwhile.
/// </summary>
internal sealed class KeptReplies(TimeProvider time)
{
    private static readonly TimeSpan KeptFor = TimeSpan.FromMinutes(10);

    private readonly Queue<(DateTime Until, int Id)> _kept = [];

    /// <summary>Takes over what the last run has left.</summary>
    public void Begin(Records records)
    {
        foreach (var reply in records.All<KeptReply>())
            _kept.Enqueue((reply.At + KeptFor, reply.Id));
        Trim(records);
    }

    public void Keep(Records records, KeptReply reply)
    {
        if (records.Find<KeptReply>(reply.Request) is { } older)
            records.Remove(older);
        records.Add(reply);
        _kept.Enqueue((reply.At + KeptFor, reply.Id));
        Trim(records);
    }

    public DateTime Now => time.GetUtcNow().UtcDateTime;

    private void Trim(Records records)
    {
        while (_kept.TryPeek(out var oldest) && (oldest.Until < Now || oldest.Until > Now + KeptFor + KeptFor))
            if (records.Find<KeptReply>(_kept.Dequeue().Id) is { } reply)
                records.Remove(reply);
    }
}
