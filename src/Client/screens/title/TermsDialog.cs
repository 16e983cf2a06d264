/*
 * Asks for agreement to the terms through a callback that runs at most once for each Initialize:
 * agreeing takes it out of its field, and disposal clears it. Reading the terms opens a page of
 * the site and leaves the dialog open.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.TapStart;

/// <summary>Whoever plays for the first time agrees to the terms. They can be read first.</summary>
public sealed class TermsDialog : DialogBase
{
    public static TermsDialog Build(Action onClickAgree)
    {
        var dialog = Dialogs.New<TermsDialog>();
        dialog.Initialize(onClickAgree);
        return dialog;
    }

    public void Initialize(Action onClickAgree) => this.onClickAgree = onClickAgree;

    public void OnClickAgreeButton()
    {
        // Taken out before closing, because Dispose clears the field; a second tap finds null and
        // invokes nothing.
        var agree = onClickAgree;
        onClickAgree = null;
        Close();
        agree?.Invoke();
    }

    public void OnClickTermsButton() =>
        App.serverConfig.WhenServerIsUp(static () => App.OpenBrowser(App.serverConfig.siteHost + "/terms", "利用規約"));

    public override void Dispose()
    {
        onClickAgree = null;
        base.Dispose();
    }

    private Action? onClickAgree;
}
