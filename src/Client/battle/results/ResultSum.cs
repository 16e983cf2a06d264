namespace Orvane.Battle;

/// <summary>One number at the foot of the results.</summary>
public sealed class ResultSum : Component
{
    public string Text
    {
        set => _value.Text = value;
    }

    [Bound]
    private Label _value = null!;
}
