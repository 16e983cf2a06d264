/*
 * Turns an attribute number into a picture and a name, which are looked up apart from each other.
 * The static lookup serves callers that need only the picture and want to choose their own
 * fallback.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>The sign of an attribute, and its name where there is room for one.</summary>
public sealed class AttrIcon : Component
{
    public void Set(int attr)
    {
        // An unknown number draws the mixed sign but writes an empty name, so the two need not
        // agree.
        _image.Picture = GetAttributeTexture(attr) ?? App.uiAssets.iconAttrMix;
        _text.Write(UnitMasterVO.attributeLabelDic.GetValueOrDefault(attr, ""));
    }

    /// <summary>Null for what has no sign of its own.</summary>
    public static Picture? GetAttributeTexture(int attributeNum)
    {
        var assets = App.uiAssets;
        // The cast accepts any integer; one without an arm here ends as null.
        return (GameInfoVO.ATTR)attributeNum switch
        {
            GameInfoVO.ATTR.STRIKE => assets.iconAttrStrike,
            GameInfoVO.ATTR.FIRE => assets.iconAttrFire,
            GameInfoVO.ATTR.WATER => assets.iconAttrWater,
            GameInfoVO.ATTR.WIND => assets.iconAttrWind,
            GameInfoVO.ATTR.HOLY => assets.iconAttrLight,
            GameInfoVO.ATTR.CURSE => assets.iconAttrDark,
            GameInfoVO.ATTR.Mix => assets.iconAttrMix,
            GameInfoVO.ATTR.HEAVEN => assets.iconAttrHeaven,
            GameInfoVO.ATTR.HELL => assets.iconAttrHell,
            _ => null,
        };
    }

    [Bound]
    private Image _image = null!;

    [Bound(Optional = true)]
    private Label? _text;
}
