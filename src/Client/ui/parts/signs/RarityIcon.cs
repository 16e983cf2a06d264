using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>How rare a fighter is, as a row of diamonds.</summary>
public sealed class RarityIcon : Component
{
    public void SetIcon(int rarity)
    {
        var assets = App.uiAssets;
        _image.Picture = assets.RarityIcon(rarity) ?? assets.nRarityIcon;
    }

    /// <summary>Weapons tell their rarity by their frame alone.</summary>
    public void SetWeaponIcon(int rarity) { }

    [Bound]
    private Image _image = null!;
}
