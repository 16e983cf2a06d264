namespace Orvane.Battle.UI;

/// <summary>The picture of a fighter whose special skill is part of a chain.</summary>
public sealed class ChainCard : Component
{
    /// <param name="fighter">None hides the card.</param>
    public void Show(Picture? fighter)
    {
        Node.Active = fighter is not null;
        if (fighter is not null)
            _photo.Picture = fighter;
    }

    [Bound]
    private Image _photo = null!;
}
