using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>Asks with which account a player who comes back wants to log in, or whether he begins as a guest.</summary>
public sealed class BackupLoginDialog : DialogBase
{
    public void Initialize(
        Action? onClickTwitterButton,
        Action? onClickFacebookButton,
        Action? onClickPortalButton,
        Action? onClickGuestButton
    )
    {
        _onClickTwitterButton = onClickTwitterButton;
        _onClickFacebookButton = onClickFacebookButton;
        _onClickPortalButton = onClickPortalButton;
        _onClickGuestButton = onClickGuestButton;
    }

    public void OnClickTwitterButton() => CloseWith(_onClickTwitterButton);

    public void OnClickFacebookButton() => CloseWith(_onClickFacebookButton);

    public void OnClickPortalButton() => CloseWith(_onClickPortalButton);

    public void OnClickGuestButton() => CloseWith(_onClickGuestButton);

    public override void Dispose()
    {
        Initialize(null, null, null, null);
        base.Dispose();
    }

    private Action? _onClickTwitterButton;
    private Action? _onClickFacebookButton;
    private Action? _onClickPortalButton;
    private Action? _onClickGuestButton;

    private void CloseWith(Action? chosen)
    {
        Close();
        chosen?.Invoke();
    }
}
