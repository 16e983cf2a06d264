using System.Numerics;
using Orvane.VO;

namespace Scenes.Shared.Icon;

/// <summary>An item and how many there are of it.</summary>
public class ItemIcon : ItemIconWrapper
{
    public void Initialize(string itemCode, float iconSize, int itemNum, WeaponVO? weaponVO = null)
    {
        _numText.Text = itemNum > 0 ? $"×{itemNum}" : "";
        Initialize(itemCode, iconSize, weaponVO);
        KeepReadable(_numText, _numText.Node);
    }

    public void SetNumTextScale(float scale) => _numText.Node.Scale = new Vector2(scale);

    /// <summary>For an icon in a list that is drawn smaller as a whole.</summary>
    public void KeepNumReadable(float shownAt) => KeepReadable(_numText, _numText.Node, shownAt);

    /// <summary>Tints the picture alone, by a colour like "#808085".</summary>
    public void SetIconColor(string colorString)
    {
        if (Colour.TryParse(colorString, out var colour))
            ItemIconRawImage.Tint(colour);
    }

    [Bound(Below = true)]
    protected Label _numText = null!;
}
