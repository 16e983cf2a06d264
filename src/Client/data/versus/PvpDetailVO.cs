namespace Orvane.VO;

public class PvpDetailVO
{
    public int player_id;
    public string pvp_code;
    public string event_code;
    public int max_win_count;
    public int point;
    public int win_count;
    public int rate;
}
