using System.Numerics;
using Orvane.Core;
using Orvane.Core.AssetBundle;
using Orvane.VO;

namespace Scenes.World;

/// <summary>One step of a floor: a pile of books with an enemy, or a wall, on top.</summary>
public sealed class TowerStep : Component
{
    public enum State
    {
        /// <summary>The step is still to come.</summary>
        None = 0,
        Current = 1,
        Cleared = 2,

        /// <summary>The top: nothing is left to climb.</summary>
        last = 3,
    }

    public bool IsCurrent => _state is State.Current or State.last;

    public bool IsCleared => _state == State.Cleared;

    public bool IsWall => _towerStepMasterVO.kind == (int)TowerStepMasterVO.Kinds.Wall;

    public void Initialize(TowerVO towerVO, TowerStepMasterVO towerStepMasterVO, Action onClickTowerStep)
    {
        (_towerVO, _towerStepMasterVO, _onClickTowerStep) = (towerVO, towerStepMasterVO, onClickTowerStep);
        _pile.Active = !towerStepMasterVO.step_rank;
        _goldPile.Active = towerStepMasterVO.step_rank;
        _numberText.Text = $"{towerStepMasterVO.position}";
        if (!string.IsNullOrEmpty(towerStepMasterVO.enemy_image_name))
            _enemyImage.ShowWhenLoaded(AssetBundlePaths.enemy_icon + towerStepMasterVO.enemy_image_name);
        BuildState();
    }

    public void OnClick()
    {
        if (_state == State.Current)
            _onClickTowerStep();
    }

    /// <summary>Nothing sparkles below a window.</summary>
    public void SetActiveParticles(bool value)
    {
        if (IsCleared)
            _enemyMarkerGO.Active = false;
        _ParticleGO.Active = value && _state == State.Current;
    }

    /// <summary>The whole floor lies behind the fighter.</summary>
    public void SetClear()
    {
        foreach (var sign in new[] { _ParticleGO, _enemyMarkerGO, _wallMakerGO.Node, _nextMarkerGO })
            sign.Active = false;
        _clearedMarkerGO.Active = true;
    }

    /// <summary>Shows that the step has just been taken: whoever stood on it leaves, and the seal comes in his place.</summary>
    public void PlayAnimationForOut()
    {
        _enemyMarkerGO.Active = true;
        _animator.Play("out");
    }

    /// <summary>The fighter is on his way here.</summary>
    public void PlayAnimationForMoving()
    {
        if (_state is State.None or State.Current)
            _animator.Play("in");
    }

    /// <returns>How many seconds it takes.</returns>
    public float PlayWallAnimation()
    {
        _wallMakerGO.Node.Active = true;
        _wallMakerGO.Play("GateBreak");
        return _wallMakerGO.Length;
    }

    [Bound]
    private Node _nextMarkerGO = null!,
        _clearedMarkerGO = null!,
        _ParticleGO = null!,
        _enemyMarkerGO = null!,
        _pile = null!,
        _goldPile = null!;

    [Bound]
    private Animator _wallMakerGO = null!,
        _animator = null!;

    [Bound]
    private Image _enemyImage = null!;

    [Bound]
    private Label _numberText = null!;

    private const float besideFighter = 30;

    private State _state;
    private TowerVO _towerVO = null!;
    private TowerStepMasterVO _towerStepMasterVO = null!;
    private Action _onClickTowerStep = null!;

    private void BuildState()
    {
        int current = _towerVO.currentTowerStepMasterVO.position;
        _state =
            _towerStepMasterVO.position > current ? State.None
            : _towerStepMasterVO.position < current ? State.Cleared
            : string.IsNullOrEmpty(_towerVO.last_step_completed_at) ? State.Current
            : State.last;
        bool isAhead = _state is State.None or State.Current;
        _enemyMarkerGO.Active = isAhead && !IsWall;
        _wallMakerGO.Node.Active = isAhead && IsWall;
        _nextMarkerGO.Active = _state == State.Current;
        _clearedMarkerGO.Active = !isAhead;
        _ParticleGO.Active = _state == State.Current;
        // The fighter stands here too.
        if (_state == State.Current)
            _enemyMarkerGO.Position += new Vector2(besideFighter, 0);
    }
}
