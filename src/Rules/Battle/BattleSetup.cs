using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>All that a battle takes from outside. With the same setup, commands and times it runs the same way to the letter.</summary>
public sealed class BattleSetup
{
    public required int battle_id { get; init; }

    /// <summary>The records of the battle by their codes. The battle only reads them.</summary>
    public required JObject snapshot { get; init; }

    public required IBattleMasters masters { get; init; }

    public required Random random { get; init; }

    public int quest_kind { get; init; }

    public ReportSalts salts { get; init; } = new("", "", "");

    /// <summary>Hears of the failures that the battle caught and survived.</summary>
    public System.Action<Exception> log_error { get; init; } = _ => { };
}

/// <summary>The secret texts in the tags of the result report; the server that checks the report holds the same.</summary>
public sealed record ReportSalts(string unit, string enemy, string report)
{
    public static ReportSalts read(string content_folder) =>
        JsonConvert.DeserializeObject<ReportSalts>(File.ReadAllText(Path.Combine(content_folder, "battle_report.json")))!;
}
