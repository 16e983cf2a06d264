using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared.BuildingList;

/// <summary>What the furniture of a theme looks like.</summary>
public sealed class ThemeIcon : LoadingIcon
{
    public void Set(string themeCode) => Load(_image, MasterVO.Instance.GardenThemeMasterDic[themeCode].asset_bundle_icon_path);

    [Bound]
    private Image _image = null!;
}
