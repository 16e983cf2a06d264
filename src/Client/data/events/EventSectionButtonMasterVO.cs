namespace Orvane.VO;

public partial class EventSectionButtonMasterVO : TerminableVO
{
    public string event_section_code;
    public string image_name;
    public int view_kind;
    public int kind;
    public int kind_section_number;
    public string kind_code;
    public string item_code;
    public int object_group;
    public string require_quest_code;
    public string event_layout_group_code;
    public string group_number;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public string description;
    public string quest_icon_view_kind;

    public EventSectionMasterVO? event_section_master => throw new NotImplementedException();

    public EventMasterVO? event_master => throw new NotImplementedException();
}
