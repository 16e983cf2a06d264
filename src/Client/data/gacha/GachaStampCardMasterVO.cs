namespace Orvane.VO;

public class GachaStampCardMasterVO : TerminableVO
{
    public string code;
    public int stamp_card_count;
    public int stamp_count;
    public string item_code;
    public string unit_code;
    public int amount;
}
