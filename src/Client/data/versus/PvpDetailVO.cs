using Orvane.Core;

namespace Orvane.VO;

/// <summary>Where the player stands in the versus battles of an event.</summary>
public class PvpDetailVO
{
    public int player_id;
    public string pvp_code;
    public string event_code;

    /// <summary>The longest row of wins.</summary>
    public int max_win_count;
    public int point;

    /// <summary>The present row of wins.</summary>
    public int win_count;
    public int rate;

    public PvpDetailVO() { }

    public PvpDetailVO(string pvp_code, string event_code)
    {
        player_id = App.core.playerVO.id;
        this.pvp_code = pvp_code;
        this.event_code = event_code;
    }
}
