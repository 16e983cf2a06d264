namespace Orvane.VO;

public class SpeedRunMissionMasterVO
{
    public int kind;
    public int value;
    public int job_kind;
    public List<int> excluded_attributes;
}
