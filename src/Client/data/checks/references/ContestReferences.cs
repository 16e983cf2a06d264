/*
 * Declares the references between the lists for contests, and from them to items, quests, units,
 * enemies and other shared lists. It holds no checking of its own: ReferenceCheck takes the
 * entries from References. Each entry gives the list that refers, its field and the list referred
 * to. Many form chains, as when a score attack battle names its term and the term names its score
 * attack, so a renamed list must be changed on both sides.
 */
namespace Orvane.VO.Checks;

/// <summary>Score attacks, versus battles, rankings and the world boss.</summary>
public sealed class ContestReferences : ReferenceCheck
{
    /// <summary>
    /// Lists and fields are plain strings, so the compiler won't notice a misspelt one; they must
    /// match the names in the master data. A dotted field such as 'items.item_code' points into the
    /// entries nested in a row. Two entries set Key because their targets are found by a group
    /// code: the option group by option_group_code, the tower rule choice by group_code.
    /// </summary>
    protected override IEnumerable<Reference> References =>
        [
            From("score_attack_term_masters", "score_attack_code", "score_attack_masters"),
            From("score_attack_term_masters", "coin_item_code", "item_masters"),
            From("score_attack_term_masters", "raising_status_code", "raising_status_masters"),
            From("score_attack_term_masters", "rental_weapon_codes", "weapon_masters"),
            From("score_attack_term_masters", "option_group_code", "score_option_masters") with
            {
                Key = "option_group_code",
            },
            From("score_attack_term_masters", "tower_rule_choice_group_code", "tower_rule_choice_masters") with
            {
                Key = "group_code",
            },
            From("score_attack_battle_masters", "score_attack_term_code", "score_attack_term_masters"),
            From("score_attack_battle_masters", "quest_code", "quest_masters"),
            From("score_attack_grade_masters", "score_attack_code", "score_attack_masters"),
            From("score_attack_grade_masters", "rewards.item_code", "item_masters"),
            From("score_attack_recommend_masters", "term_code", "score_attack_term_masters"),
            From("pvp_masters", "event_section_code", "event_section_masters"),
            .. PvpRewards("hight_win", "hight_lose", "middle_win", "middle_lose", "low_win", "low_lose", "defense"),
            From("pvp_reward_masters", "pvp_code", "pvp_masters"),
            From("pvp_reward_masters", "items.item_code", "item_masters"),
            From("pvp_reward_item_masters", "pvp_reward_code", "pvp_reward_masters"),
            From("pvp_reward_item_masters", "item_code", "item_masters"),
            From("ranking_masters", "event_code", "event_masters"),
            From("ranking_reward_masters", "ranking_code", "ranking_masters"),
            From("ranking_reward_masters", "items.item_code", "item_masters"),
            From("total_damage_ranking_reward_masters", "quest_code", "quest_masters"),
            From("total_damage_ranking_reward_item_masters", "total_damage_ranking_reward_code", "total_damage_ranking_reward_masters"),
            From("total_damage_ranking_reward_item_masters", "item_code", "item_masters"),
            From("world_boss_masters", "required_item_code", "item_masters"),
            From("world_boss_masters", "area_code", "area_masters"),
            From("world_boss_masters", "total_ranking_category_code", "ranking_masters"),
            From("world_boss_masters", "highest_ranking_category_code", "ranking_masters"),
            From("world_boss_masters", "bonus_unit_code", "unit_masters"),
            From("world_boss_enemy_masters", "world_boss_code", "world_boss_masters"),
            From("world_boss_enemy_masters", "enemy_group_code", "enemy_group_masters"),
            From("world_boss_enemy_reward_item_masters", "world_boss_enemy_code", "world_boss_enemy_masters"),
            From("world_boss_enemy_reward_item_masters", "item_code", "item_masters"),
            From("world_boss_reward_masters", "world_boss_code", "world_boss_masters"),
            From("world_boss_reward_item_masters", "world_boss_reward_code", "world_boss_reward_masters"),
            From("world_boss_reward_item_masters", "item_code", "item_masters"),
        ];

    /// <summary>
    /// Builds one reference to reward_masters for each outcome by adding the common ending:
    /// 'hight_win' becomes 'hight_win_reward_code'. The outcomes must therefore be spelt just as
    /// the fields are, and a new one needs only another argument.
    /// </summary>
    private static IEnumerable<Reference> PvpRewards(params string[] outcomes) =>
        outcomes.Select(outcome => From("pvp_masters", outcome + "_reward_code", "reward_masters"));
}
