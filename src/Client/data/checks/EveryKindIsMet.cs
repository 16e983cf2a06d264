using static BattleServer.ActiveAbilityConst;
using static BattleServer.PassiveAbilityConst;

namespace Orvane.VO.Checks;

/// <summary>Whatever the battle engine can do is done by some skill or passive ability. What nobody meets is as good as missing.</summary>
public sealed class EveryKindIsMet : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var skills = content.Store.active_ability_masters.SelectMany(static row => row.effects ?? []);
        var passives = content.Store.passive_ability_masters.SelectMany(static row => row.effects ?? []).ToList();
        return
        [
            .. Missing("active_ability_masters", skills.Select(static effect => (ABILITY_KIND)effect.kind), IDLE_KINDS),
            .. Missing("passive_ability_masters", passives.Select(static effect => (EFFECT_KINDS)effect.kind), []),
            .. Missing("passive_ability_masters", passives.Select(static effect => (CONDITION_KIND)effect.condition_kind), []),
        ];
    }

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
                .Select(kind => new MasterProblem(list, 0, $"no row has an effect of {typeof(T).Name} {kind} ({kind:D})"));
    }
}
