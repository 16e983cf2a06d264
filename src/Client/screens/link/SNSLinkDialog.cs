/*
 * Shows for three services whether the login is linked, and changes that. The state is read from
 * LoginID and not kept here, so Initialize runs again after each change to bring labels and
 * buttons up to date. Unlinking goes through a question, then the server, then the local token;
 * linking is offered for the portal alone and goes through PlayfoldDialog.
 */
using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>Which outside accounts the player's login is linked to, and the way to link or unlink them.</summary>
public sealed class SNSLinkDialog : DialogBase
{
    public static SNSLinkDialog Build()
    {
        var links = Dialogs.New<SNSLinkDialog>();
        links.Initialize();
        return links;
    }

    public void Initialize()
    {
        var login = LoginID.Instance;
        Show("Twitter", login.CanLoginTwitter(), _twitterText, _twitterLinkButton, _twitterReleaseButton);
        Show("Facebook", login.CanLoginFacebook(), _facebookText, _facebookLinkButton, _facebookReleaseButton);
        Show(portal, login.CanLoginPortal(), _portalText, _portalLinkButton, _portalReleaseButton);
    }

    /// <summary>The game no longer links new accounts of this service.</summary>
    public void OnClickTwitterButton() { }

    /// <summary>Only lets go of a link: new ones are no longer made.</summary>
    public void OnClickFacebookButton()
    {
        if (LoginID.Instance.CanLoginFacebook())
            AskToUnlink("Facebook", App.proxy.userProxy.ResetFacebookLink, ForgetFacebook);
    }

    /// <summary>
    /// One handler serves both the link and the release button: the stored login decides which of
    /// the two is meant.
    /// </summary>
    public void OnClickPortalButton()
    {
        if (LoginID.Instance.CanLoginPortal())
            AskToUnlink(portal, App.proxy.userProxy.ResetPortalLink, LoginID.Instance.ClearPortalToken);
        else
            LinkPortal();
    }

    private const string portal = "Orvane Playfold";

    [Bound]
    private Label _twitterText = null!;

    [Bound]
    private Label _facebookText = null!;

    [Bound]
    private Label _portalText = null!;

    [Bound]
    private Node _twitterLinkButton = null!;

    [Bound]
    private Node _twitterReleaseButton = null!;

    [Bound]
    private Node _facebookLinkButton = null!;

    [Bound]
    private Node _facebookReleaseButton = null!;

    [Bound]
    private Node _portalLinkButton = null!;

    [Bound]
    private Node _portalReleaseButton = null!;

    /// <summary>
    /// Link and release are opposites, so just one of the two buttons is visible per service.
    /// </summary>
    private static void Show(string service, bool isLinked, Label text, Node link, Node release)
    {
        text.Text = $"{service}：{(isLinked ? "連携中" : "未連携")}";
        link.Active = !isLinked;
        release.Active = isLinked;
    }

    private void LinkPortal()
    {
        // The login dialog does not close itself, so the callback has to. It runs after the
        // portal's token has been stored, which is why Initialize already finds the account
        // linked.
        var login = Dialogs.New<PlayfoldDialog>();
        login.Initialize(setToken: true, () =>
        {
            login.Close();
            DialogManager.Open(ConfirmDialog.Build("確認", portal + "とのアカウント連携が完了しました。", null, "決定"));
            Initialize();
        });
        DialogManager.Open(login);
    }

    /// <summary>
    /// Saves right after clearing, so that the stored login loses the token too.
    /// </summary>
    private static void ForgetFacebook()
    {
        LoginID.Instance.ClearFacebookToken();
        LoginID.Instance.Save();
    }

    /// <param name="unlink">Asks the server.</param>
    /// <param name="forget">Runs when the server has done it.</param>
    private void AskToUnlink(string service, Action<Action?> unlink, Action forget) =>
        DialogManager.Open(
            YesNoDialog.Build(
                "確認",
                $"{service}とのアカウント連携を解除します。よろしいですか？",
                () =>
                    unlink(() =>
                    {
                        // Has to come before Initialize, which reads the tokens: otherwise the
                        // service would still be shown as linked. If the player declines, neither
                        // the server nor the token is touched.
                        forget();
                        DialogManager.Open(ConfirmDialog.Build("確認", $"{service}とのアカウント連携を解除しました。", null, "決定"));
                        Initialize();
                    }),
                null,
                "決定",
                "戻る",
                isFinal: true
            )
        );
}
