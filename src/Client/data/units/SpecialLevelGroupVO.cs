namespace Orvane.VO;

/// <summary>The level that a unit's special skills have reached. A unit without such a record is at level 1.</summary>
public class SpecialLevelGroupVO
{
    public int unit_id;
    public int level;

    /// <summary>The special skills that the unit has, in the order in which they are shown.</summary>
    public List<string> active_ability_group_codes;

    public bool isLevelUp;

    /// <summary>The special skills at the level reached; one that the master data lacks there is left out.</summary>
    public List<ActiveAbilityMasterVO> specialAbilityMasterVOs =>
        [
            .. active_ability_group_codes
                .Select(group => MasterVO.Instance.active_ability_masters.Find(skill => skill.level == level && skill.group_code == group))
                .OfType<ActiveAbilityMasterVO>(),
        ];
}
