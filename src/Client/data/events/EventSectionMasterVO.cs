namespace Orvane.VO;

public class EventSectionMasterVO : TerminableVO
{
    public string code;
    public string event_code;
    public int section_number;
    public int event_kind;
    public string banner_image_name;
    public float banner_offset_x;
    public float banner_offset_y;
    public float banner_offset_z;
    public string free_quest_enemy_group_code;
    public string free_quest_drop_item_code;
    public int free_quest_drop_item_num;
    public int free_quest_drop_item_ratio;
    public int tutorial_page_count;
    public string story_code;
    public string required_vote_item_code;

    public bool isOpen => throw new NotImplementedException();

    public EventMasterVO? event_master => throw new NotImplementedException();

    public List<EventSectionButtonMasterVO> button_masters => throw new NotImplementedException();

    public bool isIncludeTower => throw new NotImplementedException();
}
