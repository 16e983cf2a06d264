namespace Orvane.VO.Checks;

public sealed class GachaReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("gacha_masters", "currency_item_code", "item_masters"),
            From("gacha_masters", "recommended_item_codes", "item_masters"),
            From("gacha_masters", "gacha_stamp_card_code", "gacha_stamp_card_masters"),
            From("gacha_item_masters", "gacha_code", "gacha_masters"),
            From("gacha_item_masters", "item_code", "item_masters"),
            From("gacha_stamp_card_masters", "item_code", "item_masters"),
            From("gacha_stamp_card_masters", "unit_code", "unit_masters"),
            From("weapon_passive_gacha_masters", "passive_ability_code", "passive_ability_masters"),
            From("memory_masters", "unit_codes", "chara_masters"),
            From("memory_masters", "talk_units.unit_code", "unit_masters"),
            From("memory_masters", "talk_units.memory_story_code", "memory_masters"),
            From("memory_masters", "pack_code", "item_masters"),
            From("memory_masters", "coin_item_code", "item_masters"),
            From("available_pack_masters", "pack_code", "item_masters"),
            From("event_npc_masters", "npc_code", "unit_masters"),
        ];
}
