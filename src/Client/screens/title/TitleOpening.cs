using Orvane.TapStart;

namespace Orvane.SceneController;

/// <summary>The title's first seconds: the letters drop, the match is struck, the town wakes, and only then can one press buttons.</summary>
public sealed class TitleOpening : Component
{
    [Bound]
    public Button StartButton { get; private set; } = null!;

    [Bound]
    public Button NoticesButton { get; private set; } = null!;

    [Bound]
    public Button MenuButton { get; private set; } = null!;

    /// <summary>Only where the game runs on what it was not made for.</summary>
    [Bound]
    public Button obj32bitInfo { get; private set; } = null!;

    /// <summary>Those that are shown of the two.</summary>
    public TitlePlayerInfo PlayerInfo => _specialPlayerInfo.Node.Active ? _specialPlayerInfo : _playerInfo;

    /// <summary>Whether the opening has ended, or was skipped.</summary>
    public bool IsAwake { get; private set; }

    /// <summary>The town is awake.</summary>
    public event Action? Awoken;

    /// <summary>Opens the book at another place; null brings back its own.</summary>
    public void SwapPlace(SceneryPlan? place)
    {
        own ??= _place.Place;
        _place.Place = place ?? own;
    }

    /// <summary>Everybody stays at home, and the ink is alone.</summary>
    public void ShowSpecialDate()
    {
        _normalBgGo.Active = _playerInfo.Node.Active = false;
        _specialPlayerInfo.Node.Active = true;
    }

    /// <summary>Shows the title's controls, or hides them while the player is on his way into the game.</summary>
    public void ShowControls(bool shown) => _mainUI.Active = shown;

    /// <summary>Goes to its end at once.</summary>
    public void LogoSkip()
    {
        StopRoutines();
        _logo.Paused = false;
        Get<Animator>()!.Play("awake");
        _logo.Play("wait", loop: true);
        Awaken();
    }

    protected override void OnStarted() => StartRoutine(Open());

    [Bound]
    private Figure _logo = null!;

    [Bound]
    private Node _mainUI = null!;

    [Bound]
    private Scenery _place = null!;

    [Bound]
    private Node _normalBgGo = null!;

    [Bound]
    private TitlePlayerInfo _playerInfo = null!,
        _specialPlayerInfo = null!;

    private SceneryPlan? own;

    private IEnumerator<Wait> Open()
    {
        // The first frame with so many new pictures takes long: nothing that moves may fall into it. One more has passed by then when the game starts,
        // without a window.
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Frame;
        Get<Animator>()!.Play("opening");
        _logo.Paused = false;
        _logo.Play("in", ended: () => _logo.Play("wait", loop: true));
    }

    private void Awaken()
    {
        if (IsAwake)
            return;
        IsAwake = true;
        _mainUI.CatchesTaps = true;
        Awoken?.Invoke();
    }
}
