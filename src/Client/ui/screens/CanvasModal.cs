namespace Scenes.Shared;

/// <summary>
/// Keeps taps off the screen or the header while something must not be interrupted, or lets a tap anywhere cut a presentation short.
/// There is one guard for each and one action for both; showing it twice needs one hiding.
/// </summary>
public sealed class CanvasModal : Component
{
    public static CanvasModal Instance => Stage.Only(ref _instance);

    /// <summary>Keeps the back key off without catching taps.</summary>
    public static bool _backKeyGard { get; set; }

    /// <param name="onClick">Runs at each tap on the guard.</param>
    public void Show(Action? onClick = null) => Set(_screenGuard, true, onClick);

    public void Hide() => Set(_screenGuard, false, null);

    public void ShowHeaderGuard(Action? onClick = null) => Set(_headerGuard, true, onClick);

    public void HideHeaderGuard() => Set(_headerGuard, false, null);

    public bool IsTapGuard() => _screenGuard.Active || _headerGuard.Active || _backKeyGard;

    /// <summary>Wired to both guards.</summary>
    public void OnClick() => _onClick?.Invoke();

    private static CanvasModal? _instance;

    [Bound]
    private Node _screenGuard = null!;

    [Bound]
    private Node _headerGuard = null!;

    private Action? _onClick;

    private void Set(Node guard, bool isOn, Action? onClick)
    {
        guard.Active = isOn;
        _onClick = onClick;
    }
}
