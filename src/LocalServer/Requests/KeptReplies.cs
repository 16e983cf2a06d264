using LocalServer.Storage;

namespace LocalServer.Requests;

/// <summary>
/// The answers of the last minutes: whoever has not heard his own may ask again for so long, however much the others ask meanwhile.
/// </summary>
internal sealed class KeptReplies(TimeProvider time)
{
    private static readonly TimeSpan KeptFor = TimeSpan.FromMinutes(10);

    private readonly Queue<(DateTime Until, int Id, string Request)> kept = [];

    /// <summary>
    /// Which record has the answer to a request. In the file there is no order to what clients call their requests: to find a place for each
    /// name there would take longer than to keep the answer.
    /// </summary>
    private readonly Dictionary<string, int> ids = [];

    /// <summary>Takes over what the last run has left. What can't be read any more is no reason not to begin.</summary>
    public void Begin(Records records)
    {
        foreach (var reply in records.Readable<KeptReply>())
            if (reply is { Request: null } or { Path: null } or { Body.Text.IsEmpty: true })
                records.Remove(reply);
            else
                Note(reply);
        Trim(records);
    }

    /// <summary>What was answered to the request; null when it has not been carried out.</summary>
    public KeptReply? Find(Records records, string request) =>
        // When a transaction failed, the next one has given the record's number to another.
        ids.TryGetValue(request, out var id)
        && records.Find<KeptReply>(id) is { } reply
        && reply.Request == request
            ? reply
            : null;

    public void Keep(Records records, KeptReply reply)
    {
        Note(records.Add(reply));
        Trim(records);
    }

    public DateTime Now => time.GetUtcNow().UtcDateTime;

    private void Note(KeptReply reply)
    {
        kept.Enqueue((reply.At + KeptFor, reply.Id, reply.Request));
        ids[reply.Request] = reply.Id;
    }

    private void Trim(Records records)
    {
        while (kept.TryPeek(out var oldest) && (oldest.Until < Now || oldest.Until > Now + KeptFor + KeptFor))
        {
            kept.Dequeue();
            records.Remove<KeptReply>(oldest.Id);
            if (ids.GetValueOrDefault(oldest.Request) == oldest.Id)
                ids.Remove(oldest.Request);
        }
    }
}
