namespace Orvane.VO;

public class TeamVO
{
    public int id;
    public string team_code;
    public int total_point;
}
