namespace Orvane.UI;

/// <summary>Lets a picture or a text swing between its own colour and a share of it.</summary>
public class BlinkGraphic : Component
{
    [Bound]
    public bool _alphaVibration = true;

    [Bound]
    public bool _colorVinration;

    /// <summary>The share at the other end.</summary>
    [Bound]
    public float goalRatio = 0.5f;

    /// <summary>Seconds from one end to the other.</summary>
    [Bound]
    public float _vibrationSec = 0.5f;

    public float sec { get; private set; }

    /// <summary>Takes the colour that it has now as its own.</summary>
    public void Initialize()
    {
        graphic = Get<Graphic>();
        if (graphic != null)
            original = graphic.Colour;
        sec = 0;
    }

    /// <summary>As faint as it gets, at once.</summary>
    public void SetLimitSec()
    {
        sec = _vibrationSec;
        if (graphic != null)
            graphic.Colour = graphic.Colour.WithOpacity(original.A * goalRatio);
    }

    protected override void OnCreated() => Initialize();

    protected override void OnUpdate()
    {
        if (graphic == null || !graphic.Enabled)
            return;
        sec += Stage.Clock.Step;
        Show();
    }

    private Graphic? graphic;
    private Colour original;

    private void Show()
    {
        if (graphic == null)
            return;
        float share = Waves.Swing(goalRatio, sec / _vibrationSec);
        var colour = _colorVinration ? new Colour(original.R * share, original.G * share, original.B * share) : graphic.Colour;
        graphic.Colour = colour.WithOpacity(_alphaVibration ? original.A * share : graphic.Colour.A);
    }
}
