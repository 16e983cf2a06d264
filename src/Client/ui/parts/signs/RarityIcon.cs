using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>How rare a fighter is, as a row of diamonds.</summary>
public sealed class RarityIcon : Component
{
    public void SetIcon(int rarity)
    {
        var assets = App.uiAssets;
        _image.Picture = rarity switch
        {
            UnitMasterVO.RARE_RARE => assets.rRarityIcon,
            UnitMasterVO.RARE_SUPER_RARE => assets.srRarityIcon,
            UnitMasterVO.RARE_SUPER_RARE_MU => assets.srmRarityIcon,
            UnitMasterVO.RARE_LEGEND_RARE => assets.legendRarityIcon,
            _ => assets.nRarityIcon,
        };
    }

    /// <summary>Weapons tell their rarity by their frame alone.</summary>
    public void SetWeaponIcon(int rarity) { }

    [Bound]
    private Image _image = null!;
}
