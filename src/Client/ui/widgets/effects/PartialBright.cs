namespace Orvane.UI;

/// <summary>Lets a shine run across a picture.</summary>
public sealed class PartialBright : Component
{
    /// <summary>Once from left to right; the caller starts it.</summary>
    public Tween GetBrightTween(float sec)
    {
        Show(before);
        return Tween.Number(before, after, sec, Show);
    }

    private const float before = -1;
    private const float after = 2;

    [Bound(Optional = true)]
    private Image _graphic = null!;

    private void Show(float brightestU)
    {
        if (_graphic == null)
            _graphic = Get<Image>()!;
        _graphic.Shine = brightestU;
    }
}
