namespace Orvane.VO;

public class HomeMasterVO : TerminableVO
{
    public string code;
    public string bg_name;
    public string sub_npc_code;
}
