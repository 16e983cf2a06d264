namespace Orvane.VO;

public class TitleBackGroundMasterVO : TerminableVO
{
    public string code;
    public string bg_name;
}
