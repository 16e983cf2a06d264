namespace Orvane.VO.Checks;

public sealed class WeaponReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("weapon_masters", "code", "item_masters") with
            {
                Key = "kind_code",
            },
            From("weapon_masters", "weapon_attribute_group_code", "weapon_attribute_masters") with
            {
                Key = "group_code",
            },
            From("weapon_masters", "weapon_passive_slot_codes", "weapon_passive_slot_masters"),
            From("weapon_masters", "composable_weapon_codes", "weapon_masters"),
            From("weapon_attribute_masters", "required_active_ability_codes", "active_ability_masters") with
            {
                Key = "group_code",
            },
            From("weapon_attribute_masters", "drop_bonus_code", "drop_bonus_masters"),
            From("weapon_passive_slot_masters", "require_item_codes", "item_masters"),
            From("weapon_passive_slot_masters", "weapon_passive_gacha_group_code", "weapon_passive_gacha_masters") with
            {
                Key = "group_code",
            },
        ];
}
