namespace Orvane.UI;

/// <summary>A round button with its word below. Its seal tells how much waits behind it.</summary>
public sealed class RoundButton : Component
{
    /// <summary>The number on the seal; at 0 there is none.</summary>
    public void SetBadge(int count)
    {
        _badge.Active = count > 0;
        _count.Text = count.ToString();
    }

    [Bound]
    private Node _badge = null!;

    [Bound]
    private Label _count = null!;
}
