/*
 * Plays the scene of a blow against a wall over everything else, then hands back control through
 * onFinish. Initialize opens the modal and loads the fighter; Run starts only when his figure is
 * there, and goes through bars, falling wall, blow and damage in turn.
 */
using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>The bars make room, the wall comes down, and somebody strikes at it.</summary>
public sealed class WallAttackEffector : Component
{
    public void Initialize(UnitVO unitVO, Action onFinish)
    {
        Node.Active = true;
        CanvasModal.Instance.Show(this);
        _towerUnitChip.Initialize(unitVO, () => StartRoutine(Run(onFinish)));
    }

    private const float hidingDuration = 0.25f;
    private const float fallingDuration = 0.5f;
    private static readonly SEData gateAppearSE = new(),
        hitSE = new(),
        gateDamageSE = new();

    [Bound]
    private Node _header = null!,
        _footer = null!,
        _hitEffectGO = null!;

    [Bound]
    private Animator _fallingWall = null!;

    [Bound]
    private TowerUnitChip _towerUnitChip = null!;

    private IEnumerator<Wait> Run(Action onFinish)
    {
        // Each bar moves by its own height, and both tweens run at the same time, so a single wait
        // covers them.
        Tween.Place(_header, _header.Position with { Y = _header.Position.Y + _header.Height }, hidingDuration).Start();
        Tween.Place(_footer, _footer.Position with { Y = _footer.Position.Y - _footer.Height }, hidingDuration).Start();
        yield return Wait.Seconds(hidingDuration);
        _fallingWall.Node.Active = true;
        _fallingWall.Play("GateFall");
        SoundManager.Instance.PlaySE(gateAppearSE);
        yield return Wait.Seconds(fallingDuration);
        // Turns the end of the attack clip, which arrives as a callback, into something this
        // routine can wait for.
        bool hasStruck = false;
        _towerUnitChip.Attack(() => hasStruck = true);
        yield return Wait.Until(() => hasStruck);
        SoundManager.Instance.PlaySE(hitSE);
        _hitEffectGO.Active = true;
        yield return Wait.Seconds(0.2);
        SoundManager.Instance.PlaySE(gateDamageSE);
        _fallingWall.Play("GateDamage");
        yield return Wait.Seconds(1);
        // The modal goes before onFinish, which may close the screen that this effect belongs to.
        CanvasModal.Instance.Hide();
        onFinish();
    }
}
