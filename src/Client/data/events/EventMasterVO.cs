namespace Orvane.VO;

public class EventMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string image_name;
    public string close_at;
    public string score_attack_code;
}
