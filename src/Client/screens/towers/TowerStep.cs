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

    public bool IsCurrent => state is State.Current or State.last;

    public bool IsCleared => state == State.Cleared;

    public bool IsWall => towerStepMasterVO.kind == (int)TowerStepMasterVO.Kinds.Wall;

    public void Initialize(TowerVO towerVO, TowerStepMasterVO towerStepMasterVO, Action onClickTowerStep)
    {
        (this.towerVO, this.towerStepMasterVO, this.onClickTowerStep) = (towerVO, towerStepMasterVO, onClickTowerStep);
        _pile.Active = !towerStepMasterVO.step_rank;
        _goldPile.Active = towerStepMasterVO.step_rank;
        _numberText.Text = $"{towerStepMasterVO.position}";
        if (!string.IsNullOrEmpty(towerStepMasterVO.enemy_image_name))
            _enemyImage.ShowWhenLoaded(AssetBundlePaths.enemy_icon + towerStepMasterVO.enemy_image_name);
        BuildState();
    }

    public void OnClick()
    {
        if (state == State.Current)
            onClickTowerStep();
    }

    /// <summary>Nothing sparkles below a window.</summary>
    public void SetActiveParticles(bool value)
    {
        if (IsCleared)
            _enemyMarkerGO.Active = false;
        _particleGO.Active = value && state == State.Current;
    }

    /// <summary>The whole floor lies behind the fighter.</summary>
    public void SetClear()
    {
        foreach (var sign in new[] { _particleGO, _enemyMarkerGO, _wallMakerGO.Node, _nextMarkerGO })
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
        if (state is State.None or State.Current)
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
        _particleGO = null!,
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

    private State state;
    private TowerVO towerVO = null!;
    private TowerStepMasterVO towerStepMasterVO = null!;
    private Action onClickTowerStep = null!;

    private void BuildState()
    {
        int current = towerVO.currentTowerStepMasterVO.position;
        state =
            towerStepMasterVO.position > current ? State.None
            : towerStepMasterVO.position < current ? State.Cleared
            : string.IsNullOrEmpty(towerVO.last_step_completed_at) ? State.Current
            : State.last;
        bool isAhead = state is State.None or State.Current;
        _enemyMarkerGO.Active = isAhead && !IsWall;
        _wallMakerGO.Node.Active = isAhead && IsWall;
        _nextMarkerGO.Active = state == State.Current;
        _clearedMarkerGO.Active = !isAhead;
        _particleGO.Active = state == State.Current;
        // The fighter stands here too.
        if (state == State.Current)
            _enemyMarkerGO.Position += new Vector2(besideFighter, 0);
    }
}
