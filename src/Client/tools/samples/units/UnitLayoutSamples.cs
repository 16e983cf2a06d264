using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

public sealed class GrowthResultSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "units/growth/GrowthResult");
        screen.SetAll(
            "Portrait | TitleText | BeforeLevel | AfterLevel | PowerNum | NameText | CommentText | CostNum",
            "face 3311 story_02 | レベルアップ | 24 | 25 | 12,840 | ベッカ | 腹がへった。強くなった証拠だな。 | 15"
        );
        var unit = App.core.unitVOs.Find(static unit => unit.unit_code == "code_unit_3311_01")!;
        var before = unit.statusVO;
        screen.GetBelow<StatusDisplay>()!.SetData(before, isWeapon: false, isMemorialBonus: false, isBeginnerBonus: false);
        screen.GetBelow<AttrRegistDisplay>()!.SetData(before);
        screen.GetBelow<SoulRankLabel>()!.SetByLevel(12);
        screen.SetAll("DiffStatusDisplay/Hp | DiffStatusDisplay/Atk | DiffStatusDisplay/Def | DiffStatusDisplay/Mp", "+ | + | + | +");
        screen.SetAll(
            "DiffStatusDisplay/Hp/Text | DiffStatusDisplay/Atk/Text | DiffStatusDisplay/Def/Text | DiffStatusDisplay/Mp/Text",
            "64 | 12 | 8 | 2"
        );
    }
}
