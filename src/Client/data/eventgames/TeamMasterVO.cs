namespace Orvane.VO;

public class TeamMasterVO
{
    public string code;
    public string event_section_code;
    public string name;
}
