namespace Orvane.SceneController;

/// <summary>The darkness between two scenes.</summary>
public sealed class BlackOutInLayer : Component
{
    public const float DURATION = 0.3f;

    /// <summary>Whether the layer is dark, or getting dark.</summary>
    public bool IsBlackOut { get; private set; }

    public void BlackOut(Action? onComplete = null)
    {
        IsBlackOut = true;
        Node.Opacity = 0;
        Fade(1, onComplete);
    }

    public void BlackIn(Action? onComplete = null)
    {
        IsBlackOut = false;
        Fade(0, () =>
        {
            onComplete?.Invoke();
            // Unless the call has made it dark again.
            if (!IsBlackOut)
                Node.Active = false;
        });
    }

    /// <summary>Dark at once. It is seen only if its object is shown.</summary>
    public void BlackOutNowait()
    {
        fade?.Stop();
        Node.Opacity = 1;
        IsBlackOut = true;
    }

    private Tween? fade;

    private void Fade(float opacity, Action? ended)
    {
        fade?.Stop();
        Node.Active = true;
        fade = Tween.Opacity(Node, opacity, DURATION).InRealTime().Then(() => ended?.Invoke()).Start();
    }
}
