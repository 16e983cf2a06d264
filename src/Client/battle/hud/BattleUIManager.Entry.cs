/*
 * Plays the opening of a battle as one timed routine, which starts when the intro built for the
 * place calls back. A boss or a duel gets a warning first; then the party, the opponents, the
 * start sign, the gauges and the menu follow at fixed intervals. Outside raids the battle is held
 * paused meanwhile and released just before the callback. The wave fades share one node, which has
 * to be active while a fade plays.
 */
using Orvane.Battle.Unit;
using Orvane.Core;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle.UI;

// How a battle begins, and what is shown between its waves.
public sealed partial class BattleUIManager
{
    /// <summary>Builds the place of the battle, then lets both sides enter.</summary>
    /// <param name="place">The template of the place.</param>
    /// <param name="callback">The battle may begin.</param>
    /// <returns>The place.</returns>
    public Node CreateStageIntroAndEffect(Template place, Action callback) =>
        introAndEffect.CreateAndPlay(place, () => StartRoutine(PartyAndUIWaveEntryOperation(callback)));

    /// <summary>
    /// Leaves the fade active when it ends; WaveFadeOut or HideWaveFade has to take it away.
    /// </summary>
    public IEnumerator<Wait> WaveFadeIn()
    {
        ShowWaveFade();
        yield return StartRoutine(waveFade.FadeIn());
    }

    public IEnumerator<Wait> WaveFadeOut()
    {
        yield return StartRoutine(waveFade.FadeOut());
        HideWaveFade();
    }

    /// <summary>
    /// Bosses of the same name are announced once: A, A and B give "AとB". The node stays active
    /// afterwards.
    /// </summary>
    public IEnumerator<Wait> WaveBossIn(IEnumerable<EnemyBattleUnit> bosses)
    {
        ShowWaveFade();
        yield return StartRoutine(waveFade.BossIn(string.Join("と", bosses.Select(static boss => boss.unitName).Distinct())));
    }

    public void ShowWaveFade() => waveFade.Node.Active = true;

    public void HideWaveFade() => waveFade.Node.Active = false;

    /// <summary>The sign that the fight begins.</summary>
    public void BattleStartEffect() => _battleStartObject.Active = true;

    /// <summary>The gauges that slide in together with the faces.</summary>
    [Bound]
    private SlideIn[] _gauges = null!;

    private const double warningSeconds = 1;

    /// <summary>Those of the first wave.</summary>
    private IEnumerable<EnemyBattleUnit> Bosses =>
        unitManager!.enemyBattleUnitList.Where(static view => view.enemyUnitVO is { IsLarge: true, pos: >= 0 });

    /// <summary>
    /// Without a boss, a duel or passives the waits add up from the entry sound: the opponents come
    /// at 1.4 s, the start sign at 1.7 s, the menu at 2.5 s and the callback at 2.8 s.
    /// </summary>
    private IEnumerator<Wait> PartyAndUIWaveEntryOperation(Action callback)
    {
        var (units, battle) = (unitManager!, App.core.currentBattle!);
        bool isDuel = record.IsDuel;
        bool hasBoss = !isDuel && Bosses.Any();
        bool isRaid = record.IsRaidBattle;
        if (hasBoss)
        {
            if (!isRaid)
                battle.PauseBattle(true);
            yield return StartRoutine(AnnounceBoss(units));
        }
        else if (isDuel)
        {
            units.PvPInReSort();
            battle.PauseBattle(true);
            units.SetActiveUnitPlayer(false);
            SoundManager.Instance.LoadAndPlaySE(WAVE_CHANGE_BOSS_SE);
            yield return Wait.Seconds(warningSeconds);
        }

        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.unitAppear);
        // Not waited for: the units' motion runs on beside the steps below.
        StartRoutine(units.UnitBattleStartMotionIn());
        yield return Wait.Seconds(0.2);
        introAndEffect.PlayIntroOperation();
        units.PartyBattleStartMotionIn();
        yield return Wait.Seconds(1.2);
        units.UpperDataView();
        // With a boss, AnnounceBoss has shown the enemies already.
        if (!hasBoss)
            ShowOpponents(units, isDuel);
        yield return Wait.Seconds(0.3);
        BattleStartEffect();
        faceManager.TweenIn();
        foreach (var gauge in _gauges)
            if (gauge.Node.Active)
                gauge.Play();
        yield return Wait.Seconds(0.8);
        TweenIn();
        // The first pause for a plain battle; after a boss or in a duel it has been set before.
        if (!isRaid)
            battle.PauseBattle(true);
        yield return Wait.Seconds(0.3);
        if (units.HasUnitPassive())
        {
            units.ShowPassiveName();
            yield return Wait.Seconds(units.GetShowPassiveNameAnimTime());
            units.ShowPassiveEffect();
            yield return Wait.Seconds(1);
        }

        // Outside raids this lifts the pause, so the callback finds the battle running.
        // isWaveEntry is still set during the callback.
        if (!hasBoss || !isRaid)
            battle.PauseBattle(false);
        callback();
        isWaveEntry = false;
        // The start sign is gone for good, so BattleStartEffect must not be called after this.
        _battleStartObject.Destroy();
    }

    private IEnumerator<Wait> AnnounceBoss(BattleUnitManager units)
    {
        units.SetActiveUnitPlayer(false);
        SetUIActive(false, []);
        SoundManager.Instance.LoadAndPlaySE(WAVE_CHANGE_BOSS_SE);
        // Started without waiting, so that the enemies can appear one second into the warning. It
        // stays up until BossAppearance hides it.
        StartRoutine(WaveBossIn(Bosses));
        yield return Wait.Seconds(warningSeconds);
        ShowEnemies(units);
        yield return StartRoutine(BossAppearance());
        SetUIActive(true, []);
    }

    /// <summary>
    /// A duel fades in the rivals from their own list and opens the duel animation; other battles
    /// use the enemy list.
    /// </summary>
    private void ShowOpponents(BattleUnitManager units, bool isDuel)
    {
        if (!isDuel)
        {
            ShowEnemies(units);
            return;
        }
        units.enemyUnitsGO.Active = true;
        waveFade._pvpAnimParent.Open();
        foreach (var rival in units.pvpEnemyBattleUnitList)
            rival.FadeIn();
    }

    /// <summary>
    /// Shows the whole enemy list, not just the bosses, which Initialize had switched off.
    /// </summary>
    private static void ShowEnemies(BattleUnitManager units)
    {
        units.enemyUnitsGO.Active = true;
        foreach (var enemy in units.enemyBattleUnitList)
        {
            enemy.FadeIn();
            enemy.ViewEnemy();
        }
    }

    /// <summary>The signs and the menu come in; then a lesson may begin.</summary>
    private void TweenIn()
    {
        _battleHeader.TweenIn();
        _menuGroup.Play(CheckAndPlayTutorial);
    }
}
