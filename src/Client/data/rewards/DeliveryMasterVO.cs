namespace Orvane.VO;

public class DeliveryMasterVO
{
    public string code;
    public string required_code;
    public int required_amount;
    public string collecting_quest_code;
    public string speaker_code;
    public string serif;
}
