namespace Orvane.VO;

/// <summary>The player's place in a team.</summary>
public class TeamMemberVO
{
    public int team_id;
    public int point;
    public string team_code;

    /// <summary>Nothing when the team's event has left the master data.</summary>
    public TeamMasterVO? myTeamMaster => MasterVO.Instance.TeamMasterDic.Find(team_code);
}
