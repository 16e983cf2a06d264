using Rules.Formulas;

namespace Orvane.VO;

/// <summary>A row, column or grid of buttons on the event page.</summary>
public class EventSectionLayoutGroupMasterVO
{
    public string code;
    public string event_section_code;
    public int object_group;

    /// <summary>1 a row, 2 a column, 3 a grid.</summary>
    public int kind;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public float width;
    public float height;

    /// <summary>Left, right, top, bottom.</summary>
    public List<float> paddings;

    /// <summary>Across, down. Rows and columns use the first.</summary>
    public List<float> spacings;

    /// <summary>Width, height.</summary>
    public List<float> cell_sizes;
    public int start_corner_kind;
    public int start_axis_kind;
    public int child_alignment_kind;

    public int padding_left => Rounding.TowardZero(At(paddings, 0));

    public int padding_right => Rounding.TowardZero(At(paddings, 1));

    public int padding_top => Rounding.TowardZero(At(paddings, 2));

    public int padding_bottom => Rounding.TowardZero(At(paddings, 3));

    public float spacings_x => At(spacings, 0);

    public float spacings_y => At(spacings, 1);

    public float cell_sizes_x => At(cell_sizes, 0);

    public float cell_sizes_y => At(cell_sizes, 1);

    /// <summary>0 upper left, 1 upper right, 2 lower left, 3 lower right.</summary>
    public int start_corner =>
        start_corner_kind switch
        {
            11 => 1,
            20 => 2,
            21 => 3,
            _ => 0,
        };

    /// <summary>0 across first, 1 down first.</summary>
    public int start_axis => start_axis_kind == 2 ? 1 : 0;

    /// <summary>Row by row from 0, upper left, to 8, lower right.</summary>
    public int child_alignment_ancher =>
        child_alignment_kind switch
        {
            11 => 1,
            12 => 2,
            20 => 3,
            21 => 4,
            22 => 5,
            30 => 6,
            31 => 7,
            32 => 8,
            _ => 0,
        };

    public EventSectionMasterVO? section_master => MasterVO.Instance.event_section_masters.Find(row => row.code == event_section_code);

    public List<EventSectionButtonMasterVO> button_masters =>
        [
            .. MasterVO
                .Instance.event_section_button_masters.Where(row => row.event_layout_group_code == code)
                .OrderBy(row => row.group_number, StringComparer.Ordinal),
        ];

    private static float At(List<float> values, int index) => index < values.Count ? values[index] : 0;
}
