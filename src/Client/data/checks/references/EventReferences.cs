namespace Orvane.VO.Checks;

public sealed class EventReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("event_masters", "score_attack_code", "score_attack_masters"),
            From("event_section_masters", "event_code", "event_masters"),
            From("event_section_masters", "free_quest_enemy_group_code", "enemy_group_masters"),
            From("event_section_masters", "free_quest_drop_item_code", "item_masters"),
            From("event_section_masters", "required_vote_item_code", "item_masters"),
            From("event_section_button_masters", "event_section_code", "event_section_masters"),
            From("event_section_button_masters", "event_layout_group_code", "event_section_layout_group_masters"),
            From("event_section_button_masters", "item_code", "item_masters"),
            From("event_section_button_masters", "require_quest_code", "quest_masters"),
            From("event_section_layout_group_masters", "event_section_code", "event_section_masters"),
            From("event_section_reward_masters", "event_section_code", "event_section_masters"),
            From("event_section_reward_masters", "items.item_code", "item_masters"),
            From("event_section_reward_item_masters", "event_reward_code", "event_section_reward_masters"),
            From("event_section_reward_item_masters", "item_code", "item_masters"),
            From("team_masters", "event_section_code", "event_section_masters"),
            From("team_reward_masters", "event_section_code", "event_section_masters"),
            From("team_reward_masters", "items.item_code", "item_masters"),
            From("bingo_masters", "cells.last_value", "area_masters", "raid_masters"),
            From("clan_masters", "event_code", "event_masters"),
            From("clan_battle_masters", "code", "event_masters"),
            From("clan_battle_masters", "ranking_category_code", "ranking_masters"),
            From("clan_battle_masters", "personal_ranking_category_code", "ranking_masters"),
            From("clan_battle_masters", "achievement_codes", "achievement_masters"),
            From("clan_period_masters", "clan_battle_code", "event_masters"),
            From("clan_period_masters", "npc_code", "npc_masters"),
            From("hunting_masters", "enemy_group_code", "enemy_group_masters"),
            From("hunting_masters", "required_item_code", "item_masters"),
            From("hunting_masters", "area_codes", "area_masters"),
            From("hunting_masters", "raid_codes", "raid_masters"),
        ];
}
