/*
 * Declares which fields of active_ability_masters must name rows of which lists, for
 * ReferenceCheck to work through.
 */
namespace Orvane.VO.Checks;

public sealed class AbilityReferences : ReferenceCheck
{
    /// <summary>
    /// The last entry replaces Key, so that equipment_name_group is matched with the units'
    /// name_group.
    /// </summary>
    protected override IEnumerable<Reference> References =>
        [
            From("active_ability_masters", "next_active_ability_code", "active_ability_masters"),
            From("active_ability_masters", "special_ability_code", "active_ability_masters"),
            From("active_ability_masters", "required_buff_codes", "buff_masters"),
            From("active_ability_masters", "equipment_unit_code", "unit_masters"),
            From("active_ability_masters", "equipment_name_group", "unit_masters") with
            {
                Key = "name_group",
            },
        ];
}
