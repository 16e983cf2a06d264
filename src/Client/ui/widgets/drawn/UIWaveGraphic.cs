/*
 * Mixes two colours by the share that Paint receives and writes the result to the object's
 * Graphic, if it has one.
 */
namespace Orvane.UI;

/// <summary>A waving picture.</summary>
public sealed class UIWaveGraphic : UIWave
{
    [Bound]
    public Colour FromColor = Colour.White;

    [Bound]
    public Colour ToColor = new(0, 0, 0, 0);

    protected override void Paint(float share)
    {
        var graphic = Get<Graphic>();
        if (graphic != null)
            graphic.Colour = Colour.Mix(FromColor, ToColor, share);
    }
}
