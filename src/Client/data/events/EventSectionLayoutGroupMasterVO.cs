namespace Orvane.VO;

public class EventSectionLayoutGroupMasterVO
{
    public string code;
    public string event_section_code;
    public int object_group;
    public int kind;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public float width;
    public float height;
    public List<float> paddings;
    public List<float> spacings;
    public List<float> cell_sizes;
    public int start_corner_kind;
    public int start_axis_kind;
    public int child_alignment_kind;
}
