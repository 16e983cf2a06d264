/*
 * Fades in, swaps the image's colour and fades out again, with taps off from the first step until
 * the last has ended.
 */
using Orvane.UI;

namespace Orvane.LocalDebug;

/// <summary>A fade in and out, with another colour under it each time.</summary>
public sealed class FadeTest : Component
{
    public void Fadeout()
    {
        _group.CatchesTaps = false;
        _fade.FadeIn(1, () =>
        {
            // isMainColor starts as false, so the first run shows _color2 and the next _color1.
            _image.Colour = isMainColor ? _color1 : _color2;
            isMainColor = !isMainColor;
            _fade.FadeOut(1, () => _group.CatchesTaps = true);
        });
    }

    [Bound]
    private Colour _color1,
        _color2;

    [Bound]
    private Image _image = null!;

    [Bound]
    private Node _group = null!;

    [Bound]
    private Fade _fade = null!;

    private bool isMainColor;
}
