namespace Scenes.MageWars;

/// <summary>A card on the guide's table, face down until it is turned.</summary>
public sealed class ForceCard : Component
{
    /// <param name="force">None for somebody without a force.</param>
    public void Turn(Picture? force)
    {
        _face.Active = true;
        _selectedCardRawImage.Picture = force;
    }

    [Bound]
    private Node _face = null!;

    [Bound]
    private Image _selectedCardRawImage = null!;
}
