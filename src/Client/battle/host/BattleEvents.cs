using Newtonsoft.Json.Linq;

namespace Orvane.Battle;

/// <summary>
/// Commands on their way to the engine and messages on their way from it, by the time that they bear. What bears the same time keeps the
/// order in which it came, also when some of it has been taken already.
/// </summary>
internal sealed class BattleEvents
{
    /// <summary>A message of the engine, or a command for it.</summary>
    public readonly record struct EVENT_STRUCT(JObject? subscription, JObject? publish);

    public void Add(JToken? time, EVENT_STRUCT entry)
    {
        lock (entries)
            entries.Enqueue(entry, (ToMilliseconds(time), count++));
    }

    public bool TryTake(out EVENT_STRUCT entry)
    {
        lock (entries)
            return entries.TryDequeue(out entry, out _);
    }

    private readonly PriorityQueue<EVENT_STRUCT, (long Time, long Sequence)> entries = new();
    private long count;

    /// <summary>Whole numbers are milliseconds, reals and texts are seconds. What can't be read comes first.</summary>
    private static long ToMilliseconds(JToken? time) =>
        time?.Type switch
        {
            JTokenType.Integer => (long)time,
            JTokenType.Float => (long)((double)time * 1000),
            JTokenType.String when double.TryParse((string?)time, out double seconds) => (long)(seconds * 1000),
            _ => 0,
        };
}
