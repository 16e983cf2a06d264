using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>
/// Asks with which account a player who comes back wants to log in, or whether he begins as a guest. Nothing opens it; players see
/// <see cref="AccountRecoverDialog"/>.
/// </summary>
public sealed class BackupLoginDialog : DialogBase
{
    public void Initialize(
        Action? onClickTwitterButton,
        Action? onClickFacebookButton,
        Action? onClickPortalButton,
        Action? onClickGuestButton
    )
    {
        this.onClickTwitterButton = onClickTwitterButton;
        this.onClickFacebookButton = onClickFacebookButton;
        this.onClickPortalButton = onClickPortalButton;
        this.onClickGuestButton = onClickGuestButton;
    }

    public void OnClickTwitterButton() => CloseWith(onClickTwitterButton);

    public void OnClickFacebookButton() => CloseWith(onClickFacebookButton);

    public void OnClickPortalButton() => CloseWith(onClickPortalButton);

    public void OnClickGuestButton() => CloseWith(onClickGuestButton);

    public override void Dispose()
    {
        Initialize(null, null, null, null);
        base.Dispose();
    }

    private Action? onClickTwitterButton;
    private Action? onClickFacebookButton;
    private Action? onClickPortalButton;
    private Action? onClickGuestButton;

    private void CloseWith(Action? chosen)
    {
        Close();
        chosen?.Invoke();
    }
}
