/*
 * Shows a fighter of the player in the unit dialog, and refills that same dialog from master data
 * for one he lacks. The states keep to the dialog that Show has opened.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>One of the player's fighters; and somebody whom he does not have, as he comes and at his best.</summary>
public sealed class UnitInfoDialogSample : ISample
{
    public IReadOnlyList<string> States => ["skills", "special", "stranger", "highest"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        dialog = Dialogs.New<UnitInfoDialog>();
        // A fighter with a weapon is wanted; the player must have one.
        dialog.Initialize(App.core.unitVOs.Find(static unit => unit.weaponVOs.Count > 0)!);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        // "highest" fills the dialog anew too, so its single switch below starts from a fresh
        // stranger.
        if (state is "stranger" or "highest")
            dialog.Initialize(MasterVO.Instance.UnitMasterDic["code_unit_3311_01"]);
        if (state == "highest")
            dialog.OnClickSwitchMaxMinButton();
        if (state is "skills" or "special")
            dialog.Node.Find(state == "skills" ? "SkillToggle" : "FlarecastToggle")!.Get<Toggle>()!.IsOn = true;
    }

    private UnitInfoDialog dialog = null!;
}
