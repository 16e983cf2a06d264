namespace LocalServer.Requests;

/// <summary>
/// How fast somebody may go on. By hand nobody comes near it; whoever is faster would fill the disk, or let all others wait. After a rest he may do
/// as much at once as in ten seconds.
/// </summary>
/// <param name="most">Within ten seconds.</param>
public sealed class Pace(TimeProvider time, int most)
{
    private static readonly TimeSpan Span = TimeSpan.FromSeconds(10);

    private readonly TimeSpan each = Span / most;
    private readonly long start = time.GetTimestamp();
    private readonly Lock counting = new();

    /// <summary>Until when each would have been busy if he had gone at this pace.</summary>
    private readonly Dictionary<string, TimeSpan> busy = [];
    private TimeSpan tidied;

    /// <summary>For what can be refused: that costs whoever is too fast nothing more.</summary>
    public bool Admits(string who)
    {
        lock (counting)
        {
            if (WaitAfter(who, out var until) > TimeSpan.Zero)
                return false;
            busy[who] = until;
            return true;
        }
    }

    /// <summary>For what nobody may lose: whoever is too fast has his turn later.</summary>
    /// <returns>False when he has gone meanwhile, or the server ends.</returns>
    public async Task<bool> Await(string who, CancellationToken gone, CancellationToken end = default)
    {
        TimeSpan wait;
        lock (counting)
        {
            wait = WaitAfter(who, out var until);
            busy[who] = until;
        }
        if (wait <= TimeSpan.Zero || await time.Wait(wait, gone, end))
            return true;
        // Nobody waits for what he himself has given up.
        lock (counting)
            if (busy.TryGetValue(who, out var until))
                busy[who] = until - each;
        return false;
    }

    /// <summary>Whether somebody was here lately.</summary>
    public bool Knows(string who)
    {
        lock (counting)
            return busy.ContainsKey(who);
    }

    /// <summary>From now on he is known by this name.</summary>
    /// <param name="before">What he was called until now: a new name makes nobody faster.</param>
    public void Note(string who, string before = "")
    {
        lock (counting)
            busy.TryAdd(who, busy.GetValueOrDefault(before, Now));
    }

    private TimeSpan Now => time.GetElapsedTime(start);

    /// <param name="until">How long he would be busy with one thing more.</param>
    private TimeSpan WaitAfter(string who, out TimeSpan until)
    {
        var now = Now;
        if (now < tidied || now - tidied > Span)
        {
            foreach (var (name, last) in busy)
                // A clock that was set back knows nothing of what was ahead.
                if (now < tidied || last + Span < now)
                    busy.Remove(name);
            tidied = now;
        }
        until = (busy.TryGetValue(who, out var before) && before > now ? before : now) + each;
        return until - now - Span;
    }
}
