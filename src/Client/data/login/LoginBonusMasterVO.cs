namespace Orvane.VO;

public class LoginBonusMasterVO : TerminableVO
{
    public string code;
    public string name;
    public string image_name;
    public List<LoginBonusItemMasterVO> items;
    public int kind;
    public int not_login_days;
    public string effect_resource;
    public string voice_resource;
    public bool repeat;
    public int day_count;
    public string guide_name;
    public string guide_message;
}
