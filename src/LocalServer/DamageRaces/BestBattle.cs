using System.Text.Json.Nodes;
using LocalServer.Storage;

namespace LocalServer.DamageRaces;

/// <summary>A player's best battle in one round of a race, and with whom he fought it.</summary>
public sealed class BestBattle : RoundRecord
{
    public long Damage { get; set; }

    /// <summary>As rankings show it.</summary>
    public JsonObject Party { get; set; } = [];
}
