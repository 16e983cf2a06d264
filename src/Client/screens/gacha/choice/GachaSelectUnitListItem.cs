/*
 * Draws one picked item, as a fighter icon for a soul and as an item icon otherwise, and passes a
 * tap to the callback given in Set.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Gacha;

/// <summary>Something that the player has picked; a tap lays it back.</summary>
public sealed class GachaSelectUnitListItem : Component
{
    public void Set(ItemMasterVO item, Action<ItemMasterVO> layBack)
    {
        (this.item, this.layBack) = (item, layBack);
        bool isUnit = item.kind == (int)ItemMasterVO.ITEM_KIND.SOUL;
        _unitIcon.Node.Active = isUnit;
        _itemIcon.Node.Active = !isUnit;
        // A soul's kind_code must be a key of UnitMasterDic, since the indexer throws on an
        // unknown one.
        if (isUnit)
            _unitIcon.SetUnit(MasterVO.Instance.UnitMasterDic[item.kind_code]);
        else
            _itemIcon.Initialize(item.code, _itemIcon.Node.Width, itemNum: 0);
    }

    public void OnClick() => layBack(item);

    public void OnLongClick() => GachaDetails.OpenOffer(item);

    [Bound]
    private GachaSelectIcon _unitIcon = null!;

    [Bound]
    private ItemIcon _itemIcon = null!;

    private ItemMasterVO item = null!;
    private Action<ItemMasterVO> layBack = null!;
}
