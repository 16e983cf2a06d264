using System.Numerics;

namespace Orvane.UI;

/// <summary>Opens like a balloon, a little too far at first, and closes to nothing.</summary>
public sealed class BalloonMove : Component
{
    public void SetLocalScaleZero() => Node.Scale = Vector2.Zero;

    public void Open(float duration, Action? onComplete = null) =>
        Play(Tween.Chain(Tween.Scale(Node, 1.25f, duration), Tween.Scale(Node, 1, 0.1f)), onComplete);

    public void Close(float duration, Action? onComplete = null) => Play(Tween.Scale(Node, 0, duration).Ease(Easing.QuintOut), onComplete);

    private Tween? moving;

    private void Play(Tween tween, Action? onComplete)
    {
        moving?.Stop();
        moving = tween.Then(() => onComplete?.Invoke()).Start();
    }
}
