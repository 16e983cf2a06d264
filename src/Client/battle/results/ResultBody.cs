namespace Orvane.Battle;

/// <summary>
/// What a result window shows, step by step. A tap hurries the running step or leads to the next one; when nothing is left, the window may be
/// left.
/// </summary>
public abstract class ResultBody : Component
{
    public BattleResult.ANIMATIONSTATE state { get; protected set; }

    /// <summary>The player has turned the last page: that tap leads on, and no other is needed.</summary>
    public bool IsRead { get; protected set; }

    /// <summary>Goes on by itself, as between the battles of a series.</summary>
    public bool autoClose { get; set; }

    /// <summary>Once for all that was handed over: a second call does nothing.</summary>
    public void Begin()
    {
        if (state != BattleResult.ANIMATIONSTATE.NONE)
            return;
        Node.Active = true;
        if (_rewardPage != null)
            _rewardPage.TurningStopped += () => autoClose = false;
        StartRoutine(Steps());
    }

    /// <summary>Hurries the running step or turns the page, however quickly one tap follows the other. What a double click has brought stays.</summary>
    public void Tap()
    {
        if (!isRunning && IsTooSoon)
            return;
        Reveal();
        isTapped = true;
    }

    /// <summary>A tap has brought something to light.</summary>
    public void Reveal() => revealedAt = Stage.Clock.Real;

    /// <summary>That was so short ago that the next tap may be the rest of a double click.</summary>
    public bool IsTooSoon => Stage.Clock.Real - revealedAt < Pointer.DoubleClick;

    /// <summary>There is something new to show.</summary>
    protected void Reset() => (state, IsRead) = (BattleResult.ANIMATIONSTATE.NONE, false);

    protected abstract IEnumerator<Wait> Steps();

    /// <summary>Time for the player to look; a tap ends it.</summary>
    protected IEnumerator<Wait> Look(BattleResult.ANIMATIONSTATE at)
    {
        state = at;
        isTapped = false;
        double end = Stage.Clock.Real + autoSeconds;
        yield return Wait.Until(() => isTapped || (autoClose && Stage.Clock.Real >= end));
    }

    /// <summary>Time that a tap cuts short.</summary>
    protected IEnumerator<Wait> Last(double seconds)
    {
        isTapped = false;
        isRunning = true;
        double end = Stage.Clock.Game + seconds;
        yield return Wait.Until(() => isTapped || Stage.Clock.Game >= end);
        isRunning = false;
    }

    /// <summary>Who stands beside the book, and its right page: the window that holds this body names them.</summary>
    [Bound(Optional = true)]
    protected WinnerPortrait _winnerPortrait = null!;

    [Bound(Optional = true)]
    protected RewardPage _rewardPage = null!;

    /// <summary>The player has tapped since the last step began.</summary>
    protected bool isTapped { get; private set; }

    private const double autoSeconds = 0.8;

    /// <summary>A tap would hurry it.</summary>
    private bool isRunning;

    /// <summary>In real time.</summary>
    private double revealedAt = double.NegativeInfinity;
}
