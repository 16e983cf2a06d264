using static BattleServer.target_const;

namespace BattleServer;

public sealed partial class TargetSelector
{
    /// <summary>The units that an effect with this aim strikes, seen from the given unit. A new list.</summary>
    public static List<Unit> targets_for(Unit unit, TARGET_TYPE target_kind, ActiveAbilityEffect? ability_effect = null) =>
        throw new NotImplementedException();
}
