using System.Collections.Specialized;
using Orvane.SceneController;

namespace Scenes.Shared;

/// <summary>
/// Keeps taps off the screen or the header while something must not be interrupted, or lets a tap anywhere cut a presentation short.
/// There is one guard for each and one action for both; showing it twice needs one hiding. The screen's guard lies over the dialogs that are open
/// when it is shown, and under those that open later: what tells of an error must be answered. When anything fails, both go: it may be what would have
/// taken them away.
/// </summary>
public sealed class CanvasModal : Component
{
    public static CanvasModal Instance => Stage.Only(ref instance);

    /// <summary>Keeps the back key off without catching taps.</summary>
    public static bool _backKeyGard { get; set; }

    /// <summary>The guard goes with its owner: whoever is hidden or destroyed before he takes it away will not come to it any more.</summary>
    /// <param name="onClick">Runs at each tap on the guard.</param>
    public void Show(Component owner, Action? onClick = null)
    {
        Show(onClick);
        this.owner = owner;
    }

    /// <inheritdoc cref="Show(Component, Action)"/>
    public void Show(Action? onClick = null)
    {
        owner = this;
        guarded = [.. DialogManager.dialogBaseCollection.Where(static dialog => dialog.Node.Active)];
        Set(_screenGuard, true, onClick);
        Place();
    }

    public void Hide() => Set(_screenGuard, false, null);

    public void ShowHeaderGuard(Action? onClick = null) => Set(_headerGuard, true, onClick);

    public void HideHeaderGuard() => Set(_headerGuard, false, null);

    public bool IsTapGuard() => _screenGuard.Active || _headerGuard.Active || _backKeyGard;

    /// <summary>Wired to both guards.</summary>
    public void OnClick() => onClick?.Invoke();

    protected override void OnCreated() => DialogManager.dialogBaseCollection.CollectionChanged += OnDialogs;

    protected override void OnUpdate()
    {
        bool hasFailed = Stage.Failures > failures;
        failures = Stage.Failures;
        if (_screenGuard.Active && (hasFailed || owner == null || !owner.Node.ActiveInTree))
            Hide();
        if (_headerGuard.Active && hasFailed)
            HideHeaderGuard();
    }

    protected override void OnDestroyed() => DialogManager.dialogBaseCollection.CollectionChanged -= OnDialogs;

    private static CanvasModal? instance;

    [Bound]
    private Node _screenGuard = null!;

    [Bound]
    private Node _headerGuard = null!;

    [Bound]
    private Node _overDialogs = null!;

    private Action? onClick;
    private Component? owner;

    /// <summary>How many things had failed by the last frame.</summary>
    private int failures;

    /// <summary>The dialogs that were open when the screen's guard was shown.</summary>
    private DialogBase[] guarded = [];

    private void OnDialogs(object? sender, NotifyCollectionChangedEventArgs change)
    {
        // When the game ends, the dialogs go last.
        if (_overDialogs != null && _screenGuard != null && _screenGuard.Active)
            Place();
    }

    private void Place()
    {
        bool hasNewer = DialogManager.dialogBaseCollection.Any(dialog => dialog != null && dialog.Node.Active && !guarded.Contains(dialog));
        var place = hasNewer ? Node : _overDialogs;
        if (_screenGuard.Parent != place)
            _screenGuard.MoveTo(place);
    }

    private void Set(Node guard, bool isOn, Action? onClick)
    {
        guard.Active = isOn;
        this.onClick = onClick;
    }
}
