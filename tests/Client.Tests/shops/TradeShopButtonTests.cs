/*
 * Puts the trade button into each state it can take and checks its balloon, whether it can be
 * pressed and what a tap brings. Skill level, petals and trades made are set in the sample game
 * first, because the button reads them when it is initialised. A tap opens the trade dialog or a
 * message with the reason for the refusal. A second test empties the list of offers, and then
 * neither button nor purse may show.
 */
using Engine;
using Orvane.Core;
using Orvane.Tools;
using Orvane.VO;
using Scenes.TradeShop;

namespace Client.Tests.shops;

public class TradeShopButtonTests : GameTest
{
    private const string petal = "code_item_0010_0007";
    private const string warning = "交換の花弁が足りません。\r\n交換の花弁は\r\nウィークリーミッションで手に入ります。";

    /// <summary>The first trade costs 30, later ones 20, and five are possible. A button that is off says why.</summary>
    [Theory]
    [InlineData(0, 30, 0, "初回交換 30枚", null)]
    [InlineData(0, 29, 0, "初回交換 30枚", warning)]
    [InlineData(1, 20, 4, "残り1回", null)]
    [InlineData(1, 19, 0, "残り5回", warning)]
    [InlineData(1, 60, 5, "残り0回", "交換可能回数が最大に達しています")]
    [InlineData(5, 60, 5, "スキルLv Max", "スキルレベルが最大に達しています")]
    public void The_button_tells_what_the_next_trade_costs(int skillLevel, int petals, int traded, string balloon, string? refusal)
    {
        SampleGame.LogIn();
        var offer = UnitTradeMasterVO.Availables[0];
        App.core.items.Find(static stack => stack.item_code == petal)!.num = petals;
        var fighter = UnitVO.FindByCode(offer.unit_code)!;
        // Level 0 means that the player doesn't have the fighter, so the first trade's price
        // applies. Otherwise the last two digits of the ability's code are replaced by the level,
        // so that 5 gives a code ending in 05.
        if (skillLevel == 0)
            App.core.unitVOs.Remove(fighter);
        else
            fighter.active_abilities[0].UpdateCode(fighter.active_abilities[0].master!.code[..^2] + $"{skillLevel:00}");
        var button = Stage.Assets.Template("scenes/TradeShop").Create(SceneLoader.Instance.mainContentGO).GetBelow<TradeShopButton>()!;
        App.core.playerVO.unit_trades = [new() { unit_trade_code = offer.code, trade_count = traded }];
        button.Init(offer.unitMaster, offer, App.core.playerVO.unit_trades[0]);
        // The reasons have an order: 60 petals don't help when all five trades are used, and at
        // the highest skill level that message comes before the one about the trades.
        Assert.Equal((balloon, refusal is null), (Find("Balloon").Get<Label>()!.Text, Find("Trade").Get<Button>()!.Interactable));
        Tap("Trade");
        Play(0.5);
        // Even a button that is off answers the tap, but with the message and never with the
        // dialog.
        Assert.Equal(refusal is null, IsShown("TradeUnitDialog(Clone)"));
        if (refusal is not null)
            Assert.Equal(refusal, Find("MainText").Get<Label>()!.Text);
    }

    [Fact]
    public void Without_an_offer_there_is_nothing_to_press()
    {
        SampleGame.LogIn();
        SampleGame.ForgetRows();
        MasterVO.Instance.unit_trade_masters.Clear();
        var shop = Stage.Assets.Template("scenes/TradeShop").Create(SceneLoader.Instance.mainContentGO);
        shop.GetBelow<TradeShopEntrance>()!.Init([], "");
        Play(0.1);
        Assert.False(IsShown("Trade") || IsShown("Purse"));
        // The missing offers are reported in the log, and this test counts on that entry.
        Expect("UnitTradeMaster.Availables is empty");
    }
}
