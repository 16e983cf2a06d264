using System.Numerics;

namespace Orvane.Battle;

/// <summary>
/// The eye on the battle. It moves and scales what it looks at: the place with everybody in it. What lies over the picture stays.
/// </summary>
public sealed class CameraController : Component
{
    /// <summary>How much of the field is seen against a stage of the design's height: below 1 it is closer.</summary>
    public float Size { get; private set; } = 1;

    /// <summary>Says how much is usually seen, and looks at that.</summary>
    /// <param name="scale">The stage's height against the design's.</param>
    public void InitDefaultCameraSize(float scale)
    {
        DisposeTween();
        usual = scale;
        UpdateCameraTransform(Vector2.Zero, 1);
    }

    /// <param name="position">The point of the stage that moves into the middle, as far as the field reaches.</param>
    /// <param name="scale">How much of the field is seen against usual.</param>
    public void UpdateCameraTransform(Vector2 position, float scale)
    {
        Size = Math.Max(scale * usual, closest);
        var room = Stage.DesignSize / 2 * Math.Max(1 - Size, 0);
        looksAt = Vector2.Clamp(position, -room, room);
        _view.Scale = new(1 / Size);
        _view.Position = -looksAt / Size;
    }

    public void ReturnToDefault(float seconds = 0.5f) => Approach(static () => (Vector2.Zero, 1), seconds, Easing.CircOut);

    /// <summary>Goes from wherever it is to what may itself move meanwhile.</summary>
    /// <param name="aim">As <see cref="UpdateCameraTransform"/> takes it.</param>
    public void Approach(Func<(Vector2 Position, float Scale)> aim, float seconds, Easing easing)
    {
        DisposeTween();
        var (from, size) = (looksAt, Size / usual);
        way = Tween
            .Number(0, 1, seconds, share =>
            {
                var (position, scale) = aim();
                UpdateCameraTransform(Vector2.Lerp(from, position, share), size + (scale - size) * share);
            })
            .Ease(easing)
            .Start();
    }

    /// <summary>Something heavy came down.</summary>
    public void Shake() =>
        Tween
            .Number(1, 0, shakeSeconds, share => _view.Shift = new(MathF.Sin(share * shakes * MathF.Tau) * shakeWay * share, 0))
            .Then(() => _view.Shift = Vector2.Zero)
            .Start();

    public void DisposeTween()
    {
        way?.Stop();
        way = null;
    }

    /// <summary>Switched off except for a boss and the last blow.</summary>
    [Bound]
    public RadialBlur radialBlur = null!;

    [Bound]
    private Node _view = null!;

    private const float closest = 0.1f;
    private const float shakeSeconds = 0.3f;
    private const float shakeWay = 10;
    private const int shakes = 4;

    private float usual = 1;
    private Vector2 looksAt;
    private Tween? way;
}
