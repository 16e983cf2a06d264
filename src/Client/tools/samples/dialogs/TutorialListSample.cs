/*
 * Logs in and opens the list of guides for "SoloBattle".
 */
using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class TutorialListSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        DialogManager.Open(TutorialListDialog.Build("SoloBattle"));
    }
}
