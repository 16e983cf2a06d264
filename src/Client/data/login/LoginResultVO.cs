namespace Orvane.VO;

/// <summary>Everything that the server knows of the player when he logs in.</summary>
public partial class LoginResultVO : IRecordHooks
{
    public string assets_version;
    public string faye_url;
    public string faye_name;
    public string authenticity_token;
    public string uuid;
    public string client_id;
    public bool is_server_for_main_battle;
    public bool is_server_for_sub_battle;
    public bool is_server_for_free_battle;
    public PlayerVO player;
    public List<UnitVO> units;
    public List<ItemVO> items;
    public List<MemorialCardVO> memorial_cards;
    public List<WorldBossEnemyVO> world_boss_enemies;
    public List<SpecialLevelGroupVO> special_level_groups;
    public List<LoginBonusVO> login_bonus;
    public ScoreAttackLoginRsultVO score_attack_login_result;
    public List<MatchingVO> matchings;

    /// <summary>The quest of a raid that the player's game has fallen out of; empty when there is none.</summary>
    public string left_raid;

    /// <summary>The others have fought it to its end.</summary>
    public bool left_raid_has_ended;

    /// <summary>The kind of item that was spent on a battle which ended with the player's game; 0 when there is none, and once he has been told.</summary>
    public int left_battle_cost;

    /// <summary>Those who fought there have had their turn by it, and rest.</summary>
    public bool left_battle_rests;

    /// <summary>
    /// The server's records were damaged, and the player stands where he stood then. Empty when all is well, and once he has been told.
    /// </summary>
    public string restored_from;

    public List<HomeBannerVO> home_banners;
    public List<HomeInformationVO> home_informations;
    public List<EventItemVO> event_items;
    public List<PvpDetailVO> pvp_details;
    public List<SubscribedPaymentItemVO> subscribed_payment_items;
}
