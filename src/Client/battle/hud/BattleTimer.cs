using Orvane.Core;
using Orvane.VO;
using R3;

namespace Orvane.Battle.UI;

/// <summary>Mirrors the time that is left. The engine ends the battle by its own clock.</summary>
public sealed class BattleTimer : Component
{
    public bool isTimeUp => sec.Value < 0.01f;

    public void initialize(int limit, Action onChange)
    {
        limitSeconds = limit * 0.001f;
        this.onChange = onChange;
        shown?.Dispose();
        shown = sec.Subscribe(Show);
    }

    public void StartTimer()
    {
        // While both sides entered on this screen, a battle that had begun went on.
        sec.Value = Math.Max(1, limitSeconds - (float)(Stage.Clock.Game - begunAt ?? 0));
        ahead = 0;
        hasBegun = isPlaying = true;
        isEnding = false;
        _timeOutAnim.Enabled = false;
    }

    /// <summary>The battle has gone on while nobody looked at it.</summary>
    /// <param name="passed">Milliseconds since it began; below 0 while it is still to begin.</param>
    public void Sync(long passed)
    {
        awaitsBattle = passed < 0;
        if (!hasBegun)
        {
            begunAt = awaitsBattle ? null : Stage.Clock.Game - passed * 0.001;
            return;
        }
        if (awaitsBattle)
            return;
        float left = Math.Max(0, limitSeconds - passed * 0.001f);
        ahead = left - sec.Value;
        if (ahead is > 0 and < longestHalt)
            return;
        ahead = 0;
        sec.Value = left;
    }

    public void Play() => isPlaying = true;

    public void Pause() => isPlaying = false;

    public bool GetPaused() => !isPlaying;

    public void SetTimer(double startTime) => this.startTime = startTime;

    /// <param name="limit">Milliseconds from now in which others may join a special skill.</param>
    public void SetCrossBurstEndTime(int limit)
    {
        if (limit >= 0)
            crossBurstEnd = sec.Value - limit * 0.001f;
    }

    /// <summary>Seconds that are left of it.</summary>
    public float GetCrossBurstLimitTime() => sec.Value - crossBurstEnd;

    protected override void OnUpdate()
    {
        if (!isPlaying || awaitsBattle || sec.Value <= 0)
            return;
        float passed = Passed();
        float halted = Math.Min(ahead, passed);
        ahead -= halted;
        sec.Value -= passed - halted;
        isEnding |= sec.Value <= endingSeconds;
    }

    protected override void OnDestroyed() => shown?.Dispose();

    [Bound]
    private CandleClock _candleClock = null!;

    [Bound]
    private Animator _timeOutAnim = null!;

    private const float endingSeconds = 11;

    /// <summary>Seconds for which nobody takes the clock for a stopped one.</summary>
    private const float longestHalt = 3;

    /// <summary>Seconds.</summary>
    private readonly ReactiveProperty<float> sec = new(0);

    private IDisposable? shown;
    private Action? onChange;
    private float limitSeconds;
    private float crossBurstEnd = -1;

    /// <summary>Seconds by which it has run ahead of the battle. It waits for that: a clock never goes back.</summary>
    private float ahead;
    private double startTime;
    private bool hasBegun;

    /// <summary>The owner of a raid gives the sign for it after both sides have entered on his screen; guests may be there before.</summary>
    private bool awaitsBattle;

    /// <summary>By the game's time, for whoever comes into the middle of it. A server that tells no time tells no beginning either.</summary>
    private double? begunAt;
    private bool isPlaying;
    private bool isEnding;
    private long enginePassed;
    private int lastPulse = (int)endingSeconds;

    /// <summary>A battle in the client goes by the engine's time, with its pauses and its double speed.</summary>
    private float Passed()
    {
        var battle = record;
        if (battle.battleType == BattleVO.BattleType.RAID)
            return App.core.currentBattle is { HasEngineStopped: true } ? 0 : Stage.Clock.Step;
        long passed = battle.transitTime - enginePassed;
        enginePassed = battle.transitTime;
        return passed * 0.001f;
    }

    private void Show(float seconds)
    {
        _candleClock.Show(seconds, limitSeconds);
        onChange?.Invoke();
        if (isEnding)
            Pulse((int)seconds % 60);
    }

    /// <summary>Begins once, then beats with each second.</summary>
    private void Pulse(int second)
    {
        if (second >= lastPulse)
            return;
        _timeOutAnim.Enabled = true;
        _timeOutAnim.Play(lastPulse == (int)endingSeconds ? "Battle_time_last10s" : "BattleTimer_anie_1");
        lastPulse = second;
    }

    private BattleVO record => field ??= Node.GetAbove<BattleUIManager>()!.record;
}
