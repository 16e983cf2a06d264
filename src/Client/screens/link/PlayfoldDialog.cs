using Orvane.Core;

namespace Orvane.SceneController;

/// <summary>
/// Logs in to the players' portal with an e-mail address and a password: to link the player to it, or to find him again on a new device.
/// It stays open; its opener closes it.
/// </summary>
public sealed class PlayfoldDialog : DialogBase
{
    public static string portalUrl => PublisherPages.Portal;

    public static string portalRegisterUrl => portalUrl + "/luminart/sign_up";

    public static string portalForgotUrl => portalUrl + "/users/password/new";

    /// <param name="setToken">Links the player; otherwise an account is to be found again.</param>
    /// <param name="onComplete">Runs when the portal's token is stored.</param>
    public void Initialize(bool setToken, Action? onComplete)
    {
        this.setToken = setToken;
        this.onComplete = onComplete;
    }

    public void OnClickLoginButton()
    {
        string email = _portalEmailInputField.Text;
        string password = _portalPasswordInputField.Text;
        if (setToken)
            App.proxy.userProxy.SetPortalLink(email, password, Store);
        else
            App.proxy.userProxy.GetPortalToken(email, password, token =>
            {
                LoginID.Instance.Reset();
                Store(token);
            });
    }

    public void OnClickRegisterButton() => Browser.Open(portalRegisterUrl);

    public void OnClickForgotButton() => Browser.Open(portalForgotUrl);

    public override void Dispose()
    {
        onComplete = null;
        base.Dispose();
    }

    [Bound]
    private TextField _portalEmailInputField = null!;

    [Bound]
    private TextField _portalPasswordInputField = null!;

    private bool setToken;
    private Action? onComplete;

    private void Store(string token)
    {
        LoginID.Instance.portalToken = token;
        LoginID.Instance.Save();
        onComplete?.Invoke();
    }
}
