/*
 * Opens a yes/no dialog over the header and points the tutorial's focus at its YesButton. Enter
 * works on the same dialogmodal, so Show has to open the dialog first.
 */
using Orvane.Core.Tutorial;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>Where to tap, and where to drag something.</summary>
public sealed class FocusSample : ISample
{
    public IReadOnlyList<string> States => ["drag", "locked"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        DialogManager.Open(YesNoDialog.Build("確認", "灯りを、もうひとつ置きますか？", null, null, "はい", "いいえ"));
        TutorialPlayer.instance.dialogmodal.Set(stage.Root.Find("YesButton")!, radius: 70);
    }

    public void Enter(Stage stage, string state)
    {
        var focus = TutorialPlayer.instance.dialogmodal;
        // "drag" adds Btn_menu as the target, with its own subRadius of 50; "locked" only calls
        // TouchInvalid(true).
        if (state == "drag")
            focus.Set(stage.Root.Find("YesButton")!, dragTargetGO: stage.Root.Find("Btn_menu")!, radius: 70, subRadius: 50);
        else
            focus.TouchInvalid(true);
    }
}
