using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>Covers an icon whose place is empty.</summary>
public sealed class EmptyIcon : Component
{
    public void SetIcon(bool isEmpty)
    {
        _image.Picture = App.uiAssets.emptyIcon;
        _image.Enabled = isEmpty;
    }

    protected override void OnCreated()
    {
        // Nobody has said yet whether the place is empty.
        if (_image.Picture is null)
            _image.Enabled = false;
    }

    [Bound]
    private Image _image = null!;
}
