using System.Collections.Concurrent;

namespace LocalServer.Requests;

/// <summary>How often somebody may do what others have to bear. Nobody is as fast by hand, and whoever is would drown all others.</summary>
/// <param name="most">Within ten seconds.</param>
public sealed class Pace(TimeProvider time, int most)
{
    private static readonly TimeSpan Span = TimeSpan.FromSeconds(10);

    private readonly ConcurrentDictionary<int, (DateTimeOffset Since, int Count)> counted = [];

    public bool Admits(int id)
    {
        var now = time.GetUtcNow();
        return counted
                .AddOrUpdate(id, _ => (now, 1), (_, own) => (now - own.Since).Duration() < Span ? (own.Since, own.Count + 1) : (now, 1))
                .Count <= most;
    }
}
