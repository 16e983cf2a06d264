using System.Collections.Concurrent;

namespace LocalServer.Requests;

/// <summary>What can go wrong with an answer, for tests of how clients take it.</summary>
public enum Fault
{
    /// <summary>The request is refused with <see cref="PlannedFault.Status"/> and not carried out.</summary>
    Refuse,

    /// <summary>The request is refused by a status of the protocol below: 401, 409, 500 ...</summary>
    HttpError,

    /// <summary>What the request changes can't be written, since the disk is full.</summary>
    FullDisk,

    /// <summary>The answer is right, but comes <see cref="PlannedFault.Status"/> milliseconds late, by the server's clock.</summary>
    Late,

    /// <summary>Nothing is answered until the client gives up.</summary>
    Stall,

    /// <summary>The line breaks in the middle of the answer.</summary>
    HalfBody,

    /// <summary>The answer claims to be longer than it is.</summary>
    WrongLength,

    /// <summary>The answer says nothing of its status.</summary>
    NoStatus,

    /// <summary>The answer is no JSON, or whatever <see cref="PlannedFault.Message"/> says.</summary>
    Rubbish,

    /// <summary>The server dies before it carries the request out.</summary>
    DieBefore,

    /// <summary>The server dies when the request is carried out and before it is answered.</summary>
    DieAfter,
}

/// <param name="Path">As the routes have it: <c>users/login</c>.</param>
/// <param name="Status">For the faults that answer with a number.</param>
/// <param name="Times">How often it happens.</param>
public sealed record PlannedFault(string Path, Fault Fault, int Status = 1, string Message = "", int Times = 1);

/// <summary>The faults that tests have asked for.</summary>
public sealed class Faults
{
    private readonly ConcurrentDictionary<string, PlannedFault> planned = [];
    private int held;

    /// <summary>Decides for each path for which nothing is planned; null lets it be answered.</summary>
    public Func<string, PlannedFault?>? Whim { get; set; }

    /// <summary>How many requests are kept waiting now.</summary>
    public int Held => Volatile.Read(ref held);

    public void Plan(PlannedFault fault) => planned[fault.Path] = fault;

    public void Clear() => planned.Clear();

    /// <summary>Keeps a request waiting until its fault is over or nobody waits for it any more.</summary>
    internal async Task Hold(PlannedFault fault, TimeProvider time, CancellationToken gone, CancellationToken end)
    {
        var over = fault.Fault == Fault.Late ? TimeSpan.FromMilliseconds(fault.Status) : Timeout.InfiniteTimeSpan;
        Interlocked.Increment(ref held);
        await time.Wait(over, gone, end);
        Interlocked.Decrement(ref held);
    }

    internal PlannedFault? Next(string path)
    {
        if (!planned.TryGetValue(path, out var fault))
            return Whim?.Invoke(path);
        if (fault.Times > 1)
            planned[path] = fault with { Times = fault.Times - 1 };
        else
            planned.TryRemove(path, out _);
        return fault;
    }
}
