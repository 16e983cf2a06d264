using BattleServer;
using static BattleServer.ActiveAbilityConst;

namespace Orvane.VO.Checks;

/// <summary>A skill uses up the statuses that it asks for. One that asks for a status which the battle engine can't end is never ready.</summary>
public sealed class RequiredStatusesCanEnd : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var endless = content
            .Store.buff_masters.Where(static status => !Unit.can_be_required((ABILITY_KIND)status.kind))
            .Select(static status => status.code)
            .ToHashSet();
        return content.Store.active_ability_masters.SelectMany(
            (skill, index) =>
                (skill.required_buff_codes ?? [])
                    .Where(endless.Contains)
                    .Select(code => new MasterProblem(
                        "active_ability_masters",
                        index + 1,
                        $"asks for {code}, whose kind no skill can use up"
                    ))
        );
    }
}
