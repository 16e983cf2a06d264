using Orvane.StaticValue;

namespace Scenes.Shared;

/// <summary>By how much a value rises or falls: a sign and a number on red or blue.</summary>
public sealed class DifferenceBadge : Component
{
    public Label text => _text;

    /// <param name="amount">Without its sign.</param>
    /// <param name="sign">What stands before it.</param>
    /// <param name="rises">Whether it is good news.</param>
    public void Set(string amount, string sign, bool rises)
    {
        _text.Text = amount;
        _sign.Text = sign;
        _image.Colour = rises ? UIStaticValues.UP_STATUS_BG_COLOR : UIStaticValues.DOWN_STATUS_BG_COLOR;
    }

    [Bound]
    private Image _image = null!;

    [Bound]
    private Label _sign = null!;

    [Bound]
    private Label _text = null!;
}
