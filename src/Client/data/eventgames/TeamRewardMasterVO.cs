/*
 * Ties a team_rank within an event section to a list of reward items.
 */
namespace Orvane.VO;

public class TeamRewardMasterVO
{
    public string code;
    public string event_section_code;
    public int team_rank;
    public List<TeamRewardItemMasterVO> items;
}
