namespace Orvane.VO;

/// <summary>One of the teams into which an event section splits the players.</summary>
public class TeamMasterVO
{
    public string code;
    public string event_section_code;
    public string name;

    /// <summary>The name without the word for team, for narrow places.</summary>
    public string toggleName => name.Replace("チーム", "");
}
