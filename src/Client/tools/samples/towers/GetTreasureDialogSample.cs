/*
 * Logs in and opens the treasure dialog just as it is created, with no data given to it.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

public sealed class GetTreasureDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        DialogManager.Open(Dialogs.New<GetTreasureDialog>());
    }
}
