namespace Orvane.UI;

/// <summary>Swells for a moment.</summary>
public sealed class PopGraphic : Component
{
    public void PopUp()
    {
        var size = Node.Size;
        // What has swelled already would swell further and never come back.
        if (swelling is { IsDone: false })
            return;
        swelling = Tween
            .Chain(Tween.Size(Node, size * popUpRate, upSpeed).From(begin), Tween.Size(Node, size, downSpeed).After(0.1f))
            .Start();
    }

    private const float upSpeed = 0.5f;
    private const float downSpeed = 0.1f;
    private const float popUpRate = 1.1f;

    /// <summary>The slow beginning is left out: it answers at once.</summary>
    private const float begin = 0.2f;

    private Tween? swelling;
}
