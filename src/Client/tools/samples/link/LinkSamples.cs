using Orvane.Core;
using Orvane.SceneController;
using Scenes.BrimwellConnect;
using Vantor.Games.Client.Sdk.Wrapper;

namespace Orvane.Tools;

public sealed class PlayfoldDialogSample : ISample
{
    public void Show(Stage stage)
    {
        var dialog = Dialogs.New<PlayfoldDialog>();
        dialog.Initialize(setToken: true, null);
        DialogManager.Open(dialog);
    }
}

public sealed class VoidedCountSample : ISample
{
    public void Show(Stage stage)
    {
        var dialog = Dialogs.New<VoidedCountDialog>();
        dialog.DisplayVoidedCount(2);
        DialogManager.Open(dialog);
    }
}

/// <summary>The developers' window to the PC store, then the time that its token has left.</summary>
public sealed class VantorInfoSample : ISample
{
    public IReadOnlyList<string> States => ["token"];

    public void Show(Stage stage)
    {
        App.IsDevelopmentBuild = true;
        stage.PressKey(' ');
        App.IsDevelopmentBuild = false;
    }

    public void Enter(Stage stage, string state) => Show(stage);
}
