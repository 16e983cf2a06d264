/*
 * Decides what a battle has changed and plays it before the player may choose again. Initialize
 * calls GetScreenState first, since the state settles which floor is shown, and starts TellOutcome
 * last. That waits for the figures, covers the steps with _tapGuard and goes on to one of three
 * routines, each of which ends in EndOutcome. They share _stepScreenState, lastPlayInfo and
 * firstTransitionInfo with the rest of the class.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.EventTower;

// What a battle has changed, told once, one thing after another.
public sealed partial class EventTowerStepScreen
{
    /// <summary>Lies over the steps while something is told.</summary>
    [Bound]
    private Node _tapGuard = null!;

    private StepScreenState GetScreenState()
    {
        // Whoever still stands on the step he fought for hasn't won it, unless the run is
        // completed: then the current step can be the won one.
        if (lastPlayInfo is not { towerStepMasterVO: var won } || won == firstTransitionInfo.towerStepMasterVO && !isCompleted)
            return StepScreenState.SELECTING;
        // Tested before IsBattleAnim, so the last step of the tower goes straight to its stamp
        // without the battle screen.
        if (won == Tower.GetLastStep())
            return StepScreenState.CLEARD_ANIM;
        if (IsBattleAnim(won))
            return StepScreenState.BATTLE_ANIM;
        // Nobody sees the way from an extra step, nor one between two floors or past the last place on the map.
        return
            firstTransitionInfo.towerStepMasterVO.extra_flg
            || firstTransitionInfo.FloorIndex != lastPlayInfo.FloorIndex
            || lastPlayInfo.StepIndex + 1 >= OrdinaryPlaces
            ? StepScreenState.SELECTING
            : StepScreenState.RISE_ANIM;
    }

    /// <summary>The floor ends here, or has seemed to.</summary>
    private bool IsBattleAnim(TowerStepMasterVO won) =>
        !won.extra_flg && (firstTransitionInfo.towerStepMasterVO.extra_flg || won == Tower.GetLastFloorStep(lastPlayInfo!.FloorIndex));

    private IEnumerator<Wait> TellOutcome()
    {
        var extraStep = _stepButtons[^1];
        bool leadsToExtra = _stepScreenState == StepScreenState.BATTLE_ANIM && firstTransitionInfo.towerStepMasterVO.extra_flg;
        while (!IsStepButtonLoadEnd() || SceneLoader.Instance.httpConnectionModalIsActive)
            yield return Wait.Frame;
        if (_stepScreenState == StepScreenState.SELECTING)
        {
            manager.HideBlackScreen();
            yield break;
        }
        _tapGuard.Active = true;
        // The walking fighter takes the place of the player's figure, which EndOutcome brings
        // back.
        ActiveSDPlayer(false);
        if (leadsToExtra)
            extraStep.Node.Active = false;
        yield return StartRoutine(_sdAnimationControler.Appear());
        manager.HideBlackScreen();
        if (_stepScreenState == StepScreenState.BATTLE_ANIM)
            StartBattleScren(() => StartRoutine(leadsToExtra ? FindExtraStep() : ClearFloorOrTower()));
        else
            StartRoutine(_stepScreenState == StepScreenState.CLEARD_ANIM ? ClearFloorOrTower() : StartRiseAnim());
    }

    private IEnumerator<Wait> StartRiseAnim()
    {
        // GetScreenState lets a step through only if the next one has a place too: with 10
        // ordinary places, index 8 goes on to 9, while index 9 doesn't get here.
        int won = lastPlayInfo!.StepIndex;
        yield return StartRoutine(_sdAnimationControler.StartRiseAnim(_stepButtons[won], _stepButtons[won + 1]));
        EndOutcome();
    }

    /// <summary>The screen lies over the scene, whose routines end meanwhile.</summary>
    private void StartBattleScren(Action struck)
    {
        var effect = Dialogs.New<SpeedTicketEffectScreen>();
        var told = lastPlayInfo!;
        effect.Say("この階の主と、決着です");
        effect.InitializeEventTower(App.core.playerVO.favorite_unit_code, told.towerStepMasterVO.Boss?.chip_path ?? "", () =>
        {
            // By the time the effect calls back, the screen may be hidden or set up for another
            // battle; then nothing more is told.
            if (this != null && Node.ActiveInTree && lastPlayInfo == told)
                struck();
        });
        ScreenManager.Open(effect, behindHeader: false, backModal: true);
    }

    private IEnumerator<Wait> FindExtraStep()
    {
        _stepScreenState = StepScreenState.EX_DISP_ANIM;
        yield return StartRoutine(_sdAnimationControler.StartEXBossAnime(firstTransitionInfo.towerStepMasterVO.Boss));
        _stepButtons[^1].Node.Active = true;
        _stepScreenState = StepScreenState.RISE_ANIM;
        // A won step past the ordinary places has no button to set out from: index OrdinaryPlaces
        // is the extra button itself.
        if (lastPlayInfo!.StepIndex < OrdinaryPlaces)
            yield return StartRoutine(_sdAnimationControler.StartRiseAnimToEX(_stepButtons[lastPlayInfo.StepIndex], _stepButtons[^1]));
        EndOutcome();
    }

    private IEnumerator<Wait> ClearFloorOrTower()
    {
        _stepScreenState = StepScreenState.CLEARD_ANIM;
        yield return StartRoutine(_sdAnimationControler.StartCleardAnim(isTower: isCompleted));
        if (!isCompleted)
        {
            _stepScreenState = StepScreenState.NEXT_TOWER_ANIM;
            yield return StartRoutine(buttonObjects[^1].StartRightUpAnim());
            manager.ShowBlackScreen();
            // Refills buttonObjects with the player's floor, so [^1] above is the last step of the
            // floor he leaves and [0] below the first of the new one. The figures are new as well,
            // hence the second wait and hiding.
            OnClickFoundCurrentButton();
            while (!IsStepButtonLoadEnd())
                yield return Wait.Frame;
            ActiveSDPlayer(false);
            manager.HideBlackScreen();
            yield return StartRoutine(_sdAnimationControler.StartRiseAnimToNext(buttonObjects[0]));
        }
        EndOutcome();
    }

    private void EndOutcome()
    {
        ActiveSymbols(true);
        _sdAnimationControler.Clear();
        _stepScreenState = StepScreenState.SELECTING;
        _tapGuard.Active = false;
    }
}
