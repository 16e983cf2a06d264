namespace Orvane.VO;

public class RankingMasterVO
{
    public string code;
    public string name;
    public string event_code;
    public int kind;
    public string kind_code;
}
