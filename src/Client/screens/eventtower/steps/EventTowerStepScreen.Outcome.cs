using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.World;

namespace Scenes.EventTower;

// What a battle has changed, told once, one thing after another. A tap hurries it.
public sealed partial class EventTowerStepScreen
{
    public void OnClickHurry() => Stage.Clock.Scale = hurried;

    protected override void OnDestroyed() => EndHurry();

    private const float hurried = 4;

    /// <summary>Lies over the steps while something is told.</summary>
    [Bound]
    private Node _hurry = null!;

    private void EndHurry()
    {
        if (!_hurry.Active)
            return;
        _hurry.Active = false;
        Stage.Clock.Scale = BattleSpeed.normal;
    }

    private StepScreenState GetScreenState()
    {
        if (_lastPlayInfo is not { towerStepMasterVO: var won } || won == _firstTransitionInfo.towerStepMasterVO && !_isCompleted)
            return StepScreenState.SELECTING;
        if (won == Tower.GetLastStep())
            return StepScreenState.CLEARD_ANIM;
        if (IsBattleAnim(won))
            return StepScreenState.BATTLE_ANIM;
        // Nobody sees the way from an extra step, nor one between two floors.
        return _firstTransitionInfo.towerStepMasterVO.extra_flg || _firstTransitionInfo.FloorIndex != _lastPlayInfo.FloorIndex
            ? StepScreenState.SELECTING
            : StepScreenState.RISE_ANIM;
    }

    /// <summary>The floor ends here, or has seemed to.</summary>
    private bool IsBattleAnim(TowerStepMasterVO won) =>
        !won.extra_flg && (_firstTransitionInfo.towerStepMasterVO.extra_flg || won == Tower.GetLastFloorStep(_lastPlayInfo!.FloorIndex));

    private IEnumerator<Wait> TellOutcome()
    {
        var extraStep = _stepButtons[^1];
        bool leadsToExtra = _stepScreenState == StepScreenState.BATTLE_ANIM && _firstTransitionInfo.towerStepMasterVO.extra_flg;
        while (!IsStepButtonLoadEnd() || SceneLoader.Instance.httpConnectionModalIsActive)
            yield return Wait.Frame;
        if (_stepScreenState == StepScreenState.SELECTING)
        {
            _manager.HideBlackScreen();
            yield break;
        }
        _hurry.Active = true;
        ActiveSDPlayer(false);
        if (leadsToExtra)
            extraStep.Node.Active = false;
        yield return StartRoutine(_SDAnimationControler.Appear());
        _manager.HideBlackScreen();
        if (_stepScreenState == StepScreenState.BATTLE_ANIM)
            StrikeOnceMore(() => StartRoutine(leadsToExtra ? FindExtraStep() : ClearFloorOrTower()));
        else
            StartRoutine(_stepScreenState == StepScreenState.CLEARD_ANIM ? ClearFloorOrTower() : Rise());
    }

    /// <summary>The step that was won is stamped, and the fighter goes on.</summary>
    private IEnumerator<Wait> Rise()
    {
        int won = _lastPlayInfo!.StepIndex;
        var from = _stepButtons[won];
        _SDAnimationControler.Place(from.Foothold, from.facesLeft);
        yield return StartRoutine(from.StartCleardAnim());
        yield return StartRoutine(_SDAnimationControler.GoTo(_stepButtons[won + 1].Foothold));
        EndOutcome();
    }

    /// <summary>The screen lies over the scene, whose routines end meanwhile.</summary>
    private void StrikeOnceMore(Action struck)
    {
        var effect = Dialogs.New<SpeedTicketEffectScreen>();
        var told = _lastPlayInfo!;
        effect.Say("この階の主と、決着です");
        effect.InitializeEventTower(App.core.playerVO.favorite_unit_code, told.towerStepMasterVO.Boss?.chip_path ?? "", () =>
        {
            if (this != null && Node.ActiveInTree && _lastPlayInfo == told)
                struck();
        });
        ScreenManager.Open(effect, behindHeader: false, backModal: true);
    }

    private IEnumerator<Wait> FindExtraStep()
    {
        _stepScreenState = StepScreenState.EX_DISP_ANIM;
        yield return StartRoutine(_SDAnimationControler.ShowExtraBoss(_firstTransitionInfo.towerStepMasterVO.Boss));
        _stepButtons[^1].Node.Active = true;
        _stepScreenState = StepScreenState.RISE_ANIM;
        _SDAnimationControler.Place(_stepButtons[_lastPlayInfo!.StepIndex].Foothold, facesLeft: true);
        yield return StartRoutine(_SDAnimationControler.GoTo(_stepButtons[^1].Foothold));
        EndOutcome();
    }

    private IEnumerator<Wait> ClearFloorOrTower()
    {
        _stepScreenState = StepScreenState.CLEARD_ANIM;
        yield return StartRoutine(_SDAnimationControler.ShowCleared(isTower: _isCompleted));
        if (!_isCompleted)
        {
            _stepScreenState = StepScreenState.NEXT_TOWER_ANIM;
            yield return StartRoutine(_buttonObjects[^1].StartRightUpAnim());
            _manager.ShowBlackScreen();
            OnClickFoundCurrentButton();
            while (!IsStepButtonLoadEnd())
                yield return Wait.Frame;
            ActiveSDPlayer(false);
            _manager.HideBlackScreen();
            var first = _buttonObjects[0];
            yield return StartRoutine(first.StartRightDownAnim());
            _SDAnimationControler.PlaceBeside(first.Foothold);
            yield return StartRoutine(_SDAnimationControler.GoTo(first.Foothold));
        }
        EndOutcome();
    }

    private void EndOutcome()
    {
        ActiveSDPlayer(true);
        _SDAnimationControler.Clear();
        _stepScreenState = StepScreenState.SELECTING;
        EndHurry();
    }

    private bool IsStepButtonLoadEnd() => _buttonObjects.TrueForAll(static button => button.IsLoadEnd);

    private void ActiveSDPlayer(bool active) => _buttonObjects.ForEach(button => button.ActiveSDPlayer(active));
}
