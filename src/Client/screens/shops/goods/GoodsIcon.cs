using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shop;

/// <summary>What is on sale: a thing, or somebody's face.</summary>
public sealed class GoodsIcon : Component
{
    /// <param name="withQuantity">Tells how many one gets for the price.</param>
    public void Show(ShopItemVO goods, float size, bool withQuantity = true)
    {
        _itemIcon.Node.Active = goods.itemMaster is not null;
        _unitIcon.Node.Active = goods.unitMaster is not null;
        if (goods.unitMaster is not null)
            _unitIcon.Set(goods.unit_code);
        else if (goods.itemMaster is not null)
            _itemIcon.Initialize(goods.item_code, size, withQuantity ? goods.quantity : 0);
    }

    [Bound]
    private ItemIcon _itemIcon = null!;

    [Bound]
    private SimpleUnitIcon _unitIcon = null!;
}
