using LocalServer.Storage;
using Newtonsoft.Json.Linq;

namespace LocalServer.DamageRaces;

/// <summary>A player's best battle in one round of a race, and with whom he fought it.</summary>
public sealed class BestBattle : RoundRecord
{
    public long Damage { get; set; }

    /// <summary>As rankings show it.</summary>
    public JObject Party { get; set; } = [];
}
