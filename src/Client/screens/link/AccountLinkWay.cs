using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>Whoever has come from another device learns of his links first.</summary>
public sealed class AccountLinkWay() : Way(Place.AccountLink)
{
    public override void Enter(string code)
    {
        if (LoginID.Instance.isReCooperation)
            App.proxy.userProxy.SetCurrentCooperations(OpenSocialLinkDialog);
        else
            OpenSocialLinkDialog();
    }

    /// <summary>All services but the publisher's share one dialog.</summary>
    public static void OpenSocialLinkDialog()
    {
        var dialog = Dialogs.New<AccountRecoverDialog>();
        dialog.Initialize(static _ => DialogManager.Open(SNSLinkDialog.Build()), isTitle: false, null);
        DialogManager.Open(dialog, createFirstModal: true);
    }
}
