/*
 * Writes a sine of the elapsed time to the object's Shift each frame, along one axis, with the
 * other at 0.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>Bobs up and down, or from side to side.</summary>
public sealed class HarmonicMove : Component
{
    public void SetFrequency(float frequency) => _frequency = frequency;

    protected override void OnUpdate()
    {
        // With radius 5 and frequency 1 it is 5 at 0.25 seconds and -5 at 0.75; _isReverse swaps
        // the signs.
        float way = _upAndDownRadius * MathF.Sin(sec * MathF.Tau * _frequency) * (_isReverse ? -1 : 1);
        Node.Shift = _isSide ? new Vector2(way, 0) : new Vector2(0, way);
        sec += Stage.Clock.Step;
    }

    [Bound]
    private float _upAndDownRadius = 5;

    /// <summary>Times a second.</summary>
    [Bound]
    private float _frequency = 1;

    [Bound]
    private bool _isReverse;

    [Bound]
    private bool _isSide;

    private float sec;
}
