/*
 * Checks how many pieces a player may buy at once, in the buy dialog and in an exchange with
 * several prices. Each test sets the player's stock in the shared core before it asks, because the
 * maximum is worked out from coins, the goods' own limit, what was bought before and what the
 * player can still hold. The smallest of these wins.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shop;

namespace Client.Tests.shops;

public class BuyItemDialogTests : GameTest
{
    private const string jam = "code_item_1999_0001";
    private const string soul = "code_item_0020_3311_01";
    private const string soulOfFondest = "code_item_0020_3312_01";

    public BuyItemDialogTests() => SampleGame.LogIn();

    /// <summary>For coins of 100, of which the player has so many.</summary>
    [Theory]
    [InlineData(jam, 350, 0, 0, 3, false)]
    [InlineData(jam, 10_000, 80, 0, 50, true)]
    [InlineData(jam, 10_000, 40, 0, 40, false)]
    [InlineData(jam, 10_000, 40, 38, 2, false)]
    [InlineData(jam, 50, 5, 0, 0, false)]
    [InlineData(ItemMasterVO.MONEY_ITEM_CODE, 10_000, 0, 0, 7, true)]
    [InlineData(soul, 10_000, 0, 0, 50, true)]
    [InlineData(soulOfFondest, 10_000, 0, 0, 0, true)]
    [InlineData("", 10_000, 2, 0, 2, false)]
    public void No_more_can_be_chosen_than_paid_for_left_and_held(string item, int coins, int limit, int bought, int most, bool tellsLimit)
    {
        // With a price of 100, 350 coins pay for 3 and 50 coins for none. 10,000 would pay for
        // 100, yet the dialog stops at 50.
        App.core.items.Find(static stack => stack.item_code == ItemMasterVO.PVP_COIN)!.num = coins;
        // There is room for 7,999 more money. At 1,000 a piece 7 fit and the eighth would not,
        // hence the 7 in the table.
        App.core.playerVO.money = App.core.gameInfoVO.limit_money - 7_999;
        // The first unit gets its skill to the highest level, which does not keep its soul from
        // being bought: 50 are still expected. The code ends in the level, written with two
        // digits.
        var skill = UnitVO.FindByCode("code_unit_3311_01")!.active_abilities[0];
        skill.UpdateCode(skill.master!.code[..^2] + $"{skill.MaxLevel:00}");
        // The other unit stands at its highest grade, and for its soul the maximum is 0.
        var fondest = UnitVO.FindByCode("code_unit_3312_01")!;
        fondest.grade = fondest.limitGrade;
        var dialog = Dialogs.New<BuyItemDialog>();
        dialog.Initialize(
            new()
            {
                item_code = item,
                unit_code = item.Length == 0 ? "code_unit_3415_01" : "",
                quantity = 1000,
                price = 100,
                limit_count = limit,
                buy_count = bought,
            },
            ItemMasterVO.PVP_COIN,
            static _ => { },
            static () => { }
        );
        DialogManager.Open(dialog);
        Play(0.5);
        // A limit of 0 means none. A limit of 40 with 38 bought leaves 2.
        Assert.Equal((most, tellsLimit), (dialog.maxBuyNum, IsShown("LimitText")));
        // The dialog starts at one piece, or at 0 when not even one can be had.
        Assert.Equal($"{Math.Min(1, most)}", Find("AmountText").Get<Label>()!.Text);
    }

    /// <summary>Of three that are possible.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.5f, 1)]
    [InlineData(0.7f, 2)]
    [InlineData(1, 3)]
    public void A_share_of_what_is_possible_counts_whole_ones(float share, int chosen)
    {
        // 350 coins at 100 each make the three.
        App.core.items.Find(static stack => stack.item_code == ItemMasterVO.PVP_COIN)!.num = 350;
        var dialog = Dialogs.New<BuyItemDialog>();
        dialog.Initialize(new() { item_code = jam, price = 100 }, ItemMasterVO.PVP_COIN, static _ => { }, static () => { });
        dialog.OnClickTicketButton(1);
        // The share is multiplied and cut down to whole pieces: 0.7 of 3 is 2.1 and gives 2, 0.5
        // is 1.5 and gives 1. A share of 0 still gives 1.
        dialog.OnValueChanged(share);
        Assert.Equal($"{chosen}", Find("AmountText").Get<Label>()!.Text);
    }

    /// <summary>Prices may stand in any of the five places.</summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(5, 4, 1)]
    [InlineData(5, 5, 0)]
    public void An_exchange_asks_for_all_of_its_prices(int limit, int bought, int most)
    {
        // 10 jam at 3 each would do for 3 exchanges, 12 coins at 5 each only for 2, so 2 is the
        // answer without a limit. With a limit of 5 and 4 bought, 1 is left.
        App.core.items.Find(static stack => stack.item_code == jam)!.num = 10;
        App.core.items.Find(static stack => stack.item_code == ItemMasterVO.PVP_COIN)!.num = 12;
        var goods = new ShopItemVO
        {
            sub_currency_item_code_1 = jam,
            sub_currency_price_1 = 3,
            sub_currency_item_code_4 = ItemMasterVO.PVP_COIN,
            sub_currency_price_4 = 5,
            limit_count = limit,
            buy_count = bought,
        };
        Assert.Equal(most, ShopExchangeUtli.GetMaxCount(goods));
    }
}
