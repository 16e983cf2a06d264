using System.Numerics;

namespace Orvane.UI;

/// <summary>Goes between two sizes.</summary>
public sealed class ScalingObject : Component
{
    protected override void OnUpdate()
    {
        time = (time + Stage.Clock.Step) % (2 * _cycleTime);
        float share = _sinCurve ? (1 + MathF.Sin(time * MathF.PI / _cycleTime)) / 2 : 1 - Math.Abs(time % _cycleTime / _cycleTime * 2 - 1);
        Node.Scale = Vector2.Lerp(_fromScale, _toScale, share);
    }

    [Bound]
    private Vector2 _fromScale;

    [Bound]
    private Vector2 _toScale = Vector2.One;

    /// <summary>Seconds from one size to the other; there and back without the curve.</summary>
    [Bound]
    private float _cycleTime = 1;

    /// <summary>Slower towards both ends.</summary>
    [Bound]
    private bool _sinCurve = true;

    private float time;
}
