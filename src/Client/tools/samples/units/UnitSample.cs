/*
 * Loads the scene of one fighter and brings it to any of its pages. Enter works in a fixed order:
 * it picks the toggles for the state, changes the fighter's data, and only then switches the
 * toggles on, so the pages open with the new values. "words" and "filtered" need no toggle and
 * work on what the scene shows at once.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;
using Scenes.Unit.UnitList;

namespace Orvane.Tools;

/// <summary>The fighters' room.</summary>
public sealed class UnitSample : ISample
{
    public IReadOnlyList<string> States =>
        [
            "words",
            "status",
            "skills",
            "leader-skill",
            "weapons",
            "book",
            "levels",
            "last-level",
            "soul",
            "last-soul",
            "gifts",
            "before-break",
            "last-grade",
            "filtered",
        ];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        // With souls enough he would ask for no presents.
        App.core.items.RemoveAll(static item => item.item_code == "code_item_0020_3311_01");
        UnitSceneController.Load(code);
    }

    /// <summary>
    /// The fighter whom Show loads must be the one whom Enter changes, so both use this code.
    /// </summary>
    private const string code = "code_unit_3311_01";

    public void Enter(Stage stage, string state)
    {
        // Outer toggles stand before inner ones: the gifts need the enhancement tab first, then
        // its own menu. "levels" and "last-level" fall through to the tab alone.
        string[] toggles = state switch
        {
            "words" or "filtered" => [],
            "status" => ["MainMenuGroup/Btn_Status"],
            "skills" or "leader-skill" => ["MainMenuGroup/Btn_Skill"],
            "weapons" => ["MainMenuGroup/Btn_Equipment"],
            "book" => ["MainMenuGroup/Btn_PowerUp"],
            "soul" or "last-soul" => ["TabMenuGroup/Btn_Enhancement", "PowerUpMenuGroup/Btn_Enhancement"],
            "gifts" or "before-break" or "last-grade" => ["TabMenuGroup/Btn_Enhancement", "PowerUpMenuGroup/Btn_Gift"],
            _ => ["TabMenuGroup/Btn_Enhancement"],
        };
        // Both helpers look for nodes that the loaded scene must already have.
        if (state == "words")
            SayMost(stage);
        else if (state == "filtered")
            Filter(stage);
        var unit = App.core.unitVOs.Find(static unit => unit.unit_code == code)!;
        // Each of these states sets one value to an edge: the highest level, this fighter's soul
        // row with the highest level, one grade below the third entry of BREAK_LEVELS, or the
        // limit of his grade. The other states leave him as he is.
        if (state == "last-level")
            unit.job_level = unit.max_level;
        else if (state == "last-soul")
            unit.enhancement_code = MasterVO
                .Instance.enhancement_masters.Where(static row => row.unit_code == code)
                .MaxBy(static row => row.level)!
                .code;
        else if (state == "before-break")
            unit.grade = UnitGradeAttributeMasterVO.BREAK_LEVELS[2] - 1;
        else if (state == "last-grade")
            unit.grade = unit.limitGrade;
        // Setting IsOn stands in for a tap. A path that doesn't exist fails here with a null
        // reference.
        foreach (string toggle in toggles)
            stage.Root.Find("UnitUIGO")!.FindPath(toggle)!.Get<Toggle>()!.IsOn = true;
        // Waits until the loop has opened the skill page, on which this toggle chooses the
        // leader's skill.
        if (state == "leader-skill")
            stage.Root.Find("PassiveToggle")!.Get<Toggle>()!.IsOn = true;
    }

    /// <summary>With the condition that has the longest name.</summary>
    private static void Filter(Stage stage)
    {
        // The filter is kept in a shared instance, so it is set first; then the list takes over
        // the filter, and last its rows, without keeping its place.
        FilterStatus.Instance.others = [UnitFilterBalloon.otherList[1]];
        var list = stage.Root.GetBelow<MainUnitListWindow>()!;
        list.UpdateFilter();
        list.UpdateDatas(keepsPlace: false);
    }

    /// <summary>The longest of all lines that a tap brings has to find room.</summary>
    private static void SayMost(Stage stage) =>
        stage
            .Root.Find("UnitUIGO")!
            .Find("Words")!
            .Get<SpokenLine>()!
            .Say(
                MasterVO
                    .Instance.voice_masters.Where(static voice => voice.kind == (int)VoiceMasterVO.KIND_ENUM.HOME_CHARACTER_TAP)
                    .MaxBy(static voice => voice.message.Length)!
            );
}
