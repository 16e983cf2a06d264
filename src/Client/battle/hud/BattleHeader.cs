using Orvane.Core;

namespace Orvane.Battle.UI;

/// <summary>The strip at the upper edge: which wave, and how much time is left.</summary>
public sealed class BattleHeader : Component
{
    /// <summary>
    /// Of all that hangs at the upper edge, on the stage: nothing can be read behind it. A raid has two rows of buttons, a duel the rival's cards.
    /// </summary>
    public static float LowerEdge =>
        Stage.DesignSize.Y / 2
        - App.core.currentBattleVO switch
        {
            { IsRaidBattle: true } => 100,
            { IsDuel: true } => 150,
            _ => 50,
        };

    public int maxWaveNum { get; private set; }

    /// <summary>From 1.</summary>
    public int nowWaveNum { get; private set; }

    /// <param name="limit">Milliseconds in all.</param>
    /// <param name="onChange">Hears of each change of the time.</param>
    public void initialize(int limit, Action onChange) => _battleTimer.initialize(limit, onChange);

    /// <summary>The time runs at once; it does not wait for the strip.</summary>
    public void TweenIn()
    {
        _slideIn.Play();
        _battleTimer.StartTimer();
    }

    public void DisposeTween() => _slideIn.Stop();

    public void PlayBattleTimer() => _battleTimer.Play();

    public void PauseBattleTimer() => _battleTimer.Pause();

    public bool GetPaused() => _battleTimer.GetPaused();

    public void SetBattleTimer(double startTime) => _battleTimer.SetTimer(startTime);

    public void SyncBattleTimer(long passed) => _battleTimer.Sync(passed);

    public void SetCrossBurstEndTime(int limit) => _battleTimer.SetCrossBurstEndTime(limit);

    public float GetCrossBurstLimitTime() => _battleTimer.GetCrossBurstLimitTime();

    public void InitWaveNum(int n)
    {
        maxWaveNum = n;
        nowWaveNum = 1;
        _waveSign.Node.Active = n >= 1;
        if (n >= 1)
            _waveSign.Show(nowWaveNum, maxWaveNum);
    }

    /// <summary>Goes on to the next wave.</summary>
    public void DecrimentWaveText() => _waveSign.Show(++nowWaveNum, maxWaveNum);

    public void InitRestEnemyNum(int n)
    {
        restEnemyNum = n;
        ShowRestEnemies();
    }

    /// <summary>True when nobody is left.</summary>
    public bool DecrimentEnemyText()
    {
        if (restEnemyNum == 0)
            return true;
        restEnemyNum--;
        ShowRestEnemies();
        return restEnemyNum == 0;
    }

    [Bound]
    private BattleTimer _battleTimer = null!;

    [Bound]
    private SlideIn _slideIn = null!;

    [Bound]
    private WaveSign _waveSign = null!;

    /// <summary>Only in battles that count their enemies.</summary>
    [Bound]
    private NumberLabel _restEnemyNum = null!;

    private int restEnemyNum;

    private void ShowRestEnemies()
    {
        _restEnemyNum.Node.Active = true;
        _restEnemyNum.Value = restEnemyNum;
    }
}
