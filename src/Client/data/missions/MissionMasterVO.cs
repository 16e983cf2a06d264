namespace Orvane.VO;

public class MissionMasterVO
{
    public string code;
    public string reward_code;
    public int reward_amount;
    public List<string> condition_codes;
}
