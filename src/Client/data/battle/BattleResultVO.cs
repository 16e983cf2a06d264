using Newtonsoft.Json.Linq;

namespace Orvane.VO;

public class BattleResultVO
{
    public int ap;
    public int bp;
    public int ebp;
    public int rank_exp;
    public string required_item_code;
    public int required_item_num;
    public bool won;
    public BattleRewardVO reward;
    public BattleReportVO battleReportVO;
    public int total_time;
    public TowerChestVO tower_chest;
    public QuestResultVO questResultVO;
    public ScoreAttackResultVO scoreAttackResultVO;
    public int mage_point;
    public int clan_buff_ratio;
    public int current_clan_buff_ratio;
    public EventMasterVO event_master;
    public PvpMasterVO pvp_master;
    public bool time_attack_ranking_in;
    public string current_common_chapter_code;
    public string current_quillan_chapter_code;
    public string current_talvor_chapter_code;
    public string current_mireth_chapter_code;
    public string current_corvin_chapter_code;
    public List<BountyVO> displayable_bounties;
    public MatchingVO next_matching;

    /// <summary>What was completed for the alliance, also in battles before this one, and the player has still to be told.</summary>
    public List<ClanAchievement> clanAchievements = [];

    /// <summary>How those who fought have grown, as the server has it. It counts once the results have been shown.</summary>
    public JToken? units;

    public List<List<RewardItemVO>> total_damage_rewards = [];
    public List<List<RewardItemVO>> sp_score_attack_rewards = [];
}
