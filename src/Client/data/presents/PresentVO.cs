namespace Orvane.VO;

public class PresentVO
{
    public int id;
    public string subject;
    public string attach_code;
    public int attach_num;
    public string attach_name;
    public string time_limit_words;
    public string received_at;
}
