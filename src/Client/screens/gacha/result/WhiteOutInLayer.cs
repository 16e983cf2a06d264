/*
 * Fades the node's opacity up to 1 and back to 0, with one shared tween field so that a new fade
 * stops the one before it. IsWhiteOut changes when a fade is asked for, not when it ends.
 */
namespace Scenes.GachaResult;

/// <summary>White light over everything, which comes and goes.</summary>
public sealed class WhiteOutInLayer : Component
{
    public const float DURATION = 0.3f;

    public bool IsWhiteOut { get; private set; }

    public void WhiteOut(Action? onComplete)
    {
        IsWhiteOut = true;
        Fade(1, onComplete).First(() => Node.Opacity = 0);
    }

    public void WhiteOutNowait()
    {
        IsWhiteOut = true;
        Node.Opacity = 1;
    }

    public void WhiteIn(Action? onComplete)
    {
        IsWhiteOut = false;
        // Switched off only at the end, or the fade could not be seen; Fade switches the node on
        // again.
        Fade(0, onComplete).Then(() => Node.Active = false);
    }

    private Tween? fade;

    /// <summary>Only the last who asks hears of the end.</summary>
    private Tween Fade(float opacity, Action? onComplete)
    {
        fade?.Stop();
        fade = Tween.Opacity(Node, opacity, DURATION).First(() => Node.Active = true);
        if (onComplete is not null)
            fade.Then(onComplete);
        return fade.Start();
    }
}
