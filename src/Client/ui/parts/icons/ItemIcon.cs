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

    /// <summary>A number that is to be larger grows as far as the icon is broad.</summary>
    public void SetNumTextScale(float scale)
    {
        float room = _numText.Node.Parent!.Width - 2 * numFromEdge;
        _numText.Node.Scale = new Vector2(scale <= 1 ? scale : Math.Clamp(room / _numText.PreferredSize.X, 1, scale));
    }

    /// <summary>For an icon in a list that is drawn smaller as a whole.</summary>
    public void KeepNumReadable(float shownAt) => KeepReadable(_numText, _numText.Node, shownAt);

    /// <summary>Tints the picture alone, by a colour like "#808085".</summary>
    public void SetIconColor(string colorString)
    {
        if (Colour.TryParse(colorString, out var colour))
            ItemIconRawImage.Tint(colour);
    }

    private const float numFromEdge = 5;

    [Bound]
    protected Label _numText = null!;
}
