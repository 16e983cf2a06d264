namespace Orvane.Battle.UI;

/// <summary>A gauge with a pale part: what was lost falls at once and shrinks after it, what was won shows at once and fills after it.</summary>
public sealed class UnitGaugeManager : Component
{
    /// <summary>How full it is, from 0 to 1.</summary>
    [Bound]
    public float Share
    {
        get => share;
        set
        {
            float told = Math.Clamp(value, 0, 1);
            if (told == share)
                return;
            share = told;
            filled = Math.Min(filled, share);
            trail = Math.Max(trail, share);
            speed = (trail - filled) / _seconds;
            Show();
        }
    }

    /// <summary>Sets it without a pale part, as at the start.</summary>
    public void Initialize(int value, int most) => Begin(ShareOf(value, most));

    public void Clear() => Begin(0);

    /// <summary>Follows what is told, in each frame or now and then.</summary>
    public void ChangeGauge(int value, int most) => Share = ShareOf(value, most);

    protected override void OnCreated()
    {
        isCreated = true;
        usual = _fill.Picture;
        Begin(share);
    }

    protected override void OnUpdate()
    {
        if (trail == filled)
            return;
        float step = speed * Stage.Clock.Step;
        trail = Math.Max(share, trail - step);
        filled = Math.Min(share, filled + step);
        Show();
    }

    [Bound]
    private Image _fill = null!;

    [Bound]
    private Image _lost = null!;

    /// <summary>How long the pale part takes to go.</summary>
    [Bound]
    private float _seconds = 0.33f;

    /// <summary>Takes the filling's place when little is left.</summary>
    [Bound(Optional = true)]
    private Picture? _low;

    private const float little = 0.26f;

    private Picture? usual;
    private float share = 1;
    private float trail = 1;
    private float filled = 1;
    private float speed;
    private bool isCreated;

    private static float ShareOf(int value, int most) => most < 1 ? 0 : (float)value / most;

    private void Begin(float value)
    {
        share = filled = trail = Math.Clamp(value, 0, 1);
        Show();
    }

    private void Show()
    {
        if (!isCreated)
            return;
        _fill.Fill = filled;
        if (_low is not null)
            _fill.Picture = share < little ? _low : usual;
        _lost.Fill = trail;
        _lost.Enabled = trail > filled;
    }
}
