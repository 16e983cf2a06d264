using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

public sealed class ChargeShopDialogSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["currency"];

    public override void Enter(Stage stage, string state)
    {
        stage.Root.Find("PackToggle2")!.Get<Toggle>()!.IsOn = true;
        stage.Root.SetAll("Packs | Gems", "- | +");
    }

    protected override void Open(Stage stage)
    {
        var dialog = OpenDialog(stage, "shops/ChargeShopDialog", "places/study");
        dialog.SetAll("Keeper | GemHaveNumText", "face 3406 story_02 | 1,250");
        dialog.FillRows(
            "ItemPackContent",
            "TitleText | NewBadgeGO | RemainingTimeGO | RemainingTimeText | PackIconRawImage | TotalGemNumText | GemNumText | OmakeGemNumText | RightLimitNumGO | RightlimitNumText | PriceText | DisableCoverModalGO | DisableCoverLabelText",
            $"大返却祭パック | - | + | あと6日 | {pack}feast | ×1200 | 龍玉×1000 | ＋ボーナス200 | + | 残り2個 | ￥1,200 | - | ",
            $"はじめの灯りパック | + | - |  | {pack}newcomer | ×360 | 龍玉×300 | ＋ボーナス60 | + | 残り1個 | ￥480 | - | ",
            $"夜ふかし手帳パス | - | - |  | {pack}login | ×600 | 龍玉×600 |  | - |  | ￥980 | + | あと12日有効",
            $"夜食のつめ合わせ | - | + | あと20時間 | {pack}daily | ×120 | 龍玉×120 |  | + | 残り3個 | ￥160 | - | "
        );
        FillContents(dialog, 0, "1040_0002 | ×1", "1032_0001 | ×300");
        FillContents(dialog, 1, "1040_0001 | ×10", "1999_0002 | ×20", "1004_0001 | ×50");
        FillContents(dialog, 2, "1004_0001 | 毎日×10");
        FillContents(dialog, 3, "0041_0006 | ×5", "1004_0001 | ×30");
        dialog.FillRows(
            "GemContent",
            "Left | Right | TotalGemNumText | GemNumText | OmakeGemNumText | PriceText | DisableObject",
            "- | - | ×60 | 龍玉×60 |  | ￥120 | -",
            "- | + | ×250 | 龍玉×240 | ＋ボーナス10 | ￥480 | -",
            "- | + | ×520 | 龍玉×490 | ＋ボーナス30 | ￥980 | -",
            "+ | + | ×1100 | 龍玉×980 | ＋ボーナス120 | ￥1,960 | -",
            "+ | + | ×2900 | 龍玉×2450 | ＋ボーナス450 | ￥4,900 | -",
            "+ | + | ×6200 | 龍玉×4900 | ＋ボーナス1300 | ￥9,800 | +"
        );
    }

    private const string pack = "texture2d/pack_icon/pack_";

    private static void FillContents(Node dialog, int pack, params string[] lines) =>
        dialog.Find("ItemPackContent")![pack].FillRows("PackItemContent", "ItemIcon | ItemNumText", lines);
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
