using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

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
