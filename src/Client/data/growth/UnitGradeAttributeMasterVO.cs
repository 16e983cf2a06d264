namespace Orvane.VO;

public class UnitGradeAttributeMasterVO : StatusVO
{
    public string group_code;
    public int level;
    public int power;
    public int discounted_cost;
    public string passive_ability_code;
    public List<UnitGradeRewardItemMasterVO> reward_item_masters;

    public bool isPassiveLvUp => throw new NotImplementedException();

    public bool haveMemoryIllustration => throw new NotImplementedException();

    public bool isBBMemoryIllustration => throw new NotImplementedException();

    public MemoryMasterVO? GetMemoryMaster => throw new NotImplementedException();
}
