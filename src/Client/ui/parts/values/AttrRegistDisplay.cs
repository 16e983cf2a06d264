using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The attributes that somebody withstands, the strongest resistance first, and those that hurt him more than others.</summary>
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
        Fill(_resistedWord, _attrIcons, ordered.FindAll(icon => icon.attr < whole));
        Fill(_weakWord, _unfavorableIcons, ordered.FindAll(icon => icon.attr > whole));
        _nothingWord.Active = !_resistedWord.Active && !_weakWord.Active;
    }

    public sealed record SetIcons(Picture texture2D, int attr, int number);

    private const int whole = 1000;

    [Bound]
    private List<Image> _attrIcons = [],
        _unfavorableIcons = [];

    [Bound]
    private Node _resistedWord = null!,
        _weakWord = null!,
        _nothingWord = null!;

    private static void Fill(Node word, List<Image> places, List<SetIcons> icons)
    {
        word.Active = icons.Count > 0;
        for (int i = 0; i < places.Count; i++)
        {
            places[i].Node.Active = i < icons.Count;
            if (i < icons.Count)
                places[i].Picture = icons[i].texture2D;
        }
    }
}
