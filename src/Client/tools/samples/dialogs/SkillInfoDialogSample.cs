/*
 * Opens the skill dialog for an active, a special or a passive skill. All three go through Open,
 * which takes the filling step as a delegate, so that the dialog is filled before it is shown.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Orvane.Tools;

public sealed class SkillInfoDialogSample : ISample
{
    public IReadOnlyList<string> States => ["passive", "special"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var skill = App.core.unitVOs[0].settedActiveAbilityVOs[0].master!;
        Open(dialog => dialog.Initialize(skill.group_code, nowLevel: 3));
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseWithoutAnimation();
        if (state == "special")
        {
            Open(static dialog => dialog.Initialize("code_skill_group_3101_01_S", nowLevel: 1));
            return;
        }
        // The first grade that opens a passive ability supplies it; grades with an empty code are
        // passed over.
        string opened = MasterVO
            .Instance.unit_grade_attribute_masters.Find(grade => !string.IsNullOrEmpty(grade.passive_ability_code))!
            .passive_ability_code;
        // The grade names a single ability, but the dialog wants its group, so the code is looked
        // up first.
        var passive = PassiveAbilityMasterVO.Find(opened)!;
        Open(dialog => dialog.InitializePassive(passive.group_code, nowLevel: 1));
    }

    private static void Open(Action<SkillInfoDialog> fill)
    {
        var dialog = Dialogs.New<SkillInfoDialog>();
        fill(dialog);
        DialogManager.Open(dialog);
    }
}
