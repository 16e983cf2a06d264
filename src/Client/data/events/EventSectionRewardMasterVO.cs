namespace Orvane.VO;

public class EventSectionRewardMasterVO
{
    public string code;
    public string event_section_code;
    public int reward_kind;
    public int total_point;
    public int repeat_point;
    public List<EventSectionRewardItemMasterVO> items;
    public int total_contribution_point;
}
