using Orvane.Core;

namespace Scenes.Shared.Icon;

/// <summary>Whom a weapon is for: anybody (""), one fighter alone ("code_unit_"), or nobody, since it only serves as material ("999").</summary>
public sealed class CategoryIcon : Component
{
    /// <summary>Leaves the icon as it is for any other category, and for none.</summary>
    public void Set(string? category)
    {
        var assets = App.uiAssets;
        _image.Picture = category switch
        {
            "" => assets.normalWeaponIcon,
            "code_unit_" => assets.designatedWeaponIcon,
            "999" => assets.anvilIcon,
            _ => _image.Picture,
        };
    }

    [Bound]
    private Image _image = null!;
}
