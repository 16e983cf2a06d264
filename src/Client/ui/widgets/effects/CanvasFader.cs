/*
 * Drives the opacity of its node with a single tween, started through Begin, which adds the
 * component when the target has none, or through Play on one that is there.
 */
namespace Orvane.UI;

/// <summary>Fades an object with all below it.</summary>
public sealed class CanvasFader : Component
{
    public static CanvasFader Begin(Node target, bool isFadeOut, float duration, bool ignoreTimeScale = false, Action? onFinished = null)
    {
        var fader = target.GetOrAdd<CanvasFader>();
        fader.Play(isFadeOut, duration, ignoreTimeScale, onFinished);
        return fader;
    }

    public void Play(bool isFadeOut, float duration, bool ignoreTimeScale = false, Action? onFinished = null)
    {
        fading?.Stop();
        // Jumps to the start value even when a stopped fade left it halfway.
        Node.Opacity = isFadeOut ? 1 : 0;
        fading = Tween.Opacity(Node, isFadeOut ? 0 : 1, duration);
        if (ignoreTimeScale)
            fading.InRealTime();
        fading.Then(() => onFinished?.Invoke()).Start();
    }

    private Tween? fading;
}
