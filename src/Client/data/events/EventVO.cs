/*
 * Ties a player to an event and to a current_area_code there.
 */
namespace Orvane.VO;

public class EventVO
{
    public string event_code;
    public int player_id;
    public string current_area_code;
}
