using Orvane.Core;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Orvane.Tools;

/// <summary>What he has learned, and the books that strengthen it.</summary>
public sealed class SkillBuildGroupSample : LayoutSample
{
    public override IReadOnlyList<string> States => ["books"];

    public override void Enter(Stage stage, string state)
    {
        stage.Root.SetAll(
            "HeaderText | LearnedSkillListGroup | PowerUpSkillBookGroup | ToProoduceButton | ProduceButton",
            "強化素材選択 | - | + | - | +"
        );
        stage.Root.FillRows(
            "Books",
            "ItemIcon | BookName | SelectedCursor | IndexBadge | IndexBadgeText",
            [
                .. Enumerable
                    .Range(1, 9)
                    .Select(static book =>
                        $"0100_0000_03 | 老師の教え・奥付 | {(book < 4 ? "+" : "-")} | {(book < 4 ? "+" : "-")} | {book}"
                    ),
            ]
        );
        stage
            .Root.Find("ActiveAbilityInfoGO")!
            .SetAll(
                "LevelText | ExpText | ExpGauge | NextWord",
                "Lv.<color=#96291F>5</color>/10 | Exp.0/7 | 0 | 3冊で レベルがひとつ上がります"
            );
    }

    protected override void Open(Stage stage)
    {
        var page = OpenPage(stage, "units/SkillBuildGroup", "闘士", "Unit");
        page.Find("Portrait")!.Set("face 3311 story_02");
        page.Find("UnitInfo")!.Get<UnitInfo>()!.Set(MasterVO.Instance.UnitMasterDic["code_unit_3311_01"]);
        page.FillRows(
            "Content",
            "SelectIcon | SkillIcon | SkillName | LevelText | EquippingIcon | LearnButtonGO",
            "- | - |  |  | - | +",
            "+ | 3311_01_1_01 | 強火 | Lv.4 | + | -",
            "- | 3311_01_2_01 | 返しの一打 | Lv.2 | + | -",
            "- | 3311_01_3_01 | まかない | Lv.2 | + | -",
            "- | 3407_01_1_01 | こねる | Lv.1 | - | -",
            "- | 3312_01_2_01 | 仮綴じ | Lv.1 | - | -"
        );
        var pane = page.Find("SelectedSkillInfo")!;
        pane.GetBelow<DetailSkillInfo>()!.Set(MasterVO.Instance.ActiveAbilityMasterDic["code_active_ability_3311_01_1_04"]);
        pane.Find("ActiveAbilityInfoGO")!
            .SetAll("LevelText | ExpText | ExpGauge | NextWord", "Lv.4/10 | Exp.2/5 | 0.4 | スキルの書　あと3冊でLv.5");
    }
}

public sealed class GrowthResultSample : LayoutSample
{
    protected override void Open(Stage stage)
    {
        var screen = OpenScreen(stage, "units/growth/GrowthResult");
        screen.SetAll(
            "Portrait | TitleText | BeforeLevel | AfterLevel | PowerNum | NameText | CommentText | CostNum | SoulNext",
            "face 3311 story_02 | レベルアップ | 24 | 25 | 12,840 | ベッカ | 腹がへった。強くなった証拠だな。 | 15 | 次の段まで あと2つ"
        );
        screen.FillRows("Rewards", ".", "0000_0002 ×20", "1999_0005 ×5", "1020_0003 ×1");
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
