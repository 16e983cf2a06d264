using Orvane.Core;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>What is sold, bought, drawn, and fetched on an event's page.</summary>
    private static Errand[] Shops =>
        [
            new("POST markets/sell_item", Place.Bazaar, "", "ChangeBazzarSell|BazaarListItem|BazaarSellDialog"),
            new("POST markets/sell_weapon", Place.Bazaar, "", "Tab[34]|ChangeBazzarSell|BazaarListItem|BazaarSellDialog"),
            new("POST markets/{}/buy", Place.Bazaar, "", "BazaarListItem|BazaarIndexListItem|BazaarBuyDialog.*BuyButton"),
            new("POST markets/{}/cancel", Place.Bazaar, "", "MyList|BazaarCancelDialog"),
            new("POST shops/exchange_souls", Place.Shop, "code_shop_0008", "", static () => App.core.SpareSouls.Count > 0),
            new("POST gachas/pick_select", Place.Gacha, "code_gacha_0012_0001", "GachaButton|GachaSelectScreen.*(Item|Decide)|Yes"),
            new("POST quests/story_only", Place.Event, "code_event_0001", "LookingBack|QuestListItem|YesButton"),
            new("POST quests/deliver", Place.Quest, "code_quest_delivery_0102_01", "QuestListItem|DeliveryButton|YesButton"),
            new("POST areas/{}/receive_reward", Place.Event, "code_event_0001", "QuestButton|QuestListItem|BattleButton|StartButton|Scale"),
        ];
}
