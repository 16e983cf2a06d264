namespace Orvane.VO.Checks;

/// <summary>A bounty asks for a creature, however strong, or for a skill at any level: its codes name groups.</summary>
public sealed class BountyTargets : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var bounties = content.Store.bounty_masters;
        var creatures = content.Store.enemy_unit_masters.Select(row => row.name_group).ToHashSet();
        var skills = content.Store.active_ability_masters.Select(row => row.group_code).ToHashSet();
        for (var index = 0; index < bounties.Count; index++)
        {
            var known = bounties[index].category == (int)BountyMasterVO.CATEGORY.SHOW_SKILL ? skills : creatures;
            foreach (var target in bounties[index].bountyKindDatas)
                if (!string.IsNullOrEmpty(target.code) && !known.Contains(target.code))
                    yield return new MasterProblem("bounty_masters", index + 1, $"'{target.code}' is no group that a bounty can ask for");
        }
    }
}
