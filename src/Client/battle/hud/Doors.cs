/*
 * Gives the battle a display to call that mostly does nothing: many methods have empty bodies, so
 * the calls return at once and change no state. The rest keep the battle's flow going, since
 * callers wait for routines to end or for callbacks to come. CreateStageIntroAndEffect starts the
 * entrance of both sides and reports when it is over, the cut-ins run their callbacks, the wave
 * routines end after a frame, and the background calls go on to the current battle's background.
 */
using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.VO;

namespace Orvane.Battle.UI;

// What the battlefield calls of its display, until the display itself is there.

/// <summary>The display over a battle.</summary>
public sealed class BattleUIManager : Component
{
    /// <summary>
    /// The three managers are made with the component, so they can be called before Initialize.
    /// </summary>
    public readonly PanelManager panelManager = new();
    public readonly BuffEffectManager buffEffectManager = new();
    public readonly UpperUnitInfoManager upperUnitInfoManager = new();
    /// <summary>
    /// Enter clears this once its callback has returned.
    /// </summary>
    public bool isWaveEntry;
    public bool isWaveStartInTutorial;
    public bool isFlarecast;

    public int XBurstLimitTime { get; set; }

    public int NextBurstBonus { get; set; }

    public void Initialize() { }

    public void Dispose() { }

    public void HideLoading() { }

    public void InitWaveNum(int n) { }

    public void ChangeWaveNum() { }

    public void SetNumImage() { }

    public void PlayBattleTimer() { }

    public void PauseBattleTimer() { }

    public void SetBattleTimer(double startUnixTime) { }

    public void SetCrossBurstEndTime(int limit) { }

    public void SetBattleSpeedToggle(bool on) { }

    public void SetStopAbilityATB(bool stop) { }

    public void UpdateSpecialPoint(float point) { }

    public void UpdatePvPSpecialPoint(float point) { }

    public void UpdateReservedFCCount(bool add) { }

    public void SetReservedFCCount(int n) { }

    public void ForceChangeAllFcState() { }

    public void ForcedXbAttentionNonPlay() { }

    public void SetXbActtionTrigger(bool on) { }

    public void OnUseUnitSpecialSkill() { }

    public void ReloadSpecialSkill() { }

    public void HideLimitBreakName() { }

    public void ActivateFace(UnitVO unit) { }

    public void ReturnFace(UnitVO? unit) { }

    public void CheckTutorial() { }

    public void NotifyStamp(Stamp stamp) { }

    public void OnDefeat(BattleUnitBase unit) { }

    public void OnReraise(BattleUnitBase unit) { }

    public void OnGush(BattleUnitBase unit) { }

    public void OnUIUpdateBuff(Buff buff) { }

    public void SetUIActive(bool active, List<PlayerBattleUnit> players, List<EnemyBattleUnit> enemies) { }

    public void SetUIPvPActive(bool active, List<PlayerBattleUnit> players, List<PvPEnemyBattleUnit> rivals) { }

    public void MetamorphosisBackGroud(string path) { }

    /// <summary>
    /// Needs a current battle whose background is set; the null-forgiving marks check nothing at
    /// run time.
    /// </summary>
    public void BackgroundWaveOut() => Orvane.Core.App.core.currentBattle!.background!.BattleWaveOut();

    public void BackgroundWaveIn() => Orvane.Core.App.core.currentBattle!.background!.BattleWaveIn();

    public IEnumerator<Wait> WaveFadeIn()
    {
        yield return Wait.Frame;
    }

    /// <summary>
    /// Each call makes a new iterator, so routines that run at the same time share no progress.
    /// </summary>
    public IEnumerator<Wait> WaveFadeOut() => WaveFadeIn();

    public IEnumerator<Wait> WaveBossIn() => WaveFadeIn();

    public IEnumerator<Wait> BossAppearance() => WaveFadeIn();

    /// <summary>
    /// Four arguments fit only the other overload, so this does not call itself; the null is
    /// harmless because that one does not read its unit.
    /// </summary>
    public void PlayLimitBreakCutIn(
        PlayerBattleUnit unit,
        ActiveAbilityMasterVO skill,
        Action onFace,
        Action onFade,
        Action onEnd,
        CrossBurst? crossBurst = null
    ) => PlayLimitBreakCutIn(null!, skill, onFade, onEnd);

    public void PlayLimitBreakCutIn(PvPEnemyBattleUnit unit, ActiveAbilityMasterVO skill, Action onFade, Action onEnd)
    {
        // Runs before the method returns, so onFade comes ahead of onEnd, which waits for the
        // timer.
        onFade();
        Stage.Timers.Delay(1, onEnd);
    }

    /// <summary>Builds the place of the battle, and lets both sides enter.</summary>
    public Node CreateStageIntroAndEffect(Template place, Action callback)
    {
        // The callback comes only after the wait in Enter, so the caller has the returned node by
        // then.
        StartRoutine(Enter(callback));
        return place.Create(Node);
    }

    private IEnumerator<Wait> Enter(Action callback)
    {
        var units = Orvane.Core.App.core.currentBattle!.unitManager!;
        // Runs as a routine of its own: the enemies are shown without waiting for this motion to
        // end.
        StartRoutine(units.UnitBattleStartMotionIn());
        foreach (var enemy in units.enemyBattleUnitList)
            enemy.ViewEnemy();
        // A fixed time, not tied to the motion's length; a longer motion would still be running
        // when the callback comes.
        yield return Wait.Seconds(1.5);
        callback();
        // Comes after the callback, so code called from there still finds the flag as it was.
        isWaveEntry = false;
    }
}

/// <summary>The bars of all units on the field.</summary>
public sealed class UpperUnitInfoManager
{
    public void SyncUnitInfoPosAndScale(BattleUnitBase view) { }

    public void Show(BattleUnitBase view) { }

    public void Hide(BattleUnitBase view) { }

    public void ShowSkillWord(string name, IReadOnlyList<int>? attributes, bool isStance, bool isEcho, BattleUnitBase view) { }

    public void HideSkillWord(BattleUnitBase view) { }

    public void StopUpdate(BattleUnitBase view, bool stopped) { }

    public void SyncDelayDamageTime(BattleUnitBase view, int msec) { }

    /// <summary>
    /// The sequence is not enumerated, so a lazy query passed here does not run.
    /// </summary>
    public void PlayerUnitUpperDataView(IEnumerable<PlayerBattleUnit> views, bool show) { }
}

public sealed class BuffEffectManager
{
    public void SetCursorPos(BattleUnitBase view) { }

    public void SetCursorActive(BattleUnitBase view, bool active) { }

    public void ReloadSkillIcon(BattleUnitBase view) { }
}

public sealed class PanelManager
{
    public void OnStartOrEndHealAllBuff(BattleUnitBase view) { }

    public void OnStartOrEndBuffAttackAll(BattleUnitBase view) { }
}
