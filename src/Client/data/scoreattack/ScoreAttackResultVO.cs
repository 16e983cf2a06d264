/*
 * Carries the figures of one battle as plain fields; nothing here calculates or checks them, so a
 * total does not follow when one of its parts is changed.
 */
namespace Orvane.VO;

/// <summary>What one battle of a score attack brought, as the server counted it.</summary>
public partial class ScoreAttackResultVO
{
    public bool updatedPoint;
    public string remain_time_str;
    public int clear_point;
    public int time_point;
    public int alive_unit_count;
    public string death_penalty_rank_str;
    public double death_penalty;

    /// <summary>Percent.</summary>
    public int resthp_rate_ave;
    public string resthp_penalty_rank_str;
    public double resthp_penalty;
    public double total_score_rate;
    public int final_score;
    public int total_score;
    /// <summary>
    /// Both lists start empty, so a result that never sets them can be walked without a null check.
    /// </summary>
    public List<RewardItemVO> reward_items = [];
    public List<QuestVO> completed_quests = [];

    public bool UpdatedPoint
    {
        get => updatedPoint;
        set => updatedPoint = value;
    }
}
