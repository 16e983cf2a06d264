using Orvane.Core;
using Orvane.SceneController;
using Scenes.BrimwellConnect;
using Scenes.Shared;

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

/// <summary>The ways to accounts elsewhere, from the menu and from the title.</summary>
public sealed class AccountRecoverSample : ISample
{
    public IReadOnlyList<string> States => ["title"];

    public void Show(Stage stage) => Open(isTitle: false);

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseWithoutAnimation();
        Open(isTitle: true);
    }

    private static void Open(bool isTitle)
    {
        var dialog = Dialogs.New<AccountRecoverDialog>();
        dialog.Initialize(null, isTitle, null);
        DialogManager.Open(dialog);
    }
}

/// <summary>The ways back into the game; the toast names the one that was chosen.</summary>
public sealed class BackupLoginSample : ISample
{
    public void Show(Stage stage)
    {
        var dialog = Dialogs.New<BackupLoginDialog>();
        dialog.Initialize(
            () => ShortMessage.Show("Twitter"),
            () => ShortMessage.Show("Facebook"),
            () => ShortMessage.Show("Playfold"),
            () => ShortMessage.Show("ゲスト")
        );
        DialogManager.Open(dialog);
    }
}

/// <summary>For developers: the publisher's services, each at a button.</summary>
public sealed class LinkTestSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/link/LinkTest").Create();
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
