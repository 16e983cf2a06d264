using LocalServer.Masters;
using Newtonsoft.Json.Linq;
using Rules.Masters;

namespace LocalServer.Tests;

/// <summary>The game's own rows.</summary>
internal static class Samples
{
    public static MasterRows Masters { get; } = On(new DateTime(2026, 4, 1, 12, 0, 0));

    public static MasterRows On(DateTime day) => new(GameFolder.Content, day);

    /// <summary>The fighters with whom somebody has won his place in a ranking.</summary>
    public static List<string> RankedCodes(JToken place) =>
        [
            .. place["parties"]!
                .Children<JObject>()
                .SelectMany(static party => party.Properties())
                .Where(static property => property.Name.StartsWith("unit_code_", StringComparison.Ordinal))
                .Select(static property => (string)property.Value!),
        ];
}
