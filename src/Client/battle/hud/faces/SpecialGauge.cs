namespace Orvane.Battle.UI;

/// <summary>The points for special skills that a side shares: 100 for each use.</summary>
public sealed class SpecialGauge : Component
{
    /// <summary>The points as last told; the gauge may still be on its way there.</summary>
    public float targetPoint { get; private set; }

    /// <param name="onMaxGauge">Runs at each change that leaves enough for a special skill.</param>
    public void Init(Action onMaxGauge) => this.onMaxGauge = onMaxGauge;

    public void UpdatePoint(float point)
    {
        targetPoint = point;
        _oilGauge.Points = point;
        if (point >= use)
            onMaxGauge?.Invoke();
    }

    /// <summary>The gauge stands where it was told: from here on it has no time to rise.</summary>
    public void ShowAtOnce() => _oilGauge.Begin(targetPoint);

    /// <summary>Whether the gauge may call on the player to join somebody's special skill.</summary>
    public bool IsXbAttentionPlay { private get; set; }

    public void ForcedXbAttentionNonPlay() => _xbAttention.Active = false;

    protected override void OnUpdate()
    {
        if (_crossBurstTimer != null)
            _xbAttention.Active = IsXbAttentionPlay && targetPoint >= use && _crossBurstTimer.Node.Active;
    }

    [Bound]
    private OilGauge _oilGauge = null!;

    [Bound]
    private Node _xbAttention = null!;

    /// <summary>A rival has none.</summary>
    [Bound(Optional = true)]
    private CrossBurstTimer? _crossBurstTimer;

    private const float use = 100;

    private Action? onMaxGauge;
}
