using BattleServer;
using static BattleServer.ActiveAbilityConst;

namespace Orvane.VO.Checks;

/// <summary>Whatever the battle engine can do is done by some skill. What nobody meets is as good as missing.</summary>
public sealed class EveryKindIsMet : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content) =>
        Missing(
            "active_ability_masters",
            content
                .Store.active_ability_masters.SelectMany(static row => row.effects ?? [])
                .Select(static effect => (ABILITY_KIND)effect.kind),
            IDLE_KINDS
        );

    /// <summary>A list without any effect is a part of the rows, and not judged.</summary>
    private static IEnumerable<MasterProblem> Missing<T>(string list, IEnumerable<T> used, IReadOnlyList<T> idle)
        where T : struct, Enum
    {
        var met = used.ToHashSet();
        return met.Count == 0
            ? []
            : Enum.GetValues<T>()
                .Except(met)
                .Except(idle)
                .Select(kind => new MasterProblem(list, 0, $"no row has an effect of the kind {kind} ({kind:D})"));
    }
}
