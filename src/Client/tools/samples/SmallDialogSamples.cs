/*
 * Opens two small dialogs with made-up data and no login of their own.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>The links to outside accounts: none, then all.</summary>
public sealed class SNSLinkSample : ISample
{
    public IReadOnlyList<string> States => ["linked"];

    public void Show(Stage stage)
    {
        dialog = Dialogs.New<SNSLinkDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
    }

    /// <summary>
    /// Needs the dialog that Show has kept. The tokens go into the shared LoginID before the same
    /// dialog is initialized again, so that it reads them.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        var login = LoginID.Instance;
        login.twitterToken = login.facebookToken = login.portalToken = "sample";
        dialog.Initialize();
    }

    private SNSLinkDialog dialog = null!;
}

public sealed class UpdateRecordSample : ISample
{
    /// <summary>
    /// The times are passed as finished texts; nothing is measured or looked up.
    /// </summary>
    public void Show(Stage stage)
    {
        var dialog = Dialogs.New<UpdateRecordWindow>();
        dialog.Initialize("01:12.480", "01:31.020", null);
        DialogManager.Open(dialog);
    }
}
