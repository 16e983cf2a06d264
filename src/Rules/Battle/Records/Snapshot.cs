/*
 * Looks up required keys; a missing key and a value of another type end alike in a
 * SnapshotException.
 */
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>Reads the parts of a snapshot record that must be there.</summary>
static class Snapshot
{
    public static JObject Object(JObject record, string key) =>
        record[key] as JObject ?? throw new SnapshotException($"{record.Path} has no object '{key}'");

    public static JArray List(JObject record, string key) =>
        record[key] as JArray ?? throw new SnapshotException($"{record.Path} has no list '{key}'");

    /// <summary>
    /// A missing list throws at once, a wrong element only when the enumeration reaches it.
    /// </summary>
    public static IEnumerable<JObject> Objects(JObject record, string key) =>
        List(record, key).Select(element => element as JObject ?? throw new SnapshotException($"{element.Path} is no object"));
}
