namespace Orvane.VO;

public class TeamMemberVO
{
    public int team_id;
    public int point;
    public string team_code;

    public TeamMasterVO? myTeamMaster => throw new NotImplementedException();
}
