namespace Orvane.VO;

public class TitleMasterVO
{
    public string code;
    public string name;
    public string image_name;
    public string description;
    public string expired_at;
}
