using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>A special matchup: so many percent more against one enemy, or against all when it names none.</summary>
public sealed record SpMaster(string sp_attack_from, string sp_attack_enemy, int hp)
{
    public static List<SpMaster> list_from(JToken? rows) =>
        rows is JArray array
            ?
            [
                .. array.Select(row => new SpMaster(
                    (string?)row["sp_attack_from"] ?? "",
                    (string?)row["sp_attack_enemy"] ?? "",
                    (int)row["hp"]!
                )),
            ]
            : [];
}
