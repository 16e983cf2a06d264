namespace Orvane.VO;

public partial class PlayerVO : PlayerVOBase
{
    public string player_ch;
    public string player_battle_ch;
    public string player_private_chat_ch;
    public string vask_id;
    public int ap;
    public int bp;
    public int ebp;
    public string next_ap_recovery_at;
    public string next_bp_recovery_at;
    public int money;
    public int free_power;
    public int paid_power;
    public int clan_last_received_point;
    public int world_boss_last_received_point;
    public int world_boss_attackable_count;
    public int rank_exp;
    public int max_weapon_count;
    public int current_area_code;
    public string current_common_chapter_code;
    public string current_quillan_chapter_code;
    public string current_talvor_chapter_code;
    public string current_mireth_chapter_code;
    public string current_corvin_chapter_code;
    public List<PartyVO> all_parties;
    public List<TowerVO> towers;
    public List<EventVO> events;
    public List<AreaVO> areas;
    public List<QuestVO> quests;
    public List<GardenSpecialTalkVO> garden_special_talks;
    public List<GachaVO> gachas;
    public List<GachaStampCardVO> gacha_stamp_cards;
    public List<AvatarVO> avatars;
    public AchievementVO next_challenge_achievement;
    public List<BlockVO> blocked_players;
    public List<int> unlocked_tutorials;
    public List<string> seen_story_codes;
    public List<string> burst_break_unit_codes;
    public int max_market_item_count;
    public BadgeVO badge;
    public List<WeaponVO> weapons;
    public List<BountyVO> displayable_bounties;
    public List<AchievementVO> achievements;
    public List<MemorialCardVO> memorial_cards;
    public ScoreAttackMemberVO score_attack_member;
    public List<SpScoreAttackMemberVO> current_sp_score_attack_members;
    public List<SpScoreAttackContributionVO> sp_score_attack_contributions;
    public MemorialCollectBonusVO memorial_collect_bonus;
    public List<SpecialLevelGroupVO> special_level_groups;
    public List<VoteCharaVO> vote_charas;
    public List<VoteReceivedRewardAmountVO> vote_received_reward_amounts;
    public List<BattlePassVO> battle_passes;
    public List<TeamMemberVO> team_members;
    public List<RankUpGroupVO> rank_up_groups;
    public List<TrainingCampPartyVO> progress_training_camp_parties;
    public GuardianBaseVO guardian_base;
    public MageBattleRankingsResultVO mage_ranking;
    public GuardianVO battling_guardian;
    public string guardian_battle_possible_at;
    public bool clan_result_flg;
    public int clan_buff_ratio;
    public string cost_expanded_until;
    public List<KeyRingVO> key_rings;
    public int winCount;
    public DateTime guardianBattlepossibleAsDate;
    public DateTime costExpandedUntilAsDateTime;
    public bool UpdateBattlePassBadgeFlag;
    public bool unlocked_xmas_tutorial;
    public bool isFirst;

    public SpScoreAttackMemberVO? currentSpScoreAttackMember => throw new NotImplementedException();

    public List<RankUpGroupVO> AvailableRankUpGroups => throw new NotImplementedException();

    public int power => throw new NotImplementedException();

    public bool IsUnlockTutorial(int kind) => throw new NotImplementedException();

    public BattlePassVO? CurrentBattlePass(int kind) => throw new NotImplementedException();
}
