/*
 * Opens a guide of two pages by their short picture names; the state presses the right arrow to
 * reach the second.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class TutorialDialogSample : ISample
{
    public IReadOnlyList<string> States => ["next"];

    public void Show(Stage stage)
    {
        var dialog = Dialogs.New<TutorialDialog>();
        dialog.Initialize("戦闘について", ["tips_0001", "tips_0025"], isFullPath: false);
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state) => stage.Root.Find("RightArrow")!.Get<Button>()!.Press();
}
