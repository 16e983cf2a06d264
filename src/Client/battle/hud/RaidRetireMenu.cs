namespace Orvane.Battle.UI;

/// <summary>Whether the owner of a raid gives it up. The battle goes on behind it.</summary>
public sealed class RaidRetireMenu : Component
{
    public void Initialize(Action onClickContinue, Action onClickAbort) =>
        (_onClickContinue, _onClickAbort) = (onClickContinue, onClickAbort);

    public void OnClickContinue() => _onClickContinue?.Invoke();

    public void OnClickAbort() => _onClickAbort?.Invoke();

    private Action? _onClickContinue;
    private Action? _onClickAbort;
}
