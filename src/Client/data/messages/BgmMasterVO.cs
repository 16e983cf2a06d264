namespace Orvane.VO;

public class BgmMasterVO
{
    public string code;
    public int bgm_location;
    public int kind;
    public string kind_option_1;
    public string kind_option_2;
    public string kind_option_3;
    public string bgm_filename;
    public string beginning_at;
    public string end_at;
}
