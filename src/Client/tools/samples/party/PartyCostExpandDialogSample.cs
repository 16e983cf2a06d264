using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>A higher cost limit, which is paid for; the first time it is free.</summary>
public sealed class PartyCostExpandDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var dialog = Dialogs.New<PartyCostExpandDialog>();
        dialog.Initialize(null);
        DialogManager.Open(dialog);
    }
}
