/*
 * Mixes letter and edge colours separately, by the one share that Paint receives, so both keep
 * step while each has its own ends. An object without a Label is left alone.
 */
namespace Orvane.UI;

/// <summary>Waving letters: their edge has colours of its own.</summary>
public sealed class UIWaveText : UIWave
{
    [Bound]
    public Colour FromTextColor = Colour.White;

    [Bound]
    public Colour ToTextColor = new(0, 0, 0, 0);

    [Bound]
    public Colour FromOutlineColor = Colour.White;

    [Bound]
    public Colour ToOutlineColor = new(0, 0, 0, 0);

    protected override void Paint(float share)
    {
        var text = Get<Label>();
        if (text == null)
            return;
        text.Colour = Colour.Mix(FromTextColor, ToTextColor, share);
        text.EdgeColour = Colour.Mix(FromOutlineColor, ToOutlineColor, share);
    }
}
