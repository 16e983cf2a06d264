using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

public sealed class BazaarScreenSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["offers"];

    public override void Enter(Stage stage, string state) => stage.Root.SetAll("BazaarListController | BazaarIndexListController", "- | +");

    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "shops/BazaarScreen", "バザー", "Bazaar");
        page.SetAll(
            "Keeper | WelcomeText | ManaValueText | CoinValueText | SellNumText | TitleText | BazaarIndexListController/ItemNameText",
            @"face 3411 story_01 | 盗品は、ございません。\nみな、お返ししましたので。 | 128,400 | 64 | 出品数3/10 | バザー：購入所 | 夜番の蜂蜜"
        );
        page.FillRows(
            "Content",
            "ItemIcon | ItemNameText | ExhibitNumText | HaveNumText | ItemBlack",
            "1999_0001 | 苺ジャム | 42 | 108 | -",
            "1999_0002 | 苺ジャム（特濃） | 7 | 12 | -",
            "1999_0003 | 緑青の欠片 | 3 | 0 | -",
            "1999_0004 | 迷子のさじ | 0 | 31 | +",
            "1999_0005 | 夜番の蜂蜜 | 18 | 64 | -",
            "1999_0006 | 焦げた鍋 | 25 | 9 | -",
            "1999_0007 | 折れた頁の耳 | 61 | 140 | -",
            "1999_0008 | 消えのこりの芯 | 12 | 22 | -",
            "1999_0014 | 赤すぎるインク | 9 | 5 | -",
            "1999_0020 | 八段めの横木 | 0 | 2 | +",
            "1999_0022 | 五分前の針 | 4 | 1 | -",
            "1999_0023 | 大蛾の鱗粉 | 1 | 3 | -"
        );
        page.FillRows(
            "OfferContent",
            "ItemIcon | ItemNumText | SellerNameText | ExhibitDateText | ItemSinglePriceText | ItemPriceText | NotLeastPriceGO",
            "1999_0005 | ×10 | ぬるいお茶 | 2026/12/23 21:40 | 110 | 1,100 | -",
            "1999_0005 | ×3 | はと豆係 | 2026/12/23 19:05 | 110 | 330 | -",
            "1999_0005 | ×20 | スリッパ右 | 2026/12/22 23:58 | 120 | 2,400 | +",
            "1999_0005 | ×20 | スリッパ左 | 2026/12/22 23:59 | 121 | 2,420 | +",
            "1999_0005 | ×5 | なべのふた | 2026/12/21 08:12 | 150 | 750 | +",
            "1999_0005 | ×1 | 起きたら朝 | 2026/12/20 05:30 | 400 | 400 | +"
        );
    }
}

public sealed class BazaarBuyDialogSample : LayoutSample
{
    protected override void Open(Stage stage) =>
        OpenDialog(stage, "shops/BazaarBuyDialog", "places/harbour")
            .SetAll(
                "ItemIcon | ItemNameText | SinglePriceText | PriceText | ItemBuyNumText | BazaarMarginText | CurrencyExpendNumText | CurrencyHaveNumText",
                "1999_0005 ×10 | 夜番の蜂蜜 | 110 | 1,100 | 4 | ＋手数料10% | 484 | 128,400"
            );
}

public sealed class BazaarSellDialogSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "shops/BazaarSellDialog", "places/harbour");
        dialog.SetAll(
            "ItemIcon | ItemNameText | ItemHaveNumText | ItemSellNumText | MinimumText | SellPriceText",
            "1999_0004 | 迷子のさじ | 31 | 12 | <現在の最安値:240> | 2,868"
        );
        dialog.FillRows("Digits", "SinglePriceCounterText", "0", "0", "0", "2", "3", "9");
    }
}

public sealed class TradeShopEntranceSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "shops/TradeShopEntrance", "交換所", "TradeShop");
        page.SetAll(
            "Face | ItemIcon | ItemName | ItemNum | SkillLevel | BalloonText | CostIcon | TradeNum",
            $"face 3411 story_02 | {petal} | 交換の花弁 | 31 | ― | 交換すると、仲間になります | {petal} | 30"
        );
        page.FillRows(
            "Content",
            "Image | SelectFrame",
            "texture2d/trade_banner/banner_3411_01 | +",
            "texture2d/trade_banner/banner_3402_01 | -"
        );
        page.Find("UnitInfo")!.Get<UnitInfo>()!.Set(MasterVO.Instance.UnitMasterDic["code_unit_3411_01"]);
    }

    private const string petal = "texture2d/item_icon/item_0010_0007";
}
