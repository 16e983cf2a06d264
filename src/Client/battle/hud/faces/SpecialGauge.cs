using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle.UI;

/// <summary>The points for special skills that a side shares: 100 for each use.</summary>
public sealed class SpecialGauge : Component
{
    /// <summary>The points as last told; the gauge may still be on its way there.</summary>
    public float targetPoint { get; private set; }

    /// <param name="onMaxGauge">Runs at each change that leaves enough for a special skill.</param>
    public void Init(Action onMaxGauge) => this.onMaxGauge = onMaxGauge;

    /// <summary>What a side brings along stands there before the fight, and nobody has to act on it yet.</summary>
    public void Begin(float point)
    {
        targetPoint = point;
        ShowAtOnce();
    }

    public void UpdatePoint(float point)
    {
        targetPoint = point;
        _battleFCGaugeController.GaugeUpdate(point);
        if (point >= use)
            onMaxGauge?.Invoke();
    }

    /// <summary>The gauge stands where it was told: from here on it has no time to rise.</summary>
    public void ShowAtOnce() => _battleFCGaugeController.Initialize(targetPoint);

    [Bound]
    private BattleFCGaugeController _battleFCGaugeController = null!;

    private const float use = 100;

    private Action? onMaxGauge;
}
