using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// For a battle whose fighters stand beside the canvas that carries its display: they become smaller with it. Nothing opens it; players see
/// battles that lie on the game's own canvas, which <see cref="MyCanvasScaler"/> fits.
/// </summary>
public sealed class MyBattleCanvasScaler : MyCanvasScaler
{
    public float scaleRate => 1 / rate;

    /// <summary>How far what lies over the fighters is moved with the canvas, in the canvas's own units.</summary>
    public Vector2 panelDifPos => Node.Position * (rate / 2);

    protected override void OnStarted()
    {
        base.OnStarted();
        _battleUnitManagerTransform.Scale = _effectManagerTransform.Scale = _upperUnitInfoRT.Scale = new(scaleRate);
    }

    [Bound]
    private Node _battleUnitManagerTransform = null!,
        _effectManagerTransform = null!,
        _upperUnitInfoRT = null!;
}
