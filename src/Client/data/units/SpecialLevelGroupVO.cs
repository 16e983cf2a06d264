namespace Orvane.VO;

public class SpecialLevelGroupVO
{
    public int unit_id;
    public int level;
    public List<string> active_ability_group_codes;
    public bool isLevelUp;

    public List<ActiveAbilityMasterVO> specialAbilityMasterVOs => throw new NotImplementedException();
}
