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
            .Chain(Tween.Size(Node, size * POP_UP_RATE, UP_SPEED).From(begin), Tween.Size(Node, size, DOWN_SPEED).After(0.1f))
            .Start();
    }

    private const float UP_SPEED = 0.5f;
    private const float DOWN_SPEED = 0.1f;
    private const float POP_UP_RATE = 1.1f;

    /// <summary>The slow beginning is left out: it answers at once.</summary>
    private const float begin = 0.2f;

    private Tween? swelling;
}
