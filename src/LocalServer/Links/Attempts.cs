using System.Collections.Concurrent;
using LocalServer.Requests;

namespace LocalServer.Links;

/// <summary>Wrong passwords and phrases, so that nobody can go on guessing one. They outlive the requests that were refused for them.</summary>
public sealed class Attempts(TimeProvider time)
{
    private const int Most = 10;

    /// <summary>With so many a phrase of four digits is hardly ever found.</summary>
    private const int MostAtRoom = 50;

    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(5);

    private readonly ConcurrentDictionary<string, (int Count, DateTimeOffset Last)> wrong = [];
    private readonly ConcurrentDictionary<string, string> lastGuesses = [];

    /// <summary>By the rooms that did not open to them.</summary>
    private readonly ConcurrentDictionary<int, int> wrongAtRooms = [];

    public void Admit(string account)
    {
        if (this.wrong.TryGetValue(account, out var wrong) && wrong.Count >= Most && time.GetUtcNow() - wrong.Last < Rest)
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

    /// <summary>Admits a guess that tells something whether it is right or wrong. The same once more tells nothing new, and does not count.</summary>
    /// <returns>Whether it counts.</returns>
    public bool Guess(string account, string guess)
    {
        if (lastGuesses.TryGetValue(account, out var last) && last == guess)
            return false;
        Admit(account);
        Note(account, isRight: false);
        lastGuesses[account] = guess;
        return true;
    }

    /// <summary>A phrase was wrong for the room, whoever has named it: many together guess as well as one.</summary>
    public void NoteAt(int room) => wrongAtRooms.AddOrUpdate(room, 1, static (_, count) => count + 1);

    /// <summary>Whether the next phrase that is right for the room may have been guessed.</summary>
    public bool WereTooManyAt(int room) => wrongAtRooms.GetValueOrDefault(room) >= MostAtRoom;

    public void Forget(int room) => wrongAtRooms.TryRemove(room, out _);
}
