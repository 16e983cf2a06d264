namespace Orvane.VO;

public class MsgVO
{
    public string code;
    public string text;
}
