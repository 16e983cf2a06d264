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

    [Bound]
    public TitlePlayerInfo PlayerInfo { get; private set; } = null!;

    /// <summary>It has ended, or was skipped.</summary>
    public bool IsAwake { get; private set; }

    /// <summary>Goes to its end at once.</summary>
    public void Skip()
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

    private IEnumerator<Wait> Open()
    {
        // The first frame with so many new pictures takes long: nothing that moves may fall into it.
        yield return Wait.Frame;
        yield return Wait.Frame;
        Get<Animator>()!.Play("opening");
        _logo.Paused = false;
        _logo.Play("in", ended: () => _logo.Play("wait", loop: true));
    }

    private void Awaken()
    {
        IsAwake = true;
        _mainUI.CatchesTaps = true;
    }
}
