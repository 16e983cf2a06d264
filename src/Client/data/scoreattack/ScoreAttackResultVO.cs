namespace Orvane.VO;

public class ScoreAttackResultVO
{
    public bool updatedPoint;
    public string remain_time_str;
    public int clear_point;
    public int time_point;
    public int alive_unit_count;
    public string death_penalty_rank_str;
    public double death_penalty;
    public int resthp_rate_ave;
    public string resthp_penalty_rank_str;
    public double resthp_penalty;
    public double total_score_rate;
    public int final_score;
    public int total_score;
    public List<RewardItemVO> reward_items;
    public List<QuestVO> completed_quests;
}
