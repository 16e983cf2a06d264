using Orvane.Core;
using Orvane.SceneController;
using Scenes.BrimwellConnect;

namespace Scenes.Shared;

/// <summary>
/// The ways to an account elsewhere: from the title they bring its player to this device, from the menu they link him to it.
/// </summary>
public sealed class AccountRecoverDialog : DialogBase
{
    /// <param name="selectRecoverToken">Gets the name of the service that the player has chosen instead of the publisher.</param>
    /// <param name="callBack">Runs when the dialog has closed.</param>
    public void Initialize(Action<string>? selectRecoverToken, bool isTitle, Action? callBack)
    {
        (this.selectRecoverToken, fromTitle, endCall) = (selectRecoverToken, isTitle, callBack);
        _titleHeadText.Active = _titleText.Active = _titleCooperationButton.Active = isTitle;
        _menuHeadText.Active = _menuText.Active = _menuCooperationButton.Active = !isTitle;
        Node.Add<VersionChecker>();
    }

    /// <summary>The title does not know yet where the account service is.</summary>
    public void OnClickBrimwellConnectButton()
    {
        if (fromTitle)
            GetAccessPoint(_ => OpenInherit());
        else
            OpenInherit();
    }

    public void OnClickPortalButton()
    {
        Close();
        selectRecoverToken?.Invoke("Portal");
    }

    public void GetAccessPoint(Action<string?> callback)
    {
        var version = Get<VersionChecker>()!;
        App.serverConfig.GetAccessPoint(version.GetVersion(), version.GetBuildNumber(), callback);
    }

    public void OpenInherit()
    {
        Close();
        new InheritingPlayerData().InheritingAPI(fromTitle);
    }

    public override void Dispose()
    {
        selectRecoverToken = null;
        endCall?.Invoke();
        base.Dispose();
    }

    [Bound]
    private Node _titleHeadText = null!;

    [Bound]
    private Node _titleText = null!;

    [Bound]
    private Node _titleCooperationButton = null!;

    [Bound]
    private Node _menuHeadText = null!;

    [Bound]
    private Node _menuText = null!;

    [Bound]
    private Node _menuCooperationButton = null!;

    private Action<string>? selectRecoverToken;
    private Action? endCall;
    private bool fromTitle;
}
