namespace Orvane.VO;

public class VoiceMasterVO
{
    public string unit_code;
    public int kind;
    public string number;
    public int start_month;
    public int end_month;
    public int start_day;
    public int end_day;
    public int start_time;
    public int end_time;
    public bool is_book_play;
    public string message;
    public bool is_once_play;
    public int required_grade;
    public int continue_order;
    public bool is_transform;
    public string messenger_name;

    public string voice_path => throw new NotImplementedException();
}
