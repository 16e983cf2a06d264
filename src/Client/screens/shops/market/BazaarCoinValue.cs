namespace Scenes.Shop;

/// <summary>What the player has of one of the market's currencies. The one that buys what he looks at stands out.</summary>
public sealed class BazaarCoinValue : Component
{
    public string Text
    {
        set => _numText.Text = value;
    }

    public void Show(bool isSelected)
    {
        _selectedCursor.Active = isSelected;
        Node.Opacity = isSelected ? 1 : faded;
    }

    private const float faded = 0.55f;

    [Bound]
    private Label _numText = null!;

    [Bound]
    private Node _selectedCursor = null!;
}
