/*
 * Opens the list of tips over a logged-in sample game; its one state turns the page by pressing
 * the button on RightArrow.
 */
using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class TipsListSample : ISample
{
    public IReadOnlyList<string> States => ["next"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<TipsListDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state) => stage.Root.Find("RightArrow")!.Get<Button>()!.Press();
}
