namespace Scenels.LoginBonus;

/// <summary>Until when a card can be filled.</summary>
public sealed class DisplayDataTime : Component
{
    public Label DataTimeText => _dataTimeText;

    [Bound]
    private Label _dataTimeText = null!;
}
