/*
 * Fills the skill page by hand, with texts and a few master rows instead of a player's data. Open
 * lays out the list of skills with one of them in detail; Enter changes the same page into the
 * choice of books. In each pair of strings the names and values are split by bars and matched by
 * their place, so both must have the same number of cells.
 */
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
        // The skill list gets "-" and the book group "+", so one takes the other's place; the
        // buttons change over likewise.
        stage.Root.SetAll(
            "HeaderText | LearnedSkillListGroup | PowerUpSkillBookGroup | ToProoduceButton | ProduceButton",
            "強化素材選択 | - | + | - | +"
        );
        // Books 1 to 3 get the cursor and a badge with their number, the other six get "-". Book
        // 2, for example, ends in "+ | + | 2".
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
        // Has to agree with the three marked books: they bring the skill from Lv.4 to Lv.5, with
        // its experience at 0 of 7.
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
        // The first row is the place for learning: no name or level, but the button. Of the five
        // skills below it the first is selected, and the pane must describe that one.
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
        // The gauge is the experience as a fraction: 2 of 5 gives 0.4.
        pane.Find("ActiveAbilityInfoGO")!
            .SetAll("LevelText | ExpText | ExpGauge | NextWord", "Lv.4/10 | Exp.2/5 | 0.4 | スキルの書　あと3冊でLv.5");
    }
}
