namespace Orvane.VO.Checks;

public sealed class GrowthReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("enhancement_masters", "level", "enhancement_grade_masters") with
            {
                Key = "level",
            },
            From("unit_grade_attribute_masters", "passive_ability_code", "passive_ability_masters"),
            From("unit_grade_attribute_masters", "reward_item_masters.item_code", "item_masters"),
            From("unit_grade_present_masters", "unit_code", "unit_masters"),
            From("unit_grade_present_masters", "required_item_masters.item_code", "item_masters"),
            From("unit_special_level_masters", "unit_code", "unit_masters"),
            From("unit_special_level_masters", "required_item_masters.item_code", "item_masters"),
            From("unit_special_level_masters", "required_item_masters.unit_special_level_code", "unit_special_level_masters"),
            From("unit_present_masters", "unit_code", "unit_masters"),
            From("unit_present_masters", "item_code", "item_masters"),
        ];
}
