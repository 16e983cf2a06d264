namespace Orvane.VO.Checks;

public sealed class TowerReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("tower_masters", "area_code", "area_masters"),
            From("tower_masters", "npc_code", "npc_masters"),
            From("tower_masters", "required_item_code", "item_masters"),
            From("tower_masters", "heal_required_item_code", "item_masters"),
            From("tower_masters", "drop_items.item_code", "item_masters"),
            From("tower_masters", "groups.tower_code", "tower_masters"),
            From("tower_masters", "floors.tower_code", "tower_masters"),
            From("tower_masters", "floors.steps.floor_code", "tower_masters") with
            {
                Key = "floors.code",
            },
            From("tower_masters", "floors.steps.kind_codes", "enemy_group_masters"),
            From("tower_masters", "floors.steps.chests.items.item_code", "item_masters"),
            From("tower_masters", "floors.steps.chests.sorted_items.item_code", "item_masters"),
            From("tower_masters", "floors.steps.recommend_unit_codes", "unit_masters"),
            From("tower_masters", "floors.steps.tower_rule_choice_group_code", "tower_rule_choice_masters") with
            {
                Key = "group_code",
            },
            From("tower_rule_masters", "choice_code", "tower_rule_choice_masters"),
            From("tower_rule_masters", "active_ability_code", "active_ability_masters"),
        ];
}
