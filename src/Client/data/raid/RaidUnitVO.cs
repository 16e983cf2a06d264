namespace Orvane.VO;

/// <summary>A unit as the other members of a room see it.</summary>
public class RaidUnitVO : UnitVO
{
    public List<WeaponVO> weapons_info = [];
    public List<SupportUnitVO> supporters = [];
    public SpecialLevelGroupVO special_level_group;

    /// <summary>What it carries into the raid, whoever owns it.</summary>
    public override List<WeaponVO> weaponsInfo => weapons_info;

    public int raidPower => power + supporters.Sum(static supporter => supporter.supporter_power);

    public int raidCost => cost + supporters.Sum(static supporter => supporter.supporter_cost);
}
