/*
 * Keeps the state of the logged-in player in public fields that the rest of the class and the
 * quest code read directly. When a record has been deserialized, OnAfterDeserialize decides
 * whether to call Install, which makes all_parties, badge and display_id those of the session;
 * these must be filled by then. GetPlayerExp and GetWillRank work out the rank progress from
 * rank_exp. Some balances exist twice, as a plain number and as a reactive property, and assigning
 * one does not change the other.
 */
using R3;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>The logged-in player: his balances, his progress, and what the server sends along with him.</summary>
public partial class PlayerVO : PlayerVOBase
{
    public const int TOWER_UNLOCK_RANK = 10;
    public const int SPEED_RUN_UNLOCK_RANK = 30;
    /// <summary>
    /// A readonly field and not a constant, so it cannot be used as a case label or in an
    /// attribute.
    /// </summary>
    public static readonly int STATUS_PROLOGUE = 1;

    public const int TUTORIAL_FIRST_STEP = 100;
    public const int TUTORIAL_UNIT = 101;
    public const int TUTORIAL_SHOP = 102;
    public const int TUTORIAL_WORKSHOP = 103;
    public const int TUTORIAL_ZIROZEVIV_AREA = 104;
    public const int TUTORIAL_MAX_PARTIES = 105;
    public const int TUTORIAL_TOWER = 106;
    public const int TUTORIAL_GACHA = 107;
    public const int TUTORIAL_RAID = 108;
    public const int TUTORIAL_HYAKKI = 109;
    /// <summary>
    /// Takes its number from the shared LessonKind, so it follows a change there, while its
    /// neighbours are plain literals.
    /// </summary>
    public const int TUTORIAL_TOWER_SIXTH = (int)LessonKind.TowerSixth;
    public const int TUTORIAL_REGION = 201;
    public const int TUTORIAL_HOME = 202;
    public const int TUTORIAL_XMAS = 901;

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
    /// <summary>
    /// Counts over all ranks, not within the current one: GetWillRank compares it with
    /// total_required_exp, and ExpWithin subtracts what the rank requires. With 1200 here and 1000
    /// required, 200 are left within the rank.
    /// </summary>
    public int rank_exp;
    public int max_weapon_count;
    public int current_area_code;

    public string current_common_chapter_code;

    /// <summary>The chapter of the episode <c>QUILLON</c>.</summary>
    public string current_quillan_chapter_code;

    public string current_talvor_chapter_code;
    public string current_mireth_chapter_code;
    public string current_corvin_chapter_code;

    /// <summary>
    /// OnAfterDeserialize reads its Count, so it starts empty and not null. The player's own record
    /// with no parties in it does not replace those of a persisted session.
    /// </summary>
    public List<PartyVO> all_parties = [];
    public List<TowerVO> towers = [];
    public List<EventVO> events = [];
    public List<AreaVO> areas = [];
    /// <summary>
    /// QuestMasterVO searches this list by quest_code and takes the first match. A quest without an
    /// entry counts as not cleared, with none of its daily entries used.
    /// </summary>
    public List<QuestVO> quests = [];
    public List<GardenSpecialTalkVO> garden_special_talks = [];
    public List<GachaVO> gachas = [];
    public List<GachaStampCardVO> gacha_stamp_cards = [];
    public List<AvatarVO> avatars = [];
    public AchievementVO next_challenge_achievement;
    public List<BlockVO> blocked_players = [];
    public List<int> unlocked_tutorials = [];
    public List<string> seen_story_codes = [];
    public List<string> burst_break_unit_codes = [];
    public int max_market_item_count;

    /// <summary>None until the server has sent the player.</summary>
    public BadgeVO badge;

    public List<WeaponVO> weapons = [];
    public List<BountyVO> displayable_bounties = [];
    public List<AchievementVO> achievements = [];
    public List<MemorialCardVO> memorial_cards = [];
    public ScoreAttackMemberVO score_attack_member = new();
    public List<SpScoreAttackMemberVO> current_sp_score_attack_members = [];
    public List<SpScoreAttackContributionVO> sp_score_attack_contributions = [];
    public MemorialCollectBonusVO memorial_collect_bonus = new();
    public List<SpecialLevelGroupVO> special_level_groups = [];
    public List<VoteCharaVO> vote_charas = [];
    public List<VoteReceivedRewardAmountVO> vote_received_reward_amounts = [];
    public List<BattlePassVO> battle_passes = [];
    public List<TeamMemberVO> team_members = [];
    public List<RankUpGroupVO> rank_up_groups = [];
    public List<TrainingCampPartyVO> progress_training_camp_parties = [];
    public GuardianBaseVO guardian_base;
    public MageBattleRankingsResultVO mage_ranking;
    public GuardianVO battling_guardian;
    public string guardian_battle_possible_at;
    public bool clan_result_flg;
    public int clan_buff_ratio;
    public string cost_expanded_until;
    public List<KeyRingVO> key_rings = [];
    public List<UnitTradeVO> unit_trades = [];

    /// <summary>What the screens see of <see cref="bp"/>.</summary>
    public ReactiveProperty<int> bpr = new(0);

    /// <summary>What the screens see of <see cref="ebp"/>.</summary>
    public ReactiveProperty<int> ebpr = new(0);

    /// <summary>
    /// A new subscriber gets the current value at once, so 0 arrives first if nothing has been set.
    /// Setting an equal value notifies nobody.
    /// </summary>
    public ReactiveProperty<int> personalRanking = new(0);

    /// <summary>Versus battles won in a row.</summary>
    [NonSerialized]
    public int winCount;

    [NonSerialized]
    public bool unlocked_xmas_tutorial;

    /// <summary>Set between the creation of the player and his first tutorial.</summary>
    [NonSerialized]
    public bool isFirst;

    /// <summary>
    /// Starts at MaxValue like lastLoginAtAsDate in the base class, which ToDateTimeOnce takes by
    /// reference to keep its result. Until something is stored, a direct comparison with the
    /// current time places it in the future.
    /// </summary>
    public DateTime guardianBattlepossibleAsDate = DateTime.MaxValue;
    public DateTime costExpandedUntilAsDateTime = DateTime.MaxValue;

    /// <summary>The menu's battle pass icon is out of date.</summary>
    public bool UpdateBattlePassBadgeFlag { get; set; }

    public enum OS_TYPE
    {
        EDITOR = 0,
        IOS = 1,
        ANDROID = 2,
        VANTOR = 3,
        SBPS = 4,
    }

    /// <summary>
    /// Fixed, whatever device the client runs on; IsSBPSUser has no influence on it.
    /// </summary>
    public OS_TYPE osType => OS_TYPE.ANDROID;

    /// <summary>
    /// Gives the member's name, here "ANDROID", and not its number 2, so renaming the enum member
    /// changes the key.
    /// </summary>
    public string osTypeKey => osType.ToString();

    /// <summary>Pays on the card page. So far nobody does: all go to the store.</summary>
    public static bool IsSBPSUser { get; set; }
}
