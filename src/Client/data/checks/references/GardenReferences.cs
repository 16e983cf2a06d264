namespace Orvane.VO.Checks;

public sealed class GardenReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("garden_object_masters", "garden_theme_code", "garden_theme_masters"),
            From("garden_object_masters", "currency_item_code", "item_masters"),
            From("garden_object_masters", "code", "item_masters") with
            {
                Key = "kind_code",
            },
            From("garden_object_masters", "kind", "garden_object_kind_masters") with
            {
                Key = "kind",
            },
            From("garden_object_attribute_masters", "code", "garden_object_masters"),
            From("garden_product_masters", "object_code", "garden_object_masters"),
            From("garden_product_masters", "item_code", "item_masters"),
            .. new[] { "a", "b", "c", "d" }.Select(place => From("garden_special_talk_masters", $"unit_{place}_code", "unit_masters")),
            From("garden_special_talk_masters", "remuneration_code", "special_talk_reward_masters"),
            From("special_talk_reward_masters", "items.item_code", "item_masters"),
            From("training_camp_masters", "party_bonus_codes", "training_camp_party_bonus_masters"),
            From("training_camp_masters", "enemy_unit_code", "enemy_unit_masters"),
            From("training_camp_masters", "reward_item_masters.item_code", "item_masters"),
            From("training_camp_reward_item_masters", "training_camp_code", "training_camp_masters"),
            From("training_camp_reward_item_masters", "item_code", "item_masters"),
        ];
}
