using Newtonsoft.Json.Linq;

namespace Orvane.Battle;

/// <summary>
/// What the battle inside the client starts from: the snapshot of the start reply. When the battle has ended, its result report stands here,
/// for the server to check.
/// </summary>
public sealed class LocalBattleDataStore
{
    public static LocalBattleDataStore instance
    {
        get => kept ??= new();
        set => kept = value;
    }

    public static bool exist => instance is not null;

    public JObject? data { get; set; }

    /// <summary>The record of that code; none when the snapshot lacks it.</summary>
    public static JToken? get(string redis_key) => instance.data?[redis_key];

    public static void set(JObject document) => instance.data = document;

    public static void clear() => kept = null;

    private static LocalBattleDataStore? kept;
}
