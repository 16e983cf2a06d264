using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>The emblem of one of the four forces, with its name and its cloth where there is room.</summary>
public sealed class ForceIcon : Component
{
    public void SetIcon(int group)
    {
        if (group == this.group)
            return;
        this.group = group;
        var assets = App.uiAssets;
        switch (group)
        {
            case 1:
                Draw(assets.corvinIcon, assets.corvinLabelImage, assets.corvinFaceIcon);
                break;
            case 2:
                Draw(assets.talvorIcon, assets.talvorLabelImage, assets.talvorFaceIcon);
                break;
            case 3:
                Draw(assets.mirethIcon, assets.mirethLabelImage, assets.mirethFaceIcon);
                break;
            case 4:
                Draw(assets.quillanIcon, assets.quillanLabelImage, assets.quillanFaceIcon);
                break;
        }
    }

    [Bound]
    private Image _image = null!;

    [Bound(Optional = true)]
    private Image? _labelImage;

    [Bound(Optional = true)]
    private Image? _faceImage;

    private int group;

    private void Draw(Picture emblem, Picture name, Picture cloth)
    {
        _image.Picture = emblem;
        _labelImage.Draw(name);
        _faceImage.Draw(cloth);
    }
}
