/*
 * Holds a team's points and looks its name up by team_code at each read.
 */
namespace Orvane.VO;

/// <summary>Where a team stands.</summary>
public class TeamVO
{
    public int id;
    public string team_code;
    public int total_point;

    public string? name => MasterVO.Instance.TeamMasterDic.Find(team_code)?.name;
}
