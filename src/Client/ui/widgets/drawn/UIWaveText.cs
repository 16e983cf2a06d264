namespace Orvane.UI;

/// <summary>Waving letters: a text whose edge has colours of its own.</summary>
public sealed class UIWaveText : UIWaveGraphic
{
    [Bound]
    public Colour FromOutlineColor = Colour.White;

    [Bound]
    public Colour ToOutlineColor = new(0, 0, 0, 0);

    protected override void Paint(float share)
    {
        base.Paint(share);
        var text = Get<Label>();
        if (text != null)
            text.EdgeColour = Colour.Mix(FromOutlineColor, ToOutlineColor, share);
    }
}
