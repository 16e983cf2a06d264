namespace Orvane.VO;

public class RaidUnitVO : UnitVO
{
    public List<WeaponVO> weapons_info;
    public List<SupportUnitVO> supporters;
    public SpecialLevelGroupVO special_level_group;
}
