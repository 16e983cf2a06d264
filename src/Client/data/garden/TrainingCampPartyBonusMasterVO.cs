namespace Orvane.VO;

/// <summary>A condition on the party that makes a camp's success more likely.</summary>
public class TrainingCampPartyBonusMasterVO
{
    public string code;
    public int kind;
    public List<string> kind_codes;
    public List<int> kind_values;
    public int target_num;
    public int success_ratio;
    public string description;

    public enum KIND
    {
        ATTRIBUTE = 1,
        ATTRIBUTE_TYPE_NUM = 2,
        COST = 3,
        LEVEL = 4,
        GRADE = 5,
        ENHANCEMENT = 6,
        ROLE = 7,
        GROUP_KIND = 8,
        SPECIAL_LEVEL_SUM = 9,
        UNIT = 10,
    }
}
