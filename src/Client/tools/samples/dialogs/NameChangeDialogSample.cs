/*
 * Opens the dialog for a new name after a login, with a callback that does nothing when it is
 * called.
 */
using Orvane.SceneController;
using Scenes.Home;

namespace Orvane.Tools;

/// <summary>The player gives himself another name.</summary>
public sealed class NameChangeDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<NameChangeDialog>();
        dialog.Initialize(static () => { });
        DialogManager.Open(dialog);
    }
}
