/*
 * Holds the limits, prices, ratios and unlock ranks by which the game is tuned, as public fields
 * that keep the names of the record. They have their language defaults until the settings are
 * loaded, so nothing should calculate with them before then. The start of the tower rotation
 * arrives as text and is read as a time through a property that keeps its result in a private
 * field.
 */
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>The game's settings, which come with the master data.</summary>
public partial class GameInfoVO
{
    public const int SCREEN_WIDTH = 1136;
    public const int SCREEN_HEIGHT = 640;

    /// <summary>The weekday on which the towers begin anew: Monday.</summary>
    public const int TOWER_RESET = 1;

    /// <summary>Stands for the player's name in stories and messages.</summary>
    public const string PLAYER_NAME_REPLACEMENT = "(player)";

    /// <summary>What stands for the player's name in older texts.</summary>
    public const string PLAYER_NAME_REPLACEMENT_02 = "主人公";

    /// <summary>
    /// Handed by reference to ToDateTimeOnce, which works with it as the place for the parsed time;
    /// DateTime.MaxValue is what it holds before the first read.
    /// </summary>
    private DateTime towerGroupRotationBeginningAt = DateTime.MaxValue;

    public string game_start_area_code;
    public int limit_money;
    public int limit_power;
    public int max_ap;
    /// <summary>
    /// Is 0 until the settings are loaded, and an integer division by it would then throw.
    /// </summary>
    public int recover_ap_interval_seconds;
    public int matching_poll_interval;
    public int paid_ap_power;
    public int paid_ap;

    /// <summary>When the game's day begins: only its time of day counts.</summary>
    public string date_time_string_to_reset_day;

    public int day_of_week_to_reset_week;
    public int point_to_expand_weapon_count;
    public int weapon_expand_limit_count;
    public int weapon_count_to_be_expanded;
    public int receive_area_reward_per_quests;
    public int power_to_expand_unit_cost;
    public int expanded_cost;
    public int tower_useable_rank;
    public int market_useable_rank;
    public int support_unit_useable_rank;
    public int support_unit_status_ratio;
    public int support_unit_cost_ratio;
    public int max_bp;
    public int paid_bp_power;
    public int paid_bp;
    public int max_ebp;
    public int paid_ebp_power;
    public int paid_ebp;
    public int training_camp_party_max_count;
    public int training_camp_unit_max_count;
    public int first_ability_unlocked_grade;
    public int second_ability_unlocked_grade;
    public int third_ability_unlocked_grade;
    public int max_present_count_to_unit;
    public int max_revivable_tower_unit_count;
    public int need_hours_to_revive_tower_unit;
    public int max_tower_chest_count;
    public string tower_group_rotation_beginning_at;
    /// <summary>
    /// MarketItemVO passes this to MarketPrice.WithTax to get what a buyer pays.
    /// </summary>
    public int market_tax;
    public int point_to_expand_market_item_count;
    public int market_item_count_to_be_expanded;
    /// <summary>
    /// These three start at 2, 3 and 4 where the other numbers start at 0, so a record that does
    /// not set them leaves these values in force.
    /// </summary>
    public float special_point_by_damage_ratio_25_50 = 2;
    public float special_point_by_damage_ratio_50_75 = 3;
    public float special_point_by_damage_ratio_75_100 = 4;
    public int front_target_ratio;
    public int middle_target_ratio;
    public int back_target_ratio;
    /// <summary>
    /// The three lists of kinds have no initial value and are null until the settings are loaded.
    /// </summary>
    public List<string> front_unit_kinds;
    public List<string> middle_unit_kinds;
    public List<string> back_unit_kinds;
    public int unlock_clan_rank;

    public DateTime tower_group_rotation_beginning_at_as_date_time =>
        tower_group_rotation_beginning_at.ToDateTimeOnce(ref towerGroupRotationBeginningAt);
}
