namespace Orvane.Battle.UI;

/// <summary>Whether the owner of a raid gives it up. The battle goes on behind it.</summary>
public sealed class RaidRetireMenu : Component
{
    public void Initialize(Action onClickContinue, Action onClickAbort) =>
        (this.onClickContinue, this.onClickAbort) = (onClickContinue, onClickAbort);

    public void OnClickContinue() => onClickContinue?.Invoke();

    public void OnClickAbort() => onClickAbort?.Invoke();

    private Action? onClickContinue;
    private Action? onClickAbort;
}
