using Orvane.SceneController;

namespace Orvane.TapStart;

/// <summary>The title's menu. The title itself does what its buttons say.</summary>
public sealed class TitleMenuDialog : DialogBase
{
    /// <param name="callback">Runs when a tap beside the menu has closed it.</param>
    public void Initialize(Action? callback) => endCall = callback;

    public override Action onClickModal => CloseByModal;

    [Bound]
    public Button Notices { get; private set; } = null!;

    [Bound]
    public Button Contact { get; private set; } = null!;

    [Bound]
    public Button Recover { get; private set; } = null!;

    [Bound]
    public Button CacheClear { get; private set; } = null!;

    [Bound]
    public Button DeleteAccount { get; private set; } = null!;

    /// <summary>The store says who plays: no other account can take his place here, and none can be deleted.</summary>
    public void LeaveOutAccounts()
    {
        Recover.Node.Active = DeleteAccount.Node.Active = false;
        _window.Height = _heightWithoutAccounts;
    }

    [Bound]
    private Node _window = null!;

    [Bound]
    private float _heightWithoutAccounts;

    private Action? endCall;

    private void CloseByModal()
    {
        Close();
        endCall?.Invoke();
    }
}
