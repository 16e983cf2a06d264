namespace Orvane.VO;

public class TrainingCampPartyBonusMasterVO
{
    public string code;
    public int kind;
    public List<string> kind_codes;
    public List<int> kind_values;
    public int target_num;
    public int success_ratio;
    public string description;
}
