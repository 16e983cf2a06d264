namespace Orvane.VO.Checks;

public sealed class UnitReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("unit_masters", "chara_code", "chara_masters"),
            From("unit_masters", "unit_attribute_code", "unit_attribute_masters"),
            From("unit_masters", "unit_level_attribute_group_code", "unit_level_attribute_masters") with
            {
                Key = "group_code",
            },
            From("unit_masters", "unit_grade_attribute_group_code", "unit_grade_attribute_masters") with
            {
                Key = "group_code",
            },
            From("unit_masters", "enhancement_attribute_group_code", "enhancement_attribute_masters") with
            {
                Key = "group_code",
            },
            From("unit_masters", "passive_ability_group_code", "passive_ability_masters") with
            {
                Key = "group_code",
            },
            From("unit_masters", "initial_active_ability_codes", "active_ability_masters"),
            From("unit_masters", "initial_special_ability_codes", "active_ability_masters"),
            From("unit_masters", "drop_bonus_code", "drop_bonus_masters"),
            From("unit_masters", "coin_item_code", "item_masters"),
            From("chara_masters", "unit_code", "unit_masters"),
            From("unit_offset_masters", "unit_code", "unit_masters"),
        ];
}
