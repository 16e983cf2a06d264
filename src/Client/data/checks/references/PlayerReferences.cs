namespace Orvane.VO.Checks;

public sealed class PlayerReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("enhancement_masters", "unit_code", "unit_masters"),
            From("enhancement_masters", "required_item_masters.item_code", "item_masters"),
            From("box_masters", "key_code", "item_masters"),
            From("key_ring_composing_masters", "key_ring_code", "key_ring_masters"),
            From("mission_masters", "reward_code", "item_masters"),
            From("mission_masters", "condition_codes", "mission_condition_masters"),
            From("achievement_masters", "reward_item_masters.item_code", "item_masters"),
            From("achievement_masters", "unit_code", "unit_masters"),
            From("achievement_masters", "area_code", "area_masters"),
            From("login_bonus_masters", "items.item_code", "item_masters"),
            From("recommend_party_masters", "recommend_code", "score_attack_recommend_masters"),
            From("recommend_party_masters", "unit_code0", "unit_masters"),
            From("recommend_party_masters", "unit_code1", "unit_masters"),
            From("recommend_party_masters", "unit_code2", "unit_masters"),
            From("recommend_party_masters", "unit_code3", "unit_masters"),
            From("voice_masters", "unit_code", "unit_masters"),
            From("tips_masters", "unit_code", "unit_masters"),
            From("tips_masters", "event_code", "event_masters"),
            From("home_masters", "sub_npc_code", "npc_masters"),
        ];
}
