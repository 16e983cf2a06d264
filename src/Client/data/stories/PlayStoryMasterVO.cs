namespace Orvane.VO;

public class PlayStoryMasterVO
{
    public string code;
    public string group_code;
    public int sort_order;
    public string title;
    public string story_code;
    public int pair_kind;
    public string pair_kind_code;
    public List<PlayStoryKeyMasterVO> keys;
    public bool is_asmr;
    public int play_timing_kind;
}
