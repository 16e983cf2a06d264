using System.Numerics;

namespace Orvane.UI;

/// <summary>Grows and fades, again and again: a ring that goes out from a point.</summary>
public sealed class ScalingAlphaFadeOut : Component
{
    public float sec { get; private set; }

    /// <summary>Takes the strength that the picture or text has now as its own.</summary>
    public void Initialize()
    {
        graphic = Get<Graphic>();
        if (graphic != null)
            original = graphic.Colour;
        sec = 0;
    }

    protected override void OnCreated() => Initialize();

    protected override void OnUpdate()
    {
        if (graphic == null || !graphic.Enabled)
            return;
        sec += Stage.Clock.Step;
        graphic.Colour = graphic.Colour.WithOpacity(original.A * Waves.Swing(_goalRatio, sec / _cycleTime));
        Node.Scale = Waves.Between(_fromScale, _toScale, sec / _cycleTime);
        if (sec > _cycleTime)
            sec = 0;
    }

    [Bound]
    private float _goalRatio = 0.5f;

    [Bound]
    private float _cycleTime = 0.5f;

    [Bound]
    private Vector2 _fromScale;

    [Bound]
    private Vector2 _toScale = Vector2.One;

    private Graphic? graphic;
    private Colour original;
}
