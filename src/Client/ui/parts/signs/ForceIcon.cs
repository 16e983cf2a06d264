/*
 * Draws a force's emblem, name and cloth from its number, and remembers the number so that a
 * repeated call does no work. A number outside 1 to 4 leaves the pictures as they were.
 */
using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>The emblem of one of the four forces, with its name and its cloth where there is room.</summary>
public sealed class ForceIcon : Component
{
    public void SetIcon(int group)
    {
        // The field starts at 0, so a first call with 0 ends here too.
        if (group == this.group)
            return;
        // Stored even when no emblem exists: after 1, 7, 1 the last call draws again.
        this.group = group;
        if (GetGroupIconTexture(group) is not { } emblem)
            return;
        var assets = App.uiAssets;
        // Only 1 to 4 get this far, so the last arm means 4.
        var (name, cloth) = group switch
        {
            1 => (assets.corvinLabelImage, assets.corvinFaceIcon),
            2 => (assets.talvorLabelImage, assets.talvorFaceIcon),
            3 => (assets.mirethLabelImage, assets.mirethFaceIcon),
            _ => (assets.quillanLabelImage, assets.quillanFaceIcon),
        };
        _image.Picture = emblem;
        _labelImage.Draw(name);
        _faceImage.Draw(cloth);
    }

    /// <summary>Null when there is no such force.</summary>
    public static Picture? GetGroupIconTexture(int group) =>
        group switch
        {
            1 => App.uiAssets.corvinIcon,
            2 => App.uiAssets.talvorIcon,
            3 => App.uiAssets.mirethIcon,
            4 => App.uiAssets.quillanIcon,
            _ => null,
        };

    [Bound]
    private Image _image = null!;

    [Bound(Optional = true)]
    private Image? _labelImage;

    [Bound(Optional = true)]
    private Image? _faceImage;

    private int group;
}
