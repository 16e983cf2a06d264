using Newtonsoft.Json.Linq;

namespace BattleServer;

/// <summary>Applies a player's order to use an ability; <paramref name="target_kind"/> is "player" or "enemy".</summary>
public sealed class AbilityCommandSetter(Battle battle, JObject command, string target_kind)
{
    readonly Battle battle = battle;
    readonly JObject command = command;
    readonly string target_kind = target_kind;

    /// <summary>The unit that is to act now; none when the order is refused, which leaves the unit's choice as it was.</summary>
    public PartyUnit? apply() => throw new NotImplementedException();
}
