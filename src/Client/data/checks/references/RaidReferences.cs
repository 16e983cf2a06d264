namespace Orvane.VO.Checks;

public sealed class RaidReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("raid_masters", "required_item_code", "item_masters"),
            From("raid_masters", "member_required_item_code", "item_masters"),
            From("raid_masters", "enemy_group_code", "enemy_group_masters"),
            From("required_item_discount_masters", "required_item_code", "item_masters"),
        ];
}
