namespace Orvane.VO;

public class TipsMasterVO : TerminableVO
{
    public string code;
    public int kind;
    public string event_code;
    public string title;
    public string content;
    public string unit_code;
    public string image_name;
    public int weight;
}
