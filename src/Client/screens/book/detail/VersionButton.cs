namespace Scenes.Book;

/// <summary>Shows a fighter in some of his clothes. One that is locked answers too, with what opens it.</summary>
public sealed class VersionButton : Component
{
    /// <param name="isChosen">He wears them now.</param>
    public void Initialize(Picture sprite, bool isLock, int version, Action<int> onClick, bool isChosen)
    {
        _iconImage.Picture = sprite;
        _lockObject.Active = isLock;
        _chosen.Active = isChosen;
        Get<Button>()!.Click.Add(() => onClick(version));
    }

    [Bound]
    private Image _iconImage = null!;

    [Bound]
    private Node _lockObject = null!,
        _chosen = null!;
}
