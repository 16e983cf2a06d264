namespace Orvane.UI;

/// <summary>A cover that closes along a picture: first where that is solid, last where it is empty.</summary>
public sealed class FadeImage : Graphic, IFade
{
    /// <summary>0 is open, 1 closed.</summary>
    [Bound]
    public float Range
    {
        get => cutoutRange;
        set
        {
            cutoutRange = value;
            Enabled = value > 0;
        }
    }

    /// <summary>Closes or opens from where it is now. The caller starts it.</summary>
    public ValueTween FadeTo(float range, float seconds) => Tween.Number(cutoutRange, range, seconds, value => Range = value);

    protected override void Draw(Painter painter) => painter.FillAlong(_maskTexture, Node.Rect, Colour, cutoutRange);

    [Bound]
    private Picture _maskTexture = null!;

    private float cutoutRange;
}
