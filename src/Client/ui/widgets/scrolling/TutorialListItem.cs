namespace Scenes.Shared;

/// <summary>One picture of a help. Until it has come its place is empty.</summary>
public sealed class TutorialListItem : Component
{
    public int pageNum { get; private set; }

    public void Setting(int pagenum, Picture? texture)
    {
        pageNum = pagenum;
        Node.Opacity = texture is null ? 0 : 1;
        if (texture is not null)
            _image.Picture = texture;
    }

    [Bound]
    private Image _image = null!;
}
