using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>The fighters' room.</summary>
public sealed class UnitSample : ISample
{
    public IReadOnlyList<string> States =>
        ["status", "skills", "weapons", "book", "levels", "last-level", "soul", "last-soul", "gifts", "before-break", "last-grade"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        UnitSceneController.Load(code);
    }

    private const string code = "code_unit_3311_01";

    public void Enter(Stage stage, string state)
    {
        string[] toggles = state switch
        {
            "status" => ["MainMenuGroup/Btn_Status"],
            "skills" => ["MainMenuGroup/Btn_Skill"],
            "weapons" => ["MainMenuGroup/Btn_Equipment"],
            "book" => ["MainMenuGroup/Btn_PowerUp"],
            "soul" or "last-soul" => ["TabMenuGroup/Btn_Enhancement", "PowerUpMenuGroup/Btn_Enhancement"],
            "gifts" or "before-break" or "last-grade" => ["TabMenuGroup/Btn_Enhancement", "PowerUpMenuGroup/Btn_Gift"],
            _ => ["TabMenuGroup/Btn_Enhancement"],
        };
        var unit = App.core.unitVOs.Find(static unit => unit.unit_code == code)!;
        if (state == "last-level")
            unit.job_level = unit.max_level;
        else if (state == "last-soul")
            unit.enhancement_code = MasterVO
                .Instance.enhancement_masters.Where(static row => row.unit_code == code)
                .MaxBy(static row => row.level)!
                .code;
        else if (state == "before-break")
            unit.grade = UnitGradeAttributeMasterVO.BREAK_LEVELS[1] - 1;
        else if (state == "last-grade")
            unit.grade = unit.limitGrade;
        foreach (string toggle in toggles)
            stage.Root.Find("UnitUIGO")!.FindPath(toggle)!.Get<Toggle>()!.IsOn = true;
    }
}
