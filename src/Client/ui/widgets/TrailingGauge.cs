namespace Orvane.SceneController;

/// <summary>A gauge that falls at once; what was lost stays pale for a moment and shrinks after it.</summary>
public sealed class TrailingGauge : Component
{
    /// <summary>How full it is, from 0 to 1.</summary>
    [Bound]
    public float Share
    {
        get => share;
        set
        {
            share = Math.Clamp(value, 0, 1);
            if (isCreated)
                Follow();
        }
    }

    /// <summary>Sets it without a trail, as at the start.</summary>
    public void Begin(float value)
    {
        Share = value;
        ShowTrail(share);
    }

    protected override void OnCreated()
    {
        isCreated = true;
        usual = _fill.Picture;
        Begin(share);
    }

    protected override void OnUpdate()
    {
        if (trail > share)
            ShowTrail(Math.Max(share, trail - speed * Stage.Clock.Step));
    }

    [Bound(Below = true)]
    private Image _fill = null!;

    [Bound(Below = true)]
    private Image _lost = null!;

    /// <summary>How long the pale part takes to shrink.</summary>
    [Bound]
    private float _seconds = 0.33f;

    /// <summary>Takes the filling's place when little is left.</summary>
    [Bound(Optional = true)]
    private Picture? _low;

    private const float little = 0.26f;

    private Picture? usual;
    private float share = 1;
    private float trail;
    private float speed;
    private bool isCreated;

    private void Follow()
    {
        _fill.Fill = share;
        if (_low is not null)
            _fill.Picture = share < little ? _low : usual;
        if (trail > share)
            speed = (trail - share) / _seconds;
        else
            ShowTrail(share);
    }

    private void ShowTrail(float value)
    {
        trail = value;
        _lost.Fill = value;
        _lost.Enabled = value > share;
    }
}
