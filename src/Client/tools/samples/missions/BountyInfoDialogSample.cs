/*
 * Opens the dialog for a single bounty, which is built by hand with a code and a first count of 2;
 * its callback does nothing.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;

namespace Orvane.Tools;

/// <summary>Somebody who is wanted.</summary>
public sealed class BountyInfoDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<BountyInfoDialog>();
        dialog.Initialize(0, new BountyVO { bounty_code = "code_bounty_0002", first_count = 2 }, static _ => { });
        DialogManager.Open(dialog);
    }
}
