namespace Orvane.SceneController;

/// <summary>How much the player has of one currency.</summary>
public sealed class Purse : Component
{
    public string Text
    {
        set => _amount.Text = value;
    }

    [Bound]
    private Label _amount = null!;
}
