using System.Collections.Concurrent;
using LocalServer.Requests;

namespace LocalServer.Links;

/// <summary>Wrong passwords and phrases, so that nobody can go on guessing one. They outlive the requests that were refused for them.</summary>
public sealed class Attempts(TimeProvider time)
{
    private const int Most = 10;
    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(5);

    private readonly ConcurrentDictionary<string, (int Count, DateTimeOffset Last)> wrong = [];
    private readonly ConcurrentDictionary<string, string> lastGuesses = [];

    public void Admit(string account)
    {
        if (CountOf(account) >= Most)
            throw new Refusal("何度も間違えています。しばらくしてから、もう一度お試しください。");
    }

    public void Note(string account, bool isRight)
    {
        var now = time.GetUtcNow();
        if (isRight)
            wrong.TryRemove(account, out _);
        else
            wrong.AddOrUpdate(account, _ => (1, now), (_, wrong) => now - wrong.Last < Rest ? (wrong.Count + 1, now) : (1, now));
    }

    /// <summary>How many wrong ones there were lately.</summary>
    public int CountOf(string account) => wrong.TryGetValue(account, out var own) && time.GetUtcNow() - own.Last < Rest ? own.Count : 0;

    /// <summary>Admits a guess that tells something whether it is right or wrong.</summary>
    /// <returns>False for the same once more, which tells nothing new and does not count.</returns>
    public bool Guess(string account, string guess)
    {
        if (lastGuesses.TryGetValue(account, out var last) && last == guess)
            return false;
        Admit(account);
        Note(account, isRight: false);
        lastGuesses[account] = guess;
        return true;
    }
}
