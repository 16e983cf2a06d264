using Orvane.SceneController;
using Orvane.TapStart;

namespace Orvane.Tools;

/// <summary>What the title asks and offers.</summary>
public sealed class TitleDialogsSample : ISample
{
    public IReadOnlyList<string> States => ["menu", "clearing"];

    public void Show(Stage stage) => DialogManager.Open(TermsDialog.Build(static () => { }));

    public void Enter(Stage stage, string state)
    {
        DialogManager.DestroyChildObjects();
        DialogManager.Open(state == "menu" ? Dialogs.New<TitleMenuDialog>() : NowCacheClearingDialog.Build(null));
    }
}
