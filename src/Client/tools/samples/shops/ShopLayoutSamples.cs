using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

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
