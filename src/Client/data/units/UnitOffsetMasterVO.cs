/*
 * Holds the offsets and scales of one unit as bare numbers, for the whole and for face and body
 * apart; in a fresh object the scales are 0, not 1.
 */
namespace Orvane.VO;

public class UnitOffsetMasterVO
{
    public int id;
    public string code;
    public string unit_code;
    public int unit_kind;
    public int kind;
    public int kind_option;
    public float offset_x;
    public float offset_y;
    public float offset_z;
    public float scale_x;
    public float scale_y;
    public float scale_z;
    public float face_offset_x;
    public float face_offset_y;
    public float face_scale_x;
    public float face_scale_y;
    public float body_offset_x;
    public float body_offset_y;
    public float body_scale_x;
    public float body_scale_y;
}
