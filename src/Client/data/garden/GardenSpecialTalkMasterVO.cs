namespace Orvane.VO;

public class GardenSpecialTalkMasterVO
{
    public string code;
    public string unit_a_code;
    public int unit_a_grade;
    public string unit_b_code;
    public int unit_b_grade;
    public string unit_c_code;
    public int unit_c_grade;
    public string unit_d_code;
    public int unit_d_grade;
    public string scenario_code;
    public string remuneration_code;
    public int total_grade;
    public string talk_title;
}
