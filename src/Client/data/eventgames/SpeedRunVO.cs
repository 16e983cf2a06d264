using Orvane.Extensions;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>A race through a chain of enemy groups.</summary>
public class SpeedRunVO
{
    public string code;
    public string name;

    /// <summary>Milliseconds.</summary>
    public int limit_time;
    public int party_num;

    /// <summary>Milliseconds; below 1 when the player has none yet.</summary>
    public int best_time;
    public List<string> enemy_group_codes = [];
    public int requred_rank;
    public SpeedRunMissionMasterVO current_mission;
    public string beginning_at_str;
    public string end_at_str;

    public string limit_time_str => TimeText(limit_time);

    public string best_time_str => best_time < 1 ? "無し" : TimeText(best_time);

    public DateTime beginning_at => beginning_at_str.ToDateTime(DateTime.MinValue);

    public DateTime end_at => end_at_str.ToDateTime(DateTime.MaxValue);

    public string term_str => Utils.PeriodText(beginning_at, end_at);

    private static string TimeText(int milliseconds) => Utils.ConvertSecToTimeString(milliseconds / 1000, is_abbreviation: true);
}
