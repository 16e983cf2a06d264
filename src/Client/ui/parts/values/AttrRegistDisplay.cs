using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The attributes in the order in which somebody withstands them, the strongest resistance first.</summary>
public sealed class AttrRegistDisplay : Component
{
    public void SetData(StatusVO statusVO) =>
        SetIconData([
            statusVO.resistance_attr10,
            statusVO.resistance_attr11,
            statusVO.resistance_attr12,
            statusVO.resistance_attr20,
            statusVO.resistance_attr21,
        ]);

    /// <param name="attrList">Fire, water, wind, light and dark; what is taken of a hit, per mille less than the whole.</param>
    public void SetIconData(List<int> attrList)
    {
        var assets = App.uiAssets;
        Picture[] pictures = [assets.iconAttrFire, assets.iconAttrWater, assets.iconAttrWind, assets.iconAttrLight, assets.iconAttrDark];
        var ordered = attrList.Select((value, place) => new SetIcons(pictures[place], value, place)).OrderBy(icon => icon.attr).ToList();
        Fill(_attrIcons, ordered.FindAll(icon => icon.attr < whole));
        Fill(_unfavorableIcons, ordered.FindAll(icon => icon.attr > whole));
    }

    public sealed record SetIcons(Picture texture2D, int attr, int number);

    private const int whole = 1000;

    [Bound]
    private List<Image> _attrIcons = [];

    [Bound(Optional = true)]
    private List<Image> _unfavorableIcons = [];

    private static void Fill(List<Image> places, List<SetIcons> icons)
    {
        for (int i = 0; i < places.Count; i++)
        {
            places[i].Node.Active = i < icons.Count;
            if (i < icons.Count)
                places[i].Picture = icons[i].texture2D;
        }
    }
}
