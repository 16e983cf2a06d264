namespace Orvane.VO.Checks;

public sealed class ShopReferences : ReferenceCheck
{
    protected override IEnumerable<Reference> References =>
        [
            From("shop_masters", "currency_item_code", "item_masters"),
            From("shop_masters", "owner_code", "npc_masters"),
            From("shop_masters", "event_code", "event_masters"),
            From("shop_help_masters", "item_codes", "item_masters"),
            From("box_pack_item_masters", "box_code", "box_masters"),
            From("box_item_masters", "box_pack_item_code", "box_pack_item_masters"),
            From("box_item_masters", "item_code", "item_masters"),
            From("unit_trade_masters", "unit_code", "unit_masters"),
            From("unit_trade_masters", "first_trade_item_code", "item_masters"),
            From("unit_trade_masters", "default_trade_item_code", "item_masters"),
            From("vote_masters", "event_code", "event_masters"),
            From("vote_reward_masters", "vote_code", "vote_masters"),
            From("vote_reward_item_masters", "vote_reward_code", "vote_reward_masters"),
            From("vote_reward_item_masters", "item_code", "item_masters"),
            From("battle_pass_masters", "exchange_code", "battle_pass_exchange_masters"),
            From("battle_pass_masters", "exp_item_code", "item_masters"),
            From("battle_pass_exchange_masters", "currency_item_code", "item_masters"),
            From("battle_pass_exchange_masters", "exp_item_code", "item_masters"),
            From("battle_pass_reward_masters", "battle_pass_code", "battle_pass_masters"),
            From("battle_pass_reward_masters", "items.item_code", "item_masters"),
        ];
}
