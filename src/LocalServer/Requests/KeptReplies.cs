using LocalServer.Storage;

namespace LocalServer.Requests;

/// <summary>
/// The answers of the last minutes: whoever has not heard his own may ask again for so long, however much the others ask meanwhile. A client
/// asks again before it goes on, so of each account only the newest are kept: nobody fills the disk with his own.
/// </summary>
internal sealed class KeptReplies(TimeProvider time)
{
    private const int MostOfAccount = 32;

    /// <summary>Of those who have none, who are told nothing but names and tokens.</summary>
    private const int MostOfStrangers = 10_000;

    private static readonly TimeSpan KeptFor = TimeSpan.FromMinutes(10);

    /// <summary>
    /// By the numbers of their records, which grow with time. When a transaction failed, the next one gives the record's number to another.
    /// </summary>
    private readonly Dictionary<int, (DateTime Until, int AccountId, string Request)> kept = [];

    private readonly Dictionary<int, Queue<int>> ofAccounts = [];

    /// <summary>
    /// Which record has the answer to a request. In the file there is no order to what clients call their requests: to find a place for each
    /// name there would take longer than to keep the answer.
    /// </summary>
    private readonly Dictionary<string, int> ids = [];

    /// <summary>None is older than this one.</summary>
    private int oldest = int.MaxValue;

    /// <summary>Takes over what the last run has left. What can't be read any more is no reason not to begin.</summary>
    public void Begin(Records records)
    {
        foreach (var reply in records.Outlines<KeptReply>("body"))
            if (reply is { Request: null } or { Path: null } || IsOver(reply.At + KeptFor))
                records.Remove<KeptReply>(reply.Id);
            else
                Note(records, reply);
    }

    /// <summary>What was answered to the request; null when it has not been carried out.</summary>
    public KeptReply? Find(Records records, string request) =>
        ids.TryGetValue(request, out var id)
        && records.Find<KeptReply>(id) is { } reply
        && reply.Request == request
        && !reply.Body.Text.IsEmpty
            ? reply
            : null;

    public void Keep(Records records, KeptReply reply) => Note(records, records.Add(reply));

    public DateTime Now => time.GetUtcNow().UtcDateTime;

    private void Note(Records records, KeptReply reply)
    {
        if (kept.Remove(reply.Id, out var undone))
            ids.Remove(undone.Request);
        kept[reply.Id] = (reply.At + KeptFor, reply.AccountId, reply.Request);
        ids[reply.Request] = reply.Id;
        oldest = Math.Min(oldest, reply.Id);
        if (!ofAccounts.TryGetValue(reply.AccountId, out var own))
            ofAccounts[reply.AccountId] = own = [];
        own.Enqueue(reply.Id);
        while (own.Count > (reply.AccountId == 0 ? MostOfStrangers : MostOfAccount))
            if (own.Dequeue() is var id && kept.TryGetValue(id, out var first) && first.AccountId == reply.AccountId)
                Drop(records, id);
        for (; oldest < reply.Id; oldest++)
            if (kept.TryGetValue(oldest, out var next))
            {
                if (!IsOver(next.Until))
                    break;
                Drop(records, oldest);
            }
    }

    /// <summary>Also what a clock has written that was ahead.</summary>
    private bool IsOver(DateTime until) => until < Now || until > Now + KeptFor + KeptFor;

    private void Drop(Records records, int id)
    {
        records.Remove<KeptReply>(id);
        if (kept.Remove(id, out var dropped) && ids.GetValueOrDefault(dropped.Request) == id)
            ids.Remove(dropped.Request);
    }
}
