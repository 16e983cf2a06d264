namespace Orvane.VO;

/// <summary>How the teams of an event stand, and what the player has done for his.</summary>
public class TeamBattleInfo
{
    public List<TeamVO> teams = [];

    /// <summary>Null while the player belongs to none.</summary>
    public TeamMemberVO? team_member;

    /// <summary>The player's among them.</summary>
    public TeamVO? yourTeamVO => teams.Find(team => team.id == team_member?.team_id);

    /// <summary>The player has only now been given a team.</summary>
    public bool isFirst;
}
