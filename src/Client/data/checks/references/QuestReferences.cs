namespace Orvane.VO.Checks;

public sealed class QuestReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("quest_masters", "area_code", "area_masters"),
            From("quest_masters", "release_area_code", "area_masters"),
            From("quest_masters", "chapter_code", "chapter_masters"),
            From("quest_masters", "raid_group_code", "raid_group_masters"),
            From("quest_masters", "required_item_code", "item_masters"),
            From("quest_masters", "required_quest_codes", "quest_masters"),
            From("quest_masters", "first_mission_code", "mission_masters"),
            From("quest_masters", "second_mission_code", "mission_masters"),
            From("quest_masters", "third_mission_code", "mission_masters"),
            From("quest_masters", "drop_item_masters.item_code", "item_masters"),
            From("quest_masters", "first_time_reward_masters.reward_code", "item_masters", "unit_masters"),
            From("quest_masters", "target_codes", "enemy_group_masters", "raid_masters", "delivery_masters"),
            From("quest_masters", "unit_code", "unit_masters"),
            From("delivery_masters", "required_code", "item_masters"),
            From("delivery_masters", "collecting_quest_code", "quest_masters"),
            From("delivery_masters", "speaker_code", "npc_masters"),
            From("area_masters", "reward_code", "item_masters"),
            From("area_masters", "item_icons", "item_masters"),
            From("area_masters", "event_code", "event_masters", "pvp_masters"),
            From("chapter_masters", "sub_story_unit_code", "unit_masters"),
            From("play_story_masters", "pair_kind_code", "unit_masters", "quest_masters"),
            From("play_story_masters", "keys.play_story_code", "play_story_masters"),
            From("sp_attack_masters", "sp_attack_from", "unit_masters", "weapon_masters"),
            From("sp_attack_masters", "sp_attack_item", "item_masters"),
            From("sp_attack_masters", "sp_attack_enemy", "enemy_unit_masters", "enemy_group_masters"),
            From("bounty_masters", "reward_item_code", "item_masters"),
            From("reward_masters", "item1_code", "item_masters"),
            From("reward_masters", "item2_code", "item_masters"),
            From("reward_masters", "item3_code", "item_masters"),
            From("reward_masters", "item4_code", "item_masters"),
            From("reward_masters", "item5_code", "item_masters"),
        ];
}
