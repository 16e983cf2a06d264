namespace Orvane.SceneController;

/// <summary>The curtain before a story's stage: two halves that meet in the middle.</summary>
public sealed class StoryCurtain : Component
{
    /// <summary>0 is open, 1 closed.</summary>
    public float Range
    {
        get;
        set
        {
            field = value;
            Node.Active = value > 0;
            float width = Node.Width / 2 * value;
            _leftHalf.Extent = _leftHalf.Extent with { X = width };
            _rightHalf.Extent = _rightHalf.Extent with { X = width };
        }
    }

    public void Draw(float range, Action ended)
    {
        moving?.Stop();
        moving = Tween.Number(Range, range, seconds, value => Range = value).Ease(Easing.QuadInOut).Then(ended).Start();
    }

    /// <summary>Open at once, whatever it was about to do.</summary>
    public void Open()
    {
        moving?.Stop();
        Range = 0;
    }

    private const float seconds = 0.5f;

    [Bound]
    private Node _leftHalf = null!;

    [Bound]
    private Node _rightHalf = null!;

    private Tween? moving;
}
