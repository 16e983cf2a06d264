using System.Numerics;

namespace Orvane.UI;

/// <summary>Grows and fades, again and again: a ring that goes out from a point.</summary>
public sealed class ScalingAlphaFadeOut : Component
{
    public float sec { get; private set; }

    public void Initialize() => sec = 0;

    protected override void OnUpdate()
    {
        sec += Stage.Clock.Step;
        Node.Opacity = Waves.Swing(_goalRatio, sec / _cycleTime);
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
}
